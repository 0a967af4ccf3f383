namespace Varnok;

// Fights that a server leads. Here they are the replay of a record that still grows.
public sealed partial class Manage
{
    /// <summary>The fight that was made ready for the player begins.</summary>
    public void doWS_Battle() => StreamMessages.Ready.Ask(StartRunBattle);

    /// <summary>Shows a fight that a server leads, from its beginning.</summary>
    public static void StartRunBattle(MB_RecData m_oRunRecData)
    {
        KuangMa.GI()?.BreakOff();
        ClearTable();
        ConfirmWin.GI()?.Destroy(); // somebody may have taken up his duel while he was asked about something else
        m_oRunRecData.Scene = SceneOf($"{m_oRunRecData.m_oRecType}");
        if (!ManagerBattle.GI().Join(m_oRunRecData)) return;
        var fight = ManagerBattle.GI().getFirstIA()!;
        (fight.Chosen, fight.IsLost) = (Tell, () => AskForNews("")); // nobody waits for whoever doesn't see it
        FightMessages.Seen.Ask(new() { m_sRecName = m_oRunRecData.sRecBattleName! });
    }

    /// <summary>
    /// Shows a fight of the shared world again, on the stage where it was fought. Whoever was called to his own meanwhile stays there.
    /// </summary>
    public static void SeeAgain(MB_RecData? record)
    {
        if (ManagerBattle.GI().getFirstIA() is { IsLed: true }) return;
        record?.Scene = SceneOf($"{record.m_oRecType}");
        ManagerBattle.GI().Replay(record);
    }

    /// <summary>A fight that still runs since the line was lost goes on from where it stands.</summary>
    static void GoOnFighting(MB_RecData? record)
    {
        if (record == null) return;
        var menus = ManageCharacterAction.GI();
        if (record.sFuBenToID is { Length: > 0 } node)
            (GI().m_oSCBD_List, GI().m_sBattleType) = (
                [new() { name = menus.getActionByID(record.sFuBenFromID ?? "", isAllowNull: true)?.name ?? "", m_oData = menus.getActionByID(node, isAllowNull: true) }],
                Fight);
        StartRunBattle(record);
        ManagerBattle.GI().getFirstIA()?.IsBehind = true;
    }

    /// <summary>Whatever lies open is closed, so that nothing lies over a fight or waits behind it.</summary>
    internal static void ClearTable()
    {
        foreach (var page in Session.Current.Stage.Windows.OfType<TopWinBase>().Reverse().ToList()) page.Remove();
        foreach (var popup in Session.Current.Stage.Windows.OfType<WinClickShow>().ToList()) popup.Destroy();
        CharacterManage.GI().RemoveAllCharacterWin();
    }

    /// <summary>The fight before the player's eyes, if it is this one.</summary>
    static MB_InitAction? Led(string name) =>
        ManagerBattle.GI().getFirstIA() is { } fight && fight.getRecData().sRecBattleName == name ? fight : null;

    /// <summary>Somebody is due, and the server waits for his player; the other one sees for how long.</summary>
    public static void getBattleState(WS_GetBattleStateRC state)
    {
        if (Led(state.recName) is not { } fight) return;
        if (state.isError)
        {
            ManagerBattle.GI().Leave();
            UIManage.GI().ShowCenterText("这场仗已经打完了。");
            if (fight.getRecData().sFuBenToID is { Length: > 0 }) ComeAgain(); // whoever stood in his way may be gone, and he has grown by it
            return;
        }
        fight.Ask(state.roleName, state.time, IsMine(fight, state.roleName));
        fight.CatchUpOnce();
    }

    static bool IsMine(MB_InitAction fight, string fighter) =>
        fight.getBR(fighter) is { } due && due.isPlayerC() && $"{(due.getIsLeft() ? fight.getRecData().L_ID : fight.getRecData().r_ID)}" == GI().m_sID;

    /// <summary>Something was done. It is seen as soon as everything before it has been.</summary>
    public static void WS_BattleActionFun(WS_BattleActionC told)
    {
        if (Led(told.recName)?.getRecData() is not { } record) return;
        int step = record.addToSequenceAction(G_Fun.getObFromJosn<BR_BaseAction>(told.SeqA)!, isNet: true, told.uStep);
        record.addToBR(step, G_Fun.getObFromJosn<BattleResult>(told.BR)!);
        if (told.maxStep != 0) (record.ChaoShiStep, record.isLeftWin) = (step + 1, told.isLeftWin);
    }

    static void Tell(PlayerTurn turn)
    {
        var (action, target) = (turn.Technique, turn.Technique.m_aryTargetD[^1]); // the others were drawn
        StreamMessages.Choose.Ask(new()
        {
            m_sRecName = turn.Fighter.m_oInitMB.getRecData().sRecBattleName!,
            roleName = turn.Fighter.m_oBRD.getD_Name(),
            ActionName = action.m_sName,
            targetName = target.getD_Name(),
            isLeft = target.m_bIsLeft,
            isBR_BaoJi = action.isBR_BaoJi,
        });
    }
}
