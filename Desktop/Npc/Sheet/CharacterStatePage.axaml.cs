using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>Somebody's numbers on his card, in place of the text.</summary>
public partial class CharacterStatePage : UserControl
{
    public CharacterStatePage() => InitializeComponent();
}
