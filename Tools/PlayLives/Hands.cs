namespace Varnok.Tools;

/// <summary>
/// Plays like a finger: presses buttons of windows that are in front, and answers what opens until the main screen is
/// free again. How to answer is up to the way of playing.
/// </summary>
public sealed class Hands(Session session, Random taste)
{
    /// <summary>More answers than any chain of cards needs.</summary>
    const int MostAnswers = 100;

    public MainBaseWin Screen => session.MainBase!;
    public SaveData Life => session.Saves.getSaveData();
    public M_PData Player => Life.m_oPlayer!;

    /// <summary>The life has ended, or the player threw it away for a new one.</summary>
    public bool IsOver => Session.Current != session || Life.isGameEnd;

    /// <summary>Draws for the player's choices, apart from the game's own.</summary>
    public Random Taste { get; set; } = taste;

    /// <summary>In which order the answers of a card are tried; those that can't be paid leave it open.</summary>
    public Func<CharacterWin, IEnumerable<int>> Prefer { get; set; } = card => Enumerable.Range(0, card.Buttons.Count).Reverse();

    /// <summary>How many of something to buy or make when a window asks; 0 leaves the slider alone.</summary>
    public int HowMany { get; set; }

    /// <summary>Presses a button of the main screen and sees to everything that follows.</summary>
    public void Press(BtnC button)
    {
        button.Click();
        Finish();
    }

    /// <summary>Walks down lists: the button, then the row of each name. Answers the rest and comes back.</summary>
    public void Choose(BtnC button, params ReadOnlySpan<string> rows)
    {
        button.Click();
        foreach (var row in rows) if (!Pick(row)) break;
        Finish();
    }

    /// <summary>Taps the button of a row in the list in front.</summary>
    public bool Pick(string row)
    {
        session.Stage.Settle();
        if (session.Stage.Top is not SimpleSelWin list || list.getList().Find(one => one.getN() == row) is not { } found) return false;
        found.m_oChange.Click();
        session.Stage.Settle();
        return true;
    }

    /// <summary>Melts all of an item into the spirit pool.</summary>
    public void Melt(string item)
    {
        Screen.m_oXiuLianC.Click();
        session.Stage.Settle();
        if (session.Stage.Top is LingChiUI pool)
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
        session.Stage.Settle();
        if (session.Stage.Top is LingChiUI pool) pool.Reset();
        Pick(element);
        Finish();
    }

    /// <summary>Takes whole stacks to the pawnshop.</summary>
    public void Pawn(List<string> keys)
    {
        Screen.m_oHuoDongC.Click();
        Pick("典当铺");
        if (session.Stage.Top is DianDangPuUI shop)
        {
            if (!shop.IsQuick) shop.m_oSelToSell.Click();
            foreach (var key in keys) shop.ListBagC.Find(cell => cell.m_oGID.Name == key)?.Tap();
            shop.m_oOK_Sell.Click();
        }
        Finish();
    }

    /// <summary>Finds something in the bag and does one thing with it.</summary>
    public void Use(string key, SWBPOneClickType action)
    {
        Screen.m_oState.Click();
        session.Stage.Settle();
        if (StateMenuManage.GI() is { } menu)
        {
            menu.Tabs.First(tab => tab.Name == "背包").Click();
            var type = Player.m_dicGoodsNum[key].toED(key)?.type ?? "";
            var shelf = menu.Bag.m_list_Type_Click.FirstOrDefault(kind => ManageExplains.GI().isSubType(kind.Name, type));
            shelf?.Click();
            menu.Bag.ListBagC.FirstOrDefault(cell => cell.m_oGID.Name == key)?.Tap();
            session.Stage.Settle();
            if (session.Stage.Top is WinClickShow popup) popup.Buttons.Find(button => button.m_oEnum == action)?.Click();
        }
        Finish();
    }

    /// <summary>Opens somebody's card from the list of relations and does one thing towards him.</summary>
    public void Relate(string person, string action)
    {
        Screen.m_oFuBenC.Click();
        if (Pick(person) && session.Stage.Top is CharacterWin card)
        {
            card.Buttons.Find(button => button.Text == action)?.Click();
            session.Stage.Settle();
            while (ConfirmWin.GI() is { } question) { question.m_oOk.Click(); session.Stage.Settle(); }
            if (card.IsInFront) card.TapGround();
        }
        Finish();
    }

    /// <summary>Taps one button out of all that the window in front shows.</summary>
    public void PressAny(Func<BtnC, bool> isAllowed)
    {
        session.Stage.Settle();
        if (session.Stage.Top is not { } window) return;
        var buttons = WidgetFinder.Of(window).OfType<BtnC>().Where(button => button.IsEnabled && button.IsInReach && isAllowed(button)).ToList();
        if (buttons.Count == 0) Leave(window);
        else buttons[Taste.Next(buttons.Count)].Click();
    }

    /// <summary>Answers whatever lies over the main screen, until nothing does.</summary>
    public void Finish()
    {
        CharacterWin? open = null;
        Queue<int> answers = [];
        for (var i = 0; i < MostAnswers; i++)
        {
            session.Stage.Settle();
            switch (session.Stage.Top)
            {
                case null or MainBaseWin: return;
                case ConfirmWin { m_oTitleL.Text: MainBaseWin.LifeIsOver }: return; // OK would begin the next one
                case ConfirmWin question: Agree(question); break;
                case CharacterWin card:
                    if (card != open) (open, answers) = (card, new(Prefer(card)));
                    Answer(card, answers);
                    break;
                case var other: Leave(other); break;
            }
        }
        throw new LifeProblem($"{Describe(session.Stage.Top)} does not go away");
    }

    /// <summary>OK; where a number is asked for, the wanted one or as near as it gets.</summary>
    void Agree(ConfirmWin question)
    {
        var slider = question.m_oSlider;
        if (slider.IsShown && HowMany > 0) slider.sli.Value = Math.Min(1, (HowMany - 0.5f) / slider.maxNum);
        question.m_oOk.Click();
    }

    static void Leave(Window window)
    {
        window.Back();
        if (window.IsInFront) window.TapGround();
    }

    static void Answer(CharacterWin card, Queue<int> answers)
    {
        if (answers.TryDequeue(out var next))
        {
            card.Buttons[next].Click();
            return;
        }
        card.TapGround();
        if (card is { IsLeaving: false, IsDestroyed: false }) throw new LifeProblem($"{Describe(card)} can't be left");
    }

    static string Describe(Window? window) => window is CharacterWin card
        ? $"the card \"{card.getCharacterName()}\" ({string.Join(", ", card.Buttons.Select(button => button.Text))})"
        : $"the window {window?.GetType().Name}";
}
