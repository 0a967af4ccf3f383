namespace Varnok;

/// <summary>One answer of a card.</summary>
public sealed class ActionBtnClick : BtnC
{
    public ActionBtnClick(CharacterWin card, int idx, string text)
    {
        Window = card;
        m_uIdx = idx;
        Text = text;
        cb = OnClick;
    }

    /// <summary>Its place among the answers.</summary>
    public int m_uIdx { get; }

    void OnClick() => CharacterManage.GI().Click4COD(m_uIdx);
}
