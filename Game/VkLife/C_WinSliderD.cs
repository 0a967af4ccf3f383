namespace Varnok;

/// <summary>One value bar of a card: its caption and its fill in percent.</summary>
public class C_WinSliderD(string n, int rate)
{
    public string n = n;
    public int rate = rate;
}
