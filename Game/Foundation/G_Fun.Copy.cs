using System.Reflection;

namespace Varnok;

/// <summary>Copies of records.</summary>
public sealed partial class G_Fun
{
    /// <summary>A copy of the record and of everything in it.</summary>
    public static T Copy<T>(T src, T? dest = null) where T : class => (T)new DeepCopy().Copy(src, dest);

    /// <summary>The values of a dictionary as a list, copied if asked; records learn the key under which they stood.</summary>
    public static List<V> Dic2List<K, V>(IDictionary<K, V> _dic, bool isNewClone = false) where V : class
    {
        List<V> list = [];
        foreach (var (key, value) in _dic)
        {
            var one = isNewClone ? Copy(value) : value;
            if (one is BaseData record) record.dicType = key?.ToString();
            list.Add(one);
        }
        return list;
    }
}
