namespace Varnok;

/// <summary>What an instance is.</summary>
public sealed partial class GoodsInfoData
{
    /// <summary>Its definition. A forged item has one of its own, with its affixes.</summary>
    public explainsData? toED(string? key)
    {
        if (!IsForged) return ManageExplains.GI().getExplainByName(GetN(key));
        if (definition != null && definition.N_AddK == addKey && definition.N_AddV == addValue) return definition;
        definition = getLQD()!.toED();
        (definition.N_AddK, definition.N_AddV) = (addKey, addValue);
        return definition;
    }

    explainsData? definition;

    /// <summary>Its forging recipe (炼器 LianQi); null for ordinary goods.</summary>
    public LianQiOne_D? getLQD() => IsForged ? LianQi_Ma.GI().getByGI_ID(gi_id!, gi_type) : null;
}
