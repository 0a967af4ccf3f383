/*
 * Checks the market's buying list and the popups behind its rows against the stock in
 * ManageMarket. Tests that buy call DayStart first, because m_dicGMD has to hold the day's offers,
 * and a stock written into the save has to be there before that call. They then either open the
 * whole list with SparShop.Open and reach its rows through SimpleSelWin, or show the popup of one
 * item directly. In both cases the popup is found on the stage as WinClickShow.
 */
namespace Varnok.Tests;

/// <summary>The list of the market where spar buys.</summary>
public sealed class SparShopTests : StoryFixture
{
    [Fact]
    public void What_there_is_most_of_lies_in_front_and_nobody_buys_what_nobody_has()
    {
        ManageMarket.GI().DayStart();
        // Manuals are left out because a sold-out manual still opens a popup with its details, and
        // the click below expects the message instead.
        var (name, offer) = ManageMarket.GI().m_dicGMD.First(offer => offer.Value.num > 0 && SparBook.ArtOf(offer.Key) == null);
        Player.Spar = 1_000_000;
        Assert.True(ManageMarket.GI().buyGoods(name, offer.num, Player));
        SparShop.Open(Map);
        Session.Stage.Settle();
        var rows = SimpleSelWin.getTop()!.listGo;
        // Read from the market in the order of the rows, so comparing it with its own sorted copy
        // tests the order without naming any goods.
        int[] left = [.. rows.Select(row => ManageMarket.GI().m_dicGMD[row.getN()].num)];
        Assert.Equal(left.OrderDescending(), left);
        var empty = rows.Single(row => row.getN() == name);
        Assert.Equal((true, "只有你有"), (empty.IsFaded, empty.m_oLvExp.Text));
        empty.m_oChange.Click();
        Assert.Equal("目前没有人在卖该物品~", Session.Ui.LastCenterText);
    }

    [Fact]
    public void Whoever_asks_about_a_pill_reads_only_what_it_does()
    {
        ManageMarket.GI().DayStart();
        SparShop.Open(Map);
        Session.Stage.Settle();
        SimpleSelWin.getTop()!.RowOf("养气丹")!.m_oName.Tapped!();
        Assert.Equal("修真速度+5", Session.Stage.Find<WinClickShow>()!.m_oAddValueL.Text); // no word of a pool that isn't there
    }

    [Fact]
    public void Whoever_buys_finds_everything_where_it_lay()
    {
        ManageMarket.GI().DayStart();
        Player.Spar = 1_000_000;
        SparShop.Open(Map);
        Session.Stage.Settle();
        // A local function, so the second call reads the list anew, while the array in before
        // keeps the names from ahead of the purchase.
        string[] Names() => [.. SimpleSelWin.getTop()!.getList().Select(row => row.getN())];
        string[] before = Names();
        SimpleSelWin.getTop()!.RowOf(before[0])!.m_oChange.Click();
        Session.Stage.Settle();
        Session.Stage.Find<WinClickShow>()!.ClickEnum(SWBPOneClickType.购买所有);
        Session.Stage.Settle();
        // With 0 left the item would belong behind the others, so equal names prove that an open
        // list isn't sorted again after a purchase.
        Assert.Equal(0, ManageMarket.GI().m_dicGMD[before[0]].num);
        Assert.Equal(before, Names());
    }

    [Theory]
    [InlineData("绕磨步", 1, "购买1个 购买所有 详情")]
    [InlineData("绕磨步", 0, "详情")]
    public void A_manual_can_be_looked_at_when_it_is_sold_out(string manual, int left, string offered)
    {
        // Has to come before DayStart, which takes the number of pieces from here.
        ManageSave.GI().getSaveData().m_oMarket = new() { Stock = { [manual] = left } };
        ManageMarket.GI().DayStart();
        SparShop.Open(Map);
        Session.Stage.Settle();
        SimpleSelWin.getTop()!.RowOf(manual)!.m_oChange.Click();
        Session.Stage.Settle();
        Assert.Equal(offered, string.Join(' ', Session.Stage.Find<WinClickShow>()!.Buttons.Select(button => button.m_oEnum)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_knows_an_art_reads_so_before_he_pays_for_its_manual(bool isKnown)
    {
        if (isKnown) Player.learnNewWG(isWG: true, "揭盖放汽", 1, isAddBag: true, ForceIdx: true);
        ManageMarket.GI().DayStart();
        new BtnShowWinBasePopups4Buy(ManageMarket.GI().m_dicGMD["揭盖放汽"], () => { }).Show(new Label());
        Assert.Equal(isKnown, Session.Stage.Find<WinClickShow>()!.m_oContentL.Text.Contains("已学会，再读一本更精进", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "购买1个")]
    [InlineData(12, "购买1个 购买所有")]
    public void What_the_purse_doesnt_suffice_for_looks_so(int pieces, string payable)
    {
        ManageMarket.GI().DayStart();
        var offer = ManageMarket.GI().m_dicGMD["灵草"];
        // An exact multiple of the unit price: 0 pays for nothing, 1 for a single piece, and 12
        // for the whole stock, the first sum at which buying all is of use.
        Player.Spar = pieces * offer.unitPrice;
        new BtnShowWinBasePopups4Buy(offer, () => { }).Show(new Label());
        Assert.Contains($"12份一共{12 * offer.unitPrice}", Session.Stage.Find<WinClickShow>()!.m_oContentL.Text, StringComparison.Ordinal);
        Assert.Equal((12, payable), (offer.num, string.Join(' ', Session.Stage.Find<WinClickShow>()!.Buttons.Where(button => button.IsOfUse).Select(button => button.m_oEnum))));
    }

    [Theory]
    [InlineData("绕磨步", SWBPOneClickType.习得_主)]
    [InlineData("站着睡", SWBPOneClickType.习得_辅)]
    public void An_inner_art_is_offered_only_for_the_place_that_it_takes(string art, SWBPOneClickType place)
    {
        Player.addGoods4Bag(art, 1);
        new BtnShowWinBasePopups4Sell(art, () => { }).Show(new Label());
        Session.Stage.Settle();
        var popup = Session.Stage.Find<WinClickShow>()!;
        // Assert.Single fails on a second button that begins with 习得, so the other place must not
        // be offered at all.
        Assert.Equal(place, Assert.Single(popup.Buttons, button => $"{button.m_oEnum}".StartsWith("习得")).m_oEnum);
        popup.ClickEnum(place);
        Assert.Equal(art, place == SWBPOneClickType.习得_主 ? Player.m_sZhuNeiG : Player.m_sFuNeiG);
    }

    [Fact]
    public void Whoever_learns_from_a_manual_reads_first_what_gives_way_and_where_it_would_only_wait()
    {
        const string art = "劈柴直拳";
        Player.learnNewWG(isWG: true, "揭盖放汽", 1, isAddBag: true, ForceIdx: true);
        Player.addGoods4Bag(art, 2);
        // The text counts places from 1, while IsSpare counts from 0: its index 2 is the third
        // place, 第三格.
        Assert.Contains("1 空着，2 揭盖放汽，3 空着", Explained(), StringComparison.Ordinal);
        Assert.True(Explained().Contains("第三格先备着") && B_S_WG_Change.IsSpare(2) && !B_S_WG_Change.IsSpare(1));
        // Uses up one of the two copies, so one is still in the bag for the popups that follow.
        SparBook.Learn(Player, art, 0);
        Assert.Contains("再读一本更精进", Explained(), StringComparison.Ordinal);
        Player.getWGData(art)!.lsLV = 10;
        Assert.Contains("再读也不长了", Explained(), StringComparison.Ordinal);

        string Explained()
        {
            // Shown anew on each call, so the text reflects what has changed since the last one.
            new BtnShowWinBasePopups4Sell(art, () => { }).Show(new Label());
            Session.Stage.Settle();
            return Session.Stage.Find<WinClickShow>()!.m_oContentL.Text;
        }
    }

    [Fact]
    public void Goods_that_are_new_to_an_old_story_lie_on_the_shelves_and_what_was_sold_out_stays_so()
    {
        // The trip through JSON gives the market the form of a loaded save, in which one item
        // stands with 0 and the others are missing.
        ManageSave.GI().getSaveData().m_oMarket = G_Fun.getObFromJosn<MarketSD>(G_Fun.getObToJosn(new MarketSD { Stock = { ["养气丹"] = 0 } }));
        ManageMarket.GI().DayStart();
        // Missing and sold out must stay apart: an item without an entry gets its usual stock, an
        // entry of 0 stays 0.
        Assert.All(ManageMarket.GI().m_dicGMD.Values, offer => Assert.Equal(offer.name == "养气丹" ? 0 : offer.usual, offer.num));
    }
}
