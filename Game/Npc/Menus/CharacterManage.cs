namespace Varnok;

/// <summary>
/// Keeps the open cards one above the other. Only the top one is seen; those below wait until it leaves.
/// </summary>
public sealed partial class CharacterManage
{
    /// <summary>Open cards in the order of their opening.</summary>
    readonly List<CharacterWin> m_oListC_Win = [];

    /// <summary>The map tells which city lies at a place, for the kind of card that asks, and whom one would fight there.</summary>
    public Func<ExplorePosC_One_D, CW_TypeEnum, PostCB_Data?, CityCard?>? CityAt { get; set; }

    public static CharacterManage GI() => Session.Current.Cards;

    /// <summary>
    /// Shows a card. While another one is open nothing happens, unless <paramref name="isAdd"/> puts it on top.
    /// </summary>
    /// <param name="_d">What it shows; its answers are given with <see cref="CharacterOne_D.AddMCA"/>.</param>
    /// <param name="isAdd">May lie above an open card.</param>
    /// <param name="_cbd">Whatever the answers need back; see <see cref="CharacterWin.getPostD"/>.</param>
    /// <param name="isCanClickBG">A tap beside it, or Esc, closes it.</param>
    /// <param name="isAniShow">Slides in.</param>
    /// <param name="touxiang_sp">Portrait.</param>
    /// <param name="c_setting">Arrangement of the answers, and value bars.</param>
    /// <param name="menu">Its answers, instead of those that the tables have under its title.</param>
    /// <param name="type">Kind of card; it decides about the menu and about what is told.</param>
    /// <param name="COD">The place on the map it belongs to.</param>
    /// <returns>The card; null when nothing happened.</returns>
    public CharacterWin? ShowCharacterWin(CharacterOne_D _d, bool isAdd = false, object? _cbd = null, bool isCanClickBG = true, bool isAniShow = true,
        string? touxiang_sp = null, C_WinSetting? c_setting = null, MC_ActionOne_D? menu = null,
        CW_TypeEnum type = CW_TypeEnum.Default, ExplorePosC_One_D? COD = null)
    {
        if (m_oListC_Win.Count > 0 && !isAdd) return null;
        var card = new CharacterWin();
        card.setD(_d, _cbd, isCanClickBG, touxiang_sp, c_setting, menu, type, COD);
        Session.Current.Stage.Add(card);
        card.startShow(isAniShow);
        CoverOthers();
        m_oListC_Win.Add(card);
        card.FastBattle();
        return card;
    }

    /// <summary>Slides the top card out and shows the one below.</summary>
    public void StartRemoveCharacterWin()
    {
        if (getTopWin() is not { IsLeaving: false } top) return;
        top.startRemove(isAtOnce: false);
        if (!top.IsDestroyed && m_oListC_Win.Count >= 2) m_oListC_Win[^2].IsActive = true;
    }

    /// <summary>A fight takes the place of the top card, and what lay below it is no longer true afterwards.</summary>
    internal void LeaveForFight()
    {
        foreach (var card in m_oListC_Win.SkipLast(1).ToList()) Remove(card);
        StartRemoveCharacterWin();
    }

    /// <summary>Closes a card, also when it has opened another one above itself.</summary>
    internal void Close(CharacterWin card)
    {
        if (card == getTopWin()) StartRemoveCharacterWin();
        else Remove(card);
    }

    /// <summary>Removes the top card at once.</summary>
    public void RemoveCharacterWin()
    {
        if (getTopWin() is { } top) Remove(top);
    }

    /// <summary>Removes every card at once, but for a reply that nobody has read.</summary>
    public void RemoveAllCharacterWin()
    {
        foreach (var card in m_oListC_Win.Where(card => !card.IsReply)) card.Destroy();
        m_oListC_Win.RemoveAll(card => card.IsDestroyed);
        XiuLianManage.GI().ResetZZNum(); // nobody pays for what he has given somebody else
        ForgetStrangers();
    }

    /// <summary>Those who were only looked at may have the names of one's own people.</summary>
    void ForgetStrangers()
    {
        if (m_oListC_Win.Count == 0) ManagePerson.GI().ClearNetPD();
    }

    /// <summary>The top card, or none.</summary>
    public CharacterWin? getTopWin() => m_oListC_Win.Count == 0 ? null : m_oListC_Win[^1];

    public MC_ActionOne_D? getNowOneD() => getTopWin()?.getMCA_OneD();

    /// <summary>Where answer <paramref name="idx"/> of the top card leads.</summary>
    public MC_ActionOne_D? getOneD(int idx) =>
        G_Fun.getListOne4Idx(getNowOneD()?.resultTo, idx) is { } target ? ManageCharacterAction.GI().getActionByID(target, isAllowNull: true) : null;

    public CW_TypeEnum getE() => getTopWin()?.getE() ?? CW_TypeEnum.Default;

    /// <summary>Tells a menu made in code which answer was tapped. False when the top card has none.</summary>
    public bool Click4COD(int idx)
    {
        if (getTopWin() is not { m_oC_D.m_oCB: { } answer } card) return false;
        answer(card.getMCA_OneD()!.actionText![idx], card);
        return true;
    }

    /// <summary>Follows answer <paramref name="idx"/> of the top card through the tables.</summary>
    public void ClickAction(int idx) => getTopWin()?.ClickAction(idx, isCheck: true);

    internal void Remove(CharacterWin card)
    {
        card.Destroy();
        if (!m_oListC_Win.Remove(card)) return;
        if (getTopWin() is { } below) below.IsActive = true;
        ForgetStrangers();
        if (card.IsReply) GoOn();
    }

    /// <summary>Cards below the newest wait unseen; one that was leaving anyway is gone.</summary>
    void CoverOthers()
    {
        for (int i = m_oListC_Win.Count - 1; i >= 0; i--)
        {
            var card = m_oListC_Win[i];
            if (card.IsLeaving) { m_oListC_Win.RemoveAt(i); card.Destroy(); }
            else card.IsActive = false;
        }
    }
}
