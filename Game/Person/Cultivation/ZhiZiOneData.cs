using Newtonsoft.Json;

namespace Varnok;

/// <summary>A grade of aptitude (资质 ZhiZi).</summary>
public sealed class ZhiZiOneData
{
    public string id = "";
    public string name = "";
    /// <summary>Aptitudes of the grade; <see cref="to"/> belongs to the next one.</summary>
    public int from, to;
    /// <summary>0 body aptitude, 1 cultivation aptitude.</summary>
    public int type;

    public JJEnum getType() => (JJEnum)type;
}

/// <summary>The aptitude table with its index.</summary>
public sealed class ZhiZiDataList
{
    public OrderedDictionary<string, ZhiZiOneData> data = [];
    [JsonIgnore] public Dictionary<string, ZhiZiOneData> name_data = [];
}
