using Avalonia.Controls;

namespace Varnok.Desktop.Story;

/// <summary>What the days have made of the player.</summary>
public partial class HeroView : UserControl
{
    public HeroView() => InitializeComponent();
}
