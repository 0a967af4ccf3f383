namespace Varnok;

// The card of an action between two persons, and how its outcome is told.
public sealed partial class MainBaseWin
{
    const string Doctor = "医馆";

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
            : new() { row = a_d.name, question = a_d.dati_name, initiator = f_pd.getName(), receiver = to_pd.getName() };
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
        : asked.name == Thunder ? HatOrHome(asked, initiator, receiver)
        : FirstPossible(asked, initiator, receiver);

    /// <summary>Enter sends nobody into the thunder with bare hands.</summary>
    int HatOrHome(VK_RelationActionOneD asked, M_PData initiator, M_PData receiver) =>
        asked.resultTo!.IndexOf(ThunderWithPills) is >= 0 and var pills && CanTake(ThunderWithPills, initiator, receiver)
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

    /// <summary>Pills that nobody grows by aren't swallowed, and the doctor mends nothing that can't get better.</summary>
    static bool IsWasted(VK_RelationActionOneD asked, string next, M_PData initiator) =>
        IsWithPills(next) ? UsefulPills(asked.name, initiator) == 0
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
            else if (!IsWithPills(next) || !CanTake(next, initiator, receiver)) Take();
            else if (UsefulPills(row.name, initiator) is > 0 and var most) AskForPills(row.name, most, Take);
            else UIManage.GI().Refuse((IsHopeless(row, initiator) ? XiuLianJingJie.GI().HeldBackBy(initiator) + "，吞多少颗都不长"
                : $"离{XiuLianJingJie.GI().EndAhead(initiator)}只差一步，空手就练得到") + "，丹先留着。");

            void Take()
            {
                options.MostPills = MostPills(row.name);
                if (!Follow(next, initiator, receiver, options) || row.name is not (Cultivation or Tempering)) return;
                getSD().m_dicHabits[next == Sparring ? Spar : row.name] = next; // a year has time for both
                MarkPractised();
            }
        }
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
        if (VK_Relation_Action.GI().Find(left.row)?.Clone(left.question) is { } row && Find(left.initiator) is { } initiator && Find(left.receiver) is { } receiver)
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
        if (hasGuestGone) GiveWay(); // whoever closes the game over the last words finds them on the shelf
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
