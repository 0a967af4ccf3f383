/*
 * Registers life and spirit as styled properties, so that markup can bind or style them. The
 * accessors only pass through to the property store; a binding writes there directly, so logic in
 * a setter would be skipped.
 */
using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>Life and spirit of a fighter.</summary>
public partial class LifeBars : UserControl
{
    public static readonly StyledProperty<ValueLabel?> LifeProperty = AvaloniaProperty.Register<LifeBars, ValueLabel?>(nameof(Life));
    public static readonly StyledProperty<ValueLabel?> SpiritProperty = AvaloniaProperty.Register<LifeBars, ValueLabel?>(nameof(Spirit));

    public ValueLabel? Life { get => GetValue(LifeProperty); set => SetValue(LifeProperty, value); }
    public ValueLabel? Spirit { get => GetValue(SpiritProperty); set => SetValue(SpiritProperty, value); }

    public LifeBars() => InitializeComponent();
}
