namespace Varnok.Server;

/// <summary>Trade as a whole: how dear jade is, and who gets a part of what others pay.</summary>
sealed class LifeEconomy : LifeRoom
{
    public const string Auctions = "拍卖", Jade = "仙玉", Children = "子嗣";
    const int Week = 7, MostADay = 100, JadeForOneStone = 2;
    const double Cheapest = 0.8, Dearest = 1.2;
    const string Taken = "分红";

    public LifeEconomy(Rules rules, Answers answers) : base(rules, answers)
    {
        On(DeedMessages.Economy, Tell);
        On(DeedMessages.TakeShare, Take);
        On(MarketMessages.JadeRate, _ => new() { xy_rate = JadeRate });
    }

    int Today => Rules.Clock.Today;

    /// <summary>Yesterday's jade measured by the last week's: dear when many wanted it.</summary>
    public double JadeRate => Math.Clamp(Compared("jade"), Cheapest, Dearest);

    /// <summary>A young world is measured by the days since somebody first traded there.</summary>
    double Compared(string what)
    {
        var days = Data.All(
            $"SELECT day, stones, jade FROM turnover WHERE day < {Today} AND day >= {Today - Week}",
            row => (Day: row.GetInt32(0), Value: row.GetDouble(what == "jade" ? 2 : 1)));
        double mean = days.Sum(day => day.Value) / Math.Clamp(Today - Data.Number($"SELECT min(day) FROM turnover"), 1, Week);
        return mean == 0 ? 1 : days.Find(day => day.Day == Today - 1).Value / mean;
    }

    /// <summary>Somebody spent jade, and gets some stones for it.</summary>
    public void SpentJade(Character who, int jade)
    {
        Data.Change($"INSERT INTO turnover (day, jade) VALUES ({Today}, {jade}) ON CONFLICT DO UPDATE SET jade = jade + {jade}");
        Put(who, Jade, (double)jade / JadeForOneStone);
    }

    /// <summary>Gives the asker jade, or takes it; it belongs to his account.</summary>
    public void GiveJade(Call call, int jade)
    {
        if (Data.Change($"UPDATE account SET jade = jade + {jade} WHERE id = {call.Account} AND jade + {jade} >= 0") == 0)
            throw new Refused("仙玉不足");
        call.Tell(call.Account, ValueMessages.Jade, new() { xy_num = Data.Number($"SELECT jade FROM account WHERE id = {call.Account}") });
    }

    /// <summary>An auction is over. Its fees belong to everybody who traded that day.</summary>
    public void Traded(double stones, double fees, params ReadOnlySpan<int> traders)
    {
        Data.Change(
            $"INSERT INTO turnover (day, stones, fees) VALUES ({Today}, {stones}, {fees}) ON CONFLICT DO UPDATE SET stones = stones + {stones}, fees = fees + {fees}");
        foreach (int who in traders) Data.Change($"INSERT OR IGNORE INTO trader (day, c) VALUES ({Today}, {who})");
    }

    /// <summary>Stones wait for somebody until he fetches them.</summary>
    public void Put(Character who, string kind, double stones) =>
        Data.Change(
            $"INSERT INTO share (c, kind, open) VALUES ({who.Id}, {kind}, {stones}) ON CONFLICT DO UPDATE SET open = open + {stones}");

    public double Waiting(Character who, string kind) =>
        Data.All($"SELECT open FROM share WHERE c = {who.Id} AND kind = {kind}", row => row.GetDouble(0)).FirstOrDefault();

    /// <summary>Half of the fees of every day that is over goes to those who traded then.</summary>
    void ShareFees()
    {
        foreach (var (day, fees) in Data.All(
                $"SELECT day, fees FROM turnover WHERE day < {Today} AND shared = 0", row => (row.GetInt32(0), row.GetDouble(1))))
        {
            double each = fees / 2 / Math.Max(1, Traders(day));
            if (each > 0)
                Data.Change(
                    $"INSERT INTO share (c, kind, open) SELECT c, {Auctions}, {each} FROM trader WHERE day = {day} ON CONFLICT DO UPDATE SET open = open + {each}");
            Data.Change($"UPDATE turnover SET shared = 1 WHERE day = {day}");
        }
    }

    int Traders(int day) => Data.Number($"SELECT count(*) FROM trader WHERE day = {day}");

    WS_EC_GetInfoRC Tell(Deed deed)
    {
        ShareFees();
        int fees = (int)Waiting(deed.Me, Auctions), jade = (int)Waiting(deed.Me, Jade);
        return new()
        {
            jj_zhishu = 100 * Compared("stones"),
            pm_pd_count = Traders(Today - 1),
            un_get_pm_ls = fees,
            pm_ls = Math.Min(fees, MostADay - Rules.Limits.Today(deed.Me, Taken)),
            un_get_xy_ls = jade,
            xy_ls = jade,
        };
    }

    WS_NormalRC Take(Deed deed, WS_EC_GetLS_C ask)
    {
        if (ask.type is not (Auctions or Jade)) throw Rules.Words.No("没有份");
        ShareFees();
        int stones = (int)Waiting(deed.Me, ask.type);
        if (ask.type == Auctions) stones = Math.Min(stones, MostADay - Rules.Limits.Today(deed.Me, Taken));
        if (stones <= 0) throw Rules.Words.No(ask.type == Auctions && Rules.Limits.Today(deed.Me, Taken) > 0 ? "已领过" : "没有份");
        if (ask.type == Auctions) Rules.Limits.Use(deed.Me, Taken, stones);
        Put(deed.Me, ask.type, -stones);
        deed.Gain(stones);
        return new();
    }
}
