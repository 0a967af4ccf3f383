using Avalonia.Controls;
using Avalonia.Controls.Templates;

namespace Varnok.Desktop.Ui;

/// <summary>The log of a map as a page: it opens where the latest lines stand.</summary>
public partial class LogPageView : UserControl
{
    public LogPageView()
    {
        InitializeComponent();
        Rows.ItemTemplate = new FuncDataTemplate<LogLine>((line, _) => new Border { Margin = new(0, 3), Child = line == null ? null : Chronicle.Draw(line) });
        DataContextChanged += (_, _) => Rows.ToEnd();
    }
}
