namespace Varnok;

public sealed partial class LianQi_Ma
{
    /// <summary>The best grade there is.</summary>
    public static int BestTalisman => BestTalismanOf(ZM_Skill_Ma.GI().getDByName(LianQiUI.Forging));

    /// <summary>One grade for every ten levels that a sect's forging can reach, but for the last ten.</summary>
    public static int BestTalismanOf(ZM_SkillOneD? forging) => (forging?.max_lv is [.., var highest] ? highest / CraftMessages.LevelsForGrade : 1) - 1;

    /// <summary>The grade that a smith draws; 0 for whoever can't yet. One that no recipe asks for would only cost him more.</summary>
    public static int TalismanOf(M_PData smith) =>
        Math.Min(smith.getZM_SK_LV(LianQiUI.Forging) / CraftMessages.LevelsForGrade, GI().getD().Values.Max(recipe => recipe.lqf_lv));

    /// <summary>A talisman has no recipe of its own: one is made from its catalogue row.</summary>
    public LianQiOne_D getByLQF_GI_ID(string id)
    {
        var name = ManageExplains.getLQF_Name(G_Fun.getObFromJosn<LianQiFuID>(id)!.lv);
        var row = ManageExplains.GI().getExplainByName(name)
            ?? throw new KeyNotFoundException($"The catalogue has no talisman called {name}.");
        return new LianQiOne_D { name = name, JJ_Idx = row.JJ_Idx, type = row.type, showColor = row.showColor, explan = row.explain };
    }
}
