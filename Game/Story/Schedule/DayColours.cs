namespace Varnok;

/// <summary>The names that stand out wherever the story speaks of them: arts, goods, and what one can do with a day.</summary>
static class DayColours
{
    public static void Init()
    {
        foreach (var art in ManageWuGong.GI().getAllDicByID().Values) Add(art.getName(), Rgba.Magenta);
        foreach (var goods in ManageGoods.GI().oGoodsDataList.data.Values)
            Add(goods.name, goods.uGoodsType == goodsDataType.秘籍 ? Rgba.Azure : Rgba.Magenta);
        foreach (string action in ManageAction.GI().getDicAction().Keys) Add(action, Rgba.Yellow); // events are among them
    }

    static void Add(string name, Rgba colour) => ManageColor.GI().addToManageColorKey(name, colour);
}
