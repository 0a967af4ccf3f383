namespace Varnok.Server;

/// <summary>Fights for practice, and duels that somebody offers to everybody. Nobody is hurt by either.</summary>
sealed class Duels : LifeRoom
{
    const string Permit = "决斗许可";
    const int MostTries = 5, WithCompany = 1 + DW_Ma.Most;
    const float Near = 0.2f;

    /// <summary>The offer of which somebody has let everybody know, by its end.</summary>
    readonly Dictionary<int, int> called = [];

    public Duels(Rules rules, Answers answers) : base(rules, answers)
    {
        On(DuelMessages.Standing, (deed, _) => new() { rank_times = SparsLeft(deed.Me), rank_num = Rules.Boards.PlaceByPower(deed.Me) });
        On(DuelMessages.Fight, Fight);
        On(DuelMessages.Offer, Offer);
        On(DuelMessages.TakeBack, (deed, _) =>
        {
            Forget(deed.Call, deed.Me);
            return new();
        });
        On(DuelMessages.State, (deed, _) => new() { wait_t = LeftOf(deed.Me) });
        rules.Fights.On(MB_RecTypeE.QC_PK, Learn);
        rules.Fights.On(MB_RecTypeE.YueZhanPK, Announce);
    }

    protected override string? WhyNot(Character me, Request question) => IsAbove(me) ? null : OnlyAbove;

    int SparsLeft(Character who) => Math.Max(0, DoneToday.MostSpars - Rules.Limits.Today(who, DoneToday.Spar));

    WS_FreeHD_PK_RC Fight(Deed deed, WS_FreeHD_PK_C ask)
    {
        if (ask.pk_type == WS_PK_Type.QieCuo) Spar(deed);
        else if (ask.pk_type != WS_PK_Type.YueZhan) throw Rules.Words.No("找不到人");
        else if (ask.isCreate) CallOut(deed);
        else Accept(deed, ask.pk_id);
        return new() { pk_type = ask.pk_type };
    }

    // Practice.

    void Spar(Deed deed)
    {
        var me = deed.Me;
        if (!IsOffered(me, "fs_切磋")) throw new Refused(OnlyAtHome);
        deed.Spend(DoneToday.EffortOfSpar);
        if (SparsLeft(me) == 0)
        {
            if (deed.Person.getGoodNum(Permit) < 1) throw Rules.Words.No("斗够了");
            deed.Hand(Permit, 1);
        }
        Rules.Limits.Use(me, DoneToday.Spar);
        var (plan, teacher) = PlanOf(me);
        Rules.Fights.Begin(deed.Call, plan with
        {
            Stake = G_Fun.getObToJosn(new Lesson
            {
                Body = Math.Max(teacher.m_uBodyExp, me.Person.m_uBodyExp),
                Mind = Math.Max(teacher.m_uXiuZhenExp, me.Person.m_uXiuZhenExp),
            })
        });
    }

    /// <summary>What the partner knew: no less than himself, however he came by his strength.</summary>
    sealed class Lesson { public double Body, Mind; }

    /// <summary>Who sat opposite last: next time somebody else does.</summary>
    readonly Dictionary<int, string> opposite = [];

    /// <summary>
    /// Somebody about as strong, wherever he is: he fights as he would. Those whom he has met lately come when there are no others. Where
    /// nobody is, one of the wild comes.
    /// </summary>
    (FightPlan Plan, M_PData Teacher) PlanOf(Character me)
    {
        Rules.Natives.Of(me.World);
        int own = StrengthOf(me);
        double least = own * (1 - Near), most = own * (1 + Near);
        var others = Data.All($"""
            SELECT character.id FROM character JOIN account ON account.id = character.account
            WHERE world = {me.World} AND character.id <> {me.Id} AND power BETWEEN {least} AND iif(issued = 0, {most}, {most * WithCompany})
            """, row => row.GetInt32(0));
        var last = Rules.Fights.LastAgainst(me);
        var fresh = others.Except(last).ToList();
        var known = last.Distinct().Where(others.Contains).Reverse().ToList(); // the one whom he hasn't seen for longest first
        for (int tries = 0; tries < MostTries && fresh.Count + known.Count > 0; tries++)
        {
            var from = fresh.Count > 0 ? fresh : known;
            int at = from == fresh ? Manage.Next(0, fresh.Count) : 0;
            var partner = Rules.Characters.Find(from[at])!;
            from.RemoveAt(at);
            double his = StrengthOf(partner);
            if (his < least || his > most || partner.Name == opposite.GetValueOrDefault(me.Id)) continue;
            opposite[me.Id] = partner.Name;
            return (new(MB_RecTypeE.QC_PK, FightSide.Alone(me), FightSide.Alone(partner) with { IsPlayed = false }), partner.Person);
        }
        return (new(MB_RecTypeE.QC_PK, FightSide.Alone(me), new(null, [])) { Made = AgainstStranger(me) }, me.Person);
    }

    /// <summary>How strong somebody is alone: nobody brings his company to a spar, though the boards count it.</summary>
    int StrengthOf(Character who)
    {
        using var _ = Rules.AsHimself(who);
        return Calculate.getFT(who.Person);
    }

    /// <summary>The wild sends whoever is worth fighting. Practice begins unhurt.</summary>
    MB_RecData AgainstStranger(Character who)
    {
        using var _ = Rules.AsHimself(who);
        var me = who.Person;
        var (hp, mp) = (me.m_uPD_NowHP, me.m_uPD_NowMP);
        (me.m_uPD_NowHP, me.m_uPD_NowMP) = (-1, -1);
        try
        {
            for (int tries = 0; ; tries++)
            {
                var record = Manage4Battle.Set(me, [new() { name = "" }], "请教", "");
                string stranger = record.m_aryRunRoleD.First(fighter => !fighter.m_bIsLeft).getNickName();
                if (stranger == opposite.GetValueOrDefault(who.Id) && tries < MostTries) continue;
                opposite[who.Id] = stranger;
                return record;
            }
        }
        finally { (me.m_uPD_NowHP, me.m_uPD_NowMP) = (hp, mp); }
    }

    void Learn(Call call, FightEnd end)
    {
        if (end.Left is not { } me) return;
        var (before, deed, teacher) = (new Ledger(me), new Deed(Rules, call, me), G_Fun.getObFromJosn<Lesson>(end.Stake)!);
        var (hit, himself) = (1 - end.RightHealth, me.Person); // he may be somebody else by now
        if (XiuLianManage.Room("内功", himself) == 0) deed.Say("炼体没长，筋骨已经满了。");
        Deed.Train(Action4Win.Learnt(teacher.Body, himself.m_uBodyExp, hit), himself);
        deed.Learn(Action4Win.Learnt(teacher.Mind, himself.m_uXiuZhenExp, hit), himself);
        before.Tell(call);
        if (end.Fighters.FirstOrDefault(fighter => !fighter.m_bIsLeft)?.getNickName() is { } partner)
        {
            string kind = Strangers.GI().IsThing(partner) ? "-野物" : ""; // two old doors have no shoulder to rub
            deed.Say(Rules.Words.News((end.IsLeftWin ? "切磋赢" : "切磋输") + kind, partner));
        }
        if (end.Right is { } shadow)
        {
            string news = Rules.Words.News(end.IsLeftWin ? "影子输" : "影子赢", me.Name);
            if (Rules.Friends.Find(me, shadow.Account) != null) Rules.Chat.Inform(call, shadow, news); // a friend reads it tomorrow, too
            else call.Tell(shadow.Account, TextMessages.Said, new() { text = news });
        }
        call.Keep(me);
    }

    // Duels.

    public int LeftOf(Character who) => Math.Max(0, Data.Number($"SELECT until FROM offer WHERE c = {who.Id}") - Now);

    WS_FreeHD_YueZhanRC Offer(Deed deed, WS_FreeHD_YueZhanC _)
    {
        if (LeftOf(deed.Me) is > 0 and var left) return new() { wait_t = left };
        deed.Pay(DuelMessages.Price);
        Data.Change($"INSERT OR REPLACE INTO offer (c, until) VALUES ({deed.Me.Id}, {Now + DuelMessages.OfferStands})");
        return new() { wait_t = DuelMessages.OfferStands };
    }

    /// <summary>Lets everybody know that he waits, once.</summary>
    void CallOut(Deed deed)
    {
        var me = deed.Me;
        int until = Now + LeftOf(me);
        if (until == Now) throw new Refused("请先开始约战。");
        if (called.GetValueOrDefault(me.Id) == until) return;
        deed.Call.After(() => called[me.Id] = until);
        Rules.Chat.TellDuel(deed.Call, me, new()
        {
            ls = DuelMessages.Price,
            ft = me.Power,
            now_ft = me.Power,
            id = me.Account,
            preS = Rules.Words.News("约战挂出", me.Name)
        });
        string there = new ChatClickContent { yz_id = me.Account, ls = DuelMessages.Price }.On("点击挑战");
        foreach (var friend in Rules.Friends.Around(me))
            deed.Call.Tell(friend.Account, TextMessages.Said, new() { text = Rules.Words.News("好友约战", me.Name) + there });
    }

    void Accept(Deed deed, int challenger)
    {
        if (challenger == deed.Me.Account) throw new Refused("不能挑战自己。");
        int id = Data.Number(
            $"SELECT c FROM offer JOIN character ON character.id = c WHERE account = {challenger} AND world = {deed.Me.World} AND until > {Now}");
        if (id == 0 || Data.Change($"DELETE FROM offer WHERE c = {id}") == 0)
            throw new Refused(Rules.Find(challenger) is { } host && Rules.Characters.Find(host.Character) is { } fighter && Rules.Fights.IsFighting(fighter)
                ? "已经有人应战了。"
                : "那边已经不等了。");
        var player = Rules.Find(challenger);
        if (player?.Character != id || Rules.Characters.Find(id) is not { } other) throw Rules.Words.No("对方不在");
        if (player.Sees != null || Rules.Fights.IsFighting(other)) throw new Refused("对面手上还有一场，打完才来。"); // torn from that one, he would never see what it led to
        deed.Pay(DuelMessages.Price);
        Rules.Chat.ForgetDuel(deed.Call, other);
        Rules.Fights.Begin(deed.Call, new(MB_RecTypeE.YueZhanPK, FightSide.Of(other), FightSide.Of(deed.Me)));
    }

    void Forget(Call call, Character who)
    {
        Data.Change($"DELETE FROM offer WHERE c = {who.Id}");
        Rules.Chat.ForgetDuel(call, who);
    }

    /// <summary>The world reads who has won, and can see it again.</summary>
    void Announce(Call call, FightEnd end)
    {
        if (end is not { Winner: { } winner, Loser: { } loser }) return;
        Rules.Chat.TellDuel(call, winner, new() { b_id = end.Id, preS = $"约了一场，胜了【{loser.Name}】。" });
        Tell(winner, "约战赢", loser);
        Tell(loser, "约战输", winner);

        // Whoever went home in the middle of it helps nobody up. How it ended he reads as after every other fight.
        void Tell(Character who, string news, Character other) => call.Tell(who.Account, TextMessages.Said,
            new() { text = Rules.Words.News(news + (call.IsPlayed(other) ? "" : "-影子"), other.Name) });
    }

    /// <summary>Whoever has waited in vain is told.</summary>
    public void Pass()
    {
        foreach (int id in Data.All($"SELECT c FROM offer WHERE until <= {Now}", row => row.GetInt32(0)))
            Rules.Happen(call =>
            {
                if (Rules.Characters.Find(id) is not { } who) return;
                Forget(call, who);
                Rules.Chat.Inform(call, who, Rules.Words.News("约战无人"));
            });
    }
}
