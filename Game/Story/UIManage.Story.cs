namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>The player is tired: he goes home, and a tap brings the next day.</summary>
    public void ShowDayEnd() => CharacterManage.GI().WhenRead(EndTiredDay);

    void EndTiredDay()
    {
        const string tired = "今天的行动力已经用完，你回到了住处休息。点击屏幕任意地方进行下一天。";
        ChatWindow.GI().addText(ChatWindow.GI().getDayEndS(tired));
        ShowEvening(tired);
    }

    /// <summary>Tells what became of the day that was planned; a tap brings the next one.</summary>
    public void ShowEvening(string words)
    {
        ManageTime.GI().DayEnd();
        Stage.Add(new TimeEndClick { Words = { Text = words }, Day = { Text = C_PData.GI().Evening } });
    }

    /// <summary>Courts somebody with her own questions; both must be grown up.</summary>
    public void ShowProposal(string name)
    {
        if (Romance.IsAllowed(ManagePerson.GI().m_oPlayerPD, ManagePerson.GI().getPDByName(name, isCheck: false))) ShowDaTiWin(name);
    }

    /// <summary>Questions against the clock: a person's own, or the one that a shared world asks.</summary>
    public DaTiWin ShowDaTiWin(string set, WS_HJ_DaTiRC? asked = null) => Stage.Add(new DaTiWin(set, asked));

    /// <summary>A text between two days.</summary>
    public void ShowContinueWin(string s) => ShowContinueWin(s, null, isSkip: false);
}
