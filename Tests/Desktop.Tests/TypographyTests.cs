using Avalonia;
using Avalonia.Controls.Documents;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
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

    [AvaloniaTheory]
    [InlineData(420)]
    [InlineData(500)]
    [InlineData(580)]
    public void Coloured_gains_break_between_each_other(double width)
    {
        string[] gains = ["晶石\u00A0+1", "炼体\u00A0+14", "修真\u00A0-2", "灶房肉汤\u00A0+1", "家族\u00A0+1"];
        var text = new InkText { FontSize = 26, TextWrapping = TextWrapping.Wrap, Markup = "这个月：" + string.Join('，', gains.Select(gain => $"[00FFFF]{gain}[-]")) };
        text.Measure(new Size(width, double.PositiveInfinity));
        string told = string.Concat(text.Inlines!.OfType<Run>().Select(run => run.Text));
        var lines = text.TextLayout.TextLines.Select(line => told.Substring(line.FirstTextSourceIndex, Math.Min(line.Length, told.Length - line.FirstTextSourceIndex)).Trim()).ToList();
        Assert.InRange(lines.Count, 2, 3);
        Assert.All(lines.SkipLast(1), line => Assert.EndsWith("，", line));
    }
}
