/*
 * Shows the good named by the text of its Model label on a tile, and taps that label when clicked.
 */
using Avalonia;
using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Online;

/// <summary>A thing on its tile; a tap explains it.</summary>
public class LotTile : QuickButton
{
    public static readonly StyledProperty<Label?> ModelProperty = AvaloniaProperty.Register<LotTile, Label?>(nameof(Model));

    /// <summary>
    /// NaN means no fixed size, so the layout decides it.
    /// </summary>
    readonly GoodsTile tile = new() { Width = double.NaN, Height = double.NaN, Notch = 10, Inset = 5 };

    static LotTile() => Shown.By<LotTile, Label>(ModelProperty, tile => tile.Show());

    public LotTile()
    {
        Classes.Add("bare");
        (Content, VerticalContentAlignment) = (tile, Avalonia.Layout.VerticalAlignment.Stretch);
    }

    public Label? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override void OnClick()
    {
        base.OnClick();
        Model?.Tap();
    }

    /// <summary>
    /// Without a Model, or with one that is not shown, the whole button disappears and takes no
    /// room.
    /// </summary>
    void Show() => (tile.Good, IsVisible) = (Model?.Text, Model is { IsShown: true });
}
