using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>What visitors ask in more than one test.</summary>
static class Questions
{
    /// <summary>Somebody's card, or that of one of his companions. Only a game can read the person on it.</summary>
    public static Task<string> CardOf(this Visitor visitor, int account, string? companion = null) => visitor.Ask(new WS_Msg
    {
        tag = visitor.NextTag(),
        eTag = WS_Enum.WS_FreeRK_One_PD_Info,
        data = G_Fun.getObToJosn(new WS_FreeRK_One_PD_InfoC { id = account, sd_name = companion }),
    });
}
