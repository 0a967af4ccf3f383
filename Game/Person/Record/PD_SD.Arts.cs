namespace Varnok;

public sealed partial class PD_SD
{
    const int MainInner = 10, HeartMethod = 11;

    /// <summary>An art that he knows becomes a level better, wherever it stands.</summary>
    public void Raise(PDWuGongData art, int highest)
    {
        art.lsLV = Math.Min(highest, art.lsLV + 1);
        Replace(art.lsName, art);
    }

    /// <summary>An art that he knows, whether he uses it or not.</summary>
    public PDWuGongData? Known(string art) => m_dicWG.Values.FirstOrDefault(known => known.lsName == art) ?? m_dicNameWG.GetValueOrDefault(art);

    /// <summary>Wherever he uses one art he uses another from now on, or the same as well as he knows it now.</summary>
    /// <returns>Did he use it at all?</returns>
    public bool Replace(string art, PDWuGongData by)
    {
        bool isUsed = false;
        string Now(string used)
        {
            if (PDWuGongData.Parse(used, -1).lsName != art) return used;
            isUsed = true;
            return $"{by.lsName}-{by.lsLV}";
        }
        (wg1, wg2, ng1, ng2) = (Now(wg1), Now(wg2), Now(ng1), Now(ng2));
        if (m_dicNameWG.ContainsKey(by.lsName)) m_dicNameWG[by.lsName] = by;
        if (m_dicWG.FirstOrDefault(known => known.Value.lsName == by.lsName).Key is { } type) m_dicWG[type] = by;
        return isUsed;
    }

    /// <summary>
    /// Has him use an art that he has just learned, where there is room for it: nothing, or only a basic art. What he was given he uses in
    /// any case.
    /// </summary>
    public void TakeUp(string art, bool isPresent = false)
    {
        (string Used, int Slot)[] places = ManageExplains.GI().getExplainByName(art)?.type switch
        {
            "武技" => [(wg1, 0), (wg2, 1)],
            "法术" => [(wg2, 1), (wg1, 0)],
            "内功" => [(ng1, MainInner)],
            "心法" => [(ng2, HeartMethod)],
            _ => [],
        };
        int free = Array.FindIndex(places, place => place.Used.Length == 0 || Books.IsBasic(PDWuGongData.Parse(place.Used, -1).lsName));
        if (free >= 0 || isPresent) UseArt(art, places[Math.Max(0, free)].Slot);
    }

    internal const string NoUseForSpareSlots = "同伴只用得上前两格。";

    /// <summary>
    /// Has him use an art that he knows. From the other outer slot it changes places with the one that was here.
    /// </summary>
    /// <param name="art">The art.</param>
    /// <param name="slot">0 and 1 for the outer arts, 10 for the main inner one, 11 for the heart method.</param>
    public Refusal? UseArt(string art, int slot)
    {
        string unknown = $"{They}还不会这门功法。";
        if (slot is 2 or 3) return NoUseForSpareSlots;
        if (Known(art) is not { } chosen) return unknown;
        if (ManageWuGong.GI().getBRByName(art) is BR_NG != slot >= MainInner) return unknown;
        foreach (var known in m_dicWG.Values) m_dicNameWG.TryAdd(known.lsName, known); // what he no longer uses he still knows
        string text = $"{art}-{chosen.lsLV}";
        switch (slot)
        {
            case 0: (wg1, wg2) = (text, IsThis(wg2) ? wg1 : wg2); break;
            case 1: (wg1, wg2) = (IsThis(wg1) ? wg2 : wg1, text); break;
            case MainInner: ng1 = text; break;
            case HeartMethod: ng2 = text; break;
            default: return unknown;
        }
        if (ManageExplains.GI().getExplainByName(art) is { } book) m_dicWG[book.type] = chosen;
        return null;

        bool IsThis(string used) => PDWuGongData.Parse(used, -1).lsName == art;
    }
}
