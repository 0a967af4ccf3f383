namespace Varnok.Server;

/// <summary>A request is refused: nothing of it stays, and the player reads why.</summary>
sealed class Refusal(string tips) : Exception(tips);
