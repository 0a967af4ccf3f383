namespace Varnok;

/// <summary>Strength (战斗力 FT) of a person, remembered as long as nothing it depends on changes.</summary>
public sealed partial class M_PData
{
    ulong strengthStamp;
    int strength;

    /// <summary>Strength with arts and gear. The one number by which the game compares people.</summary>
    internal int Strength()
    {
        var stamp = StrengthStamp.Of(this);
        if (stamp == strengthStamp) return strength;
        strength = Calculate.getBRD_ByPData(this, true).getFT();
        strengthStamp = stamp;
        return strength;
    }

    /// <summary>Strength of body and spirit alone, without arts and gear.</summary>
    public int getBaseFT() => uFT = Calculate.getBattleFT(this);
    public void updataFT() => getBaseFT();

    public int getSumFT(bool isReForceCal) => m_uSumFT = Calculate.getFT(this);

    /// <summary>Strength of the person and of everybody in the party.</summary>
    public int getTeamFT()
    {
        var sum = getSumFT(true);
        foreach (var (_, companion) in m_dicPD_DW)
            if (companion.getPD() is { } person) sum += Calculate.getFT(person);
        return sum;
    }
}
