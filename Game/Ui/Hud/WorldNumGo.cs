namespace Varnok;

/// <summary>A button of the map's menu, with a count. Each room brings those of its own windows.</summary>
public class WorldNumGo : CountedBtn
{
    /// <param name="label">What it is called; the layouts of the worlds pick it by this.</param>
    /// <param name="open">What a tap opens.</param>
    public WorldNumGo(string label, Action open)
    {
        (Name, Text, cb) = (label, label, open);
        BT_Click_StartEnd.Register(this, "主界面_" + label);
    }

    /// <summary>How much waits behind it, where its room can tell at any time.</summary>
    public Func<int>? Waiting { get; init; }
}
