using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>Lines such as "木 4/80/9600/100%" below a heading of as many words, set in columns.</summary>
public sealed class ValueTable : Grid
{
    const int FewestColumns = 4;

    /// <summary>
    /// Takes the table out of a text and returns what stands before it; a text without one stays whole.
    /// </summary>
    public string Take(string text)
    {
        Children.Clear();
        RowDefinitions.Clear();
        ColumnDefinitions.Clear();
        var lines = text.Split('\n');
        int first = Array.FindIndex(lines, line => line.Split('/').Length >= FewestColumns && !line.Contains("[url", StringComparison.Ordinal));
        if (first < 0) return text;

        int columns = lines[first].Split('/').Length;
        for (int column = 0; column < columns; column++) ColumnDefinitions.Add(new(1, GridUnitType.Star));
        for (int row = 0; first + row < lines.Length; row++)
        {
            RowDefinitions.Add(new(GridLength.Auto));
            var cells = (row == 0 ? lines[first] : ReplaceFirst(lines[first + row], ' ', '/')).Split('/');
            for (int column = 0; column < Math.Min(columns, cells.Length); column++) Add(cells[column], row, column);
            if (cells.Length > 1) continue;
            SetColumnSpan(Children[^1], columns); // a sentence below the numbers
            ((InkText)Children[^1]).TextWrapping = TextWrapping.Wrap;
        }
        return string.Join('\n', lines[..first]).TrimEnd();
    }

    void Add(string cell, int row, int column)
    {
        var words = new InkText
        {
            Markup = cell,
            FontSize = row == 0 ? 22 : 28,
            LineHeight = 44,
            TextAlignment = column == 0 ? TextAlignment.Left : TextAlignment.Right,
            VerticalAlignment = VerticalAlignment.Center,
        };
        if (row == 0) words.Classes.Add("small");
        SetRow(words, row);
        SetColumn(words, column);
        Children.Add(words);
    }

    static string ReplaceFirst(string line, char old, char now) =>
        line.IndexOf(old) is >= 0 and var at ? line[..at] + now + line[(at + 1)..] : line;
}
