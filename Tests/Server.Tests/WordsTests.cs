using Newtonsoft.Json.Linq;

namespace Varnok.Server.Tests;

public class WordsTests
{
    /// <summary>The server and the game read different parts of the same table.</summary>
    [Fact]
    public void Whatever_stands_in_the_table_is_read_by_somebody()
    {
        string table = SaveFiles.Read(Path.Combine(AppContext.BaseDirectory, "Data", "100", "config_texts.json"));
        var read = typeof(Words).GetFields().Concat(typeof(TownWords).GetFields()).Select(field => field.Name);
        Assert.Empty(((JObject)JObject.Parse(table)["data"]!).Properties().Select(part => part.Name).Except(read));
    }
}
