namespace Varnok;

/// <summary>What a story gives, by the names of the schedule's goods.</summary>
static class PlotRewards
{
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>
    /// Things go into the bag, everything else changes the player himself. What nobody knows is nothing.
    /// </summary>
    /// <returns>What has changed; null when there is no such thing.</returns>
    public static ActionData? Give(string name, int count)
    {
        if (ManageGoods.GI().getEDByName(name) is not { } given) return null;
        if (given.type == goodsTypeEnum.物品) Player.addGoods4Bag(name, count);
        else if (given.type == goodsTypeEnum.生活技能) Learn(name, count);
        else Player.AddKeyValue(given.uEnum, count);
        return new(given.uEnum, count);
    }

    /// <summary>An answer may teach an art or a craft at once. Whoever knows the art forgets nothing of it.</summary>
    public static void Learn(string name, int level)
    {
        if (ManageLifeSkills.GI().getLifeSkillByName(name) != null) Player.learnLSD(name, level);
        else if (Player.getWGData(name) == null && ManageWuGong.GI().getBRByName(name) is { } art) Player.TakeUp(art);
    }
}
