/*
 * Fills a new card before it is shown: title, portrait, input line, text, menu, answers and bars.
 * The steps of setD build on each other, as the friendship from setRoleInfo is needed to find the
 * menu, and the menu may then overwrite the text and labels. Buttons and Bars are only added to,
 * so setD is meant to run once per card.
 */
namespace Varnok;

public sealed partial class CharacterWin
{
    /// <summary>Fills the card; see <see cref="CharacterManage.ShowCharacterWin"/> for the arguments.</summary>
    public void setD(CharacterOne_D _d, object? _postData, bool CanClickBG, string? touxiang_sp, C_WinSetting? c_setting, MC_ActionOne_D? menu,
        CW_TypeEnum type, ExplorePosC_One_D? _COD)
    {
        isUserSetCanClick = CanClickBG;
        (m_oC_D, m_oCOD, m_oE_Type, m_oPostData, Setting) = (_d, _COD, type, _postData, c_setting);
        m_oNameLabel.Text = _d.name ?? "";
        m_oSP.Picture = touxiang_sp ?? "";
        m_oSP.IsShown = !string.IsNullOrEmpty(touxiang_sp);
        // Needs m_oE_Type from the assignment above to look up the question for this kind of card.
        SetInput(_d);
        int friendship = setRoleInfo(_d);
        // A menu passed in wins, then one that getMCA finds, and last the one made by AddMCA.
        m_MCA_One_D = menu ?? getMCA(_d, friendship) ?? _d.m_oMCA;
        if (type == CW_TypeEnum.子窗口 && m_MCA_One_D != null) Ask(m_MCA_One_D);
        // Has to follow Ask, which blanks this label. Two roleNames give 人数:3, the person himself
        // included.
        if (_d.isRole) m_oRoleNumL.Text = $"人数:{(m_MCA_One_D?.roleNames?.Length ?? 0) + 1}";
        var answers = m_MCA_One_D?.actionText;
        // The index i is what ClickAction later uses for resultTo, so both lists must keep the
        // same order. Without a menu the loop doesn't run.
        for (int i = 0; i < answers?.Count; i++) Buttons.Add(new(this, i, answers[i]));
        foreach (var bar in c_setting?.slider_list ?? []) Bars.Add(new() { Text = bar.n, Value = bar.rate / 100f });
    }

    void SetInput(CharacterOne_D _d)
    {
        m_oInput.IsShown = _d.isShowInput;
        if (!string.IsNullOrEmpty(_d.input_default)) m_oInput.SetDefaultS(_d.input_default);
        if (_d.m_Validata != InputValidation.None) m_oInput.SetValidation(_d.m_Validata);
        // Comes last, so the question of a card's kind overrides the hint and validation of its
        // data.
        if (questions.TryGetValue(m_oE_Type, out var question)) Ask(question.Hint, question.Allowed);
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
        // Without lines, the text and labels from setRoleInfo stay.
        if (menu.speakText is not { Count: > 0 } lines) return;
        m_oLabel.Text = lines[0];
        foreach (var label in new[] { m_oLiChangL, m_oRoleNumL, m_oMoneyL, m_oFriendL }) label.Text = "";
    }
}
