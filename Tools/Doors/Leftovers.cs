/*
 * Finds methods of the game that no known path reaches. It needs ways already followed to the end,
 * adds a second search from the entry points of the server and the tools, and reports what neither
 * found, together with entries of KeptNames that no longer apply.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Varnok.Tools;

/// <summary>
/// Methods of the game that neither itself nor a server nor this workshop calls, and that nobody else knows by name.
/// </summary>
sealed class Leftovers(Assembly game, Paths ways)
{
    public IEnumerable<string> All()
    {
        var (server, tools) = (typeof(Server.GameServer).Assembly, typeof(Leftovers).Assembly);
        var others = new Paths([game, server, tools, typeof(TableSet).Assembly], _ => false);
        foreach (var program in (Assembly[])[server, tools]) others.Enter(program.EntryPoint!);
        others.Follow();
        // Fixed as a list before the kept methods are entered; a later look at others would count
        // them as called.
        var uncalled = Written().Where(method => !ways.Has(method) && !others.Has(method)).ToList();
        var kept = uncalled.Where(method => KeptNames.All.Contains(Name(method))).ToList();
        foreach (var method in kept) others.Enter(method);
        others.Follow();
        return
        [
            .. uncalled.Where(method => !others.Has(method)).Select(method => $"method {Name(method)}").Distinct(),
            .. KeptNames.All.Except(kept.Select(Name)).Select(name => $"name {name}, which is called now or gone: take it out of {nameof(KeptNames)}"),
        ];
    }

    /// <summary>
    /// Accessors and operators have special names and are left out, as are abstract methods, which
    /// have no body.
    /// </summary>
    IEnumerable<MethodInfo> Written() =>
        from type in game.GetTypes()
        where !type.IsSubclassOf(typeof(Delegate)) && !IsMadeByCompiler(type)
        from method in type.GetMethods(Paths.Everything)
        where !method.IsSpecialName && !method.IsAbstract && !IsMadeByCompiler(method)
        select method;

    static string Name(MethodInfo method) => $"{method.DeclaringType!.Name}.{method.Name}";

    /// <summary>
    /// Goes outward through the enclosing types, so that members of a closure class count as well.
    /// </summary>
    static bool IsMadeByCompiler(MemberInfo member) => member.Name.Contains('<') || member.IsDefined(typeof(CompilerGeneratedAttribute))
        || member.DeclaringType is { } outer && IsMadeByCompiler(outer);
}
