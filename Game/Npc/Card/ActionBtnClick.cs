namespace Varnok;

/// <summary>One answer of a card.</summary>
public sealed partial class ActionBtnClick : BtnC
{
    public ActionBtnClick(CharacterWin card, int idx, string text)
    {
        Window = card;
        m_uIdx = idx;
        Text = text;
        cb = OnClick;
    }

    /// <summary>The place of an answer that only closes the card.</summary>
    public const int WayBack = -1;

    /// <summary>Its place among the answers.</summary>
    public int m_uIdx { get; }

    /// <summary>A menu made in code hears it; one of the tables is followed.</summary>
    void OnClick()
    {
        var cards = CharacterManage.GI();
        ((CharacterWin)Window!).MakeRoom();
        if (m_uIdx == WayBack) cards.StartRemoveCharacterWin();
        else if (!cards.Click4COD(m_uIdx) && !AskAbove()) cards.ClickAction(m_uIdx);
    }
}
