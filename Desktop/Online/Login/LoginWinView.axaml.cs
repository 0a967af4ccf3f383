using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The gate is the start screen's: its doors have given way to what the keeper asks.</summary>
public partial class LoginWinView : UserControl
{
    public LoginWinView() => InitializeComponent();
}
