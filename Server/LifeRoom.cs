namespace Varnok.Server;

/// <summary>A part of the life above: it answers what is asked there.</summary>
abstract class LifeRoom(Rules rules, Answers answers)
{
    protected const string Stones = Character.Stones;
    protected const int Day = Clock.Day;

    protected Rules Rules => rules;
    protected Database Data => rules.Data;
    protected int Now => rules.Clock.Now;

    /// <summary>A number as tables and records write it.</summary>
    protected static string Text(int number) => $"{number}";

    /// <summary>Can it be asked by somebody who is somebody else just now?</summary>
    protected virtual bool IsForRoles(Request question) => false;

    /// <summary>What must have happened before anything is asked here.</summary>
    protected virtual void CatchUp() { }

    /// <summary>Why somebody can't ask this, whoever he is and wherever he stands; null when he can.</summary>
    protected virtual string? WhyNot(Character me, Request question) => null;

    /// <summary>The rows of a page. Behind the last one there is nobody.</summary>
    protected static List<T> Rows<T>(int page, List<T> rows) => page == 1 || rows.Count > 0 ? rows : throw new Refused("后面没有人了。");

    /// <summary>The answers that lead to what is asked. Whoever is where nobody gives them asks in vain, whatever his game shows him.</summary>
    static readonly Dictionary<Request, string> ways = new()
    {
        [BedroomMessages.Base] = Bedroom,
        [BedroomMessages.Chores] = Bedroom,
        [BedroomMessages.DoChore] = Bedroom,
        [BedroomMessages.Journey] = Bedroom,
        [BedroomMessages.Hope] = Bedroom,
        [BedroomMessages.Follow] = Bedroom,
        [BedroomMessages.Reward] = Bedroom,
        [BedroomMessages.Reset] = Bedroom,
        [BedroomMessages.Strengthen] = Bedroom,
        [DungeonMessages.Sweep] = Bedroom,
        [SokobanMessages.Get] = "fs_天道",
        [MiningMessages.Start] = Mine,
        [MiningMessages.Auto] = Mine,
        [PlantingMessages.Hire] = "free_委托照顾",
        [CraftMessages.Talisman] = "free_炼器符",
        [CanWuMessages.Comprehend] = "free_参悟功法",
        [TempleMessages.Reset] = "主持_重置天赋",
        [DeedMessages.TakeBasket] = "fs_拿取",
        [DeedMessages.Search] = "fs_探寻灵石",
        [DeedMessages.Ponder] = "fs_参悟",
        [DeedMessages.Appraise] = "free_鉴定五行",
        [DeedMessages.ResetPoints] = "free_重置点数",
        [DeedMessages.TakeShare] = "free_灵石仓库",
        [AuctionMessages.Sell] = "free_pm_出售",
    };
    const string Bedroom = "free_返回卧房", Mine = "free_开采";

    /// <summary>Does somebody where he is lead him to it?</summary>
    protected bool IsOffered(Character me, string answer) => rules.Maps.Of(me).HasAnswer(answer);

    /// <summary>Nobody here does: where else?</summary>
    protected string Elsewhere(Character me, string answer) =>
        rules.Maps.Of(IsAbove(me) ? MapPart.Home : MapPart.OtherRealm).HasAnswer(answer) ? OnlyAtHome : IsAbove(me) ? OnlyBelow : OnlyAbove;

    public const string OnlyAbove = "这件事只有上界才办得到。";
    public const string OnlyAtHome = "这件事要回家才办得到。";
    protected const string OnlyBelow = "这件事只有异界才办得到。";

    protected static bool IsAbove(Character me) => me.Kind == SaveDataE.YueKa_FS;

    /// <summary>He isn't on his way anywhere.</summary>
    protected static bool IsAtHome(Character me) => me.Place is MapPart.Home or MapPart.OtherRealm;

    protected const string OnlyLent = "借来的东西不能给别人。";

    /// <summary>Some of it he will lose when he leaves the place where he found it.</summary>
    protected bool IsLent(Deed deed, string goods) => rules.Runs.Own(deed.Me, goods) < deed.Person.getGoodNum(goods);

    /// <summary>Hands something to somebody who goes with him, or learns from him.</summary>
    protected void Give(Deed deed, PD_SD companion, string goods, int count)
    {
        if (IsLent(deed, goods)) throw new Refused(OnlyLent);
        Refused.If(Gifts.Give(deed.Person, companion, goods, count));
    }

    void Check(Character me, Request question)
    {
        if (me.Role != null && !IsForRoles(question)) throw new Refused("你现在是另一个人。先离开这里。");
        if (WhyNot(me, question) is { } reason) throw new Refused(reason);
        if (ways.GetValueOrDefault(question) is { } way && !IsOffered(me, way)) throw new Refused(Elsewhere(me, way));
    }

    /// <summary>Does what is asked, and tells him everything that it brought him or cost him.</summary>
    /// <param name="question">What is asked.</param>
    /// <param name="answer">What happens.</param>
    /// <param name="isQuiet">The game books the change by itself.</param>
    protected void On<TAsk, TReply>(Request<TAsk, TReply> question, Func<Deed, TAsk, TReply> answer, bool isQuiet = false)
        where TAsk : class where TReply : class => answers.On(question, (call, ask) =>
    {
        CatchUp();
        var me = call.Me;
        Check(me, question);
        var (deed, before) = (new Deed(rules, call, me) { IsQuiet = isQuiet }, new Ledger(me));
        var reply = answer(deed, ask);
        before.IsSaidElsewhere = deed.IsSaidElsewhere;
        if (!deed.IsQuiet) before.Tell(call);
        rules.Limits.Tell(call, me);
        call.Keep(me);
        return reply;
    });

    protected void On<TReply>(Request<TReply> question, Func<Deed, TReply> answer) where TReply : class =>
        On<string, TReply>(question, (deed, _) => answer(deed));

    protected void Quietly<TAsk, TReply>(Request<TAsk, TReply> question, Func<Deed, TAsk, TReply> answer)
        where TAsk : class where TReply : class => On(question, answer, isQuiet: true);
}
