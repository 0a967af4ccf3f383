namespace Varnok;

/// <summary>What changes while a fight runs. Builders write HP and MP directly.</summary>
public sealed partial class BattleRoleData
{
    /// <summary>How he is called where nobody sees on which side he stands.</summary>
    public string getNickName() => Host.Length > 0 ? $"{Host}的{name}" : OwnName;

    /// <summary>The player's own fighter bears the name of his account, except in the shared world.</summary>
    public string OwnName
    {
        get
        {
            if (m_sNickName.Length > 0) return m_sNickName;
            var account = Manage.GI().m_sNickName;
            return m_bIsPlayerC && m_uIdx == 0 && account.Length > 0 && !Manage.IsOnline ? account : name;
        }
    }

    /// <summary>The shield of the fighter's side; null outside a fight.</summary>
    public BR_TeamBuff? getTeamBuff() => m_oBRC?.m_oInitMB.getTeamBuff(m_bIsLeft);

    /// <summary>
    /// HP and MP that the fight leaves to the person, who has all his strength again; -1 for somebody who lacks none.
    /// </summary>
    public int LeftHP => Left(hp, max_hp);
    public int LeftMP => Left(mp, max_mp);

    int Left(int now, int most) => now == most ? -1 : (int)Math.Ceiling(now / (double)fRate);

    /// <summary>Changes HP. Whoever has none left has fallen, and stays down.</summary>
    public void SetHP(int value)
    {
        if (value == hp || isDead) return;
        hp = Math.Clamp(value, 0, max_hp);
        m_oBRC!.KeepHP();
        if (hp > 0) return;
        SetMP(0);
        isDead = true;
        m_oBRC.m_oInitMB.onBR_Dead(this);
    }

    public void SetMP(int value)
    {
        if (value == mp) return;
        mp = Math.Clamp(value, 0, max_mp);
        m_oBRC!.KeepMP();
    }
}
