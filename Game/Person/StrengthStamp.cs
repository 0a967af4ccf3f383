namespace Varnok;

/// <summary>A number that changes with anything a person's strength depends on.
/// Persons are plain records that every rule writes to; comparing what counts needs nobody to announce a change.</summary>
readonly struct StrengthStamp
{
    public static ulong Of(M_PData person)
    {
        var stamp = 17UL;
        Mix(ref stamp, person.m_uBodyExp);
        Mix(ref stamp, person.m_uXiuZhenExp);
        Mix(ref stamp, person.m_fPD_FT_Rate);
        Mix(ref stamp, person.m_uJJ_Idx, person.m_uXinJing);
        MixPoints(ref stamp, person.m_oJD.m_oDicJD);
        MixPoints(ref stamp, person.m_oWH_D.m_oDic);
        MixArts(ref stamp, person);
        MixGear(ref stamp, person);
        MixTalentsAndSkills(ref stamp, person);
        return stamp | 1; // 0 means: never worked out
    }

    static void MixArts(ref ulong stamp, M_PData person)
    {
        foreach (var (name, _) in person.m_dicPD_WG) Mix(ref stamp, name);
        foreach (var (name, _) in person.m_dicPD_NG) Mix(ref stamp, name);
        foreach (var (_, arts) in person.m_dicPD_BagWG)
            foreach (var art in arts)
                if (art.idx != -1) Mix(ref stamp, art.lsLV, art.idx + ((int)art.id << 4));
    }

    static void MixGear(ref ulong stamp, M_PData person)
    {
        foreach (var (_, slot) in person.m_dicPDED)
        {
            if (slot.getGID(person) is not { } piece) continue;
            Mix(ref stamp, slot.lsName);
            Mix(ref stamp, piece.lv, piece.NaiJiu > 0 ? 1 : 0);
            Mix(ref stamp, piece.TZ_N);
            if (piece.addValue == null) continue;
            foreach (var value in piece.addValue) Mix(ref stamp, value, 0);
        }
    }

    static void MixTalentsAndSkills(ref ulong stamp, M_PData person)
    {
        foreach (var (_, talent) in person.m_oTF_D.learn_d.m_oIdxDic)
        {
            Mix(ref stamp, talent);
            if (person.m_oTF_D.learn_d.m_oHaveDic.TryGetValue(talent, out var own)) Mix(ref stamp, own.lv, 0);
        }
        foreach (var (name, skill) in person.m_oZM_SK.m_oDic)
        {
            Mix(ref stamp, name);
            Mix(ref stamp, skill.lv, 0);
        }
    }

    static void MixPoints(ref ulong stamp, OrderedDictionary<string, int> points)
    {
        foreach (var (name, value) in points)
        {
            Mix(ref stamp, name);
            Mix(ref stamp, value, 0);
        }
    }

    static void Mix(ref ulong stamp, double value) => Mix(ref stamp, BitConverter.DoubleToUInt64Bits(value));
    static void Mix(ref ulong stamp, int a, int b) => Mix(ref stamp, (ulong)(uint)a << 32 | (uint)b);
    static void Mix(ref ulong stamp, string? text) => Mix(ref stamp, (ulong)(text?.GetHashCode() ?? 0));

    static void Mix(ref ulong stamp, ulong value)
    {
        stamp = (stamp ^ value) * 0x9E3779B97F4A7C15;
        stamp ^= stamp >> 32;
    }
}
