namespace Varnok;

/// <summary>What the map tells about the city that a card belongs to.</summary>
/// <param name="Name">Its name, which stands over the card.</param>
/// <param name="Guards">How many hold it; empty where nobody does.</param>
/// <param name="Yield">What is found in its ground; empty for nothing.</param>
/// <param name="Text">What is told of it.</param>
/// <param name="Impossible">Answers that can't be given here.</param>
/// <param name="AskAnew">Asks whoever knows better, and calls back when something else is to be told; null where nobody does.</param>
public sealed record CityCard(string Name, string Guards, string Yield, string Text, IReadOnlyList<string> Impossible, Action<Action>? AskAnew = null);
