using Newtonsoft.Json.Linq;

namespace Varnok;

/// <summary>How people speak of those who live in the shared world, and what its shops are called.</summary>
public sealed class TownWords
{
    /// <summary>What is said about somebody, by how far he has come: {0} is his name, {1} he or she.</summary>
    public Dictionary<string, List<string>> 居民 = [];
    /// <summary>What one notices about a face.</summary>
    public List<string> 居民长相 = [];
    /// <summary>What guests in the hall say to their present, and when they stay for good.</summary>
    public List<string> 收礼 = [], 入伙 = [];
    /// <summary>What becomes of the stones that a beggar was given.</summary>
    public List<string> 施舍 = [];
    /// <summary>The signs over the shops, by the seller.</summary>
    public Dictionary<string, string> 铺名 = [];
    /// <summary>Where things come from that nobody sells.</summary>
    public Dictionary<string, string> 产地 = [];
    /// <summary>What lies in the shops that change by the day.</summary>
    public Dictionary<string, Dictionary<string, JToken>> 货架 = [];
    /// <summary>Why something can't be, in the words of the shared world.</summary>
    public Dictionary<string, string> 回绝 = [];
    /// <summary>What the postmaster says over his slate.</summary>
    public Dictionary<string, string> 石板 = [];

    /// <summary>What a newcomer does next, by what is still missing, and how.</summary>
    public Dictionary<string, NextThing> 下一件 = [];

    sealed class TownTable { public TownWords data = new(); }

    public static TownWords GI() => Session.Current.Town ??= Manage.getWords<TownTable>("100/config_texts.json").data;

    /// <summary>What is said about somebody: always the same about the same one, until he outgrows it.</summary>
    /// <param name="name">Who it is.</param>
    /// <param name="they">他 or 她.</param>
    /// <param name="experience">What he has cultivated.</param>
    /// <param name="beside">Who sits in the same hall.</param>
    /// <param name="isOfHouse">The player's brothers and elders are no newcomers.</param>
    /// <param name="called">What he is called, where several have one name.</param>
    /// <param name="isSmall">He hasn't lived long enough yet to have habits.</param>
    public string About(string name, string they, double experience, IReadOnlyList<string> beside, bool isOfHouse = false, string? called = null, bool isSmall = false)
    {
        string standing = isSmall ? "年幼" : XiuLianJingJie.GI().getD((int)experience, JJEnum.修真, isTo: true).JJ_Idx switch
        {
            < 2 when isOfHouse => "住熟",
            < 2 when ManageSave.IsAncestor => "新来",
            < 2 when beside.Contains(name) || TimeManage.GI().m_oD.m_uY <= 1 => "过客", // in its first year nobody has lived there for long
            < 4 => "住熟",
            4 => "元婴",
            5 => "化神",
            _ => "炼虚",
        };
        return string.Format(System.Globalization.CultureInfo.InvariantCulture, OwnOf(居民[standing], name, beside), called ?? name, they);
    }

    public string FaceOf(string name, IReadOnlyList<string> beside) => OwnOf(居民长相, name, beside);

    /// <summary>Of both the same would be told. Whoever comes to stay beside others should be like none of them: the next ones then keep their words when one leaves.</summary>
    public bool AreAlike(string one, string other) =>
        new[] { 居民["过客"], 居民["住熟"], 居民长相 }.Any(texts => G_Fun.OwnOf(texts, one) == G_Fun.OwnOf(texts, other));

    /// <summary>
    /// His own one. Two friends who look at each other don't read the same, and no two in a hall are alike: then it is the next one
    /// about one of them.
    /// </summary>
    static string OwnOf(List<string> texts, string name, IReadOnlyList<string> beside)
    {
        string viewer = ManagePerson.GI().m_oPlayerPD.KnownAs();
        HashSet<string> told = [];
        if (beside.Contains(name))
            foreach (string one in beside.TakeWhile(one => one != name)) told.Add(Next(one));
        return Next(name);

        string Next(string one)
        {
            string own = G_Fun.OwnOf(texts, one), viewers = string.CompareOrdinal(one, viewer) > 0 ? G_Fun.OwnOf(texts, viewer) : "";
            return texts.Skip(texts.IndexOf(own)).Concat(texts).FirstOrDefault(text => text != viewers && !told.Contains(text), own);
        }
    }

    /// <summary>The sign over a shop; without one, the seller's own name.</summary>
    public string ShopOf(string seller) => 铺名.GetValueOrDefault(seller, seller);

    /// <summary>Where somebody gets a thing that he needs; nothing where nobody knows.</summary>
    public string WhereToFind(string item)
    {
        var goods = ManageExplains.GI().getExplainByName(item);
        string away = ManageSave.IsAncestor ? "" : "上界";
        if (CounterFor(goods) is { } counter)
            return $"{counter}里{OnSale(DoneToday.GI().Left(goods!))}。" + (goods is { buyXY: > 0, type: "丹药", MatK: { } parts } ? $"那儿只收仙玉。自己也炼得出，要用{string.Join('、', parts)}。" : "");
        if (货架.FirstOrDefault(shop => shop.Value.ContainsKey(item)) is { Key: { } shop, Value: var shelf })
        {
            const int everyDay = 100;
            int left = Math.Max(0, (int)shelf[item]["r_num"]![0]! - DoneToday.GI().Of(DoneToday.Bought(item)));
            return $"{away}{shop.Split('-')[0]}的“{ShopOf(shop)}”里{((int)shelf[item]["chance"]! < everyDay ? "有时有卖" : OnSale(left))}。";
        }
        if (CounterFor(ManageExplains.GI().getExplainByName(item + "种子")) is { } seeds) return $"{seeds}里有种子，种得出来。";
        if (goods is { type: "食物", MatK: [var from, ..] }) return $"灶上做得出来，要用{from}。{WhereToFind(from)}";
        if (产地.TryGetValue(item, out string? origin)) return origin;
        if (goods is { type: "图纸" }) return $"{away}灭灯楼隔几天挂一张。";
        return FuBenD_Ma.GI().getD().Values.FirstOrDefault(journey => journey.rewardS?.Contains(item) == true) is { } journey
            ? $"{(journey.parent.Length > 0 ? away : "")}走一趟【{journey.name}】，兴许有。" : "";
    }

    /// <summary>Of some goods a shop has only a few a day for each customer.</summary>
    static string OnSale(int left) => left == 0 ? "明天又有卖" : "有卖";

    /// <summary>The shop that has it: one where the player lives, if there is any.</summary>
    string? CounterFor(explainsData? goods)
    {
        if (goods?.sellName?.Where(铺名.ContainsKey).MaxBy(IsHere) is not { } seller) return null;
        string realm = IsHere(seller) ? "" : ManageSave.IsAncestor ? "异界" : "上界";
        string whose = seller.StartsWith("三界商人", StringComparison.Ordinal) ? "三界铺的"
            : seller.StartsWith("神秘商人", StringComparison.Ordinal) ? "神秘商人的" : "";
        return realm + whose + ShopOf(seller);
    }

    /// <summary>The pavilion (青龙阁) is the other realm's; everybody else deals above.</summary>
    static bool IsHere(string seller) => seller.StartsWith("青龙", StringComparison.Ordinal) != ManageSave.IsAncestor;
}
