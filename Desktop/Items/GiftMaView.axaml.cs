/*
 * Loads the layout from its markup and adds no logic.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Items;

public partial class GiftMaView : UserControl
{
    public GiftMaView() => InitializeComponent();
}
