namespace Varnok.Tools;

/// <summary>Hands that know the main screen of the yearly life, and what opens from it.</summary>
public sealed class LifeHands(Session session, Random taste) : Hands(session, taste)
{
    public MainBaseWin Screen => Game.MainBase!;
    protected override BtnC StateButton => Screen.m_oState;

    /// <summary>The life has ended, or the player threw it away for a new one.</summary>
    public bool IsOver => HasLeft || Save.isGameEnd;

    /// <summary>Walks down lists: the button, then the row of each name. Answers the rest and comes back.</summary>
    public void Choose(BtnC button, params ReadOnlySpan<string> rows)
    {
        button.Click();
        foreach (var row in rows) if (!Pick(row)) break;
        Finish();
    }

    /// <summary>Melts all of an item into the spirit pool.</summary>
    public void Melt(string item)
    {
        Screen.m_oXiuLianC.Click();
        Stage.Settle();
        if (Stage.Top is LingChiUI pool)
        {
            pool.m_oRongHeC.Click();
            if (!pool.isHJ_RH) pool.m_oZhiJieRH_C.Click();
            pool.ListBagC.Find(cell => cell.m_oGID.Name == item)?.Tap();
        }
        Finish();
    }

    /// <summary>Throws away what the spirit pool holds of an element.</summary>
    public void Empty(string element)
    {
        Screen.m_oXiuLianC.Click();
        Stage.Settle();
        if (Stage.Top is LingChiUI pool) pool.Reset();
        Pick(element);
        Finish();
    }

    /// <summary>Takes whole stacks to the pawnshop.</summary>
    public void Pawn(List<string> keys)
    {
        Screen.m_oHuoDongC.Click();
        Pick("典当铺");
        if (Stage.Top is DianDangPuUI shop)
        {
            if (!shop.IsQuick) shop.m_oSelToSell.Click();
            foreach (var key in keys) shop.ListBagC.Find(cell => cell.m_oGID.Name == key)?.Tap();
            shop.m_oOK_Sell.Click();
        }
        Finish();
    }

    /// <summary>Opens somebody's card from the list of relations and does one thing towards him.</summary>
    public void Relate(string person, string action)
    {
        Screen.m_oFuBenC.Click();
        if (Pick(person) && Stage.Top is CharacterWin card)
        {
            card.Buttons.Find(button => button.Text == action)?.Click();
            Stage.Settle();
            while (ConfirmWin.GI() is { } question) { question.m_oOk.Click(); Stage.Settle(); }
            if (Stage.Top is CharacterWin still && still.getCharacterName() == person) still.TapGround(); // his card was drawn anew
        }
        Finish();
    }

    /// <summary>After the last year lies the book of the life, and a way into the next one.</summary>
    protected override bool IsHome(Window top) => top is MainBaseWin or LifeBook;
}
