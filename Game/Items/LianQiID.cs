namespace Varnok;

/// <summary>Identity of one forged item (炼器 LianQi). Its compact JSON is the item's key in a bag, so the order of the fields matters.</summary>
public sealed class LianQiID
{
    /// <summary>Id of the forging recipe.</summary>
    public int lq_id;
    /// <summary>Id of the person for whom it was made.</summary>
    public int pd_id;
    /// <summary>Serial number, so that no two forged items are the same.</summary>
    public int num;
    /// <summary>Kind of the save in which it was made.</summary>
    public int s_e;
    public string? lq_type;

    /// <summary>The realm that the item asks for.</summary>
    public int getJJ() => LianQi_Ma.GI().getByGI_LQ_ID(lq_id).JJ;
}
