namespace Varnok.Tools;

/// <summary>Only ever presses 下一年, and the last button of every card.</summary>
public sealed class LazyWay(LifeHands hands) : WayToPlay(hands)
{
    public override void Year() { }
}
