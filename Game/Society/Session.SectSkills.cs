/*
 * Gives every session a ZM_Skill_Ma of its own, created along with it.
 */
namespace Varnok;

public sealed partial class Session
{
    public ZM_Skill_Ma SectSkills { get; } = new();
}
