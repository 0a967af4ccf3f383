namespace Varnok;

// Where the answers stand, and which of them lead to something that the player doesn't know yet.
public sealed partial class CharacterWin
{
    /// <summary>The save's list of answers that were followed once, for as long as the story lasts.</summary>
    const string Followed = "问过的话";

    /// <summary>The places of the answers of whoever stands on the map; others have none.</summary>
    public Seats? Seats { get; private set; }

    /// <summary>The answer that is the player's next step, or the first behind which something new waits.</summary>
    ActionBtnClick? News => Buttons.Find(answer => answer is { IsEnabled: true, IsWanted: true })
        ?? Buttons.Find(answer => answer is { IsEnabled: true, IsNews: true });

    /// <summary>The one that stands out. On the map only news do; a question recommends none of its answers, nor does a plant that lacks something.</summary>
    BtnC? Red() => turnedBy != null ? Buttons.Find(answer => answer.m_uIdx == turnedBy) : m_oE_Type == CW_TypeEnum.种植 && HasChoice ? null
        : !Manage.IsStoryOrEditor ? MainButton : Seats != null ? News : m_oE_Type == CW_TypeEnum.子窗口 && HasChoice ? null : MainButton;

    bool HasChoice => Buttons.Count(answer => answer.m_uIdx != ActionBtnClick.WayBack) > 1;

    /// <summary>Looks anew for the one that stands out: an answer may have changed what helps.</summary>
    void MarkRed()
    {
        var red = Red();
        foreach (var answer in Buttons) answer.IsRed = answer == red && answer.IsOfUse;
    }

    public override void HearOfToday() => PriceAgain();

    /// <summary>He has more or less than before, and other answers can be paid.</summary>
    public void Flush() => PriceAgain();

    /// <summary>What a deed has changed, the answers tell: what they cost now, and whether he can still pay.</summary>
    internal void PriceAgain()
    {
        foreach (var answer in Buttons) answer.PriceAgain();
        MarkRed();
    }

    /// <summary>
    /// What somebody always offers keeps its place, for hands that know it; what is new stands above it. The way out is the last one,
    /// whatever it is called.
    /// </summary>
    IEnumerable<int> InTheirPlaces(List<string> answers)
    {
        Seats = m_oE_Type == CW_TypeEnum.Default && m_oCOD != null && !IsReply ? Seats.Of(m_oC_D.name ?? "") : null;
        return Seats?.Order(answers).OrderBy(i => IsWayOut(i)) ?? Enumerable.Range(0, answers.Count);
    }

    bool IsWayOut(int idx) => G_Fun.getListOne4Idx(m_MCA_One_D?.resultTo, idx) is { } id
        && ManageCharacterAction.GI().getActionByID(id, isAllowNull: true) is { IsWayBack: true };

    /// <summary>
    /// A topic or a word that was never followed, and can be without coins. What somebody offers every day is work, not news.
    /// </summary>
    bool IsNews(string answer, MC_ActionOne_D target) => Seats != null && Manage.IsStoryOrEditor && !target.IsWayBack
        && (answer == Talk || !Seats.Steady.Contains(answer)) && target.id != Parting && !IsFight(target) && IsFree(target) && !IsKnown(target)
        && !CharacterWin4XG.IsEmptyHanded(target) && !ActionBtnClick.FindsNoPlace(target);

    static bool IsKnown(MC_ActionOne_D target) => ManageSave.GI().Playing?.m_dicSaveP.GetValueOrDefault(Followed)?.Contains(Known(target)) == true;

    /// <summary>Nobody is urged to raise his hand.</summary>
    internal static bool IsFight(MC_ActionOne_D target) => target.rewardName?.Exists(Session.Current.Keywords.Battles.Contains) == true;

    /// <summary>Nobody is urged to spend his coins.</summary>
    static bool IsFree(MC_ActionOne_D target) => target.costName?.Contains(Coins) != true && ActionBtnClick.FeeOf(target) == 0 && CanPay(target);

    /// <summary>A question is known when it is answered; looking at it changes nothing.</summary>
    void Remember(MC_ActionOne_D target)
    {
        if (!Manage.IsStoryOrEditor || target.IsWayBack) return;
        if (m_oE_Type == CW_TypeEnum.子窗口) ManageSave.GI().AddSaveP(Followed, Known(m_MCA_One_D!));
        if (target.isOnce || m_oE_Type != CW_TypeEnum.子窗口 && Seats != null) ManageSave.GI().AddSaveP(Followed, Known(target));
    }

    static string Known(MC_ActionOne_D target) => $"{Manage.GI().m_uNowChapter} {Manage.GI().m_uChapterPart} {target.id}";
}
