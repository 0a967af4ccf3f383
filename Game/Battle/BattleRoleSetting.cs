namespace Varnok;

/// <summary>Each slot has its colour: under the name of who stands there, and under every number he causes.</summary>
public static class BattleRoleSetting
{
    static readonly Rgba[] colours = [new(1, 237 / 255f, 0), new(1, 69 / 255f, 0), new(0, 202 / 255f, 1), new(0, 1, 12 / 255f), new(1, 0, 174 / 255f)];

    public static Rgba getRoleColor(int idx) => colours[idx];
}
