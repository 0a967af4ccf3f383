using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Varnok;

/// <summary>
/// One copy of a whole record with all that hangs on it. What was shared in the source is shared in the copy, and a circle
/// stays a circle. Actors, widgets and functions are not copied: the copy points to the same ones.
/// </summary>
sealed class DeepCopy
{
    const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly ConcurrentDictionary<Type, FieldInfo[]> fieldsOf = new();

    readonly Dictionary<object, object?> copies = new(ReferenceEqualityComparer.Instance);

    /// <summary>Copies the source into the target, or into a new object of its type.</summary>
    public object Copy(object source, object? target)
    {
        target ??= Activator.CreateInstance(source.GetType())!;
        copies[source] = target;
        Fill(target, source);
        return target;
    }

    object? Clone(object? value)
    {
        if (value == null || IsShared(value)) return value;
        if (copies.TryGetValue(value, out var known)) return known;
        var type = value.GetType();
        try
        {
            var copy = value is Array array
                ? Array.CreateInstance(type.GetElementType()!, array.Length)
                : Activator.CreateInstance(type)!;
            copies[value] = copy;
            Fill(copy, value);
            return copy;
        }
        catch (MissingMethodException problem)
        {
            GameLog.Current.Error($"GF_Clone {Environment.CurrentManagedThreadId} {problem.Message}");
            return null;
        }
    }

    void Fill(object target, object source)
    {
        switch (source)
        {
            case Array from:
                Array.Copy(from, (Array)target, from.Length);
                break;
            case IDictionary from:
                var dictionary = (IDictionary)target;
                foreach (DictionaryEntry entry in from) dictionary.Add(Clone(entry.Key)!, Clone(entry.Value));
                break;
            case IList from:
                var list = (IList)target;
                foreach (object? element in from) list.Add(Clone(element));
                break;
            default:
                foreach (var field in fieldsOf.GetOrAdd(source.GetType(), FieldsOf))
                    field.SetValue(target, Clone(field.GetValue(source)));
                break;
        }
    }

    /// <summary>A base class keeps its private fields to itself: a copied record has an identity of its own.</summary>
    static FieldInfo[] FieldsOf(Type type) =>
        [.. type.GetFields(OwnFields).Where(field => field.DeclaringType == type || !field.IsPrivate)];

    static bool IsShared(object value) => value is string or ValueType or Actor or Widget or Delegate or Type;
}
