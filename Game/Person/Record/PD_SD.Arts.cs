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

    /// <summary>Has him use an art that he has just learned, if nothing but a basic one is in its way.</summary>
    public void TakeUp(string art)
    {
        int kind = ManageExplains.ArtTypes.IndexOf(ManageExplains.GI().getExplainByName(art)?.type ?? "");
        if (kind < 0) return;
        var (used, slot) = new[] { (wg1, 0), (wg2, 1), (ng1, MainInner), (ng2, HeartMethod) }[kind];
        if (string.IsNullOrEmpty(used) || Books.IsBasic(PDWuGongData.Parse(used, -1).lsName)) UseArt(art, slot);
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
