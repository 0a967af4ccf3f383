namespace Varnok;

/// <summary>How cards and stories begin a battle, and what its end brings.</summary>
public sealed partial class Manage
{
    /// <summary>Who takes part, the first of them being the opponent; null for strangers.</summary>
    public List<CharacterBattleData>? m_oSCBD_List { get; private set; }

    /// <summary>What kind of battle it is, and the place on the map.</summary>
    public string m_sBattleType { get; private set; } = "";
    public string m_sBattlePos { get; private set; } = "";

    public CharacterBattleData? m_oShowCharacterBattleData => m_oSCBD_List is [var first, ..] ? first : null;

    /// <summary>Begins a battle of the player's side.</summary>
    /// <param name="list_d">Who takes part; null for two strangers.</param>
    /// <param name="battleType">战斗, 请教, 进攻据点, 被攻击 ...</param>
    /// <param name="pos">Its place on the map; empty for none.</param>
    /// <param name="fromID">The node it came from, and the one that began it.</param>
    /// <param name="toID">The one that began it.</param>
    /// <param name="isFastBattle">Fought at once, without the screen.</param>
    public void ShowBattle(List<CharacterBattleData>? list_d, string battleType, string pos, string fromID, string toID, bool isFastBattle)
    {
        (m_oSCBD_List, m_sBattleType, m_sBattlePos) = (list_d, battleType, pos);
        var record = Manage4Battle.Set(list_d ?? [], battleType, pos);
        (record.bIsFastBattle, record.bIsBattleHaveView) = (isFastBattle, !isFastBattle);
        if (!ManagerBattle.GI().Begin(record) || !isFastBattle) return;
        UIManage.GI().ShowCenterText(record.isLeftWin ? "战斗胜利" : "战斗失败");
        BattleEnd(record.isLeftWin, false);
    }

    public bool isShowBattle() => BattleWin.GI() != null;

    /// <summary>What the end of a battle brings.</summary>
    public void BattleEnd(bool isLeftWin, bool isRecData)
    {
        if (isRecData) return;
        var player = ManagePerson.GI().m_oPlayerPD;
        if (player.m_uPD_NowHP == 0) player.m_uPD_NowHP = LeastHP;
        (m_oSCBD_List, m_sBattlePos) = (null, "");
        Session.Current.ShowAndSave();
    }

    /// <summary>What a beaten player is left with.</summary>
    const int LeastHP = 10;
}
