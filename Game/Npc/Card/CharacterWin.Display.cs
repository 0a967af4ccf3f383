namespace Varnok;

public sealed partial class CharacterWin
{
    const int LongestNumber = 10;

    /// <summary>Fills the card; see <see cref="CharacterManage.ShowCharacterWin"/> for the arguments.</summary>
    public void setD(CharacterOne_D _d, object? _postData, bool CanClickBG, string? touxiang_sp, C_WinSetting? c_setting, MC_ActionOne_D? menu,
        CW_TypeEnum type, ExplorePosC_One_D? _COD)
    {
        isUserSetCanClick = CanClickBG;
        (m_oC_D, m_oCOD, m_oE_Type, m_oPostData, Setting) = (_d, _COD, type, _postData, c_setting);
        m_oNameLabel.Text = _d.name ?? "";
        m_oSP.Picture = touxiang_sp is { Length: > 0 } ? touxiang_sp : FaceOf(_d);
        m_oSP.IsShown = m_oSP.Picture.Length > 0;
        SetInput(_d);
        int friendship = setRoleInfo(_d);
        m_MCA_One_D = ForCompanions(menu ?? getMCA(_d, friendship) ?? _d.m_oMCA);
        if (city != null) m_MCA_One_D = Without(m_MCA_One_D, [.. city.Impossible]);
        if (type == CW_TypeEnum.子窗口 && m_MCA_One_D != null) Ask(m_MCA_One_D);
        if (menu == null && !_d.isRole && Manage.IsStory) TellNews();
        if (m_MCA_One_D?.roleNames is { Length: > 0 } others)
            m_oRoleNumL.Text = $"{(_d.isRole ? "人数:" : "队伍：")}{others.Length + 1}";
        AddAnswers();
        MarkRed();
        foreach (var bar in c_setting?.slider_list ?? []) Bars.Add(new() { Name = bar.n, Value = bar.rate / 100f, Text = bar.told });
    }

    /// <summary>A thing has changed while one stood before it: whoever turns to it again sees how.</summary>
    void TellNews()
    {
        var log = ChatWindow.GI();
        if (m_MCA_One_D?.getShowText(m_oC_D.name ?? "") is not { Length: > 0 } news
            || log.IsTold(log.getEnterShowS(news)) || log.IsTold(log.getEnterPlaceS(news))) return;
        log.Show(news);
        m_oLabel.Text += $"\n\n{news}";
    }

    /// <summary>Whoever is known by name shows his face.</summary>
    static string FaceOf(CharacterOne_D _d) => !_d.isRole ? ""
        : ManagePerson.GI().Find(_d.name ?? "")?.m_sTouXiang ?? "";

    /// <summary>
    /// Offers the answers that can be given. There is a way back where there is none, from things, from a question that one has
    /// asked for, and from whoever has had an answer today. A great scene has none, nor has a city that was taken: nobody asks a
    /// second time what becomes of it.
    /// </summary>
    void AddAnswers()
    {
        bool mustAnswer = m_oC_D is { isRole: true, m_oCB: null } && m_oE_Type == CW_TypeEnum.Default;
        bool mayWait = Scene.Length == 0 && m_oE_Type != CW_TypeEnum.攻陷 && (m_oE_Type == CW_TypeEnum.子窗口 || m_oCOD != null && !m_oC_D.isRole);
        isUserSetCanClick &= Scene.Length == 0;
        bool hasAnswered = false;
        string? wanted = m_oE_Type == CW_TypeEnum.Default ? Session.Current.Wanted?.Invoke(getCharacterName()) : null;
        foreach (int i in InTheirPlaces(m_MCA_One_D?.actionText ?? []))
        {
            var target = G_Fun.getListOne4Idx(m_MCA_One_D!.resultTo, i) is { } id
                ? ManageCharacterAction.GI().getActionByID(id, isAllowNull: true)
                : null;
            if (target != null && !Romance.Allows(target, getCharacterName())) continue; // what is for grown-ups only isn't offered to others
            if (target != null && !ManageCharacterAction.IsClose(target, getCharacterName())) continue;
            if (target?.rewardName?.Contains(CardKeywords.Slate) == true && !KV.GI().Server.IsWhole) continue; // at home nobody is mistaken for him
            if (target != null && !IsSpokenOf(target))
            {
                hasAnswered |= target.isOnce;
                continue;
            }
            var answer = new ActionBtnClick(this, i, m_MCA_One_D.actionText![i])
            {
                IsOutOfReach = m_oC_D.outOfReach.Contains(i),
                IsNews = target != null && IsNews(m_MCA_One_D.actionText[i], target),
                IsWanted = wanted != null && target?.id == wanted,
            };
            bool isPaid = m_oPCBD != null && !(KV.isAbove && m_oE_Type == CW_TypeEnum.驻守); // who takes part is read after that, but before an attack above
            if (target != null && !isPaid) answer.Offer(target);
            mustAnswer &= target is { IsWayBack: false };
            mayWait &= target is { IsWayBack: false };
            Buttons.Add(answer);
        }
        hasAnswered |= Buttons.Exists(answer => !answer.IsEnabled);
        bool isFree = !KV.isAbove && (m_oE_Type == CW_TypeEnum.驻守 || m_oPCBD != null); // an attack is paid when it is over
        if (isFree || mayWait || mustAnswer && hasAnswered || !Buttons.Exists(answer => answer is { IsEnabled: true, IsOutOfReach: false }))
            Buttons.Add(new(this, ActionBtnClick.WayBack, "返回"));
        else if (mustAnswer && Buttons.Count > 1 && !KV.isEditMode) // its maker may leave half a tale
        {
            isUserSetCanClick = false;
            m_oLabel.Text += $"\n\n{m_oC_D.They}等着你回话，没有要走的意思。";
        }
    }

    /// <summary>Secrets wait until one has what they cost, what is done for good is gone, and nobody is sent to a city of others.</summary>
    static bool IsSpokenOf(MC_ActionOne_D target) => !(target.isSecret && !CanPay(target)) && !IsOver(target)
        && !(target.settledBy is { } done && ManageCharacterAction.IsTrue(done))
        && (target.ownCity == null || ManageSave.GI().GetAppertain(target.ownCity) == ManagePerson.GI().m_oPlayerPD.getName());

    /// <summary>It was done for good, or it is a tale in which nothing is left to do. A tale that remembers what was done is told on.</summary>
    static bool IsOver(MC_ActionOne_D target)
    {
        if (target.isOnce && IsKnown(target)) return true;
        if (target.rewardName?.Contains("子窗口") != true || target.Remembers) return false;
        var ways = (target.resultTo ?? []).Select(id => ManageCharacterAction.GI().getActionByID(id, isAllowNull: true)).OfType<MC_ActionOne_D>()
            .Where(way => !way.IsWayBack).ToList();
        return ways.Count > 0 && ways.TrueForAll(way => way.isOnce && IsKnown(way));
    }

    void SetInput(CharacterOne_D _d)
    {
        m_oInput.IsShown = _d.isShowInput || questions.ContainsKey(m_oE_Type);
        if (!string.IsNullOrEmpty(_d.input_default)) m_oInput.SetDefaultS(_d.input_default);
        if (_d.m_Validata != InputValidation.None) m_oInput.SetValidation(_d.m_Validata);
        if (questions.TryGetValue(m_oE_Type, out var question))
            Ask(question.Hint, question.Allowed, question.Allowed == InputValidation.Integer ? LongestNumber : 0);
    }

    void Ask(string hint, InputValidation allowed, int length = 0)
    {
        m_oInput.SetDefaultS(hint);
        m_oInput.SetValidation(allowed);
        m_oInput.SetLen(length);
    }

    /// <summary>A card that follows another one says what its menu says, and may let the player write.</summary>
    void Ask(MC_ActionOne_D menu)
    {
        if (menu.input_type == "文本")
        {
            m_oInput.IsShown = true;
            Ask("请输入接引码", InputValidation.Filename, length: 30);
        }
        if (menu.Tale is not { } tale) return;
        m_oLabel.Text = tale;
        foreach (var label in new[] { m_oLiChangL, m_oRoleNumL, m_oMoneyL, m_oFriendL }) label.Text = "";
        Friendship.IsShown = false;
    }
}
