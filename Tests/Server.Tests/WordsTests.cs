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

    /// <summary>Whoever waited there is gone when the player has won, and he still reads about the place.</summary>
    [Fact]
    public void Where_a_journey_ends_nobody_is_said_to_be_left()
    {
        var words = Words.Read(Path.Combine(AppContext.BaseDirectory, "Data"));
        Assert.All(words.生成副本.Values, plan =>
            Assert.DoesNotMatch("(^|里|后)有[人谁]|站着", plan.地点.Single(place => place.格.SequenceEqual(plan.对手在)).话));
    }
}
