namespace Varnok.Server;

/// <summary>One request while it is answered: who asks, and what he and others will hear besides the answer.</summary>
sealed class Call(Player player)
{
    readonly List<(int Account, WS_Msg News)> news = [];

    /// <summary>Who asks.</summary>
    public Player Player { get; } = player;

    public int Account => Player.Account;

    /// <summary>Tells the asker something; he hears it before the answer.</summary>
    public void Tell<TNews>(Push<TNews> push, TNews record) where TNews : class => Tell(Account, push, record);

    /// <summary>Tells somebody something, if he is here once the request has been kept.</summary>
    public void Tell<TNews>(int account, Push<TNews> push, TNews record) where TNews : class => Add(account, push, G_Fun.getObToJosn(record));

    /// <inheritdoc cref="Tell{TNews}(int, Push{TNews}, TNews)"/>
    public void Tell(int account, Sign sign) => Add(account, sign, "\"\"");

    /// <summary>What the asker hears before his answer.</summary>
    public IEnumerable<WS_Msg> Own => from one in news where one.Account == Account select one.News;

    public IEnumerable<(int Account, WS_Msg News)> Others => news.Where(one => one.Account != Account);

    void Add(int account, Push push, string record) => news.Add((account, new WS_Msg { tag = -1, eTag = push.Code, data = record }));
}
