namespace Varnok;

public sealed partial class BattleRoleData_A
{
    BR_BaseAction? nowAction;

    /// <summary>
    /// What the fighter does next. It is drawn when somebody asks: working out a strength must draw no lots.
    /// </summary>
    public BR_BaseAction m_oNowAction
    {
        get
        {
            if (nowAction == null) genNowAction(true);
            return nowAction!;
        }
        set => nowAction = value;
    }

    public BR_BaseAction getNowAction() => m_oNowAction;

    /// <summary>Outer techniques that the fighter can pay for.</summary>
    public List<BR_BaseAction> getCanDoActions()
    {
        var payable = new List<BR_BaseAction>();
        foreach (var (_, action) in m_DicWG)
            if (action.BR_CanDoAction()) payable.Add(action);
        return payable;
    }

    /// <summary>
    /// Draws the next action. The basic attack is for those who can pay for nothing else, and always at hand. Nobody tends a shield
    /// that holds no more. The player's people do by themselves what he could have chosen for them: they raise nothing that still
    /// stands, heal nobody who is well, and strike with what they are good at. Whoever leads them keeps to what the player chose for
    /// him last, unless that was to heal, and he would never strike again, or these opponents mind something else far more.
    /// </summary>
    public void genNowAction(bool isInit)
    {
        var choice = getCanDoActions();
        choice.RemoveAll(action => action.IsShield && m_oData.m_oBRC != null && BR_BaseAction.RoomInShield(m_oData) <= 0);
        BR_BaseAction? habit = null;
        Dictionary<BR_BaseAction, int> harm = [];
        if (m_oData.m_bIsPlayerC)
        {
            choice.RemoveAll(action => !action.IsOffered || IsIdle(action));
            habit = choice.Find(action => !action.IsHealing && !Stands(action) && (m_oData.name, action.m_sName) == Session.Current.LastTechnique);
            harm = HarmOf(choice);
            choice.RemoveAll(action => harm.TryGetValue(action, out int own) && own * 3 < harm.Values.Max() * 2);
        }
        bool isOneBlowBest = harm.Count > 1 && choice.Count(harm.ContainsKey) == 1; // maybe with bare hands: without them a healer would only heal
        if (choice.Count > 1 && !isOneBlowBest) choice.RemoveAll(action => action.fA_ID == BasicAttack);
        float more = habit?.Hinders == true ? 2 : 4 / 3f; // a blow that leaves somebody dazed or slow may hurt less
        if (habit != null && !IsFirm && harm.TryGetValue(habit, out int usual) && choice.Exists(other => usual * more < harm.GetValueOrDefault(other))) habit = null;
        if (choice.Count == 0) choice.Add(BasicAttackOf(m_oData));
        var drawn = choice[Lots.Next(choice.Count)];
        nowAction = habit == null || drawn.IsShield && IsLeftToHim ? drawn : habit;
        updataBaoJi();
    }

    /// <summary>What this art would raise still stands, or nobody is hurt whom it could heal. Some do both, and help as long as one is missing.</summary>
    bool IsIdle(BR_BaseAction action) => (action.IsHealing || Stands(action)) && !(action.Heals && IsAnybodyHurt);

    bool Stands(BR_BaseAction action) => action.IsShield && m_oData.getTeamBuff() is { m_uZhenQi: > 0 };

    /// <summary>Outside a fight nobody can tell.</summary>
    bool IsAnybodyHurt => m_oData.m_oBRC?.m_oInitMB.getRoles(m_oData.m_bIsLeft, true).Exists(one => one.m_oBRD.hp < one.m_oBRD.max_hp) != false;

    /// <summary>What each strike would do to those who are there; nothing where nobody has a choice.</summary>
    Dictionary<BR_BaseAction, int> HarmOf(List<BR_BaseAction> choice)
    {
        if (choice.Count < 2 || m_oData.m_oBRC?.m_oInitMB.getRoles(!m_oData.m_bIsLeft, true) is not { Count: > 0 } others) return [];
        return choice.Where(action => action.IsStrike).ToDictionary(strike => strike, strike =>
            others.Sum(other => Calculate.Harm(m_oData, other.m_oBRD, strike)) * Math.Min(strike.uTargetNum, others.Count) / others.Count);
    }

    /// <summary>Nobody steers him any more: between his blows he covers himself, as anybody would. Whoever also heals every scratch loses more often.</summary>
    bool IsLeftToHim => !Session.Current.IsTechniqueFirm && m_oData.m_oBRC?.m_oInitMB.IsLeftToItself == true;

    /// <summary>The player has chosen it against these very opponents.</summary>
    bool IsFirm => Session.Current.IsTechniqueFirm || Session.Current.SteeredFight is { } steered && steered == m_oData.m_oBRC?.m_oInitMB;

    static BR_BaseAction BasicAttackOf(BattleRoleData fighter)
    {
        var attack = MBR_Action.GI().getA_ByID(BasicAttack, 1)
            ?? throw new InvalidOperationException("config_wugong.json has no art 1 (普攻).");
        attack.m_oData = fighter;
        return attack;
    }

    /// <summary>Takes the technique of a name; answers whether there is one that he can pay for.</summary>
    public bool ChangeNowAction(string s)
    {
        if (getCanDoActions().Find(action => action.m_sName == s) is not { } chosen)
        {
            GameLog.Current.Error("ChangeNowAction Error " + s);
            return false;
        }
        nowAction = chosen;
        nowAction.m_aryTargetD = []; // those of its last use may have fallen
        updataBaoJi();
        return true;
    }

    /// <summary>Draws whether the next action is a critical hit.</summary>
    public void updataBaoJi()
    {
        var chance = m_oNowAction.isMoFaAction ? m_oData.m_uMoFaBaoJiRate : m_oData.m_uBaoJiRate;
        m_oNowAction.isBR_BaoJi = Lots.Next(1, 101) <= chance;
    }

    /// <summary>A fight has lots of its own.</summary>
    Random Lots => m_oData.m_oBRC?.m_oInitMB.Lots ?? Manage.getRand();
}
