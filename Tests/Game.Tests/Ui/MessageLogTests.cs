/*
 * Checks that a log line keeps its text and kind through the save, and that lines saved without a
 * kind are given one.
 */
namespace Varnok.Tests;

public class MessageLogTests
{
    [Theory]
    [InlineData("9岁", LineKind.Year)]
    [InlineData("你获得了灵草。", LineKind.Gain)]
    [InlineData("你听说山下有人卖影子。", LineKind.Event)]
    public void A_line_comes_out_of_the_save_as_it_was_told(string text, LineKind kind)
    {
        var again = LogLine.Read(new LogLine(text, kind).Kept);
        Assert.Equal((text, kind), (again.Text, again.Kind));
    }

    /// <summary>
    /// The wording decides here: 98岁 alone is a year, the same words within a sentence are not, and
    /// null becomes an event instead of failing.
    /// </summary>
    [Theory]
    [InlineData("98岁", LineKind.Year)]
    [InlineData("他今年98岁", LineKind.Event)]
    [InlineData("在枯井历练失败，你受了很重的伤。", LineKind.Notice)]
    [InlineData(null, LineKind.Event)] // somebody has edited the save
    public void Old_lives_keep_their_marks(string? kept, LineKind kind) =>
        Assert.Equal(kind, LogLine.Read(kept).Kind);
}
