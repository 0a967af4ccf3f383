using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>
/// A place on the map: its woodcut, and its name on a slip with the number of people there. Both are one thing to tap.
/// What only few places need is made when one of them needs it: a map has dozens of places and opens often.
/// </summary>
sealed class MapPlace : TapButton
{
    /// <summary>From the woodcut's upper edge to the cell's foot.</summary>
    public const double Foot = 108;
    /// <summary>Longer names are written smaller: neighbours have some, too.</summary>
    public const double Widest = 186;
    const double Small = 0.8, Wide = 150, Tall = 120;

    static readonly IBrush Dark = new ImmutableSolidColorBrush(Color.Parse("#33434C")),
        Bright = new ImmutableSolidColorBrush(Color.Parse("#F4EAD4")),
        Red = new ImmutableSolidColorBrush(Color.Parse("#842419")),
        LineHere = new ImmutableSolidColorBrush(Color.Parse("#88F4EAD4")),
        LineElsewhere = new ImmutableSolidColorBrush(Color.Parse("#55C39A4A"));

    readonly ExploreKuangClick place;
    readonly double scale;
    readonly InkText name;
    readonly Emblem woodcut;
    readonly Plaque slip;
    readonly StackPanel column, row;
    (string, string) drawn;
    MapCount? people;
    /// <summary>An empty round counts those whom only the map's maker knows of.</summary>
    MapCount? hidden;
    /// <summary>Whose truce protects the place, on a tag below its name.</summary>
    InkText? truce;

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
        double side = IsSmall ? 6 : 12;
        var room = new Viewbox { StretchDirection = StretchDirection.DownOnly, MaxWidth = Widest * scale - 2 * side, Child = name };
        row = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 7, Margin = new(side, 2), Children = { room } };
        slip = new Plaque { Notch = 6, Inset = 3, Height = nameSize + 14, Child = row, HorizontalAlignment = HorizontalAlignment.Center };
        column = new StackPanel { Spacing = (Foot + 8 - Tall) * scale, Children = { IsSmall ? new Panel { Children = { woodcut } } : woodcut, slip } };
        if (place.m_oPosL.IsShown) column.Children.Add(Slip(new TextBlock { Text = place.m_oPosL.Text, FontSize = 18, Foreground = Brush("InkSoftBrush") }));
        ShowPlace();
        Content = column;
        Model = door;
        foreach (var part in Parts) part.PropertyChanged += OnPlaceChanged;
    }

    public (int X, int Y) Cell => place.getPos();

    bool IsSmall => scale < Small;

    Widget[] Parts => [place, place.m_oIcon, place.m_uNumL, place.m_oLabel, place.m_oHideL, place.m_oEndL];

    /// <summary>The map goes on without it.</summary>
    public void Leave()
    {
        foreach (var part in Parts) part.PropertyChanged -= OnPlaceChanged;
        Model = null;
    }

    static Border Slip(Control words) =>
        new() { Background = Brush("CardBrush"), CornerRadius = new(4), Padding = new(7, 0), HorizontalAlignment = HorizontalAlignment.Center, Child = words };

    void OnPlaceChanged(object? sender, PropertyChangedEventArgs e) => ShowPlace();

    void ShowPlace()
    {
        var named = (place.m_sName, place.m_oData.iconFileName);
        if (named != drawn) woodcut.Source = Marks.Picture(named.m_sName, named.iconFileName);
        drawn = named;
        bool isHere = place.IsSelected, isNear = isHere || place.IsNear;
        name.Markup = isHere ? InkText.Plain(place.m_oLabel.Text) : place.m_oLabel.Text; // on the red slip an owner's colour can't be read
        (slip.Fill, slip.Line) = (Brush(isHere ? "SealBrush" : "CardBrush"), Brush(isHere ? "CinnabarDarkBrush" : "GoldDarkBrush"));
        slip.InnerLine = isHere ? LineHere : LineElsewhere;
        (slip.Shade, slip.Opacity) = (isNear ? 4 : 2, isNear || scale < 1 ? 1 : 0.86);
        (name.OnDark, name.Foreground) = (isHere, Brush(isHere ? "CreamBrush" : "InkBrush"));
        ShowPeople(place.m_uNumL.Text, isHere && !IsSmall);
        if (!IsSmall) ShowHidden(place.m_oHideL.IsShown ? place.m_oHideL.Text : "", Brush(isHere ? "CreamBrush" : "NightBrush"));
        ShowTruce(place.m_oEndL);
    }

    void ShowPeople(string number, bool isBright)
    {
        if (number.Length > 0 && people == null)
        {
            people = new MapCount(20, 6);
            if (!IsSmall) row.Children.Insert(1, people);
            else
            {
                // small maps keep their names narrow; there the number stands beside the roof, below whose name the next place above bears
                (people.HorizontalAlignment, people.VerticalAlignment, people.Margin) = (HorizontalAlignment.Left, VerticalAlignment.Top, new(-4, 12, 0, 0));
                ((Panel)column.Children[0]).Children.Add(people);
            }
        }
        people?.Show(number, isBright ? Red : Bright);
        people?.Background = isBright ? Bright : Dark;
    }

    void ShowHidden(string number, IBrush colour)
    {
        if (number.Length > 0 && hidden == null) row.Children.Add(hidden = new MapCount(18, 4) { BorderThickness = new(2) });
        hidden?.Show(number, colour);
        hidden?.BorderBrush = colour;
    }

    void ShowTruce(Label said)
    {
        if (said.IsShown && truce == null)
        {
            truce = new InkText { FontWeight = FontWeight.Bold, FontSize = name.FontSize * 0.8 };
            column.Children.Insert(2, Slip(truce));
        }
        if (truce == null) return;
        truce.Markup = said.Text;
        ((Border)truce.Parent!).IsVisible = said.IsShown;
    }

    internal static IBrush Brush(string name) => (IBrush)Application.Current!.FindResource(name)!;
}
