namespace Varnok.Tools;

/// <summary>Makes the most of every year: trains with pills, enters dungeons he can win, refines, and never misses a contest.</summary>
public sealed partial class GoodWay : WayToPlay
{
    /// <summary>Chance in percent from which a dungeon is worth it.</summary>
    const int SureEnough = 80;

    public GoodWay(Hands hands) : base(hands) => hands.Prefer = Prefer;

    public override void Year()
    {
        Refine("修真速度");
        Refine("炼体速度");
        Do("修真", () => Activity("修炼", "修真"));
        Do("炼体", () => Activity("修炼", "炼体"));
        if (IsAtCap) Do("渡劫", () => Activity("修炼", "渡劫"));
        if (BestDungeon() is { } dungeon) Do(dungeon.name, () => Activity("副本", dungeon.name));
        if (MainBaseWin.getZM_RankNextY(Hands.Life) == 0) Do("宗门大比", () => Activity("宗门大比"));
        AskMaster();
    }

    /// <summary>Pills and other second answers first: who can't pay them falls back to the plain one.</summary>
    static IEnumerable<int> Prefer(CharacterWin card)
    {
        var texts = card.Buttons.ConvertAll(button => button.Text);
        return Enumerable.Range(0, texts.Count).OrderBy(i => texts[i].Contains('丹') || texts[i] == "开始炼制" ? 0 : texts[i] is "返回" ? 2 : 1);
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

    void AskMaster()
    {
        foreach (var (name, known) in Hands.Player.m_oRelation_D.dic)
        {
            if (known.relation != "师徒" || !Hands.Life.m_dicPD.ContainsKey(name)) continue;
            Do("请教", () => Hands.Relate(name, "请教"));
            return;
        }
    }
}
