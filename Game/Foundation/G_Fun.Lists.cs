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

    /// <summary>The element, or nothing when there is no such place or no list.</summary>
    public static T? getListOne4Idx<T>(List<T>? list, int i) => list != null && i >= 0 && i < list.Count ? list[i] : default;

    /// <summary>Are both missing, or equally long?</summary>
    public static bool CompareListNum<A, B>(IReadOnlyCollection<A>? _list1, IReadOnlyCollection<B>? _list2) => _list1?.Count == _list2?.Count;

    /// <summary>Appends to the key's list, which begins when it is first needed.</summary>
    public static void addToListDic<V, K>(V v, K k, IDictionary<K, List<V>> dic) => getAddListT4Dic(dic, k, v);

    /// <summary>Appends to the key's list and gives the list.</summary>
    public static List<V> getAddListT4Dic<K, V>(IDictionary<K, List<V>> dic, K key, V value)
    {
        if (!dic.TryGetValue(key, out var list)) dic[key] = list = [];
        list.Add(value);
        return list;
    }
}
