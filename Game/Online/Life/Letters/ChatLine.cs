namespace Varnok;

/// <summary>One line of a channel.</summary>
public sealed class ChatLine : Label
{
    public ChatRC_OneEnum Kind { get; init; }

    /// <summary>The world itself speaks, and nobody who lives there.</summary>
    public bool IsNews { get; init; }

    /// <summary>The player has said it himself.</summary>
    public bool IsOwn { get; init; }

    public string Speaker { get; init; } = "";
}
