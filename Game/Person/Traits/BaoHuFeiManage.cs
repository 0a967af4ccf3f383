namespace Varnok;

/// <summary>
/// Stance (立场 LiChang), and the money that follows it: thanks for help, or protection money (保护费 BaoHuFei).
/// </summary>
public sealed class BaoHuFeiManage
{
    const int Greed = -5;

    public static BaoHuFeiManage GI() => Session.Current.Stances;

    static M_PData Player => ManagePerson.GI().getPlayerD();

    public void addLiChang(int addE)
    {
        Player.TakeSide(addE);
        ChatWindow.GI().addText(addE < 0 ? Rgba.Red : Rgba.Green, $"你获得了{Math.Abs(addE)}点{(addE < 0 ? "邪恶" : "正义")}值。");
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
            double fifth = person.getTongQian() / 5;
            long taken = (long)(fifth + fifth * Math.Abs(Player.m_uLiChang) / 100);
            person.saveTongQian(person.getTongQian() - taken);
            addLiChang(Greed);
            Earn(taken);
        }
        XiuLianManage.GI().CheckXDL(false);
    }

    static void Earn(long coins)
    {
        double before = Player.getTongQian();
        Player.saveTongQian(Math.Max(0, before + coins));
        ChatWindow.GI().addText(Rgba.Yellow, $"你获得了{VerUI_Ma.GI().Exactly((int)(Player.getTongQian() - before))}。");
    }
}
