namespace Varnok.Tools;

/// <summary>Finds the name that somebody probably meant.</summary>
public static class Nearest
{
    /// <summary>" Did you mean ...?" with the closest of the right names, or nothing when none is close.</summary>
    public static string Hint(string wrong, IEnumerable<string> right)
    {
        var best = right.Select(name => (name, steps: Steps(wrong, name))).DefaultIfEmpty().MinBy(found => found.steps);
        return best.name != null && best.steps <= Math.Max(1, wrong.Length / 3)
            ? $" Did you mean \"{best.name}\"?"
            : "";
    }

    /// <summary>How many characters must be put in, left out or changed to turn one text into the other.</summary>
    static int Steps(string a, string b)
    {
        int[] row = [.. Enumerable.Range(0, b.Length + 1)];
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var k = 1; k <= b.Length; k++)
            {
                var change = diagonal + (a[i - 1] == b[k - 1] ? 0 : 1);
                diagonal = row[k];
                row[k] = Math.Min(change, Math.Min(row[k], row[k - 1]) + 1);
            }
        }
        return row[^1];
    }
}
