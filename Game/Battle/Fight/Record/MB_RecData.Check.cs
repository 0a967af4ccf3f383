/*
 * Tests each side's head count and slot order, left side first, and returns the first fault as a
 * sentence that callers throw or log.
 */
namespace Varnok;

public sealed partial class MB_RecData
{
    /// <summary>Why nobody can fight with this record; null when it is sound.</summary>
    public string? WhyNoFight()
    {
        foreach (var isLeft in (bool[])[true, false])
        {
            var side = m_aryRunRoleD.FindAll(fighter => fighter.m_bIsLeft == isLeft);
            var name = isLeft ? "left" : "right";
            if (side.Count == 0) return $"Nobody stands on the {name} side.";
            if (side.Count > MB_InitAction.Slots)
                return $"{side.Count} fighters stand on the {name} side, which has {MB_InitAction.Slots} slots.";
            // FindAll keeps list order, so slots must run 0, 1, 2 without gaps: a side numbered 0,
            // 2 is refused at slot 1.
            for (var slot = 0; slot < side.Count; slot++)
                if (side[slot].m_uIdx != slot) return $"{side[slot].name} stands on the {name} side in slot {side[slot].m_uIdx} instead of {slot}.";
        }
        return null;
    }
}
