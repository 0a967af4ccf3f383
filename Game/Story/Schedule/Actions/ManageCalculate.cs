namespace Varnok;

/// <summary>What is left of a gain when strength and gifts have had their say.</summary>
public static class ManageCalculate
{
    /// <summary>
    /// Work pays by one's strength, practice by strength and aptitude; nobody is asked for less because he is hurt. Whatever isn't
    /// nothing stays at least 1.
    /// </summary>
    public static int addRoleValue(ActionData change, M_PData person)
    {
        int value = change.key switch
        {
            goodsEnum.晶石 when change is { fromType: ADFromType.默认, value: > 0 } => (int)(person.Energy / 100f * change.value),
            goodsEnum.境界 => (int)(person.Energy * person.m_uB_ZhiZi / 100f / 100f * change.value),
            _ => change.value,
        };
        return value == 0 ? Math.Sign(change.value) : value;
    }
}
