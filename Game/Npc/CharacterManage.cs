namespace Varnok;

/// <summary>
/// Keeps the open cards one above the other. Only the top one is seen; those below wait until it leaves.
/// </summary>
public sealed class CharacterManage
{
    /// <summary>Persons and places of the chapter, and of the map part inside it. The yearly life has none.</summary>
    public Character_D m_oData { get; } = new();
    public Character_D? m_oFB_Data { get; set; }

    /// <summary>Open cards in the order of their opening.</summary>
    readonly List<CharacterWin> m_oListC_Win = [];

    public static CharacterManage GI() => Session.Current.Cards;

    /// <summary>Shows a card. While another one is open nothing happens, unless <paramref name="isAdd"/> puts it on top.</summary>
    /// <param name="_d">What it shows; its answers are given with <see cref="CharacterOne_D.AddMCA"/>.</param>
    /// <param name="isAdd">May lie above an open card.</param>
    /// <param name="COD">The place on the map it belongs to.</param>
    /// <param name="isBattleShow">Out of sight, while its battle runs.</param>
    /// <param name="type">Kind of card.</param>
    /// <param name="_cbd">Whatever the answers need back; see <see cref="CharacterWin.getPostD"/>.</param>
    /// <param name="fixY">How far above the middle it rests.</param>
    /// <param name="isCanClickBG">A tap beside it, or Esc, closes it.</param>
    /// <param name="isNet">Somebody of the shared world.</param>
    /// <param name="isHjCheck">Look for the person in the illusion realm first.</param>
    /// <param name="isAniShow">Slides in.</param>
    /// <param name="touxiang_sp">Portrait.</param>
    /// <param name="bg_wid">Callers give a width; the card has its own.</param>
    /// <param name="c_setting">Arrangement of the answers, and value bars.</param>
    /// <param name="isShowAds">Adverts may appear with it, where there are any.</param>
    public void ShowCharacterWin(CharacterOne_D _d, bool isAdd = false, ExplorePosC_One_D? COD = null, bool isBattleShow = false,
        CW_TypeEnum type = CW_TypeEnum.Default, object? _cbd = null, int fixY = 0, bool isCanClickBG = true, bool isNet = false,
        bool isHjCheck = false, bool isAniShow = true, string? touxiang_sp = null, int bg_wid = 0, C_WinSetting? c_setting = null,
        bool isShowAds = true)
    {
        if (m_oListC_Win.Count > 0 && !isAdd) return;
        var card = new CharacterWin();
        card.setD(_d, COD, type, _cbd, isCanClickBG, isNet, isHjCheck, isAniShow, touxiang_sp, bg_wid, c_setting);
        Session.Current.Stage.Add(card);
        card.startShow(isBattleShow, fixY, isAniShow);
        CoverOthers();
        m_oListC_Win.Add(card);
        card.FastBattle();
    }

    /// <summary>Slides the top card out and shows the one below.</summary>
    public void StartRemoveCharacterWin()
    {
        if (getTopWin() is not { IsLeaving: false } top) return;
        top.startRemove(isAtOnce: false);
        if (!top.IsDestroyed && m_oListC_Win.Count >= 2) m_oListC_Win[^2].IsActive = true;
    }

    /// <summary>Removes the top card at once.</summary>
    public void RemoveCharacterWin()
    {
        if (getTopWin() is { } top) Remove(top);
    }

    /// <summary>Removes every card at once.</summary>
    public void RemoveAllCharacterWin()
    {
        foreach (var card in m_oListC_Win) card.Destroy();
        m_oListC_Win.Clear();
    }

    /// <summary>The top card, or none.</summary>
    public CharacterWin? getTopWin() => m_oListC_Win.Count == 0 ? null : m_oListC_Win[^1];

    public MC_ActionOne_D? getNowOneD() => getTopWin()?.getMCA_OneD();

    /// <summary>Where answer <paramref name="idx"/> of the top card leads.</summary>
    public MC_ActionOne_D? getOneD(int idx) => getNowOneD()?.resultTo is { } targets && idx < targets.Count
        ? ManageCharacterAction.GI().getActionByID(targets[idx], isAllowNull: true) : null;

    public ExplorePosC_One_D? getPosD() => getTopWin()?.getPosD();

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

    /// <summary>Somebody's description: first of the map part, then of the chapter.</summary>
    public CharacterOne_D? getDByName(string s) =>
        m_oFB_Data?.name_data.GetValueOrDefault(s) ?? m_oData.name_data.GetValueOrDefault(s);

    internal void Remove(CharacterWin card)
    {
        card.Destroy();
        if (!m_oListC_Win.Remove(card)) return;
        if (getTopWin() is { } below) below.IsActive = true;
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
