namespace Varnok;

// The card of an action between two persons, and how its outcome is told.
public sealed partial class MainBaseWin
{
    const string WithPills = "·服丹", Thunder = "渡劫", Bare = "空手·", Doctor = "医馆";

    /// <summary>
    /// Shows a popup row as a card: its text, what it would bring and cost, and a button for each way on.
    /// </summary>
    public void ShowDoActionWin(VK_RelationActionOneD a_d, M_PData f_pd, M_PData to_pd, bool isCanClose,
        VK_PlayerActionMsg? msg)
    {
        VK_Game.GI().RowRuns?.Invoke(a_d.name);
        CharacterManage.GI().RemoveAllCharacterWin();
        KeepPills(a_d, f_pd);
        ShowWayOn(a_d, f_pd);
        var shown = string.IsNullOrEmpty(a_d.showEvent) ? a_d : VK_Relation_Action.GI().getD4Name(a_d.showEvent) ?? a_d;
        var card = new CharacterOne_D
        {
            name = string.IsNullOrEmpty(a_d.showTitle) ? shown.name : a_d.showTitle,
            explain = CardText(shown, f_pd, to_pd) + Instead(a_d, f_pd, to_pd),
            mainAnswer = MainAnswer(a_d, f_pd, to_pd),
            outOfReach = OutOfReach(a_d, f_pd, to_pd),
        };
        a_d.actionText = a_d.actionText?.ConvertAll(button => VK_RelationGen.GI().ReplaceDoActionS(f_pd, to_pd, getSD(), button, "", "", ""));
        card.AddMCA(a_d.actionText ?? [], DoAction);
        if (a_d.auto_key == LastEvent) AddText($"[FFEB04]{card.name}[-]\n{card.explain}"); // the book tells who came, not only how it ended
        isCanClose |= msg?.isCanCloseWin == true;
        getSD().m_oOpenEvent = isCanClose
            ? null
            : new() { row = a_d.name, initiator = f_pd.getName(), receiver = to_pd.getName() };
        CharacterManage.GI().ShowCharacterWin(card,
            _cbd: new VK_DoAction { a_d = a_d, f_pd = f_pd, to_pd = to_pd, isGX = msg?.isGX == true },
            isCanClickBG: isCanClose);
    }

    HashSet<int> OutOfReach(VK_RelationActionOneD asked, M_PData initiator, M_PData receiver) =>
        [.. (asked.resultTo ?? []).Index().Where(next => !CanTake(next.Item, initiator, receiver) || IsWasted(asked, next.Item, initiator)).Select(next => next.Index)];

    /// <summary>The year's event asks before the year is paid: what he can afford by now is within his reach.</summary>
    void ReachAnew()
    {
        if (CharacterManage.GI().getTopWin() is not { m_oPostData: VK_DoAction { a_d: { } asked, f_pd: { } initiator, to_pd: { } receiver } } card) return;
        card.m_oC_D.mainAnswer = MainAnswer(asked, initiator, receiver);
        var missing = OutOfReach(asked, initiator, receiver);
        foreach (var answer in card.Buttons) answer.IsOutOfReach = missing.Contains(answer.m_uIdx);
    }

    /// <summary>
    /// The first answer that the initiator can take. Nobody is sent under a thunderbolt that he can't survive, or to
    /// practise in vain.
    /// </summary>
    int MainAnswer(VK_RelationActionOneD asked, M_PData initiator, M_PData receiver) =>
        IsHopeless(asked, initiator) ? asked.resultTo!.IndexOf(asked.resultTo.Contains(Thunder) ? Thunder : "无")
        : asked.name == "渡劫" ? HatOrHome(asked, initiator, receiver)
        : FirstPossible(asked, initiator, receiver);

    /// <summary>Enter sends nobody into the thunder with bare hands.</summary>
    int HatOrHome(VK_RelationActionOneD asked, M_PData initiator, M_PData receiver) =>
        asked.resultTo!.IndexOf("渡劫·吞丹") is >= 0 and var pills && CanTake("渡劫·吞丹", initiator, receiver)
            ? pills : asked.resultTo!.IndexOf("无");

    /// <summary>The first answer that he can take and that may come to something, if there is one.</summary>
    int FirstPossible(VK_RelationActionOneD asked, M_PData initiator, M_PData receiver)
    {
        var answers = asked.resultTo ?? [];
        int promising = answers.FindIndex(next => CanTake(next, initiator, receiver) && !IsWasted(asked, next, initiator)
            && !(VK_Relation_Action.GI().Find(next) is { type: not VK_RAOD_Type.随机 } row && VK_RelationGen.GI().IsInVain(new(row, initiator, receiver, getSD()))));
        return promising >= 0 ? promising : Math.Max(0, answers.FindIndex(next => CanTake(next, initiator, receiver)));
    }

    /// <summary>
    /// Can he pay for what an answer leads to, and hasn't he done it yet this year? Where lots decide what comes next,
    /// one of the ways is enough.
    /// </summary>
    bool CanTake(string answer, M_PData initiator, M_PData receiver) => VK_Relation_Action.GI().Find(answer) is not { } row
        || (row.type == VK_RAOD_Type.随机
            ? row.resultTo?.Exists(next => CanTake(next, IsHisOwn(next) ? receiver : initiator, receiver)) != false
            : VK_RelationGen.GI().CanPay(new(row, initiator, receiver, getSD()))
                && VK_Game.GI().CheckT(receiver, row, getSD(), isOnlyCheck: true) == VK_Rel_A_E.默认);

    /// <summary>Whoever the card is about, the player does this by himself, and pays for it.</summary>
    static bool IsHisOwn(string answer) => VK_Relation_Action.GI().Find(answer)?.target_pd == ActionKeywords.Self;

    static bool IsHopeless(VK_RelationActionOneD asked, M_PData initiator) =>
        asked.name == "渡劫" ? VK_RelationGen.GI().getDuJieRate(initiator) == 0
        : asked.name is "修真" or "炼体" && XiuLianJingJie.GI().RoomFor(asked.name + "经验", initiator) <= 0;

    /// <summary>Pills that could not help are not offered.</summary>
    static void KeepPills(VK_RelationActionOneD asked, M_PData initiator)
    {
        if (!IsHopeless(asked, initiator) || asked.resultTo!.IndexOf("渡劫·吞丹") is not (>= 0 and var pills)) return;
        asked.resultTo.RemoveAt(pills);
        asked.actionText!.RemoveAt(pills);
    }

    /// <summary>Whoever can't grow any more finds the way to the thunder where he used to practise.</summary>
    static void ShowWayOn(VK_RelationActionOneD asked, M_PData initiator)
    {
        if (asked.name == Thunder || !IsHopeless(asked, initiator) || !MayFaceThunder(initiator)) return;
        var back = asked.resultTo!.IndexOf("无");
        asked.resultTo.Insert(back, Thunder);
        asked.actionText!.Insert(back, "去渡劫");
    }

    static bool MayFaceThunder(M_PData person) =>
        XiuLianJingJie.GI().NextThunder(person) != null && !VK_RelationGen.IsThunderOver(person);

    /// <summary>Pills that nobody grows by aren't swallowed, and the doctor mends nothing that can't get better.</summary>
    static bool IsWasted(VK_RelationActionOneD asked, string next, M_PData initiator) =>
        next.EndsWith(WithPills, StringComparison.Ordinal) ? UsefulPills(asked.name, initiator) == 0
            : asked.name == Doctor && VK_Relation_Action.GI().Find(next)?.r_name is [var gain, ..] && VK_Game.GI().IsFull(gain, initiator);

    /// <summary>Where a better thing would be taken for one that he lacks, the card says so before he answers.</summary>
    static string Instead(VK_RelationActionOneD asked, M_PData initiator, M_PData receiver)
    {
        var ways = (asked.resultTo ?? []).SelectMany(next =>
            VK_Relation_Action.GI().Find(next) is { type: VK_RAOD_Type.随机, resultTo: { } further } ? further : [next]);
        List<string> said = [.. ways.Select(next => VK_Relation_Action.GI().Find(next) is { } row
            ? VK_RelationGen.Instead(row, IsHisOwn(next) ? receiver : initiator) : "").Where(price => price != "").Distinct()];
        return said.Count > 0 ? $"\n\n[A1A1A1]{string.Join('\n', said)}[-]" : "";
    }

    string CardText(VK_RelationActionOneD row, M_PData f_pd, M_PData to_pd)
    {
        var preview = new VK_PlayerActionMsg(type: VK_PlayerActionMsg.Preview);
        VK_RelationGen.GI().DoAction(f_pd, to_pd, row.name, getSD(), preview);
        return VK_RelationGen.GI().ReplaceDoActionS(f_pd, to_pd, getSD(), Company(row) + WordsOf(row), preview.r_s, preview.c_s, preview.f_s);
    }

    /// <summary>Whoever is married isn't alone on that night.</summary>
    string Company(VK_RelationActionOneD row) =>
        row.withSpouse != null && VK_Game.GI().getPD_List4Rel("夫妻", getSD()) is [var spouse, ..] ? row.withSpouse.Replace("[伴侣]", spouse.getName()) + "\n" : "";

    /// <summary>What is asked again is asked in other words, and in none of those who have died.</summary>
    string? WordsOf(VK_RelationActionOneD row)
    {
        if (row.showText_again is not { Count: > 0 } again) return row.showText;
        var asked = getSD().m_dicTold.GetValueOrDefault(row.name);
        var next = asked == 0 ? again.Prepend(row.showText ?? "") : again.Skip((asked - 1) % again.Count);
        return next.Concat(again).FirstOrDefault(text => StillHere.IsTrue(text, getSD())) ?? row.showText;
    }

    /// <summary>A button of such a card was tapped.</summary>
    public void DoAction(string a_n, CharacterWin win)
    {
        if (win.m_oPostData is not VK_DoAction { a_d: { } row, f_pd: { } initiator, to_pd: { } receiver } deed) return;
        var options = new VK_PlayerActionMsg(showWin: true, isPlayerMsg: true, isGX: deed.isGX);
        if (row.dati_name != null) Answer(a_n, row, initiator, receiver, options);
        else if (row.actionText?.IndexOf(a_n) is >= 0 and var i)
        {
            if (row.showText_again != null) G_Fun.addToDicInt(getSD().m_dicTold, row.name, 1);
            var next = G_Fun.getListOne4Idx(row.resultTo, i) ?? "无";
            if (next == Thunder) Practise(next);
            else if (row.name == Doctor && IsWasted(row, next, initiator)) UIManage.GI().Refuse("曲大夫看了看你：“够好了，灵石留着。”");
            else if (!next.EndsWith(WithPills, StringComparison.Ordinal) || !CanTake(next, initiator, receiver)) Take();
            else if (UsefulPills(row.name, initiator) is > 0 and var most) AskForPills(row.name, most, Take);
            else UIManage.GI().Refuse((IsHopeless(row, initiator) ? XiuLianJingJie.GI().HeldBackBy(initiator) + "，吞多少颗都不长"
                : $"离{XiuLianJingJie.GI().EndAhead(initiator)}只差一步，空手就练得到") + "，丹先留着。");

            void Take()
            {
                options.MostPills = getSD().m_dicPills.GetValueOrDefault(row.name, int.MaxValue);
                if (!Follow(next, initiator, receiver, options) || row.name is not ("修真" or "炼体")) return;
                getSD().m_dicHabits[next == Sparring ? Spar : row.name] = next; // a year has time for both
                MarkPractised();
            }
        }
    }

    /// <summary>So many speed pills he could swallow this year, one at each session.</summary>
    static int PillsOf(string practice, M_PData person)
    {
        var effect = Discipline.Of(practice).Pace;
        var held = person.m_dicGoodsNum.Sum(goods =>
            ManageExplains.GI().getExplainByName(goods.Value.GetN(goods.Key)) is { type: "丹药" } pill && pill.AddKey == effect ? goods.Value.num : 0);
        return (int)Math.Min(held, VK_RelationGen.GI().getPD_XL_Time(person));
    }

    /// <summary>So many of them bring him further; the rest would be swallowed in front of a closed door.</summary>
    static int UsefulPills(string practice, M_PData person) =>
        VK_RelationGen.GI().UsefulPills(person, Discipline.Of(practice).Art, PillsOf(practice, person));

    /// <summary>How many pills? As many as this he takes in later years too, when he practises as before.</summary>
    void AskForPills(string practice, int most, Action practise)
    {
        if (most == 1)
        {
            practise();
            return;
        }
        var question = UIManage.GI().AskForNumber($"练一回，含一颗丹，药性足的先含。今年最多能服{most}颗，服几颗？", most, count =>
        {
            if (count < most) getSD().m_dicPills[practice] = count;
            else getSD().m_dicPills.Remove(practice); // whoever wants all wants them in later years, too
            practise();
        }, use: "服丹", unit: "颗");
        if (!getSD().m_dicPills.ContainsKey(practice)) question.m_oSlider.sli.Value = 1; // whoever has never chosen wants all
    }

    /// <summary>
    /// Cultivates and tempers the body the way it was done last, without asking again. Who has no pills left, or would
    /// waste them, practises without.
    /// </summary>
    internal void PractiseAsBefore()
    {
        if (getSD().m_dicHabits.Count == 0)
        {
            UIManage.GI().Refuse("先修真、炼体各选一回，往后才有旧可照。");
            return;
        }
        if (getSD().m_dicHabits.All(IsDoneThisYear))
        {
            UIManage.GI().Refuse(NeverPractised is { } other ? $"{other}还没选过。先去选一回，往后才有旧可照。" : "今年都练过了，钟响了再来。");
            return;
        }
        SimpleSelWin.getTop()?.Back(); // the chronicle tells what came of it
        List<string> done = [], withoutPills = [], stuck = [];
        var hasTakenPills = false;
        foreach (var usual in getSD().m_dicHabits)
        {
            if (IsDoneThisYear(usual)) continue;
            var (practice, habit) = usual;
            var asked = VK_Relation_Action.GI().Find(habit.Split('·')[0])!;
            if (IsHopeless(asked, getPD()))
            {
                if (!stuck.Contains(asked.name)) stuck.Add(asked.name);
                continue;
            }
            var isWithPills = habit.EndsWith(WithPills, StringComparison.Ordinal);
            var canPay = VK_Relation_Action.GI().Find(habit) is { } row && VK_RelationGen.GI().CanPay(new(row, getPD(), getPD(), getSD()));
            var way = canPay && !(isWithPills && UsefulPills(practice, getPD()) == 0) ? habit : asked.resultTo![FirstPossible(asked, getPD(), getPD())];
            if (!Follow(way, getPD(), getPD(), new(isPlayerMsg: true) { MostPills = getSD().m_dicPills.GetValueOrDefault(practice, int.MaxValue) })) continue;
            done.Add(practice);
            hasTakenPills |= way.EndsWith(WithPills, StringComparison.Ordinal);
            if (canPay) getSD().m_dicTold.Remove(Bare + practice);
            else if (getSD().m_dicTold.TryAdd(Bare + practice, 1)) withoutPills.Add(practice); // said once, until there are some again
        }
        if (withoutPills.Count > 0) UIManage.GI().ShowCenterText($"丹药吃完了，{string.Join("、", withoutPills)}先空手练着。");
        if (done.Count > 0 && !hasTakenPills) RememberHabit();
        if (NeverPractised is { } missed && getSD().m_dicTold.TryAdd("空着" + missed, 1))
            Session.Current.Screen.Tell($"{missed}今年还空着一回。去“修炼”里选它一次，往后“照旧”就带上它。");
        if (stuck.Count > 0) TellWayOn(stuck);
    }

    /// <summary>What he has never tried, and could this year.</summary>
    string? NeverPractised => Array.Find(["修真", "炼体"], practice => !getSD().m_dicHabits.ContainsKey(practice) && WhatIsLeft(practice).Length == 0) is { } never
        ? never == "炼体" && getSD().m_dicHabits.ContainsKey(Spar) ? "打熬" : never // he has been to the iron, with a friend
        : null;

    const string Spar = "对练", Sparring = "炼体·" + Spar;

    /// <summary>Sparring is counted by itself.</summary>
    bool IsDoneThisYear(KeyValuePair<string, string> habit) =>
        IsDoneThisYear(habit.Key) || habit.Value == Sparring && IsDoneThisYear(Spar) || habit.Key != "修真" && HasTemperedEnough;

    /// <summary>At the iron or with a friend he has come to his limit this year: the other one would bring nothing.</summary>
    bool HasTemperedEnough => (IsDoneThisYear("炼体") || IsDoneThisYear(Spar)) && XiuLianJingJie.GI().RoomFor("炼体经验", getPD()) <= 0;

    /// <summary>Nobody sits a year in front of a closed door: he hears what opens it.</summary>
    void TellWayOn(List<string> stuck)
    {
        var told = $"{string.Join("、", stuck)}{(XiuLianJingJie.GI().IsLast(getPD()) ? "练到了头" : "卡在瓶颈上")}，今年就不练了。{VK_RelationGen.GI().WayOn(getPD())}";
        bool isAsked = MayFaceThunder(getPD()) && getSD().m_dicTold.TryAdd($"瓶颈{getPD().m_uJJ_Idx}", 1); // whoever waits isn't asked every year
        if (isAsked) UIManage.GI().ShowConfirmWin(told, () => Practise(Thunder), okS: "去看看雷", CancelS: "再等等");
        else UIManage.GI().ShowCenterText(told);
    }

    /// <summary>Goes on with what an answer leads to. False: nothing was done, or a card of its own asks on.</summary>
    bool Follow(string next, M_PData initiator, M_PData receiver, VK_PlayerActionMsg options)
    {
        if (next == "无" || VK_Relation_Action.GI().getD4Name(next) is not { } row)
        {
            EndEvent();
            CharacterManage.GI().StartRemoveCharacterWin();
            return false;
        }
        var outcome = VK_Game.GI().RunVK_R_D(row, initiator, receiver, getSD(), options);
        if (outcome == null) // it has opened a card of its own
        {
            Save(true);
            return false;
        }
        if (outcome.e == VK_Rel_A_E.基础消耗不满足)
        {
            UIManage.GI().Refuse(outcome.tag);
            return false;
        }
        EndEvent();
        if (CharacterManage.GI().getTopWin()?.getPostD() is not string) CharacterManage.GI().RemoveAllCharacterWin(); // a friend's own card stays
        return outcome.e == VK_Rel_A_E.默认;
    }

    /// <summary>The event was answered, and is not asked again.</summary>
    void EndEvent()
    {
        if (getSD().m_oOpenEvent == null) return;
        getSD().m_oOpenEvent = null;
        Save(true);
    }

    /// <summary>Asks once more what was left unanswered when the game was closed.</summary>
    internal void AskAgain()
    {
        var sd = getSD();
        if (sd.m_oOpenEvent is not { } left) return;
        sd.m_oOpenEvent = null;
        if (VK_Relation_Action.GI().getD4Name(left.row) is { } row && Find(left.initiator) is { } initiator && Find(left.receiver) is { } receiver)
            ShowDoActionWin(row, initiator, receiver, isCanClose: false, null);

        M_PData? Find(string name) => sd.m_dicPD.GetValueOrDefault(name) ?? ManagePerson.GI().getPDByName(name, isCheckSon: true); // a guest
    }

    void Answer(string answer, VK_RelationActionOneD quiz, M_PData initiator, M_PData receiver, VK_PlayerActionMsg options)
    {
        var asked = DaTiManage.GI().getDByID(quiz.dati_name!)!;
        EndEvent();
        CharacterManage.GI().RemoveAllCharacterWin();
        if (answer == asked.Right)
        {
            VK_RelationGen.GI().DoAction(initiator, receiver, quiz.name, getSD(), options, isAnswered: true);
            return;
        }
        VK_Game.GI().CheckT(receiver, quiz, getSD(), isS: false); // it was asked, and isn't asked again
        var told = quiz.failed?.FirstOrDefault() is { } words and not "无" ? VK_RelationGen.GI().ReplaceDoActionS(initiator, receiver, getSD(), words, "", "", "") : "回答错误。";
        told += $"（{asked.Question}答案为{asked.Right}）"; // the book of a life is read long after the question
        Manage.GI().playerMusic("失败");
        UIManage.GI().ShowConfirmWin(told, OkClick, OnlyOk: true);
        AddText(told);
        Save(true);
    }

    /// <summary>Tells how an action towards a person ended, and saves.</summary>
    public void DoAction4Result(VK_Rel_A_D d_ret, string c_name, VK_PlayerActionMsg options)
    {
        hasGuestGone = getSD().isGameEnd;
        if (d_ret.e == VK_Rel_A_E.默认) TellOutcome(d_ret, c_name, options);
        else if (options.isPlayerMsg) TellRefusal(d_ret.e);
        Save(true);
    }

    void TellOutcome(VK_Rel_A_D outcome, string name, VK_PlayerActionMsg options)
    {
        if (options.isGX) RefreshRelation(name);
        if (options.need_agin && !outcome.isSuc) UIManage.GI().Refuse("你没有那么多该物品");
        else if (options.showWin) UIManage.GI().ShowConfirmWin(outcome.tag, OkClick, OnlyOk: true);
        if (outcome.tag != "无") AddText(outcome.tag);
        RememberGrowth();
        MarkPractised();
        flushPD();
    }

    static void TellRefusal(VK_Rel_A_E refusal)
    {
        if (refusal == VK_Rel_A_E.每回合只能够一次) UIManage.GI().Refuse("该行为一回合只能进行一次");
        if (refusal == VK_Rel_A_E.游戏中次数已经满了) UIManage.GI().Refuse("该人物对此行为反应冷淡");
    }

    /// <summary>Brings the person's card and his row in the open relations list up to date, or takes them away.</summary>
    void RefreshRelation(string name)
    {
        if (SimpleSelWin.getTop() is not { } list) return;
        var known = getSD().m_oPlayer!.m_oRelation_D.getD(name, getSD(), false);
        var row = list.RowOf(name);
        if (known == null && row != null)
        {
            list.RemoveOne(row);
            CharacterManage.GI().StartRemoveCharacterWin();
            return;
        }
        row?.setShow1(NickAndFriendship(known!));
        if (known == null) return;
        var seen = CharacterManage.GI().getTopWin()?.getPostD(); // his card, or what was asked on it
        if (seen as string != name && seen is not VK_DoAction { isGX: true }) return;
        CharacterManage.GI().RemoveCharacterWin();
        ShowKnown(name, isAniShow: false);
    }
}
