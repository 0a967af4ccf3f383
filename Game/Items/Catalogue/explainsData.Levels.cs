namespace Varnok;

/// <summary>What an item is worth at a level.</summary>
public sealed partial class explainsData
{
    /// <summary>Gear: a third more with each level.</summary>
    public int getAddV(int lv) => AddValue + AddValue * (lv - 1) / 3;

    /// <summary>Pills: a tenth more with each grade, and twice as much at the tenth.</summary>
    public int getYaoAddV(int lv) => lv == 10 ? 2 * AddValue : (int)((1 + (lv - 1) / 10f) * AddValue);
}
