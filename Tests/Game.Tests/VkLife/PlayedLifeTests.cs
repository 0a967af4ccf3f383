/*
 * Lets Life play through the windows and checks that lives come to an end, differ by the way they
 * are played, repeat for the same seed and survive being saved. Life.Play goes from seed to
 * summary in one call; tests that look in between make a Life and drive it with Begin, PlayYear or
 * PlayToEnd. Where a save matters, several lives are opened one after another on the same folder,
 * which is deleted at the end.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>Whole lives, played through the windows of the game with its real tables.</summary>
public sealed class PlayedLifeTests
{
    [Fact]
    public void Ten_lives_go_well_from_the_first_year_to_the_last()
    {
        var lives = new LifeSummary[10];
        // The remainder deals out the ways to play in turn. Each life writes only its own place in
        // the array, so the parallel runs need no lock.
        Parallel.For(0, lives.Length, i => lives[i] = Life.Play(seed: 100 + i, WayToPlay.All.GetAt(i % WayToPlay.All.Count).Key));
        Assert.Empty(lives.Where(life => life.Problem != null).Select(life => life.Problem!.Message));
        Assert.All(lives, life => Assert.NotEqual("", life.Ending));
    }

    /// <summary>A net with wide meshes: <c>Tools play-lives</c> measures the balance of the tables exactly.</summary>
    [Theory]
    [InlineData("lazy", 1, 2)]
    [InlineData("good", 4, 6)]
    public void Diligence_leads_further_than_waiting(string way, int lowest, int highest)
    {
        var realms = new int[15];
        Parallel.For(0, realms.Length, i =>
        {
            using var life = new Life(200 + i, way);
            life.PlayToEnd();
            realms[i] = VK_RelationGen.GI().getPD_JJ_Idx(life.Hands.Player, isB: false);
        });
        // The realm in the middle of fifteen is compared, so a few lucky or unlucky lives cannot
        // tip the result.
        Assert.InRange(realms.Order().ElementAt(realms.Length / 2), lowest, highest);
    }

    [Fact]
    public void Who_closes_the_game_before_he_has_read_how_it_began_reads_it_next_time()
    {
        var folder = Directory.CreateTempSubdirectory("varnok").FullName;
        try
        {
            // The order matters, as all three calls share the folder: told but not read, told
            // again and read, then told no more.
            Assert.True(Tells(isRead: false));
            Assert.True(Tells(isRead: true));
            Assert.False(Tells(isRead: false));
        }
        finally { Directory.Delete(folder, recursive: true); }

        bool Tells(bool isRead)
        {
            using var life = new Life(5, "lazy", folder);
            var stage = Session.Current.Stage;
            stage.Add(new MainBaseWin());
            stage.Settle();
            // This is asked before Finish may close the window, which would hide whether it had
            // been there.
            var isTold = stage.Top is ContinuePlot;
            if (isRead) life.Hands.Finish();
            ManageSave.GI().Finish();
            return isTold;
        }
    }

    [Fact]
    public void Who_wants_one_thing_of_a_friend_does_nothing_else_on_his_card()
    {
        using var life = new Life(3, "good");
        life.Begin();
        var answered = new List<string>();
        // Notes each card on which the hands look for an answer of their own. Relate must fulfil
        // the one wish without ever asking this.
        life.Hands.Prefer = card => { answered.Add(card.getCharacterName()); return []; };
        life.Hands.Relate(life.Hands.Player.m_oRelation_D.dic.Values.Single(known => known.relation == "师徒").n, "陪坐");
        Assert.Empty(answered);
        Assert.IsType<MainBaseWin>(Session.Current.Stage.Top);
    }

    [Fact]
    public void Nothing_lifts_or_lowers_his_mood_without_a_word()
    {
        using var life = new Life(2, "warm");
        life.Begin();
        var (player, log) = (life.Hands.Player, life.Hands.Save.m_oListAddText);
        while (player.m_uAge < 90)
        {
            var (mood, read) = (player.m_uXingQing, log.Count);
            life.PlayYear();
            // Adds up each change of mood the year's lines mention: 心情+5 and 心情x-3 make 2, which
            // must be the real difference.
            var told = log.Skip(read).SelectMany(line => Regex.Matches(line, "心情x?([+-]?[0-9]+)")).Sum(change => int.Parse(change.Groups[1].Value, CultureInfo.InvariantCulture));
            Assert.True(player.m_uXingQing - mood == told, string.Join('\n', log.Skip(read)));
        }
    }

    [Theory]
    [InlineData("good")]
    [InlineData("random")]
    public void The_same_seed_gives_the_same_life(string way)
    {
        var (one, other) = (Life.Play(7, way), Life.Play(7, way));
        Assert.Equal(one.Moments, other.Moments);
        // Rows are sorted on both sides, so only their content has to agree, not their order.
        Assert.Equal(one.Rows.Order(), other.Rows.Order());
    }

    [Theory]
    [InlineData("good")]
    [InlineData("random")]
    public void A_life_saved_and_loaded_at_40_ends_like_the_unbroken_one(string way)
    {
        var folder = Directory.CreateTempSubdirectory("varnok").FullName;
        try
        {
            List<string> booksLeft;
            string unbroken;
            using (var life = new Life(5, way, folder))
            {
                life.Begin();
                while (life.Hands.Player.m_uAge < 40) life.PlayYear();
                booksLeft = VK_Gen.GI().list_pmh.ConvertAll(book => book.name);
                ManageSave.GI().Finish();
                // The save of the 40th year is written just before. Saving is then turned off, or
                // the rest of this life would overwrite what the second one loads.
                KV.GI().bIsSaveData = false;
                unbroken = PlayOn(life);
            }
            using (var life = new Life(5, way, folder))
            {
                life.Begin();
                Assert.Equal(40, life.Hands.Player.m_uAge);
                KV.GI().bIsSaveData = false;
                // The books still left for auction are carried over by name and looked up in the
                // second life's own table, so both go on with the same choice.
                VK_Gen.GI().list_pmh = booksLeft.ConvertAll(book => VK_Gen.GI().getGenDic()[book]);
                Assert.Equal(unbroken, PlayOn(life));
            }
        }
        finally { Directory.Delete(folder, recursive: true); }

        static string PlayOn(Life life)
        {
            // The unbroken life has already drawn numbers for many years and the loaded one has
            // not. New seeds for both the game and the hands put them level, so a difference at
            // the end must come from the loaded state.
            Session.Current.Randoms.Seed = 41;
            life.Hands.Taste = new Random(42);
            while (!life.Hands.IsOver) life.PlayYear();
            return G_Fun.getObToJosn(life.Hands.Save, Newtonsoft.Json.Formatting.Indented);
        }
    }
}
