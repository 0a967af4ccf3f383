namespace Varnok;

/// <summary>
/// One fight. It is a plain model: <see cref="Step"/> is a sixtieth of a second of it, <see cref="Finish"/> all that is left.
/// It draws from lots of its own, so the same seed gives the same fight whether somebody watches or not.
/// </summary>
public sealed partial class MB_InitAction
{
    /// <summary>Fighters that a side has room for.</summary>
    public const int Slots = 5;

    readonly MB_RecData record;
    readonly bool isRehearsal;

    /// <summary>
    /// Sets both sides up. A record whose side is empty, or stands out of order, is an <see cref="ArgumentException"/>.
    /// </summary>
    /// <param name="record">Who fights, and how.</param>
    /// <param name="watcher">Whom the fight tells what happens; null for nobody.</param>
    /// <param name="seed">Where its lots begin; null draws it.</param>
    /// <param name="isRehearsal">Nobody is hurt by it, and nobody hears of its end.</param>
    public MB_InitAction(MB_RecData record, IBattleWatcher? watcher = null, int? seed = null, bool isRehearsal = false)
    {
        if (record.WhyNoFight() is { } reason) throw new ArgumentException(reason, nameof(record));
        this.record = record;
        this.isRehearsal = isRehearsal;
        Watcher = watcher;
        IsLed = record is { bIsNetBattle: true, bIsLoadRecData: true, m_arySequenceAction.Count: 0 };
        Lots = ThreadRandoms.New(seed ?? Manage.Next(0, int.MaxValue));
        Reader = new MB_Rec(record);
        m_oRoleDo = new MB_RoleDoAction(this);
        RefillShields();
        record.m_aryInitRoleD = [.. record.m_aryRunRoleD.Select(Place)];
        inOrder = [.. m_ary_L_GO, .. m_ary_R_GO];
        if (record.BattleVersion != 0)
            inOrder = [.. inOrder.OrderByDescending(fighter => fighter.m_oInitData.m_fSpeed)];
        foreach (var fighter in inOrder) m_oRoleDo.roleAskNewAction(fighter);
        Watcher?.Began(this);
    }

    /// <summary>Both sides by their slots.</summary>
    public List<BattleRoleC> m_ary_L_GO { get; } = [];
    public List<BattleRoleC> m_ary_R_GO { get; } = [];

    /// <summary>Everybody by the name he has in this fight.</summary>
    public OrderedDictionary<string, BattleRoleC> m_dic_go { get; } = [];

    /// <summary>Whom the fight tells what happens.</summary>
    public IBattleWatcher? Watcher { get; }

    /// <summary>Carries actions out.</summary>
    internal MB_RoleDoAction m_oRoleDo { get; }

    /// <summary>The record's next step, for replays.</summary>
    internal MB_Rec Reader { get; }

    internal Random Lots { get; }

    /// <summary>
    /// It hurts the persons behind the fighters: neither replay nor rehearsal. Of the fights that a server has decided only
    /// those in a dungeon leave wounds.
    /// </summary>
    internal bool IsReal => !isRehearsal && (record.bIsNetBattle ? record.sFuBenID != null : !record.bIsLoadRecData);

    public MB_RecData getRecData() => record;
    public OrderedDictionary<string, BattleRoleC> getRoleDic() => m_dic_go;
    public BattleRoleC? getBR(string _name) => m_dic_go.GetValueOrDefault(_name);

    /// <summary>Actions done so far.</summary>
    public int StepsDone => record.bIsLoadRecData ? Reader.uNowStep : record.m_arySequenceAction.Count;

    /// <summary>One side, without the fallen if so wished.</summary>
    public List<BattleRoleC> getRoles(bool _isLeft, bool _isCheckDead)
    {
        var side = _isLeft ? m_ary_L_GO : m_ary_R_GO;
        return _isCheckDead ? side.FindAll(fighter => !fighter.m_oBRD.getIsDead()) : side;
    }

    /// <summary>The shield of a side; null when it has none.</summary>
    public BR_TeamBuff? getTeamBuff(bool isLeft) => record.m_dicTeamBuff?.GetValueOrDefault(isLeft);

    /// <summary>Succeeds with a chance in percent.</summary>
    internal bool Succeeds(int percent) => Lots.Next(1, 101) <= percent;

    void RefillShields()
    {
        if (record.m_dicTeamBuff == null) return;
        foreach (var (_, shield) in record.m_dicTeamBuff)
            if (shield.m_uZhenQi == 0) shield.m_uZhenQi = shield.m_uinitZQ;
    }

    BattleRoleData Place(BattleRoleData fighter)
    {
        fighter.isDead = false;
        var live = new BattleRoleC(fighter, this);
        getRoles(fighter.m_bIsLeft, false).Add(live);
        m_dic_go.Add(fighter.getD_Name(), live);
        return live.m_oInitData;
    }
}
