namespace Varnok;

/// <summary>What a story gives.</summary>
static class PlotRewards
{
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>Goods go into the bag; anything else is what a day could have brought.</summary>
    public static void Give(string name, int count)
    {
        if (ManageGoods.GI().getEDByName(name) is not { type: not goodsTypeEnum.物品 } key) Player.addGoods4Bag(name, count);
        else Player.AddKeyValue(key.uEnum, count);
    }

    /// <summary>An answer may teach an art or a craft at once.</summary>
    public static void Learn(string name, int level)
    {
        if (ManageLifeSkills.GI().getLifeSkillByName(name) != null) Player.learnLSD(name, level);
        else if (ManageWuGong.GI().getBRByName(name) is { } art) Player.learnNewWG(!BR_BaseAction.IsNG(art), name, 0, isAddBag: true);
    }
}
