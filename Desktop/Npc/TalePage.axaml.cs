using Avalonia.Controls;
using Avalonia.Threading;

namespace Varnok.Desktop.Npc;

/// <summary>A great scene of the story: a painting, what happens, and how it goes on.</summary>
public partial class TalePage : UserControl
{
    public TalePage()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is CharacterWin card) Show(card); };
    }

    /// <summary>What has just happened stands below what was told before, and in sight.</summary>
    void Show(CharacterWin card)
    {
        Tale.Source = Pictures.Get("幕/" + card.Scene);
        Before.Markup = card.Setting?.before.TrimEnd() ?? "";
        Before.IsVisible = Before.Markup.Length > 0;
        Dispatcher.UIThread.Post(Room.ScrollToEnd, DispatcherPriority.Loaded);
    }
}
