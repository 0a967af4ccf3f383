using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Varnok.Tools;

/// <summary>
/// Everything that some method of the game can lead to: what it calls, what it makes, and what those do in turn. A method
/// that others may replace leads only to what those do that are made somewhere on the way.
/// </summary>
/// <param name="game">Whose code is read.</param>
/// <param name="isClosed">What no player meets, and kinds of fields whose value is a list of rules of which each counts by itself.</param>
sealed class Paths(IReadOnlyCollection<Assembly> game, Predicate<Type> isClosed)
{
    public const BindingFlags Everything = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    readonly Queue<(MethodBase Method, IEnumerable<Instruction> Steps)> open = new();
    readonly Dictionary<MethodBase, MethodBase?> methods = [];
    MethodBase? here;
    readonly HashSet<MethodBase> asked = [];
    readonly Dictionary<MethodBase, List<MethodBase>> answers = [];
    readonly HashSet<Type> begun = [];
    readonly Dictionary<FieldInfo, List<Instruction>> firstValues = [];

    /// <summary>What is made on the way.</summary>
    public HashSet<Type> Made { get; } = [];

    /// <summary>Fields of whole classes that somebody reads.</summary>
    public HashSet<FieldInfo> Read { get; } = [];

    /// <summary>Texts that the code on the way contains.</summary>
    public HashSet<string> Texts { get; } = [];

    /// <summary>Which of several kinds is chosen somewhere on the way, by the list of those kinds.</summary>
    public HashSet<(Type Kind, int Value)> Kinds { get; } = [];

    /// <summary>Told of everything that is made for the first time.</summary>
    public Action<Type>? Making { get; set; }

    public bool Has(MethodBase method) => methods.ContainsKey(method);

    /// <summary>The methods by which somebody gets to one, or to a window, the last one first; none when nobody does.</summary>
    public IEnumerable<MethodBase> WayTo(string name)
    {
        for (var method = methods.Keys.FirstOrDefault(method =>
                method.Name == name || $"{method.DeclaringType?.Name}.{method.Name}" == name || method.IsConstructor && method.DeclaringType?.Name == name);
            method != null;
            method = methods.GetValueOrDefault(method))
            yield return method;
    }

    /// <summary>Somebody can get this method to run.</summary>
    public void Enter(MethodBase method)
    {
        method = Written(method);
        if (!IsOurs(method.DeclaringType) || !methods.TryAdd(method, here)) return;
        if (method.DeclaringType is { } type) Begin(type);
        open.Enqueue((method, Instructions.Of(method)));
    }

    /// <summary>Goes on until nothing new is found.</summary>
    public void Follow()
    {
        while (open.TryDequeue(out var next))
        {
            here = next.Method;
            Walk(next.Method, next.Steps);
        }
        here = null;
    }

    /// <summary>Somebody reads this field: what gave it its first value counts, too.</summary>
    public void Use(FieldInfo field)
    {
        field = field.Module.ResolveField(field.MetadataToken)!;
        if (!IsOurs(field.DeclaringType) || !Read.Add(field)) return;
        Begin(field.DeclaringType!);
        if (!isClosed(field.FieldType) && firstValues.TryGetValue(field, out var steps))
            open.Enqueue((field.DeclaringType!.TypeInitializer!, steps));
    }

    /// <summary>Somebody makes one of these.</summary>
    public void Make(Type type)
    {
        if (type.IsGenericType) type = type.GetGenericTypeDefinition();
        if (!IsOurs(type) || !Made.Add(type)) return;
        Making?.Invoke(type);
        for (var part = type; part != null && IsOurs(part); part = part.BaseType is { IsGenericType: true } generic ? generic.GetGenericTypeDefinition() : part.BaseType)
            foreach (var method in part.GetMethods(Everything).Where(method => method.IsVirtual && !method.IsAbstract))
                Answer(method.GetBaseDefinition(), method);
        foreach (var kind in type.GetInterfaces())
        {
            if (type.IsGenericTypeDefinition && kind.ContainsGenericParameters) // what it promises can't be looked up
            {
                foreach (var method in type.GetMethods(Everything).Where(method => method.IsVirtual)) Enter(method);
                continue;
            }
            var map = type.GetInterfaceMap(kind);
            for (int i = 0; i < map.InterfaceMethods.Length; i++) if (map.TargetMethods[i] is { } method) Answer(map.InterfaceMethods[i], method);
        }
    }

    bool IsOurs(Type? type) => type != null && game.Contains(type.Assembly) && !isClosed(type);

    /// <summary>The method as it was written, whatever kind it is used for.</summary>
    static MethodBase Written(MethodBase method) => method.Module.ResolveMethod(method.MetadataToken)!;

    void Answer(MethodBase question, MethodBase answer)
    {
        question = Written(question);
        if (!game.Contains(question.Module.Assembly) || asked.Contains(question)) Enter(answer);
        else if (answers.TryGetValue(question, out var others)) others.Add(answer);
        else answers.Add(question, [answer]);
    }

    void Ask(MethodBase question)
    {
        if (question is MethodInfo info && info.GetBaseDefinition() is var first) question = Written(first);
        if (!asked.Add(question) || !answers.Remove(question, out var waiting)) return;
        foreach (var answer in waiting) Enter(answer);
    }

    /// <summary>
    /// A class is used for the first time: its fields get their values, but each counts only when it is read.
    /// </summary>
    void Begin(Type type)
    {
        if (!begun.Add(type) || type.TypeInitializer is not { } beginning) return;
        List<Instruction> steps = [];
        foreach (var step in Instructions.Of(beginning))
        {
            steps.Add(step);
            if (step.Code != OpCodes.Stsfld || step.About is not FieldInfo field || field.DeclaringType != type)
                continue;
            firstValues[field] = steps;
            if (Read.Contains(field) && !isClosed(field.FieldType)) open.Enqueue((beginning, steps));
            steps = [];
        }
        open.Enqueue((beginning, steps));
    }

    void Walk(MethodBase method, IEnumerable<Instruction> steps)
    {
        var choices = new Choices(method, Kinds);
        foreach (var step in steps)
        {
            choices.Take(step);
            if (step.About is MethodBase called) Call(step.Code, called);
            else if (step.About is FieldInfo { IsStatic: true } field && step.Code != OpCodes.Stsfld) Use(field);
            else if (step.About is string text) Texts.Add(text);
        }
    }

    void Call(OpCode code, MethodBase called)
    {
        if (code == OpCodes.Newobj) Make(called.DeclaringType!);
        if (called is MethodInfo { IsGenericMethod: true } generic) MakeParts(generic);
        if (called.DeclaringType is { } type && !game.Contains(type.Assembly)) return;
        if (called.IsVirtual && (code == OpCodes.Callvirt || code == OpCodes.Ldvirtftn)) Ask(Written(called));
        if (!called.IsAbstract) Enter(called);
    }

    /// <summary>Some methods make what they are told to by its kind alone.</summary>
    void MakeParts(MethodInfo generic)
    {
        var written = generic.GetGenericMethodDefinition().GetGenericArguments();
        var given = generic.GetGenericArguments();
        for (int i = 0; i < given.Length; i++)
        {
            bool isMade = written[i].GenericParameterAttributes.HasFlag(GenericParameterAttributes.DefaultConstructorConstraint) && !given[i].IsValueType;
            if (!isMade && !typeof(IAsyncStateMachine).IsAssignableFrom(given[i])) continue;
            if (given[i].IsGenericParameter) continue;
            Make(given[i]);
            if (given[i].GetConstructor(Everything ^ BindingFlags.Static, []) is { } constructor) Enter(constructor);
        }
    }
}
