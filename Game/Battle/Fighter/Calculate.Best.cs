namespace Varnok;

/// <summary>The two buttons that choose for the player: the best art books and the best gear of the bag.</summary>
public static partial class Calculate
{
    /// <summary>Learns the best books of the bag; answers how much stronger the person became.</summary>
    public static int UseBestWG(M_PData m_oPD)
    {
        var before = getFT(m_oPD);
        foreach (var book in BestBooks(m_oPD))
        {
            var goods = m_oPD.m_dicGoodsNum[book.n];
            if (BetterThan(book.n, m_oPD, () => goods.toED(book.n)!.Do(SWBPOneClickType.学习, new GoodsUse(m_oPD, goods, book.n, (int)goods.num))) is { } used)
                m_oPD.learnNewWG(isWG: false, used.lsName, -1, used.lsLV);
        }
        return getFT(m_oPD) - before;
    }

    /// <summary>The inner art that had better get its place back from what somebody reads; null for none.</summary>
    internal static PDWuGongData? BetterThan(string book, M_PData person, Action read)
    {
        var used = person.GetEquipWuGong4Bag(ManageExplains.GI().getExplainByName(book)?.type ?? "");
        int strength = getFT(person);
        read();
        return used?.Row is BR_NG && getFT(person) < strength && !TeachesFaster(book, used.lsName) ? used : null;
    }

    /// <summary>A new inner art may be weaker for a while than one that was practised long, and still be worth its place.</summary>
    static bool TeachesFaster(string book, string used)
    {
        var discipline = Discipline.Of(ManageExplains.GI().getExplainByName(book)!.type);
        return discipline.RateOf(ManageWuGong.GI().getBRByName(book)!) > discipline.RateOf(ManageWuGong.GI().getBRByName(used)!);
    }

    /// <summary>In a life of years an inner art is there to be practised, and not to strike with.</summary>
    static bool IsForYears(PDWuGongData art) => Manage.IsLife && art.Row is BR_NG;

    /// <summary>
    /// The best book for each kind of art that still has something to teach, unless a better art is at hand. What helps one's own
    /// side is a kind of its own: no spell strikes as hard as a good cover covers.
    /// </summary>
    internal static List<Test4ZB> BestBooks(M_PData person)
    {
        var arts = ManageWuGong.GI();
        var best = new OrderedDictionary<(string Type, bool IsStrike), Test4ZB>();
        foreach (var (name, book) in person.m_dicGoodsNum)
        {
            if (book.num < 1 || ManageExplains.GI().getExplainByName(name) is not { IsTooDeep: false } item || Books.IsMastered(person, name)) continue;
            var (value, kind) = (arts.getFT(name), (item.type, arts.IsStrike(name)));
            if (value == 0 || RivalOf(name, person) is { } used && (value < arts.getFT(used.lsName) || IsForYears(used) && TeachesFaster(used.lsName, name))) continue;
            if (best.TryGetValue(kind, out var other) && value <= other.addFT) continue;
            best[kind] = new Test4ZB(name, value, "", 1);
        }
        return [.. best.Values];
    }

    /// <summary>What somebody has at hand of the same kind as a book: what it would take the place of. None, while there is room beside it.</summary>
    internal static PDWuGongData? RivalOf(string book, M_PData person)
    {
        var arts = ManageWuGong.GI();
        if (ManageExplains.GI().getExplainByName(book)?.type is "武技" or "法术" && person.ArtsAtHand().Count < M_PData.SlotsAtHand) return null;
        return person.GetWuGong4Bag(ManageExplains.GI().getExplainByName(book)?.type ?? "")?
            .Where(art => art.isEquip && art.idx < M_PData.SlotsAtHand && arts.IsStrike(art.lsName) == arts.IsStrike(book))
            .MinBy(art => arts.getFT(art.lsName));
    }

    /// <summary>Wears the best piece of the bag for every slot, forged or bought; answers how much stronger the person became.</summary>
    public static int EquipBest(M_PData m_oPD)
    {
        var before = getFT(m_oPD);
        foreach (var (type, piece) in BestPieces(m_oPD)) m_oPD.AddPD_ED(type, piece.k, piece.lv);
        return getFT(m_oPD) - before;
    }

    /// <summary>
    /// The best piece for each slot that he may wear, tried among all the others: what is better alone may break up a set. What he
    /// wears stays until something beats it.
    /// </summary>
    internal static OrderedDictionary<string, Test4ZB> BestPieces(M_PData person)
    {
        // Only the slots differ between the tries, so the copy may share everything else.
        var model = person.clone();
        model.m_dicPDED = new(person.m_dicPDED);
        var best = new OrderedDictionary<string, Test4ZB>();
        int strongest = 0;
        while (TryAll()) { }
        return best;

        bool TryAll()
        {
            bool isStronger = false;
            foreach (var (key, piece) in person.m_dicGoodsNum.OrderByDescending(goods => person.getPDEDByName(goods.Key) != null))
            {
                if (piece.toED(key) is not { } kind || !kind.IsGear || kind.IsBeyond(person)) continue;
                var other = best.GetValueOrDefault(kind.type);
                if (other?.k == key) continue;
                model.AddPD_ED(kind.type, key, piece.lv);
                int strength = getBRD_ByPData(model, true).getFT();
                if (other != null && strength <= strongest) model.AddPD_ED(kind.type, other.k, other.lv);
                else (strongest, best[kind.type], isStronger) = (strength, new Test4ZB(kind.name, strength, key, piece.lv), true);
            }
            return isStronger;
        }
    }
}
