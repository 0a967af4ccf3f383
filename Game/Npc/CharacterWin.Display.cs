namespace Varnok;

public sealed partial class CharacterWin
{
    /// <summary>Fills the card; see <see cref="CharacterManage.ShowCharacterWin"/> for the arguments.</summary>
    public void setD(CharacterOne_D _d, ExplorePosC_One_D? _COD, CW_TypeEnum type, object? _postData, bool CanClickBG,
        bool _isNet, bool isHjCheck, bool _isAniShow, string? touxiang_sp, int bg_wid, C_WinSetting? c_setting)
    {
        isUserSetCanClick = CanClickBG;
        m_oC_D = _d;
        m_oCOD = _COD;
        m_oE_Type = type;
        m_oPostData = _postData;
        Setting = c_setting;
        m_oNameLabel.Text = _d.name ?? "";
        m_oSP.Picture = touxiang_sp ?? "";
        m_oSP.IsShown = !string.IsNullOrEmpty(touxiang_sp);
        SetInput(_d);
        int friendship = setRoleInfo(_d, isHjCheck);
        m_MCA_One_D = getMCA(_d, type, _postData, friendship) ?? _d.m_oMCA;
        var answers = m_MCA_One_D?.actionText;
        for (int i = 0; i < answers?.Count; i++) Buttons.Add(new(this, i, answers[i]));
        foreach (var bar in c_setting?.slider_list ?? []) Bars.Add(new() { Text = bar.n, Value = bar.rate / 100f });
    }

    void SetInput(CharacterOne_D _d)
    {
        m_oInput.IsShown = _d.isShowInput;
        if (!string.IsNullOrEmpty(_d.input_default)) m_oInput.SetDefaultS(_d.input_default);
        if (_d.m_Validata != InputValidation.None) m_oInput.SetValidation(_d.m_Validata);
    }

    /// <summary>The menu of a kind of card. Usually the tables are asked for one under the card's title.</summary>
    static MC_ActionOne_D? getMCA(CharacterOne_D _d, CW_TypeEnum type, object? _postData, int f)
    {
        if (type == CW_TypeEnum.子窗口) return _postData as MC_ActionOne_D;
        string? name = string.IsNullOrEmpty(_d.HJ_Name) ? _d.name : _d.HJ_Name;
        return name == null ? null : ManageCharacterAction.GI().getActionByNameFriend(name, f);
    }
}
