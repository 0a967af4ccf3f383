/*
 * Fixes the rules by which G_Fun turns records into JSON and back through Newtonsoft.Json, with
 * Row as a record whose members bring out the special cases. A value equal to its type's default
 * is left out on writing and passed over on reading, so the constructor's value stands. Broken
 * texts and circles end in an exception.
 */
using System.ComponentModel;
using Newtonsoft.Json;

namespace Varnok.Tests;

/// <summary>The text form of every save, setting, table and request.</summary>
public class JsonTests
{
    public enum Element { 无, 金, 木 }

    public class Row
    {
        /// <summary>
        /// As 0 is left out on writing and passed over on reading, a Row saved with 0 here comes
        /// back with 5.
        /// </summary>
        public int number = 5;
        public bool flag;
        public float share;
        public double money;
        public string? text;
        public Element element;
        public List<int> list = [1, 2];
        public int[]? array = [9];
        public Dictionary<Element, int> counts = [];
        public Row? inner;
        /// <summary>
        /// With -1 declared as the default, 0 is an ordinary value that is written and read.
        /// </summary>
        [DefaultValue(-1)] public int year = -1;
        [JsonIgnore] public int secret = 3;
        /// <summary>
        /// Being private, it takes part only through the attribute; HiddenValue lets the test see
        /// it.
        /// </summary>
        [JsonProperty] int Hidden { get; set; }
        /// <summary>
        /// It would be 1 for the row in the writing test, yet must not appear in the text.
        /// </summary>
        public int Computed => number + 1;
        public int HiddenValue() => Hidden;
    }

    /// <summary>
    /// A key of counts may be the enum's name or its number, so "1" reads as 金. The $type does not
    /// choose the class: inner is still a Row. A text that looks like a time stays as it was
    /// written.
    /// </summary>
    [Theory]
    [InlineData("{}", "number 5")]                       // what the text lacks, the constructor decides
    [InlineData("{\"number\":0}", "number 5")]           // a zero counts as missing
    [InlineData("{\"number\":null}", "number 5")]
    [InlineData("{\"NUMBER\":7}", "number 7")]           // the letter case may differ
    [InlineData("{\"stranger\":1,\"number\":7}", "number 7")]
    [InlineData("{\"list\":[3,4,5]}", "list 1,2,3,4,5")] // a list of the constructor goes on
    [InlineData("{\"array\":[3]}", "array 3")]           // an array is replaced
    [InlineData("{\"counts\":{\"木\":2,\"1\":3}}", "counts 木=2,金=3")]
    [InlineData("{\"year\":0}", "year 0")]               // its own default is -1
    [InlineData("{\"year\":-1}", "year -1")]
    [InlineData("{\"secret\":8}", "secret 3")]
    [InlineData("{\"Hidden\":8}", "hidden 8")]
    [InlineData("{\"inner\":{\"$type\":\"System.IO.FileInfo\",\"number\":6}}", "inner 6")]
    [InlineData("{\"text\":\"2026-01-01T00:00:00Z\"}", "text 2026-01-01T00:00:00Z")]
    public void Reading_follows_the_rules(string text, string expected)
    {
        var row = G_Fun.getObFromJosn<Row>(text)!;
        string[] all =
        [
            $"number {row.number}", $"list {string.Join(',', row.list)}", $"array {string.Join(',', row.array!)}",
            $"counts {string.Join(',', row.counts.Select(c => $"{c.Key}={c.Value}"))}", $"year {row.year}", $"secret {row.secret}",
            $"hidden {row.HiddenValue()}", $"inner {row.inner?.number}", $"text {row.text}",
        ];
        Assert.Contains(expected, all);
    }

    [Fact]
    public void Writing_leaves_defaults_out_and_names_out_loud()
    {
        var row = new Row { number = 0, share = 0.75f, money = 3, text = "\"韩雪\"", element = Element.木, array = null, year = 0 };
        // A dictionary entry is written even when it is 0, unlike a field. The enum appears as a
        // name when it is a key and as a number when it is a value.
        row.counts[Element.金] = 0;
        Assert.Equal("{\"share\":0.75,\"money\":3.0,\"text\":\"\\\"韩雪\\\"\",\"element\":2,\"list\":[1,2],\"counts\":{\"金\":0},\"year\":0}", G_Fun.getObToJosn(row));
        // The line ends are \n on whatever system the test runs.
        Assert.Equal("{\n  \"a\": 1,\n  \"b\": 2\n}", G_Fun.getObToJosn(new Dictionary<string, int> { ["a"] = 1, ["b"] = 2 }, Formatting.Indented));
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    public void Nothing_reads_as_nothing(string text) => Assert.Null(G_Fun.getObFromJosn<Row>(text));

    /// <summary>
    /// A second object after the first also counts as broken.
    /// </summary>
    [Theory]
    [InlineData("{\"number\":\"many\"}")]
    [InlineData("{\"number\":1")]
    [InlineData("{} {}")]
    public void A_broken_text_is_an_error(string text) =>
        Assert.ThrowsAny<JsonException>(() => G_Fun.getObFromJosn<Row>(text));

    [Fact]
    public void An_object_that_contains_itself_cannot_be_written()
    {
        var row = new Row();
        row.inner = row;
        Assert.ThrowsAny<JsonException>(() => G_Fun.getObToJosn(row));
    }
}
