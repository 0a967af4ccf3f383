namespace Varnok;

/// <summary>One personality entry (XG = XingGe) of a menu node.</summary>
public class MCA_XG_OneD
{
    public string? type;
    public string? key;
    public int num;
}
