using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The postmaster writes a number into his book.</summary>
public partial class BangDingShouJiView : UserControl
{
    public BangDingShouJiView() => InitializeComponent();
}
