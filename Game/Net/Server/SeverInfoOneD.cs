/*
 * Holds one row of the server table; SeverInfo selects rows by platform, id or port.
 */
namespace Varnok;

/// <summary>One game server.</summary>
public sealed class SeverInfoOneD
{
    public string id = "", name = "", db_name = "", platform = "";
    /// <summary>Its players' group.</summary>
    public string Q_Qun = "";
    public string showName = "";
    public bool isNew, isPK, isChangeID;
    public int idx, port;
}
