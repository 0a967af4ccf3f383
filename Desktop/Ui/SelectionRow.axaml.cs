/*
 * Fills one list row from the TF_ChangeOne in its data context. Take runs when the context
 * changes, moves the subscription to the new row and sets picture, texts, colour and button; after
 * that only a change of Chance is followed, through ShowChance. Whether GoodsLook knows the row's
 * name decides if it looks like a good or like a place.
 */
using System.ComponentModel;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop;

/// <summary>One row of a selection list: picture, name, a second line, a value or chance, and the button.</summary>
public partial class SelectionRow : UserControl
{
    TF_ChangeOne? row;

    public SelectionRow()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => Take(DataContext as TF_ChangeOne);
        Picture.Tapped += (_, _) => row?.m_oName.Tap(); // explains the thing, as its name does
    }

    void Take(TF_ChangeOne? next)
    {
        // The old row is let go first; otherwise its changes would still redraw a control that
        // shows another one.
        if (row != null) row.PropertyChanged -= OnRowChanged;
        row = next;
        if (row == null) return;
        row.PropertyChanged += OnRowChanged;
        var good = GoodsLook.Find(row.getN());
        Tile.Good = good?.name;
        var place = good == null ? row.Place : null;
        Place.Source = place is { icon.Length: > 0 } ? Pictures.Get("物/" + place.icon) : null;
        Second.Text = good != null ? GoodsLook.GradeWord(good) + GoodsLook.Essence(good) : place?.line ?? "";
        Second.IsVisible = Second.Text.Length > 0 && Second.Text != good?.name;
        if (good != null) Title.Foreground = Grade.Text(good.JJ_Idx); else Title.ClearValue(TextBlock.ForegroundProperty);
        Drop.IsVisible = ElementColour.Has(row.getN());
        if (Drop.IsVisible)
            (Element.Text, Drop.Background) = (row.getN(), new SolidColorBrush(ElementColour.Of(row.getN())));
        // Stands after the lines above because it reads the Drop and Place they have just set.
        Picture.IsVisible = good != null || Place.Source != null || Drop.IsVisible || row.m_oSP.IsShown;
        Choose.Content = row.Window is SimpleSelWin { m_oClickL.Text: { Length: > 0 } word } ? word : "选择";
        ShowChance();
    }

    void OnRowChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(TF_ChangeOne.Chance)) ShowChance();
    }

    /// <summary>A chance shows as a stroke too, and only certainty makes the button red.</summary>
    void ShowChance()
    {
        // No chance counts as 0 and hides the groove. 40 gives a stroke 60 wide and 100 one of
        // 150; under about 4.7 the width stays at 7.
        double percent = Math.Clamp(row!.Chance ?? 0, 0, 100);
        Groove.IsVisible = row.Chance != null;
        Chance.Width = Math.Max(7, percent * 1.5);
        Chance.Background = Look.Chance.Brush(percent);
        Choose.Classes.Set("seal", percent >= 100);
    }
}
