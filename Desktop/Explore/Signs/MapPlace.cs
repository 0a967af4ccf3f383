using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>
/// A place on the map: its woodcut, and its name on a slip with the number of people there. Both are one thing to tap.
/// </summary>
sealed class MapPlace : TapButton
{
    /// <summary>From the woodcut's upper edge to the cell's foot.</summary>
    public const double Foot = 108;
    const double Small = 0.8, Wide = 150, Tall = 120;

    readonly ExploreKuangClick place;
    readonly double scale;
    readonly InkText name;
    readonly TextBlock count = new() { FontSize = 20, FontWeight = FontWeight.Bold, HorizontalAlignment = HorizontalAlignment.Center, VerticalAlignment = VerticalAlignment.Center };
    readonly Border round = new() { CornerRadius = new(13), MinWidth = 26, Height = 26, Padding = new(6, 0), VerticalAlignment = VerticalAlignment.Center };
    /// <summary>An empty round counts those whom only the map's maker knows of.</summary>
    readonly TextBlock hidden = new() { FontSize = 18, FontWeight = FontWeight.Bold, HorizontalAlignment = HorizontalAlignment.Center, VerticalAlignment = VerticalAlignment.Center };
    readonly Border hollow = new() { CornerRadius = new(13), MinWidth = 26, Height = 26, Padding = new(4, 0), VerticalAlignment = VerticalAlignment.Center, BorderThickness = new(2) };
    readonly Emblem woodcut;
    readonly Plaque slip;
    /// <summary>Whose truce protects the place, on a tag below its name.</summary>
    readonly InkText truce = new() { FontWeight = FontWeight.Bold };
    readonly Border tag;

    /// <param name="place">What it shows.</param>
    /// <param name="door">What a tap does.</param>
    /// <param name="scale">How large, against the main screen's map.</param>
    /// <param name="nameSize">Names don't shrink with the map.</param>
    public MapPlace(ExploreKuangClick place, BtnC door, double scale, double nameSize)
    {
        (this.place, this.scale) = (place, scale);
        Classes.Add("place");
        woodcut = new Emblem { Width = Wide * scale, Height = Tall * scale };
        name = new InkText { FontSize = nameSize, FontWeight = FontWeight.Bold, VerticalAlignment = VerticalAlignment.Center };
        round.Child = count;
        var row = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 7, Margin = new(12, 2), Children = { name } };
        slip = new Plaque { Notch = 6, Inset = 3, Height = nameSize + 14, Child = row, HorizontalAlignment = HorizontalAlignment.Center };
        (truce.FontSize, tag) = (nameSize * 0.8, Slip(truce));
        Content = new StackPanel { Spacing = (Foot + 8 - Tall) * scale, Children = { new Panel { Children = { woodcut } }, slip, tag } };
        if (place.m_oPosL.IsShown) ((Panel)Content).Children.Add(Slip(new TextBlock { Text = place.m_oPosL.Text, FontSize = 18, Foreground = Brush("InkSoftBrush") }));
        hollow.Child = hidden;
        if (scale >= Small) row.Children.AddRange([round, hollow]);
        else
        {
            // small maps keep their names narrow
            (round.HorizontalAlignment, round.VerticalAlignment) = (HorizontalAlignment.Left, VerticalAlignment.Top);
            ((Panel)((Panel)Content).Children[0]).Children.Add(round);
        }
        Model = door;
        place.PropertyChanged += OnPlaceChanged;
        place.m_uNumL.PropertyChanged += OnPlaceChanged;
        place.m_oLabel.PropertyChanged += OnPlaceChanged;
        place.m_oHideL.PropertyChanged += OnPlaceChanged;
        place.m_oEndL.PropertyChanged += OnPlaceChanged;
        ShowPlace();
    }

    static Border Slip(Control words) =>
        new() { Background = Brush("CardBrush"), CornerRadius = new(4), Padding = new(7, 0), HorizontalAlignment = HorizontalAlignment.Center, Child = words };

    void OnPlaceChanged(object? sender, PropertyChangedEventArgs e) => ShowPlace();

    void ShowPlace()
    {
        woodcut.Source = Marks.Picture(place.m_sName, place.m_oData.iconFileName);
        bool isHere = place.IsSelected, isNear = isHere || place.IsNear;
        name.Markup = isHere ? InkText.Plain(place.m_oLabel.Text) : place.m_oLabel.Text; // on the red slip an owner's colour can't be read
        (truce.Markup, tag.IsVisible) = (place.m_oEndL.Text, place.m_oEndL.IsShown);
        (count.Text, round.IsVisible) = (place.m_uNumL.Text, place.m_uNumL.Text.Length > 0);
        (hidden.Text, hollow.IsVisible) = (place.m_oHideL.Text, place.m_oHideL.IsShown && place.m_oHideL.Text.Length > 0);
        (hidden.Foreground, hollow.BorderBrush) = (Brush(isHere ? "CreamBrush" : "NightBrush"), Brush(isHere ? "CreamBrush" : "NightBrush"));
        (slip.Fill, slip.Line) = (Brush(isHere ? "SealBrush" : "CardBrush"), Brush(isHere ? "CinnabarDarkBrush" : "GoldDarkBrush"));
        slip.InnerLine = new SolidColorBrush(Color.Parse(isHere ? "#88F4EAD4" : "#55C39A4A"));
        (slip.Shade, slip.Opacity) = (isNear ? 4 : 2, isNear || scale < 1 ? 1 : 0.86);
        (name.OnDark, name.Foreground) = (isHere, Brush(isHere ? "CreamBrush" : "InkBrush"));
        bool isBright = isHere && scale >= Small;
        (round.Background, count.Foreground) = (new SolidColorBrush(Color.Parse(isBright ? "#F4EAD4" : "#33434C")), new SolidColorBrush(Color.Parse(isBright ? "#842419" : "#F4EAD4")));
    }

    internal static IBrush Brush(string name) => (IBrush)Application.Current!.FindResource(name)!;
}
