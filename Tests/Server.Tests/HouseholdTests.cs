/*
 * Plays one account through two characters: 陆安 at home, and the one of kind 0 who exists while
 * somebody of the family is away in another world. Most tests prepare the home with world.Change,
 * call Depart, and then alter or inspect the one who left through Child. After that they either
 * return with GoHome or ask for Ascension, and compare what each of the two holds. The visitor in
 * guest carries the requests and is moved between the halves by Come, so Depart has to run before
 * Child or GoHome. Some tests run a whole game client instead, and wait with Playing.Until for
 * what it has to receive.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>One account plays several of a family: what belongs to the house it gets once, and nobody is taken for somebody else.</summary>
public sealed class HouseholdTests : WorldTests
{
    /// <summary>
    /// Given to Come to choose the half that guest talks to: Depart moves him to the second, GoHome
    /// back to the first.
    /// </summary>
    const int HomeHalf = 5964, OtherHalf = 5970;

    /// <summary>
    /// Set by Begin, and replaced in one test by a new visitor for the same account. The helpers
    /// read it when they are called, so they follow the replacement.
    /// </summary>
    Visitor guest = null!;

    protected override async Task Begin() => guest = await world.Guest("陆安");

    /// <summary>
    /// Takes the first world offered whose jj_idx equals cap, departs for it with the named
    /// children, and moves guest to the other half. With no names a relative goes instead. The
    /// assertions stop a test here, and not somewhere later, if the departure was refused or nobody
    /// is there to play.
    /// </summary>
    async Task Depart(int cap, params List<string> children)
    {
        int realm = (await guest.Ask(RealmMessages.Worlds, new())).listR.First(one => one.jj_idx == cap).id;
        Assert.True((await guest.Ask(RealmMessages.Depart, new() { r_id = realm, zy = 1, ChooseSonList = children })).isSuc);
        await guest.Come(OtherHalf);
        Assert.False((await guest.Ask(RealmMessages.Child)).isNoneSD);
    }

    /// <summary>
    /// The one who left stays where he is; only guest goes back. Enter has to return something, so
    /// that what follows is asked as the character at home.
    /// </summary>
    async Task GoHome()
    {
        await guest.Come(HomeHalf);
        Assert.NotEmpty(await guest.Enter());
    }

    /// <summary>
    /// Finds the one who left by account and kind, not by name, since his name depends on who was
    /// sent. The change runs as himself inside the rules, and Keep comes after it so that the
    /// changed state is what gets stored. It needs a Depart before it and no ascension since,
    /// because afterwards no row of kind 0 is left to find.
    /// </summary>
    Task Child(Action<Character> change) => world.Rules.Do(() =>
    {
        var who = world.Rules.Characters.Find(world.Rules.Data.Number($"SELECT id FROM character WHERE kind = 0 AND account = {guest.Ticket!.id}"))!;
        using (world.Rules.AsHimself(who)) change(who);
        who.Keep(world.Rules.Data);
    });

    /// <summary>
    /// Waits until the account has no character of kind 0 any more. A test needs this after
    /// pressing OK in a game client, because it has no answer of its own to await. The condition
    /// must be a plain bool, hence the blocking Result.
    /// </summary>
    Task ChildIsAbove() => Playing.Until(
        () => world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM character WHERE kind = 0 AND account = {guest.Ticket!.id}")).Result == 0,
        "he is above");

    /// <summary>
    /// Puts a new person into the household under this name, replacing one already there, and
    /// returns him so that the caller can add parents or learning. It stores nothing itself, so it
    /// belongs inside world.Change or Child, which do.
    /// </summary>
    PD_SD Son(Character who, string name, int age)
    {
        var son = who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, age);
        son.e = son.preE = PD_SD_E.PD_Son;
        return son;
    }

    /// <summary>
    /// Asks four times: at home, again as the child, as the child a day later, and at home on that
    /// second day. Only the first and third succeed, so the count of the day has to be shared in
    /// both directions.
    /// </summary>
    [Fact]
    public async Task The_gift_of_the_day_is_fetched_once_whoever_comes_for_it()
    {
        Assert.True((await guest.Ask(GiftMessages.SignIn)).isSuc);
        await Depart(2);
        // The child has fetched nothing himself, yet the last news of the day that he heard
        // already counts one sign-in. The count came with him from home.
        Assert.Equal(1, G_Fun.getObFromJosn<WS_FreeTodayRC>(guest.Heard.Last(news => news.eTag == DeedMessages.Today.Code).data!)!.dic[DoneToday.SignIn]);
        Assert.False((await guest.Ask(GiftMessages.SignIn)).isSuc);
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await guest.Ask(GiftMessages.SignIn)).isSuc); // the second day's jade belongs to the account
        await GoHome();
        Assert.False((await guest.Ask(GiftMessages.SignIn)).isSuc);
        // Both granted gifts went into the single row of the account, one fetched by the father
        // and one by the child.
        Assert.Equal(102, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT jade FROM account WHERE id = {guest.Ticket!.id}")));
    }

    [Fact]
    public async Task Nobody_courts_a_girl_who_looks_like_his_mother()
    {
        await world.Change("陆安", who =>
        {
            // Every name from both lists of possible encounters becomes a member of the father's
            // household, aged 40. Whoever the son could meet is then already somebody at home, and
            // no lucky draw can let the test pass.
            foreach (string name in world.Rules.Words.相遇.名单.Keys.Concat(world.Rules.Words.相遇.良人.Keys))
                who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, 40);
            Son(who, "陆大", 20);
        });
        await Depart(2, "陆大");
        // The refusal is told by its opening words, so that a failure for some other reason
        // doesn't pass for this one.
        Assert.StartsWith("渡口的人拿桨指指对岸", (await guest.Ask(DungeonMessages.Enter, new() { fb_id = "31" })).tips);
        await MeetNobody();
    }

    [Fact]
    public async Task Nobody_courts_a_girl_who_looks_like_the_wife_of_his_son()
    {
        await Depart(2);
        // The same names, now aged 20 and in the household of the one who left. The father at home
        // has none of them in his own save, so the rule has to look into the other character's
        // house too.
        await Child(who =>
        {
            foreach (string name in world.Rules.Words.相遇.名单.Keys.Concat(world.Rules.Words.相遇.良人.Keys))
                who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, 20);
        });
        await GoHome();
        await MeetNobody();
        // Only courting is barred: the same dungeon that was closed to the son in the test before
        // lets the father in, and the rules count him as a neighbour there.
        Assert.True((await guest.Ask(DungeonMessages.Enter, new() { fb_id = "31" })).isSuc); // at the river she is a neighbour to him
        await world.Change("陆安", who => Assert.True(world.Rules.Family.IsNeighbourAtRiver(who)));
    }

    /// <summary>
    /// Forces a meeting through the rules and checks that no news of one arrives. Heard is cleared
    /// first so that an earlier meeting doesn't count. Here.Single() throws unless exactly one is
    /// connected, so no second visitor may be present when this is called.
    /// </summary>
    async Task MeetNobody()
    {
        guest.Heard.Clear();
        await world.Rules.Do(() => world.Rules.Happen(call => world.Rules.Family.Meet(new(world.Rules, call, call.Me)), world.Rules.Here.Single()));
        await guest.Ask(WorldMessages.Base, new()); // whatever was said has come
        Assert.DoesNotContain(guest.Heard, news => news.eTag == EncounterMessages.Met.Code);
    }

    [Fact]
    public async Task A_tenth_of_what_a_city_yields_waits_in_the_basket_at_home()
    {
        await Depart(2);
        // The city at his own home place becomes his by writing the owner straight into the table,
        // which spares the test a conquest.
        await Child(who => world.Rules.Data.Change($"UPDATE city SET owner = {who.Id} WHERE world = {who.World} AND pos = {who.Home}"));
        // Asked once before the day passes, so that the second answer tells what that one day has
        // brought.
        await guest.Ask(FactionMessages.Income, new());
        world.Pass(TimeSpan.FromDays(1));
        Assert.Equal(1, (await guest.Ask(FactionMessages.Income, new())).addLS, 2);
        await GoHome();
        // The child was paid 1 and the basket at home holds 0.1, a tenth of it. Both are compared
        // to two decimals, as the yield is a fraction.
        Assert.Equal(0.1, (await guest.Ask(DeedMessages.Basket)).m_oDic["灵石"], 2);
        Assert.True((await guest.Ask(DeedMessages.TakeBasket, new())).isSuc);
    }

    /// <summary>A weak one has hardly a share in what his side's land brings, but he holds the vein.</summary>
    [Fact]
    public async Task Whoever_holds_a_vein_has_a_stone_of_it_each_day()
    {
        await Depart(2);
        string stone = "";
        await Child(who =>
        {
            // Looks for a place in his world whose find has a non-empty wh, since other finds
            // yield no such stone, and makes him its owner. The name of the stone is kept outside,
            // because Child returns nothing.
            var (pos, vein) = world.Rules.Lands.FindsOf(who.World).dic.First(find => find.Value.wh.Length > 0);
            stone = vein.AddKey;
            world.Rules.Data.Change($"UPDATE city SET owner = {who.Id} WHERE world = {who.World} AND pos = {pos}");
        });
        await guest.Ask(FactionMessages.Income, new());
        world.Pass(TimeSpan.FromDays(1));
        // A missing stone counts as 0 and fails the lower bound. The upper bound of 2 leaves room
        // for a stone that his share of his side's land may add to the one from the vein.
        Assert.InRange((await guest.Ask(FactionMessages.Income, new())).addWH_LS!.GetValueOrDefault(stone), 1, 2);
    }

    [Fact]
    public async Task What_the_land_has_brought_is_told_once()
    {
        await Depart(2);
        // So much learning gives him a real share in the land. Without it the answer might hold no
        // stones, and First below would throw.
        await Child(who => who.Person.XiuZhenExp = who.Person.BodyExp = 60_000);
        await guest.Ask(FactionMessages.Income, new());
        world.Pass(TimeSpan.FromDays(1));
        // Cleared between the two questions, so that only the booking which belongs to the second
        // answer is looked at.
        guest.Heard.Clear();
        var (stone, number) = (await guest.Ask(FactionMessages.Income, new())).addWH_LS!.First();
        var booked = guest.Heard.Where(news => news.eTag == GoodsMessages.BagChanged.Code)
            .Select(news => G_Fun.getObFromJosn<WS_FreeFlushGoods4GameRC>(news.data!)!).First(news => news.name == stone);
        // The bag news carries the same number as the answer but has isShowC false: the answer
        // announces the stones, and the news only brings the bag up to date.
        Assert.Equal((number, false), (booked.add, booked.isShowC));
    }

    [Fact]
    public async Task Whoever_has_a_city_sends_somebody_to_hold_it()
    {
        await Depart(2);
        string home = "";
        await Child(who =>
        {
            // The assignment inside the query keeps the place for the last assertion, which looks
            // for the garrison there.
            world.Rules.Data.Change($"UPDATE city SET owner = {who.Id} WHERE world = {who.World} AND pos = {home = who.Home}");
            Son(who, "陆大", 30);
            Son(who, "陆小", 9);
        });
        using var game = world.Play("陆安");
        game.Run(() => Manage.ChangePortPre(isToFS: false));
        // The way over isn't finished when ChangePortPre returns. The page may only be opened when
        // the client is in the other realm, has its save, and has a side.
        Playing.Until(game, () => Manage.GI().m_uChapterPart == MapPart.OtherRealm && ManageSave.GI().HasGame && Manage.GI().m_uZY != 0);
        game.Run(() => game.Ui.ShowShiLiGo(""));
        Playing.Until(game, () => WaitingMa.GI() == null);
        game.Run(() =>
        {
            // 无 stands there while nobody holds the city. It makes sure that the name found at the
            // end was put there by this test.
            Assert.Equal("无", ShiLiMa.GI()!.Cities.Single().m_oPersonL.Text);
            ShiLiMa.GI()!.Cities.Single().m_oSend.Click();
            // The candidates come in the order in which the sons were added: 陆大 with 30 years can
            // be sent, 陆小 with 9 is out of reach.
            Assert.Equal([false, true], ShiLiMa.GI()!.Candidates.Select(one => one.m_oPaiQianOneC.IsOutOfReach)); // no child holds a wall
            ShiLiMa.GI()!.Candidates[0].m_oPaiQianOneC.Click();
        });
        // The click only sends the request. People fills once the world has answered, and going
        // back earlier could show the old list.
        Playing.Until(game, () => ShiLiMa.GI()!.People.Count > 0);
        game.Run(() =>
        {
            ShiLiMa.GI()!.Back();
            Assert.Equal("陆大", ShiLiMa.GI()!.Cities.Single().m_oPersonL.Text);
        });
        // Looks past the page into the table: the garrison has to be stored for the right place,
        // and not merely shown.
        Assert.Equal(home, await world.Rules.Do(() => world.Rules.Data.First($"SELECT pos FROM garrison WHERE name = {"陆大"}", row => row.GetString(0))));
    }

    [Fact]
    public async Task The_page_of_the_cities_tells_what_a_day_brings_also_from_the_copper_beneath_them()
    {
        await Depart(2);
        await Child(who =>
        {
            world.Rules.Data.Change($"UPDATE city SET owner = {who.Id} WHERE world = {who.World} AND pos = {who.Home}");
            // REPLACE because the map may already have a find at this place, and the test needs
            // this particular one there.
            world.Rules.Data.Change($"INSERT OR REPLACE INTO find (world, pos, element) VALUES ({who.World}, {who.Home}, '')");
        });
        await guest.Ask(FactionMessages.Income, new());
        world.Pass(TimeSpan.FromDays(1));
        int earned = (await guest.Ask(FactionMessages.Income, new())).addNum;
        using var game = world.Play("陆安");
        game.Run(() => Manage.ChangePortPre(isToFS: false));
        Playing.Until(game, () => Manage.GI().m_uChapterPart == MapPart.OtherRealm && ManageSave.GI().HasGame && Manage.GI().m_uZY != 0);
        game.Run(() =>
        {
            game.Ui.ShowShiLiGo("");
            // The total is written in whole thousands, cut off by integer division: 2500 earned
            // would read as 2. The other window tells the same sum in single coins, so both are
            // checked against what the world really paid.
            Assert.Equal($"总年收入：{earned / 1000}两", ShiLiMa.GI()!.m_oSumMoneyL.Text);
            Assert.Equal($"明天再来，{earned}铜钱", game.Ui.ShowJinQianWin().m_oMoneyL.Text);
        });
        static double Coins() => ManagePerson.GI().m_oPlayerPD.getTongQian();
        double had = 0;
        game.Run(() => had = Coins());
        // Waits for the shown sum to climb first. Otherwise the comparison after Back would hold
        // at once, without anything having been shown.
        Playing.Until(game, () => Coins() > had);
        game.Run(() => CityM_UIMa.GI()!.Back());
        Playing.Until(game, () => Coins() == had); // no time has passed: what he has watched was only shown
    }

    /// <summary>
    /// Two forged pieces are given to the son, and their sum stays 2 wherever they end up. A world
    /// of cap 1 bears neither, so 0 go and 2 stay. With cap 2 the light sword goes along and the
    /// heavy armour stays, which makes 1 and 1.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 2)]
    [InlineData(2, 1, 1)]
    public async Task Nobody_smuggles_on_his_sons_back_what_a_world_does_not_bear(int cap, int worn, int atHome)
    {
        const string light = "青钢剑", son = "陆小";
        string heavy = "";
        await world.Change("陆安", who =>
        {
            // Above 2, so that this armour exceeds both caps of the theory and has to stay at home
            // in either row.
            heavy = LianQi_Ma.GI().getD().Values.First(gear => gear is { JJ_Idx: > 2, type: "铠甲" }).name;
            var child = Son(who, son, 12);
            who.Person.m_uJJ_Idx = 20;
            foreach (string gear in (string[])[light, heavy])
            {
                who.Person.addGoods4Bag(gear, 1);
                // The piece just added is the last entry of the bag, and its key is needed because
                // the gift goes by key and not by name. Null means that the gift was accepted.
                Assert.Null(Gifts.Give(who.Person, child, who.Person.m_dicGoodsNum.Last().Key, 1));
            }
        });
        await Depart(cap, son);
        await Child(who => Assert.Equal(worn, who.Person.m_dicGoodsNum.Values.Count(goods => goods.IsForged)));
        await world.Change("陆安", who => Assert.Equal(atHome, who.Person.m_dicGoodsNum.Values.Count(goods => goods.IsForged)));
    }

    [Fact]
    public async Task Whoever_leaves_his_father_carries_in_his_bag_what_he_is_too_young_to_wear()
    {
        // The armour is chosen with exactly the cap of the world, the highest that it bears.
        // Nothing is held back at home for that reason, and only the age of the boys matters.
        const int cap = 3;
        await world.Change("陆安", who =>
        {
            who.Person.m_uJJ_Idx = 20;
            string heavy = LianQi_Ma.GI().getD().Values.First(gear => gear is { JJ_Idx: cap, type: "铠甲" }).name;
            foreach (string name in (string[])["陆大", "陆小"])
            {
                who.Person.addGoods4Bag(heavy, 1);
                Assert.Null(Gifts.Give(who.Person, Son(who, name, 12), who.Person.m_dicGoodsNum.Last().Key, 1));
            }
        });
        await Depart(cap, "陆大", "陆小");
        // Neither the one who is played nor his brother wears anything, and both pieces lie in the
        // one bag: one from each boy makes 2.
        await Child(who => Assert.Equal((0, 0, 2),
            (who.Person.m_dicPDED.Count, who.Save.m_dicPD_SD["陆小"].m_dicGoods.Count, who.Person.m_dicGoodsNum.Values.Count(goods => goods.IsForged))));
    }

    /// <summary>
    /// The father stands at 20 in both rows. A son who has learned 300 leaves with 0 behind him,
    /// one who has learned 13000 with 3, so the number has to come from the son's own learning and
    /// not from the father.
    /// </summary>
    [Theory]
    [InlineData(300, 0)]
    [InlineData(13000, 3)]
    public async Task A_child_leaves_with_the_tribulations_of_his_own_cultivation(int learned, int behind)
    {
        await world.Change("陆安", who =>
        {
            who.Person.m_uJJ_Idx = 20;
            Son(who, "陆小", 12).m_uXiuZhen = learned;
        });
        await Depart(2, "陆小");
        await Child(who => Assert.Equal(behind, who.Person.m_uJJ_Idx));
    }

    [Fact]
    public async Task Whoever_leaves_with_his_brother_has_a_brother_there_and_no_son()
    {
        const string first = "陆大", brother = "陆小";
        await world.Change("陆安", who =>
        {
            // Both have the same father, which is what makes them brothers when they leave
            // together. The first one named is played, the other goes with him.
            foreach (string name in (string[])[first, brother]) Son(who, name, 12).dad = who.Name;
        });
        await Depart(1, first, brother);
        Assert.Equal("这件事只有上界才办得到。", (await guest.Ask(BoardMessages.Sects, new() { page = 1 })).tips); // and no sects
        // The block ends the game before the visitor below takes up the same account.
        using (var game = world.Play("陆安"))
        {
            game.Run(() => Manage.ChangePortPre(isToFS: false));
            Playing.Until(game, () => Manage.GI().m_uChapterPart == MapPart.OtherRealm && ManageSave.GI().HasGame && Manage.GI().m_uZY != 0);
            game.Run(() =>
            {
                game.Ui.ShowJZ_Win();
                // Single also proves that the one who is played isn't listed among his own
                // companions.
                Assert.Equal(("同伴", brother), (JiaZuUI_Ma.GI()!.m_oTitle.Text, JiaZuUI_Ma.GI()!.listP.Single().m_oNameL.Text));
            });
        }
        // Enough for the ascension from a world of cap 1, and used for that throughout these
        // tests.
        await Child(who => who.Person.XiuZhenExp = 2700);
        guest = await world.Visitor("陆安");
        await guest.Come(OtherHalf);
        await guest.Ask(RealmMessages.Child);
        Assert.True((await guest.Ask(XiuLianManage.Ascension, new())).isSuc);
        // Above, the brother belongs to the house under 陆安 as PD_DW, in both fields. A value left
        // in preE would otherwise still call him something else.
        await world.Change("陆安", who => Assert.Equal((PD_SD_E.PD_DW, PD_SD_E.PD_DW), (who.Save.m_dicPD_SD[brother].e, who.Save.m_dicPD_SD[brother].preE)));
    }

    [Fact]
    public async Task A_family_that_gave_up_its_world_is_remembered_for_its_gifts()
    {
        await world.Change("陆安", who =>
        {
            foreach (string name in (string[])["陆大", "陆小"]) Son(who, name, 12).dad = who.Name;
        });
        await Depart(1, "陆大", "陆小");
        Assert.True((await guest.Ask(RealmMessages.Leave)).isSuc);
        await GoHome();
        // The order counts in this comparison: first the one who was played, then the one who went
        // with him. That the world was given up removes neither from the list.
        Assert.Equal(["陆大", "陆小"], (await guest.Ask(RealmMessages.Heirs)).list.Select(heir => heir.n));
    }

    /// <summary>
    /// Tries the rename from both sides: at home against the name of a son, away against the name
    /// of another account's character. A name with a sign in it is refused as well, and the tip has
    /// to say so.
    /// </summary>
    [Fact]
    public async Task Nobody_calls_himself_like_his_own_son_or_a_child_like_another_player()
    {
        const string card = "改名卡";
        await world.Guest("沈河");
        await world.Change("陆安", who =>
        {
            Son(who, "陆小", 12);
            who.Person.addGoods4Bag(card, 1);
        });
        Assert.False((await Rename("陆小")).isSuc);
        await Depart(2);
        // A single card for three tries. The last one can only succeed if the two refusals before
        // it didn't use the card up.
        await Child(who => who.Person.addGoods4Bag(card, 1));
        Assert.False((await Rename("沈河")).isSuc);
        Assert.Contains("符号", (await Rename("沈·渡")).tips);
        // The newborn names his parent by text. After the rename that text has to follow, or the
        // child would belong to nobody.
        await Child(who => Son(who, "小泥鳅", 1).mom = who.Name);
        Assert.True((await Rename("沈渡")).isSuc);
        await Child(who => Assert.Equal("沈渡", who.Save.m_dicPD_SD["小泥鳅"].mom));

        Task<WS_FreeUseGoodsRC> Rename(string name) => guest.Ask(UseMessages.Use, new() { n = card, _type = SWBPOneClickType.使用, num = 1, tag = name });
    }

    [Fact]
    public async Task A_newborn_has_his_own_chances_whoever_was_called_so_before()
    {
        await world.Change("陆安", who =>
        {
            // Fills the allowance that is kept by name for each male name, so that any name drawn
            // for the newborn finds its chances already spent by a namesake.
            foreach (string name in RandName.sMaleNames) world.Rules.Limits.UseUp(who, $"机遇 林{name}", 20); // they have all gone their ways
            var wife = who.Save.m_dicPD_SD["林她"] = world.Rules.Family.Person("林她", 25);
            (wife.e, wife.preE, wife.HuaiYunT) = (PD_SD_E.PD_Wife, PD_SD_E.PD_Wife, world.Rules.Clock.Now);
        });
        // Any request will do: with it the world catches up on what is due, and the birth is among
        // that. Single below fails if no son or more than one has come.
        await guest.Ask(WorldMessages.Base, new());
        await world.Change("陆安", who => Assert.NotEqual(0, who.Save.m_dicPD_SD.Values.Single(one => one.e == PD_SD_E.PD_Son).a));
    }

    [Fact]
    public async Task Whoever_ascends_keeps_his_friends_their_letters_and_what_waited_for_him()
    {
        const string word = "上头见";
        var master = await world.Guest("沈河");
        int id = 0;
        // The friend table goes by the id of the character, while chat and friend list go by the
        // id on the ticket, which is the account's. Both are needed, so this one is fetched
        // beforehand.
        await world.Change("沈河", who => id = who.Id);
        await Depart(1);
        await world.Change("陆安", who => who.Save.AddFuBenCondi("副本_巧儿成亲"));
        await Child(_ => world.Rules.Data.Change($"DELETE FROM daily WHERE key = '远亲'")); // whoever went is a child of his
        // As once somebody could there.
        await Child(who => world.Rules.Data.Change($"INSERT INTO friend (c, other, master, since) VALUES ({who.Id}, {id}, 1, 0), ({id}, {who.Id}, 0, 0)"));
        world.Pass(TimeSpan.FromSeconds(3));
        Assert.True((await guest.Ask(ChatMessages.Say, new() { m_oE = ChatMode.ShiTu, to_id = master.Ticket!.id, c = word })).isSuc);
        // Gives the one away something of each kind that must survive: waiting jade, a work score,
        // and a child who names him as his father.
        await Child(who =>
        {
            who.Person.XiuZhenExp = 2700;
            world.Rules.Economy.Put(who, LifeEconomy.Jade, 7);
            world.Rules.Boards.AddWork(who, "挖矿", 30);
            Son(who, "小泥鳅", 1).dad = who.Name;
        });
        await world.Change("陆安", who => world.Rules.Boards.AddWork(who, "挖矿", 20));
        Assert.True((await guest.Ask(XiuLianManage.Ascension, new())).isSuc);
        // Looks from both sides, since a friendship is two rows and each has to point to the risen
        // character. Single fails if the ascension has doubled or lost one.
        foreach (var (one, other) in ((Visitor, Visitor)[])[(guest, master), (master, guest)])
        {
            var friend = (await one.Ask(FriendMessages.Friends, new())).list.Single().msgC;
            Assert.Equal((other.Ticket!.id, true), (friend.id, friend.isChuShi));
            Assert.Contains((await one.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.ShiTu, to_id = other.Ticket.id })).list_h, line => line.c == word);
        }
        // Still waiting and not yet paid out: the 7 of jade moved over as an open claim.
        Assert.Equal(7, (await guest.Ask(DeedMessages.Economy)).un_get_xy_ls);
        await world.Change("陆安", who => Assert.Equal("陆安", who.Save.m_dicPD_SD["小泥鳅"].dad));
        // 30 from the one who was away and 20 from home, neither paid yet, add up to 50.
        Assert.Equal(50, (await guest.Ask(BoardMessages.Work, new() { type = "挖矿", needMy = true })).score);
        await world.Change("陆安", who => Assert.Equal(["副本_巧儿邻居", FamilyMessages.Elder], who.Save.getFuBenCondi())); // she has married his ancestor, not him
    }

    [Fact]
    public async Task Whoever_ascends_has_his_coins_with_him_and_is_not_told_that_they_stay()
    {
        await Depart(1);
        // The coins make the second check possible, and the learning allows him to ascend.
        await Child(who => (who.Person.m_uTongQian, who.Person.XiuZhenExp) = (70_000, 2700));
        using var game = await world.PlayApart("陆安");
        game.Run(() => Manage.ChangePortPre(isToFS: false));
        Playing.Until(game, () => Manage.GI().m_uChapterPart == MapPart.OtherRealm && ManageSave.GI().HasGame && Manage.GI().m_uZY != 0);
        game.Run(() =>
        {
            XiuLianManage.FeiSheng();
            game.Stage.Settle();
            // The question must not speak of coins at all, since a warning that they stay behind
            // would be untrue.
            Assert.DoesNotContain("铜钱", ConfirmWin.GI()!.m_oTitleL.Text);
            ConfirmWin.GI()!.OK();
        });
        await ChildIsAbove();
        // What he brings is added to what lay at home, and neither sum replaces the other.
        await world.Change("陆安", who => Assert.Equal(70_000 + Homes.Coins, who.Person.m_uTongQian));
    }

    [Theory]
    [InlineData(12_000, 0)] // nobody stands a thunder for another: there both of them end
    [InlineData(13_000, 3)]
    public async Task Whoever_takes_his_ancestors_place_has_learned_as_much_as_he_was_told(int learned, int thunders)
    {
        // The ancestor's learning and thunders differ from row to row, while the one who left has
        // 12,000 in both. The promise in the window therefore has to depend on the ancestor too.
        await world.Change("陆安", who =>
        {
            (who.Person.XiuZhenExp, who.Person.m_uJJ_Idx) = (learned, thunders);
            Son(who, "陆大", 20);
        });
        await Depart(2, "陆大");
        await Child(who => who.Person.XiuZhenExp = 12_000);
        world.Pass(TimeSpan.FromDays(1)); // at home there is practice meanwhile
        using var game = await world.PlayApart("陆安");
        game.Run(() => Manage.ChangePortPre(isToFS: false));
        // Waits also until the client knows its count for Elder, and opens the question only then.
        Playing.Until(game, () => Manage.GI().m_uChapterPart == MapPart.OtherRealm && ManageSave.GI().HasGame && DoneToday.GI().Of(DoneToday.Elder) > 0);
        string told = "";
        game.Run(() =>
        {
            XiuLianManage.FeiSheng();
            game.Stage.Settle();
            // Read before OK, because the window is gone afterwards and the promise is compared
            // only at the end.
            told = ConfirmWin.GI()!.m_oTitleL.Text;
            ConfirmWin.GI()!.OK();
        });
        await ChildIsAbove();
        // The expected number is read from the stored character, not written here, because the
        // practice at home during the day has changed it. The text must carry it as a whole
        // number, cut off and not rounded.
        await world.Change("陆安", who => Assert.Contains($"换你上去，就有{(int)who.Person.XiuZhenExp}。", told));
    }

    /// <summary>
    /// The same ascension ends in two ways. If a relative was sent, the founder herself is there
    /// again with her face, her traits and her husband. If a son was sent, he takes her place with
    /// his own face, and her husband becomes PD_DW to him.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_sent_a_relative_sees_herself_again_above_and_a_child_has_his_own_face(bool isChild)
    {
        const string child = "陆大";
        await world.Change("陆安", who =>
        {
            (who.Person.isFeMale, who.Person.m_sTouXiang, who.Person.m_uLiChang, who.Person.m_uX_ZhiZi) = (true, "女青07", 20, 95);
            who.Person.m_oTF_D.m_sTF_XG = "随和";
            who.Person.SetWH_ZZ("金", 80); // the pillars tell it once in a life
            var spouse = who.Save.m_dicPD_SD["良人"] = world.Rules.Family.Person("良人", 25);
            spouse.e = spouse.preE = PD_SD_E.PD_Wife;
            if (isChild) Son(who, child, 20).dad = who.Name;
        });
        await Depart(1, isChild ? [child] : []);
        string face = "";
        await Child(who =>
        {
            face = who.Person.m_sTouXiang;
            // Compares only the last two characters, the number of the portrait, so that the same
            // face under another prefix would be noticed too. It holds for the relative as well,
            // who has to look different while away.
            Assert.NotEqual("07", face[^2..]);
            Assert.Equal(!isChild, who.Person.isFeMale);
            who.Person.XiuZhenExp = 2700;
        });
        var risen = await guest.Ask(XiuLianManage.Ascension, new());
        Assert.True(risen.isSuc);
        Assert.DoesNotContain("魅力", risen.told); // she is as charming as she was
        await world.Change("陆安", who =>
        {
            Assert.Equal(
                (!isChild, isChild ? face : "女青07", isChild ? PD_SD_E.PD_DW : PD_SD_E.PD_Wife),
                (who.Person.isFeMale, who.Person.m_sTouXiang, who.Save.m_dicPD_SD["良人"].e));
            // Only for the relative: these are the founder's own values from the beginning, and a
            // son has no claim to them.
            if (!isChild) Assert.Equal((20, 95, "随和", 80), (who.Person.m_uLiChang, who.Person.m_uX_ZhiZi, who.Person.m_oTF_D.m_sTF_XG, who.Person.GetWH_ZZ("金")));
        });
    }

    [Fact]
    public async Task Whoever_sent_a_relative_is_no_weaker_when_he_comes_up()
    {
        int strength = 0;
        await world.Change("陆安", who =>
        {
            var person = who.Person;
            (person.XiuZhenExp, person.BodyExp, person.m_uJJ_Idx) = (25_000, 25_000, 6);
            Wear(person, grade: 3);
            person.m_oJD.m_uPJ_Num = 6;
            person.JD_add("体质", 6);
            person.m_oTF_D.learn_d = new() { m_oHaveDic = { ["饭量大"] = new("饭量大", "1", 5, 0) }, m_oIdxDic = { ["1"] = "饭量大" } };
            // Taken last, after gear, points and talent, because each of them may count in the
            // strength that is compared later.
            strength = Calculate.getFT(person);
        });
        await Depart(1);
        await Child(who =>
        {
            (who.Person.XiuZhenExp, who.Person.m_uPD_NowHP) = (2700, 20);
            Wear(who.Person, grade: 1);
            who.Person.m_oTF_D.learn_d = new() { m_oHaveDic = { ["睡得着"] = new("睡得着", "1", 1, 0) }, m_oIdxDic = { ["1"] = "睡得着" } };
        });
        Assert.True((await guest.Ask(XiuLianManage.Ascension, new())).isSuc);
        await world.Change("陆安", who =>
        {
            // Removed before the comparison, because an added talent could raise the strength and
            // hide a loss elsewhere. That Remove returns true proves at the same time that it was
            // put into slot 2 and didn't push out the one in slot 1.
            Assert.True(who.Person.m_oTF_D.learn_d.m_oIdxDic.Remove("2")); // what the relative could do has found a place beside his own talent
            Assert.Equal((strength, true), (Calculate.getFT(who.Person), who.Person.IsRested));
        });

        static void Wear(M_PData person, int grade)
        {
            // One piece of each type in this grade goes into the bag, and EquipBest then puts on
            // the best of what is there.
            foreach (var recipe in LianQi_Ma.GI().getD().Values.Where(recipe => recipe.JJ_Idx == grade).DistinctBy(recipe => recipe.type)) person.addGoods4Bag(recipe.name, 1);
            Calculate.EquipBest(person);
        }
    }

    [Fact]
    public async Task What_a_child_was_paid_for_his_ancestor_is_not_paid_again()
    {
        const string craft = "挖矿";
        await world.Guest("沈河");
        // Another's 30 lies above a single 20 but below the 40 that father and child would have
        // together.
        await world.Change("沈河", who => world.Rules.Boards.AddWork(who, craft, 30));
        await world.Change("陆安", who => world.Rules.Boards.AddWork(who, craft, 20));
        await Depart(1);
        await Child(who =>
        {
            who.Person.XiuZhenExp = 2700;
            world.Rules.Boards.AddWork(who, craft, 20);
        });
        world.Pass(TimeSpan.FromDays(7));
        await guest.Ask(WorldMessages.Base, new());
        // Makes sure that the child's row has really been paid. Otherwise the last check would say
        // nothing about paid work.
        Assert.Equal(1, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT paid FROM work JOIN character ON character.id = c WHERE kind = 0")));
        Assert.True((await guest.Ask(XiuLianManage.Ascension, new())).isSuc);
        // The score stays 20 and doesn't become 40. Unpaid work is added up in an ascension, as
        // another test here shows, but this was already settled.
        Assert.Equal(20, await world.Rules.Do(() => world.Rules.Data.Number($"SELECT score FROM work JOIN character ON character.id = c WHERE name = '陆安'")));
    }

    [Fact]
    public async Task Whoever_is_full_keeps_what_he_would_pay_for_nothing_and_is_sent_to_somebody_who_lives_there()
    {
        const string stone = "白晶石";
        await Depart(3);
        await Child(who =>
        {
            // Puts him exactly at the upper end of what he can learn now, so that the node has
            // nothing to give him for the stone.
            who.Person.XiuZhenExp = XiuLianJingJie.GI().getCanToJJ(who.Person.m_uJJ_Idx).to;
            who.Person.addGoods4Bag(stone, 1);
        });
        string told = (await guest.Ask(NodeMessages.Run, new() { f_id = "10110", id = "10110_给予", x = 0, y = 1 })).tips!;
        // The tip has to name somebody from the schedule of the other realm. A name from another
        // map would send him to a person whom he can't find there.
        Assert.Contains(world.Rules.Maps.Of(MapPart.OtherRealm).Schedule.data.Values, one => told.Contains(one.name!));
        await Child(who => Assert.Equal(1, who.Person.getGoodNum(stone)));
    }

    [Fact]
    public async Task Nobody_writes_to_the_father_and_reaches_the_son()
    {
        // The father uses the friend's code first, then the one who left tries the same code. The
        // refusal and the single entry in the friend's list together show that the account isn't
        // counted as two people.
        var friend = await world.Guest("沈河");
        string code = (await friend.Ask(FriendMessages.Guide, new() { isGet = true })).jym!;
        Assert.True((await guest.Ask(FriendMessages.Guide, new() { jym = code })).isSuc);
        await Depart(2);
        Assert.False((await guest.Ask(FriendMessages.Guide, new() { jym = code })).isSuc);
        Assert.Single((await friend.Ask(FriendMessages.Friends, new())).list);
    }
}
