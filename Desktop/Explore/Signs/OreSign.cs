using Avalonia;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>An ore by its name.</summary>
sealed class OreSign : Emblem
{
    public static readonly StyledProperty<string> OreProperty = AvaloniaProperty.Register<OreSign, string>(nameof(Ore), "");

    public string Ore { get => GetValue(OreProperty); set => SetValue(OreProperty, value); }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == OreProperty) Source = Pictures.Get("矿/" + Ore);
    }
}
