namespace Varnok;

/// <summary>What a card built in code shows beside its text.</summary>
public sealed class C_WinSetting
{
    /// <summary>A long text opens where its first coloured words stand.</summary>
    public bool opensAtMark;
    public List<C_WinSliderD> slider_list = [];
}
