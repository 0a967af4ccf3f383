namespace Varnok;

/// <summary>
/// The goods of the story's days, and the keys of all that a day can bring. The yearly life has its own catalogue,
/// <see cref="ManageExplains"/>.
/// </summary>
public sealed class ManageGoods
{
    readonly Dictionary<string, goodsEnumData> keys = [];
    readonly Dictionary<goodsEnum, goodsEnumData> keysByNumber = [];

    public goodsDataList oGoodsDataList { get; private set; } = new();

    public static ManageGoods GI() => Session.Current.StoryGoods;

    public void onStart()
    {
        oGoodsDataList = Manage.getTable<goodsDataList>("config_goods.json");
        foreach (var goods in oGoodsDataList.data.Values) oGoodsDataList.name_data.Add(goods.name, goods);
    }

    /// <summary>Numbers everything that a day can bring; life skills and events are known by now.</summary>
    public void initKeys()
    {
        foreach (var key in Enum.GetValues<goodsEnum>()) if (key != goodsEnum.NullEnum) Add(goodsTypeEnum.默认, $"{key}");
        foreach (string skill in ManageLifeSkills.GI().getLifeSkill().Keys) Add(goodsTypeEnum.生活技能, skill);
        foreach (string happening in ManageEvent.GI().getEventDic4Name().Keys) Add(goodsTypeEnum.事件, happening);
        foreach (var goods in oGoodsDataList.data.Values)
        {
            if (!keys.ContainsKey(goods.name)) Add(goodsTypeEnum.物品, goods.name);
            goods.initAddKey();
        }
    }

    void Add(goodsTypeEnum type, string name) =>
        keysByNumber.Add((goodsEnum)(keys.Count + 1), keys[name] = new(type, name, (goodsEnum)(keys.Count + 1)));

    public goodsEnumData? getEDByName(string name) => keys.GetValueOrDefault(name);
    public goodsEnumData? getEDByEnum(goodsEnum key) => keysByNumber.GetValueOrDefault(key);

    public KivGoodsData? getGoodsByName(string name) => oGoodsDataList.name_data.GetValueOrDefault(name);

    /// <summary>How the player reads a key: his arts by their names, and practice as everywhere else.</summary>
    public string Word(goodsEnum key) => key switch
    {
        goodsEnum.境界 => "修真",
        goodsEnum.家族 => "人情",
        goodsEnum.主内功 => ManagePerson.GI().m_oPlayerPD.m_sZhuNeiG,
        goodsEnum.辅内功 => ManagePerson.GI().m_oPlayerPD.m_sFuNeiG,
        goodsEnum.主内功等级 => Word(goodsEnum.主内功) + "等级",
        goodsEnum.辅内功等级 => Word(goodsEnum.辅内功) + "等级",
        _ => getEDByEnum(key) is { } known ? known.type == goodsTypeEnum.生活技能 ? known.name + "手艺" : known.name : "",
    };

    /// <summary>What the day's lists say about a key.</summary>
    public string WordsAbout(goodsEnum key) => getGoodsByName($"{key}")?.introduce ?? "";

    /// <summary>The goods that are traded.</summary>
    public IEnumerable<KivGoodsData> getDicGoods4Name() =>
        oGoodsDataList.data.Values.Where(goods => goods.marketInitNum > 0);

    public float getSumWorth() => getDicGoods4Name().Sum(goods => goods.getWorthWeight());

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
