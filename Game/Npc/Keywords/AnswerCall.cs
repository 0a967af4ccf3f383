namespace Varnok;

/// <summary>One word of a node that an answer of a card led to.</summary>
/// <param name="index">Which answer it was.</param>
public sealed class AnswerCall(MC_ActionOne_D node, CharacterWin card, int index) : NodeCall(node, card.getCharacterName())
{
    public CharacterWin Card { get; } = card;
    public int Index { get; } = index;

    /// <summary>The same card again, with a line to write on.</summary>
    public void AskInWriting(CW_TypeEnum type)
    {
        var card = Card.getCOD().Clone();
        card.isShowInput = true;
        CharacterManage.GI().ShowCharacterWin(card, isAdd: true, type: type);
    }

    /// <summary>Asks before he pays or loses anything. Whoever reads on the answer that it is in vain is told why at once.</summary>
    public void AskFirst(string question, Action then, bool isLoss = false)
    {
        var button = Card.Buttons.Find(answer => answer.m_uIdx == Index);
        button?.PriceAgain(); // he may have grown before the open card
        if (button is { IsOutOfReach: true }) then();
        else UIManage.GI().ShowConfirmWin(question, then).IsLoss = isLoss;
    }

    /// <summary>Whoever taps what would help nobody hears why.</summary>
    public bool IsInVain()
    {
        if (Session.Current.Keywords.WhyInVain(Word)?.Invoke(Card) is not { } why) return false;
        UIManage.GI().Refuse(why + "。");
        return true;
    }

    /// <summary>Does something that takes the place of the card.</summary>
    public void Then(Action open)
    {
        open();
        CharacterManage.GI().Close(Card);
    }

    /// <summary>Runs the words that only an answer can do.</summary>
    internal void Answer()
    {
        for (int i = 0; i < Node.rewardName?.Count && !IsOver; i++)
            Run(Session.Current.Keywords.Answers, Node.rewardName[i], G_Fun.getListOne4Idx(Node.rewardNum, i));
    }
}
