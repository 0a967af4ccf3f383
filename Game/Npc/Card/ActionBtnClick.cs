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

    /// <summary>What it costs, where its own words don't say so: "3银两".</summary>
    public string Price { get; private set; } = "";

    /// <summary>Tells what the node behind it asks for. What was done today and can't be done again is there to be seen only.</summary>
    internal void Offer(MC_ActionOne_D target)
    {
        IsEnabled = !target.IsTakenToday;
        Price = string.Join(' ', (target.costName ?? []).Select((what, i) => PriceOf(what, i < target.costNum?.Length ? target.costNum[i] : 1)).Where(price => price.Length > 0));
    }

    string PriceOf(string what, int amount) =>
        what == "铜钱" ? VerUI_Ma.GI().Exactly(amount) : !Keywords.IsGoods(what) || amount == 1 && Text.Contains(what, StringComparison.Ordinal) ? "" : $"{what} x{amount}";

    /// <summary>A menu made in code hears it; one of the tables is followed.</summary>
    void OnClick()
    {
        var cards = CharacterManage.GI();
        ((CharacterWin)Window!).MakeRoom();
        if (m_uIdx == WayBack) cards.StartRemoveCharacterWin();
        else if (!cards.Click4COD(m_uIdx) && !AskAbove()) cards.ClickAction(m_uIdx);
    }
}
