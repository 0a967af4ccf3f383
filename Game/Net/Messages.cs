using System.Reflection;

namespace Varnok;

/// <summary>Every declared message by its number. Who only plays alone never asks for them.</summary>
public static class Messages
{
    static readonly Lazy<Message[]> all = new(() =>
    [
        .. from type in typeof(Message).Assembly.GetTypes()
           where !type.ContainsGenericParameters
           from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
           where field.FieldType.IsSubclassOf(typeof(Message))
           select (Message)field.GetValue(null)!,
    ]);

    static readonly Lazy<Dictionary<WS_Enum, Request>> requests = new(() => All.OfType<Request>().ToDictionary(request => request.Code));
    static readonly Lazy<Dictionary<WS_Enum, Push>> pushes = new(() => All.OfType<Push>().ToDictionary(push => push.Code));

    public static IReadOnlyList<Message> All => all.Value;

    /// <summary>What a game may ask. A number that nobody declared is a question without an answer.</summary>
    public static Request Asked(WS_Enum code) =>
        requests.Value.GetValueOrDefault(code) ?? new Request<object, object>(code);

    /// <summary>What a server may tell unasked.</summary>
    public static Push? Told(WS_Enum code) => pushes.Value.GetValueOrDefault(code);
}
