namespace Varnok;

/// <summary>Shows gains and losses of goods, on the next step.</summary>
public static class GoodsNews
{
    /// <summary>News of a server. Unless they say otherwise, the player's bag still has to change.</summary>
    public static void Receive(WS_FreeFlushGoods4GameRC news)
    {
        var gained = string.IsNullOrEmpty(news.gid) ? null : G_Fun.getObFromJosn<GoodsInfoData>(news.gid);
        var player = ManagePerson.GI().m_oPlayerPD;
        var lost = news.sub > 0 ? player?.m_dicGoodsNum.GetValueOrDefault(news.name) : null;
        if (!news.isUnAddSub && player != null)
        {
            if (news.add > 0) player.addGoods4Bag(news.name, news.add, lv: news.lv, gi: gained);
            if (lost != null) player.subGoods4Bags(news.name, news.sub);
        }
        IShowsPerson.FlushAll();
        if (Show(news, gained, lost) is { } told) UIManage.GI().TellBelow(() => Session.Current.Screen.Tell(told, LineKind.Gain));
    }

    /// <summary>News of a bag that has changed already.</summary>
    public static void Tell(WS_FreeFlushGoods4GameRC news, GoodsInfoData? gained, GoodsInfoData? lost) =>
        Loom.QueueOnMainThread(() => Show(news, gained, lost));

    /// <summary>Gives the sentence about a gain.</summary>
    static string? Show(WS_FreeFlushGoods4GameRC news, GoodsInfoData? gained, GoodsInfoData? lost)
    {
        if (!news.isShowC) return null;
        string? told = null;
        if (IsWorthAWord(news.add))
        {
            var text = "你获得了" + Counted(news.add, gained?.getLQD()?.name ?? ManageExplains.Called(news.name));
            UIManage.GI().TellGain(InItsColour(text));
            told = InItsColour(text + "。");
        }
        if (IsWorthAWord(news.sub))
            UIManage.GI().ShowCenterText("你失去了" + Counted(news.sub, lost?.getLQD()?.name ?? ManageExplains.Called(news.name)), false);
        return told;

        string InItsColour(string text) =>
            ManageExplains.GI().getExplainByName(news.baseN)?.showColor is { Length: > 0 } colour ? $"[{colour}]{text}[-]" : text;
    }

    /// <summary>A city yields a crumb of a stone at a time, and crumbs are swept away.</summary>
    static bool IsWorthAWord(double amount) => amount > 0 && G_Fun.Told(amount) != "0";

    /// <summary>Half a bun is half a bun, and not one half a bun; nor is a dish of beans (盐豆一碟) one dish of them more.</summary>
    static string Counted(double amount, string name) =>
        amount == 1 && name is ['半', '个', ..] or [.., '一', _] ? name : $"{G_Fun.ToldExactly(amount)}个{name}";
}

/// <summary>What a server tells about goods.</summary>
public static class GoodsMessages
{
    /// <summary>The player's bag has changed.</summary>
    public static readonly Push<WS_FreeFlushGoods4GameRC> BagChanged =
        new(WS_Enum.WS_FreeFlushGoods4Game, ManageWS4Normal.WS_FreeFlushGoods4Game);
}

/// <summary>Tells that goods came into a bag or left it.</summary>
public sealed class WS_FreeFlushGoods4GameRC
{
    /// <summary>Bag key.</summary>
    public string name = "";
    /// <summary>Count after the change.</summary>
    public double now;
    public double sub;
    public double add;
    public int lv;
    /// <summary>Show it to the player.</summary>
    public bool isShowC;
    /// <summary>The bag has changed already.</summary>
    public bool isUnAddSub;
    /// <summary>Catalogue name.</summary>
    public string baseN = "";
    /// <summary>JSON of a forged instance that was gained.</summary>
    public string? gid;
}

public static partial class ManageWS4Normal
{
    /// <summary>Goods came into the player's bag or left it.</summary>
    public static void WS_FreeFlushGoods4Game(WS_FreeFlushGoods4GameRC news) => GoodsNews.Receive(news);
}
