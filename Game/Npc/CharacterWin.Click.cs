namespace Varnok;

public sealed partial class CharacterWin
{
    /// <summary>Lists of the save that remember which answers were given.</summary>
    const string TalkedToday = "当天已谈话", Rewarded = "奖励已领取";

    /// <summary>Follows answer <paramref name="idx"/> to its node: opens its card, or says and does what it holds.</summary>
    /// <param name="idx">Which answer.</param>
    /// <param name="isCheck">A finger: it counts only once the card has arrived.</param>
    public void ClickAction(int idx, bool isCheck)
    {
        if (isCheck && Check4RunPos()) return;
        if (m_MCA_One_D?.resultTo is not { } targets || idx >= targets.Count) return;
        if (ManageCharacterAction.GI().getActionByID(targets[idx], isAllowNull: false) is not { } target) return;
        if (OpenCardOf(target)) return;
        if (m_MCA_One_D.actionText![idx] == "谈话") ManageSave.GI().AddSaveP(TalkedToday, m_MCA_One_D.id ?? "");
        if (CheckCost(target))
        {
            CharacterManage.GI().StartRemoveCharacterWin();
            return;
        }
        if (target.isUnRepeatReward && ManageSave.GI().isExistP(Rewarded, target.id ?? ""))
        {
            UIManage.GI().ShowCenterText("该行为一回合只能进行一次。");
            CharacterManage.GI().StartRemoveCharacterWin();
            return;
        }
        if (target.speakText is { Count: > 0 } lines) ChatWindow.GI().addText(ChatWindow.GI().getRoleSayS(getCharacterName(), lines));
        Reward(target, idx);
        if (m_oC_D.isRole) updataFriend();
    }

    /// <summary>Players who chose fast battles in the settings need not tap 快速战斗 themselves.</summary>
    internal void FastBattle()
    {
        const string fast = "快速战斗";
        int idx = m_MCA_One_D?.actionText?.IndexOf(fast) ?? -1;
        if (idx < 0 || m_oC_D.m_oCB != null || ManageSetting.GI().GetInt("FastBattle") != 1) return;
        ClickAction(idx, isCheck: false);
        CharacterManage.GI().RemoveAllCharacterWin();
    }

    /// <summary>Does the answer lead to another card, of somebody else or of this one's next question?</summary>
    bool OpenCardOf(MC_ActionOne_D target)
    {
        var cards = CharacterManage.GI();
        if (target.isJumpToWin)
        {
            if (cards.getDByName(target.name ?? "") is { } person) cards.ShowCharacterWin(person, isAdd: true);
            return true;
        }
        string? kind = target.rewardName?.Find(word => word is "子窗口" or "子窗口_跳转");
        if (kind == null) return false;
        bool isAbove = kind == "子窗口_跳转";
        if (!isAbove) startRemove(isAtOnce: true);
        cards.ShowCharacterWin(m_oC_D, isAdd: true, m_oPostData, isAniShow: !isAbove, menu: target, type: CW_TypeEnum.子窗口);
        return true;
    }

    /// <summary>Runs the words of a node: its results first, then what only an answer can do.</summary>
    void Reward(MC_ActionOne_D target, int idx)
    {
        if (target.rewardName == null) return;
        ManageSave.GI().AddSaveP(Rewarded, target.id ?? "");
        var call = new AnswerCall(target, this, idx);
        call.RunResults();
        call.RunAnswers();
    }
}
