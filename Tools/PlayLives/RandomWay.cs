namespace Varnok.Tools;

/// <summary>Presses any button that is there.</summary>
public sealed class RandomWay : WayToPlay
{
    const int MostPresses = 20;

    public RandomWay(Hands hands) : base(hands) => hands.Prefer = card =>
    {
        var answers = Enumerable.Range(0, card.Buttons.Count).ToArray();
        hands.Taste.Shuffle(answers);
        return answers;
    };

    public override void Year()
    {
        for (var left = Hands.Taste.Next(MostPresses); left > 0; left--) Hands.PressAny(button => button.Name != "下一年");
        Hands.Finish();
    }
}
