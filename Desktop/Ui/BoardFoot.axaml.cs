using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

/// <summary>The foot of a board with ranks: the player's own place, the pages, and up to two more buttons.</summary>
public partial class BoardFoot : UserControl
{
    public static readonly StyledProperty<BtnC?> FirstProperty = AvaloniaProperty.Register<BoardFoot, BtnC?>(nameof(First));
    public static readonly StyledProperty<BtnC?> LastProperty = AvaloniaProperty.Register<BoardFoot, BtnC?>(nameof(Last));

    public BoardFoot() => InitializeComponent();

    /// <summary>Beside the pages, mostly the way to the player's own place.</summary>
    public BtnC? First { get => GetValue(FirstProperty); set => SetValue(FirstProperty, value); }

    /// <summary>At the end, mostly the other view.</summary>
    public BtnC? Last { get => GetValue(LastProperty); set => SetValue(LastProperty, value); }
}
