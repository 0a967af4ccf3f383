/*
 * Gives each session its own two alchemy objects, created with it and never replaced.
 */
namespace Varnok;

public sealed partial class Session
{
    public DB_Free4VK Alchemy { get; } = new();
    public DB_FreeLifeSkill PillYield { get; } = new();
}
