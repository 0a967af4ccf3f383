namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>Opens the pawnshop (典当铺) over another window.</summary>
    public void ShowDianDangPu(Window? from)
    {
        var shop = Stage.Add(new DianDangPuUI { m_oFromGo = from });
        shop.Init();
    }
}
