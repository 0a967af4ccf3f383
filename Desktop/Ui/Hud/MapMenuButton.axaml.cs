using Avalonia.Controls;
using Avalonia.Data.Converters;

namespace Varnok.Desktop.Ui;

/// <summary>One button of a map's menu: its sign, its word and its count.</summary>
public partial class MapMenuButton : UserControl
{
    public static FuncValueConverter<string?, Picture?> Sign { get; } = new(word => Pictures.Get("物/按钮" + word));

    public MapMenuButton() => InitializeComponent();
}
