namespace Varnok;

/// <summary>Titles to leaf through, ten a page: the news of each version, or the pages of a guide.</summary>
public sealed class UpdateWin : TopWinTitleWin<UpdateWinOne>
{
    const int RowsAPage = 10;

    List<UpdateWinOne> all = [];

    public UpdateWin() => m_oTitleL.Text = "更新日志";

    int Pages => (all.Count + RowsAPage - 1) / RowsAPage;

    /// <summary>Shows the news, newest first, or a guide such as 入门教程 in its own order.</summary>
    public void Init(string _type)
    {
        if (_type.Length == 0)
            all = [.. UpdateLog.GI().getD().Values.OrderByDescending(one => one.idx).Select((one, i) => new UpdateWinOne(this, i + 1, one.title, one.time, one.content))];
        else if (_type.Contains("教程"))
        {
            m_oTitleL.Text = _type;
            all = [.. BeginTutorial.GI().getD().Values.Where(one => one.type == _type && one.world == Session.Current.World)
                .OrderBy(one => one.idx).Select((one, i) => new UpdateWinOne(this, i + 1, one.title, "", one.content))];
        }
        UpdateSV(1);
    }

    /// <summary>Turns a page, if there is one.</summary>
    public override void Next(bool isNext)
    {
        int target = m_uPageNow + (isNext ? 1 : -1);
        if (target >= 1 && target <= Pages) UpdateSV(target);
        else UIManage.GI().Refuse(target > 0 ? "这已经是最后一页" : "这已经是第一页");
    }

    void UpdateSV(int target)
    {
        m_uPageNow = target;
        FlushPage(Pages);
        ClearSV();
        foreach (var row in all.Skip((target - 1) * RowsAPage).Take(RowsAPage)) listP.Add(row);
    }
}
