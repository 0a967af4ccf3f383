/*
 * Drives the editor through its windows with input that must be turned down, and checks the
 * message shown and that nothing was altered. xUnit builds a new instance for each case, so every
 * case starts from the small map laid out in the constructor. A test opens the window it needs
 * first, then hands only the last, offending step to Refuses, which compares the state on both
 * sides of that step. Preparation must stay outside that step, since whatever it writes would
 * count as a change.
 */
namespace Varnok.Tests;

/// <summary>What can't be says why, and changes nothing: neither in the game nor on the disk.</summary>
public sealed class RefusalTests : EditorFixture
{
    public RefusalTests()
    {
        Name("渡口");
        MakePlace(1, 0);
        Invite(["阿飞", "借伞"], ["妹妹", "等船"]);
    }

    /// <summary>Everything that the map keeps.</summary>
    string Kept() => string.Concat(new[] { "save/100", "tables" }
        .SelectMany(part => Directory.GetFiles(Path.Combine(folder, part), "*", SearchOption.AllDirectories)).Order().Select(File.ReadAllText));

    /// <summary>
    /// The files are read and the switched-on conditions copied into a new list before the attempt,
    /// so an edit made in place still shows up. File paths are sorted in Kept, so the comparison
    /// doesn't hang on the order the disk lists them.
    /// </summary>
    void Refuses(string told, Action attempt)
    {
        string before = Kept();
        List<string> on = [.. Tools.m_oSettting.m_oCondiList];
        attempt();
        Assert.Equal(told, Told);
        Assert.Equal(before, Kept());
        Assert.Equal(on, Tools.m_oSettting.m_oCondiList);
    }

    [Theory]
    [InlineData("阿飞", "借伞", "阿飞", "还伞", "阿飞 重复添加")]
    [InlineData("阿飞", "借伞", "飞阿", "还伞", "并没有飞阿这个人")]
    [InlineData("秦天", "照镜子", "妹妹", "等船", "秦天就是你自己，请别人来吧")]
    [InlineData("阿飞", "借_伞", "妹妹", "等船", "事件“借_伞”里不能有“_”")]
    [InlineData("阿飞", "", "妹妹", "等船", "检测有数值为空：第1行的“事件”还没写。")]
    [InlineData("../../阿飞", "借伞", "妹妹", "等船", "并没有../../阿飞这个人")]
    public void Persons_and_events(string one, string event1, string two, string event2, string told)
    {
        Refuses(told, () => Invite([one, event1], [two, event2]));
        Assert.Same(Table, Desk.Right); // what was written isn't lost
    }

    /// <summary>
    /// 借伞 was already given out by the constructor, so asking for it again from the place at (1, 0)
    /// must fail.
    /// </summary>
    [Fact]
    public void An_event_happens_at_one_place_only()
    {
        GoTo(1, 0);
        Refuses("已经存在此事件", () => Invite(["阿飞", "借伞"]));
    }

    /// <summary>
    /// The table for new persons is opened while the place still exists, and the place is deleted
    /// behind it. Only then is the table written, so the check has to happen on saving, not on
    /// opening.
    /// </summary>
    [Fact]
    public void Nobody_stands_where_the_ground_is_gone()
    {
        GoTo(1, 0);
        Tap(Tools.m_oAddPerson);
        Tap(Tools.m_oDelPlace);
        GoTo(1, 0);
        Tap(ConfirmWin.GI()!.m_oOk);
        Refuses("那块地已经删掉了，人没处站。", () => Write(["凌霸", "看船"]));
    }

    /// <summary>
    /// The answer has 18 characters; the message quotes the first 16 and then “……”.
    /// </summary>
    [Fact]
    public void An_answer_that_no_button_could_hold()
    {
        Edit("阿飞");
        Tap(Person.m_oAction);
        Refuses("“从前有一个人他走了很远的路还没有……”写不下，16个字以内。", () => Write(["从前有一个人他走了很远的路还没有到家"]));
    }

    /// <summary>
    /// NaN and 9e30 are numbers to a floating-point parser, so parsing alone wouldn't turn them
    /// down. In the last row the amount is fine and the chance of 200 is over 100, so the message
    /// quotes 200.
    /// </summary>
    [Theory]
    [InlineData("灵食", "1", "灵食 填写错误，无效的物品。点“挑”，从里头选一样。")]
    [InlineData("炼丹规则", "1", "炼丹规则 填写错误，无效的物品。点“挑”，从里头选一样。")]
    [InlineData("灵石", "一个", "一个 填写错误，无效的参数：数量从1写起，概率写0到100，类型写整数。")]
    [InlineData("灵石", "-5", "-5 填写错误，无效的参数：数量从1写起，概率写0到100，类型写整数。")]
    [InlineData("灵石", "NaN", "NaN 填写错误，无效的参数：数量从1写起，概率写0到100，类型写整数。")]
    [InlineData("灵石", "9e30", "9e30 填写错误，无效的参数：数量从1写起，概率写0到100，类型写整数。")]
    [InlineData("灵石", "1", "200 填写错误，无效的参数：数量从1写起，概率写0到100，类型写整数。", "200")]
    public void Rewards(string name, string amount, string told, string chance = "0")
    {
        Edit("阿飞", "新建");
        Tap(Person.m_oReward);
        Refuses(told, () => Write([name, amount, chance, "0"]));
    }

    /// <summary>
    /// The last row names five different helpers, one more than the four allowed.
    /// </summary>
    [Theory]
    [InlineData("阿飞已经在对面了，这里写帮他的人。", "樊铁匠", "阿飞")]
    [InlineData("樊铁匠 重复添加", "樊铁匠", "樊铁匠")]
    [InlineData("他身边只站得下四个人。", "樊铁匠", "韩三娘", "孙豆腐", "凌霸", "疤六")]
    public void Helpers_in_a_fight(string told, params string[] helpers)
    {
        Edit("阿飞", "新建");
        Tap(Person.m_oReward);
        Write(["战斗", "1", "0", "0"]);
        Tap(Person.m_oDF);
        Refuses(told, () => Write([.. helpers.Select(name => new[] { name })]));
    }

    [Fact]
    public void What_would_be_given_before_the_fight_and_again_before_each_other_one()
    {
        Edit("阿飞", "新建");
        Tap(Person.m_oReward);
        Refuses("还没动手，先不给东西。先存战斗，奖励写进“战斗胜利”。", () => Write(["战斗", "1", "0", "0"], ["洛阳铲", "1", "0", "0"]));
    }

    [Theory]
    [InlineData("阿飞", "这是[借你的。", "“这是[借你的。”里的方括号不成对，没有保存。")]
    [InlineData("妹妹", "我们成亲吧。", "“成亲”是成年人的事，不能写给妹妹，没有保存。")]
    [InlineData("阿飞", "有人给妹妹提亲。", "“提亲”是成年人的事，妹妹还没有成年，没有保存。")]
    public void Words(string name, string words, string told)
    {
        Edit(name, "新建");
        Tap(Person.m_oSpeak);
        bool isGameBroken = false;
        // Listening starts before the attempt, and |= keeps the flag set once any error is logged.
        Session.Log.Written += (_, isError) => isGameBroken |= isError;
        Refuses(told, () => Write([words]));
        Assert.False(isGameBroken); // he can write it otherwise
    }

    [Theory]
    [InlineData("0", "100", true)]
    [InlineData("0", "101", false)]
    [InlineData("-1", "50", false)]
    [InlineData("60", "50", false)]
    [InlineData("", "50", false)]
    public void Bounds_of_friendship(string from, string to, bool isRight)
    {
        Edit("阿飞");
        (Person.m_oMinF.Text, Person.m_oMaxF.Text) = (from, to);
        if (isRight) Tap(Person.m_oA_Info_Save);
        else Refuses("参数错误：两格都写0到100，前一格不能比后一格大。", () => Tap(Person.m_oA_Info_Save));
        // The key joins person and event with “_”, the character refused inside event names. A
        // refused save leaves the upper bound at 0.
        Assert.Equal(isRight ? 100 : 0, Tools.Files.Actions["阿飞_借伞"].maxFriend);
    }

    [Theory]
    [InlineData("", "地点要有名字")]
    [InlineData("icon:城", "“icon:”在地图里另有用处，请换个写法")]
    [InlineData("渡口", "“later:”在地图里另有用处，请换个写法", "later:船不在。")]
    [InlineData("渡口", "“船[不在。”里的方括号不成对，没有保存。", "船[不在。")]
    public void Names_of_places(string name, string told, string seen = "") => Refuses(told, () => Name(name, seen));

    /// <summary>
    /// The refusal comes before the question, so no confirmation window may be open afterwards.
    /// </summary>
    [Fact]
    public void A_place_with_somebody_on_it_stays()
    {
        Tap(Tools.m_oDelPlace);
        Refuses("地点上面还有人物，无法删除", () => GoTo(0, 0));
        Assert.Null(ConfirmWin.GI());
    }

    [Fact]
    public void Switches_are_on_or_off()
    {
        Tap(Tools.m_oEventList);
        Table.List_EMC[0].listD[^1].Write("2");
        Refuses("触发选项只能选择0，1", () => Tap(Table.m_oSave));
    }
}
