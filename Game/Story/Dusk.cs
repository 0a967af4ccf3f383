namespace Varnok;

/// <summary>
/// The day is spent. Nothing more comes until the player has read what his last deed brought and stands on the map
/// again.
/// </summary>
public sealed class Dusk(Action falls) : Actor
{
    static bool IsMapFree => Session.Current.Stage.Top is ExploreManage { IsBusy: false };

    internal override bool IsBusy => !IsDestroyed && IsMapFree;

    protected override void OnStep()
    {
        if (!IsMapFree) return;
        Destroy();
        falls();
    }
}
