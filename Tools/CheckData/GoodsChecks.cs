namespace Varnok.Tools;

/// <summary>Goods that lie in the tables, and that nobody could ever buy, make or use.</summary>
static class GoodsChecks
{
    const int HighestGrade = 9; // there are no more colours

    /// <summary>The field in which a market looks for its price.</summary>
    static string PriceField(MarketTypeE market) => market switch
    {
        MarketTypeE.Rank => nameof(explainsData.buyScore),
        MarketTypeE.LingShi => nameof(explainsData.buyLS),
        MarketTypeE.XianYu => nameof(explainsData.buyXY),
        _ => nameof(explainsData.buyMoney),
    };

    /// <summary>Who sells something stands somewhere, and names a price in the money that he takes.</summary>
    public static IEnumerable<TableProblem> SellersSell(TableSet tables)
    {
        var markets = MarketPrices.Counters.DistinctBy(counter => counter.Seller).ToDictionary(counter => counter.Seller, counter => counter.Market);
        markets["积分商城"] = MarketTypeE.Rank;
        foreach (string person in tables.Maps.SelectMany(map => map.Names)) markets.TryAdd(person, MarketTypeE.Normal);
        foreach (var (key, item) in tables.Items.Rows)
        {
            foreach (string seller in item.sellName ?? [])
                if (!markets.TryGetValue(seller, out var market))
                    yield return tables.Items.Problem(key, "sellName", $"nobody called \"{seller}\" sells anything." + Nearest.Hint(seller, markets.Keys));
                else if (MarketPrices.Asked(item, market) <= 0)
                    yield return tables.Items.Problem(key, PriceField(market), $"{seller} can't sell it without a price.");
            if (item.ZhongZhi && item.buyLS <= 0)
                yield return tables.Items.Problem(key, "buyLS", "its seeds can't be sold without a price.");
        }
    }

    /// <summary>What is found somewhere lies where one can dig, or in the chest of the trials.</summary>
    public static IEnumerable<TableProblem> FindsLieSomewhere(TableSet tables)
    {
        string[] places =
        [
            HuanJingMa.PlaceOfChest,
            .. from map in tables.Maps from node in map.Menus.Rows.Values where node.rewardName?.Contains("城北深挖") == true select node.name,
        ];
        return from row in tables.Items.Rows
               from place in row.Value.placeFrom ?? []
               where !places.Contains(place)
               select tables.Items.Problem(row.Key, "placeFrom", $"nobody finds anything at \"{place}\"." + Nearest.Hint(place, places));
    }

    /// <summary>Whatever is worn, eaten or opened brings something.</summary>
    public static IEnumerable<TableProblem> UsesBringSomething(TableSet tables)
    {
        foreach (var (key, item) in tables.Items.Rows)
        {
            string[]? known = item.IsGear ? ItemChecks.Affixes : item.type == "食物" ? ["行动力"] : item is { type: "商城", AddKey.Length: > 0 } ? ["铜钱"] : null;
            if (known == null) continue;
            if (!known.Contains(item.AddKey))
                yield return tables.Items.Problem(key, "AddKey", $"\"{item.AddKey}\" does nothing here. Write {string.Join(" or ", known)}.");
            else if (item.AddValue <= 0) yield return tables.Items.Problem(key, "AddValue", $"{item.AddValue} is no gain. Write how much {item.AddKey} it gives.");
        }
    }

    /// <summary>Everything can be explained, and has the colour of a grade.</summary>
    public static IEnumerable<TableProblem> GoodsAreDescribed(TableSet tables) =>
    [
        .. from row in tables.Items.Rows
           where row.Value is { explain: "", IsOfArt: false }
           select tables.Items.Problem(row.Key, "explain", "whoever taps it reads nothing."),
        .. from row in tables.Recipes.Rows
           where row.Value.explan == ""
           select tables.Recipes.Problem(row.Key, "explan", "whoever taps it reads nothing."),
        .. from grade in tables.Items.Rows.Select(row => (Table: (Table)tables.Items, row.Key, row.Value.JJ_Idx))
               .Concat(tables.Recipes.Rows.Select(row => (Table: (Table)tables.Recipes, row.Key, row.Value.JJ_Idx)))
           where grade.JJ_Idx is < 1 or > HighestGrade
           select grade.Table.Problem(grade.Key, "JJ_Idx", $"there is no grade {grade.JJ_Idx}. Write 1 to {HighestGrade}."),
    ];

    /// <summary>Somebody can learn enough to forge it, with or without a talisman, and make it better afterwards.</summary>
    public static IEnumerable<TableProblem> GearCanBeForged(TableSet tables)
    {
        int LevelsOf(string? skill) => tables.SectSkills.Rows.Values.FirstOrDefault(row => row.name == skill)?.max_lv.LastOrDefault() ?? 0;
        int best = LevelsOf(LianQiUI.Forging) / CraftMessages.LevelsForGrade - 1;
        foreach (var (key, recipe) in tables.Recipes.Rows)
        {
            if (recipe.skill_v > LevelsOf(recipe.skill_k))
                yield return tables.Recipes.Problem(key, "skill_v", $"nobody ever comes to level {recipe.skill_v} of \"{recipe.skill_k}\": sects teach {LevelsOf(recipe.skill_k)}.");
            if (recipe.lqf_lv < 1 || recipe.lqf_lv > best)
                yield return tables.Recipes.Problem(key, "lqf_lv", $"there is no talisman of grade {recipe.lqf_lv}. Write 1 to {best}.");
            if (recipe.QH_K is not { Count: > 0 }) yield return tables.Recipes.Problem(key, "QH_K", "nobody could strengthen it. Write what that takes.");
        }
    }

    /// <summary>A set without a weight never comes.</summary>
    public static IEnumerable<TableProblem> SetsCome(TableSet tables) =>
        from row in tables.Sets.Rows
        where row.Value.weight < 1
        select tables.Sets.Problem(row.Key, "weight", $"{row.Value.weight} never comes. Write 1 or more.");
}
