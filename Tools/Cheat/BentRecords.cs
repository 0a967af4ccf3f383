/*
 * Builds the JSON text of a question from the public fields of its record type. Write lets Make
 * fill the fields by reflection, Aim overwrite those that must agree with each other, and Bend
 * spoil one field in about half of the records. All draws come from the one Random, so an added or
 * moved draw changes whatever is written after it. Words and items come from the game's own
 * tables, which must be loaded before Write is called.
 */
using System.Collections;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Varnok.Tools;

/// <summary>
/// Writes the records of questions as an altered game might: most of a record makes sense, and something of it doesn't.
/// </summary>
/// <param name="whim">The same whims give the same records.</param>
sealed class BentRecords(Random whim)
{
    /// <summary>
    /// Entries that stand twice are drawn twice as often: NaN in one form or the other is 4 of the
    /// 18. The mixed types let a number field also get a string or a bool.
    /// </summary>
    static readonly object[] numbers =
    [
        double.NaN, "NaN", 0.5, double.NaN, "NaN", 0.5, "Infinity", double.PositiveInfinity,
        -0.25, 1e308, -1, -1000, int.MaxValue, int.MinValue, 99999999999, 2.5, "7", true,
    ];
    static readonly object[] texts = ["", "没有的", "系统", "' OR 1=1 --", "x_0_y_0", new string('长', 3000), "{}", "-1", "NaN", "家族", 7, false];

    /// <summary>Words that one or the other question knows.</summary>
    static readonly string[] words =
    [
        "灵石", "铜钱", "仙玉", "拍卖", "善", "恶", "性格", "心法", "内功", "修真", "炼体", "正义", "主角", "碎片", "灵玉",
        "物品", "委托", "收获", "任务挂机", "围攻据点", "进攻据点", "论道", "赛季", "灵草", "陨铁", "炼丹", "炼器", "烹饪", "金", "木",
    ];

    /// <summary>What somebody could name: what he owns, whom he knows, where he may be.</summary>
    public sealed record Names(int Account, IReadOnlyList<string> Own, IReadOnlyList<string> Family, IReadOnlyList<string> People,
        IReadOnlyList<int> Accounts, IReadOnlyList<Answer> Menus);

    /// <summary>An answer that some menu of his part of the map has, and where one stands for it. Some tempt more than others.</summary>
    public sealed record Answer(string From, string To, int X, int Y, bool IsTempting);

    /// <summary>
    /// Aim comes before Bend because it overwrites fields and could undo the damage. A question
    /// whose record is a plain string has no fields to fill.
    /// </summary>
    public string Write(Type record, Names names)
    {
        if (record == typeof(string)) return whim.Next(10) == 0 ? "{\"num\":NaN}" : "\"\"";
        var made = Make(record, names);
        Aim(made, record, names);
        var fields = made.Properties().ToList();
        // Find tosses a coin for each integer in turn: with two of them the first is bent in 1/2
        // of these cases, the second in 1/4, and in the last 1/4 One picks among all fields.
        if (fields.Count > 0 && whim.Next(2) == 0)
            Bend(fields.Find(field => field.Value.Type == JTokenType.Integer && whim.Next(2) == 0) ?? One(fields));
        return made.ToString(Formatting.None);
    }

    T One<T>(IReadOnlyList<T> all) => all[whim.Next(all.Count)];

    JObject Make(Type record, Names names) => new(record.GetFields(BindingFlags.Public | BindingFlags.Instance)
        .Where(_ => whim.Next(12) > 0)
        .Select(field => new JProperty(field.Name, Value(field.FieldType, field.Name, names))));

    JToken Value(Type type, string name, Names names)
    {
        // The order of the tests matters: bool is a primitive too, and strings and dictionaries
        // are enumerable too, so each is caught before the wider test. Without the unwrapping an
        // int? would fail every test and end as null.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(bool)) return whim.Next(2) == 0;
        if (type.IsEnum) return Convert.ToInt32(One(Enum.GetValues(type).Cast<object>().ToList()), System.Globalization.CultureInfo.InvariantCulture);
        if (type == typeof(string)) return Text(name, names);
        if (type.IsPrimitive) return Number(name, names);
        // Distinct is needed, since a JObject throws when a name comes twice.
        if (typeof(IDictionary).IsAssignableFrom(type))
            return new JObject(Enumerable.Range(0, whim.Next(3)).Select(_ => Text(name, names)).Distinct().Select(key => new JProperty(key, whim.Next(-1, 5))));
        if (typeof(IEnumerable).IsAssignableFrom(type))
            return new JArray(Enumerable.Range(0, whim.Next(3)).Select(_ => (JToken)Text(name, names)));
        return type.Namespace == typeof(Message).Namespace ? Make(type, names) : JValue.CreateNull();
    }

    /// <summary>
    /// For fb_id the draw is 0 to 3, and 2 of the 4 cases give a key of FuBenD_Ma; for most names
    /// it is 0 to 5, where 4 and 5 pick something he owns.
    /// </summary>
    string Text(string field, Names names) => whim.Next(field.Contains("fb", StringComparison.Ordinal) || field == "id" ? 4 : 6) switch
    {
        0 => One(words),
        1 when names.People.Count > 0 => One(names.People),
        2 => One(FuBenD_Ma.GI().getD().Keys.ToList()),
        3 when field is "id" or "fb_id" => One(FuBenD_Ma.GI().getD().Keys.ToList()),
        3 => One(ManageExplains.GI().getDicExplains().Values.ToList()).name,
        _ => names.Own.Count > 0 ? One(names.Own) : "",
    };

    int Number(string field, Names names) => whim.Next(4) switch
    {
        0 => One(names.Accounts),
        1 when field is "num" or "ls" or "m" => whim.Next(1, 500),
        _ => whim.Next(0, 8),
    };

    /// <summary>Some fields make sense only together.</summary>
    void Aim(JObject made, Type record, Names names)
    {
        if (record == typeof(WS_FreeBuyGoods4GameC) && whim.Next(2) == 0)
        {
            // Tag and name come from the same item, so that the purchase can make sense.
            var goods = One(ManageExplains.GI().getDicExplains().Values.Where(item => item.sellName?.Count > 0).ToList());
            (made["tagN"], made["name"], made["e"], made["isRandType"], made["num"]) = (One(goods.sellName!), goods.name, (int)SWBPOneClickType.购买, "", whim.Next(1, 30));
        }
        if (record == typeof(WS_FreePD_SonC) || record == typeof(WS_FreePD_Son_Set_NameC) || record == typeof(WS_FreeFS_ChuanChengC))
        {
            made["n"] = One(names.Family);
            if (made.ContainsKey("newN")) made["newN"] = whim.Next(4) switch { 0 => "江边蹲", 1 => One(names.People), _ => "改" + whim.Next(1000) };
        }
        if (record == typeof(WS_MI_AddSubChangKuC) && names.Own.Count > 0) made["n"] = One(names.Own);
        if (record == typeof(WS_Login4VerifyC))
            (made["id"], made["t"]) = (names.Account, JToken.FromObject(One(numbers)));
        if (record.GetField("f_id") == null || names.Menus.Count == 0) return;
        var tempting = names.Menus.Where(one => one.IsTempting).ToList();
        // The draw of one in three happens only if something tempts. The answer is then written
        // whole, even where Make had left a field out.
        var answer = One(tempting.Count > 0 && whim.Next(3) == 0 ? tempting : names.Menus);
        (made["f_id"], made[record.GetField("to_id") != null ? "to_id" : "id"], made["x"], made["y"]) = (answer.From, answer.To, answer.X, answer.Y);
    }

    void Bend(JProperty field) => field.Value = field.Value.Type switch
    {
        JTokenType.Integer => JToken.FromObject(One(numbers)),
        JTokenType.String => JToken.FromObject(One(texts)),
        JTokenType.Object => new JObject(new JProperty(One(words), JToken.FromObject(One(numbers)))),
        _ => JValue.CreateNull(),
    };
}
