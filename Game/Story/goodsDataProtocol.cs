namespace Varnok;

/// <summary>One of the goods of the story's days: what it brings, each with its amount and its chance in percent.</summary>
public class goodsDataProtocol
{
    public string id = "", name = "";
    public string[]? addKey;
    public int[]? addValue, successRate;
}
