namespace Varnok;

/// <summary>Several requests in one: each is a finished frame.</summary>
public sealed class WS_MultipleMsgC { public List<string> list = []; }

/// <summary>Several replies in one: each is the plain JSON of an envelope.</summary>
public sealed class WS_MultipleMsgRC { public List<string> list = []; }
