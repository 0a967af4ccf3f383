namespace Varnok.Tools;

/// <summary>
/// Plays like a finger: presses buttons of windows that are in front, and answers what opens until the main screen is
/// free again. How to answer is up to the way of playing.
/// </summary>
public abstract class Hands(Session session, Random taste)
{
    /// <summary>More answers than any chain of cards needs.</summary>
    const int MostAnswers = 100;

    /// <summary>The card that didn't let the player go without an answer.</summary>
    CharacterWin? held;

    protected Session Game => session;
    protected Stage Stage => session.Stage;
    public SaveData Save => session.Saves.getSaveData();
    public M_PData Player => Save.m_oPlayer!;

    /// <summary>Where the player looks at himself and into his bag.</summary>
    protected abstract BtnC StateButton { get; }

    /// <summary>The player threw this game away, or went through the door of another world.</summary>
    public bool HasLeft => !Session.IsOpen || Session.Current != session;

    /// <summary>Draws for the player's choices, apart from the game's own.</summary>
    public Random Taste { get; set; } = taste;

    /// <summary>In which order the answers of a card are tried; those that can't be paid leave it open.</summary>
    public Func<CharacterWin, IEnumerable<int>> Prefer { get; set; } = card =>
        Enumerable.Range(0, card.Buttons.Count).Reverse();

    /// <summary>How many of something to buy or make when a window asks; 0 leaves the slider alone.</summary>
    public int HowMany { get; set; }

    /// <summary>Presses a button of the main screen and sees to everything that follows.</summary>
    public void Press(BtnC button)
    {
        button.Click();
        Finish();
    }

    /// <summary>Taps the button of a row in the list in front.</summary>
    public bool Pick(string row)
    {
        Stage.Settle();
        if ((Stage.Top as SimpleSelWin)?.RowOf(row) is not { } found) return false;
        found.m_oChange.Click();
        Stage.Settle();
        return true;
    }

    /// <summary>Finds something in the bag and does one thing with it.</summary>
    public void Use(string key, SWBPOneClickType action)
    {
        StateButton.Click();
        Stage.Settle();
        if (StateMenuManage.GI() is { } menu)
        {
            menu.Tabs.First(tab => tab.Name == "背包").Click();
            var type = Player.m_dicGoodsNum[key].toED(key)?.type ?? "";
            var shelf = menu.Bag.m_list_Type_Click.FirstOrDefault(kind => ManageExplains.GI().isSubType(kind.Name, type));
            shelf?.Click();
            menu.Bag.ListBagC.FirstOrDefault(cell => cell.m_oGID.Name == key)?.Tap();
            Stage.Settle();
            if (Stage.Top is WinClickShow popup) popup.Buttons.Find(button => button.m_oEnum == action)?.Click();
        }
        Finish();
    }

    /// <summary>Taps one button out of all that the window in front shows.</summary>
    public void PressAny(Func<BtnC, bool> isAllowed)
    {
        Stage.Settle();
        if (Stage.Top is not { } window) return;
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
            Stage.Settle();
            if (Stage.Top is not { } top || IsHome(top)) return;
            switch (top)
            {
                case ConfirmWin question: Agree(question); break;
                case CharacterWin card:
                    if (card != open) (open, answers) = (card, new(Prefer(card)));
                    Answer(card, answers);
                    break;
                default: Leave(top); break;
            }
        }
        throw new PlayProblem($"{Describe(Stage.Top)} does not go away");
    }

    /// <summary>Nothing more has to be answered: this is the main screen, or the end.</summary>
    protected abstract bool IsHome(Window top);

    /// <summary>Reads or ends whatever a window is about, and closes it.</summary>
    protected virtual void Leave(Window window)
    {
        Stage.PressEscape();
        if (window.IsInFront) Stage.TapGround();
    }

    /// <summary>An answer of a card is about to be given.</summary>
    protected virtual void OnAnswer(CharacterWin card, ActionBtnClick answer) { }

    /// <summary>OK; where a number is asked for, the wanted one or as near as it gets.</summary>
    void Agree(ConfirmWin question)
    {
        var slider = question.m_oSlider;
        if (slider.IsShown && HowMany > 0) slider.sli.Value = Math.Min(1, (HowMany - 0.5f) / slider.maxNum);
        question.m_oOk.Click();
    }

    void Answer(CharacterWin card, Queue<int> answers)
    {
        if (answers.TryDequeue(out var next))
        {
            OnAnswer(card, card.Buttons[next]);
            card.Buttons[next].Click();
            return;
        }
        Stage.TapGround();
        if (card is not { IsLeaving: false, IsDestroyed: false }) return;
        if (card == held) throw new PlayProblem($"{Describe(card)} can't be left");
        held = card;
        for (var i = 0; i < card.Buttons.Count; i++) answers.Enqueue(i); // he wants an answer, also one that the player doesn't care for
    }

    static string Describe(Window? window) => window is CharacterWin card
        ? $"the card \"{card.getCharacterName()}\" ({string.Join(", ", card.Buttons.Select(button => button.Text))})"
        : $"the window {window?.GetType().Name}";
}
