using System.Globalization;

namespace Varnok;

/// <summary>One row of a map: a text for each cell that holds a place.</summary>
public sealed class ExplorePlacePosOne_D
{
    const int Edge = 5;

    /// <summary>The row's y.</summary>
    public string id = "";
    /// <summary>Cells from x = -5 (X_5) to x = 5; see <see cref="Parse"/> for what they say.</summary>
    public string? X_5, X_4, X_3, X_2, X_1, X0, X1, X2, X3, X4, X5;
    /// <summary>Cells by column; with a single entry here the fixed columns count no more.</summary>
    public OrderedDictionary<string, string?> m_oDicX = [];
    public List<ExploreOne_D> listD = [];

    /// <summary>Makes the row's places anew.</summary>
    public void init()
    {
        int y = Number(id);
        listD = [.. from x in Columns() let text = getX(x) where text != null select Parse(text, (x, y))];
    }

    public List<ExploreOne_D> getList() => listD;

    public void init4Pos() => listD.ForEach(place => place.init());

    /// <summary>The text of a column's cell.</summary>
    public string? getX(int x) => m_oDicX.Count > 0 ? m_oDicX.GetValueOrDefault(x.ToString(CultureInfo.InvariantCulture)) : x switch
    {
        -5 => X_5,
        -4 => X_4,
        -3 => X_3,
        -2 => X_2,
        -1 => X_1,
        0 => X0,
        1 => X1,
        2 => X2,
        3 => X3,
        4 => X4,
        5 => X5,
        _ => null,
    };

    /// <summary>Writes one of the fixed columns.</summary>
    public void setX(int x, string? text)
    {
        switch (x)
        {
            case -5: X_5 = text; break;
            case -4: X_4 = text; break;
            case -3: X_3 = text; break;
            case -2: X_2 = text; break;
            case -1: X_1 = text; break;
            case 0: X0 = text; break;
            case 1: X1 = text; break;
            case 2: X2 = text; break;
            case 3: X3 = text; break;
            case 4: X4 = text; break;
            case 5: X5 = text; break;
        }
    }

    IEnumerable<int> Columns() => Enumerable.Range(-Edge, 2 * Edge + 1).Union(m_oDicX.Keys.Select(Number));

    /// <summary>
    /// A cell says the place's name and, on further lines, its description. Lines that begin with icon:, over_to: or to:
    /// may stand anywhere among them. After a last line that begins with later: and a memory the cell speaks once more, for
    /// whoever has that memory, and after the next such line for whoever has both. A day of the story (Day961) serves as well,
    /// and so does one of several memories, with | between them.
    /// </summary>
    static ExploreOne_D Parse(string text, (int x, int y) cell)
    {
        if (text.Split(Later, 2) is [var now, var later])
        {
            int mark = later.IndexOf('\n', StringComparison.Ordinal);
            if (mark < 0) throw new FormatException($"nothing follows after \"later:{later}\".");
            var place = Parse(now, cell);
            (place.LaterMark, place.Later) = (later[..mark], Parse(later[(mark + 1)..], cell));
            return place;
        }
        return ParseOne(text, cell);
    }

    const string Icon = "icon:", Way = "to:", Later = "\nlater:";

    /// <summary>No place can be called by these, and nothing told of it can hold them.</summary>
    internal static readonly string[] Tags = [Icon, Way, Later.Trim()];

    static ExploreOne_D ParseOne(string text, (int x, int y) cell)
    {
        var place = new ExploreOne_D();
        text = text.Replace("\r", "", StringComparison.Ordinal);
        place.iconFileName = TakeOut(Icon, ref text) ?? "";
        place.over_to_pos = TakeOut("over_to:", ref text) ?? ""; // before "to:", which it contains
        if (TakeOut(Way, ref text) is { } links) place.m_oEOD_To = G_Fun.getObFromJosn<EOD_To>(links) ?? new();
        int end = text.IndexOf('\n');
        (place.name, place.description) = end < 0 ? (text, "") : (text[..end], text[(end + 1)..]);
        place.setPos(cell);
        return place;
    }

    static string? TakeOut(string tag, ref string text)
    {
        int start = text.IndexOf(tag, StringComparison.Ordinal);
        if (start < 0) return null;
        int end = text.IndexOf('\n', start);
        if (end < 0) throw new FormatException($"the line \"{text[start..]}\" must end before the place's name.");
        string value = text[(start + tag.Length)..end];
        text = text.Replace(tag + value + "\n", "", StringComparison.Ordinal);
        return value;
    }

    static int Number(string s) => int.Parse(s, CultureInfo.InvariantCulture);
}
