using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Ui;

/// <summary>One button of a map's menu: its sign, its word and its count. One that stands for another wears its sign too.</summary>
public partial class MapMenuButton : UserControl
{
    public MapMenuButton()
    {
        InitializeComponent();
        Word.PropertyChanged += (_, change) => { if (change.Property == InkText.MarkupProperty) Glyph.Source = Pictures.Get("物/按钮" + Word.Markup); };
    }
}
