namespace Varnok;

/// <summary>One key: its name, its number and what it stands for.</summary>
/// <param name="type">What it stands for.</param>
/// <param name="name">How texts and tables call it.</param>
/// <param name="uEnum">Its number.</param>
public sealed record goodsEnumData(goodsTypeEnum type, string name, goodsEnum uEnum);
