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
        for (var type = window.GetType(); type != null && type != typeof(Window); type = type.BaseType)
            if (Types.TryGetValue(type.Name + "View", out var view))
            {
                var control = (Control)Activator.CreateInstance(view)!;
                control.DataContext = window;
                return control;
            }
        throw new NotSupportedException($"{window.GetType().Name} has no view. Add {window.GetType().Name}View to Desktop.");
    }
}
