namespace Varnok;

/// <summary>What alchemy asks. The life answers it by itself.</summary>
public static class AlchemyMessages
{
    /// <summary>Smelts goods into the spirit pool.</summary>
    public static readonly Request<WS_VK_LingChiTouRuC, WS_VK_LingChiTouRuRC> Smelt = new(WS_Enum.WS_VK_LingChiTouRu)
    {
        Here = ask => DB_Free4VK.GI().WS_VK_LingChiTouRu(ask),
    };

    /// <summary>Refines one unit out of the pool.</summary>
    public static readonly Request<WS_VK_GenC, WS_VK_GenRC> Refine = new(WS_Enum.WS_VK_Gen)
    {
        Here = ask => DB_Free4VK.GI().WS_VK_Gen(ask),
        IsTold = reply => reply.tips == RefiningNews.Failed,
    };
}
