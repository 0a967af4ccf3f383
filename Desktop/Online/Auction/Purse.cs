/*
 * Lays out a dark plaque with the picture of a spirit stone and a text beside it. The constructor
 * builds this once; afterwards only the text changes, when OnPropertyChanged hands a new Model on
 * to count.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Online;

/// <summary>The player's spirit stones, in the corner of a page.</summary>
public class Purse : Plaque
{
    public static readonly StyledProperty<Label?> ModelProperty = AvaloniaProperty.Register<Purse, Label?>(nameof(Model));

    readonly InkText count = new()
    {
        OnDark = true,
        FontSize = 26,
        FontWeight = FontWeight.Bold,
        VerticalAlignment = VerticalAlignment.Center,
        [!TextBlock.ForegroundProperty] = new Avalonia.Markup.Xaml.MarkupExtensions.DynamicResourceExtension("CreamBrush"),
    };

    public Label? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    public Purse()
    {
        (Height, Notch, Inset, Shade) = (54, 8, 4, 4);
        // Bound as a dynamic resource, so the fill follows when the resource changes; the line
        // colours below are fixed.
        this[!FillProperty] = new Avalonia.Markup.Xaml.MarkupExtensions.DynamicResourceExtension("LacquerBrush");
        (Line, InnerLine) = (Brush.Parse("#1A2329"), Brush.Parse("#66C39A4A"));
        Child = new StackPanel
        {
            Orientation = Orientation.Horizontal,
            Spacing = 8,
            Margin = new(12, 0, 18, 0),
            Children = { new Emblem { Source = Pictures.Get("物/灵石"), Width = 38, Height = 38 }, count },
        };
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        // Done here and not in the setter, because bindings and styles change the property without
        // calling the setter.
        if (change.Property == ModelProperty) count.Model = Model;
    }
}
