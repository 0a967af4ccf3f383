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
        m_oLabel.Text = Describe(_d);
        m_MCA_One_D = menu ?? getMCA(_d.name) ?? _d.m_oMCA;
        var answers = m_MCA_One_D?.actionText;
        for (int i = 0; i < answers?.Count; i++) Buttons.Add(new(this, i, answers[i]));
        foreach (var bar in c_setting?.slider_list ?? []) Bars.Add(new() { Text = bar.n, Value = bar.rate / 100f });
    }

    /// <summary>The menu that the tables have under the card's title.</summary>
    static MC_ActionOne_D? getMCA(string? title)
    {
        if (title == null) return null;
        var menus = ManageCharacterAction.GI();
        return menus.getPriorityAction(title) ?? menus.getActionByNameFriend(title, 0);
    }
}
