namespace Varnok;

/// <summary>
/// A record and its replay went different ways: what differs, at which step, the live value and the recorded one.
/// </summary>
public sealed class ReplayException(string message) : Exception(message);
