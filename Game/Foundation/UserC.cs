namespace Varnok;

/// <summary>An account that logged in on this device.</summary>
public sealed record UserC(string name, string pwd);
