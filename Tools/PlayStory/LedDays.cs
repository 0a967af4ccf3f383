namespace Varnok.Tools;

/// <summary>Does what the bar above the map asks for, one step after the other. It has to be possible, and to lead on.</summary>
public sealed class LedDays(StoryHands hands) : StoryWay(hands)
{
    const string Helper = "帮手";

    /// <summary>A spade may strike nothing, and a question have an answer that leads nowhere: he tries again.</summary>
    const int Patience = 20;

    NextStep? wanted;
    bool isDone;

    public override void Turn()
    {
        var today = StoryHands.Today;
        var vain = 0;
        while (IsStill(today) && NextSteps.GI().Next is { at: "" } next)
        {
            var (told, before) = (NextSteps.GI().Ahead()!.Value, State);
            if (next.who.Length == 0)
            {
                Hands.PlanTheWeek();
                UseTheBag();
            }
            else Follow(next, told.What);
            if (!IsStill(today) || next.who.Length == 0 && State == before) return;
            vain = State == before ? vain + 1 : 0;
            if (vain == Patience) throw new PlayProblem($"\"{told.What}\" is done {Patience} times ({told.Way}), and nothing has changed");
        }
    }

    /// <summary>Everything that a step may change.</summary>
    string State => string.Join(' ', Hands.Player.getXingDongLi(), Hands.Player.getTongQian(), Hands.Save.m_listFuBenCondi.Count, NextSteps.GI().Ahead()?.What,
        string.Join(' ', Hands.Player.m_dicGoodsNum.Select(goods => $"{goods.Key}{goods.Value.num}")), string.Join(' ', Hands.Player.m_dicPDED.Values.Select(worn => worn.lsName)));

    void Follow(NextStep step, string told)
    {
        if (StoryHands.Map.EntryOf(step.who) is not { } entry || !Hands.WalkTo(entry.m_vPos)) throw new PlayProblem($"\"{told}\": nobody comes to {step.who}");
        if (!StoryHands.PeopleHere().Contains(step.who)) throw new PlayProblem($"\"{told}\": {step.who} isn't there");
        (wanted, isDone, Hands.Wish, Hands.IsGiving) = (step, false, step.buy, true);
        Hands.Meet(step.who);
        (wanted, Hands.Wish, Hands.IsGiving) = (null, "", false);
        if (!isDone && step.answer.Length > 0) throw new PlayProblem($"\"{told}\": {step.who} doesn't offer it");
    }

    /// <summary>The answer that stands out is the step; behind it he takes whatever wins a friend.</summary>
    protected override IEnumerable<int> Prefer(CharacterWin card)
    {
        if (wanted == null || card.IsReply) return Order(card, (_, _) => -1);
        if (isDone || wanted.answer.Length == 0) return Order(card, (answer, node) => node == null || answer.Text == "返回" ? 0 : Leads(node) ? 2 : 1);
        var step = card.Buttons.FindIndex(answer => answer.IsEnabled && StoryHands.Behind(card, answer)?.id == wanted.answer);
        if (step < 0) return [];
        if (!card.Buttons[step].IsRed) throw new PlayProblem($"{wanted.who}: \"{card.Buttons[step].Text}\" is the next step, and something else stands out");
        isDone = true;
        return [step];
    }

    bool Leads(MC_ActionOne_D node) => node.rewardName?.Contains(Helper) == true || node.costName?.Any(price => wanted!.need.Contains("包里_" + price)) == true
        || wanted!.fire.Length > 0 && node.rewardName?.Exists(word => word == "强化" + wanted.fire) == true
        || wanted.buy.Length > 0 && node.rewardName?.Contains("铁匠交易") == true;
}
