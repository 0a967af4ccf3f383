using System.Reflection;

namespace Varnok;

/// <summary>Copies of records.</summary>
public sealed partial class G_Fun
{
    /// <summary>A copy of the record and of everything in it.</summary>
    public static T Copy<T>(T src, T? dest = null) where T : class => (T)new DeepCopy().Copy(src, dest);

    /// <summary>
    /// The values of a dictionary as a list, copied if asked; records learn the key under which they stood.
    /// </summary>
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

/// <summary>Takes over an object's plain values and nothing else.</summary>
public static class CloneHelper
{
    /// <summary>Gives the target the numbers, flags and texts of the source's public fields.</summary>
    public static void Copy(object dst, object src, Type type)
    {
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (field.FieldType.IsValueType || field.FieldType == typeof(string))
                field.SetValue(dst, field.GetValue(src));
    }
}
