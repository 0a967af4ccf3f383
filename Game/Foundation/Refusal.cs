using System.Diagnostics.CodeAnalysis;

namespace Varnok;

/// <summary>
/// Why something can't be done. A rule that changes somebody takes that person, and answers with a refusal or, once it is done,
/// with nothing: a window shows it, a server sends it.
/// </summary>
public sealed record Refusal(string Why)
{
    // What several rules answer, here and above.

    public const string NotOwned = "没有该物品", InUse = "该装备在使用中。", NotOpen = "该功能暂未开放";

    /// <summary>Only the shared world could answer it, and the player is alone.</summary>
    public const string NotHere = "该功能剧情模式无法使用。";

    [return: NotNullIfNotNull(nameof(why))]
    public static implicit operator Refusal?(string? why) => why == null ? null : new(why);
}
