namespace Varnok;

/// <summary>The player's party (队伍 DuiWu): at most two go with him.</summary>
public sealed class DW_Ma
{
    const int Most = 2;

    public static DW_Ma GI() => Session.Current.Party;

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>Asks somebody to come along. Above, the server knows who may.</summary>
    public void JoinDW(string n, MC_ActionOne_D oneD) =>
        ArtMessages.Join.Ask(new() { s_e = ManageSave.getSDE(), n = n, fb_id = $"{Manage.GI().m_uChapterPart}", a_id = oneD.id ?? "" }, joined => JoinDW4Net(joined.n));

    /// <summary>Somebody comes along, unless the party is full or knows him already.</summary>
    public void JoinDW4Net(string n)
    {
        if (Player.getDW().Count >= Most) UIManage.GI().Refuse("你的队友已经满员，请遣散一个队友。");
        else if (Player.AddDW(-1, true, n)) Tell(ChatWindow.GI().getJoinS(n));
    }

    /// <summary>Sends a companion home.</summary>
    public void LeftDW(string n) => ArtMessages.Leave.Ask(new() { s_e = ManageSave.getSDE(), n = n }, gone => LeftDW4Net(gone.n));

    public void LeftDW4Net(string n)
    {
        Player.SubDW(ManagePerson.GI().getPDByName(n, isCheckSon: true)?.id ?? 0, n);
        Tell(ChatWindow.GI().getLeftS(n));
        CharacterManage.GI().StartRemoveCharacterWin();
        StateMenuManage.GI()?.Party.Flush();
    }

    static void Tell(string line)
    {
        ChatWindow.GI().addText(line);
        UIManage.GI().ShowCenterText(line);
    }
}
