/*
 * Loads the view's markup on construction and adds no behaviour.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Online;

public partial class FriendMaView : UserControl
{
    public FriendMaView() => InitializeComponent();
}
