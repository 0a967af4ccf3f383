using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// A page of rows under a title: rankings, sects, friends, news. Two corners can say more, and it may have several
/// pages.
/// </summary>
public abstract partial class TopWinTitleWin : TopWinBase
{
    protected const int PerPage = 10;

    protected TopWinTitleWin()
    {
        Own(m_oTitleL, m_oRightTopL, m_oRightDownL, m_oPageL, BackButton, Previous, Following);
        BackButton.cb = Remove;
        Previous.cb = () => Next(false);
        Following.cb = () => Next(true);
    }

    public Label m_oTitleL { get; } = new();
    public Label m_oRightTopL { get; } = new();
    public Label m_oRightDownL { get; } = new();
    /// <summary>The number of the page that is open.</summary>
    public Label m_oPageL { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };
    public BtnC Previous { get; } = new() { Text = "上一页" };
    public BtnC Following { get; } = new() { Text = "下一页" };

    [ObservableProperty]
    public partial int m_uPageNow { get; protected set; }

    /// <param name="pages">How many there are, where the window knows it.</param>
    /// <param name="rows">How many stand on this one. Nothing follows where there is room left.</param>
    public void FlushPage(int pages = int.MaxValue, int rows = PerPage) =>
        (m_oPageL.Text, Previous.IsOutOfReach, Following.IsOutOfReach) = ($"{m_uPageNow}", m_uPageNow <= 1, m_uPageNow >= pages || rows < PerPage);

    /// <summary>Turns a page. Each window knows its own last one.</summary>
    public virtual void Next(bool isNext) { }
}

/// <summary>The same with its rows.</summary>
public abstract class TopWinTitleWin<TRow> : TopWinTitleWin
{
    /// <summary>The rows of the page that is open.</summary>
    public ObservableCollection<TRow> listP { get; } = [];

    public void ClearSV() => listP.Clear();
}
