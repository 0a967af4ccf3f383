namespace Varnok;

/// <summary>The words of the lamplighter, who keeps the auction house.</summary>
static class AuctionKeywords
{
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "free_竞拍", "what is on sale at the auction house", call => call.Then(PM_Ma.JingPai) },
            { "free_pm_出售", "puts goods of the player up for auction", call =>
                {
                    if (!call.IsInVain()) call.Then(PM_Ma.Sell); // nobody pays a fee for a shelf before which nobody stands
                } },
            { "free_关于我", "the lots that the player watches", call => call.Then(PM_Ma.GuanZhuWin) },
        },
        InVain = new() { ["free_pm_出售"] = _ => KV.GI().Server.IsWhole ? null : "这一界没人买" }, // those who were born here never bid
    };
}
