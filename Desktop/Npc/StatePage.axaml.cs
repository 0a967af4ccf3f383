/*
 * Loads the markup of the page and adds no behaviour.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>The player's numbers.</summary>
public partial class StatePage : UserControl
{
    public StatePage() => InitializeComponent();
}
