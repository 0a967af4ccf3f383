namespace Varnok.Tools;

/// <summary>
/// Makes the most of every year: trains with pills, enters dungeons he can win, refines, and never misses a contest.
/// </summary>
public sealed partial class GoodWay : WayToPlay
{
    /// <summary>Chance in percent from which a dungeon is worth it.</summary>
    const int SureEnough = 80;

    /// <summary>Price of 正骨.</summary>
    const int BoneSetting = 500;

    /// <summary>Aptitude from which 正骨 isn't worth its price.</summary>
    const int StraightEnough = 85;

    public GoodWay(LifeHands hands) : base(hands) => hands.Prefer = Prefer;

    public override void Year()
    {
        UseTheBag();
        ClearTheBag();
        if (IsAtCap) RefineShelter();
        RefineSpeed("修真速度");
        RefineSpeed("炼体速度");
        Bid();
        Forge();
        Do("修真", () => Activity("修炼", "修真"));
        Do("炼体", () => Activity("修炼", "炼体"));
        if (IsAtCap) Do("渡劫", () => Activity("修炼", "渡劫"));
        if (BestDungeon() is { } dungeon) Do(dungeon.name, () => Activity("副本", dungeon.name));
        if (MainBaseWin.getZM_RankNextY(Hands.Save) == 0) Do("宗门大比", () => Activity("宗门大比"));
        VisitClinic();
        MeetFriends();
    }

    int Realm => VK_RelationGen.GI().getPD_JJ_Idx(Hands.Player);

    /// <summary>Stones beyond the fee of the next contest.</summary>
    double FreeStones => Hands.Player.getLS_Num() - (VK_Job.GI().Row(Hands.Player.m_oJob)?.up_rank_ls ?? 0);

    /// <summary>
    /// Pills and other investments first: who can't pay them falls back to the plain answers, as the mood takes him.
    /// </summary>
    IEnumerable<int> Prefer(CharacterWin card)
    {
        var answers = Enumerable.Range(0, card.Buttons.Count).ToArray();
        Hands.Taste.Shuffle(answers);
        return answers.OrderBy(i => card.Buttons[i].Text switch
        {
            "返回" or "改日再说" or "找人对练" => 2,
            "开始炼制" => 0,
            var text when text.Contains('丹') || text.StartsWith("正骨") => 0,
            _ => 1,
        });
    }

    void Activity(params ReadOnlySpan<string> rows) => Hands.Choose(Hands.Screen.m_oHuoDongC, rows);

    bool IsAtCap
    {
        get
        {
            var player = Hands.Player;
            return Math.Max(player.BodyExp, player.XiuZhenExp) >= XiuLianJingJie.GI().getCanToJJ(player.m_uJJ_Idx).to;
        }
    }

    VK_HuoDongOneD? BestDungeon() => Enumerable.Reverse(VK_HuoDong.GI().getList4P("副本") ?? [])
        .FirstOrDefault(row => VK_Game.GI().getBattleSucRate(new([Hands.Player], row.Opponents(), row), false) >= SureEnough);

    /// <summary>Bones are set while there is much left to set.</summary>
    void VisitClinic()
    {
        var weaker = Math.Min(Hands.Player.m_uX_ZhiZi, Hands.Player.m_uB_ZhiZi);
        if (FreeStones > 2 * BoneSetting && weaker < StraightEnough) Do("医馆", () => Activity("医馆"));
    }

    /// <summary>Asks the master, and spends the year with whoever is closest.</summary>
    void MeetFriends()
    {
        var known = Known();
        if (known.Find(one => one.relation == "师徒") is { } master) Do("请教", () => Hands.Relate(master.n, "请教"));
        if (known.Find(one => one.relation == "夫妻") is { } spouse) Do("双修", () => Hands.Relate(spouse.n, "双修"));
        else if (known.Where(one => one.relation == "相识").MaxBy(one => one.friend) is { } friend)
        {
            var isTime = friend.friend >= CloseEnough && IsOtherSex(friend.n)
                && Hands.Player.m_uAge >= VK_Game.AdultAge;
            var action = isTime ? "求亲" : "闲聊";
            Do(action, () => Hands.Relate(friend.n, action));
        }
    }
}
