/*
 * Plays a life for Before years, saves it and plays it on for After years, then loads the save
 * into a second Life and plays the same After years. Both must end in the same JSON, so state that
 * steers the game but is missing from the save shows up as a difference.
 */
using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>Nobody may notice that a life was saved and loaded in between.</summary>
public sealed class HalfwayTests : IDisposable
{
    const int Before = 25, After = 15;

    readonly string folder = Directory.CreateTempSubdirectory("varnok").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(3, "lazy")]
    [InlineData(11, "good")]
    [InlineData(41, "good")]
    public void A_life_that_was_saved_and_loaded_goes_on_like_one_that_was_not(int seed, string way)
    {
        var computer = new Computer { DataFolder = folder };
        string unbroken;
        using (var life = new Life(seed, way, computer))
        {
            life.Begin();
            for (int i = 0; i < Before; i++) life.PlayYear();
            SaveFiles.Write(SaveData.PathOf(SaveData.AutomaticSlot), G_Fun.getObToJosn(life.Hands.Life));
            unbroken = GoOn(life, seed);
        }
        using (var life = new Life(seed, way, computer))
        {
            // Begin reads this flag, so it has to be set first.
            KV.GI().bIsLoadData = true;
            life.Begin();
            Assert.Equal(unbroken, GoOn(life, seed));
        }
    }

    static string GoOn(Life life, int seed)
    {
        // The unbroken life has drawn lots for 25 years and the loaded one has not, so both start
        // here from one seed.
        Session.Current.Randoms.Seed = seed + 1;
        for (int i = 0; i < After; i++) life.PlayYear();
        return G_Fun.getObToJosn(life.Hands.Life, Newtonsoft.Json.Formatting.Indented);
    }
}
