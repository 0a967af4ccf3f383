using Avalonia.Controls;
using Avalonia.Controls.Templates;

namespace Varnok.Desktop.VkLife;

/// <summary>The book of a life. Its rows are drawn as in the chronicle from which they come.</summary>
public partial class LifeBookView : UserControl
{
    public LifeBookView()
    {
        InitializeComponent();
        Rows.ItemTemplate = new FuncDataTemplate<LogLine>((line, _) => new Border { Margin = new(0, 3), Child = line == null ? null : Chronicle.Draw(line) });
        DataContextChanged += (_, _) => { if (DataContext is LifeBook book) book.Turned += () => { if (book.IsAtEnd) Rows.ToEnd(); else Rows.ToStart(); }; };
    }
}
