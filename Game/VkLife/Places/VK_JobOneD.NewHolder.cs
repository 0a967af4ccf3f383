namespace Varnok;

public sealed partial class VK_JobOneD
{
    /// <summary>Makes a person a new holder of this position.</summary>
    public void setPD(M_PData pd)
    {
        pd.m_oJob = name;
        pd.BodyExp = getNum("炼体");
        pd.XiuZhenExp = getNum("修真");
        if (!pd.m_bIsPlayer) pd.m_uAge = getNum("年龄");
        pd.addGoods4Bag("灵石", getNum("灵石"));
    }
}
