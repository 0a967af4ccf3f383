using System.Diagnostics.CodeAnalysis;

namespace Varnok;

/// <summary>
/// Why something can't be done. A rule that changes somebody takes that person, and answers with a refusal or, once it is done,
/// with nothing: a window shows it, a server sends it.
/// </summary>
public sealed record Refusal(string Why)
{
    [return: NotNullIfNotNull(nameof(why))]
    public static implicit operator Refusal?(string? why) => why == null ? null : new(why);
}
