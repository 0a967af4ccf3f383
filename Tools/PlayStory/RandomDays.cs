/*
 * Spends a turn on a random number of walks and meetings, with every draw from Hands.Taste.
 */
namespace Varnok.Tools;

/// <summary>Goes anywhere, turns to anybody, answers anything.</summary>
public sealed class RandomDays(StoryHands hands) : StoryWay(hands)
{
    const int MostDeeds = 20;

    public override void Turn()
    {
        var today = StoryHands.Today;
        // Next gives 0 to 19, so a turn may hold no deed; Story.PlayTurn then calls EndTurn if the
        // day still stands.
        for (var left = Hands.Taste.Next(MostDeeds); left > 0 && IsStill(today); left--)
        {
            var places = StoryHands.Map.getKuang().Values.ToArray();
            if (Hands.Taste.Next(3) == 0) Hands.WalkTo(places[Hands.Taste.Next(places.Length)].getPos());
            else if (StoryHands.PeopleHere() is { Count: > 0 } people) Hands.Meet(people[Hands.Taste.Next(people.Count)]);
        }
    }

    protected override IEnumerable<int> Prefer(CharacterWin card) => Order(card, (_, _) => 0);
}
