/*
 * Completes the catalogue once the realm and element tables can be read. GameInitEnd first sets
 * the highest realm and the realm list, because the element goods, mending stones and ingredients
 * loop over that list. Colours and descriptions come last so that they reach the rows just added.
 * New rows go through AddDerived, which enters them by name and by id.
 */
namespace Varnok;

/// <summary>The last step of the start: what follows from realms, elements and the sect's forging.</summary>
public sealed partial class ManageExplains
{
    /// <summary>
    /// Every table is loaded: what needs realms, elements and skills, then colours and missing descriptions.
    /// </summary>
    public void GameInitEnd()
    {
        // getBigJJ caps its result at maxJJ unless that is 0, so an older value must be cleared
        // before the new one is worked out.
        maxJJ = 0;
        maxJJ = getBigJJ(XiuLianJingJie.GI().getMaxKey());
        // Nine steps make one big realm: sub_jj 1 to 9 give 1, 10 to 18 give 2, and Distinct keeps
        // one of each.
        list_jj = [.. XiuLianJingJie.GI().getD_List().data.Values
            .Where(realm => realm.type == (int)JJEnum.修真).Select(realm => (realm.sub_jj - 1) / 9 + 1).Distinct()];
        DeriveByElementAndRealm();
        DeriveTalismans();
        foreach (var row in oExplainsDataList.data.Values) row.showColor = getColorByJJ(row.JJ_Idx);
        foreach (var row in oExplainsDataList.name_data.Values)
            if (row.explain == "" && row.IsOfArt) row.explain = DescribeArt(row);
    }

    void DeriveByElementAndRealm()
    {
        var elements = WuXingData.GI().getWH_List();
        // Ids count on from the number of rows, so the order of these loops decides which id an
        // item gets.
        foreach (var element in elements)
            foreach (var realm in list_jj)
                AddDerived(getWH_LS_Name(element, realm), "五行", realm, "这是升级五行所需的特殊属性灵石，在该属性升级时，效率将提升10倍。");
        foreach (var element in elements)
            foreach (var realm in list_jj)
                AddDerived(getWH_LS_KeyName(element, realm), "钥匙", realm, "这个可以打开对应五行之境内的宝箱。");
        foreach (var realm in list_jj) AddMendingStone(realm);
        foreach (var realm in list_jj)
            AddDerived(getSC_Name(realm), "食材", realm, "刚从地里来的，还带着泥。下了锅就是一顿饭，吃了长行动力。");
    }

    void AddMendingStone(int realm)
    {
        const int stonesPerGrade = 2;
        var stone = new explainsData
        {
            name = getBTS_Name(realm),
            type = "维修",
            JJ_Idx = realm,
            explain = "用这个可以恢复对应境界的装备100点耐久。",
            buyLS = stonesPerGrade * realm,
            sellName = ["炼丹童子", "青龙-材料 Lv.1"],
            isDieJia = true,
        };
        AddDerived(stone);
        // AddDerived does not read sellName, so the sellers' lists are filled here.
        foreach (var seller in stone.sellName) Sell(seller, stone);
    }

    void DeriveTalismans()
    {
        for (var grade = 1; grade <= LianQi_Ma.BestTalisman; grade++)
        {
            var realm = XiuLianJingJie.GI().getJJ4Idx(grade)!.name[..2];
            AddDerived(getLQF_Name(grade), "炼器", grade,
                $"这个是{getLQF_Name(grade)}，不会炼器的修真者可以通过它炼制【{realm}期】装备。");
        }
    }

    void AddDerived(string name, string type, int grade, string explain) =>
        AddDerived(new explainsData { name = name, type = type, JJ_Idx = grade, explain = explain });

    string DescribeArt(explainsData row)
    {
        var name = row.ArtName;
        // A row without text whose art is missing stops the start instead of leaving an empty
        // description.
        var art = ManageWuGong.GI().getBRByName(name)
            ?? throw new InvalidDataException($"config_explain.json, {row.name}: there is no martial art called {name}. Write an \"explain\", or add the art.");
        var text = name + "是" + BagL_Click.getJJ_S(row.JJ_Idx) + getDJ_S(art.br_lv) + row.type + "。";
        return string.IsNullOrEmpty(art.CanWuGF) ? text : $"{text}该功法可以参悟出{art.CanWuGF}。";
    }
}
