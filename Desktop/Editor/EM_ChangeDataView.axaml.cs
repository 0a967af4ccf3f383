using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Templates;
using Avalonia.Layout;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Editor;

/// <summary>A table to write in. Its columns share the room, and the buttons of a row stand at its end.</summary>
public partial class EM_ChangeDataView : UserControl
{
    /// <summary>Two characters of a heading fit.</summary>
    const double Least = 70;

    public EM_ChangeDataView()
    {
        InitializeComponent();
        Rows.ItemTemplate = new FuncDataTemplate<EM_CD_One>((row, _) => row == null ? null : Row(row)); // a row that scrolls away leaves its place empty
        DataContextChanged += (_, _) =>
        {
            if (DataContext is not EM_ChangeData table) return;
            Heads.Children.Add(Line(table, table.Columns.Keys.Select(name => new TextBlock { Text = name, Classes = { "small" }, Margin = new(9, 0) }), null));
            table.m_oLimitInput.PropertyChanged += (_, _) => Scroll.ScrollToHome(); // whoever filters wants to see the first that fits
        };
    }

    Border Row(EM_CD_One row)
    {
        var buttons = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 6, Margin = new(8, 0, 4, 0), VerticalAlignment = VerticalAlignment.Top };
        buttons.Children.AddRange(row.Buttons.Select(button => new TapButton { Model = button, Classes = { "row" } }));
        return new()
        {
            BorderBrush = new SolidColorBrush(Color.Parse("#4D8A6420")),
            BorderThickness = new(0, 0, 0, 1),
            Padding = new(0, 7),
            Child = Line((EM_ChangeData)DataContext!, row.listD.Select(cell => new Cell { Model = cell }), buttons),
        };
    }

    static Grid Line(EM_ChangeData table, IEnumerable<Control> cells, Control? end)
    {
        var line = new Grid { ColumnSpacing = 8 };
        foreach (var column in table.Columns.Values) line.ColumnDefinitions.Add(new(column.width, GridUnitType.Star) { MinWidth = Math.Max(Least, column.width) });
        line.ColumnDefinitions.Add(new(GridLength.Auto) { SharedSizeGroup = "end" });
        foreach (var (i, cell) in cells.Append(end ?? new Panel()).Index())
        {
            Grid.SetColumn(cell, i);
            line.Children.Add(cell);
        }
        return line;
    }
}
