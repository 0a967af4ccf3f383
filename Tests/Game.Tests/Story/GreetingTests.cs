namespace Varnok.Tests;

public class GreetingTests : StoryFixture
{
    static readonly List<string> Menu = ["先说好，不借钱。", "别站那儿，你挡着我跑的路了。"];

    /// <summary>What somebody says when he is met so often.</summary>
    static List<string> Greeted(int times, string who = "阿飞")
    {
        List<string> said = [];
        for (int i = 0; i < times; i++)
        {
            ChatWindow.GI().Say(who, Greetings.GI().Of(who, Menu));
            said.Add(Log[^1]);
        }
        return said;
    }

    [Fact]
    public void Whoever_is_met_every_day_says_everything_before_he_says_it_again()
    {
        const int many = 9;
        var said = Greeted(many);
        Assert.Equal(said, said.Distinct());
        Assert.Equal(Menu.Order(), said[..Menu.Count].Select(line => line["阿飞：".Length..]).Order());
        Assert.Equal(said, Greeted(many)); // and then what was said longest ago
    }

    [Fact]
    public void Nobody_says_what_his_neighbour_has_just_said()
    {
        List<string> lines = ["坐。", "坐这儿凉快。"];
        string[] guests = ["甲", "乙"];
        foreach (string guest in guests) ChatWindow.GI().Say(guest, lines);
        Assert.Equal(2, lines.Count(line => Log.TakeLast(2).Any(said => said.Contains("：" + line))));
    }

    [Fact]
    public void From_month_to_month_nobody_greets_with_the_same_words()
    {
        List<string> gate = ["“中间那条随你。”守门的说。"];
        Assert.False(Greetings.IsWornOut("南门", gate));
        ChatWindow.GI().Say("南门", gate);
        Assert.False(Greetings.IsWornOut("南门", gate)); // in the first month a day is a day
        WakeUpOn(121);
        Assert.True(Greetings.IsWornOut("南门", gate));
        ChatWindow.GI().Say("阿飞", Menu);
        ChatWindow.GI().Say("阿飞", Menu);
        Assert.DoesNotContain(Greetings.GI().Of("阿飞", Menu), Menu.Contains);
    }

    [Fact]
    public void What_has_happened_is_spoken_of_first()
    {
        Greeted(Menu.Count);
        Assert.DoesNotContain(Greeted(3), line => line.Contains('鹅'));
        ManageCharacterAction.AddFuBenCondi("副本_鹅");
        Assert.Contains('鹅', Greeted(1)[0]);
    }

    [Fact]
    public void Whoever_has_kept_one_lamp_speaks_of_no_others()
    {
        ManageCharacterAction.AddFuBenCondi("副本_陪灯");
        WakeUpOn(121);
        var said = Greeted(12, "凌霸");
        Assert.Contains(said, line => line.Contains("灯芯"));
        Assert.All(said, line => Assert.DoesNotMatch("它们|都是大的", line));
    }

    [Theory]
    [InlineData("田婶", "城北村庄_联合", "城北村庄_失守", "摔跤")] // the rival's people sit at her well
    [InlineData("叶知秋", "", "收印", "我回了：在办")] // he has no office any more
    [InlineData("白三娘", "盐井城_联合 换船", "三斗城_劫掠", "插了一船头")]
    [InlineData("田婶", "城北村庄_联合", "墨池城_劫掠", "立字据")]
    [InlineData("罗宇浩", "", "赢罗一", "别看我的剑")] // it lies in a well
    [InlineData("吴嫂", "", "穿着短褂", "先蒸着")] // whoever comes for money isn't told for whom she has cooked
    public void Nobody_greets_with_what_is_over(string who, string before, string since, string line)
    {
        const int many = 20;
        foreach (string memory in before.Split(' ')) ManageCharacterAction.AddFuBenCondi("副本_" + memory);
        WakeUpOn(481);
        Assert.Contains(Greeted(many, who), said => said.Contains(line));
        ManageCharacterAction.AddFuBenCondi("副本_" + since);
        Assert.DoesNotContain(Greeted(many, who), said => said.Contains(line));
    }

    [Fact]
    public void A_day_with_words_of_its_own_keeps_them() =>
        Assert.Equal(["有人追我！"], Greetings.GI().Of("阿飞", ["有人追我！"]));

    [Theory]
    [InlineData(true, "腰|不想收|过年")]
    [InlineData(false, "我赢了")]
    public void Whoever_was_fought_today_has_not_forgotten_it(bool isWon, string said)
    {
        WakeUpOn(2);
        var fight = ManageCharacterAction.GI().getActionByID("7705", isAllowNull: false)!;
        Session.Keywords.Battles.Find("战斗")!.End(new(isWon, "", [new() { m_oData = fight, name = "疤六" }]));
        Session.Stage.Settle();
        Answer("返回");
        Meet("疤六");
        Assert.Equal(["谈话", "返回"], Session.Cards.getTopWin()!.Buttons.Select(button => button.Text));
        Assert.Matches(said, string.Join('\n', Log));
    }

    [Fact]
    public void They_are_heard_on_the_map()
    {
        for (int day = 2; day < 12; day++)
        {
            WakeUpOn(day);
            ManageCharacterAction.GI().ResetFirstShow();
            Meet("林依凝");
            Answer("返回");
        }
        string[] said = [.. ManageSave.GI().getSaveData().m_oListAddText.Select(UI_Fun.StripMarkup).Where(line => line.StartsWith("林依凝：", StringComparison.Ordinal))];
        Assert.True(said.Length >= 9);
        Assert.Equal(said, said.Distinct());
    }

    [Theory]
    [InlineData("7024", true)] // he turns the mill until morning
    [InlineData("9404", false)]
    public void Whoever_is_up_late_has_no_other_evening(string deed, bool isUpLate)
    {
        Player.Spar = 50;
        Player.Plan(new(1, 0.75f), "请街坊吃饭");
        var evening = Player.completeAllAction(1).Single();
        DayWords.GI().DayStart([]);
        Manage.GI().RunResultByID(deed, "葛更夫");
        Assert.Equal(isUpLate, DayWords.GI().Of(evening).Town.Length > 0);
    }

    [Theory]
    [InlineData("打木桩背面", true)]
    [InlineData("打铁", false)] // the smith stood beside him
    public void Nobody_is_missed_by_whoever_worked_with_him(string deed, bool isMissed)
    {
        Player.Plan(new(17, 0.5f), deed);
        var quarter = Player.completeAllAction(17).First(one => one.Time.Part == "下午");
        DayWords.GI().DayStart(["下午"]);
        Assert.Equal(isMissed, DayWords.GI().Of(quarter).Town.Length > 0);
    }

    [Theory]
    [InlineData("赶集", "豁牙", "打铁", true)]
    [InlineData("赶集", "吴嫂", "打铁", false)] // with the child on her back
    [InlineData("赶集", "豁牙", "赶集", false)] // the player was there himself
    [InlineData("认药", "豁牙", "打铁", true)]
    [InlineData("认药", "林依凝", "清城北的沟", false)] // it was she who blindfolded him
    [InlineData("猪跑了", "豁牙", "清城北的沟", true)]
    [InlineData("猪跑了", "阿飞", "清城北的沟", false)] // he ran after the pig
    [InlineData("陈婆婆的锅", "樊铁匠", "清城北的沟", false)] // he may have been asked about the pot
    [InlineData("赶集", "孙豆腐", "清城北的沟", true, 7)]
    [InlineData("赶集", "孙豆腐", "清城北的沟", false, 6)] // the whole street has seen him look for his goose
    [InlineData("赶集", "孙豆腐", "给药铺切药", true, 12)]
    [InlineData("赶集", "孙豆腐", "给药铺切药", false, 11)] // the street stood before a closed door
    [InlineData("赶集", "凌霸", "清城北的沟", true, 30)]
    [InlineData("赶集", "凌霸", "清城北的沟", false, 31)] // he stands before the player's door
    public void Neighbours_tell_only_what_is_news_and_like_somebody(string own, string person, string deed, bool isTold, int day = 2)
    {
        var time = TimeBase.PartsOf(day).First();
        var town = new ManageIGWorldEvent();
        town.compeleteAction(Player.getName(), ManageIGWorldEvent.TimeOf(time), "北巷", own);
        town.compeleteAction(person, ManageIGWorldEvent.TimeOf(time), "北巷", deed);
        Assert.Equal(isTold, town.Hearsay(day).Any());
    }

    /// <summary>Maps number their nodes alike: a deed on one has the number of a greeting on another.</summary>
    [Fact]
    public void What_was_done_elsewhere_today_leaves_nobody_speechless()
    {
        WakeUpOn(2);
        ManageSave.GI().AddSaveP(ManageSave.Rewarded, ManageCharacterAction.GI().Greeting("樊铁匠")!.id!);
        Meet("樊铁匠");
        Assert.Contains(Log, line => line.StartsWith("樊铁匠：", StringComparison.Ordinal));
    }
}
