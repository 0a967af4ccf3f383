namespace Varnok.Art;

public static partial class Battle
{
    static Picture Body(string name, Gesture pose, bool looksRight = false) =>
        new($"身/{name}{pose}{(looksRight ? "右" : "")}", () => name[0] is '男' or '女' ? Faces.Body(name, pose, looksRight) : Creatures.Body(name, pose, looksRight), 0.8f, Waver: 0.5f, IsOfThousands: true);

    /// <summary>All but the bodies: spells, fields, the mine, the courtyard.</summary>
    public static IEnumerable<Picture> Things() => [.. Effects(), .. Scenery(), .. Goods.Mine(), .. Yard()];

    /// <summary>All who are grown up, and whatever lives in the dungeons. People in both directions: who looks to the right has 右 behind his name.</summary>
    public static IEnumerable<Picture> Everybody() =>
        from pose in Enum.GetValues<Gesture>()
        from name in Faces.Sprites.Concat(Creatures.Names)
        from looksRight in name[0] is '男' or '女' ? new[] { false, true } : [false]
        select Body(name, pose, looksRight);
}
