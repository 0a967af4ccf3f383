namespace Varnok.Tools;

/// <summary>Sleeps through everything that lets him sleep.</summary>
public sealed class LazyDays(StoryHands hands) : StoryWay(hands)
{
    public override void Turn() { }

    protected override IEnumerable<int> Prefer(CharacterWin card) => Enumerable.Range(0, card.Buttons.Count);
}
