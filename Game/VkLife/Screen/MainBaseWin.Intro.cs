namespace Varnok;

public sealed partial class MainBaseWin
{
    const string ThisLife = "这一生", Opening = "开场";
    public const string LifeIsOver = "你的这一生已经结束，请点击确定开始新的人生！";

    const string Intro = """
        这世上十个人里，九个半是凡人。哪天来，哪天走，都由不得自己。

        想多看几年落雪，只有一条路：上山，修真。

        你生在寻常人家，往上数八代没有一个会飞的，家里最值钱的是两扇门板。可说书先生一讲到仙人踩着剑过河，你就忘了回家吃饭。

        爹娘把能当的都当了，最后卸了那两扇门板。换来的灵石，刚好够把七岁的你送进一座宗门。进门那夜大钟响了一声，人人长了一岁。

        山上有一门上古炼金秘术，人人会背，人人都说是骗人的。镇上两枚铜钱一本，厚薄正好垫床脚。你的床脚下，就垫着一本。

        你把它抽出来读了一夜，床也跟着晃了一夜。你觉得它是真的。不试一试，这辈子就只剩排队打饭了。

        凭着这本书，你能走到哪里？
        """;

    /// <summary>The same beginning for somebody who has been here before.</summary>
    const string IntroAgain = """
        这世上十个人里，九个半是凡人。剩下那半个，听说有的不止来过一回。

        你生在寻常人家，家里最值钱的是两扇门板。你从小就觉得，这门板在家里待不长。

        果然。爹娘卸了门板，换来灵石，把七岁的你送进一座宗门。进门那夜大钟响了一声，人人长了一岁。新来的都在问路，你没问，一拐弯就到了灶房。

        你的床脚下垫着一本书。镇上两枚铜钱一本，人人都说是骗人的。你抽出来，翻到哪页，哪页就掉炉灰。

        有一页边上写着三个小字：“火大了。”墨早干了，笔画像你的。可你还没学会写字。

        你读了一夜，床跟着晃了一夜，晃得也眼熟。

        上一回走到了哪里，你不记得，书架记得。这一回呢？
        """;

    /// <summary>Tells how it all began; the screen waits behind the story.</summary>
    public static void ShowInit()
    {
        GI()?.IsActive = false;
        UIManage.GI().ShowContinueWin(PastLife.All().Count > 0 ? IntroAgain : Intro, EndInit, isSkip: true);
    }

    /// <summary>Whoever leaves before he has read how it began reads it next time.</summary>
    static void EndInit()
    {
        Show();
        GI()?.getSD().m_dicTold.TryAdd(Opening, 1);
        Session.Current.AskForSave();
    }

    bool KnowsHowItBegan => getSD().m_uYear > 1 || getSD().m_dicTold.ContainsKey(Opening);

    /// <summary>Shows the screen again.</summary>
    public static void Show() => GI()?.IsActive = true;

    /// <summary>After the result of an action: when the life has ended, its book lies open.</summary>
    public void OkClick()
    {
        if (getSD().isGameEnd) Again();
    }

    /// <summary>On to a new life: first the one that has ended can be read.</summary>
    public void Again()
    {
        m_oNextYearC.Text = ThisLife; // no year follows, but the book can be opened again
        Stage.Add(new LifeBook(PastLife.Of(getSD()), isOver: true) { m_oFromGo = this });
    }
}
