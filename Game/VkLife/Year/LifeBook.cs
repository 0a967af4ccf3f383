namespace Varnok;

/// <summary>
/// The chronicle of a life that has ended: to be read from its first year to the last night, before the next one
/// begins.
/// </summary>
public sealed class LifeBook : TopWinBase
{
    public const string GoneForGood = "新的人生一开始，这一生就翻过去了，写下的这些年也不再留着。你确定开始么？";

    const string ToEnd = "最后一页";

    public LifeBook()
    {
        Own(TitleL, BackButton, Leaf, NextLife);
        Leaf.cb = () => Show(!IsAtEnd);
        BackButton.cb = Remove;
        NextLife.cb = () => UIManage.GI().ShowConfirmWin(GoneForGood, ResetGame.Again, CancelS: "再看看");
    }

    public Label TitleL { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };
    /// <summary>Turns to the last page, and from there to the first.</summary>
    public BtnC Leaf { get; } = new() { Text = ToEnd };
    public BtnC NextLife { get; } = new() { Text = "开始新的人生" };

    public bool IsAtEnd { get; private set; }
    public event Action? Turned;

    /// <summary>Every line of the life, oldest first.</summary>
    public IReadOnlyList<LogLine> Lines { get; private set; } = [];

    /// <summary>Enter turns pages: who has pressed it for a hundred years doesn't throw them away with it.</summary>
    public override BtnC MainButton => Leaf;
    public override PlaceLook? Place => Looks.GI().Place("终夜");

    void Show(bool isEnd)
    {
        IsAtEnd = isEnd;
        Leaf.Text = isEnd ? "从头读" : ToEnd;
        Turned?.Invoke();
    }

    /// <summary>What became of somebody, in a few lines before the years begin.</summary>
    static IEnumerable<string> SumOf(SaveData life)
    {
        var hero = life.m_oPlayer!;
        var realms = XiuLianJingJie.GI();
        yield return $"{hero.getName()}，{hero.m_oZM_Name}{hero.m_oJob}，在山上住到{hero.m_uAge}岁。修真到{realms.CultivationRealm(hero).name}，炼体到{realms.BodyRealm(hero).name}。";
        var known = hero.m_oRelation_D.dic.Values.OrderByDescending(entry => entry.friend).ToList();
        if (known.Find(entry => entry.relation == "夫妻") is { } spouse) yield return $"{VK_Relation.GI().NickOf(spouse)}是{spouse.n}。";
        if (known.Find(entry => entry.relation is not ("夫妻" or "宿敌")) is { } friend)
            yield return $"叫得出名字的有{known.Count}人，走得最近的是{friend.n}。";
        yield return $"抽屉里剩下{(int)hero.getLS_Num()}块灵石，一只碗。";
    }

    public void Open(SaveData life)
    {
        TitleL.Text = life.m_oPlayer!.getName();
        Lines = [.. SumOf(life).Select(line => new LogLine(line)), .. life.m_oListAddText.Select(LogLine.Read).Where(line => line.Text.Length > 0 && line.Text != MainBaseWin.Guide)];
    }
}
