namespace Varnok;

/// <summary>An attribute that drifts from year to year, and its largest step.</summary>
public readonly record struct RoundEndOne(string name, int fix);
