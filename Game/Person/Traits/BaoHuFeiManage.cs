namespace Varnok;

/// <summary>
/// Stance (立场 LiChang), and the money that follows it: thanks for help, or protection money (保护费 BaoHuFei).
/// </summary>
public sealed class BaoHuFeiManage
{
    const int Greed = -5;

    public static BaoHuFeiManage GI() => Session.Current.Stances;

    static M_PData Player => ManagePerson.GI().getPlayerD();

    /// <summary>In the first two chapters of the story people like those better who think like them; at the table of the third nobody asks.</summary>
    public static bool IsSideAsked => Manage.GI().m_uNowChapter <= 2;

    public void addLiChang(int addE)
    {
        Player.TakeSide(addE);
        var log = ChatWindow.GI();
        log.addText(addE < 0 ? Rgba.Red : Rgba.Green, $"你获得了{Math.Abs(addE)}点{(addE < 0 ? "邪恶" : "正义")}值。");
        string heard = addE < 0 ? "正派的人都听说了，对你的好友度降了些；另一头的人，倒近了些。" : "正派的人都听说了，对你的好友度涨了些；另一头的人，远了些。";
        if (IsSideAsked && !log.IsTold(log.getEnterPlaceS(heard))) log.Narrate(heard); // who knows it needn't hear it each time
    }

    /// <summary>Thanks for help. Who takes a side, whichever, is known and gets up to twice as much.</summary>
    public void getBangMang(int baseNum) => Earn(Thanks(Player, baseNum));

    internal static long Thanks(M_PData helper, int baseNum) =>
        (long)(Math.Abs(helper.m_uLiChang) * (float)baseNum / 100 + baseNum);

    /// <summary>
    /// Takes a fifth of what somebody has, and more with a strong stance; without <paramref name="isAdd"/> he refused.
    /// </summary>
    public void getBHF(string s, bool isAdd)
    {
        XiuLianManage.GI().subXDL();
        if (isAdd && ManagePerson.GI().getPDByName(s, isCheckSon: true) is { } person)
        {
            long taken = ShareOf(person);
            person.saveTongQian(person.getTongQian() - taken);
            addLiChang(Greed);
            Earn(taken);
        }
        XiuLianManage.GI().CheckXDL(false);
    }

    /// <summary>What somebody would have to pay.</summary>
    internal static long ShareOf(M_PData person)
    {
        double fifth = person.getTongQian() / 5;
        return (long)(fifth + fifth * Math.Abs(Player.m_uLiChang) / 100);
    }

    static void Earn(long coins)
    {
        double before = Player.getTongQian();
        Player.saveTongQian(Math.Max(0, before + coins));
        ChatWindow.GI().addText(Rgba.Yellow, $"你获得了{VerUI_Ma.GI().Exactly((int)(Player.getTongQian() - before))}。");
    }
}
