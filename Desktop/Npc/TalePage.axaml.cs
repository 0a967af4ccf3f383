using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>A great scene of the story: a painting, what happens, and how it goes on.</summary>
public partial class TalePage : UserControl
{
    public TalePage()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is CharacterWin card) Tale.Source = Pictures.Get("幕/" + card.Scene); };
    }
}
