namespace Varnok.Server;

/// <summary>Something that somebody does above: what it takes of him, and how often he may.</summary>
sealed class Deed(Rules rules, Call call, Character me) : IReceiver
{
    public Call Call { get; } = call;
    public Character Me { get; } = me;

    /// <summary>Whom he plays: himself, or in some dungeons somebody else.</summary>
    public M_PData Person => Save.m_oPlayer!;
    public SaveData Save => Me.Playing;

    /// <summary>The game books what has changed by itself.</summary>
    public bool IsQuiet { get; set; }

    /// <summary>It is told in words of its own, or nothing is lost.</summary>
    public bool IsSaidElsewhere { get; set; }

    /// <summary>Takes spirit stones.</summary>
    public void Pay(double stones)
    {
        if (Person.getLS_Num() < stones) throw rules.Words.No("灵石不足");
        if (stones > 0) Person.subGoods4Bags(Character.Stones, stones);
    }

    public void Gain(double stones) => Person.addGoods4Bag(Character.Stones, stones);

    /// <summary>Takes action points. Ten times 0.6 are six of them, and not a little more.</summary>
    public void Spend(double points)
    {
        double left = Math.Round(Person.m_uXingDongLi - points, 2);
        if (left < 0) throw rules.Words.No("行动力不足");
        Person.m_uXingDongLi = left;
    }

    /// <summary>Takes goods.</summary>
    public void Hand(string goods, double number)
    {
        if (number <= 0 || Person.getGoodNum(goods) < number) throw new Refused(Refusal.NotOwned);
        if (Person.getPDEDByName(goods) != null) throw new Refused(Refusal.InUse);
        Person.subGoods4Bags(goods, number);
    }

    /// <summary>He is about to change his gear or his arts. On the summit of the void people fight with what they brought up.</summary>
    public void Rearm()
    {
        if (Me.Kind == SaveDataE.YueKa_FS && Call.Player.Half == rules.OtherRealm) throw rules.Words.No("在山顶");
    }

    /// <summary>Somebody of his family or party.</summary>
    public PD_SD Companion(string name) => Save.m_dicPD_SD.GetValueOrDefault(name) ?? throw rules.Words.No("找不到人");

    /// <summary>Gives experience of cultivation, as far as the next tribulation allows.</summary>
    public void Learn(double cultivation) => Learn(cultivation, Person);

    public void Learn(double cultivation, M_PData person)
    {
        double cap = XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx).to;
        if (WhyFull(person) is { } why) Say(rules.Limits.IsNews(Me, why) ? why : "修真没长，心里还是满的。");
        person.XiuZhenExp = Math.Max(person.XiuZhenExp, Math.Min(cap, person.XiuZhenExp + cultivation));
    }

    /// <summary>Somebody can't learn any more, and who helps him where he lives; null while he can.</summary>
    public string? WhyFull(M_PData person) => XiuLianManage.Room("心法", person) > 0 ? null : "你心里已经装不下更多了。"
        + (XiuLianJingJie.GI().NextThunder(person) == null ? "再往上没有路了。"
            : Me.Kind == SaveDataE.YueKa_Son ? "接雷的婆婆那儿，该去坐坐了。" : "渡劫台上那盆仙人掌，该去看看了。");

    /// <summary>The same for the body.</summary>
    public void Train(double body) => Train(body, Person);

    public static void Train(double body, M_PData person)
    {
        double cap = XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx, isB: true, isHaveMax: true)!.to;
        person.BodyExp = Math.Max(person.BodyExp, Math.Min(cap, person.BodyExp + body));
    }

    /// <summary>Gives what action points bring: cultivation, and at least so much of it, or a harder body to whoever can't learn any more.</summary>
    public void Strive(double points, M_PData person, double least = 0)
    {
        double gain = XiuLianManage.Effort(points, person);
        if (gain > 0 && XiuLianManage.Striving(person).IsBody) Train(gain, person);
        else Learn(Math.Max(least, gain), person);
    }

    /// <summary>Counts once more, or several times; whoever would have done it too often today must wait.</summary>
    public void Count(string what, int mostADay, string refusal = "已领过", int times = 1)
    {
        if (rules.Limits.Today(Me, what) + times > mostADay) throw rules.Words.No(refusal);
        rules.Limits.Use(Me, what, times);
    }

    /// <summary>The same for what one may do once in a life.</summary>
    public void CountForLife(string what, string refusal)
    {
        if (rules.Limits.Ever(Me, what) > 0) throw rules.Words.No(refusal);
        rules.Limits.UseUp(Me, what);
    }

    /// <summary>Tells him something in words: in the log. Whoever has gone before the end of his fight doesn't hear it.</summary>
    public void Say(string text) => Call.Tell(Me.Account, TextMessages.Said, new() { text = text });

    /// <summary>The same where a card lies over the log.</summary>
    public void SayAloud(string text)
    {
        Say(text);
        Call.Tell(Me.Account, TextMessages.Said, new() { text = text, type = 1 });
    }

    /// <summary>How something ended: a tale that he reads in peace, after what he has just done.</summary>
    public void TellEnding(string name, string text) =>
        Call.TellLater(TextMessages.Said, new() { text = text, type = 1, name = name });
}
