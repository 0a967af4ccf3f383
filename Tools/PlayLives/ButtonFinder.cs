/*
 * Walks the tree of widgets below a window by reflection and collects the buttons in the order it
 * meets them. Property lists are cached per type, so each type is searched about once.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Varnok.Tools;

/// <summary>Finds every button of a window, whoever wrote it: among its properties, in its lists and inside its rows.</summary>
static class ButtonFinder
{
    static readonly ConcurrentDictionary<Type, PropertyInfo[]> parts = [];

    public static List<BtnC> Of(Window window)
    {
        List<BtnC> found = [];
        Look(window, found, []);
        return found;
    }

    static void Look(object part, List<BtnC> found, HashSet<object> seen)
    {
        // Widgets can refer to each other in circles; without this check the recursion might not
        // end.
        if (!seen.Add(part)) return;
        // A button is not searched further, and a list yields its elements but not its own
        // properties.
        if (part is BtnC button) found.Add(button);
        else if (part is IEnumerable list) foreach (var one in list) { if (one is Widget) Look(one, found, seen); }
        else foreach (var property in parts.GetOrAdd(part.GetType(), Parts)) if (property.GetValue(part) is { } inside) Look(inside, found, seen);
    }

    static PropertyInfo[] Parts(Type type) => [.. type.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(IsPart)];

    /// <summary>
    /// Indexers are left out because GetValue without an index would throw. A List&lt;BtnC&gt;
    /// passes by its type argument.
    /// </summary>
    static bool IsPart(PropertyInfo property) =>
        property.Name is not (nameof(Widget.Parent) or nameof(Window.MainButton)) && property.GetIndexParameters().Length == 0
        && (typeof(Widget).IsAssignableFrom(property.PropertyType)
            || property.PropertyType.IsGenericType && property.PropertyType.GetGenericArguments().Any(typeof(Widget).IsAssignableFrom));
}
