namespace Varnok;

public sealed partial class M_PData
{
    public int getID() => id;
    public void setID(int v) => id = v;
    public bool isPlayer() => m_bIsPlayer;
    public void setIsPlayer(bool b) => m_bIsPlayer = b;

    /// <summary>Gives a name without a surname of its own.</summary>
    public void setName(string s) => Name = fullName = s;

    /// <summary>The full name, by which everything else knows the person.</summary>
    public string getName()
    {
        if (string.IsNullOrEmpty(fullName)) flushFullName();
        return fullName;
    }

    /// <summary>The name under which others got to know him, if he goes by another one now.</summary>
    public string? m_sOldName;

    /// <summary>What people say of him, and how he looks, belongs to the one whom they got to know: a new name changes neither.</summary>
    public string KnownAs() => m_sOldName ?? getName();

    public void flushFullName() => fullName = SurName + Name;

    /// <summary>He or she.</summary>
    public string They => isFeMale ? "她" : "他";

    /// <summary>A copy that shares bag, arts and every sub-record.</summary>
    public M_PData clone() => (M_PData)MemberwiseClone();

    /// <summary>A copy that shares nothing.</summary>
    public M_PData DeepClone() => G_Fun.Copy(this);

    /// <summary>Takes over the crafting aptitudes of the table row.</summary>
    public void init()
    {
        if (m_oLS.ld_zz == 0) m_oLS.ld_zz = LD_ZZ;
        if (m_oLS.lq_zz == 0) m_oLS.lq_zz = LQ_ZZ;
    }

    /// <summary>Takes over the personality of the table row.</summary>
    public void initFromData()
    {
        if (!string.IsNullOrEmpty(m_sXG4Data)) m_oTF_D.m_sTF_XG = m_sXG4Data;
    }

    /// <summary>First set-up of a person that no save knows yet.</summary>
    public void init4UnSave()
    {
        if (m_dicPDED.Count > 0)
        {
            Spar = 1000;
            return;
        }
        initWG(false);
        initDW();
    }

    /// <summary>Neither wounded nor tired.</summary>
    public bool IsRested => m_uPD_NowHP == -1 && m_uPD_NowMP == -1;

    /// <summary>What a beaten player is left with; everybody else recovers.</summary>
    public const int LeastHP = 10;

    /// <summary>He can hardly stand any more: he fights nobody before he has rested.</summary>
    public bool IsWornOut => m_uPD_NowHP is >= 0 and <= LeastHP;

    /// <summary>Heals the person completely.</summary>
    public void flushHPMP() => m_uPD_NowHP = m_uPD_NowMP = -1;

    /// <summary>Gives back a part of life and spirit. Who is whole again stays so when his measure grows.</summary>
    public void Restore(int part)
    {
        var fighter = Calculate.getBRD_ByPData(this, true);
        m_uPD_NowHP = Restored(fighter.hp, fighter.max_hp);
        m_uPD_NowMP = Restored(fighter.mp, fighter.max_mp);

        int Restored(int now, int most) => now + most / part >= most ? -1 : now + most / part;
    }
}
