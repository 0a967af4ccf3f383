using System.Text.RegularExpressions;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>The last lines of a fight, whole and always in the same place.</summary>
sealed partial class BattleLog : Panel
{
    const double Gap = 2;
    const int Kept = 4;

    /// <summary>No line breaks where it stands.</summary>
    const string WordJoiner = "\u2060";

    static readonly IBrush Cream = Field.Solid("#D9D6C9");

    public void Write(string line)
    {
        if (Children.Count == Kept) Children.RemoveAt(0);
        Children.Add(new InkText { Markup = Whole(line), OnDark = true, FontSize = 22, LineHeight = 33, TextWrapping = TextWrapping.Wrap, Foreground = Cream });
    }

    /// <summary>A line whose coloured words don't break.</summary>
    public static string Whole(string line) =>
        Words().Replace(line, word => string.Join(WordJoiner, word.Value.ToCharArray()));

    /// <summary>As many of the last ones as fit.</summary>
    protected override Size ArrangeOverride(Size finalSize)
    {
        int first = Children.Count;
        for (double left = finalSize.Height; first > 0 && (left -= Children[first - 1].DesiredSize.Height) >= 0; left -= Gap) first--;
        double top = 0;
        for (int i = 0; i < Children.Count; i++)
        {
            double tall = i < first ? 0 : Children[i].DesiredSize.Height;
            Children[i].Arrange(new Rect(0, top, finalSize.Width, tall));
            Children[i].Opacity = i < first ? 0 : 1;
            if (i >= first) top += tall + Gap;
        }
        return finalSize;
    }

    [GeneratedRegex(@"(?<=\][^\[]*)[^\[\]]+(?=\[-\])")]
    private static partial Regex Words();
}
