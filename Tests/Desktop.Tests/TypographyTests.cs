using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class TypographyTests
{
    [Theory]
    [InlineData("（快乐x2，灵石x3）", "（快乐×2，灵石×3）")]
    [InlineData("x4(70%)", "×4(70%)")]
    [InlineData("战斗胜利几率:100%", "战斗胜利几率：100%")]
    [InlineData("井边凉(20灵石)", "井边凉（20灵石）")]
    [InlineData("劈柴直拳(金)", "劈柴直拳(金)")]
    [InlineData("Lv:3 max(2)", "Lv:3 max(2)")]
    public void Short_notes_read_like_a_text(string written, string read) =>
        Assert.Equal(read, Typography.Tidy(written).Replace("\u2060", "", StringComparison.Ordinal));
}
