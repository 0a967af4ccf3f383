using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Look;

/// <summary>Shows a sprite of the game, wherever its picture comes from.</summary>
public class Painting : Image
{
    public static readonly StyledProperty<Sprite?> ModelProperty = AvaloniaProperty.Register<Painting, Sprite?>(nameof(Model));

    /// <summary>The folder of its pictures: 人, 物 or 景.</summary>
    public static readonly StyledProperty<string> KindProperty = AvaloniaProperty.Register<Painting, string>(nameof(Kind), "人");

    public Sprite? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }
    public string Kind { get => GetValue(KindProperty); set => SetValue(KindProperty, value); }

    protected override Type StyleKeyOverride => typeof(Image);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ModelProperty)
        {
            if (change.OldValue is Sprite old) old.PropertyChanged -= OnModelChanged;
            if (change.NewValue is Sprite now) { now.PropertyChanged += OnModelChanged; Shown.Remember(now, this); }
            Show();
        }
        else if (change.Property == KindProperty) Show();
    }

    void OnModelChanged(object? sender, PropertyChangedEventArgs e) => Show();

    void Show()
    {
        if (Model == null) return;
        IsVisible = Model.IsShown;
        Source = Model.Picture.Length == 0 ? null : Pictures.Get($"{Kind}/{Model.Picture}");
    }
}
