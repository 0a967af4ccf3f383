using System.Globalization;

namespace Varnok.Server;

/// <summary>
/// Every fight that two sides have above. Both come as they are, and leave unhurt. What its end brings is booked once: whoever
/// loses his line is played by the server, and what a killed server leaves open is fought to its end at the next start.
/// </summary>
sealed class Fights
{
    const int Kept = 28 * Clock.Day, TriedFor = 60 * 60, Faces = 4;
    public const string Busy = "你正在战斗。";

    readonly Rules rules;
    readonly Dictionary<MB_RecTypeE, Action<Call, FightEnd>> ends = [];
    readonly Dictionary<int, RunningFight> running = [];
    int cleared;

    /// <summary>Fights that are over and couldn't be written down, and until when that is tried.</summary>
    readonly List<(int Id, MB_RecData Record, int Until)> unwritten = [];

    public Fights(Rules rules, Answers answers)
    {
        this.rules = rules;
        answers.On(FightMessages.Seen, See);
        answers.On(StreamMessages.Ready, Show);
        answers.On(StreamMessages.Choose, Choose);
        answers.On(StreamMessages.Stored, (call, ask) => new()
        {
            d = Pack(Recall(call.Me, ask.id) ?? throw new Refused("这一仗的记录已经不在了。"))
        });
    }

    Database Data => rules.Data;
    int Now => rules.Clock.Now;

    static string Pack(string text) => Convert.ToBase64String(G_Fun.CompressLZMA(System.Text.Encoding.UTF8.GetBytes(text)));

    /// <summary>From now on this happens when a fight of a kind is over. The call's asker is the left side's player, if he is here.</summary>
    public void On(MB_RecTypeE kind, Action<Call, FightEnd> end) => ends.Add(kind, end);

    /// <summary>He chooses in a fight that isn't over, or would if he were here.</summary>
    public bool IsFighting(Character who) => running.Values.Any(fight => fight.Players.Contains(who.Account));

    // The beginning.

    /// <summary>Two sides fight, and their players see it at once.</summary>
    public void Begin(Call call, FightPlan plan)
    {
        var fight = Prepare(call, plan);
        call.After(() =>
        {
            foreach (int account in fight.Players)
                if (rules.Find(account) is { } player)
                    player.Line.Say([Call.News(StreamMessages.Begins, new()
                    {
                        s_e = KindOf(player), pk_c = plan.Board == ContestBoard.Debate ? BW_Rank_Ma.Debate : "", rec_data = G_Fun.getObToJosn(ShownTo(player, fight))
                    })]);
        });
    }

    SaveDataE KindOf(Player player) => rules.Characters.Here(player.Character)?.Kind ?? default;

    /// <summary>The same, once the left side's player asks for it.</summary>
    public void MakeReady(Call call, FightPlan plan) => Prepare(call, plan);

    /// <summary>The same for a fight that the asker's answer carries.</summary>
    public MB_RecData Open(Call call, FightPlan plan) => ShownTo(call.Player, Prepare(call, plan));

    RunningFight Prepare(Call call, FightPlan plan)
    {
        var players = new Dictionary<bool, int>();
        var characters = new HashSet<int>();
        foreach (var (isLeft, side) in new[] { (true, plan.Left), (false, plan.Right) })
        {
            if (side is not { IsPlayed: true, Leader: { } leader } || rules.Find(leader.Account)?.Character != leader.Id) continue;
            if (IsFighting(leader)) throw new Refused(Busy);
            players.Add(isLeft, leader.Account);
            characters.Add(leader.Id);
            rules.Illusion.CallAway(call, leader);
        }
        var record = Set(plan, players);
        int seed = Manage.Next(0, int.MaxValue), id = Add(plan, record, seed);
        record.sRecBattleName = $"{id}";
        var fight = new RunningFight(id, record, seed, players) { Characters = characters };
        call.After(() =>
        {
            fight.WaitForLoading(Now);
            running.Add(id, fight);
        });
        return fight;
    }

    MB_RecData Set(FightPlan plan, Dictionary<bool, int> players)
    {
        var record = plan.Made ?? new();
        (record.m_oRecType, record.BattleVersion, record.l_s_e) =
            (plan.Kind, ManagerBattle.BattleVersion, plan.Left.Leader?.Kind ?? default);
        (record.L_ID, record.r_ID, record.m_sFengShui) =
            (plan.Left.Leader?.Account ?? 0, plan.Right.Leader?.Account ?? 0, Manage.GI().m_sFengShui);
        record.isDebate = plan.Board == ContestBoard.Debate;
        if (plan.Made != null)
        {
            foreach (var fighter in record.m_aryRunRoleD) fighter.m_bIsPlayerC = players.ContainsKey(fighter.m_bIsLeft);
            return record;
        }
        plan.Left.Join(record, Now, isLeft: true, players.ContainsKey(true));
        plan.Right.Join(record, Now, isLeft: false, players.ContainsKey(false));
        TellApart(record, plan);
        if (plan.WalledSide is { } side) record.addTeamBuff(side, Manage4Battle.Walls, isAddInit: true);
        return record;
    }

    /// <summary>People of one name may stand on both sides: then it is said whose each of them is.</summary>
    static void TellApart(MB_RecData record, FightPlan plan)
    {
        foreach (var namesakes in record.m_aryRunRoleD.GroupBy(fighter => fighter.name).Where(same => same.DistinctBy(fighter => fighter.m_bIsLeft).Count() > 1))
            foreach (var fighter in namesakes)
                if ((fighter.m_bIsLeft ? plan.Left : plan.Right).Leader is { } leader && leader.Name != fighter.name)
                    fighter.Host = leader.Name;
    }

    int Add(FightPlan plan, MB_RecData record, int seed) => Data.Add($"""
        INSERT INTO fight (kind, board, l, r, l_ft, r_ft, stake, seed, start, t)
        VALUES ({(int)plan.Kind}, {plan.Board}, {plan.Left.Leader?.Id}, {plan.Right.Leader?.Id},
          {Power(record, true)}, {Power(record, false)}, {plan.Stake}, {seed}, {G_Fun.getObToJosn(record)}, {Now})
        """);

    static int Power(MB_RecData record, bool isLeft) =>
        record.m_aryRunRoleD.Where(fighter => fighter.m_bIsLeft == isLeft).Sum(fighter => fighter.getFT());

    /// <summary>Whom somebody has fought last, whatever it was about: there he would like to see another face now.</summary>
    public List<int> LastAgainst(Character who) => Data.All($"""
        SELECT iif(l = {who.Id}, r, l) FROM fight WHERE (l = {who.Id} OR r = {who.Id}) AND l IS NOT NULL AND r IS NOT NULL ORDER BY id DESC LIMIT {Faces}
        """, row => row.GetInt32(0));

    /// <summary>Two sides fight at once, and nobody chooses anything. The asker's request books it.</summary>
    public (FightEnd End, MB_RecData Record) FightOut(FightPlan plan)
    {
        var record = Set(plan, ChoosingSides(plan));
        int seed = Manage.Next(0, int.MaxValue), id = Add(plan, record, seed);
        record.sRecBattleName = $"{id}";
        new MB_InitAction(record, seed: seed, isRehearsal: true).Finish();
        var fighters = record.m_aryRunRoleD;
        Close(id, record);
        record.m_aryRunRoleD = [];
        return (new(id, plan.Kind, plan.Board, plan.Stake, record.isLeftWin, plan.Left.Leader, plan.Right.Leader, fighters), record);
    }

    /// <summary>How many of ten such fights the left side would win today.</summary>
    public int OfTen(FightPlan plan) => SiegeTrial.OfTen(Set(plan, ChoosingSides(plan)));

    /// <summary>Nobody steers them, but whoever has a player does what he would do.</summary>
    static Dictionary<bool, int> ChoosingSides(FightPlan plan) =>
        new[] { (IsLeft: true, plan.Left.Leader), (IsLeft: false, plan.Right.Leader) }
            .Where(side => side.Leader is { IsNative: false }).ToDictionary(side => side.IsLeft, side => side.Leader!.Account);

    // While it lasts.

    /// <summary>The fight that goes on since somebody has lost his line, as it began; null when there is none.</summary>
    public MB_RecData? Of(Player player) =>
        running.Values.FirstOrDefault(fight => fight.Characters.Contains(player.Character)) is { } fight ? AtFirst(fight) : null;

    /// <summary>The record of a fight for somebody who sees it from now on.</summary>
    static MB_RecData ShownTo(Player player, RunningFight fight)
    {
        player.Sees = fight.Name;
        return AtFirst(fight);
    }

    static MB_RecData AtFirst(RunningFight fight)
    {
        var shown = BattleReplay.Prepare(fight.Record);
        (shown.m_aryRunRoleD, shown.m_arySequenceAction, shown.dicBR) = ([], [], []);
        return shown;
    }

    MB_RecData Show(Call call)
    {
        if (running.Values.FirstOrDefault(fight => fight.PlayerOf(isLeft: true) == call.Account && !fight.HasBegun) is not { } fight)
            throw new Refused("这场仗已经打完了。");
        return ShownTo(call.Player, fight);
    }

    /// <summary>How does it stand? At its beginning that means that he sees it; at its end he hears what it has brought.</summary>
    WS_NormalRC See(Call call, WS_GetBattleStateC ask)
    {
        if (running.Values.FirstOrDefault(fight => fight.Name == ask.m_sRecName) is { } fight)
        {
            bool isBack = call.Player.Sees != fight.Name && fight.Characters.Contains(call.Player.Character);
            if (isBack) call.Player.Sees = fight.Name;
            if (fight.Loaded(call.Account)) call.After(() => GoOn(fight));
            else if (isBack && fight.HasBegun) call.After(() => call.Player.Line.Say(fight.ToldAgain(Now)));
            return new();
        }
        call.TellLater(StreamMessages.Turn, new() { recName = ask.m_sRecName ?? "", isError = true });
        call.Player.Sees = null;
        call.TellHeld();
        return new();
    }

    /// <summary>A choice that comes too late or can't be done changes nothing; the time runs on.</summary>
    WS_NormalRC Choose(Call call, WS_BattleRoleChooseC choice)
    {
        if (running.Values.FirstOrDefault(fight => fight.Name == choice.m_sRecName) is { } fight && fight.Choose(call.Account, choice))
            call.After(() => Act(fight));
        return new();
    }

    void Act(RunningFight fight)
    {
        Safely(fight.Id, fight.Act);
        if (running.ContainsKey(fight.Id)) GoOn(fight);
    }

    bool IsThere(RunningFight fight, int account) => rules.Find(account)?.Sees == fight.Name;

    /// <summary>The fight waits a while for whoever has lost his line.</summary>
    bool IsAwaited(RunningFight fight, int account) => fight.IsAwaited(account, IsThere(fight, account), Now);

    void GoOn(RunningFight fight) => Safely(fight.Id, () =>
    {
        foreach (int gone in fight.Players)
            if (!IsAwaited(fight, gone) && fight.GivesUp(gone)) rules.Happen(call => TellOther(call, fight, gone));
        fight.GoOn(account => IsAwaited(fight, account), Now);
        if (fight.IsOver)
        {
            running.Remove(fight.Id);
            if (!Book(fight.Id, fight.Record)) unwritten.Add((fight.Id, fight.Record, Now + TriedFor));
        }
        var news = fight.News();
        foreach (int account in fight.Players)
            if (IsThere(fight, account)) rules.Find(account)!.Line.Say(news);
    });

    void TellOther(Call call, RunningFight fight, int gone)
    {
        foreach (int other in fight.Players)
            if (other != gone && IsThere(fight, other)) call.Tell(other, TextMessages.Said, new() { text = $"{fight.NameOf(gone)}走开了。剩下的几招，由影子打完。", type = 1 });
    }

    /// <summary>A fight that goes wrong ends nobody else's evening. It stays open, and the next start tries it again.</summary>
    void Safely(int id, Action step)
    {
        try { step(); }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            running.Remove(id);
            GameLog.Current.Error($"The fight {id} cannot go on. {problem}");
        }
    }

    /// <summary>Time passes: nobody waits for ever for somebody else.</summary>
    public void Pass()
    {
        foreach (var fight in running.Values.ToList())
            if (!fight.HasBegun && fight.IsLate(Now)) GoOn(fight);
            else if (fight.Due is { } due
                && fight.PlayerOf(due.getIsLeft()) is var account
                && (IsThere(fight, account) ? fight.IsLate(Now) : !IsAwaited(fight, account)))
                Act(fight);
        unwritten.RemoveAll(late => Now >= late.Until || Book(late.Id, late.Record)); // the next start tries what is left
        if (cleared == rules.Clock.Today) return;
        cleared = rules.Clock.Today;
        rules.Happen(_ => Data.Change($"DELETE FROM fight WHERE done < {Now - Kept}"));
    }

    // The end.

    /// <summary>Fights out what a server has left open.</summary>
    public void Resume()
    {
        foreach (var (id, seed, start) in Data.All(
                $"SELECT id, seed, start FROM fight WHERE done IS NULL ORDER BY id",
                row => (row.GetInt32(0), row.GetInt32(1), row.GetString(2))))
            Safely(id, () =>
            {
                var record = G_Fun.getObFromJosn<MB_RecData>(start)!;
                record.sRecBattleName = $"{id}";
                new MB_InitAction(record, seed: seed, isRehearsal: true).Finish();
                Book(id, record);
            });
    }

    /// <summary>Writes down how it ended; false when that stood there already.</summary>
    bool Close(int id, MB_RecData record)
    {
        string? kept = null;
        if (record.m_oRecType is not (MB_RecTypeE.Fuben or MB_RecTypeE.QC_PK))
        {
            var fighters = record.m_aryRunRoleD;
            record.m_aryRunRoleD = []; // whoever sees it again works them out
            kept = G_Fun.CompressToBufferLZ4(G_Fun.getObToJosn(record));
            record.m_aryRunRoleD = fighters;
        }
        return Data.Change(
            $"UPDATE fight SET done = {Now}, l_win = {record.isLeftWin}, start = '', rec = {kept} WHERE id = {id} AND done IS NULL") == 1;
    }

    /// <summary>What its end brings, once. Answers whether that could be kept.</summary>
    bool Book(int id, MB_RecData record) => rules.Happen(call =>
    {
        call.IsSecret = true;
        if (!Close(id, record)) return;
        var end = Data.All($"SELECT kind, board, stake, ifnull(l, 0), ifnull(r, 0) FROM fight WHERE id = {id}", row =>
            new FightEnd(
                id, (MB_RecTypeE)row.GetInt32(0), row.GetInt32(1), row.GetString(2), record.isLeftWin,
                rules.Characters.Find(row.GetInt32(3)), rules.Characters.Find(row.GetInt32(4)), record.m_aryRunRoleD))[0];
        ends[end.Kind](call, end);
        TellAbsent(call, end, record);
    }, rules.Find(record.L_ID));

    /// <summary>Whoever was away while he fought hears how it went, or reads it when he comes back.</summary>
    void TellAbsent(Call call, FightEnd end, MB_RecData record)
    {
        foreach (var fighter in new[] { end.Left, end.Right })
        {
            if (fighter == null || !record.m_aryInitRoleD.Exists(one => one.m_bIsPlayerC && one.m_bIsLeft == (fighter == end.Left)))
                continue;
            string outcome = Outcome(record, fighter == end.Left);
            if (rules.Find(fighter.Account) is { } there && there.Sees == record.sRecBattleName) there.Outcome = outcome;
            else rules.Chat.Inform(call, fighter, outcome);
        }
    }

    static string Outcome(MB_RecData record, bool isLeft) =>
        $"你离开的时候，和{record.m_aryInitRoleD.Find(one => one.m_bIsLeft != isLeft)?.getNickName()}的那一仗打完了：你{(isLeft == record.isLeftWin ? "赢" : "输")}了。";

    /// <summary>Somebody goes home before he has looked at the end of a fight that is over: he reads it when he comes back.</summary>
    public void SeeOff(Call call, Player player)
    {
        if (player.Outcome.Length > 0 && rules.Characters.Find(player.Character) is { } who) rules.Chat.Note(call, who, player.Outcome);
    }

    // Afterwards.

    /// <summary>Everything that happened in a fight, as JSON; null once it is forgotten.</summary>
    public string? Record(int id) =>
        Data.First($"SELECT rec FROM fight WHERE id = {id} AND rec IS NOT NULL", row => G_Fun.DecompressBufferLZ4(row.GetString(0)));

    /// <summary>The same for somebody who may know of it: it was fought in his world.</summary>
    string? Recall(Character asker, string id) =>
        int.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out int number)
        && Data.Number(
            $"SELECT count(*) FROM fight JOIN character ON character.id IN (l, r) WHERE fight.id = {number} AND world = {asker.World}") > 0
            ? Record(number)
            : null;
}
