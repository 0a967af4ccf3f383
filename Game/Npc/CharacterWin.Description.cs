namespace Varnok;

public sealed partial class CharacterWin
{
    /// <summary>The text of the card, and what somebody with its title is like.</summary>
    static string Describe(CharacterOne_D _d)
    {
        string text = _d.explain ?? "";
        if (ManagePerson.GI().getPDByName(_d.name ?? "", isCheck: false, isCheckSon: true) is { m_oTF_D.m_sTF_XG: { Length: > 0 } personality })
            text += XingGeData.GI().getDByName(personality)?.explain;
        return TellOfTribulation(text);
    }

    /// <summary>A text that asks for it tells which pills make the next tribulation (渡劫) easier.</summary>
    static string TellOfTribulation(string text)
    {
        const string mark = "#渡劫";
        if (!text.Contains(mark)) return text;
        var next = XiuLianJingJie.GI().getCanToJJ(ManagePerson.GI().m_oPlayerPD.m_uJJ_Idx, false, false);
        return text.Replace(mark, "") + (next == null
            ? "\n你已经到达目前三界最高境界，无法在提升。"
            : $"\n若要降低渡劫难度，需要使用{ManageCharacterAction.GI().numToString(next.yaoV)}颗{next.yaoK}。");
    }
}
