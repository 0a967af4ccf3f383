/*
 * Loads the markup of this view and does nothing more.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

public partial class LifeSkillWinView : UserControl
{
    public LifeSkillWinView() => InitializeComponent();
}
