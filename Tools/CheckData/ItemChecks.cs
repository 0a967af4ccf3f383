/*
 * Holds goods, recipes, talents, sets and goods' values against the words and rules that the game
 * knows, and yields a TableProblem for what doesn't fit. Each check takes the whole TableSet, and
 * none needs the result of another. Derived works out the names that the game makes from written
 * rows; NoClashWithDerivedNames and AllNames both build on it, so a new kind of made item belongs
 * there. The word lists at the top serve twice: they refuse an unknown word, and Nearest picks its
 * hint from the same list.
 */
namespace Varnok.Tools;

/// <summary>Goods, pills, gear and what they are made of.</summary>
static class ItemChecks
{
    /// <summary>Items that the game asks for by name.</summary>
    static readonly string[] asked =
    [
        "灵石", "灵草", "陨铁", "养气丹", "淬体丹", "疗伤丹", "洗髓丹", "造化丹", "普通攻击", "基础内功", "基础心法", "五行诀",
        "心境", "立场", "魅力", "炼丹规则", "炼器规则", "残章",
    ];

    /// <summary>What gear can give.</summary>
    internal static readonly string[] Affixes = ["物伤", "物防", "魔伤", "魔防", "气血", "真气", "速度", "神识攻击", "神识防御"];

    /// <summary>
    /// Sets accepts nothing else in a set's AddK. These are the first seven gear words with 加成
    /// behind them, so a plain 物伤, right for a recipe, is reported in a set.
    /// </summary>
    static readonly string[] setBonuses = ["物伤加成", "物防加成", "魔伤加成", "魔防加成", "气血加成", "真气加成", "速度加成"];
    /// <summary>
    /// The order matters: static fields are filled from top to bottom, and pillEffects spreads
    /// gifts, which would still be null if it stood later. PillsDoSomething asks an AddRange of the
    /// gifts, but not of the three words before them.
    /// </summary>
    static readonly string[] gifts = ["修真资质", "炼体资质", "炼丹资质", "炼器资质", "魅力"], pillEffects = ["修真速度", "炼体速度", "难度", .. gifts];

    /// <summary>
    /// Compared letter by letter with an item's type. A new type must be added here, or else each
    /// row that uses it is reported.
    /// </summary>
    static readonly string[] types =
        [.. ManageExplains.ArtTypes, .. ManageExplains.GearTypes, "丹药", "植物", "矿石", "宝石", "材料", "灵石", "灵玉", "食物", "任务", "剧情", "商城", "队友", "道具", "说明"];

    /// <summary>Shops, ovens and bags look for goods by their type.</summary>
    public static IEnumerable<TableProblem> TypesAreKnown(TableSet tables) =>
        from row in tables.Items.Rows
        where !types.Contains(row.Value.type)
        select tables.Items.Problem(row.Key, "type", $"the game knows no goods of type \"{row.Value.type}\"." + Nearest.Hint(row.Value.type, types));

    /// <summary>
    /// A missing item has no row to point at, so the problem carries null for its key.
    /// </summary>
    public static IEnumerable<TableProblem> AskedItemsExist(TableSet tables) =>
        from name in asked
        where !tables.ItemNames.Contains(name)
        select tables.Items.Problem(null, "name", $"the game asks for \"{name}\", which no row is called.");

    /// <summary>
    /// The game makes further items out of written ones; a written item of the same name stops its start.
    /// </summary>
    public static IEnumerable<TableProblem> NoClashWithDerivedNames(TableSet tables)
    {
        // Worked out once, at the call. The query below runs later, when somebody enumerates it,
        // and then only looks names up.
        var derived = Derived(tables);
        return from row in tables.Items.Rows
               where derived.ContainsKey(row.Value.name)
               select tables.Items.Problem(row.Key, "name", $"the game itself makes an item called \"{row.Value.name}\" ({derived[row.Value.name]}). Choose another name.");
    }

    /// <summary>
    /// Written and made names in one set. A name that is both appears once, so a clash can't be
    /// seen here; NoClashWithDerivedNames tells of it.
    /// </summary>
    public static HashSet<string> AllNames(TableSet tables) =>
        [.. tables.Items.Rows.Values.Select(item => item.name), .. Derived(tables).Keys];

    /// <summary>What the game makes out of written rows: name, and where it comes from.</summary>
    static Dictionary<string, string> Derived(TableSet tables)
    {
        // Filled by index and not by Add, which would throw when two rows make the same name. The
        // later source replaces the earlier one, and that changes only the explanation in a
        // problem's text.
        var derived = new Dictionary<string, string>();
        foreach (var item in tables.Items.Rows.Values)
        {
            // The three conditions don't exclude each other, so one item can make several names. A
            // 丹药 called 养气丹 makes at least 养气丹丹方.
            if (item.ZhongZhi) derived[item.name + "种子"] = "the seed of " + item.name;
            if (item.IsBook) derived[item.name + "碎片"] = "the fragment of " + item.name;
            if (item.type == "丹药") derived[item.name + "丹方"] = "the recipe of " + item.name;
        }
        foreach (var recipe in tables.Recipes.Rows.Values)
        {
            // A forged piece bears the bare name of its recipe, so no written item may be called
            // like a recipe. Talents below are treated alike.
            derived[recipe.name] = "a forged piece";
            derived[recipe.name + "图纸"] = "the drawing of " + recipe.name;
        }
        foreach (var talent in tables.Talents.Rows.Values)
        {
            derived[talent.name] = "a talent";
            derived[talent.name + "精魄"] = "the essence of the talent " + talent.name;
        }
        List<string> elements = [.. FiveElements.Names, .. tables.CompoundElements.Rows.Values.Select(element => element.name)];
        // Realms count from 1 up to and including BigRealms. With 3 realms and 7 elements this
        // makes 3 × (2 + 7 × 2) = 48 entries, if no two names are the same.
        foreach (int realm in Enumerable.Range(1, tables.BigRealms))
        {
            derived[ManageExplains.getSC_Name(realm)] = "an ingredient";
            derived[ManageExplains.getBTS_Name(realm)] = "a stone that mends gear";
            foreach (string element in elements)
            {
                derived[ManageExplains.getWH_LS_Name(element, realm)] = "a spirit stone of " + element;
                derived[ManageExplains.getWH_LS_KeyName(element, realm)] = "a key of " + element;
            }
        }
        // The best grade comes from the row of the forging skill, or from null when no sect skill
        // has that name. Grades start at 1, so a result of 0 adds no talisman.
        int best = LianQi_Ma.BestTalismanOf(tables.SectSkills.Rows.Values.FirstOrDefault(skill => skill.name == LianQiUI.Forging));
        for (int grade = 1; grade <= best; grade++) derived[ManageExplains.getLQF_Name(grade)] = "a forging talisman";
        return derived;
    }

    /// <summary>
    /// Gives at most one problem for each pill, the first that applies: an unknown effect makes its
    /// amounts meaningless. Other goods, and pills without an AddKey, are passed over. With
    /// AddValue 5 and AddRange 0, a pill for 修真速度 passes, while one for 魅力 is reported, because 魅力
    /// is among the gifts.
    /// </summary>
    public static IEnumerable<TableProblem> PillsDoSomething(TableSet tables)
    {
        foreach (var (key, pill) in tables.Items.Rows)
            if (pill is not { type: "丹药", AddKey: { } effect }) continue;
            else if (!pillEffects.Contains(effect)) yield return tables.Items.Problem(key, "AddKey", $"no pill can give \"{effect}\"." + Nearest.Hint(effect, pillEffects));
            else if (pill.AddValue <= 0) yield return tables.Items.Problem(key, "AddValue", $"{pill.AddValue} is no gain. Write how much {effect} it gives.");
            else if (gifts.Contains(effect) && pill.AddRange <= 0)
                yield return tables.Items.Problem(key, "AddRange", $"nobody gains any {effect} by it. Write how far it lifts people.");
    }

    /// <summary>Behind a "+" bags keep the level of a thing, and find nothing under what stands before it.</summary>
    public static IEnumerable<TableProblem> NamesFitIntoBags(TableSet tables) =>
        from table in (Table[])[tables.Items, tables.Recipes, tables.Talents]
        from row in table.Written
        where $"{row.Value["name"]}".Contains('+')
        select table.Problem(row.Key, "name", "a bag takes whatever follows a \"+\" for a level. Choose a name without it.");

    /// <summary>Whoever lacks a material is sent away, and nobody has less than nothing of it to hand over.</summary>
    public static IEnumerable<TableProblem> MaterialsAreHandedOver(TableSet tables) =>
        from table in (Table[])[tables.Items, tables.Recipes]
        from row in table.Written
        from field in (string[])["MatV", "QH_V"]
        from amount in row.Value[field] ?? new Newtonsoft.Json.Linq.JArray()
        where (double)amount <= 0
        select table.Problem(row.Key, field, $"{amount} can't be handed over, and so nobody ever makes it. Write more, or leave the material out.");

    /// <summary>Trainings look for a speed pill of the trainee's own realm.</summary>
    public static IEnumerable<TableProblem> EveryRealmHasItsPills(TableSet tables) =>
        from realm in Enumerable.Range(1, tables.BigRealms)
        from effect in (string[])["修真速度", "炼体速度"]
        where !tables.Items.Rows.Values.Any(item => item.type == "丹药" && item.AddKey == effect && item.JJ_Idx == realm)
        select tables.Items.Problem(null, "AddKey", $"realm {realm} has no pill for {effect}.");

    /// <summary>
    /// The four tests don't depend on each other, so one recipe can be reported several times, and
    /// once for each bad range.
    /// </summary>
    public static IEnumerable<TableProblem> Gear(TableSet tables)
    {
        foreach (var (key, recipe) in tables.Recipes.Rows)
        {
            // Being readable as a number isn't enough: "007" would come back as "7" and no longer
            // find its recipe.
            if (!IsNumber(key))
                yield return tables.Recipes.Problem(key, "id", $"\"{key}\" is no number, and each forged piece keeps that of its recipe. Write a free one.");
            if (!ManageExplains.GearTypes.Contains(recipe.type))
                yield return tables.Recipes.Problem(key, "type",
                    $"nobody can wear a \"{recipe.type}\"." + Nearest.Hint(recipe.type, ManageExplains.GearTypes));
            // A missing AddK counts as empty. Except also drops repeats, so the same wrong word
            // written twice is reported once.
            foreach (var affix in (recipe.AddK ?? []).Except(Affixes))
                yield return tables.Recipes.Problem(key, "AddK",
                    $"gear has no \"{affix}\"." + Nearest.Hint(affix, Affixes));
            // Both ends belong to the range and may be equal: "10~10" passes. "30~10", "0~5" and a
            // lone "10" are reported.
            foreach (var range in recipe.AddV ?? [])
                if (range.Split('~') is not [var from, var to] || !int.TryParse(from, out var least) || !int.TryParse(to, out var most) || least > most || least < 1)
                    yield return tables.Recipes.Problem(key, "AddV",
                        $"\"{range}\" is no range. Write the least and the most, such as \"10~30\".");
        }
    }

    /// <summary>Does it come back as it was when it is kept as a number?</summary>
    internal static bool IsNumber(string id) => int.TryParse(id, out int number) && $"{number}" == id;

    /// <summary>A cell shows only the first character of a set's name.</summary>
    public static IEnumerable<TableProblem> Sets(TableSet tables) =>
    [
        .. from row in tables.Sets.Rows
           from bonus in row.Value.AddK.Except(setBonuses)
           select tables.Sets.Problem(row.Key, "AddK", $"a set gives no \"{bonus}\"." + Nearest.Hint(bonus, setBonuses)),
        .. from row in tables.Sets.Rows
           where row.Value.name.Length == 0
           select tables.Sets.Problem(row.Key, "name", "a set needs a name: a bag shows its first character."),
        .. from alike in tables.Sets.Rows.Where(row => row.Value.name.Length > 0).GroupBy(row => row.Value.name[..1])
           from later in alike.Skip(1)
           select tables.Sets.Problem(later.Key, "name", $"begins like {tables.Sets.Row(alike.First().Key)}, and a bag shows only the first character."),
    ];

    /// <summary>
    /// Gives one problem for a row, and an unknown item goes before missing essence. The five
    /// essences are judged by their sum, so 3 of one and 0 of the others is enough.
    /// </summary>
    public static IEnumerable<TableProblem> ValuesBelongToItems(TableSet tables) =>
        from row in tables.GoodsValues.Rows
        let value = row.Value
        where !tables.ItemNames.Contains(value.name) || value.jin + value.mu + value.shui + value.huo + value.tu <= 0
        select tables.GoodsValues.Problem(row.Key, "name", tables.ItemNames.Contains(value.name) ? "holds no essence at all." : tables.NoItem(value.name));
}
