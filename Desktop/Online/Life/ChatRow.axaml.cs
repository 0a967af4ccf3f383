using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>One line of a channel. The sign on its left tells its kind before one has read a word.</summary>
public partial class ChatRow : UserControl
{
    public ChatRow()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is ChatLine line) Sign.Source = Pictures.Get("物/" + SignOf(line)); };
    }

    static string SignOf(ChatLine line) => line.Kind switch
    {
        ChatRC_OneEnum.AtkCity => "按钮势力",
        ChatRC_OneEnum.YueZhan => "按钮战斗",
        ChatRC_OneEnum.PaiMai or ChatRC_OneEnum.PaiMaiEnd => "按钮商店",
        _ => line.IsNews ? "按钮公告" : "按钮消息",
    };
}
