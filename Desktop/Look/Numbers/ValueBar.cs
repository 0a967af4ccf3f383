using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>
/// A value of the game that has a measure: its caption, and a brush stroke as long as there is of it.
/// </summary>
public class ValueBar : DockPanel
{
    public static readonly StyledProperty<ValueLabel?> ModelProperty = AvaloniaProperty.Register<ValueBar, ValueLabel?>(nameof(Model));

    readonly InkText caption =
        new() { FontWeight = FontWeight.Bold, VerticalAlignment = VerticalAlignment.Center, Margin = new(0, 0, 18, 0) };
    readonly InkBar bar = new() { Height = 36, VerticalAlignment = VerticalAlignment.Center };

    public ValueLabel? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }
    public IBrush? Stroke { get => bar.Stroke; set => bar.Stroke = value; }

    /// <summary>With it strokes begin below each other, however short their captions are.</summary>
    public double CaptionWidth { get => caption.MinWidth; set => caption.MinWidth = value; }

    public ValueBar()
    {
        (Height, Background) = (48, Brushes.Transparent);
        Children.Add(caption);
        Children.Add(bar);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != ModelProperty) return;
        Shown.Follow(this, change, OnModelChanged);
        caption.Model = Model;
        bar.Bind(InkBar.TextProperty, new Avalonia.Data.Binding(nameof(Label.Text)) { Source = Model?.V });
        if (Model != null) bar.Value = Model.Fill;
        bar.GrowFromNowOn();
    }

    /// <summary>The whole line answers, not only its caption.</summary>
    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        if (!e.Handled) Model?.Tap();
    }

    void OnModelChanged(object? sender, PropertyChangedEventArgs e) => bar.Value = Model!.Fill;
}
