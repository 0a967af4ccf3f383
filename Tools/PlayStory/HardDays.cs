namespace Varnok.Tools;

/// <summary>
/// Wants to be strong: measures himself with everybody, earns what good gear costs, and has no time for a chat.
/// </summary>
public sealed class HardDays(StoryHands hands) : StoryWay(hands)
{
    /// <summary>Below this part of his health nobody lets him fight again.</summary>
    const int Beaten = 10;

    public override void Turn()
    {
        var today = StoryHands.Today;
        Visit(TeachesForFree, today);
        UseTheBag();
        Shop(today);
        if (today % 2 == 0) Visit("铜钱", today);
        if (IsLastChapter) LookAround(today);
        Gather(today);
        Fund(today);
        if (Hands.Taste.Next(2) == 0) Conquer(today);
        while (IsStill(today) && Hands.Player.m_uPD_NowHP is -1 or > Beaten && Visit("请教", today)) { }
        Practise(today);
    }

    /// <summary>A book is worth a word with whoever has it.</summary>
    static bool TeachesForFree(MC_ActionOne_D node) =>
        node is { rewardName: { } brings, costName: null }
            && brings.Exists(word => ManageWuGong.GI().getBRByName(word) != null);

    protected override IEnumerable<int> Prefer(CharacterWin card) =>
        Order(card, (answer, node) => node == null || answer.Text == "返回" ? 0 : 1);
}
