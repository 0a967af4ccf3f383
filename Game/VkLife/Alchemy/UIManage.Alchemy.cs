namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>Opens the spirit pool (灵池) over another window; without its buttons it starts with the goods.</summary>
    public void ShowLingChiWin(Window? from, bool isShowBtns)
    {
        var pool = Stage.Add(new LingChiUI { m_oFromGo = from });
        pool.Init(isShowBtns);
    }
}
