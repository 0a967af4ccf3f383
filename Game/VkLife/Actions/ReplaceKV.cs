namespace Varnok;

/// <summary>
/// A placeholder of a text, and how to work out what takes its place; asked only when the text holds it.
/// </summary>
public readonly record struct ReplaceKV(string k, Func<string> v);
