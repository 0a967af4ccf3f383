namespace Varnok;

/// <summary>A world that can't be opened now, and why, for whoever plays or looks after it.</summary>
public sealed class ClosedWorldException(string why, Exception? cause = null) : Exception(why, cause);
