using Avalonia.Controls;

namespace Varnok.Desktop.Explore;

/// <summary>A journey in a list: its name, whether it was walked today, and what it asks or pays.</summary>
public partial class JourneyLines : UserControl
{
    public JourneyLines() => InitializeComponent();
}
