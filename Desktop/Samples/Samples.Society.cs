/*
 * Fills the table of samples that play in the second chapter, mostly over a map that Map enters
 * first. The faction windows share Faction, which hands out cities and people and then opens the
 * main window of the faction; their actions continue from there. The rest enter a map with their
 * own numbers, or open a quiz or a plot over whatever is shown.
 */
namespace Varnok.Desktop;

// The second chapter: factions, cities, a proposal.
static partial class Samples
{
    static readonly Dictionary<string, Action> Society = new()
    {
        ["ShiLiMa"] = () => Faction(""),
        ["ShiLiMaPeople"] = () => { Faction(""); ShiLiMa.GI()!.m_oChangeMode.Click(); },
        ["ShiLiMaSend"] = () => Faction(PlaceKey.Of(0, 1)),
        ["ShiLiResMa"] = () =>
        {
            Faction("");
            var yields = Session.Current.Stage.Add(new ShiLiResMa());
            // One short number and one long one, both with a fraction, show how the column copes
            // with either.
            yields.Show(new() { list = [new() { n = "青竹城", pos = PlaceKey.Of(0, 0), lave = 12.5 }, new() { n = "半渡城", pos = PlaceKey.Of(-12, 108), lave = 1048576.25 }] });
        },
        ["CityM_UIMa"] = () => { Faction(""); UIManage.GI().ShowJinQianWin().SetTime(0, 63); },
        ["CityTaken"] = () =>
        {
            Map(2, 2, 121, (2, 0));
            ShiLiMa.AtkCity(PlaceKey.Of(2, 0), "秦天", []);
        },
        ["CityAttacked"] = () =>
        {
            Map(2, 2, 901, (0, 0));
            ShiLiMa.DayStart(type: 2);
            // The people's buttons are searched only once the stage has settled after the day's
            // start. First throws if the rival is not among them.
            Session.Current.Stage.Settle();
            ExploreManage.GI()!.m_ListNPCBtn.First(person => person.Name == ShiLiMa.Rival).Click();
        },
        ["DaTiWin"] = () => UIManage.GI().ShowDaTiWin("林依凝"),
        ["Plot"] = () => PlotAddItems.Open("config_plot_dang"),
        ["PlotRole"] = () =>
        {
            PlotAddItems.Open("config_plot_3");
            var page = Session.Current.Stage.Windows.OfType<PlotAddItems>().Single();
            // Plays the plot forward: 400 rounds of 30 steps, 12,000 in all, with no early end.
            // Each round taps the paper and gives the first answer to the latest choice, if there
            // is one yet.
            for (int i = 0; i < 400; i++)
            {
                for (int step = 0; step < 30; step++) Session.Current.Stage.Step();
                page.Paper.Click();
                page.Blocks.OfType<PlotChoice>().LastOrDefault()?.Answers[0].Click();
            }
        },
        ["Trial"] = () => Map(2, 44, 151, (0, 0)),
        ["StoryNight"] = () => { Map(2, 1, 91, (0, 0)); UIManage.GI().ShowNight(null); Session.Current.Stage.Settle(); },
    };

    /// <summary>
    /// An empty text opens the faction window plainly; a key such as PlaceKey.Of(0, 1) is handed on
    /// to it as the place to send to.
    /// </summary>
    static void Faction(string send)
    {
        Map(2, 2, 451, (0, 1));
        ManageSave.GI().init();
        // The cities come from the open map, so Map must have run. The first one is skipped and
        // stays as it was: of five cities, four go to the faction.
        foreach (var city in ExploreManage.GI()!.getCityPosD()!.PosData.Keys.Skip(1))
            ManageSave.GI().AddCityAppertain(city, "秦天");
        foreach (string name in (string[])["林依凝", "凌霸", "樊铁匠", "田婶"]) ManageSave.GI().AddShiLiPD(name, "秦天");
        ShiLiMa.AFeiZhuShou();
        UIManage.GI().ShowShiLiGo(send);
        Session.Current.Stage.Settle();
    }
}
