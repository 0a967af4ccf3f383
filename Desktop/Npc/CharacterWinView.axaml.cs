using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Threading;
using Varnok.Desktop.Explore;
using Varnok.Desktop.VkLife;

namespace Varnok.Desktop.Npc;

/// <summary>The card of persons, places and events.</summary>
public partial class CharacterWinView : UserControl
{
    public CharacterWinView()
    {
        InitializeComponent();
        Board.PointerPressed += (_, e) => e.Handled = true; // beside the card it closes, on it not
        WordsRoom.SizeChanged += (_, _) => Dispatcher.UIThread.Post(MoveTogether, DispatcherPriority.Loaded); // a price may come between
        Board.Tapped += (_, _) => { if (DataContext is CharacterWin { IsReply: true } card) card.Stage.TapGround(); };
        DataContextChanged += (_, _) =>
        {
            if (DataContext is CharacterWin { Scene.Length: > 0 }) Content = new TalePage();
            else if (DataContext is CharacterWin card) Show(card);
        };
    }

    /// <summary>Scrolls on by whole lines when the marked one would lie below the edge, and leaves it in the middle.</summary>
    void ShowMark()
    {
        double mark = Words.MarkTop, room = WordsRoom.Viewport.Height;
        if (mark + Words.LineHeight > room) WordsRoom.Offset = new(0, Math.Round((mark - room / 2) / Words.LineHeight) * Words.LineHeight);
    }

    /// <summary>
    /// Where less than a line is missing, the lines move together: nobody scrolls for a few points. Where more is missing, no line is
    /// cut through.
    /// </summary>
    void MoveTogether()
    {
        double missing = WordsRoom.Extent.Height - WordsRoom.Viewport.Height;
        double lines = Math.Round(Words.Bounds.Height / Words.LineHeight);
        if (missing > 0 && missing < Words.LineHeight && lines > 7) Words.LineHeight -= Math.Ceiling(missing / lines);
        else if (missing > 0 && Words.IsVisible && WordsRoom.Viewport.Height % Words.LineHeight is var cut && cut > 1 && cut < Words.LineHeight - 1)
            WordsRoom.Margin = WordsRoom.Margin + new Avalonia.Thickness(0, 0, 0, cut);
    }

    void Show(CharacterWin card)
    {
        var person = card.Person;
        var face = card.Face.Length > 0 ? Pictures.Get("人/" + card.Face)
            : card.getPosD() != null ? Pictures.Find("人/" + HuanJingMa.Likeness(card.getCharacterName())) : null;
        Face.Source = face;
        Portrait.IsVisible = PortraitRoom.IsVisible = face != null;
        if (face == null)
        {
            TitleBox.HorizontalAlignment = HorizontalAlignment.Center;
            PersonLine.HorizontalAlignment = HorizontalAlignment.Center;
            foreach (var line in new[] { FriendWords, People, Money }) line.TextAlignment = TextAlignment.Center;
            (Board.MinHeight, Board.MaxHeight) = (480, 1046);
            if (card.getPosD() != null) Woodcut.Source = Marks.Heard(card.Thing); // a thing that stands on the map
            (Words.FontSize, Words.LineHeight) = (29, card.getPosD() == null ? 46 : 42);
        }
        else if (card.Buttons.Count == 4) Words.LineHeight = 40; // the tallest stack of answers: one more line fits above it
        Woodcut.IsVisible = Woodcut.Source != null;
        PersonLine.IsVisible = person is { Line.Length: > 0 };
        // a name that stands alone beside the portrait stands in the middle of it
        if (person == null && !card.Friendship.IsShown && card.Bars.Count == 0)
            Side.VerticalAlignment = VerticalAlignment.Center;
        if (person != null)
        {
            Job.Text = person.Job;
            Age.Text = person.Line;
            PersonName.Text = person.Name;
            PersonName.IsVisible = person.Name != card.getCharacterName();
        }
        if (Table.Take(card.m_oLabel.Text) is var words && words != card.m_oLabel.Text) Words.Markup = words;
        else Words.Model = card.m_oLabel;
        Dispatcher.UIThread.Post(MoveTogether, DispatcherPriority.Loaded);
        if (card.Setting is { opensAtMark: true }) Dispatcher.UIThread.Post(ShowMark, DispatcherPriority.Loaded);
        bool hasBars = card.Bars.Count > 0;
        // who somebody is stands beside his portrait; what happens has the whole width
        SideRoom.IsVisible = hasBars && face != null;
        if (card.Buttons.Count == 1) SideRoom.MaxHeight = 434; // there is room for all that one reads of oneself
        WordsRoom.IsVisible = !SideRoom.IsVisible;
        BarRoom.IsVisible = Line2.IsVisible = hasBars;
        // an odd number of bars leaves a place for the seal of the relation
        Stamp.IsVisible = card.Bars.Count % 2 == 1 && person is { Nick.Length: > 0 };
        Nick.Text = string.Join('\n', (person?.Nick ?? "").ToCharArray());
    }
}
