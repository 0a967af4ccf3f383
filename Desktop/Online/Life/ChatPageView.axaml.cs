using System.ComponentModel;
using Avalonia.Controls;
using Avalonia.Threading;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Online;

/// <summary>
/// The channels, as letters that arrive at a post house. New ones appear at the end; who reads further up stays there until he
/// says something himself.
/// </summary>
public partial class ChatPageView : UserControl
{
    ChatMode shown;
    string last = "";

    public ChatPageView()
    {
        InitializeComponent();
        Scroll.ScrollChanged += (_, _) => Scroll.Classes.Set("fade", Scroll.Offset.Y > 0); // nothing vanishes above the first letter
        Send.Click += (_, _) => Line.Focus(); // there may be more to say
        DataContextChanged += (_, _) =>
        {
            if (DataContext is not ChatPage page) return;
            page.PropertyChanged += OnChanged;
            if (page is ChatWinMaFS two)
                foreach (var button in (BtnC[])[two.m_oDetail, two.m_oGeiYu])
                    Private.Children.Add(new TapButton { Model = button, Classes = { "small" }, Width = 120 });
            ToEnd();
        };
    }

    void OnChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName != nameof(ChatPage.m_oList) || sender is not ChatPage page) return;
        bool isAtEnd = Scroll.Offset.Y + Scroll.Viewport.Height >= Scroll.Extent.Height - 4;
        string newest = page.m_oList.LastOrDefault()?.Text ?? "";
        bool hasSpoken = newest != last && page.m_oList is [.., { IsOwn: true }];
        if (isAtEnd || page.m_oE != shown || hasSpoken) ToEnd();
        (shown, last) = (page.m_oE, newest);
    }

    void ToEnd() => Dispatcher.UIThread.Post(Scroll.ScrollToEnd, DispatcherPriority.Loaded);
}
