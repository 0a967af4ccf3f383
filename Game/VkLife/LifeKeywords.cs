/*
 * Ties the keywords of cards and of the activity menu to the methods that carry them out. A row
 * holds a keyword, a description and a handler, which mostly calls the main screen through Screen.
 */
namespace Varnok;

/// <summary>The words of the yearly life: the alchemy card, and the places of its activity menu.</summary>
static class LifeKeywords
{
    /// <summary>
    /// For 炼金开始 the card's post data is the recipe: InVain hands it to WhyNoFire, or gives null
    /// when it is no string, where the answer itself would pass on an empty name.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "炼金开始", "brews what the card is about", call => Screen?.WS_VK_GenFun(call.Card.getPostD() as string ?? "") },
            { "炼金_前往灵池", "opens the spirit pool", _ => UIManage.GI().ShowLingChiWin(SimpleSelWin.getTop(), isShowBtns: false) },
        },
        InVain = new() { ["炼金开始"] = card => card.getPostD() is string recipe ? MainBaseWin.WhyNoFire(recipe) : null },
        Activities = new()
        {
            { "修真", "a year of cultivation", name => Screen?.Practise(name) },
            { "炼体", "a year of body tempering", name => Screen?.Practise(name) },
            { "渡劫", "the next tribulation", name => Screen?.Practise(name) },
            { "照旧", "both, the way they were done last", _ => Screen?.PractiseAsBefore() },
            { "杂货铺", "a market for goods", name => Screen?.ShowBuyMarket(name) },
            { "拍卖大会", "the auction", name => Screen?.ShowPMH(name) },
            { "酒馆", "drinks, and what happens over them", name => Screen?.ShowJiuGuan(name) },
            { "医馆", "the doctor", name => Screen?.ShowYiGuan(name) },
            { "宗门大比", "the contest of the sect", name => Screen?.ShowZM_Rank(name) },
            { "典当铺", "the pawnshop", _ => Screen?.ShowPawnshop() },
        },
    };

    /// <summary>
    /// Looked up at each call, as the table is built only once; while it is null, the handlers' ?.
    /// skips the call.
    /// </summary>
    static MainBaseWin? Screen => MainBaseWin.GI();
}
