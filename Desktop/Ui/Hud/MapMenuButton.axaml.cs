using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

/// <summary>One button of a map's menu: its sign, its word and its count.</summary>
public partial class MapMenuButton : UserControl
{
    public MapMenuButton()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is WorldNumGo button) Glyph.Source = Pictures.Get("物/按钮" + button.Name); };
    }
}
