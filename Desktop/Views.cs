using Avalonia.Controls;

namespace Varnok.Desktop;

/// <summary>Finds the view of a window by its name: ConfirmWin is shown by ConfirmWinView.</summary>
public static class Views
{
    static readonly Dictionary<string, Type> Types = typeof(Views).Assembly.GetTypes()
        .Where(type => type.Name.EndsWith("View", StringComparison.Ordinal) && type.IsSubclassOf(typeof(Control)) && !type.IsAbstract)
        .ToDictionary(type => type.Name);

    public static Control Create(Window window)
    {
        if (Find(window.GetType()) is not { } view) throw new NotSupportedException($"{window.GetType().Name} has no view. Add {window.GetType().Name}View to Desktop.");
        var control = (Control)Activator.CreateInstance(view)!;
        control.DataContext = window;
        return control;
    }

    public static bool Has(Type window) => Find(window) != null;

    /// <summary>The window's own view, or that of what it derives from.</summary>
    static Type? Find(Type? window) =>
        window == null || window == typeof(Window) ? null : Types.GetValueOrDefault(window.Name + "View") ?? Find(window.BaseType);
}
