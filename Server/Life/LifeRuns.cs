using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Varnok.Server;

/// <summary>Dungeons: who may enter, what happened there, and fights, which are fought out here and seen later.</summary>
sealed class LifeRuns : LifeRoom
{
    public const string Fight = "战斗";
    /// <summary>The girl at the river has opened her shop.</summary>
    public const string HasShop = "副本_巧儿开铺";
    const string Key = FuBenD_Ma.Key, Shovel = "洛阳铲", Dug = "挖到 ", Ended = "副本结束", Passed = "副本-通过",
        SentHome = "副本-退出";
    const int BreaksIn = 50, TiresIn = 10, Wear = 2;

    public LifeRuns(Rules rules, Answers answers) : base(rules, answers)
    {
        On(DungeonMessages.Enter, Enter);
        On(DungeonMessages.Leave, Leave);
        On(FightMessages.Fight, StartFight);
        rules.Fights.On(MB_RecTypeE.Fuben, Finish);
        On(DungeonMessages.Sweeps, deed => new()
        {
            sdNum = SweepsLeft(deed.Me),
            passed = Data.All($"SELECT fb FROM journey WHERE c = {deed.Me.Id} AND cleared > 0", row => row.GetInt32(0)),
            lucky = Rules.Encounters.Lucky(deed.Me) ?? "",
        });
        On(DungeonMessages.Dig, Dig);
    }

    protected override bool IsForRoles(Request question) => true;

    static int Number(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0;

    sealed record Run(int Dungeon, string Done);

    Run? Of(Character who) => Data.First($"SELECT fb, done FROM run WHERE c = {who.Id}", row => new Run(row.GetInt32(0), row.GetString(1)));

    /// <summary>Nodes that have happened since he came in.</summary>
    public string[] Done(Character who) => Of(who)?.Done.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

    /// <summary>The same for a game, which doesn't count how often.</summary>
    public Dictionary<string, bool> Happened(Character who) => Done(who).Distinct().ToDictionary(node => node, _ => true);

    /// <summary>The dungeon in which he is, for a game that begins there.</summary>
    public WS_SaveFB_C? Where(Character who) => Of(who) is not { } run ? null : new()
    {
        nowFB = Text(run.Dungeon),
        x = PlayerMoveC.StartCell,
        y = PlayerMoveC.StartCell,
        dicFB_Run = Happened(who),
        gen_dic_map = MapOf(who, run.Dungeon),
        isTaken = Data.Number($"SELECT claimed FROM journey WHERE c = {who.Id} AND fb = {run.Dungeon}") == 1,
    };

    Dictionary<string, GenMapSaveGo> MapOf(Character who, int dungeon)
    {
        var part = Rules.Maps.GiveTo(who, dungeon);
        return (IsCleared(who, dungeon) ? part.Known : part.Made) is { } map ? new() { [Text(dungeon)] = map } : [];
    }

    WS_FreeFB_EnterRC Enter(Deed deed, WS_FreeFB_EnterC ask)
    {
        int dungeon = Number(ask.fb_id);
        if (Of(deed.Me)?.Dungeon != dungeon) Begin(deed, dungeon);
        var happened = Happened(deed.Me);
        // before she has ever left the river, nobody is her neighbour
        if (dungeon == MapPart.RiverFerry && deed.Save.IsMarked(HasShop) && Rules.Family.IsNeighbourAtRiver(deed.Me)) happened[LifeFamily.BecomesNeighbour] = true;
        return new()
        {
            fb_id = Text(dungeon),
            dicRun = happened,
            gen_dic_map = MapOf(deed.Me, dungeon),
            fb_sd = deed.Me.Role is { } role ? JObject.Parse(G_Fun.getObToJosn(role)) : null
        };
    }

    void Begin(Deed deed, int dungeon)
    {
        var me = deed.Me;
        if (me.Role != null) throw Rules.Words.No("不在时辰");
        if (Of(me) != null) ComeHome(deed.Call, me); // nobody is in two places, and what he found in one stays there
        var row = FuBenD_Ma.GI().getD4ID(Text(dungeon));
        if (dungeon >= MapPart.FirstTribulation) CheckTribulation(me, dungeon);
        else if (row == null || row is { isUnShow: true } && Text(dungeon) != LiLianMa.Sect) throw Rules.Words.No("找不到人");
        else if (Text(dungeon) == LiLianMa.Sect)
        {
            if (Rules.Sects.Of(me) is not (not 0 and var sect)) throw new Refused("你还没有宗门。");
            deed.Say($"山门的匾上写着：{Data.First($"SELECT name FROM sect WHERE id = {sect}", named => named.GetString(0))}。");
        }
        else if (dungeon == MapPart.RiverFerry && !IsAbove(me) && Rules.Family.IsOfHisHouse(me, nameof(Words.林巧儿))) throw Rules.Words.No("同名同脸");
        else if (dungeon == MapPart.RiverFerry && me.AgeAt(Now) < Romance.AdultAge) throw Rules.Words.No("未满十八");
        else if (!IsAbove(me) && (row.parent.Length > 0 || row.id == FuBenD_Ma.IllusionRealm)) throw new Refused(OnlyAbove); // the coachman there knows fewer ways
        else if (!LifeBedroom.IsOpenTo(me, row)) throw Rules.Words.No("没同路", row.parent);
        else if (row.pre_id != 0 && !IsCleared(me, row.pre_id)) throw new Refused($"先把【{FuBenD_Ma.GI().getD4ID(Text(row.pre_id))?.name}】走到底。");
        else Pay(deed, row);
        string done = Data.First(
            $"SELECT done FROM paused WHERE c = {me.Id} AND fb = {dungeon} AND day = {Rules.Clock.Today}", kept => kept.GetString(0)) ?? "";
        Data.Change($"INSERT OR REPLACE INTO run (c, fb, done) VALUES ({me.Id}, {dungeon}, {done})");
        me.Place = row?.CPart ?? dungeon;
        me.Save.ResetFuBenCondi(Rules.Maps.Of(me.Place).Menus.LeftOver(Done(me))); // he had turned back before the end
        Rules.People.HasGone(deed.Call, deed.Call.Player);
        if (row?.isPD_FB() != true) return;
        deed.Call.Player.Himself = G_Fun.Copy(me.Save);
        Rules.Bedroom.PlayRole(me, row);
    }

    void CheckTribulation(Character me, int dungeon)
    {
        var person = me.Person;
        if (Rules.Ascension.HasOutgrown(me)) throw new Refused("这处修真界到头了，雷打不下来。再往上，只有飞升。");
        if (dungeon != MapPart.FirstTribulation + person.m_uJJ_Idx
            || person.XiuZhenExp < XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx).to)
            throw Rules.Words.No("境界不足");
    }

    void Pay(Deed deed, FuBenOne_D row)
    {
        if (EndsDay(row) && Rules.Limits.Today(deed.Me, DoneToday.Journey + row.id) > 0) throw Rules.Words.No("走过了");
        if (row.isDayOne || !row.loop && row.isPD_FB()) deed.Count(DoneToday.Journey + row.id, 1, "走过了");
        if (row.id == FuBenD_Ma.IllusionRealm) deed.Hand(Key, 1);
        for (int i = 0; i < row.costName?.Count; i++)
        {
            double price = G_Fun.getListOne4Idx(row.costNum, i);
            if (row.costName[i] == "行动力") deed.Spend(price);
            else deed.Hand(row.costName[i], price);
        }
    }

    /// <summary>Whoever comes to the end of it has seen it for today. Who is beaten or turns back may try again.</summary>
    static bool EndsDay(FuBenOne_D row) => !row.loop && !row.isDayOne && !row.isPD_FB();

    /// <summary>What he is given there he isn't given again today, also if he goes before the end.</summary>
    void KeepForToday(Character me, MC_ActionOne_D node)
    {
        if (me.Role != null || Of(me) is not { } run || FuBenD_Ma.GI().getD4ID(Text(run.Dungeon)) is not { } row || !EndsDay(row)) return;
        if (node.posTo == null && node.rewardName?.Exists(word => ManageExplains.GI().getExplainByName(word) != null) != true) return;
        Data.Change($"""
            INSERT INTO paused (c, fb, day, done) VALUES ({me.Id}, {run.Dungeon}, {Rules.Clock.Today}, {node.id})
            ON CONFLICT DO UPDATE SET done = iif(day = excluded.day, done || ' ' || excluded.done, excluded.done), day = excluded.day
            """);
    }

    /// <summary>He is out, whatever he asks. What he found in some dungeons stays there.</summary>
    WS_NormalRC Leave(Deed deed, WS_FreeFB_LeftC _)
    {
        // what came to him while he was somebody else he hears when he is himself again
        if (deed is { Me.Role: not null, Call.Player: { Himself: { } known } player })
            deed.Call.After(() => Rules.Happen(call => new Ledger(call.Me, known).Tell(call), player));
        ComeHome(deed.Call, deed.Me);
        return new();
    }

    /// <summary>Nobody is anywhere else than at home any more.</summary>
    public void ComeHome(Call call, Character me)
    {
        if (me.Role != null) Rules.Bedroom.EndRole(me);
        if (Data.First($"SELECT found FROM run WHERE c = {me.Id}", row => row.GetString(0)) is { } found)
            foreach (string goods in found.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                if (me.Person.getGoodNum(goods) >= 1) me.Person.subGoods4Bags(goods, 1);
        if (FuBenD_Ma.GI().getD4ID(Text(me.Place)) is { isRandMap: true }) me.Save.ResetFuBenCondi(Rules.Maps.Of(me).Menus.Marks);
        Data.Change($"DELETE FROM run WHERE c = {me.Id}");
        call.After(() => Rules.Maps.Forget(me)); // who is refused stays where he was
        me.Place = me.Kind == SaveDataE.YueKa_FS ? MapPart.Home : MapPart.OtherRealm;
        using (Rules.As(me)) XiuLianManage.Heal(me.Person, me.Save.m_dicPD_SD.Values);
    }

    /// <summary>Something that he will lose when he leaves.</summary>
    public void Lend(Deed deed, string goods)
    {
        deed.Person.addGoods4Bag(goods, 1);
        Data.Change($"UPDATE run SET found = found || ' ' || {goods} WHERE c = {deed.Me.Id}");
    }

    /// <summary>How many of some goods are his own, and not only lent to him.</summary>
    public double Own(Character who, string goods) =>
        who.Person.getGoodNum(goods)
            - (Data.First($"SELECT found FROM run WHERE c = {who.Id}", row => row.GetString(0))?.Split(' ').Count(lent => lent == goods) ?? 0);

    /// <summary>A node has happened: it is remembered as long as he is there, and its end for good.</summary>
    public void HasHappened(Character who, MC_ActionOne_D node)
    {
        Data.Change($"UPDATE run SET done = done || ' ' || {node.id} WHERE c = {who.Id}");
        KeepForToday(who, node);
        if (!IsEnd(node)) return;
        who.Save.AddFuBenCondi(NextThing.HasTravelled);
        Rules.Limits.Renew(who.Id); // behind a thunder he has room again for what waited
        if (FuBenD_Ma.GI().getD4ID(Text(who.Place)) is { } row && EndsDay(row)) Rules.Limits.Use(who, DoneToday.Journey + row.id);
        Data.Change($"INSERT INTO journey (c, fb, cleared) VALUES ({who.Id}, {who.Place}, 1) ON CONFLICT DO UPDATE SET cleared = 1");
    }

    static bool IsEnd(MC_ActionOne_D node) => node.rewardName?.Exists(word => word is Ended or Passed or SentHome) == true;

    /// <summary>Whoever has come to the end of a journey has learned something on the way, once a day from each.</summary>
    public void LearnFrom(Deed deed, MC_ActionOne_D node)
    {
        string journey = DoneToday.LearntIn(deed.Me.Place);
        if (!IsEnd(node)
            || Rules.Limits.Today(deed.Me, journey) > 0
            || FuBenD_Ma.GI().getD4ID(Text(deed.Me.Place)) is not { } row)
            return;
        Rules.Limits.Use(deed.Me, journey);
        var himself = deed.Me.Person; // also where he was a child again
        deed.Strive(row.Effort, himself);
    }

    /// <summary>The story at the ferry is over, and two are left.</summary>
    public static bool EndsAtRiver(Character who, MC_ActionOne_D node) =>
        who.Place == MapPart.RiverFerry && node.rewardName?.Contains(Ended) == true;

    public bool IsCleared(Character who, int dungeon) =>
        Data.Number($"SELECT cleared FROM journey WHERE c = {who.Id} AND fb = {dungeon}") == 1;

    // Fights.

    /// <summary>What the end of a fight has to know: the part of the map, and the node that began it.</summary>
    sealed class Stake { public int part, x, y; public string from = "", node = ""; }

    WS_FreeFB_StartBattleRC StartFight(Deed deed, WS_FreeFB_StartBattleC ask)
    {
        var (me, part) = (deed.Me, Rules.Maps.Of(deed.Me));
        if (part.Node(ask.to_id) is not { battleEndTo: [_, _, ..] } node
            || node.rewardName?.Contains(Fight) != true
            || part.Node(ask.f_id) is not { } from
            || !part.Offers(from, ask.to_id, (ask.x, ask.y), LifeBedroom.Knows(me), Done(me)))
            throw Rules.Words.No("找不到人");
        if (deed.Person.IsWornOut) throw new Refused(FightMessages.MustRest + "。");
        if (Rules.Fights.IsFighting(me)) throw new Refused(Fights.Busy); // the end of the longer one would heal the wounds of the other
        Rules.Nodes.Fight(deed, node);
        var record = Set(me, [from.name ?? "", .. from.roleNames ?? []], from.joinNames ?? []);
        if (me.Role != null) Rules.Bedroom.Weaken(me, record);
        if (ask.isUseDJD && me.Place >= MapPart.FirstTribulation) UsePills(deed.Person, record);
        if (me.Place < MapPart.FirstTribulation && Of(me) != null) record.sFuBenID = Text(me.Place); // there he keeps his wounds
        (record.sFuBenFromID, record.sFuBenToID) = (ask.f_id, ask.to_id);
        var plan = new FightPlan(MB_RecTypeE.Fuben, FightSide.Alone(me), new(null, []))
        {
            Made = record,
            Stake = G_Fun.getObToJosn(new Stake { part = me.Place, x = ask.x, y = ask.y, from = ask.f_id, node = ask.to_id })
        };
        if (!ask.isFastBattle) record = Rules.Fights.Open(deed.Call, plan);
        else
        {
            (var end, record) = Rules.Fights.FightOut(plan);
            record.m_aryRunRoleD = [.. end.Fighters]; // his game reads his wounds there, and what he could have done
            Finish(deed, end);
            deed.Call.IsSecret = true;
        }
        return new() { to_id = ask.to_id, recData = G_Fun.getObToJosn(record) };
    }

    void Finish(Call call, FightEnd end)
    {
        if (end.Left is not { } me) return;
        using var _ = Rules.As(me);
        var before = new Ledger(me);
        Finish(new Deed(Rules, call, me), end);
        before.Tell(call);
        Rules.Limits.Tell(call, me);
        call.Keep(me);
    }

    /// <summary>Wounds stay, and what the node promises for a victory or a defeat happens, as long as both are still there: nobody is beaten twice.</summary>
    void Finish(Deed deed, FightEnd end)
    {
        var stake = G_Fun.getObFromJosn<Stake>(end.Stake)!;
        bool isThere = deed.Me.Place == stake.part;
        if (stake.part < MapPart.FirstTribulation)
        {
            if (isThere && Of(deed.Me) != null) Wound(deed, end.Fighters); // at home they heal, and elsewhere he may be somebody else
            WearOut(deed);
        }
        var part = Rules.Maps.Of(deed.Me);
        if (isThere
            && IsStillOffered()
            && part.Node(part.Node(stake.node)!.battleEndTo![end.IsLeftWin ? 0 : 1]) is { } next
            && !(end.IsLeftWin && Done(deed.Me).Contains(next.id))) // his like may stand elsewhere, and brings nothing new
            Rules.Nodes.Happen(deed, next);

        // Fights that a server from before 2027 has left open don't know who had offered them. Can go in 2028.
        bool IsStillOffered() => stake.from.Length == 0
            ? part.Node(stake.node)?.battleEndTo != null
            : part.Node(stake.from) is { } from
            && part.Offers(from, stake.node, (stake.x, stake.y), LifeBedroom.Knows(deed.Me), Done(deed.Me));
    }

    static void Wound(Deed deed, IEnumerable<BattleRoleData> fighters)
    {
        foreach (var fighter in fighters.Where(fighter => fighter.m_bIsLeft))
            if (fighter.name == deed.Person.getName())
                (deed.Person.m_uPD_NowHP, deed.Person.m_uPD_NowMP) = (fighter.hp == 0 ? M_PData.LeastHP : fighter.LeftHP, fighter.LeftMP);
            else if (deed.Save.m_dicPD_SD.GetValueOrDefault(fighter.name) is { } companion)
                (companion.nowSD_HP, companion.nowSD_MP) = fighter.hp == 0 ? (-1, -1) : (fighter.LeftHP, fighter.LeftMP);
    }

    /// <summary>Every fight leaves its marks on forged gear.</summary>
    static void WearOut(Deed deed)
    {
        foreach (var slot in deed.Person.m_dicPDED.Values)
        {
            if (slot.getGID(deed.Person) is not { IsForged: true, NaiJiu: > 0 } piece) continue;
            piece.NaiJiu = Math.Max(0, piece.NaiJiu - Wear);
            if (piece.NaiJiu == 0) deed.Say($"你的{piece.toED(slot.lsName)?.name}磨坏了，用补天石修一修吧。");
        }
    }

    /// <summary>Both sides. Whoever waits in a dungeon is as strong as its table recommends.</summary>
    MB_RecData Set(Character me, List<string> foes, string[] friends)
    {
        var persons = ManagePerson.GI();
        foreach (string name in (string[])[.. foes, .. friends])
            if (persons.getPDByName(name, isCheck: false) is { m_bIsPlayer: false } rested)
                (rested.m_uPD_NowHP, rested.m_uPD_NowMP) = (-1, -1); // nobody waits there with the wounds of the last visitor
        var dungeon = FuBenD_Ma.GI().getD4ID(Text(me.Place));
        double recommended = dungeon?.id == FuBenD_Ma.IllusionRealm ? LifeIllusion.StrengthFor(me, Done(me)) : dungeon?.Strength ?? 0;
        try
        {
            if (recommended > 0)
                foreach (string foe in foes)
                    if (persons.getPDByName(foe, isCheck: false) is { } being) persons.AddNetNamePD(FuBenOne_D.Waiting(being, recommended));
            return Manage4Battle.Set(
                me.Playing.m_oPlayer!,
                [
                    .. foes.Select(name => new CharacterBattleData { name = name }),
                    .. friends.Select(name => new CharacterBattleData { name = name, isPlayerTeam = true })
                ],
                Fight,
                "");
        }
        finally { persons.ClearNetPD(); }
    }

    static void UsePills(M_PData person, MB_RecData record)
    {
        var cap = XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx);
        var pills = person.m_dicGoodsNum.Where(goods => goods.Value.baseN == cap.yaoK)
            .OrderBy(goods => goods.Value.lv) // a better one keeps off no more of it
            .Select(goods => (goods.Key, goods.Value.num))
            .ToList();
        if (pills.Sum(pill => pill.num) < cap.yaoV) throw new Refused(Refusal.NotOwned);
        double left = cap.yaoV;
        foreach (var (key, number) in pills)
        {
            double used = Math.Min(left, number);
            person.subGoods4Bags(key, used);
            if ((left -= used) <= 0) break;
        }
        record.m_aryRunRoleD = record.m_aryRunRoleD.ConvertAll(fighter => fighter.m_bIsLeft ? fighter : Weaker(fighter, ThunderAhead.WithPills));
    }

    public static BattleRoleData Weaker(BattleRoleData fighter, float rate)
    {
        var weaker = Calculate.Scaled(fighter, rate);
        (weaker.m_uIdx, weaker.m_bIsLeft, weaker.fActionV) = (fighter.m_uIdx, fighter.m_bIsLeft, fighter.fActionV);
        return weaker;
    }

    // Without the way.

    int SweepsLeft(Character who) => Math.Max(0, DoneToday.FreeSweeps - Rules.Limits.Today(who, DoneToday.Swept));

    /// <summary>The rewards of a dungeon that he knows.</summary>
    public void Sweep(Deed deed, int dungeon, int times)
    {
        if (FuBenD_Ma.GI().getD4ID(Text(dungeon)) is not { IsSwept: true } row || dungeon >= LifeMapMaker.FirstElement || !IsCleared(deed.Me, dungeon))
            throw new Refused("尚未通关。自己走到底一回，往后才能扫荡。");
        deed.Spend(Math.Max(0, times - SweepsLeft(deed.Me))); // first: nobody is strong enough for very many
        Rules.Limits.Use(deed.Me, DoneToday.Swept, times);
        for (int i = 0; i < times; i++) Reward(deed, row);
    }

    /// <summary>What a dungeon's table promises, once.</summary>
    public static void Reward(Deed deed, FuBenOne_D row)
    {
        for (int i = 0; i < row.rewardS?.Count; i++)
            if (Manage.Next(0, 100) < G_Fun.getListOne4Idx(row.rewardRand, i))
                deed.Me.Person.addGoods4Bag(
                    row.rewardS[i], Math.Max(1, Math.Floor(G_Fun.String2Float(G_Fun.getListOne4Idx(row.rewardNum, i) ?? "1"))));
    }

    WS_FreeFB_GrubRC Dig(Deed deed, WS_FreeFB_GrubC ask)
    {
        if (Rules.Maps.Of(deed.Me).Node(ask.action_id) is not { } node || node.rewardName?.Contains("城北深挖") != true || node.name != ask.n)
            throw Rules.Words.No("找不到人");
        if (deed.Person.getGoodNum(Shovel) < 1) throw new Refused(GrubManage.NeedsShovel);
        bool isBroken = Manage.Next(0, 100) < BreaksIn;
        if (isBroken) deed.Hand(Shovel, 1);
        bool isTired = Manage.Next(0, 100) < TiresIn && deed.Person.m_uXingDongLi > 0;
        if (isTired) deed.Spend(Math.Min(1, deed.Person.m_uXingDongLi));
        var found = GrubManage.Find(
            [.. (ManageExplains.GI().getExplainByPlaceName(ask.n) ?? []).Where(thing => Rules.Limits.Ever(deed.Me, Dug + thing.name) == 0)]);
        if (found != null && !GrubManage.IsNothing(found))
        {
            GrubManage.Give(deed.Person, found);
            if (ManageSave.GI().IsGetGoods(found.name)) Rules.Limits.UseUp(deed.Me, Dug + found.name);
        }
        deed.IsSaidElsewhere = found?.AddKey != Stones; // his game names what he found and what broke, but not how many stones
        return new() { is_d = isBroken, is_l = isTired, e_id = found?.id ?? "" };
    }
}
