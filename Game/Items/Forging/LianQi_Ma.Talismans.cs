namespace Varnok;

public sealed partial class LianQi_Ma
{
    /// <summary>A talisman has no recipe of its own: one is made from its catalogue row.</summary>
    public LianQiOne_D getByLQF_GI_ID(string id)
    {
        var name = ManageExplains.getLQF_Name(G_Fun.getObFromJosn<LianQiFuID>(id)!.lv);
        var row = ManageExplains.GI().getExplainByName(name)
            ?? throw new KeyNotFoundException($"The catalogue has no talisman called {name}.");
        return new LianQiOne_D { name = name, JJ_Idx = row.JJ_Idx, type = row.type, showColor = row.showColor, explan = row.explain };
    }
}
