namespace Varnok;

// Menus that greet only under conditions, and then before all others.
public sealed partial class ManageCharacterAction
{
    /// <summary>
    /// The most urgent menu of a person whose conditions hold, at a place of the map if he stands at one.
    /// </summary>
    /// <param name="name">Whose.</param>
    /// <param name="_d">The place.</param>
    /// <param name="isUsual">Leaves out what is only news.</param>
    public MC_ActionOne_D? getPriorityAction(string name, ExplorePosC_One_D? _d = null, bool isUsual = false)
    {
        MC_ActionOne_D? best = null;
        foreach (var node in m_oData.name_data.GetValueOrDefault(name) ?? [])
            if (node.priorityName != null && !(isUsual && node.isNews) && node.priority > (best?.priority ?? -1)
                && Romance.Allows(node, name) && IsClose(node, name) && Greets(node, _d)) best = node;
        return best;
    }

    /// <summary>Everything that a node asks for holds.</summary>
    public bool IsTrueNow(string id) => getActionByID(id, isAllowNull: true) is { priorityName: not null } node && Greets(node, null);

    /// <summary>One condition of a greeting holds, wherever somebody stands.</summary>
    public static bool IsTrue(string condition) => Greets(new() { priorityName = [condition] }, null);

    /// <summary>How somebody will greet on a day to come, if nothing more happens until then.</summary>
    public MC_ActionOne_D? GreetingOn(int day, string name)
    {
        string then = $"Day{day}";
        return (m_oData.name_data.GetValueOrDefault(name) ?? [])
            .Where(node => node.priorityName?.Contains(then) == true && node.priorityName.TrueForAll(need => need == then || IsMarked(need)))
            .MaxBy(node => node.priority);
    }

    /// <summary>Such a menu, or one answer of it, may also ask for friendship; most don't.</summary>
    internal static bool IsClose(MC_ActionOne_D node, string name)
    {
        if (node.minFriend == 0 && node.maxFriend is 0 or AnyFriendship) return true;
        int friendship = Math.Min(FriendshipWith(name), AnyFriendship);
        return node.minFriend <= friendship && friendship <= node.maxFriend;
    }

    const int AnyFriendship = 100;

    /// <summary>Every condition must hold, unless one of them is enough by itself.</summary>
    static bool Greets(MC_ActionOne_D node, ExplorePosC_One_D? place)
    {
        var call = new GreetingCall(node, place);
        foreach (string condition in node.priorityName!)
        {
            if (!call.Run(Session.Current.Keywords.Greetings, condition, 0)) return false;
            if (call.IsOver) break;
        }
        return call.Holds;
    }

    /// <summary>Conditions that dungeons have met or taken back; each begins with 副本_.</summary>
    public static List<string> getListFuBenCondi() => ManageSave.GI().getSaveData().getFuBenCondi();

    public static bool IsMarked(string condi) => ManageSave.GI().getSaveData().IsMarked(condi);

    public static void AddFuBenCondi(string s) => ManageSave.GI().getSaveData().AddFuBenCondi(s);

    public static void RemoveFuBenCondi(string s) => ManageSave.GI().getSaveData().RemoveFuBenCondi(s);

    /// <summary>Tomorrow everybody says again what was said today.</summary>
    public void ResetFirstShow()
    {
        ManageSave.GI().Playing?.m_dicSaveP.Remove(Heard);
        foreach (var node in m_oData.data.Values) node.isFirstShow = false;
    }
}
