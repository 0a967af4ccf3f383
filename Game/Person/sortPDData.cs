namespace Varnok;

/// <summary>A person with his place in an ordered list.</summary>
public sealed class sortPDData
{
    public M_PData? _data;
    public int _uIdx;
}
