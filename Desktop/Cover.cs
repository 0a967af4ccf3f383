using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop;

/// <summary>The album's cover: seen for a moment while the game starts, or longer when it can't.</summary>
static class Cover
{
    public static Control Create(string text) => Create(Words(text));

    /// <summary>What stands below the title; it may change while the cover lies open.</summary>
    public static TextBlock Words(string text) => new() { Text = text, Classes = { "body" }, FontSize = 24, LineHeight = 36, HorizontalAlignment = HorizontalAlignment.Center };

    public static Control Create(TextBlock words) => new UserControl
    {
        Classes = { "screen" },
        Content = new Panel
        {
            Children =
            {
                new Scenery { Source = Pictures.Get("景/封面") },
                new StackPanel
                {
                    Spacing = 30, VerticalAlignment = VerticalAlignment.Center, Margin = new(60, 0),
                    Children =
                    {
                        new TextBlock
                        {
                            Text = Fonts.HaveChinese ? "丹途百年" : "Varnok",
                            Classes = { "title" },
                            FontSize = 84,
                            LetterSpacing = 18,
                            HorizontalAlignment = HorizontalAlignment.Center,
                        },
                        words,
                    },
                },
            },
        },
    };
}
