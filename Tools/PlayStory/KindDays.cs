namespace Varnok.Tools;

/// <summary>
/// Visits people because they are there: hears what is new, shares what he has, lends a hand where he is liked, and
/// practises now and then.
/// </summary>
public sealed class KindDays(StoryHands hands) : StoryWay(hands)
{
    /// <summary>Maps he may see on a day.</summary>
    const int Journey = 4;

    const string Friendship = "好友度", Point = "行动力";

    public override void Turn()
    {
        var today = StoryHands.Today;
        UseTheBag();
        for (var maps = Hands.Taste.Next(Journey); maps >= 0 && IsStill(today); maps--)
        {
            LookAround(today);
            if (maps > 0) Travel(today);
        }
        if (!IsStill(today)) return;
        Shop(today);
        Gather(today);
        Fund(today);
        Dig(today);
        while (IsStill(today) && Hands.Taste.Next(3) > 0 && Help(today)) { }
        Practise(today);
    }

    /// <summary>Looks for what people have told him about, while he has money for shovels.</summary>
    void Dig(int today)
    {
        const double rich = 40000;
        if (Hands.Player.getTongQian() < rich) return;
        if (Hands.Player.getGoodNum("洛阳铲") < 1) Visit("洛阳铲", today);
        while (IsStill(today) && Hands.Player.getGoodNum("洛阳铲") > 0 && Visit("城北深挖", today)) { }
    }

    /// <summary>Spends a point of the day on somebody who is glad about it.</summary>
    bool Help(int today) => Visit(IsHelp, today);

    static bool IsHelp(MC_ActionOne_D node) =>
        node.rewardName is { } brings && brings.Contains(Friendship) && brings.Contains(Point)
            && !node.isUnRepeatReward;

    /// <summary>Something new first, then a small present, then a word.</summary>
    protected override IEnumerable<int> Prefer(CharacterWin card) => Order(card, (answer, node) => node == null || answer.Text == "返回" ? 0
        : node.rewardName?.Contains("下回合") == true || IsFight(node) && IsLastChapter ? -1 // at the last table he raises his hand against nobody
        : !Hands.Knows(node) ? 3
        : node.rewardName?.Contains(Friendship) == true && !node.rewardName.Contains(Point) && CanPay(node) ? 2
        : answer.Text == "谈话" || IsPolicy(node) ? 1 : -1);

    bool CanPay(MC_ActionOne_D node) => node.costName?.Zip(node.costNum ?? []).All(price => price.First != "铜钱" && Hands.Player.getGoodNum(price.First) >= price.Second) != false;
}
