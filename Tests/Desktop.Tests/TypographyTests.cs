/*
 * Pins how Typography rewrites short Chinese notes and how InkText breaks them into lines. The
 * plain tests compare the strings that come out of Tidy and Bind, while the Avalonia ones lay an
 * InkText out at a fixed or stepped width and look at its TextLines. The invisible joiner U+2060
 * and the zero-width space U+200B belong to the results, so a test either strips them before it
 * compares or expects them on purpose.
 */
using Avalonia;
using Avalonia.Controls.Documents;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class TypographyTests
{
    /// <summary>
    /// Joiners are taken out first, so the rows fix only the visible signs: within one sum x2
    /// becomes +2 after 快乐 but ×3 after 灵石, and the Latin row comes back unchanged.
    /// </summary>
    [Theory]
    [InlineData("（快乐x2，灵石x3）", "（快乐+2，灵石×3）")]
    [InlineData("与韩雪的好友度x4，修真经验x56", "与韩雪的好友度+4，修真经验+56")]
    [InlineData("x4(70%)", "×4(70%)")]
    [InlineData("战斗胜利几率:100%", "战斗胜利几率：100%")]
    [InlineData("1:两个人，一把伞", "1：两个人，一把伞")]
    [InlineData("石头x 9", "石头×9")]
    [InlineData("井边凉(20灵石)", "井边凉（20灵石）")]
    [InlineData("劈柴直拳(金)", "劈柴直拳(金)")]
    [InlineData("Lv:3 max(2)", "Lv:3 max(2)")]
    public void Short_notes_read_like_a_text(string written, string read) =>
        Assert.Equal(read, Typography.Tidy(written).Replace("\u2060", "", StringComparison.Ordinal));

    [Fact]
    public void A_short_sum_is_not_torn() => Assert.Contains("，\u2060", Typography.Tidy("（快乐x2，灵石x3）"), StringComparison.Ordinal);

    /// <summary>
    /// The whole string is compared, so the joiner has to stand before +3 and nowhere else.
    /// </summary>
    [Fact]
    public void What_several_gain_fills_its_line() =>
        Assert.Equal("敏捷、体质等六项属性各\u2060+3", Typography.Tidy("敏捷、体质等六项属性各+3"));

    [Fact]
    public void A_word_without_a_number_is_not_torn_in_a_sum() =>
        Assert.Contains("心\u2060情\u2060见\u2060底", Typography.Tidy("（心情见底，水属性资质+6）"), StringComparison.Ordinal);

    [AvaloniaTheory]
    [InlineData("种下去，浇水，等。每高一级，药圃多种一株。")]
    [InlineData("他修真境界在[646464]炼气二重天，雨停了才想起收衣裳[-]。")]
    [InlineData("偷来的红薯")]
    public void No_paragraph_ends_with_one_lone_character(string told)
    {
        var text = new InkText { Markup = told, FontSize = 24, TextWrapping = TextWrapping.Wrap };
        string all = text.Inlines is { Count: > 0 } parts ? parts.Text! : text.Text!;
        for (int width = 90; width < 480; width += 7)
        {
            text.Measure(new Size(width, double.PositiveInfinity));
            // Only letters count: a last line of 株。 has one of them and fails, although it is two
            // characters long.
            Assert.InRange(all[text.TextLayout.TextLines[^1].FirstTextSourceIndex..].Count(char.IsLetter), 2, int.MaxValue);
        }
    }

    [AvaloniaFact]
    public void A_price_at_the_end_has_wide_brackets() => Assert.Equal("井边凉（20灵石）", new InkText { Markup = "井边凉(20灵石)" }.Text);

    /// <summary>
    /// The colon follows the closing tag and not a Chinese character, so Bind has to look past the
    /// tag to widen it.
    /// </summary>
    [Fact]
    public void A_colon_after_a_coloured_word_is_wide() => Assert.Equal("[FF00FF]单价[-]：69", Typography.Bind("[FF00FF]单价[-]:69"));

    [AvaloniaTheory]
    [InlineData("先生仰头看了半天：“好歹是鸟。”（心情x2，火属性资质x2）")]
    [InlineData("药力上了头，你把院里的落叶按大小排好了。风来看过一眼，没有动。（修真经验x208，服掉养气丹x16）")]
    public void What_a_line_has_brought_goes_to_the_next_one_as_a_whole_and_alone(string told)
    {
        var text = new InkText { Markup = told, FontSize = 26, TextWrapping = TextWrapping.Wrap };
        text.Measure(new Size(560, double.PositiveInfinity));
        Assert.StartsWith("（", text.Text![text.TextLayout.TextLines[^1].FirstTextSourceIndex..].Trim('\u200B', '\u2060'), StringComparison.Ordinal);
    }

    [AvaloniaTheory]
    [InlineData("今天：[00FFFF]炼体\u00A0+15[-]，[00FFFF]晶石\u00A0+24[-]，[FF0000]家族\u00A0-3[-]")]
    [InlineData("[00FFFF]（炼金-4，木+4，火-12，心情+10，修真-3，炼体+3）[-]")]
    public void Gains_stay_whole_however_narrow_the_page(string gains)
    {
        var day = new InkText { Markup = gains, FontSize = 24, TextWrapping = TextWrapping.Wrap };
        string all = string.Concat(day.Inlines!.OfType<Run>().Select(run => run.Text));
        for (int width = 240; width < 480; width += 7)
        {
            day.Measure(new Size(width, double.PositiveInfinity));
            // The slice is clamped because a line's Length can run past the text, over the end of
            // the paragraph.
            var lines = day.TextLayout.TextLines.Select(line => all[line.FirstTextSourceIndex..Math.Min(all.Length, line.FirstTextSourceIndex + line.Length)]);
            // With the invisible characters trimmed, each line but the last must end in a wide
            // comma, so a break can fall between two gains but not inside one.
            Assert.All(lines.SkipLast(1), line => Assert.Equal('，', line.Trim('\u200B', '\u2060')[^1]));
        }
    }
}
