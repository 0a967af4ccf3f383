namespace Varnok;

public sealed partial class PD_SD
{
    const int MainInner = 10, HeartMethod = 11;

    /// <summary>An art that he knows becomes a level better, wherever it stands.</summary>
    public void Raise(PDWuGongData art, int highest)
    {
        string Better(string used) =>
            PDWuGongData.Parse(used, -1).lsName == art.lsName ? $"{art.lsName}-{art.lsLV}" : used;
        art.lsLV = Math.Min(highest, art.lsLV + 1);
        (wg1, wg2, ng1, ng2) = (Better(wg1), Better(wg2), Better(ng1), Better(ng2));
    }

    /// <summary>
    /// Has him use an art that he knows. From the other outer slot it changes places with the one that was here.
    /// </summary>
    /// <param name="art">The art.</param>
    /// <param name="slot">0 and 1 for the outer arts, 10 for the main inner one, 11 for the heart method.</param>
    public Refusal? UseArt(string art, int slot)
    {
        const string unknown = "他还不会这门功法。";
        if (slot is 2 or 3) return "同伴只用得上前两格。";
        if ((m_dicNameWG.GetValueOrDefault(art) ?? m_dicWG.Values.FirstOrDefault(known => known.lsName == art)) is not { } chosen) return unknown;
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
