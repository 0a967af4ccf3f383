/*
 * Remembers the values of a character when it is built and, when told to, sends one push for each
 * kind of value that differs from the living person. It has to be built before the rules change
 * anything; the changes then go straight into the person, and nothing has to be reported to the
 * ledger. Plain numbers are compared as such, records by their JSON text. Telling doesn't renew
 * what is remembered, so a second call would repeat the same differences.
 */
namespace Varnok.Server;

/// <summary>
/// What somebody had before something happened. The game's own rules then change him as they like; whatever is different afterwards
/// he is told, once, and nothing else.
/// </summary>
sealed class Ledger
{
    /// <summary>
    /// These two references lead to the living person and his save, which go on changing; the
    /// dictionaries, numbers and texts below are fixed at the start.
    /// </summary>
    readonly Character who;
    readonly int account;
    readonly M_PData person;
    readonly SaveData save;
    readonly Dictionary<string, double> goods, wear;
    readonly Numbers numbers;
    readonly string talents, titles, elements;
    readonly Dictionary<string, string> others;

    /// <summary>What each push tells.</summary>
    sealed record Numbers(
        double Coins, double Points, double Body, double Cultivation, int Stance, int Brewing, int Forging, Dictionary<string, int> Gifts);

    /// <param name="who">Whom it is about.</param>
    /// <param name="known">Himself as his game knows him; without it, as he is now.</param>
    public Ledger(Character who, SaveData? known = null)
    {
        this.who = who;
        (account, person, save) = (who.Account, who.Playing.m_oPlayer!, who.Playing);
        // The other save only gives the side before. The person and save above stay his present
        // ones, so telling also covers what already differed between the two.
        known ??= save;
        var before = known.m_oPlayer!;
        // Turned into text at once: the records are changed in place, and a kept reference would
        // later only be compared with itself.
        others = known.m_dicPD_SD.ToDictionary(one => one.Key, one => Text(one.Value));
        goods = before.m_dicGoodsNum.ToDictionary(entry => entry.Key, entry => entry.Value.num);
        wear = WearOf(before);
        numbers = Read(before);
        (talents, titles, elements) = (Text(before.m_oTF_D), Text(before.m_oCH_D), Text(before.m_oWH_D));
    }

    /// <summary>
    /// Only forged goods are listed, under the same keys as in the bag.
    /// </summary>
    static Dictionary<string, double> WearOf(M_PData person) =>
        person.m_dicGoodsNum.Where(entry => entry.Value.IsForged).ToDictionary(entry => entry.Key, entry => entry.Value.NaiJiu);

    static string Text(object record) => G_Fun.getObToJosn(record);

    /// <summary>
    /// The four gifts have the same keys at each reading, so looking up the old value can't miss.
    /// Two readings must be compared value by value: each has a dictionary of its own, so as whole
    /// records they would differ even with equal numbers.
    /// </summary>
    static Numbers Read(M_PData person) => new(
        person.m_uTongQian, person.m_uXingDongLi, person.m_uBodyExp, person.m_uXiuZhenExp, person.m_uLiChang,
        person.m_oLS.ld_sld, person.m_oLS.lq_sld,
        new() { ["炼体"] = person.m_uB_ZhiZi, ["修真"] = person.m_uX_ZhiZi, ["炼丹"] = person.m_oLS.ld_zz, ["炼器"] = person.m_oLS.lq_zz });

    /// <summary>What has changed is said in words of its own: his game books goods without telling of them.</summary>
    public bool IsSaidElsewhere { get; set; }

    /// <summary>Tells him what is different now.</summary>
    public void Tell(Call call)
    {
        // Comes before any comparison, so that whatever it changes in him is told as well.
        Character.CountStones(person);
        if (!call.IsPlayed(who)) return; // a game that shows somebody else must not book it
        TellGoods(call);
        TellFamily(call);
        var now = Read(person);
        // A fall from 100 to 70 is told as now 70, add 0, sub 30; add and sub are never negative.
        if (now.Coins != numbers.Coins)
            call.Tell(account, ValueMessages.Coins, new()
            {
                now = now.Coins,
                add = Math.Max(0, now.Coins - numbers.Coins),
                sub = Math.Max(0, numbers.Coins - now.Coins)
            });
        // A rise is told with add 1 whatever its size: from 40 to 55 gives now 55, add 1. Only a
        // loss carries its amount.
        if (now.Points != numbers.Points)
        {
            who.HasRested &= who.Role != null; // his game knows them all now, unless they are those of somebody else
            call.Tell(account, ValueMessages.Points, new()
            {
                isSuc = true,
                now = now.Points,
                add = now.Points > numbers.Points ? 1 : 0,
                sub = Math.Max(0, numbers.Points - now.Points)
            });
        }
        // One push carries both differences, with their sign: a loss arrives as a negative number.
        if (now.Body != numbers.Body || now.Cultivation != numbers.Cultivation)
            call.Tell(account, ValueMessages.Experience,
                new() { add_b = now.Body - numbers.Body, add_x = now.Cultivation - numbers.Cultivation });
        if (now.Brewing != numbers.Brewing || now.Forging != numbers.Forging)
            call.Tell(account, ValueMessages.Crafts, new() { isSuc = true, ld_sld = now.Brewing, lq_sld = now.Forging });
        if (now.Stance != numbers.Stance)
            call.Tell(account, ValueMessages.Stance, new() { add_lc = now.Stance - numbers.Stance });
        foreach (var (gift, value) in now.Gifts)
            if (value != numbers.Gifts[gift])
                call.Tell(account, ValueMessages.Aptitude,
                    new() { n = gift, now = value, add = value - numbers.Gifts[gift] });
        if (Text(person.m_oTF_D) != talents) call.Tell(account, ValueMessages.Talents, new() { tf_d = person.m_oTF_D });
        if (Text(person.m_oCH_D) != titles) call.Tell(account, ValueMessages.Titles, new() { ch_d = person.m_oCH_D });
        if (Text(person.m_oWH_D) != elements)
            call.Tell(account, ValueMessages.Elements, new() { m_oWH = person.m_oWH_D });
    }

    void TellFamily(Call call)
    {
        // Somebody new has no text from before, so he counts as changed. One such newcomer is
        // enough to make isUnFlushMap false.
        var changed = save.m_dicPD_SD.Where(one => others.GetValueOrDefault(one.Key) != Text(one.Value)).Select(one => one.Value).ToList();
        if (changed.Count > 0)
            call.Tell(account, NewsMessages.People, new()
            {
                l_sd = changed,
                isUnFlushMap = changed.TrueForAll(one => others.ContainsKey(one.n))
            });
        foreach (string gone in others.Keys.Where(name => !save.m_dicPD_SD.ContainsKey(name)))
            call.Tell(account, NewsMessages.Gone, new() { n = gone });
    }

    void TellGoods(Call call)
    {
        // Goods that weren't there count from zero. An entry that has fallen to 0 but is still in
        // the bag is told here; the loop below takes only keys that are gone, so nothing is told
        // twice.
        foreach (var (key, entry) in person.m_dicGoodsNum)
            if (entry.num - goods.GetValueOrDefault(key) is not 0 and var change) Tell(call, key, change, entry);
        foreach (var (key, number) in goods)
            if (!person.m_dicGoodsNum.ContainsKey(key)) Tell(call, key, -number, null);
        // Only pieces that were there before and still are; a forged piece just gained brings its
        // whole record with its own push instead.
        var worn = WearOf(person).Where(piece => wear.TryGetValue(piece.Key, out double before) && before != piece.Value).ToList();
        if (worn.Count > 0)
            call.Tell(account, ValueMessages.Durability, new()
            {
                isSuc = true,
                list = worn.ConvertAll(piece => new WS_FreeLS_FlushNJ_One { n = piece.Key, nj = piece.Value })
            });
    }

    /// <summary>
    /// Without an entry the goods are gone: now is 0 and the level 1. A missing base name is taken
    /// from the key up to the first plus sign, so "剑+3" gives "剑".
    /// </summary>
    void Tell(Call call, string key, double change, GoodsInfoData? entry) => call.Tell(account, GoodsMessages.BagChanged, new()
    {
        name = key,
        baseN = entry?.baseN is { Length: > 0 } known ? known : key.Split('+')[0],
        add = Math.Max(0, change),
        sub = Math.Max(0, -change),
        now = entry?.num ?? 0,
        lv = entry?.lv ?? 1,
        gid = change > 0 && entry is { IsForged: true } ? Text(entry) : null,
        isShowC = !IsSaidElsewhere,
    });
}
