using System.Runtime.CompilerServices;

namespace Varnok;

/// <summary>A number that changes with anything a person's strength depends on. Persons are plain records that every
/// rule writes to; looking at what counts is cheap, and needs nobody to announce a change.</summary>
static class StrengthStamp
{
    public static ulong Of(M_PData person)
    {
        var stamp = 17UL;
        Mix(ref stamp, BitConverter.DoubleToUInt64Bits(person.m_uBodyExp));
        Mix(ref stamp, BitConverter.DoubleToUInt64Bits(person.m_uXiuZhenExp));
        Mix(ref stamp, person.m_uJJ_Idx, person.m_uXinJing);
        Mix(ref stamp, BitConverter.SingleToInt32Bits(person.m_fPD_FT_Rate),
            person.m_dicPD_WG.Count << 8 | person.m_dicPD_NG.Count);
        MixPoints(ref stamp, person.m_oJD.m_oDicJD);
        MixPoints(ref stamp, person.m_oWH_D.m_oDic);
        MixArts(ref stamp, person);
        MixGear(ref stamp, person);
        MixTalents(ref stamp, person.m_oTF_D.learn_d);
        var skills = person.m_oZM_SK.m_oDic;
        for (var i = 0; i < skills.Count; i++) Mix(ref stamp, IdentityOf(skills.GetAt(i).Value), skills.GetAt(i).Value.lv);
        return stamp | 1; // 0 means: never worked out
    }

    // Ordered dictionaries are read by position here: that takes a third of the time of walking them.

    static void MixArts(ref ulong stamp, M_PData person)
    {
        var types = person.m_dicPD_BagWG;
        for (var i = 0; i < types.Count; i++)
            foreach (var art in types.GetAt(i).Value)
                if (art.idx != -1) Mix(ref stamp, IdentityOf(art) + art.idx, art.lsLV);
    }

    static void MixGear(ref ulong stamp, M_PData person)
    {
        var slots = person.m_dicPDED;
        for (var i = 0; i < slots.Count; i++)
        {
            if (slots.GetAt(i).Value.getGID(person) is not { } piece) continue;
            Mix(ref stamp, IdentityOf(piece) + IdentityOf(piece.addValue), piece.NaiJiu > 0 ? piece.lv : -piece.lv);
        }
    }

    static void MixTalents(ref ulong stamp, LearnSkill talents)
    {
        for (var i = 0; i < talents.m_oIdxDic.Count; i++)
            if (talents.m_oHaveDic.TryGetValue(talents.m_oIdxDic.GetAt(i).Value, out var own))
                Mix(ref stamp, IdentityOf(own), own.lv);
    }

    /// <summary>Elements and attributes all begin with another character.</summary>
    static void MixPoints(ref ulong stamp, OrderedDictionary<string, int> points)
    {
        for (var i = 0; i < points.Count; i++)
        {
            var (name, value) = points.GetAt(i);
            Mix(ref stamp, name.Length == 0 ? 0 : name[0], value);
        }
    }

    static int IdentityOf(object? record) => RuntimeHelpers.GetHashCode(record);

    static void Mix(ref ulong stamp, int a, int b) => Mix(ref stamp, (ulong)(uint)a << 32 | (uint)b);

    static void Mix(ref ulong stamp, ulong value)
    {
        stamp = (stamp ^ value) * 0x9E3779B97F4A7C15;
        stamp ^= stamp >> 32;
    }
}
