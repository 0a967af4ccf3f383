/*
 * Replays a method's instructions on a model of the evaluation stack, where an entry is the set of
 * numbers that may lie there and an empty set means unknown. Paths.Walk makes one for each run of
 * steps and calls Take in the order of their addresses. Stacks saved at forward jumps are merged
 * in when their target comes up, and finds go into the caller's collection.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Varnok.Tools;

/// <summary>
/// Finds out which entries of an enumeration a method hands on. In compiled code they are mere numbers, so what lies on the
/// stack is followed until somebody takes it who says what it is; a comparison says nothing.
/// </summary>
sealed class Choices(MethodBase method, ICollection<(Type Kind, int Value)> found)
{
    readonly IList<LocalVariableInfo> locals = method.GetMethodBody()?.LocalVariables ?? [];
    readonly Dictionary<int, List<int[]>> waiting = [];
    List<int[]> stack = [];

    public void Take(Instruction step)
    {
        if (waiting.Remove(step.At, out var arriving)) Join(arriving);
        var code = step.Code;
        // The push is checked as well, because the prefix unaligned. also carries a number but
        // leaves nothing on the stack.
        if (step.About is int number && code.StackBehaviourPush == StackBehaviour.Pushi)
        {
            stack.Add([number]);
            return;
        }
        switch (step.About)
        {
            case MethodBase called: Call(code, called); break;
            case FieldInfo field when code == OpCodes.Stfld
                || code == OpCodes.Stsfld:
                Note(field.FieldType, stack.LastOrDefault()); break;
        }
        if (code == OpCodes.Ret) Note((method as MethodInfo)?.ReturnType, stack.LastOrDefault());
        if (Local(code) is { } local && local < locals.Count) Note(locals[local].LocalType, stack.LastOrDefault());
        // Call balances the stack for methods itself, since call and newobj have no fixed count
        // and Taken reads them as 0.
        if (step.About is not MethodBase) Drop(Taken(code.StackBehaviourPop));
        if (step.About is not MethodBase) for (int i = Given(code.StackBehaviourPush); i > 0; i--) stack.Add([]);
        // Saved once the jump has taken its operand. In c ? 3 : 5 the arm with 5 jumps and leaves
        // [5] here, the other goes on with [3], and Join makes [3, 5].
        if (step.To is { } place && place > step.At)
            waiting[place] = waiting.TryGetValue(place, out var others) ? Both(others, stack) : [.. stack];
        // No step falls through from here; the next one starts empty or with a saved stack.
        if (code.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw) stack = [];
    }

    void Call(OpCode code, MethodBase called)
    {
        if (code == OpCodes.Ldftn || code == OpCodes.Ldvirtftn || code == OpCodes.Ldtoken)
        {
            if (code == OpCodes.Ldvirtftn) Drop(1);
            stack.Add([]);
            return;
        }
        var parameters = called.GetParameters();
        // The last argument lies on top: with 3 entries and 2 parameters, entries 1 and 2 are
        // read. A place below the stack gives null, which Note passes over.
        for (int i = 0; i < parameters.Length; i++) Note(parameters[i].ParameterType, stack.ElementAtOrDefault(stack.Count - parameters.Length + i));
        Drop(parameters.Length + (called.IsStatic || code == OpCodes.Newobj ? 0 : 1));
        if (code == OpCodes.Newobj || called is MethodInfo { ReturnType: var told } && told != typeof(void))
            stack.Add([]);
    }

    void Note(Type? kind, int[]? values)
    {
        if (kind is { IsEnum: true }) foreach (int value in values ?? []) found.Add((kind, value));
    }

    void Drop(int count) => stack.RemoveRange(Math.Max(0, stack.Count - count), Math.Min(count, stack.Count));

    void Join(List<int[]> arriving) => stack = stack.Count == 0 ? arriving : Both(stack, arriving);

    /// <summary>
    /// Unites the sets place by place; stacks of different height can't be paired, so the first is
    /// kept as it is.
    /// </summary>
    static List<int[]> Both(List<int[]> one, List<int[]> other) =>
        one.Count != other.Count ? one : [.. one.Zip(other, (a, b) => a.Union(b).ToArray())];

    static int? Local(OpCode code) =>
        code.Value >= OpCodes.Stloc_0.Value && code.Value <= OpCodes.Stloc_3.Value
            ? code.Value - OpCodes.Stloc_0.Value
            : null;

    static int Taken(StackBehaviour behaviour) => behaviour switch
    {
        StackBehaviour.Pop0 or StackBehaviour.Varpop => 0,
        StackBehaviour.Pop1 or StackBehaviour.Popi or StackBehaviour.Popref => 1,
        StackBehaviour.Popi_popi_popi or StackBehaviour.Popref_popi_popi or StackBehaviour.Popref_popi_popi8 or StackBehaviour.Popref_popi_popr4
            or StackBehaviour.Popref_popi_popr8 or StackBehaviour.Popref_popi_popref or StackBehaviour.Popref_popi_pop1 => 3,
        _ => 2,
    };

    static int Given(StackBehaviour behaviour) => behaviour switch
    {
        StackBehaviour.Push0 or StackBehaviour.Varpush => 0,
        StackBehaviour.Push1_push1 => 2,
        _ => 1,
    };
}
