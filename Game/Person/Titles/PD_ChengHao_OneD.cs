namespace Varnok;

/// <summary>One title held from one moment to another (seconds since 1970).</summary>
public sealed class PD_ChengHao_OneD
{
    public int startT;
    public int endT;
    public string n = "";

    public PD_ChengHao_OneD() { }

    public PD_ChengHao_OneD(int start, int end, string name) => (startT, endT, n) = (start, end, name);
}
