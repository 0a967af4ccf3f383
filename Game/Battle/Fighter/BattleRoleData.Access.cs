namespace Varnok;

public sealed partial class BattleRoleData
{
    /// <summary>Makes the actions of the fighter's arts.</summary>
    public void init()
    {
        m_oBRDA = new BattleRoleData_A(this);
        m_oBRDA.init();
    }

    /// <summary>Takes over the arts that a person has in use.</summary>
    public BattleRoleData setWG(M_PData _data)
    {
        foreach (var (art, _) in _data.m_dicPD_WG)
        {
            if (_data.getWGData(art) is { } known) m_dicPD_WG[art] = known;
            else G_Fun.Print("setWG null");
        }
        foreach (var (art, _) in _data.m_dicPD_NG)
            if (_data.getWGData(art) is { } known) m_dicPD_NG[art] = known;
        return this;
    }

    /// <summary>Strength of the fighter, worked out when it is first asked for.</summary>
    public int getFT()
    {
        if (uFT == 0) setFT(Calculate.getBattleFT(this));
        return uFT;
    }

    public void setFT(int v) => uFT = v == 0 ? 1 : v;

    public void setBRDSpeed(float f) => m_fSpeed = f;
    public int getSpeed4Show() => (int)(m_fSpeed * 10000);

    /// <summary>Names the fighter within one battle.</summary>
    public string getD_Name() => name + (m_bIsLeft ? "_l_" : "_r_") + m_uIdx;

    /// <summary>The fighter's value of an element, at least 1.</summary>
    public int GetWH(string s) => m_oPD_WH.m_oDic.TryGetValue(s, out var value) && value != 0 ? value : 1;

    public bool getIsDead() => hp == 0 || isDead;

    public int GetHP() => hp;
    public int GetMP() => mp;
    public int GetMax_HP() => max_hp;
    public int GetMax_MP() => max_mp;
    public int GetAtk() => body_atk;
    public int GetDef() => body_def;
    public string GetName() => name;
    public bool GetIsLeft() => m_bIsLeft;
    public int GetIdx() => m_uIdx;
    public float GetSpeed() => m_fSpeed;
    public int getProtectRate() => m_uProtectRate;
    public int getBaoJiRate() => m_uBaoJiRate;
    public int getMoFaBaoJi() => m_uMoFaBaoJiRate;
    public BattleRoleData_A? getAction() => m_oBRDA;
}
