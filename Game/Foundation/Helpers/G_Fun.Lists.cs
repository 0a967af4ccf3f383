using System.Reflection;

namespace Varnok;

/// <summary>Ranges, lists and dictionaries.</summary>
public sealed partial class G_Fun
{
    /// <summary>Reads "3~6".</summary>
    public static MinMaxD getMinMaxD(string s)
    {
        var parts = s.Split('~');
        return new MinMaxD { min = String2Int(parts[0]), max = String2Int(parts[1]) };
    }

    /// <summary>Reads "0.5~1.5".</summary>
    public static MinMaxFloatD getMinMaxFloatD(string s)
    {
        var parts = s.Split('~');
        return new MinMaxFloatD { min = String2Float(parts[0]), max = String2Float(parts[1]) };
    }

    /// <summary>The value held between two bounds; the upper one decides when they cross.</summary>
    public static int getRangeInt(int min, int max, int now) => now > max ? max : now < min ? min : now;

    /// <inheritdoc cref="getRangeInt"/>
    public static float getRangeFloat(float min, float max, float now) => now > max ? max : now < min ? min : now;

    public static double Min(double a, double b) => a < b ? a : b;

    public static double Max(double a, double b) => a > b ? a : b;

    /// <summary>Place of the last element equal to the value, or -1.</summary>
    public static int getListIdx<T>(List<T> _list, T _v) => _list.LastIndexOf(_v);

    /// <summary>The element, or nothing when there is no such place or no list.</summary>
    public static T? getListOne4Idx<T>(List<T>? list, int i) =>
        list != null && i >= 0 && i < list.Count ? list[i] : default;

    /// <summary>Are both missing, or equally long?</summary>
    public static bool CompareListNum<A, B>(IReadOnlyCollection<A>? _list1, IReadOnlyCollection<B>? _list2) =>
        _list1?.Count == _list2?.Count;

    /// <summary>Appends the second list to the first.</summary>
    public static void HeBingList<T>(List<T> list1, List<T> list2) => list1.AddRange(list2);

    /// <summary>Adds an amount to a count; a new key starts at the amount.</summary>
    public static void addToDicInt(IDictionary<string, int> dic, string s, int v) =>
        dic[s] = dic.TryGetValue(s, out int old) ? old + v : v;

    /// <summary>Appends to the key's list, which begins when it is first needed.</summary>
    public static void addToListDic<V, K>(V v, K k, IDictionary<K, List<V>> dic) => getAddListT4Dic(dic, k, v);

    /// <summary>Appends to the key's list and gives the list.</summary>
    public static List<V> getAddListT4Dic<K, V>(IDictionary<K, List<V>> dic, K key, V value)
    {
        if (!dic.TryGetValue(key, out var list)) dic[key] = list = [];
        list.Add(value);
        return list;
    }

    /// <summary>Every record under the text of its field of that name.</summary>
    public static Dictionary<string, T> getDicByList<T>(List<T> tList, string name) where T : notnull
    {
        Dictionary<string, T> byField = [];
        foreach (var record in tList)
            byField.Add(record.GetType().GetField(name)?.GetValue(record)?.ToString()
                ?? throw new ArgumentException($"A {typeof(T).Name} has no {name}.", nameof(name)), record);
        return byField;
    }

    /// <summary>The one of them that belongs to a name: always the same for the same one, on the same day.</summary>
    public static T OwnOf<T>(IReadOnlyList<T> list, string name, int day = 0)
    {
        const uint golden = 2654435769; // scatters what lies close together
        uint place = (uint)day;
        foreach (char letter in name)
        {
            place = (place ^ letter) * golden;
            place ^= place >> 15;
        }
        return list[(int)(place % list.Count)];
    }

    /// <summary>The value of a field of that name, public or not.</summary>
    public static object? getAttributeByName(object _o, string _name) =>
        _o.GetType().GetField(_name, BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy)?.GetValue(_o);
}
