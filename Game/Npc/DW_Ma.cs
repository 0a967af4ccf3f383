namespace Varnok;

/// <summary>The player's party (队伍 DuiWu): at most two go with him.</summary>
public sealed class DW_Ma
{
    public const int Most = M_PData.MostCompanions;
    const string Full = "你的队友已经满员，请遣散一个队友。";

    public static DW_Ma GI() => Session.Current.Party;

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>A life is lived without a party.</summary>
    public static bool IsPartyHere => !Manage.IsLife;

    public static bool HasPlace => Player.getDW().Count < Most;

    public static bool IsCompanion(string name) => Player.Companions.Any(one => one.getName() == name);

    /// <summary>The answer by which somebody who stands here would come along, as he greets the player now.</summary>
    public static MC_ActionOne_D? InvitationOf(string n) => InvitationIn(ManageCharacterAction.GI().Menu(n));

    /// <summary>Would he come along one day, if he were in the mood for it?</summary>
    public static bool MayCome(string n) => ManageCharacterAction.GI().getInitD(isClone: false).Values.Any(menu => menu.name == n && InvitationIn(menu) != null);

    static MC_ActionOne_D? InvitationIn(MC_ActionOne_D? menu) =>
        menu?.resultTo?.Select(id => ManageCharacterAction.GI().getActionByID(id, isAllowNull: true)).FirstOrDefault(node => node != null && IsInvitation(node));

    static bool IsInvitation(MC_ActionOne_D answer) => answer.rewardName?.Contains("加入队伍") == true;

    /// <summary>
    /// Above nobody steps back for somebody else. The player hears it before that one has said yes; false while there is room.
    /// </summary>
    internal static bool HasNoRoomFor(MC_ActionOne_D answer)
    {
        if (!Manage.IsOnline || HasPlace || !IsInvitation(answer)) return false;
        UIManage.GI().Refuse(Full);
        return true;
    }

    /// <summary>
    /// Asks somebody to come along. Above, he grows no further than the player from then on, and the server knows who
    /// may.
    /// </summary>
    /// <param name="n">Who is asked.</param>
    /// <param name="oneD">The answer that invites him.</param>
    /// <param name="instead">A companion who makes room for him, if somebody has to.</param>
    public void JoinDW(string n, MC_ActionOne_D oneD, string instead = "")
    {
        void Ask() => ArtMessages.Join.Ask(
            new() { n = n, instead = instead, fb_id = $"{Manage.GI().m_uChapterPart}", a_id = oneD.id ?? "" },
            joined =>
            {
                if (instead != "") LeftDW4Net(instead);
                JoinDW4Net(joined.n);
            });
        if (!Manage.IsOnline || oneD.rewardName?.Contains(CharacterWin4XG.Invitation) == true) Ask(); // whoever has his own place there says so himself
        else if (instead == "" && !HasPlace) UIManage.GI().Refuse(Full);
        else UIManage.GI().ShowConfirmWin("你确定要邀请该人物入队么？请注意加入后该人物的修为上限将与你相同。", Ask, () => PutOff(n));
    }

    /// <summary>The player has asked somebody, and has thought better of it.</summary>
    internal static void PutOff(string n) =>
        ChatWindow.GI().Report(CharacterManage.GI().getDByName(n) is { isAnimal: true } ? $"{n}又坐下了。" : $"{n}说，那就下回。");

    /// <summary>Somebody comes along, unless the party is full or knows him already.</summary>
    public void JoinDW4Net(string n)
    {
        if (Player.getDW().Count >= Most) UIManage.GI().Refuse(Full);
        else if (Player.AddDW(-1, true, n)) Tell(ChatWindow.GI().getJoinS(n));
    }

    /// <summary>Sends a companion home if the player means it: it may be a long way to where he can be asked again.</summary>
    public void AskToLeave(string n, Action? agreed = null) => UIManage.GI().ShowConfirmWin($"让{n}退出队伍？", () =>
    {
        agreed?.Invoke();
        LeftDW(n);
    });

    /// <summary>Sends a companion home.</summary>
    public void LeftDW(string n) =>
        ArtMessages.Leave.Ask(new() { n = n }, gone => LeftDW4Net(gone.n));

    public void LeftDW4Net(string n) => GoAway(n);

    /// <summary>Somebody comes along no longer.</summary>
    internal static void GoAway(string n)
    {
        Player.SubDW(ManagePerson.GI().getPDByName(n, isCheckSon: true)?.id ?? 0, n);
        Tell(ChatWindow.GI().getLeftS(n));
    }

    /// <summary>Everybody hears who comes and goes; the player's menu and an open table of his show it.</summary>
    static void Tell(string line)
    {
        StateMenuManage.GI()?.FlushParty();
        NC.DC().Post(NC_Msg.PersonInfoShow4Table, null, new TablePersonInfoPostData { _data = Player, isPlayer = true });
        ChatWindow.GI().addText(line);
        CharacterManage.GI().Mention(line);
    }
}
