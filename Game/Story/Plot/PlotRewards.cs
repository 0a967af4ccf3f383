namespace Varnok;

/// <summary>What a story gives, by the names of the schedule's goods.</summary>
static class PlotRewards
{
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>Things go into the bag, everything else changes the player himself. What nobody knows is nothing.</summary>
    /// <returns>How the player reads it; null when there is no such thing.</returns>
    public static string? Give(string name, int count)
    {
        if (ManageGoods.GI().getEDByName(name) is not { } given) return null;
        if (given.type == goodsTypeEnum.物品) Player.addGoods4Bag(name, count);
        else Player.AddKeyValue(given.uEnum, count);
        return UI_Fun.getColorStringByTag(given.type == goodsTypeEnum.默认 ? ManageGoods.GI().Word(given.uEnum) : name);
    }

    /// <summary>An answer may teach a craft at once, up to a level.</summary>
    public static void Learn(string name, int level)
    {
        if (ManageGoods.GI().getEDByName(name) is not { type: goodsTypeEnum.生活技能 }) return;
        Player.m_dicLSD ??= [];
        if (!Player.m_dicLSD.TryGetValue(name, out var skill)) Player.m_dicLSD[name] = skill = new() { lsName = name };
        skill.lsLV = Math.Max(skill.lsLV, level);
    }
}
