namespace Varnok;

public sealed partial class MainBaseWin
{
    public const string LifeIsOver = "你的这一生已经结束，请点击确定开始新的人生！";

    const string Intro = """
        这世间芸芸众生，大多是凡人。生老病死，皆由不得自己，唯有踏上修真之路，方能求得长生。

        你出生在一户寻常人家，没有修炼资源，资质也平平无奇。

        可你从小就爱听说书先生讲仙人的故事，做梦都想像他们一样御剑乘风。

        爹娘拗不过你，典当了家中所有值钱的东西，将你送进了一个修真宗门。

        在宗门里，你偶然得到一门上古炼金秘术。这门秘术人人都知道，也人人都当它是骗人的把戏。

        你却隐隐觉得它是真的。若是连试都不敢试，这辈子恐怕再没有出头之日。

        凭着这门秘术，你究竟能走到哪一步呢？
        """;

    /// <summary>Tells how it all began; the screen waits behind the story.</summary>
    public static void ShowInit()
    {
        GI()?.IsActive = false;
        UIManage.GI().ShowContinueWin(Intro, Show, isSkip: true);
    }

    /// <summary>Shows the screen again.</summary>
    public static void Show() => GI()?.IsActive = true;

    /// <summary>After the result of an action: when the life has ended, offers the next one.</summary>
    public void OkClick()
    {
        if (getSD().isGameEnd)
            UIManage.GI().ShowConfirmWin(LifeIsOver, Again, isBGClickClose: true, OnlyOk: true);
    }

    /// <summary>A new life, by the same road as the reset in the settings.</summary>
    public void Again() => ResetGame.Again();
}
