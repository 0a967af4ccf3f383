using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Varnok.Tools;

/// <summary>
/// Finds everything in a window that a finger may touch, whoever wrote it: among its properties, in its lists and
/// inside its rows.
/// </summary>
static class WidgetFinder
{
    static readonly ConcurrentDictionary<Type, PropertyInfo[]> parts = [];

    public static List<Widget> Of(Window window)
    {
        List<Widget> found = [];
        Look(window, found, []);
        return found;
    }

    static void Look(object part, List<Widget> found, HashSet<object> seen)
    {
        if (!seen.Add(part)) return;
        if (part is Widget widget) found.Add(widget);
        if (part is IEnumerable list) foreach (var one in list) { if (one is Widget) Look(one, found, seen); }
        else foreach (var property in parts.GetOrAdd(part.GetType(), Parts)) if (property.GetValue(part) is { } inside) Look(inside, found, seen);
    }

    static PropertyInfo[] Parts(Type type) =>
        [.. type.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(IsPart)];

    static bool IsPart(PropertyInfo property) =>
        property.Name is not (nameof(Widget.Parent) or nameof(Window.MainButton)) && property.GetIndexParameters().Length == 0
        && (typeof(Widget).IsAssignableFrom(property.PropertyType)
            || property.PropertyType.IsGenericType && property.PropertyType.GetGenericArguments().Any(typeof(Widget).IsAssignableFrom));
}
