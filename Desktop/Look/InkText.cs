using System.ComponentModel;
using System.Text.RegularExpressions;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Varnok.Desktop.Look;

/// <summary>
/// A text with inline markup: [RRGGBB] or [RRGGBBAA] opens a colour, [-] closes one, [u]..[/u] underlines,
/// [url=CONTENT]..[/url] is a link that answers to a tap. Anything else in brackets is text.
/// </summary>
public partial class InkText : TextBlock
{
    public static readonly StyledProperty<string?> MarkupProperty = AvaloniaProperty.Register<InkText, string?>(nameof(Markup));
    public static readonly StyledProperty<bool> OnDarkProperty = AvaloniaProperty.Register<InkText, bool>(nameof(OnDark));
    public static readonly StyledProperty<Label?> ModelProperty = AvaloniaProperty.Register<InkText, Label?>(nameof(Model));

    /// <summary>A link of so many characters is never torn: a finger aims at one place.</summary>
    const int ShortLink = 6;

    static readonly Cursor Hand = new(StandardCursorType.Hand);

    readonly List<(int From, int To, string Content)> links = [];

    /// <summary>The finger that was lifted last meant these words, and nothing below them.</summary>
    bool isAnswered;

    public InkText() => Tapped += (_, e) => e.Handled |= isAnswered;

    public string? Markup { get => GetValue(MarkupProperty); set => SetValue(MarkupProperty, value); }

    /// <summary>Colours are made readable on paper, or on a dark ground.</summary>
    public bool OnDark { get => GetValue(OnDarkProperty); set => SetValue(OnDarkProperty, value); }

    /// <summary>A label of the game: its text, colour and links.</summary>
    public Label? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override Type StyleKeyOverride => typeof(TextBlock);

    [GeneratedRegex(@"\[([0-9A-Fa-f]{6})(?:[0-9A-Fa-f]{2})?\]|\[-\]|\[/?u\]|\[url=([^\]]*)\]|\[/url\]")] private static partial Regex Marks();

    /// <summary>The words alone.</summary>
    public static string Plain(string markup) => markup.Contains('[') ? Marks().Replace(markup, "") : markup;

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == MarkupProperty || change.Property == OnDarkProperty || change.Property == LetterSpacingProperty) Write();
        if (change.Property != ModelProperty) return;
        Shown.Follow(this, change, OnModelChanged);
        ShowModel();
    }

    void OnModelChanged(object? sender, PropertyChangedEventArgs e) => ShowModel();

    void ShowModel()
    {
        if (Model == null) return;
        IsVisible = Model.IsShown && Model.Text.Length > 0; // what says nothing takes no room
        Cursor = Model.Tapped == null ? null : Hand;
        Markup = Model.Colour.Length == 0 ? Model.Text : $"[{Model.Colour}]{Model.Text}[-]";
    }

    void Write()
    {
        string text = (Markup ?? "").Replace("\\n", "\n", StringComparison.Ordinal);
        if (LetterSpacing == 0) text = Typography.Bind(text); // a title has one line, and what binds would be spaced, too
        links.Clear();
        if (!text.Contains('[')) { Inlines?.Clear(); Text = Typography.Tidy(text); return; } // most texts are plain

        var inlines = new InlineCollection();
        var colours = new Stack<IBrush>();
        bool isUnderlined = false;
        int at = 0, length = 0, linkFrom = 0;
        string? link = null;
        void Add(string part)
        {
            if (part.Length == 0) return;
            part = Typography.Tidy(part);
            if (link != null && part.Length <= ShortLink) part = Typography.Unbroken(part);
            if (part[^1] is '，' or '、' or '。' or '；' or '：' or '！' or '？' or ' ') part += Typography.Break;
            var run = new Run(part);
            if (colours.Count > 0) { run.Foreground = colours.Peek(); run.FontWeight = FontWeight.Bold; }
            if (isUnderlined || link != null) run.TextDecorations = Avalonia.Media.TextDecorations.Underline;
            inlines.Add(run);
            length += part.Length;
        }
        foreach (Match mark in Marks().Matches(text))
        {
            Add(text[at..mark.Index]);
            at = mark.Index + mark.Length;
            if (mark.Groups[1].Success) colours.Push(new ImmutableSolidColorBrush(InkColour.Readable(Color.Parse("#" + mark.Groups[1].Value), OnDark)));
            else if (mark.Groups[2].Success) (link, linkFrom) = (mark.Groups[2].Value, length);
            else if (mark.Value == "[/url]") { if (link != null) links.Add((linkFrom, length, link)); link = null; }
            else if (mark.Value == "[-]") colours.TryPop(out _);
            else isUnderlined = mark.Value == "[u]";
        }
        Add(text[at..]);
        Inlines = inlines;
        if (links.Count > 0) Background = Brushes.Transparent; // a finger is felt between the lines, too
    }

    /// <summary>Centred lines are about equally long: no lone character below a full line.</summary>
    protected override Size MeasureOverride(Size availableSize)
    {
        var size = base.MeasureOverride(availableSize);
        if (TextAlignment != Avalonia.Media.TextAlignment.Center
            || HorizontalAlignment != Avalonia.Layout.HorizontalAlignment.Center
            || TextLayout.TextLines is not { Count: 2 or 3 } lines) return size;
        double even = lines.Sum(line => line.Width) / lines.Count + FontSize * 1.5;
        if (even >= size.Width) return size;
        var (count, balanced) = (lines.Count, base.MeasureOverride(availableSize.WithWidth(even)));
        return TextLayout.TextLines.Count == count ? balanced : base.MeasureOverride(availableSize);
    }

    /// <summary>Where the first coloured words stand, from the top; 0 without any.</summary>
    public double MarkTop
    {
        get
        {
            int at = 0;
            foreach (var run in Inlines?.OfType<Run>() ?? [])
            {
                if (run.IsSet(ForegroundProperty)) return TextLayout.HitTestTextPosition(at).Top;
                at += run.Text!.Length;
            }
            return 0;
        }
    }

    /// <summary>Whoever hits the line under a link, or just misses its words, means them.</summary>
    string? LinkAt(Point point)
    {
        if (links.Count == 0) return null;
        Point near = new(0, FontSize / 2);
        return LinkUnder(point) ?? LinkUnder(point - near) ?? LinkUnder(point + near);
    }

    string? LinkUnder(Point point)
    {
        var hit = TextLayout.HitTestPoint(point - new Point(Padding.Left, Padding.Top));
        return hit.IsInside
            ? links.FirstOrDefault(link => hit.TextPosition >= link.From && hit.TextPosition < link.To).Content
            : null;
    }

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        base.OnPointerMoved(e);
        if (links.Count > 0 && Model?.Tapped == null) Cursor = LinkAt(e.GetPosition(this)) == null ? null : Hand;
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        string? link = LinkAt(e.GetPosition(this));
        isAnswered = link != null || Model?.Tapped != null;
        e.Handled |= isAnswered;
        if (link != null) Model?.TapLink(link);
        else if (isAnswered) Model!.Tap();
    }
}
