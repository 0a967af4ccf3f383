namespace Varnok;

/// <summary>What a mine holds (矿 Kuang); the names are those of the goods.</summary>
public enum KuangE { 石头, 铜矿, 白晶石, 花岗石, 冰晶石, 方解石, 紫水晶, 黑曜石 = 10, 天青石, 三星石, 寒晶砂, 玄冥石, 金红石 }
