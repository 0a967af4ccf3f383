namespace Varnok;

// Walking from place to place.
public sealed partial class ExploreManage
{
    readonly HashSet<string> m_dicFirstEnter = [];
    ExploreKuangClick? m_oSelKuang;

    /// <summary>
    /// Goes to a place, if nothing and nobody stands in the way. A tap on it asks for everything as it stands here.
    /// </summary>
    /// <param name="pos">The cell.</param>
    /// <param name="isCheckMoveTo">A line must lead there from here.</param>
    /// <param name="isCheckSame">Who is there already stays.</param>
    /// <param name="isAni">Glide there.</param>
    /// <param name="_a">Runs after the glide; then nothing is told and nobody greets.</param>
    /// <param name="delay">Seconds before the glide.</param>
    /// <param name="time">Seconds of the glide; 0 for the usual ones.</param>
    /// <param name="isCheckStop">Whoever has business with the player may hold him.</param>
    /// <param name="isAuto">He didn't walk himself.</param>
    public void goToPos((int x, int y) pos, bool isCheckMoveTo = true, bool isCheckSame = true, bool isAni = true, Action? _a = null,
        float delay = 0, float time = 0, bool isCheckStop = true, bool isAuto = false)
    {
        if (m_oSelKuang?.m_oData.over_to_pos is { Length: > 0 } && m_oKuangParent.isRunPosMove) return;
        if (isCheckSame && pos == m_vNowPos) return;
        if (isStopByCharacter(pos)) return;
        if (isCheckMoveTo && (isStopByHJ(pos) || isStopByMoveTo(pos))) return;
        if (isCheckStop && CheckStopAction("")) return;
        if (Manage.IsOnline) HideKuang(pos);
        if (!m_dicKuang.TryGetValue(getPosS(pos), out var place))
        {
            G_Fun.Log(getPosS(pos));
            return;
        }
        Select(place);
        if (_a == null) Enter(place);
        m_oKuangParent.LookAtGo(place, isAni, _a, delay, time);
        if (FuBenD_Ma.isOneStepShowMap() && !isAuto) HideKuangShow2(m_vNowPos, pos);
        m_vNowPos = pos;
        ManageSave.GI().AddSaveP(Known, OnMap(pos));
        RememberPlace();
        Editor?.GoToPos(pos);
    }

    /// <summary>Puts the player on the first cell of this part, or where the story wants him.</summary>
    public void DayStart(PlayerMoveC? _c)
    {
        if (_c is { HasCell: true })
        {
            goToPos(m_dicKuang.ContainsKey(PlaceKey.Of(_c.x, _c.y)) ? (_c.x, _c.y) : (0, 0), isCheckMoveTo: false, isCheckSame: false, isAni: _c.m_fDelayTime != 0,
                _a: _c.m_oEndCB, delay: _c.m_fDelayTime, time: _c.m_fMoveTime);
            if (FuBenD_Ma.isOneStepShowMap()) HideKuang2(m_vNowPos);
        }
        else if (Start(_c) is { } cell)
            goToPos(cell, isCheckMoveTo: false, isCheckSame: false, isAni: KV.GI().isTest && Manage.GI().m_uNowChapter == 1,
                isCheckStop: (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) != (2, 1));
    }

    static (int x, int y)? Start(PlayerMoveC? move)
    {
        var game = Manage.GI();
        if (KV.GI().isTest && TestStartOf(game.m_uNowChapter, game.m_uChapterPart) is { } forTests) return forTests;
        if (StartOf(game.m_uNowChapter, game.m_uChapterPart) is { } cell) return cell;
        if (game.m_uNowChapter != Manage.OnlineChapter) return null;
        if (getIsWorldMap())
            return ManageSave.GI().getSLD_ByName(ShiLiMa.OwnFaction)?.BaseCampPosS is { } camp
                ? getVecFromS(camp)
                : null;
        return move == null ? null : move.x == PlayerMoveC.StartCell ? (0, 4) : (move.x, move.y);
    }

    static (int x, int y)? TestStartOf(int chapter, int part) => (chapter, part) switch
    {
        (1, _) => (2, 4),
        (Manage.OnlineChapter, MapPart.Home) => (-1, -2),
        (Manage.OnlineChapter, MapPart.Summit) => (0, 4),
        _ => null,
    };

    void Select(ExploreKuangClick place)
    {
        flushGoPoskuangLineUI(getPosS(place.getPos()));
        m_oSelKuang = place;
        place.setSel();
        foreach (var other in m_dicKuang.Values) other.IsNear = isHaveLine(place.getPos(), other.getPos());
        (m_oPlaceL.Text, m_oPlaceNameL.Text) = (place.m_oData.description, place.m_sName);
    }

    /// <summary>The place tells of itself, at the first time more than later, and everybody there is shown.</summary>
    void Enter(ExploreKuangClick place)
    {
        var log = ChatWindow.GI();
        string key = getPosS(place.getPos());
        log.Aside(() =>
        {
            if (m_dicFirstEnter.Add(key) && place.m_oData.firstEnterText is { Length: > 0 } words)
                log.Say(place.m_sName, words);
            showNPC(key, isShowSpeak: true);
        });
    }

    bool isStopByCharacter((int x, int y) toPos)
    {
        if (m_oSelKuang == null) return false; // who has just come to this part didn't walk
        if (KV.GI().isTest || !m_dicStopPosC_D.TryGetValue(getStopPosS(m_vNowPos, toPos), out var persons)) return false;
        UIManage.GI().ShowCenterText(persons[0].name + "拦住了你");
        return true;
    }

    /// <summary>In the shared illusion realm one of the two places must be cleared first.</summary>
    bool isStopByHJ((int x, int y) pos)
    {
        if (pos == (0, 0) || pos == m_vNowPos || m_vNowPos == (0, 0) || KV.GI().isTest || !F_HuanJing.isHJ())
            return false;
        if (new[] { pos, m_vNowPos }.Any(cell => m_dicKuang.GetValueOrDefault(getPosS(cell)) is { num: 0 }))
            return false;
        UIManage.GI().ShowCenterText("你需处理当前事务");
        return true;
    }

    bool isStopByMoveTo((int x, int y) toPos) => !isHaveLine(m_vNowPos, toPos);
}
