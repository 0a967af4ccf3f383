namespace Varnok;

public sealed partial class CharacterWin
{
    /// <summary>Fills the card; see <see cref="CharacterManage.ShowCharacterWin"/> for the arguments.</summary>
    public void setD(CharacterOne_D _d, object? _postData, bool CanClickBG, string? touxiang_sp, C_WinSetting? c_setting, MC_ActionOne_D? menu)
    {
        isUserSetCanClick = CanClickBG;
        m_oC_D = _d;
        m_oPostData = _postData;
        Setting = c_setting;
        m_oNameLabel.Text = _d.name ?? "";
        m_oSP.Picture = touxiang_sp ?? "";
        m_oSP.IsShown = !string.IsNullOrEmpty(touxiang_sp);
        SetInput(_d);
        int friendship = setRoleInfo(_d);
        m_MCA_One_D = menu ?? getMCA(_d.name, friendship) ?? _d.m_oMCA;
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

    /// <summary>The menu that the tables have under the card's title.</summary>
    static MC_ActionOne_D? getMCA(string? title, int friendship)
    {
        if (title == null) return null;
        var menus = ManageCharacterAction.GI();
        return menus.getPriorityAction(title) ?? menus.getActionByNameFriend(title, friendship);
    }
}
