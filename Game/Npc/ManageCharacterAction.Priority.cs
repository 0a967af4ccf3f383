namespace Varnok;

// Menus that greet only under conditions, and then before all others.
public sealed partial class ManageCharacterAction
{
    /// <summary>The most urgent menu of a person or place whose conditions hold.</summary>
    public MC_ActionOne_D? getPriorityAction(string name)
    {
        MC_ActionOne_D? best = null;
        foreach (var node in m_oData.name_data.GetValueOrDefault(name) ?? [])
            if (node.priorityName != null && node.priority > (best?.priority ?? -1) && Greets(node)) best = node;
        return best;
    }

    /// <summary>Every condition must hold, but an art or a thing that the player has is enough by itself.</summary>
    static bool Greets(MC_ActionOne_D node)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        bool holds = true;
        foreach (string condition in node.priorityName!)
        {
            if (After(condition, "拥有武功_") is { } art)
            {
                if (player.getWGData(art) != null) return true;
                holds = false;
            }
            else if (After(condition, "拥有物品_") is { } thing)
            {
                if (player.m_dicGoodsNum.ContainsKey(thing)) return true;
                holds = false;
            }
            else if (After(condition, "立场_") is { } stance) holds &= Reaches(player.m_uLiChang, G_Fun.String2Int(stance));
            else if (condition.StartsWith("副本_", StringComparison.Ordinal)) holds &= ManageSave.GI().getSaveData().m_listFuBenCondi.Contains(condition);
            else holds &= ManageSave.GI().isExistP(condition, node.name!) || ManageSave.GI().isExistP(condition, node.id ?? "");
        }
        return holds;
    }

    /// <summary>A good stance must be at least as good as asked, a bad one at least as bad; nobody is asked to have none.</summary>
    static bool Reaches(int stance, int asked) => asked > 0 ? stance >= asked : asked < 0 && stance <= asked;

    static string? After(string condition, string prefix) =>
        condition.StartsWith(prefix, StringComparison.Ordinal) ? condition[prefix.Length..] : null;
}
