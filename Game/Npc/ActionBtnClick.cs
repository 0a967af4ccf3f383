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

    /// <summary>A menu made in code hears it; one of the tables is followed.</summary>
    void OnClick()
    {
        var cards = CharacterManage.GI();
        if (!cards.Click4COD(m_uIdx)) cards.ClickAction(m_uIdx);
    }
}
