using System.Globalization;

namespace Varnok;

public sealed partial class ManageExplains
{
    static readonly string[] RarityColours =
        ["BABABA", "1CBC00", "00C3C3", "C3B100", "C36B00", "EF00A1", "C30083", "A200C3", "7386C6"];

    public static readonly string[] GearTypes = ["武器", "铠甲", "鞋子", "头盔", "饰品", "灵器"];

    public static readonly string[] ArtTypes = ["武技", "法术", "内功", "心法"];

    /// <summary>Reads the file, builds the first indexes and derives what needs no other table but the arts.</summary>
    public void onStart()
    {
        oExplainsDataList = Manage.getTable<explainsDataList>("Varnok/config_explain.json");
        foreach (var row in oExplainsDataList.data.Values) Index(row);
        lcBuyLS = oExplainsDataList.name_data["灵草"].buyLS;
        ytBuyLS = oExplainsDataList.name_data["陨铁"].buyLS;
        dicYao.Clear();
        dicColorS = RarityColours.Index().ToDictionary(colour => colour.Index + 1, colour => colour.Item);
        DeriveSeeds();
        FillParentTypes();
        DeriveFragments();
        GroupPills();
    }

    /// <summary>The recipes are known: drawings, talent items, and the index by type.</summary>
    public void InitEnd()
    {
        typeDic.Clear();
        DeriveDrawings();
        m_sME_ShouChang.init(this);
        foreach (var row in oExplainsDataList.name_data.Values)
            if (row.type != "") G_Fun.getAddListT4Dic(typeDic, row.type, row);
        subJJ_Type = new() { ["装备"] = [.. GearTypes], ["功法"] = [.. ArtTypes, explainsData.Pieces] };
    }

    /// <summary>Makes the forged items of the player's bag known; called after a save was installed.</summary>
    public void Init4Bag()
    {
        foreach (var goods in ManagePerson.GI().m_oPlayerPD?.m_dicGoodsNum.Values.AsEnumerable() ?? [])
            if (goods.IsForged) addExp4LianQi(goods);
    }

    /// <summary>Makes one forged item known under its identity.</summary>
    public void addExp4LianQi(GoodsInfoData gi)
    {
        if (!oExplainsDataList.name_data.ContainsKey(gi.gi_id!)) Register(gi.gi_id!, gi.toED("")!);
    }

    /// <summary>Makes the product of a recipe known. A row that the file wrote itself wins.</summary>
    public void addExp4LianQi(LianQiOne_D d)
    {
        if (oExplainsDataList.name_data.ContainsKey(d.name))
            GameLog.Current.Write(d.name + " addExp4LianQi Have!!!");
        else
            Register(d.name, d.toED());
    }

    void Index(explainsData row)
    {
        oExplainsDataList.name_data.Add(row.name, row);
        foreach (var seller in row.sellName ?? []) Sell(seller, row);
        for (var i = 0; i < (row.placeFrom?.Count ?? 0); i++)
        {
            var here = row.Clone();
            here.now_P_Rate = row.placeRate![i];
            G_Fun.getAddListT4Dic(oExplainsDataList.place_name_data, row.placeFrom![i], here);
        }
    }

    void Sell(string seller, explainsData row) => G_Fun.getAddListT4Dic(oExplainsDataList.sell_name_data, seller, row);

    /// <summary>Adds an entry that is made in code; its id counts on from a million.</summary>
    internal void AddDerived(explainsData entry) => entry.id = Register(entry.name, entry);

    string Register(string name, explainsData entry)
    {
        var id = (oExplainsDataList.data.Count + 1000000).ToString(CultureInfo.InvariantCulture);
        oExplainsDataList.name_data.Add(name, entry);
        oExplainsDataList.data.Add(id, entry);
        return id;
    }

    void FillParentTypes()
    {
        subTypeDic = new()
        {
            ["武器"] = "武器",
            ["铠甲"] = "防具",
            ["鞋子"] = "防具",
            ["头盔"] = "防具",
            ["饰品"] = "饰品",
            ["灵器"] = "饰品",
        };
        foreach (var type in (string[])["丹药", .. ArtTypes, explainsData.Pieces, "丹方", "天赋", "精魄"]) subTypeDic[type] = "修炼";
    }
}
