/*
 * Holds one table row, which SeverInfo.getNowD finds by its port.
 */
namespace Varnok;

/// <summary>One game server.</summary>
public sealed class SeverInfoOneD
{
    public string id = "", name = "", platform = "";
    public string showName = "";
    public bool isNew, isPK;
    public int idx, port;
}
