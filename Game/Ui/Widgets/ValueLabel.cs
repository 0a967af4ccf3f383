using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A caption with its value beside it, and for some a bar below.</summary>
public sealed partial class ValueLabel : Label
{
    public ValueLabel(string caption)
    {
        Text = caption;
        V.Parent = this;
    }

    /// <summary>The value.</summary>
    public Label V { get; } = new();

    /// <summary>Fill of its bar from 0 to 1; less than 0 when it has none.</summary>
    [ObservableProperty]
    public partial float Fill { get; set; } = -1;

    public void Set(long value) => V.Text = value.ToString();

    /// <summary>A value out of a hundred: the bar shows how much that is.</summary>
    public void SetPercent(int value)
    {
        Set(value);
        Fill = Math.Clamp(value / 100f, 0, 1);
    }

    /// <summary>Shows "now/max" and fills the bar.</summary>
    public void Set(int now, int max)
    {
        V.Text = $"{now}/{max}";
        Fill = max == 0 ? 0 : Math.Clamp((float)now / max, 0, 1);
    }
}
