namespace Varnok.Desktop.Explore;

/// <summary>Where everything on a ground lies. The same name and cells always give the same land.</summary>
public sealed class GroundPlan
{
    public readonly record struct Put(GroundPiece Piece, float X, float Foot, float Scale);

    const int Step = GroundPiece.Step;
    const byte Place = 1, Path = 2, Thing = 3, Range = 4;

    readonly int columns, rows;
    readonly byte[] taken;
    readonly short[] far;
    readonly double[] rolls;
    readonly ((float X, float Y) From, (float X, float Y) To)[] ways;

    /// <summary>Whether the water must pass a place of this name. A tribulation is crossed without any.</summary>
    public static bool IsCrossing(string name) => name.Contains('桥') || name.Contains('埠') || name.Replace("渡劫", "", StringComparison.Ordinal).Contains('渡');

    /// <summary>Neighbouring maps differ in the last letter of their names, so they take other colours.</summary>
    public int Turn { get; }
    /// <summary>All names on the map.</summary>
    public string Words { get; }
    public int Width { get; }
    public int Height { get; }
    public Random Random { get; }
    public List<Put> Flat { get; } = [];
    public List<Put> Standing { get; } = [];
    public List<(float X, float Y, float Wide)> River { get; } = [];
    /// <summary>Where things may be sown; everywhere without it.</summary>
    public Func<float, float, bool>? Within { get; set; }
    /// <summary>The feet of the places.</summary>
    public (float X, float Y, string Name)[] Places { get; }

    public GroundPlan(string name, IReadOnlyCollection<MapSpot> cells, IEnumerable<((int X, int Y) From, (int X, int Y) To)> paths, Extent extent)
    {
        (float X, float Y) At(int x, int y) => ((float)(Ground.Rim + (x - extent.Left) * Ground.CellWide), (float)(Ground.Rim + (extent.Top - y) * Ground.CellTall));
        (Width, Height) = ((int)extent.Width, (int)extent.Height);
        (columns, rows) = (Width / Step + 1, Height / Step + 1);
        (taken, far) = (new byte[columns * rows], new short[columns * rows]);
        Random = new(name.Aggregate(17, (seed, letter) => unchecked(seed * 31 + letter * 7919)));
        Turn = name.LastOrDefault();
        Words = string.Concat(cells.Select(cell => cell.Name));
        rolls = [.. Enumerable.Range(0, 4).Select(_ => Random.NextDouble() * 6.28)];
        Places = [.. cells.Select(cell => (At(cell.X, cell.Y).X, At(cell.X, cell.Y).Y, cell.Name))];
        ways = [.. paths.Select(path => (At(path.From.X, path.From.Y), At(path.To.X, path.To.Y)))];
        foreach (var (a, b) in ways)
            for (float t = 0; t <= 1; t += 0.04f) Take(a.X + (b.X - a.X) * t - 19, a.Y + (b.Y - a.Y) * t - 16, 38, 32, Path);
        foreach (var (x, y, place) in Places)
        {
            Take(x - 72, y - 108, 144, 112, Place);
            double slip = place.Length * 13 + 28;
            Take(x - slip, y, slip * 2, 48, Place);
        }
        Measure();
    }

    /// <summary>How far down the ways pass from one side of a line to the other.</summary>
    public IEnumerable<float> Passing(float x) => from way in ways
                                                  where (way.From.X - x) * (way.To.X - x) < 0
                                                  select way.From.Y + (way.To.Y - way.From.Y) * (x - way.From.X) / (way.To.X - way.From.X);

    void Take(double x, double y, double w, double h, byte what)
    {
        for (int r = Math.Max(0, (int)(y / Step)); r <= Math.Min(rows - 1, (int)((y + h) / Step)); r++)
            for (int c = Math.Max(0, (int)(x / Step)); c <= Math.Min(columns - 1, (int)((x + w) / Step)); c++) taken[r * columns + c] = what;
    }

    /// <summary>How far every spot is from places and paths, in steps of the grid.</summary>
    void Measure()
    {
        for (int i = 0; i < far.Length; i++) far[i] = taken[i] is Place or Path ? (short)0 : (short)9000;
        for (int r = 0; r < rows; r++) for (int c = 0; c < columns; c++) Nearer(r, c, -1);
        for (int r = rows - 1; r >= 0; r--) for (int c = columns - 1; c >= 0; c--) Nearer(r, c, 1);
        void Nearer(int r, int c, int way)
        {
            int i = r * columns + c, least = far[i];
            if (c + way >= 0 && c + way < columns) least = Math.Min(least, far[i + way] + 10);
            if (r + way < 0 || r + way >= rows) { far[i] = (short)least; return; }
            int above = i + way * columns;
            least = Math.Min(least, far[above] + 10);
            if (c > 0) least = Math.Min(least, far[above - 1] + 14);
            if (c < columns - 1) least = Math.Min(least, far[above + 1] + 14);
            far[i] = (short)least;
        }
    }

    /// <summary>Units from there to the nearest place or path.</summary>
    public int Room(double x, double y) =>
        far[Math.Clamp((int)(y / Step), 0, rows - 1) * columns + Math.Clamp((int)(x / Step), 0, columns - 1)];

    /// <summary>
    /// How high the land lies, about -1 to 1: ranges gather, fields keep to the plains, the north is higher.
    /// </summary>
    double Rise(double x, double y) =>
        (Math.Sin(x / 173 + rolls[0]) + Math.Sin(y / 151 + rolls[1])
            + 1.4 * Math.Sin((x + y * 0.7) / 331 + rolls[2]) + Math.Sin((x - y) / 217 + rolls[3])) / 3.2 + 0.5 - 1.0 * y / Height;

    public bool Fits(GroundPiece piece, double x, double foot, double scale, bool isRange = false)
    {
        foreach (var (dx, dy) in piece.Body)
        {
            int c = (int)Math.Floor((x + dx * scale) / Step), r = (int)Math.Floor((foot + dy * scale) / Step);
            if (c >= 0 && r >= 0 && c < columns && r < rows && taken[r * columns + c] is var there && there != 0 && !(isRange && there == Range)) return false;
        }
        return true;
    }

    public void Stand(GroundPiece piece, double x, double foot, double scale, bool isFlat = false, bool isRange = false)
    {
        (isFlat ? Flat : Standing).Add(new(piece, (float)x, (float)foot, (float)scale));
        foreach (var (dx, dy) in piece.Body)
        {
            int c = (int)Math.Floor((x + dx * scale) / Step), r = (int)Math.Floor((foot + dy * scale) / Step);
            if (c >= 0 && r >= 0 && c < columns && r < rows && taken[r * columns + c] == 0)
                taken[r * columns + c] = isRange ? Range : Thing;
        }
    }

    public void Sow(Sowing sowing, GroundPiece[] variants)
    {
        int wanted = (int)Math.Ceiling(sowing.Many * Width * Height / 1e6);
        for (int tries = wanted * 14; tries > 0 && wanted > 0; tries--)
        {
            float x = Random.Next(Width), foot = Random.Next(20, Height + 60);
            double scale = sowing.Small + Random.NextDouble() * (sowing.Large - sowing.Small);
            if (Within?.Invoke(x, foot) == false) continue;
            var piece = variants[Random.Next(variants.Length)];
            int room = Room(x, foot - piece.Height * scale / 2);
            double rise = Rise(x, foot);
            if (room < sowing.Near || room > sowing.Far || rise < sowing.Above || rise > sowing.Below || !Fits(piece, x, foot, scale, sowing.IsRange)) continue;
            Stand(piece, x, foot, scale, sowing.IsFlat, sowing.IsRange);
            wanted--;
        }
    }

    /// <summary>
    /// Water finds the widest way between the places, from one edge to another. Where somebody has a bridge or a ferry,
    /// it passes there, south of the middle one.
    /// </summary>
    public void Flow(double wide)
    {
        const int stride = 3;
        const float slip = 75, leash = 30;
        int across = columns / stride, down = rows / stride;
        float[] crossings = [.. Places.Where(place => IsCrossing(place.Name)).Select(place => place.Y).Order()];
        bool isBound = crossings.Length > 0, isSideways = isBound || Random.Next(3) == 0;
        float bank = isBound ? crossings[(crossings.Length - 1) / 2] + slip : 0;
        int Bank() => isBound ? Math.Min((int)(bank / Step / stride), down - 1) : Random.Next(down / 5, down * 4 / 5);
        int from = isSideways ? Bank() * across : Random.Next(across), to = isSideways ? Bank() * across + across - 1 : (down - 1) * across + Random.Next(across);
        var cost = new float[across * down];
        var back = new int[across * down];
        Array.Fill(cost, float.MaxValue);
        var next = new PriorityQueue<int, float>([(from, 0)]);
        cost[from] = 0;
        int taste = Random.Next(1000);
        while (next.TryDequeue(out int at, out float spent) && at != to)
        {
            if (spent > cost[at]) continue;
            for (int k = 0; k < 9; k++)
            {
                int c = at % across + k % 3 - 1, r = at / across + k / 3 - 1, there = r * across + c;
                if (k == 4 || c < 0 || r < 0 || c >= across || r >= down) continue;
                int cell = r * stride * columns + c * stride;
                float price = (taken[cell] == Place ? 60 : 1 + 60f / (far[cell] + 12)) + 3.4f * (1 + MathF.Sin(c * 0.34f + taste) * MathF.Cos(r * 0.29f + taste * 2));
                if (isBound) price += Math.Abs(r * stride * Step - bank) / leash;
                float sum = spent + price * (k % 2 == 0 ? 1.41f : 1);
                if (sum >= cost[there]) continue;
                (cost[there], back[there]) = (sum, at);
                next.Enqueue(there, sum);
            }
        }
        var way = new List<int> { to };
        while (way[^1] != from) way.Add(back[way[^1]]);
        way.Reverse();
        for (int i = 0; i < way.Count; i += 5)
        {
            float x = way[i] % across * stride * Step, y = way[i] / across * stride * Step;
            River.Add((x, y, (float)(wide * (0.55 + 0.5 * i / way.Count) * Math.Clamp(Room(x, y) / 50.0, 0.55, 1.1))));
        }
        if (River.Count < 3) return;
        River[0] = isSideways ? (-60, River[0].Y, River[0].Wide) : (River[0].X, -60, River[0].Wide);
        River[^1] = isSideways ? (Width + 60, River[^1].Y, River[^1].Wide) : (River[^1].X, Height + 60, River[^1].Wide);
        foreach (var (x, y, w) in Course()) Take(x - w * 0.62, y - w * 0.62, w * 1.24, w * 1.24, Thing);
    }

    /// <summary>The river flows where this would lie.</summary>
    public bool IsWet(GroundPiece piece, float x, float foot) =>
        Course().Any(at => Math.Abs(at.X - x) < (piece.Width + at.Wide) / 2 && at.Y + at.Wide / 2 > foot - piece.Height && at.Y - at.Wide / 2 < foot);

    /// <summary>The river as a smooth line.</summary>
    public IEnumerable<(float X, float Y, float Wide)> Course()
    {
        for (int i = 0; i < River.Count - 1; i++)
            for (int k = 0; k < 10; k++)
            {
                var (a, b, c, d, t) = (River[Math.Max(0, i - 1)], River[i], River[i + 1], River[Math.Min(River.Count - 1, i + 2)], k / 10f);
                float Bend(float q, float r, float s, float u) => 0.5f * (2 * r + (s - q) * t + (2 * q - 5 * r + 4 * s - u) * t * t + (3 * r - q - 3 * s + u) * t * t * t);
                yield return (Bend(a.X, b.X, c.X, d.X), Bend(a.Y, b.Y, c.Y, d.Y), b.Wide + (c.Wide - b.Wide) * t);
            }
    }
}
