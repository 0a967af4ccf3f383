namespace Varnok;

/// <summary>What companions, spouses and children are given: they wear gear and learn arts themselves.</summary>
public static class Gifts
{
    /// <summary>
    /// Gives one of the player's things away. What somebody wore there comes back; the art he had before is lost.
    /// </summary>
    public static Refusal? Give(M_PData player, PD_SD to, string key, int count)
    {
        if (WhyNot(player, to, key) is { } reason) return reason;
        var goods = player.m_dicGoodsNum[key];
        var item = goods.toED(key)!;
        if (item.IsGear) Dress(player, to, key, item.type, goods);
        else if (item.type == explainsData.Pieces) Practise(player, to, key, to.Known(item.ArtName)!, (int)Math.Min(count, goods.num));
        else
        {
            Teach(to, item);
            player.subGoods4Bags(key, 1);
        }
        return null;
    }

    /// <summary>Why somebody doesn't take one of the player's things; null when he does.</summary>
    public static Refusal? WhyNot(M_PData player, PD_SD to, string key)
    {
        if (!player.m_dicGoodsNum.TryGetValue(key, out var goods) || goods.num < 1 || goods.toED(key) is not { } item) return Refusal.NotOwned;
        if (goods.num < 2 && player.getPDEDByName(key) != null) return Refusal.InUse;
        if (item.IsGear) return item.WhyTooEarly(player) is { } early ? early : null; // whoever goes with him stands where he stands
        if (!item.IsOfArt) return "这件东西送不出手。";
        if (item.IsTooDeep) return $"{to.They}翻了两页，合上，还给你了。太深。";
        if (to.Known(item.ArtName) is { } known) return Books.PiecesFor(known) == 0 ? Books.AtPeak : null;
        return item.IsBook ? null : $"{to.They}还不会这门功法。";
    }

    static void Dress(M_PData player, PD_SD to, string key, string slot, GoodsInfoData piece)
    {
        var before = to.m_dicGoods.GetValueOrDefault(slot);
        var given = piece.Clone();
        (given.num, given.Name, given.baseN) = (1, key, piece.IsForged ? piece.baseN : piece.GetN(key));
        player.subGoods4Bags(key, 1);
        to.m_dicGoods[slot] = given;
        if (before != null) GiveBack(player, before);
    }

    /// <summary>A piece that somebody wore lies in the player's bag again.</summary>
    public static void GiveBack(M_PData player, GoodsInfoData piece)
    {
        if (piece.IsForged) player.addGoods4Bag(piece.gi_id!, 1, gi: piece);
        else player.addGoods4Bag(piece.GetN(piece.Name), 1, piece.lv);
    }

    /// <summary>A new art takes the place of the one of its type; a book of an art that he knows brings him on.</summary>
    static void Teach(PD_SD to, explainsData book)
    {
        if (to.Known(book.name) is { } known)
        {
            BringOn(to, known, Books.Practice);
            return;
        }
        var art = new PDWuGongData(book.name, 1, -1, -1);
        if (to.m_dicWG.GetValueOrDefault(book.type) is { } before && to.Replace(before.lsName, art)) to.m_dicWG[book.type] = art;
        else
        {
            to.m_dicNameWG[book.name] = art;
            to.TakeUp(book.name, isPresent: true);
        }
    }

    public static string AskAboutGear(string? they) => $"你确定要赠送{they}该装备么？赠送将返回{they}现有的该部位装备。";

    /// <summary>What somebody does with one of the player's things, told before he has it.</summary>
    public static string ThanksFor(string key, string person) => ManagePerson.GI().m_oPlayerPD.m_dicGoodsNum.GetValueOrDefault(key)?.toED(key) switch
    {
        { IsOfArt: true } item when !item.IsBook || ManageSave.GI().getPD_SD(person)?.Known(item.name) != null => $"{item.name}经验增加了",
        { IsBook: true } book => $"{person}学会了{book.name}",
        _ => person + "收下了。",
    };

    /// <summary>The art that a companion no longer knows once he has learned from a book; null when he loses none.</summary>
    public static string? DisplacedBy(explainsData book, string companion) =>
        ManageSave.GI().getPD_SD(companion) is { } person && person.Known(book.name) == null
            && person.m_dicWG.GetValueOrDefault(book.type)?.lsName is { } art
            && !Books.IsBasic(art) && !person.m_dicNameWG.ContainsKey(art) ? art : null;

    static void Practise(M_PData player, PD_SD to, string pieces, PDWuGongData art, int count)
    {
        count = Math.Min(count, Books.PiecesFor(art)); // the others stay his
        player.subGoods4Bags(pieces, count);
        BringOn(to, art, Books.WorthOf(count));
    }

    static void BringOn(PD_SD person, PDWuGongData art, int practice)
    {
        art.Practise(practice);
        person.Replace(art.lsName, art);
    }
}
