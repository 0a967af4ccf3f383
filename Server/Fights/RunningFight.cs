namespace Varnok.Server;

/// <summary>
/// A fight that runs. It goes on at once as far as nobody has to choose; the players' games take their time to show it, and that
/// time is theirs on top of what they have to think.
/// </summary>
sealed class RunningFight(int id, MB_RecData record, int seed, IReadOnlyDictionary<bool, int> players)
{
    const int ToThink = 15, ToLoad = 5, ToSeeAStep = 3, ToComeBack = 30;
    const float LuckOfCriticals = 1.5f;

    readonly MB_InitAction model = new(record, seed: seed, isRehearsal: true);
    readonly HashSet<int> loading = [.. players.Values];
    readonly Dictionary<string, (int Turns, int Criticals)> luck = [];
    readonly Dictionary<int, int> goneSince = [], awaited = [];
    readonly HashSet<int> givenUp = [];
    int told, patience, seenUntil;
    bool isChosen;

    public int Id { get; } = id;
    public string Name => record.sRecBattleName!;
    public MB_RecData Record => record;
    public BattleRoleC? Due => model.Awaited;
    public bool IsOver => model.IsOver;

    /// <summary>Who plays a side; nobody is 0.</summary>
    public int PlayerOf(bool isLeft) => players.GetValueOrDefault(isLeft);

    public IEnumerable<int> Players => players.Values;

    /// <summary>Whom they play.</summary>
    public required IReadOnlySet<int> Characters { get; init; }

    /// <summary>It is shown everywhere, or nobody waits any longer for those who don't see it.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>Somebody sees it. Answers whether everybody does.</summary>
    public bool Loaded(int account) => loading.Remove(account) && loading.Count == 0 && !HasBegun;

    public void WaitForLoading(int now) => patience = now + ToLoad;

    /// <summary>Nobody waits any longer.</summary>
    public bool IsLate(int now) => now >= patience;

    /// <summary>Goes on until somebody has to choose who is there.</summary>
    public void GoOn(Predicate<int> isThere, int now)
    {
        HasBegun = true;
        model.RunTo(fighter => fighter.isPlayerC() && isThere(PlayerOf(fighter.getIsLeft())));
        seenUntil = Math.Max(now, seenUntil) + ((record.m_arySequenceAction.Count - told) * ToSeeAStep);
        patience = seenUntil + ToThink;
    }

    /// <summary>
    /// He is there, or may still come back. Nobody is waited for longer than this in all, however often he goes.
    /// </summary>
    public bool IsAwaited(int account, bool isThere, int now)
    {
        int before = awaited.GetValueOrDefault(account);
        if (!isThere)
        {
            goneSince.TryAdd(account, now);
            return now - goneSince[account] + before < ToComeBack;
        }
        if (goneSince.Remove(account, out int since)) awaited[account] = before + now - since;
        return true;
    }

    /// <summary>Nobody waits for him any longer. True the first time.</summary>
    public bool GivesUp(int account) => givenUp.Add(account);

    public string NameOf(int account) => record.m_aryInitRoleD.Find(one => one.m_bIsPlayerC && PlayerOf(one.m_bIsLeft) == account)?.getNickName() ?? "";

    /// <summary>Whoever is due does what was chosen for him, or what he had in mind.</summary>
    public void Act()
    {
        if (!isChosen) Due!.CatchAlone();
        isChosen = false;
        Due!.DoAction();
    }

    /// <summary>Takes a player's choice for who is due; one that isn't his or can't be done is none.</summary>
    public bool Choose(int account, WS_BattleRoleChooseC choice)
    {
        if (Due is not { } fighter || fighter.m_oBRD.getD_Name() != choice.roleName || PlayerOf(fighter.getIsLeft()) != account)
            return false;
        var turn = new PlayerTurn(fighter);
        if (turn.Techniques.FirstOrDefault(technique => technique.m_sName == choice.ActionName) is not { } chosen
            || !PlayerTurn.CanPay(chosen)
            || model.getBR(choice.targetName) is not { } target
            || !turn.TargetsOf(chosen).Contains(target))
            return false;
        fighter.ChangeNowAction(chosen.m_sName);
        fighter.getNowAction().isBR_BaoJi = IsCritical(fighter, choice.isBR_BaoJi);
        fighter.getNowAction().updateTargetD(target);
        return isChosen = true;
    }

    /// <summary>To catch a critical hit is the player's skill; how often there is one isn't. Every turn counts, also one without.</summary>
    bool IsCritical(BattleRoleC fighter, bool isCaught)
    {
        var (turns, criticals) = luck.GetValueOrDefault(fighter.m_oBRD.getD_Name());
        int chance = fighter.getNowAction().isMoFaAction
            ? fighter.m_oBRD.m_uMoFaBaoJiRate
            : fighter.m_oBRD.m_uBaoJiRate;
        bool isCritical = isCaught && criticals < 1 + (LuckOfCriticals * chance / 100 * turns);
        luck[fighter.m_oBRD.getD_Name()] = (turns + 1, criticals + (isCritical ? 1 : 0));
        return isCritical;
    }

    /// <summary>
    /// What the players' games have to hear: everything that was done since the last time, and who is due.
    /// </summary>
    public List<WS_Msg> News()
    {
        int first = told;
        told = record.m_arySequenceAction.Count;
        return Told(first);
    }

    /// <summary>
    /// Somebody is back, and hears everything from the first step. If he is due he has time to think again.
    /// </summary>
    public List<WS_Msg> ToldAgain(int now)
    {
        patience = Math.Max(patience, now + ToThink);
        return Told(first: 0);
    }

    List<WS_Msg> Told(int first)
    {
        List<WS_Msg> news = [.. Enumerable.Range(first, told - first).Select(step => Call.News(StreamMessages.Step, Tell(step)))];
        if (Due is { } fighter)
            news.Add(Call.News(StreamMessages.Turn, new()
            {
                recName = Name,
                roleName = fighter.m_oBRD.getD_Name(),
                time = ToThink,
                nowStep = told,
                maxStep = model.MostActions
            }));
        return news;
    }

    WS_BattleActionC Tell(int step)
    {
        var action = record.m_arySequenceAction[step];
        bool isLast = IsOver && step == record.m_arySequenceAction.Count - 1;
        return new()
        {
            recName = Name,
            roleN = action.m_sRoleD_Name,
            uStep = step,
            SeqA = G_Fun.getObToJosn(action),
            BR = G_Fun.getObToJosn(record.dicBR[step]),
            maxStep = isLast ? record.ChaoShiStep : 0,
            isLeftWin = isLast && record.isLeftWin,
        };
    }
}
