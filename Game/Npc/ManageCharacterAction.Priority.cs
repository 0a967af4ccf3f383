namespace Varnok;

// Menus that greet only under conditions, and then before all others.
public sealed partial class ManageCharacterAction
{
    /// <summary>The most urgent menu of a person whose conditions hold, at a place of the map if he stands at one.</summary>
    public MC_ActionOne_D? getPriorityAction(string name, ExplorePosC_One_D? _d = null)
    {
        MC_ActionOne_D? best = null;
        foreach (var node in m_oData.name_data.GetValueOrDefault(name) ?? [])
            if (node.priorityName != null && node.priority > (best?.priority ?? -1) && Greets(node, _d)) best = node;
        return best;
    }

    /// <summary>Every condition must hold, but an art or a thing that the player has is enough by itself.</summary>
    static bool Greets(MC_ActionOne_D node, ExplorePosC_One_D? place)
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
            else if (After(condition, "pos_") is { } where) holds &= place != null && where == $"{place.m_vPos.x}_{place.m_vPos.y}";
            else if (condition == "压制叶知秋") holds = !string.IsNullOrEmpty(ManageSave.GI().GetAppertain("x_0_y_0"));
            else if (After(condition, "立场_") is { } stance) holds &= Reaches(player.m_uLiChang, G_Fun.String2Int(stance));
            else if (condition.StartsWith("副本_", StringComparison.Ordinal)) holds &= getListFuBenCondi().Contains(condition);
            else holds &= ManageSave.GI().isExistP(condition, node.name!) || ManageSave.GI().isExistP(condition, node.id ?? "");
        }
        return holds;
    }

    /// <summary>Conditions that dungeons have met or taken back; each begins with 副本_.</summary>
    public static List<string> getListFuBenCondi() => ManageSave.GI().getSaveData().getFuBenCondi();

    public static void AddFuBenCondi(string s) => ManageSave.GI().getSaveData().AddFuBenCondi(s);

    public static void RemoveFuBenCondi(string s) => ManageSave.GI().getSaveData().RemoveFuBenCondi(s);

    /// <summary>Tomorrow everybody says again what was said today.</summary>
    public void ResetFirstShow()
    {
        foreach (var node in m_oData.data.Values) node.isFirstShow = false;
    }

    /// <summary>A good stance must be at least as good as asked, a bad one at least as bad; nobody is asked to have none.</summary>
    static bool Reaches(int stance, int asked) => asked > 0 ? stance >= asked : asked < 0 && stance <= asked;

    static string? After(string condition, string prefix) =>
        condition.StartsWith(prefix, StringComparison.Ordinal) ? condition[prefix.Length..] : null;
}
