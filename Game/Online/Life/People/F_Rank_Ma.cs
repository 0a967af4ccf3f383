namespace Varnok;

/// <summary>Whom one meets above, and how they compare.</summary>
public static partial class F_Rank_Ma
{
    /// <summary>Shows somebody's card.</summary>
    /// <param name="id">Number of the player.</param>
    /// <param name="pd_sd_name">One of his companions; empty for himself.</param>
    /// <param name="isJB">Asked from a line that he wrote.</param>
    public static void WS_FreeRK_One_PD_Info(int id, string pd_sd_name, bool isJB) =>
        PeopleMessages.Look.Ask(new() { id = id, sd_name = pd_sd_name, isJB = isJB }, Show);

    /// <summary>What the two can do with each other, and nothing else.</summary>
    static MC_ActionOne_D? Fitting(MC_ActionOne_D? menu, WS_FreeRK_One_PD_InfoRC found)
    {
        List<string> impossible = ["战斗属性", "装备"]; // the numbers have tabs for these
        bool isHimself = string.IsNullOrEmpty(found.sd_name), isPlayed = isHimself && found.isPlayed, isAbove = isPlayed && found.home == null;
        if (!isHimself || found.pd_sd_list.Count == 0) impossible.Add("查看队友");
        if (!isAbove) impossible.Add("约他一战");
        if (!isPlayed || !found.isJB) impossible.Add("举报"); // it silences: whoever has said nothing has nothing to fear
        if (!isAbove) impossible.Add("写信");
        if (!isAbove || !found.isFriend) impossible.Add("送他东西");
        if (!isAbove || found.hasMaster) impossible.Add("拜他为师");
        var fitting = CharacterWin.Without(menu, [.. impossible]);
        if (fitting?.actionText is { } answers)
            fitting.actionText = answers.ConvertAll(answer => answer == "写信" && !found.isFriend ? "加好友" : answer.Replace("他", found.They));
        return fitting;
    }

    static void Show(WS_FreeRK_One_PD_InfoRC found)
    {
        if (found.pd is not { } person) return;
        var cards = CharacterManage.GI();
        ManagePerson.GI().AddNetNamePD(person);
        var card = cards.Resident(person.getName());
        if (cards.Neighbour(found.sd_name ?? "") is { } known) // at a friend's side he is still the same
        {
            card = known.Clone();
            card.name = person.getName();
        }
        var kind = found.isJB ? CW_TypeEnum.举报 : CW_TypeEnum.战斗信息;
        var menu = ManageCharacterAction.GI().getActionByID(CharacterWin.KindMenus[kind], isAllowNull: false);
        cards.ShowCharacterWin(card, isAdd: true, found, menu: Fitting(menu, found), type: kind)?.ShowNumberOf(found);
    }

    /// <summary>Strangers go by their numbers, and what they own is their own.</summary>
    internal static void ShowNumberOf(this CharacterWin card, WS_FreeRK_One_PD_InfoRC found)
    {
        card.Friendship.IsShown = false;
        card.m_oFriendL.Text = $"ID:{found.id}" + (found.home is { } home ? $"　{home}家来的" : "");
        card.SetMoneyL("");
        if (Manage.GI() is { m_uZY: not 0, dic_ZY: var camps } && camps.GetValueOrDefault($"{found.id}") is not 0 and var camp) card.m_oLiChangL.Text = CharacterWin.CampS(camp);
    }
}
