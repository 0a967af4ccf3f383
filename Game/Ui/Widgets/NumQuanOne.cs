namespace Varnok;

/// <summary>A count on a button, in a small circle (圈 Quan). It hides at 0.</summary>
public sealed class NumQuanOne : Label
{
    int n;

    public NumQuanOne() => IsShown = false;

    public void SetNum(int num)
    {
        n = num;
        Text = $"{num}";
        IsShown = num != 0;
    }

    public int GetNum() => n;
}
