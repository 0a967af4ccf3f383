/*
 * Fills the table of samples taken from a life, driven through the main window much as a player
 * would do it. LiveTo and LiveUntil bring the life to the needed point by ending rounds, Known
 * finds or makes a person with some relation, and Press answers the card on top. All of them work
 * on the same save and player, so what one sample changes is still there for the next. Close
 * brings the stage back to the main screen between rounds.
 */
namespace Varnok.Desktop;

// The screens of a life in the order in which it meets them: later ones have more to show.
static partial class Samples
{
    /// <summary>
    /// The actions run only when a sample is opened, so Main need not exist while this table is
    /// built. Home does nothing, because the main screen is already what it shows.
    /// </summary>
    static readonly Dictionary<string, Action> Year = new()
    {
        ["Prologue"] = () => { MainBaseWin.ShowInit(); for (int i = 0; i < 1200; i++) Session.Current.Stage.Step(); },
        ["Home"] = () => { },
        ["HomeBar"] = () => Main.dicSlider["五行"].Button.Click(),
        ["Me"] = () => Main.Me(),
        ["PoolEmpty"] = () => Main.m_oXiuLianC.Click(),
        ["GoodsEmpty"] = () => { Main.m_oXiuLianC.Click(); LingChiUI.GI()!.m_oRongHeC.Click(); },
        ["PawnshopEmpty"] = () => Main.HuoDongC("典当铺"),
        ["BagEmpty"] = () => { CStateManage.GI().Show(Main); StateMenuManage.GI()!.OnMyClick("背包"); },
        ["AlchemyPoor"] = () => Main.VarnokTypeCB("武器"),
        ["FriendsFew"] = () => Main.GuanXi(),
        ["Master"] = () => Main.GuanXi_C(Known("师徒")),
        ["MasterGift"] = () => { Main.GuanXi_C(Known("师徒")); Press("孝敬"); },
        ["Activities"] = () => Main.m_oHuoDongC.Click(),
        ["Training"] = () => Main.HuoDong("修炼", "修炼"),
        ["Meditation"] = () => Main.HuoDongC("修真"),
        ["MeditationPills"] = () => { Main.getPD().addGoods4Bag("养气丹", 30); Main.HuoDongC("修真"); },
        ["MeditationDone"] = () => { Main.HuoDongC("修真"); Press(0); },
        ["Body"] = () => Main.HuoDongC("炼体"),
        ["Tribulation"] = () => Main.HuoDongC("渡劫"),
        ["Dungeons"] = () => Main.HuoDong("副本", "副本"),
        ["Dungeon"] = () => Main.HuoDongC("三层地窖"),
        ["DungeonWon"] = () => { Main.HuoDongC("三层地窖"); Press(0); },
        ["DungeonLost"] = () => { Main.getSD().isFB_Battle = false; Main.HuoDongC("没上山"); Press(0); },
        ["ContestFar"] = () => { LiveTo(12); Main.HuoDongC("宗门大比"); },
        ["Contest"] = () => { LiveUntil(() => MainBaseWin.getZM_RankNextY(Main.getSD()) == 0); Main.HuoDongC("宗门大比"); },
        ["ContestResult"] = () =>
        {
            // Waits for a year with a contest, but passes over the first year even if it has one.
            LiveUntil(() => Main.getSD().m_uYear > 1 && MainBaseWin.getZM_RankNextY(Main.getSD()) == 0);
            Main.getPD().addGoods4Bag("灵石", 50_000);
            Main.HuoDongC("宗门大比");
            Press(0);
        },
        ["Store"] = () => Main.HuoDongC("杂货铺"),
        ["StoreCount"] = () => { Main.HuoDongC("杂货铺"); List().listGo[0].m_oChange.Click(); },
        ["Tavern"] = () => { LiveTo(10); Main.HuoDongC("酒馆"); },
        ["TavernEvent"] = () => { LiveTo(10); Main.HuoDongC("酒馆"); Press(0); },
        ["Clinic"] = () => Main.HuoDongC("医馆"),
        ["YearEvent"] = () =>
        {
            // Ends rounds until one brings up a card, at most 60. Close clears what the round
            // before left open, and settling gives a new card time to become the top one. If no
            // round brings a card, the loop ends without one.
            for (int i = 0; i < 60 && CharacterManage.GI().getTopWin() == null; i++)
            {
                Close();
                Main.RoundEnd(isInit: false);
                Session.Current.Stage.Settle();
            }
        },
        ["YearEventDone"] = () => { Year!["YearEvent"](); Press(0); },
        ["Auction"] = () => { LiveTo(30); while (Main.dicPM.Count == 0) Main.FlushPM(); Main.HuoDongC("拍卖大会"); },
        ["Friends"] = () => { LiveTo(60); Main.GuanXi(); },
        ["Friend"] = () => Main.GuanXi_C(Known("相识")),
        ["Spouse"] = () => Main.GuanXi_C(Known("夫妻")),
        ["Foe"] = () => Main.GuanXi_C(Known("宿敌")),
        ["Alchemy"] = () => Main.m_oVarnokC.Click(),
        ["Recipes"] = () => { FillPool(); Main.VarnokTypeCB("丹药"); },
        ["RecipesBySuccess"] = () => { Main.VarnokTypeCB("丹药"); SimpleSelWin.getTop()!.m_oPop.Choose("成功率排序"); },
        ["Recipe"] = () => Main.VarnokOneCB(Pill),
        ["RecipeCount"] = () => { FillPool(); Main.WS_VK_GenFun(Pill); },
        ["Pool"] = () => Main.m_oXiuLianC.Click(),
        ["PoolGoods"] = () => { Enrich(Main.getPD()); Main.m_oXiuLianC.Click(); LingChiUI.GI()!.m_oRongHeC.Click(); },
        ["PoolReset"] = () => { Main.m_oXiuLianC.Click(); LingChiUI.GI()!.m_oResetC.Click(); },
        ["Pawnshop"] = () => { Enrich(Main.getPD()); Main.HuoDongC("典当铺"); },
        ["HomeRich"] = () => { LiveTo(99); Main.flushPD(); Main.m_oPD_Name.Text = "欧阳晚晴"; },
        ["LastNight"] = () => Main.StartLastRound(),
        ["LastNightDone"] = () => { Main.StartLastRound(); Press(0); },
        ["LifeBook"] = () => { LiveTo(99); Main.getSD().isGameEnd = true; Main.Again(); },
        ["LifeIsOver"] = () => { Main.getSD().isGameEnd = true; Main.OkClick(); Session.Current.Stage.Find<LifeBook>()!.NextLife.Click(); },
    };

    /// <summary>
    /// The seventh pill of the list, which must therefore have at least seven.
    /// </summary>
    static string Pill => VK_Gen.GI().getListD("丹药")![6].name;

    /// <summary>
    /// Looked up anew at each use, so nothing holds on to an older main window after Close has
    /// shown it again.
    /// </summary>
    static MainBaseWin Main => MainBaseWin.GI()!;

    /// <summary>Closes whatever is open.</summary>
    public static void Close()
    {
        // Fights and maps are left first, then cards and other windows are removed, and the main
        // window is shown last, when nothing should lie over it.
        EndFight();
        LeaveMap();
        Session.Current.Stage.Settle();
        CharacterManage.GI().RemoveAllCharacterWin();
        Session.Current.Ui.RemoveAllUI();
        // Going back from one reply may uncover another, so the top card is looked up again after
        // each, until there is none or it is no reply.
        while (CharacterManage.GI().getTopWin() is { IsReply: true } answer) // it waits for its reader
        {
            answer.Back();
            Session.Current.Stage.Settle();
        }
        MainBaseWin.Show();
        // Samples such as LifeBook set this to true; without the reset the next sample would begin
        // in a life that has ended.
        Main.getSD().isGameEnd = false;
        Session.Current.Stage.Settle();
    }

    /// <summary>
    /// A life never gets younger: at 60, LiveTo(10) returns at once and leaves the age at 60.
    /// </summary>
    static void LiveTo(int age) => LiveUntil(() => Main.getPD().m_uAge >= age);

    /// <summary>
    /// Tests the condition before the first round, so nothing happens if it already holds. Each
    /// round is followed by Close, so that its events do not pile up. Motion is off meanwhile, as
    /// dozens of rounds may pass. No count limits the loop, so the condition has to come true at
    /// some time.
    /// </summary>
    static void LiveUntil(Func<bool> isTime)
    {
        var stage = Session.Current.Stage;
        stage.IsMotionOff = true;
        while (!isTime())
        {
            Main.RoundEnd(isInit: false);
            Close();
        }
        stage.IsMotionOff = false;
    }

    /// <summary>Lets the list open and be drawn before something covers it.</summary>
    static SimpleSelWin List()
    {
        Session.Current.Stage.Settle();
        // Runs the jobs waiting on the interface thread, layout and drawing among them, before the
        // caller clicks a row.
        Avalonia.Threading.Dispatcher.UIThread.RunJobs();
        return SimpleSelWin.getTop()!;
    }

    /// <summary>Somebody the protagonist has this relation with.</summary>
    static string Known(string relation)
    {
        // Prefers a relation that exists, but only with somebody who is still in the save; entries
        // whose person is missing there are passed over.
        var (save, player) = (Main.getSD(), Main.getPD());
        foreach (var entry in player.m_oRelation_D.dic.Values)
            if (entry.relation == relation && save.m_dicPD.ContainsKey(entry.n)) return entry.n;
        // Otherwise picks the first adult who has no relation to the player at all, and for a
        // spouse one of the other sex. First throws if nobody fits.
        var stranger = save.m_dicPD.Values.First(person => !person.m_bIsPlayer && person.m_uAge >= VK_Game.AdultAge && !player.m_oRelation_D.isHave(person.getName())
            && (relation != "夫妻" || person.isFeMale != player.isFeMale));
        // This changes the save itself, so the new relation outlasts the sample.
        VK_RelationGen.GI().SetRelation(player, stranger, relation, save);
        return stranger.getName();
    }

    /// <summary>
    /// The beginning of the text is enough, so a button may carry more after it. The first match is
    /// clicked.
    /// </summary>
    static void Press(string answer)
    {
        Session.Current.Stage.Settle();
        CharacterManage.GI().getTopWin()!.Buttons.First(button => button.Text.StartsWith(answer, StringComparison.Ordinal)).Click();
    }

    /// <summary>
    /// Counts from zero, so Press(0) gives the first answer. Settling first lets the card arrive
    /// before its buttons are used.
    /// </summary>
    static void Press(int answer)
    {
        Session.Current.Stage.Settle();
        CharacterManage.GI().getTopWin()!.Buttons[answer].Click();
    }

    /// <summary>
    /// Adds 120 entries for each element. The quality rises by one at every second entry and is not
    /// reset between elements: the first runs from 20 to 80, the second from 80 to 140, so later
    /// elements get better ones.
    /// </summary>
    static void FillPool()
    {
        int quality = 20;
        foreach (var element in Main.getPD().m_oWH_D.m_oZZ_Dic.Keys)
            for (int i = 0; i < 120; i++) Main.getPD().m_oLC_D.AddD(element, quality += i % 2);
    }
}
