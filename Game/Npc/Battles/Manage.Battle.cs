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
    public void ShowBattle(List<CharacterBattleData>? list_d, string battleType, string pos, string fromID, string toID,
        bool isFastBattle)
    {
        (m_oSCBD_List, m_sBattleType, m_sBattlePos) = (list_d, battleType, pos);
        if (KV.isAbove && battleType == Fight)
        {
            AskForFight(pos, fromID, toID, isFastBattle);
            return;
        }
        if (KV.isAbove && battleType is "进攻据点" or "围攻据点")
        {
            FightMessages.AttackCity.Ask(new() { pos = pos, type = battleType },
                told => ShowSeen(told.recData, isFastBattle));
            return;
        }
        var record = Manage4Battle.Set(ManagePerson.GI().m_oPlayerPD, list_d ?? [], battleType, pos);
        (record.bIsFastBattle, record.bIsBattleHaveView, record.Scene) = (isFastBattle, !isFastBattle, SceneOf(battleType));
        if (ManagerBattle.GI().Begin(record) && isFastBattle) TellEnd(record);
    }

    /// <summary>Where a fight is seen that begins now.</summary>
    /// <param name="kind">The word that began it, or how its server names it.</param>
    static string SceneOf(string kind)
    {
        var game = GI();
        var map = game.m_uNowChapter == 1 ? "1" : $"{game.m_uNowChapter}_{game.m_uChapterPart}";
        return BattleStages.GI().Of(map, game.m_oShowCharacterBattleData?.m_oData?.id ?? "", kind, Session.Current.Screen.getPlaceName());
    }

    void TellEnd(MB_RecData record)
    {
        UIManage.GI().HoldGains(); // whoever was beaten may have something to say about it, and then it stands below
        UIManage.GI().TellGain(record.isLeftWin ? "战斗胜利" : "战斗失败。" + BattleLesson.Of(record, isLeft: true));
        BattleEnd(record.isLeftWin, false);
        UIManage.GI().ReleaseGains();
    }

    const string Fight = "战斗";

    void AskForFight(string pos, string fromID, string toID, bool isFastBattle)
    {
        var (x, y) = pos.Length > 0 ? PlaceKey.Cell(pos) : default;
        FightMessages.Fight.Ask(new()
        {
            f_id = fromID,
            to_id = toID,
            p_id = $"{m_uChapterPart}",
            x = x,
            y = y,
            isUseDJD = XiuLianManage.GI().isUseDuJieDan,
            isFastBattle = isFastBattle,
        }, told => ShowSeen(told.recData, isFastBattle));
    }

    /// <summary>
    /// Shows a fight that a server leads, or has fought out. The player may want to hear no more of it than how it
    /// ended.
    /// </summary>
    void ShowSeen(string text, bool isFastBattle)
    {
        var record = G_Fun.getObFromJosn<MB_RecData>(text)!;
        if (record.m_arySequenceAction.Count == 0)
        {
            StartRunBattle(record); // it is only about to be fought
            return;
        }
        (record.bIsNetBattle, record.bIsFastBattle, record.Scene) = (true, isFastBattle, SceneOf($"{record.m_oRecType}"));
        if (!isFastBattle && ManagerBattle.GI().Replay(record)) return;
        var player = ManagePerson.GI().m_oPlayerPD;
        if (record.sFuBenID != null && record.m_aryRunRoleD.Find(fighter => fighter.m_bIsLeft && fighter.name == player.getName()) is { } hurt)
            (player.m_uPD_NowHP, player.m_uPD_NowMP) = (hurt.LeftHP, hurt.LeftMP);
        if (record.m_oRecType != MB_RecTypeE.AtkCity) TellEnd(record);
        else
        {
            UIManage.GI().ShowCenterText(record.isLeftWin ? "战斗胜利" : "战斗失败");
            NetBattleEnd(record);
        }
    }

    public bool isShowBattle() => BattleWin.GI() != null;

    /// <summary>What the end of a battle brings. Nobody is left lying there.</summary>
    public void BattleEnd(bool isLeftWin, bool isRecData)
    {
        if (isRecData) return;
        if (KV.isAbove) AskForNews(ManagerBattle.GI().getLastName());
        StandUp();
        var outcome = new BattleOutcome(isLeftWin, m_sBattlePos, m_oSCBD_List ?? []);
        (m_oSCBD_List, m_sBattlePos) = (null, "");
        var kinds = Session.Current.Keywords.Battles;
        (kinds.Find(m_sBattleType) ?? kinds.Find("请教"))!.End(outcome);
        Recover();
        Session.Current.ShowAndSave();
    }

    /// <summary>The player has seen the end of a fight that a server has led; now he hears what it brought.</summary>
    public void NetBattleEnd(MB_RecData record)
    {
        if (record.sFuBenToID is { Length: > 0 } node
            && ManageCharacterAction.GI().getActionByID(node, isAllowNull: false)?.battleEndTo?.ElementAtOrDefault(record.isLeftWin ? 0 : 1) is { } end)
            RunResultByID(end, ShiLiMa.Map?.getCityD_ByPos(m_sBattlePos)?.name ?? "");
        AskForNews(record.sRecBattleName ?? "");
    }

    static void AskForNews(string name) =>
        FightMessages.Seen.Ask(new() { m_sRecName = name });

    /// <summary>A fight that was only told of leaves nobody lying there either.</summary>
    internal static void EndOfTold()
    {
        StandUp();
        Recover();
    }

    static void StandUp()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        if (player.m_uPD_NowHP == 0) player.m_uPD_NowHP = M_PData.LeastHP;
    }

    /// <summary>Everybody else who was beaten is himself again.</summary>
    static void Recover()
    {
        IEnumerable<M_PData> people = ManagePerson.GI().getRunningPD().Values;
        if (ManageSave.GI().Playing is { } save)
        {
            people = people.Concat(save.m_dicPD.Values);
            foreach (var companion in save.m_dicPD_SD.Values)
                if (companion.nowSD_HP == 0) companion.Heal();
        }
        foreach (var person in people)
            if (person.m_uPD_NowHP == 0) person.flushHPMP();
    }

    /// <summary>Lets a node happen that somebody's battle led to.</summary>
    public void RunResultByID(string id, string name)
    {
        if (ManageCharacterAction.GI().getActionByID(id, isAllowNull: false) is { } node) RunResult(node, name);
    }

    internal static void RunResult(MC_ActionOne_D node, string name)
    {
        var speaker = string.IsNullOrEmpty(node.name) ? name : node.name;
        if (KV.isEditMode && node.isNet) Session.Current.Happened.Add(node.id ?? ""); // its reward is given once
        CharacterManage.GI().Listen(speaker, () =>
        {
            if (!Romance.Allows(node, speaker)) return;
            var log = ChatWindow.GI();
            if (node.Spoken is { Count: > 0 } lines) log.Say(speaker, lines);
            if (log.getRewardS_4Goods(node, speaker) is { Length: > 0 } gained) log.addText(gained);
        });
    }
}
