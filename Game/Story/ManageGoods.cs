namespace Varnok;

/// <summary>The goods of the story's days. The yearly life has its own catalogue, <see cref="ManageExplains"/>.</summary>
public sealed class ManageGoods
{
    public goodsDataList oGoodsDataList { get; private set; } = new();

    public static ManageGoods GI() => Session.Current.StoryGoods;

    public void onStart()
    {
        oGoodsDataList = Manage.getTable<goodsDataList>("config_goods.json");
        foreach (var goods in oGoodsDataList.data.Values) oGoodsDataList.name_data.Add(goods.name, goods);
    }

    public KivGoodsData? getGoodsByName(string name) => oGoodsDataList.name_data.GetValueOrDefault(name);

    public sealed class KivGoodsData : goodsDataProtocol
    {
        /// <summary>What the day's lists say about it.</summary>
        public string introduce = "";
    }

    public sealed class goodsDataList
    {
        public OrderedDictionary<string, KivGoodsData> data = [];
        public Dictionary<string, KivGoodsData> name_data = [];
    }
}
