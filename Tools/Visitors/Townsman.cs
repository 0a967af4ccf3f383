namespace Varnok.Tools;

/// <summary>
/// Somebody who lives above and does one thing after the other: he walks, buys, sells, bids, fights and talks.
/// </summary>
sealed class Townsman(Visitor visitor, string name) : IDisposable
{
    public const string Stones = "灵石", Wares = "隔夜露"; // the house itself never sells these
    const string Mender = "一阶补天石", Seller = "炼丹童子", Tale = "40";

    readonly Random whim = new(name.GetHashCode(StringComparison.Ordinal));
    readonly Queue<PaiMaiMsgC> seen = [];
    readonly Fencer fencer = new(visitor); // whatever comes to him, he fights
    int lastLine, world;
    bool isAway, hasMender;

    public string Name { get; } = name;

    /// <summary>How often he was answered, in fights as well.</summary>
    public int Answers => visitor.Answers;

    /// <summary>One request, out of a hundred and twenty that fill a minute.</summary>
    public Task Act() => whim.Next(120) switch
    {
        0 => visitor.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "今天没事，就是来坐坐。" }),
        1 => visitor.Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.QieCuo }),
        < 14 => Walk(),
        < 34 => Trade(),
        < 54 => Bid(),
        _ => LookAround(),
    };

    public void Dispose() => visitor.Dispose();

    /// <summary>Into a tale, and out again. At home there is a bowl to be picked up.</summary>
    Task Walk()
    {
        if (whim.Next(4) > 0 && !isAway) return visitor.Ask(NodeMessages.Run, new() { id = "10006", f_id = "10009" });
        isAway = !isAway;
        return isAway
            ? visitor.Ask(DungeonMessages.Enter, new() { fb_id = Tale })
            : visitor.Ask(DungeonMessages.Leave, new());
    }

    async Task Trade()
    {
        var deal = new WS_FreeBuyGoods4GameC
        {
            name = Mender,
            num = 1,
            e = hasMender ? SWBPOneClickType.出售 : SWBPOneClickType.购买,
            m_oType = MarketTypeE.LingShi,
            tagN = Seller,
        };
        if ((await visitor.Ask(MarketMessages.Deal, deal).ConfigureAwait(false)).isSuc) hasMender = !hasMender;
    }

    async Task Bid()
    {
        if (whim.Next(20) == 0) await visitor.Ask(AuctionMessages.Sell, new() { n = Wares, num = 1, ls = whim.Next(1, 20) }).ConfigureAwait(false);
        else if (seen.TryDequeue(out var lot))
            await visitor.Ask(AuctionMessages.Bid, new() { pm_id = lot.pm_id, m = AuctionRules.NextBid(lot.pm_c.max_m, hasBids: true) }).ConfigureAwait(false);
        else foreach (var offer in (await visitor.Ask(AuctionMessages.OfName, new() { n = Wares, page = whim.Next(1, 20) }).ConfigureAwait(false)).list) seen.Enqueue(offer);
    }

    /// <summary>What a game asks by itself: whether he has grown, and what the others say.</summary>
    async Task LookAround()
    {
        if (HasNews())
        {
            var lines = (await visitor.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.World, startNum = lastLine }).ConfigureAwait(false)).list_h;
            if (lines.Count > 0) lastLine = lines[^1].c_id;
        }
        else if (whim.Next(4) == 0) world = (await visitor.Ask(ChatMessages.Unread, new() { w = lastLine, startNum = world }).ConfigureAwait(false)).startNum;
        else await visitor.Ask(WorldMessages.Base, new()).ConfigureAwait(false);
    }

    bool HasNews()
    {
        bool hasNews = false;
        while (visitor.Heard.TryDequeue(out var told)) hasNews |= told.eTag == WS_Enum.WS_FreeFlushChatMode;
        return hasNews;
    }
}
