namespace Varnok;

/// <summary>A candidate while the best gear or art book is looked for (装备 ZhuangBei).</summary>
/// <param name="n">Name of the item.</param>
/// <param name="addFT">Strength with it, or the strength it adds.</param>
/// <param name="k">Its bag key; empty for a book.</param>
/// <param name="lv">Its level.</param>
public sealed record Test4ZB(string n, int addFT, string k, int lv);
