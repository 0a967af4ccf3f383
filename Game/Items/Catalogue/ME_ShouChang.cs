namespace Varnok;

/// <summary>Makes the two items of every talent: the one that teaches it, and the essence that raises it.</summary>
public sealed class ME_ShouChang
{
    public static ME_ShouChang GI() => ManageExplains.GI().m_sME_ShouChang;

    public void init(ManageExplains catalogue)
    {
        foreach (var talent in TianFuData.GI().m_oData.data.Values)
        {
            catalogue.AddDerived(new explainsData
            {
                name = talent.name,
                type = "天赋",
                explain = $"我命由我不由天，使用此物，可以获得【{talent.name}】天赋。",
                isBD = true,
                JJ_Idx = talent.JJ_Idx,
            });
            catalogue.AddDerived(new explainsData
            {
                name = talent.name + "精魄",
                type = "精魄",
                explain = $"它是{talent.name}的精华所在，可以用来升级天赋。",
                isBD = true,
                JJ_Idx = talent.JJ_Idx,
            });
        }
    }
}
