namespace Varnok;

public sealed partial class CharacterWin
{
    const string Quick = "快速战斗", Talk = Seats.Talk;

    /// <summary>
    /// Follows answer <paramref name="idx"/> to its node: opens its card, or says and does what it holds.
    /// </summary>
    /// <param name="idx">Which answer.</param>
    /// <param name="isCheck">A finger: it counts only once the card has arrived.</param>
    public void ClickAction(int idx, bool isCheck)
    {
        if (isCheck && Check4RunPos() || m_MCA_One_D?.resultTo is not { } targets || idx >= targets.Count) return;
        if (Check4RoleName(idx)) return;
        if (ManageCharacterAction.GI().getActionByID(targets[idx], isAllowNull: false) is not { } target) return;
        if (m_oPCBD != null)
        {
            new AnswerCall(target, this, idx).Answer(); // the node has happened on the card before this one
            return;
        }
        if (Romance.Allows(target, getCharacterName()) && !CheckDW(target))
        {
            string answer = m_MCA_One_D.actionText![idx];
            if (OpenCardOf(target, answer))
            {
                Session.Current.AskForSave(); // whoever leaves now finds in the log what he has read
                return;
            }
            if (answer == Talk) RememberTalk(m_MCA_One_D);
            if (answer == Quick && !isFastBattle && !FuBenD_Ma.isPD_FB()) HintAtQuickFights();
            CharacterManage.GI().Listen(getCharacterName(), () => Try(target, idx), from: this);
            Session.Current.ShowAndSave();
            return;
        }
        CharacterManage.GI().StartRemoveCharacterWin();
    }

    /// <summary>A menu that greets after a talk of this day asks for the person: it isn't the one he talked with.</summary>
    static void RememberTalk(MC_ActionOne_D menu)
    {
        ManageSave.GI().AddSaveP(ManageSave.TalkedToday, menu.id ?? "");
        if (menu.name is { Length: > 0 } person) ManageSave.GI().AddSaveP(ManageSave.TalkedToday, person);
    }

    /// <summary>Once: whoever doesn't want it has read it all the same.</summary>
    static void HintAtQuickFights()
    {
        if (ManageSetting.GI().IsFirst("HasReadQuick")) UIManage.GI().ShowCenterText("在设置中可以开启一键自动快速战斗。");
    }

    void Try(MC_ActionOne_D target, int idx)
    {
        bool isInVain = IsTakenToday(target) || IsFight(target) && MustRest() || HealsNobody(target) || DW_Ma.HasNoRoomFor(target); // nobody pays for it then
        // Whoever can't pay hears so; for all else that can't be done nobody speaks as if he agreed.
        bool isOutOfReach = !KV.isAbove && CanPay(target) && Buttons.Exists(one => one.m_uIdx == idx && one.IsOutOfReach);
        if (!isInVain && !isOutOfReach && target.IsTold && !CharacterWin4XG.IsSaid(getCharacterName(), target) && m_MCA_One_D!.actionText![idx] is not Talk and var answer)
            ChatWindow.GI().Choose(answer);
        if (isInVain || CheckCost(target)) CharacterManage.GI().StartRemoveCharacterWin();
        else Follow(target, idx, isQuiet: isOutOfReach);
    }

    /// <summary>
    /// Players who chose fast battles in the settings need not tap 快速战斗 themselves, but where somebody's own tale is
    /// fought out. Whoever is too weak for one may still talk, or give up.
    /// </summary>
    internal void FastBattle()
    {
        if (m_oC_D.m_oCB != null || !AreAllFast || Buttons.Find(answer => answer is { IsOfUse: true, Text: Quick }) is not { } fight) return;
        isFastBattle = true;
        ClickAction(fight.m_uIdx, isCheck: false);
        CharacterManage.GI().RemoveAllCharacterWin();
    }

    /// <summary>Does the answer lead to another card, of somebody else or of this one's next question?</summary>
    bool OpenCardOf(MC_ActionOne_D target, string answer)
    {
        var cards = CharacterManage.GI();
        if (target.isJumpToWin)
        {
            if (cards.getDByName(target.name ?? "") is not { name: { } name } person) return true;
            cards.Listen(name, () => Greet(name, answer));
            cards.WhenRead(() => cards.ShowCharacterWin(person, isAdd: true));
            return true;
        }
        string? kind = target.rewardName?.Find(word => word is "子窗口" or "子窗口_跳转");
        if (kind == null) return false;
        if (KV.isEditMode) target.BeginTalk();
        if (target.Tale is { } tale)
        {
            var (log, told) = (ChatWindow.GI(), tale.TrimEnd());
            log.Choose(answer);
            if (told is ['“', .. var words, '”'] && !words.Contains('“')) log.Say(target.name ?? getCharacterName(), words);
            else log.Narrate(told);
        }
        bool isAbove = kind == "子窗口_跳转";
        if (!isAbove) startRemove(isAtOnce: true);
        bool isNextPage = Scene.Length > 0 && target.scene != null; // turned at once: the map must not shine through
        cards.ShowCharacterWin(m_oC_D, isAdd: true, m_oPostData, isAniShow: !isAbove && !isNextPage, menu: target,
            type: CW_TypeEnum.子窗口, COD: m_oCOD, c_setting: Scene.Length > 0 && target.Painting == Scene ? new() { before = $"{Setting?.before}{m_oLabel.Text}\n\n" } : null);
        return true;
    }

    /// <summary>Whoever is met only on a card greets there: nobody has heard him on the map.</summary>
    static void Greet(string name, string answer)
    {
        if (ManageCharacterAction.GI().Greeting(name) is not { isFirstShow: false, IsTold: true } node) return;
        var log = ChatWindow.GI();
        log.Choose(answer);
        if (node.Spoken is { Count: > 0 } lines) log.Say(name, lines);
        if (node.getShowText(name) is { Length: > 0 } told) log.Narrate(told);
        ManageCharacterAction.Hear(node);
    }

    static bool IsTakenToday(MC_ActionOne_D target)
    {
        if (!target.IsTakenToday) return false;
        UIManage.GI().Refuse("该行为一回合只能进行一次。");
        return true;
    }

    /// <summary>Nobody cooks for the wounded while all are well.</summary>
    static bool HealsNobody(MC_ActionOne_D target)
    {
        if (target.rewardName?.Contains(PersonKeywords.HealsOthers) != true || !PersonKeywords.IsNobodyHurt) return false;
        UIManage.GI().Refuse("谁也没受伤，先省着。");
        return true;
    }

    /// <summary>Somebody with news of two things greeted with the first. Of the second he tells from the beginning, too.</summary>
    void BeginWithNews(MC_ActionOne_D target, ChatWindow log)
    {
        string name = getCharacterName();
        if (ManageCharacterAction.GI().getPriorityAction(name, m_oCOD) is { Spoken: [var opening] } news && (news.isNews || Closes(target, news))
            && news.resultTo?.Contains(target.id ?? "") == true && !log.IsHeard(name, opening)) log.Say(name, opening);
    }

    /// <summary>After this answer nobody greets with it any more.</summary>
    static bool Closes(MC_ActionOne_D target, MC_ActionOne_D greeting) => target.rewardName?.Exists(word =>
        word.StartsWith(CardKeywords.Forget, StringComparison.Ordinal) && greeting.priorityName!.Contains(CardKeywords.Remembered + word[CardKeywords.Forget.Length..])) == true;

    /// <summary>All say goodbye in the same words, but for somebody who has his own way.</summary>
    List<string> WordsOf(MC_ActionOne_D target) => target.id == Parting && Varnok.Bearing.GI().IsKnown(getCharacterName(), Farewell)
        ? [Varnok.Bearing.GI().Of("", Farewell, getCharacterName())] : target.Spoken;

    /// <summary>The node speaks, happens once, and does what its words say.</summary>
    void Follow(MC_ActionOne_D target, int idx, bool isQuiet)
    {
        Remember(target);
        var log = ChatWindow.GI();
        BeginWithNews(target, log);
        if (!isQuiet && WordsOf(target) is { Count: > 0 } lines && !(m_oC_D.isAnimal && target.id == Parting) // a goose leaves without a word
            && !CharacterWin4XG.IsSaid(getCharacterName(), target))
            log.Say(getCharacterName(), m_MCA_One_D!.actionText![idx] is Talk ? Greetings.GI().Of(getCharacterName(), lines) : lines);
        if (target.rewardName != null && !IsFight(target)) // who only looks at his opponents hasn't fought
        {
            ManageSave.GI().AddSaveP(ManageSave.Rewarded, target.id ?? "");
            if (!KV.isAbove) Session.Current.Happened.Add(target.id ?? ""); // there its server says what has
        }
        ManageCharacterAction.Hear(target); // it may greet next
        var call = new AnswerCall(target, this, idx);
        if (call.Happen() is { Length: > 0 } gains) log.addText(gains);
        PriceAgain();
        call.Answer();
        if (m_oC_D.isRole && Friendship.IsShown) updataFriend(); // strangers go by their numbers
    }
}
