using System.Reflection;

namespace Varnok.Tools;

/// <summary>Buttons that a window has and no view shows: whatever they do, nobody can tap them.</summary>
sealed class HiddenButtons
{
    readonly Assembly game;
    readonly HashSet<MethodBase> shown = [];

    public HiddenButtons(Assembly game, Assembly desktop)
    {
        this.game = game;
        foreach (var method in Methods(desktop)) shown.UnionWith(Called(method));
        // What a view reads may be made of other properties: a row of buttons, or one that stands for another.
        foreach (var property in Properties(game).Where(property => IsShown(property.GetMethod!)).ToList())
            shown.UnionWith(Called(property.GetMethod!));
        foreach (var method in Methods(game)) shown.UnionWith(HandedOn(method));
    }

    public IEnumerable<string> Of(IReadOnlySet<Type> windows) =>
        from property in Properties(game)
        where typeof(BtnC).IsAssignableFrom(property.PropertyType) && windows.Contains(property.DeclaringType!) && !IsShown(property.GetMethod!)
        select $"button {property.DeclaringType!.Name}.{property.Name}";

    bool IsShown(MethodInfo getter) => shown.Contains(getter) || shown.Contains(getter.GetBaseDefinition());

    static IEnumerable<PropertyInfo> Properties(Assembly code) =>
        code.GetTypes().SelectMany(type => type.GetProperties(Paths.Everything)).Where(property => property.GetMethod != null);

    static IEnumerable<MethodBase> Methods(Assembly code) =>
        code.GetTypes().SelectMany(type => type.GetMembers(Paths.Everything)).OfType<MethodBase>();

    static IEnumerable<MethodBase> Called(MethodBase method) =>
        Instructions.Of(method).Select(step => step.About).OfType<MethodBase>();

    /// <summary>Buttons that a method puts somewhere by giving them to another.</summary>
    static IEnumerable<MethodBase> HandedOn(MethodBase method)
    {
        var calls = Called(method).ToList();
        return calls.Zip(calls.Skip(1)).Where(pair => pair.Second.GetParameters().Any(parameter => parameter.ParameterType == typeof(BtnC))).Select(pair => pair.First);
    }
}
