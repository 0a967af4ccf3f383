namespace Varnok.Tools;

/// <summary>Presses any button that is there, except those that leave the life.</summary>
public sealed class RandomWay : WayToPlay
{
    const int MostPresses = 20;

    public RandomWay(LifeHands hands) : base(hands) => hands.Prefer = card =>
    {
        var answers = Enumerable.Range(0, card.Buttons.Count).ToArray();
        hands.Taste.Shuffle(answers);
        return answers;
    };

    public override void Year()
    {
        for (var left = Hands.Taste.Next(MostPresses); left > 0; left--) Hands.PressAny(button => button.Name != "下一年" && button.Text is not ("重新开始" or "返回主界面"));
        Hands.Finish();
    }
}
