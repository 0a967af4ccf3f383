namespace Varnok;

/// <summary>
/// What a room brings to every game that starts. All rooms read their tables first, the lowest one before those that stand
/// on it; then each works out what follows from everybody's.
/// </summary>
/// <param name="Tables">Reads the tables, in this order.</param>
/// <param name="Derived">What follows from them.</param>
/// <param name="Menu">Its buttons in the menu of a map.</param>
public sealed record Room(Action[] Tables, Action[] Derived, Func<WorldNumGo[]>? Menu = null);
