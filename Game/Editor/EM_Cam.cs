using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>How near one looks at the map. It is remembered.</summary>
public sealed partial class EM_Cam : Widget
{
    const string Last = "LastCamSize";
    const float Least = 1, Most = 3;

    /// <summary>What a notch of the wheel changes.</summary>
    const float add = 0.2f;

    public EM_Cam()
    {
        if (ManageSetting.GI().GetInt(Last) is > 0 and var kept) size = kept / 100f;
    }

    /// <summary>How much of the land is seen: twice as much at 2.</summary>
    [ObservableProperty]
    public partial float size { get; private set; } = 1;

    /// <summary>The wheel, towards the player with less than 0.</summary>
    public void Turn(double wheel)
    {
        if (wheel < 0 && size <= Most) size += add;
        else if (wheel > 0 && size >= Least) size -= add;
    }

    internal void Keep() => ManageSetting.GI().SetInt(Last, (int)(size * 100));
}
