/*
 * Puts each craft window on the stage before calling its init; enhancement is refused with a
 * message when HasGear is false.
 */
namespace Varnok;

public sealed partial class UIManage
{
    public void ShowLianDan() => Stage.Add(new LianDanUI()).init();

    /// <summary>Opens the bench for 炼器 or 烹饪.</summary>
    public void ShowLianQi(string craft) => Stage.Add(new LianQiUI(craft)).init();

    public void ShowQiangHua()
    {
        if (LQ_QiangHuaMa.HasGear) Stage.Add(new LQ_QiangHuaMa()).init();
        else Refuse("背包里没有可以强化的物品。强化只认炼器炼出来的，铺子里买的再敲也还是那样。");
    }
}
