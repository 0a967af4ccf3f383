namespace Varnok.Tools;

/// <summary>Leaves the year to the game's own self-play, which knows the rules but no windows.</summary>
public sealed class AutoWay(LifeHands hands) : WayToPlay(hands)
{
    public override void Year()
    {
        VK_Game.GI().init(run: true);
        VK_Game.GI().RoundEnd4Test(Hands.Save);
        Hands.Finish();
    }
}
