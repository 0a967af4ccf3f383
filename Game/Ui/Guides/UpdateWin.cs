using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>Titles to leaf through, ten a page: the news of each version, or the pages of a guide.</summary>
public sealed partial class UpdateWin : TopWinBase
{
    const int RowsAPage = 10;

    List<UpdateWinOne> all = [];

    public UpdateWin()
    {
        Own(m_oPageL, Previous, Following, BackButton);
        Previous.cb = () => Next(false);
        Following.cb = () => Next(true);
        BackButton.cb = Remove;
    }

    public Label m_oTitleL { get; } = new() { Text = "更新日志" };
    public Label m_oPageL { get; } = new();
    public BtnC Previous { get; } = new() { Text = "上一页" };
    public BtnC Following { get; } = new() { Text = "下一页" };
    public BtnC BackButton { get; } = new() { Text = "返回" };

    /// <summary>The rows of the page that is open.</summary>
    public ObservableCollection<UpdateWinOne> listP { get; } = [];

    [ObservableProperty]
    public partial int page { get; private set; } = 1;

    int Pages => (all.Count + RowsAPage - 1) / RowsAPage;

    /// <summary>Shows the news, newest first, or a guide such as 入门教程 in its own order.</summary>
    public void Init(string _type)
    {
        if (_type.Length == 0)
            all = [.. UpdateLog.GI().getD().Values.OrderByDescending(one => one.idx).Select((one, i) => new UpdateWinOne(this, i + 1, one.title, one.time, one.content))];
        else if (_type.Contains("教程"))
        {
            m_oTitleL.Text = _type;
            all = [.. BeginTutorial.GI().getD().Values.Where(one => one.type == _type).OrderBy(one => one.idx).Select((one, i) => new UpdateWinOne(this, i + 1, one.title, "", one.content))];
        }
        UpdateSV(1);
    }

    /// <summary>Turns a page, if there is one.</summary>
    public void Next(bool b)
    {
        int target = page + (b ? 1 : -1);
        if (target >= 1 && target <= Pages) UpdateSV(target);
        else UIManage.GI().Refuse(target > 0 ? "这已经是最后一页" : "这已经是第一页");
    }

    void UpdateSV(int target)
    {
        page = target;
        m_oPageL.Text = $"{page}";
        listP.Clear();
        foreach (var row in all.Skip((page - 1) * RowsAPage).Take(RowsAPage)) listP.Add(row);
    }
}
