namespace Varnok;

/// <summary>What a row of the realm or aptitude table is about (境界 JingJie).</summary>
public enum JJEnum { 炼体, 修真, 炼体资质, 修真资质, 魅力, 无 }
