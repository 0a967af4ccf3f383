namespace Varnok;

/// <summary>Somebody to whom whoever runs the shared world gives what a node promises.</summary>
public interface IReceiver
{
    M_PData Person { get; }
    SaveData Save { get; }

    /// <summary>Experience of cultivation, as far as his next tribulation allows.</summary>
    void Learn(double cultivation);

    /// <summary>The same for the body.</summary>
    void Train(double body);

    /// <summary>Takes action points; refuses him who has too few.</summary>
    void Spend(double points);
}

/// <summary>What a word of rewardName gives in the world above.</summary>
/// <param name="Give">Told who receives it, how much, and what follows the * of the word.</param>
/// <param name="CountsHere">The player's own game runs the word, too, and needn't be told.</param>
public sealed record Booked(Action<IReceiver, float, string> Give, bool CountsHere = false);
