using System.ComponentModel;
using System.Globalization;
using System.Text.RegularExpressions;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;
using Varnok.Desktop.VkLife;

namespace Varnok.Desktop;

/// <summary>One row of a selection list: picture, name, a second line, a value or chance, and the button.</summary>
public partial class SelectionRow : UserControl
{
    TF_ChangeOne? row;

    public SelectionRow()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => Take(DataContext as TF_ChangeOne);
    }

    [GeneratedRegex(@"([0-9.]+)%")] private static partial Regex Percent();

    void Take(TF_ChangeOne? next)
    {
        if (row != null) row.m_oLvExp.PropertyChanged -= OnValueChanged;
        row = next;
        if (row == null) return;
        row.m_oLvExp.PropertyChanged += OnValueChanged;
        var good = GoodsLook.Find(row.getN());
        Tile.Good = good?.name;
        var place = good == null ? PlaceLook.Icon(row.getN()) : null;
        Place.Source = place;
        Second.Text = good == null ? PlaceLook.Line(row.getN()) : GoodsLook.GradeWord(good);
        Second.IsVisible = Second.Text.Length > 0;
        if (good != null) Title.Foreground = Grade.Text(good.JJ_Idx); else Title.ClearValue(TextBlock.ForegroundProperty);
        Drop.IsVisible = ElementColour.Has(row.getN());
        if (Drop.IsVisible) (Element.Text, Drop.Background) = (row.getN(), new SolidColorBrush(ElementColour.Of(row.getN())));
        Picture.IsVisible = good != null || place != null || Drop.IsVisible || row.m_oSP.IsShown;
        Choose.Content = row.Window is SimpleSelWin { m_oClickL.Text: { Length: > 0 } word } ? word : "选择";
        ShowChance();
    }

    void OnValueChanged(object? sender, PropertyChangedEventArgs e) => ShowChance();

    /// <summary>A chance shows as a stroke too, and only certainty makes the button red.</summary>
    void ShowChance()
    {
        var chance = Percent().Match(row!.m_oLvExp.Text);
        double percent = chance.Success ? Math.Clamp(double.Parse(chance.Groups[1].Value, CultureInfo.InvariantCulture), 0, 100) : 0;
        Groove.IsVisible = chance.Success;
        Chance.Width = Math.Max(7, percent * 1.5);
        Chance.Background = Look.Chance.Brush(percent);
        Choose.Classes.Set("seal", chance.Success && percent >= 100);
    }
}
