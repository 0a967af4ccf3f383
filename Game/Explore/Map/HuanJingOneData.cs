namespace Varnok;

/// <summary>One trial of the illusion realm (幻境 HuanJing).</summary>
public sealed class HuanJingOneData
{
    public string id = "", name = "";
    /// <summary>Its map part, 41 to 47.</summary>
    public int part;
    /// <summary>Choices that pass it: each entry is enough by itself, names joined by "_" belong together; "概率" leaves it to chance.</summary>
    public List<string>? needCondi;
}
