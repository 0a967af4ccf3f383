namespace Varnok;

public sealed partial class BattleRoleData
{
    /// <summary>Adds what another record holds: the bonus of an art, for example.</summary>
    public void addBRD(BattleRoleData? to)
    {
        if (to != null) AddScaled(to, 1);
    }

    /// <summary>A new record with the values times a factor; chances and spirit sense stay as they are.</summary>
    public static BattleRoleData operator *(BattleRoleData from, float rate)
    {
        var scaled = new BattleRoleData();
        scaled.AddScaled(from, rate);
        scaled.max_hp = Scale(from.max_hp, rate);
        scaled.max_mp = Scale(from.max_mp, rate);
        scaled.m_uXinJing = Scale(from.m_uXinJing, rate);
        return scaled;
    }

    /// <summary>Adds a record times a factor, without making the product first: every strength needs this.</summary>
    internal void AddScaled(BattleRoleData from, float rate)
    {
        max_hp = hp += Scale(from.hp, rate);
        max_mp = mp += Scale(from.mp, rate);
        body_atk += Scale(from.body_atk, rate);
        body_def += Scale(from.body_def, rate);
        mofa_atk += Scale(from.mofa_atk, rate);
        mofa_def += Scale(from.mofa_def, rate);
        per_hp_add += Scale(from.per_hp_add, rate);
        per_mp_add += Scale(from.per_mp_add, rate);
        m_uBaoJiAddRate += from.m_uBaoJiAddRate;
        m_uMofaBaoJiAddRate += from.m_uMofaBaoJiAddRate;
        m_uBaoJiRate += from.m_uBaoJiRate;
        m_uMoFaBaoJiRate += from.m_uMoFaBaoJiRate;
        m_uProtectRate += from.m_uProtectRate;
        ShenShiQD += from.ShenShiQD;
        ShenShiQD_FY += from.ShenShiQD_FY;
        m_fSpeed += from.m_fSpeed * rate;
        uFT = 0;
    }

    static int Scale(int value, float rate) => rate == 1 ? value : (int)MathF.Round(value * rate);

    /// <summary>Back to nobody.</summary>
    public void Clear()
    {
        hp = max_hp = mp = max_mp = body_atk = body_def = mofa_atk = mofa_def = m_uID = uFT = 0;
        m_fSpeed = 0;
        name = "";
    }

    public BattleRoleData clone() => (BattleRoleData)MemberwiseClone();

    /// <summary>Takes over what buffs may change.</summary>
    public BattleRoleData copyFrom(BattleRoleData from)
    {
        (body_atk, body_def, mofa_atk, mofa_def) = (from.body_atk, from.body_def, from.mofa_atk, from.mofa_def);
        (m_uXinJing, ShenShiQD, ShenShiQD_FY) = (from.m_uXinJing, from.ShenShiQD, from.ShenShiQD_FY);
        setBRDSpeed(from.m_fSpeed);
        return this;
    }
}
