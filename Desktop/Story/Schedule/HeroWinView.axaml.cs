using Avalonia.Controls;

namespace Varnok.Desktop.Story;

/// <summary>What the days have made of the player.</summary>
public partial class HeroWinView : UserControl
{
    public HeroWinView() => InitializeComponent();
}
