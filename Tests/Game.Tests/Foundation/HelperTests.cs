/*
 * Exercises the small helpers of G_Fun together with the calendar, the wording of money and the
 * text encryption. Several of them work on the current session, so each case runs in a newly
 * opened one. Packed and hidden forms are compared with fixed texts or bytes, because a round trip
 * alone would not notice a changed format.
 */
using System.Text;

namespace Varnok.Tests;

/// <summary>Lots, texts, times, packing and hiding.</summary>
public class HelperTests
{
    readonly Session session = Session.Open();

    [Fact]
    public void The_same_seed_draws_the_same_lots()
    {
        int[] Draw() { session.Randoms.Seed = 41; return [.. Enumerable.Range(0, 20).Select(_ => Manage.Next(0, 1000))]; }
        Assert.Equal(Draw(), Draw());
    }

    [Theory]
    [InlineData(0, 1)] // the next hour
    [InlineData(0, 2)]
    [InlineData(1, 0)] // the same hour of the next day
    public void Luck_at_one_hour_says_nothing_about_another(int days, int hours)
    {
        var story = new DaysSD { Seed = 7 };
        bool IsLucky(int day, int hour) => ThreadRandoms.With(story.SeedOf(day, hour), () => G_Fun.getIsRandIn(50));
        // Two independent chances of 50 in 100 meet on a quarter of the days, about 250 of 1000.
        // If the draws of two hours hung together, the count would move towards 500 or towards 0.
        Assert.InRange(Enumerable.Range(1, 1000).Count(day => IsLucky(day, 0) && IsLucky(day + days, hours)), 200, 300);
    }

    [Fact]
    public void A_draw_by_weight_never_finds_what_weighs_nothing()
    {
        // An entry covers the numbers from min up to but not including max. Of the five numbers, 0
        // and 1 belong to the first and 2 to 4 to the last, so about 200 and 300 of the 500 draws;
        // the middle one covers none.
        List<RandNumO> list = [new() { min = 0, max = 2, idx = 0 }, new() { min = 2, max = 2, idx = 1 }, new() { min = 2, max = 5, idx = 2 }];
        var drawn = Enumerable.Range(0, 500).Select(_ => G_Fun.getRandNum(list, 5)).GroupBy(idx => idx).ToDictionary(group => group.Key, group => group.Count());
        Assert.Equal([0, 2], drawn.Keys.Order());
        Assert.True(drawn[2] > drawn[0]);
        // With nothing to draw from, the answer is -1 and not an exception.
        Assert.Equal(-1, G_Fun.getRandNum([], 0));
    }

    [Theory]
    [InlineData("0", 0, 0)]
    [InlineData("-7", -7, -7)]
    [InlineData("2~4", 2, 3)] // the upper end is never drawn
    [InlineData("5~5", 5, 5)]
    public void A_range_text_gives_a_number_of_it(string text, int from, int to)
    {
        // A single draw could lie in the range by luck, hence fifty.
        for (int i = 0; i < 50; i++) Assert.InRange(G_Fun.RandS2Num(text), from, to);
    }

    /// <summary>
    /// A colour name becomes eight hex digits, digits are taken as they stand, and white adds no
    /// mark.
    /// </summary>
    [Theory]
    [InlineData("yellow", "[FFEB04FF]甲[-]")] // the one for which the page has an ink
    [InlineData("red", "[FF0000FF]甲[-]")]
    [InlineData("white", "甲")]
    [InlineData("00FF00FF", "[00FF00FF]甲[-]")]
    public void A_word_takes_the_colour_that_is_named(string colour, string written) =>
        Assert.Equal(written, UI_Fun.getUILabelStringByS(colour, "甲"));

    [Fact]
    public void Different_numbers_are_drawn_or_none()
    {
        // Without the excluded 2 only four numbers are left between 1 and 5, so five cannot be had
        // and four means all of them.
        Assert.Null(G_Fun.getListRangeNum(1, 5, 5, [2]));
        Assert.Equal([1, 3, 4, 5], G_Fun.getListRangeNum(1, 5, 4, [2])!.Order());
        List<int> bag = [1, 2, 3];
        // A draw that asks for too many takes nothing out. A successful one removes what it drew
        // from the caller's list, which leaves two of three.
        Assert.Null(G_Fun.getListRandom(bag, 4));
        Assert.Single(G_Fun.getListRandom(bag, 1)!);
        Assert.Equal(2, bag.Count);
    }

    /// <summary>
    /// The limits belong to the smaller unit: 60 is still told in seconds and 3600 in minutes.
    /// 90000 seconds are 1.04 days and read as 1.0.
    /// </summary>
    [Theory]
    [InlineData(-3, "-3秒")]
    [InlineData(60, "60秒")]
    [InlineData(61, "1分1秒")]
    [InlineData(3600, "60分0秒")]
    [InlineData(3601, "1.0小时")]
    [InlineData(90000, "1.0天")]
    public void A_duration_reads_well(int seconds, string text) => Assert.Equal(text, G_Fun.GetTimeT(seconds));

    [Theory]
    [InlineData(1767225600, "01-01 01:00")]
    [InlineData(1782864000, "07-01 02:00")] // in summer the clocks are put forward
    public void A_time_of_the_server_is_told_by_the_clock_on_the_desk(int seconds, string told)
    {
        // A zone made by hand keeps the result independent of the machine: one hour ahead of UTC,
        // and a second hour from 1 April to 1 October. Both times are midnight in UTC, so they
        // read 01:00 and 02:00.
        var spring = TimeZoneInfo.TransitionTime.CreateFixedDateRule(new(1, 1, 1, 2, 0, 0), 4, 1);
        var autumn = TimeZoneInfo.TransitionTime.CreateFixedDateRule(new(1, 1, 1, 3, 0, 0), 10, 1);
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue, DateTime.MaxValue.Date, TimeSpan.FromHours(1), spring, autumn);
        var zone = TimeZoneInfo.CreateCustomTimeZone("here", TimeSpan.FromHours(1), "here", "winter", "summer", [summer]);
        Assert.Equal(told, G_Fun.getDT_ByInt(seconds, zone).ToString("MM-dd HH:mm", System.Globalization.CultureInfo.InvariantCulture));
        Assert.Equal(seconds, G_Fun.ConvertDateTimeToInt(G_Fun.getDT_ByInt(seconds)));
    }

    [Theory]
    [InlineData(1, 1, 30, "1年2月1日")]
    [InlineData(1, 2, 1, "1年3月1日")] // after the first month a turn is a month
    [InlineData(1, 12, 1, "2年1月1日")]
    public void The_story_goes_on_by_days_and_then_by_months(int year, int month, int day, string next)
    {
        TimeManage.GI().SetTime(year, month, day);
        // The same call moves one day in the first month, where day 30 is followed by the next
        // month, and a whole month after that.
        TimeManage.GI().AddDay(isFree: false);
        Assert.Equal(next, TimeManage.GI().m_oD.toTimeS());
        // Today is the date as a number and has to lead back to the same day as the record.
        Assert.Equal(next, TimeManage.NumToTD(TimeManage.Today).toTimeS());
    }

    [Fact]
    public void Money_is_copper_in_the_yearly_life_and_silver_later_in_the_story()
    {
        TimeManage.GI().SetTime(9, 1, 1);
        Assert.Equal("2500铜钱", VerUI_Ma.GI().getMoneyS(2500));
        // The date stays in year 9, so the world alone decides the wording here.
        session.World = World.Story;
        Assert.Equal("2两银子", VerUI_Ma.GI().getMoneyS(2500));
    }

    [Fact]
    public void What_was_packed_comes_back()
    {
        byte[] data = Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat("丹途百年", 500)));
        byte[] packed = G_Fun.CompressLZMA(data);
        // After the byte with the coder's settings come four for the dictionary size, low byte
        // first: 0x400000, or 4 MiB.
        Assert.Equal([0x5D, 0, 0, 0x40, 0], packed[..5]); // the head that other programs expect
        Assert.Equal(data, G_Fun.DecompressLZMA(packed));
        Assert.Empty(G_Fun.DecompressLZMA(G_Fun.CompressLZMA([])));
        // Bytes 5 to 12 of the head hold the unpacked length. It has to be refused as invalid
        // data, not end in a failed allocation.
        packed.AsSpan(5, 8).Fill(0x7F); // a length that nobody has the memory for
        Assert.Throws<InvalidDataException>(() => G_Fun.DecompressLZMA(packed));
    }

    [Fact]
    public void Only_the_right_key_reads_a_hidden_text()
    {
        byte[] vector = [.. Enumerable.Range(0, 16).Select(i => (byte)i)];
        string hidden = CheatFun.AES_Encrypt("炼丹", "abcdef", vector);
        Assert.Equal("2qzVTar4AmSG7auQB/xGog==", hidden); // as openssl writes it
        // Spaces after the key make no difference. A wrong key and a text that is not Base64 both
        // give an empty text instead of an exception.
        Assert.Equal("炼丹", CheatFun.AES_Decrypt(hidden, "abcdef  ", vector));
        Assert.Equal("", CheatFun.AES_Decrypt(hidden, "abcdeg", vector));
        Assert.Equal("", CheatFun.AES_Decrypt("no Base64!", "abcdef", vector));
    }

    [Fact]
    public void Texts_packed_by_other_programs_are_read() // this one by Python's lzma
    {
        const string packed = "XQAAQAAtAAAAAAAAAAByLhMulFyKLp+0usJ0kprCeB9Nyk8b8Gl3v//5YIAA";
        Assert.Equal("丹途百年，丹途百年，丹途百年。", G_Fun.DecompressStringLZMA(packed));
    }

    /// <summary>
    /// Two lengths of four bytes lead, low byte first: the text's, then the packed one. In 0x1A the
    /// 1 counts plain bytes and the A is 10, to which LZ4 adds 4 for a repeat of 14 at distance 1;
    /// 0x50 announces the last five. Equal lengths mark bytes that follow unpacked.
    /// </summary>
    [Theory]
    [InlineData("aaaaaaaaaaaaaaaaaaaa", new byte[] { 20, 0, 0, 0, 10, 0, 0, 0, 0x1A, 0x61, 1, 0, 0x50, 0x61, 0x61, 0x61, 0x61, 0x61 })] // one a, 14 more, 5 at the end
    [InlineData("丹", new byte[] { 3, 0, 0, 0, 3, 0, 0, 0, 0xE4, 0xB8, 0xB9 })] // packing would not shorten it
    [InlineData("", new byte[] { 0, 0, 0, 0, 0, 0, 0, 0 })]
    public void A_server_packs_its_texts_with_LZ4(string text, byte[] packed)
    {
        Assert.Equal(packed, Convert.FromBase64String(G_Fun.CompressToBufferLZ4(text)));
        Assert.Equal(text, G_Fun.DecompressBufferLZ4(Convert.ToBase64String(packed)));
    }

    /// <summary>
    /// In the third case 0x60 brings six letters where 21 were announced.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 1, 0, 0 })]                                        // no lengths
    [InlineData(new byte[] { 5, 0, 0, 0, 5, 0, 0, 0, 0x61 })]                   // cut off
    [InlineData(new byte[] { 21, 0, 0, 0, 7, 0, 0, 0, 0x60, 0x61, 0x61, 0x61, 0x61, 0x61, 0x61 })] // shorter than announced
    [InlineData(new byte[] { 0, 0, 0, 0xFF, 1, 0, 0, 0, 0 })]                   // nobody has the memory for it
    public void A_damaged_text_is_refused(byte[] packed) =>
        Assert.Throws<InvalidDataException>(() => G_Fun.DecompressBufferLZ4(Convert.ToBase64String(packed)));

    /// <summary>
    /// Only a run of exactly six letters or digits counts, so the eight of K7QH2MNP are passed
    /// over. Without such a run the trimmed message itself comes back, and the letter case is kept.
    /// </summary>
    [Theory]
    [InlineData("K7QH2M", "K7QH2M")]
    [InlineData(" k7qh2m\n", "k7qh2m")]
    [InlineData("我的接引码是K7QH2M，来拜我", "K7QH2M")]
    [InlineData("邀请码K7QH2MNP，接引码K7QH2M", "K7QH2M")] // the other one is longer
    [InlineData("晚上来喝汤", "晚上来喝汤")]
    public void A_code_is_found_in_the_message_that_brings_it(string message, string code) =>
        Assert.Equal(code, G_Fun.CodeIn(message, 6));
}
