namespace Varnok;

/// <summary>Knows the menus of cards: which one greets whom, and where each answer leads.</summary>
public sealed partial class ManageCharacterAction
{
    /// <summary>The loaded menus together with the general ones.</summary>
    public MC_Action_D m_oData { get; private set; } = new();

    public static ManageCharacterAction GI() => Session.Current.CardMenus;

    public MC_Action_D getNowD() => m_oData;

    /// <summary>One node by its id; a missing one is noted unless that is allowed.</summary>
    public MC_ActionOne_D? getActionByID(string id, bool isAllowNull)
    {
        if (m_oData.data.TryGetValue(id, out var node)) return node;
        if (!isAllowNull) GameLog.Current.Error($"人物行动ID {id} 无法查找到");
        return null;
    }

    /// <summary>
    /// The menu with which <paramref name="name"/> greets somebody of friendship <paramref name="f"/>.
    /// The player's own name gets the first one, whatever the friendship.
    /// </summary>
    public MC_ActionOne_D? getActionByNameFriend(string name, int f)
    {
        if (!m_oData.name_data.TryGetValue(name, out var nodes)) return null;
        if (name == ManagePerson.GI().m_oPlayerPD?.getName()) return nodes[0];
        f = Math.Min(f, 100);
        return nodes.Find(node => node.minFriend <= f && f <= node.maxFriend && node.priorityName == null && node.resultTo != null && Romance.Allows(node, name));
    }

    /// <summary>The menu with which somebody greets the player now, at a place of the map if he stands at one.</summary>
    public MC_ActionOne_D? Greeting(string name, ExplorePosC_One_D? place = null) =>
        getPriorityAction(name, place) ?? getActionByNameFriend(name, LikingOf(name));

    /// <summary>What his card offers then: whoever has news can still be asked everything else.</summary>
    public MC_ActionOne_D? Menu(string name, ExplorePosC_One_D? place = null, int? friendship = null)
    {
        var urgent = getPriorityAction(name, place);
        if (urgent is { isNews: false }) return urgent;
        var usual = getPriorityAction(name, place, isUsual: true) ?? getActionByNameFriend(name, friendship ?? LikingOf(name));
        return urgent == null ? usual : usual == null ? urgent : WithNews(usual, urgent);
    }

    /// <summary>The usual menu in the words of the news, and with its answers.</summary>
    static MC_ActionOne_D WithNews(MC_ActionOne_D usual, MC_ActionOne_D news)
    {
        var menu = usual.Clone();
        (menu.speakText, menu.showText) = (news.speakText, news.showText);
        foreach (var (answer, target) in news.actionText!.Zip(news.resultTo!).Reverse())
            if (menu.actionText!.IndexOf(answer) is >= 0 and var known) menu.resultTo![known] = target;
            else
            {
                menu.actionText.Insert(0, answer);
                menu.resultTo!.Insert(0, target);
            }
        return menu;
    }

    static int LikingOf(string name) => ManagePerson.GI().Find(name) is { } person ? FriendshipWith(person) : 0;

    /// <summary>How much somebody likes the player.</summary>
    public static int FriendshipWith(M_PData person)
    {
        int friendship = (int)ManageSave.GI().getFriend(person.getName());
        if (friendship == -1 || !BaoHuFeiManage.IsSideAsked) return friendship;
        return Math.Clamp(friendship + ManagePerson.GI().m_oPlayerPD.m_uLiChang * person.m_uLiChang / 2, 0, 100);
    }

    /// <summary>Soon nobody asks any more who thinks like whom: whoever likes the player for that goes on liking him as much.</summary>
    internal static void KeepLikings()
    {
        foreach (var person in ManagePerson.GI().getRunningPD().Values)
            if (!person.m_bIsPlayer && FriendshipWith(person) - ManageSave.GI().getFriend(person.getName()) is > 0 and var shared)
                ManageSave.GI().AddFriend(person.getName(), shared);
    }

    /// <summary>The same by name; somebody without a person of his own has no mind to share.</summary>
    public static int FriendshipWith(string name) =>
        ManagePerson.GI().Find(name) is { } person ? FriendshipWith(person) : (int)ManageSave.GI().getFriend(name);

    /// <summary>What the people of this part of the map make one remember.</summary>
    public IEnumerable<string> Marks => Named(m_oData.data.Values, CardKeywords.Remember);

    /// <summary>What a journey is to be begun without, except for what these of its nodes have done.</summary>
    public IEnumerable<string> LeftOver(IEnumerable<string> happened) =>
        Named(m_oData.data.Values, CardKeywords.LetGo).Except(Named(happened.Select(id => getActionByID(id, isAllowNull: true)), CardKeywords.Remember));

    static IEnumerable<string> Named(IEnumerable<MC_ActionOne_D?> nodes, string deed) =>
        nodes.SelectMany(node => node?.rewardName ?? []).Where(word => word.StartsWith(deed, StringComparison.Ordinal))
            .Select(word => CardKeywords.Remembered + word[deed.Length..]);
}
