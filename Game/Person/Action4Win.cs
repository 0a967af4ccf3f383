namespace Varnok;

/// <summary>What a friendly bout teaches.</summary>
public sealed class Action4Win
{
    const int LeastGain = 10;
    const float Ahead = 1.1f;

    public static Action4Win GI() => Session.Current.Bouts;

    /// <summary>What somebody learns from one who knows more and has lost a part of his health.</summary>
    public static int Learnt(double his, double mine, float lost) => Math.Max(LeastGain, (int)((his * Ahead - mine) / 5 * lost));

    /// <summary>A bout (请教 QingJiao) with somebody is over. The stronger he is and the harder he was hit, the more it taught.</summary>
    /// <param name="s">Who he is.</param>
    /// <param name="isWon">The player has won, and be it because time ran out.</param>
    public void QingJiao(string s, bool isWon = false)
    {
        if (ManagePerson.GI().getPDByName(s, isCheckSon: true) is not { } teacher) return;
        var player = ManagePerson.GI().getPlayerD();
        var fighter = Calculate.getBRD_ByPData(teacher, true);
        float lost = 1 - fighter.hp / (float)fighter.max_hp;
        int body = Learnt(teacher.m_uBodyExp, player.m_uBodyExp, lost), mind = Learnt(teacher.m_uXiuZhenExp, player.m_uXiuZhenExp, lost);
        player.AddBodyExp(body);
        player.AddXiuZhenExp(mind);

        var log = ChatWindow.GI();
        int bout = TimeManage.GI().Turn + player.getXingDongLi(); // the second one of a day ends in other words
        log.Say(s, Bearing.GI().Of("请教", isWon || fighter.hp == 0 ? "厉害厉害，我甘拜下风。" : "承让，承让。", s, bout));
        XiuLianManage.GI().subXDL();
        log.addText(log.getQingJiaoS(body, mind));
        XiuLianManage.GI().CheckXDL(false);
    }
}
