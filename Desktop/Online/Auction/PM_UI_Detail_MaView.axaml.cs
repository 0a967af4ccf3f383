using System.ComponentModel;
using Avalonia.Controls;
using Avalonia.Threading;

namespace Varnok.Desktop.Online;

/// <summary>One thing and the lamps that have burned for it. The last one is always in sight.</summary>
public partial class PM_UI_Detail_MaView : UserControl
{
    public PM_UI_Detail_MaView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is PM_UI_Detail_Ma lot) lot.PropertyChanged += OnChanged; };
        ToLast();
    }

    void OnChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(PM_UI_Detail_Ma.m_oListText)) ToLast();
    }

    void ToLast() => Dispatcher.UIThread.Post(Lamps.ScrollToEnd, DispatcherPriority.Loaded);
}
