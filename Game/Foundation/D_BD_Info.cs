namespace Varnok;

/// <summary>One entry of the list of living records.</summary>
public sealed record D_BD_Info(long id, string className, WeakReference<BaseData> wr);
