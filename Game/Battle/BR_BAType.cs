namespace Varnok;

/// <summary>An outer technique, or an inner art that works by itself.</summary>
public enum BR_BAType { 外功, 内功 }
