namespace Varnok;

/// <summary>
/// The families of items that follow from other rows: seeds of plants, fragments of arts, recipes of pills and so on.
/// </summary>
public sealed partial class ManageExplains
{
    /// <summary>The rows of this moment: what a family adds is not visited by it.</summary>
    explainsData[] RowsNow => [.. oExplainsDataList.data.Values];

    /// <summary>Seeds are sold instead of the plants that grow from them.</summary>
    internal void DeriveSeeds()
    {
        foreach (var plant in RowsNow.Where(row => row.ZhongZhi))
        {
            var seed = new explainsData
            {
                name = plant.name + "种子",
                explain = $"它是{plant.name}的种子。种下去就长{plant.name}：{plant.explain}",
                type = "种子",
                buyLS = plant.buyLS,
                sellName = ["炼丹童子", "青龙-材料 Lv.1"],
                isDieJia = true,
                JJ_Idx = plant.JJ_Idx,
            };
            plant.buyLS = 0;
            if (seed.JJ_Idx <= 2)
            {
                seed.sellName.Add("罗老板");
                (seed.buyMoney, plant.buyMoney) = (5000, 8000); // a plant that got what it needed pays for the three months
            }
            AddDerived(seed);
            foreach (var seller in seed.sellName) Sell(seller, seed);
        }
    }

    void DeriveFragments()
    {
        foreach (var book in RowsNow.Where(row => row.IsBook))
        {
            book.Use_JJ = book.JJ_Idx - 1;
            var art = ManageWuGong.GI().getBRByName(book.name);
            var what = art is null ? book.name : $"{getDJ_S(art.br_lv)}功法【{book.name}】";
            AddDerived(new explainsData
            {
                name = book.name + explainsData.Pieces,
                explain = $"它是{what}的碎片，获得一定数量可以升级该技能。",
                type = explainsData.Pieces,
                isDieJia = true,
                bigJJ = book.bigJJ,
                b_num = book.b_num,
                b_rate = book.b_rate?.ConvertAll(rate => rate * 10),
                JJ_Idx = book.JJ_Idx,
                Use_JJ = book.Use_JJ,
            });
        }
    }

    /// <summary>
    /// Groups the pills by what they do. A special pill can only be brewed with its recipe in hand, and of those one a day is
    /// sold.
    /// </summary>
    void GroupPills()
    {
        const string seller = "三界商人3";
        const int stonesPerGrade = 40;
        foreach (var pill in RowsNow.Where(row => row is { type: "丹药", AddKey: not null, MatK: not null }))
        {
            var group = PillGroup(pill.AddKey!);
            G_Fun.getAddListT4Dic(dicYao, group, pill);
            if (group != "特殊") continue;
            var recipe = new explainsData
            {
                name = pill.name + "丹方",
                explain = $"它是{pill.name}的丹方，拥有丹方才可以炼制该丹药。",
                type = "丹方",
                JJ_Idx = pill.JJ_Idx,
                sellName = [seller],
                buyLS = pill.buyLS > 0 ? Math.Ceiling(pill.buyLS / 2) : stonesPerGrade * pill.JJ_Idx,
                r_num = [1],
            };
            AddDerived(recipe);
            Sell(seller, recipe);
            pill.MatK!.Add(recipe.name);
            (pill.MatV ??= []).Add(1);
        }
    }

    static string PillGroup(string effect) =>
        effect.Contains("炼体速度", StringComparison.Ordinal) ? "炼体"
        : effect.Contains("修真速度", StringComparison.Ordinal) ? "修真"
        : effect.Contains("难度", StringComparison.Ordinal) ? "渡劫"
        : "特殊";

    /// <summary>A drawing (图纸 TuZhi) for every forging recipe takes over the recipe's place among the finds.</summary>
    void DeriveDrawings()
    {
        foreach (var recipe in LianQi_Ma.GI().getD().Values)
        {
            var product = oExplainsDataList.name_data[recipe.name];
            var drawing = new explainsData
            {
                name = recipe.name + "图纸",
                explain = $"它是{recipe.name}的图纸，使用图纸才可以炼制该装备。",
                type = "图纸",
                bigJJ = recipe.bigJJ,
                b_num = recipe.b_num,
                b_rate = recipe.b_rate,
                JJ_Idx = recipe.JJ_Idx,
            };
            if (recipe.bigJJ is [1, ..])
            {
                drawing.sellName = ["三界商人2"];
                drawing.buyLS = 5;
                drawing.isDieJia = true;
                Sell("三界商人2", drawing);
            }
            else
            {
                drawing.buyLS = getLS_Num(product) * 0.5;
            }
            AddDerived(drawing);
            product.bigJJ = null;
            product.b_num = null;
            product.b_rate = null;
        }
    }
}
