namespace Varnok.Tools;

/// <summary>Something in a played life that must not be. The message names seed, year and person.</summary>
public sealed class LifeProblem(string what, Exception? cause = null) : Exception(what, cause);
