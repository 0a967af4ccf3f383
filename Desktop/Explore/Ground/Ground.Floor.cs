using SkiaSharp;

namespace Varnok.Desktop.Explore;

partial class Ground
{
    static readonly Sowing[] Outside =
    [
        new("峰", 24, 30, Small: 0.6, Above: 0.3, IsRange: true), new("水田", 12, 0, Small: 0.7, IsFlat: true, Below: 0.3),
        new("麦田", 12, 0, Small: 0.7, IsFlat: true, Below: 0.3), new("林", 10, 0, Small: 0.7), new("树", 14, 0, Small: 0.6),
        new("屋子", 2, 10, Small: 0.7), new("草", 50, IsFlat: true),
    ];

    /// <summary>Pieces that a mood needs besides what is sown.</summary>
    static string[] Extras(GroundMood mood) => mood.Name switch
    {
        "城" => ["青坊", "赭坊", "绿坊", "砖", "盐田", "麦田", "城墙", "墙脊", "角楼", .. Outside.Select(sowing => sowing.Kinds)],
        "云" => ["岛", "日"],
        _ => [],
    };

    /// <summary>What belongs to the places themselves: islands in the sky, the wall round a city.</summary>
    static void Arrange(GroundPlan plan, GroundMood mood, Dictionary<string, GroundPiece[]> pieces)
    {
        if (mood.Name == "云") Float(plan, pieces);
        else if (mood.Name == "城") Build(plan, mood, pieces);
    }

    static void Float(GroundPlan plan, Dictionary<string, GroundPiece[]> pieces)
    {
        foreach (var (x, y, _) in plan.Places.OrderBy(place => place.Y))
        {
            var island = pieces["岛"][plan.Random.Next(3)];
            plan.Stand(island, x, y + 98, 1, isFlat: true);
        }
        plan.Stand(pieces["日"][0], plan.Random.Next(110, plan.Width - 110), plan.Random.Next(190, 260), 1, isFlat: true);
    }

    /// <summary>A city: its wall, the land around it, paving, and blocks of houses. What is sown afterwards stays inside.</summary>
    static void Build(GroundPlan plan, GroundMood mood, Dictionary<string, GroundPiece[]> pieces)
    {
        var (x0, y0, x1, y1) = Wall(plan);
        foreach (float y in new[] { y0, y1 })
            for (float x = x0; x < x1; x += 196) plan.Stand(pieces["城墙"][0], Math.Min(x + 100, x1 - 100), y, 1);
        foreach (float x in new[] { x0, x1 })
            for (float y = y0; y < y1 - 40; y += 196) plan.Stand(pieces["墙脊"][0], x, Math.Min(y + 170, y1 - 40), 1, isFlat: true);
        foreach (var (x, y) in new[] { (x0, y0), (x1, y0), (x0, y1), (x1, y1) })
            plan.Stand(pieces["角楼"][0], x, y + 4, 0.9);
        foreach (float x in new[] { x0, x1 })
            foreach (float way in plan.Passing(x)) // goes between two towers
                foreach (float foot in new[] { way - 14, way + 132 }) plan.Stand(pieces["角楼"][0], x, foot, 0.8);
        foreach (var sowing in mood.Water == null ? Outside.Select(GroundMood.Dry) : Outside)
        {
            plan.Within = sowing.IsRange ? (_, y) => y < y0 - 60
                : (x, y) => x < x0 - 50 || x > x1 + 50 || y < y0 - 70 || y > y1 + 110;
            plan.Sow(sowing, pieces[sowing.Kinds]);
        }
        for (float y = y0 + 130; y < y1 - 30; y += 118)
            for (float x = x0 + 120; x < x1 - 80; x += 184) if (plan.Random.Next(5) > 1 && !plan.IsWet(pieces["砖"][0], x, y)) plan.Flat.Add(new(pieces["砖"][0], x, y, 0.96f));
        Settle(plan, pieces, (x0, y0, x1, y1));
        plan.Within = (x, y) => x > x0 && x < x1 && y > y0 && y < y1;
    }

    /// <summary>Where no place is, people live: blocks between the streets.</summary>
    static void Settle(GroundPlan plan, Dictionary<string, GroundPiece[]> pieces, (float Left, float Top, float Right, float Foot) wall)
    {
        string roofs = new[] { "青坊", "赭坊", "绿坊" }[plan.Turn % 3], crop = plan.Words.Contains('盐') ? "盐田" : plan.Words.Contains('麦') ? "麦田" : roofs;
        for (float y = plan.Places[0].Y % (float)CellTall; y < wall.Foot - 40; y += (float)CellTall)
            for (float x = plan.Places[0].X % (float)CellWide; x < wall.Right - 60; x += (float)CellWide)
            {
                if (x <= wall.Left + 60 || y <= wall.Top + 60 || plan.Room(x, y - 40) <= 50) continue;
                var block = pieces[plan.Random.Next(3) == 0 ? crop : roofs][plan.Random.Next(crop == "盐田" ? 1 : 2)];
                if (plan.Fits(block, x, y + 30, 0.96)) plan.Stand(block, x, y + 30, 0.96);
            }
    }

    /// <summary>
    /// Left, upper, right and lower wall. A gate in the outermost row stands in the wall, and what is called outside
    /// lies outside.
    /// </summary>
    static (float, float, float, float) Wall(GroundPlan plan)
    {
        const float free = 310;
        var inside = plan.Places.Where(place => !place.Name.StartsWith("城外", StringComparison.Ordinal)).ToArray();
        float top = inside.Min(place => place.Y), foot = inside.Max(place => place.Y), left = inside.Min(place => place.X), right = inside.Max(place => place.X);
        bool HasGate(float row) =>
            inside.Any(place => place.Y == row && (place.Name.EndsWith('门') || place.Name.EndsWith("桥头")));
        float Beside(float edge, int way) => plan.Places.Any(place => (place.X - edge) * way > 0) ? edge + way * (float)CellWide / 2 : edge + way * free;
        return (Beside(left, -1), HasGate(top) ? top - 2 : top - 320, Beside(right, 1), HasGate(foot) && foot > top ? foot - 2 : foot + 290);
    }

    /// <summary>Paper, soft patches, and whatever the land is floored with.</summary>
    static void Spread(SKCanvas canvas, GroundPlan plan, GroundMood mood, string[] paper)
    {
        var random = plan.Random;
        using (var wash = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, plan.Height), [.. paper.Select(colour => Colour(colour))], SKShaderTileMode.Clamp),
        })
            canvas.DrawRect(0, 0, plan.Width, plan.Height, wash);
        if (mood.Name == "城")
        {
            var (x0, y0, x1, y1) = Wall(plan);
            using var stone = new SKPaint { Color = Colour(mood.IsSnowy ? "#e9edec" : new[] { "#d9cfb4", "#cfd0c2", "#e3cfae", "#d3d3b4" }[plan.Turn % 4], 0.8) };
            canvas.DrawRect(x0, y0 - 20, x1 - x0, y1 - y0, stone);
        }
        if (mood.Name == "厨") Planks(canvas, plan);
        bool isMist = mood.Name is "雾" or "云" or "厨";
        for (int i = plan.Width * plan.Height / 95_000; i > 0; i--)
        {
            var colour = mood.Washes[i % mood.Washes.Length];
            float rx = random.Next(130, 290) * (isMist ? 1.5f : 1), ry = random.Next(60, 140) * (isMist ? 0.7f : 1);
            using var patch = new SKPaint
            {
                Shader = SKShader.CreateRadialGradient(new(0, 0), 1,
                    [Colour(colour, isMist ? 0.7 : 0.4), Colour(colour, isMist ? 0.4 : 0.24), Colour(colour, 0)], [0, 0.5f, 1], SKShaderTileMode.Clamp),
            };
            canvas.Save();
            canvas.Translate(random.Next(plan.Width), random.Next(plan.Height));
            canvas.Scale(rx, ry);
            canvas.DrawCircle(0, 0, 1, patch);
            canvas.Restore();
        }
    }

    /// <summary>The kitchen table of the gods: nobody has seen its edge.</summary>
    static void Planks(SKCanvas canvas, GroundPlan plan)
    {
        using SKPaint seam = new() { Color = Colour("#8a5f34", 0.42), StrokeWidth = 3, IsStroke = true, IsAntialias = true },
            vein = new() { Color = Colour("#a9794e", 0.26), StrokeWidth = 1.6f, IsStroke = true, IsAntialias = true };
        for (int y = 30, board = 0; y < plan.Height + 100; y += 118, board++)
        {
            for (int k = 0; k < 6; k++)
            {
                using var line = new SKPath();
                line.MoveTo(0, y + k * 20);
                for (int x = 0; x < plan.Width; x += 160) line.QuadTo(x + 80, y + k * 20 + (k == 0 ? 2 : MathF.Sin(x * 0.013f + board * 2 + k) * 13), x + 160, y + k * 20);
                canvas.DrawPath(line, k == 0 ? seam : vein);
            }
            for (int x = plan.Random.Next(200, 600); x < plan.Width; x += plan.Random.Next(500, 900)) canvas.DrawLine(x, y, x, y + 118, seam);
        }
    }

    /// <summary>Banks, body, light in the middle, long strokes of current.</summary>
    static void River(SKCanvas canvas, GroundPlan plan, string[] water)
    {
        var course = plan.Course().ToArray();
        SKPoint Beside(int i, float side)
        {
            var (a, b) = (course[Math.Max(0, i - 1)], course[Math.Min(course.Length - 1, i + 1)]);
            float dx = b.X - a.X, dy = b.Y - a.Y, n = Math.Max(0.01f, MathF.Sqrt(dx * dx + dy * dy)), w = course[i].Wide / 2 * side * (1 + 0.06f * MathF.Sin(i * 0.9f + side * 3));
            return new(course[i].X - dy / n * w, course[i].Y + dx / n * w);
        }
        void Band(float side, string colour, double opacity)
        {
            using var paint = new SKPaint { Color = Colour(colour, opacity), IsAntialias = true };
            using var line = new SKPath();
            line.AddPoly([.. Enumerable.Range(0, course.Length).Select(i => Beside(i, side)), .. Enumerable.Range(0, course.Length).Reverse().Select(i => Beside(i, -side))], true);
            canvas.DrawPath(line, paint);
        }
        bool isCold = water[0][1] > 'a';
        Band(1.34f, isCold ? "#f6f8f6" : "#cdbd86", 0.55); Band(1.04f, water[1], 0.85); Band(0.94f, water[0], 1); Band(0.6f, "#ffffff", 0.2); Band(0.25f, "#ffffff", 0.3);
        foreach (var (colour, opacity, share) in new[] { (water[1], 0.55, 3), ("#fbf8ee", 0.8, 5) })
        {
            using var paint = new SKPaint { Color = Colour(colour, opacity), IsStroke = true, StrokeWidth = 1.7f, StrokeCap = SKStrokeCap.Round, IsAntialias = true };
            using var line = new SKPath();
            for (int k = 0; k < course.Length / share; k++)
            {
                int a = plan.Random.Next(course.Length - 5); float side = plan.Random.NextSingle() * 1.6f - 0.8f;
                line.MoveTo(Beside(a, side));
                for (int i = 1; i < 5; i++) line.LineTo(Beside(a + i, side));
            }
            canvas.DrawPath(line, paint);
        }
    }
}
