namespace Varnok;

/// <summary>What the player knows at a glance of somebody whom a card is about.</summary>
public sealed record PersonSketch(string Portrait, string Name, string Job, string Line, string Nick);
