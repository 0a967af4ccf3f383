namespace Varnok;

/// <summary>One value bar of a card: caption and fill in percent.</summary>
public sealed class C_WinSliderD(string n, int rate)
{
    public string n = n;
    public int rate = rate;
}
