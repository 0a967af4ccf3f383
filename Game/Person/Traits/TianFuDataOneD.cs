using Newtonsoft.Json;

namespace Varnok;

/// <summary>A talent (天赋 TianFu): attributes that it raises with every level.</summary>
public sealed class TianFuDataOneD
{
    public string id = "";
    public string name = "";
    public string explain = "";
    /// <summary>Word for its kind; may be empty.</summary>
    public string tf_type = "";
    /// <summary>Attributes raised, and by how much a level.</summary>
    public List<string> AddK = [];
    public List<float> AddV = [];
    /// <summary>Grade of the items that give the talent.</summary>
    public int JJ_Idx;

    public void Init()
    {
        if (AddK.Count != AddV.Count) G_Fun.Print("TianFuDataOneD Init");
        if (tf_type != "") explain += $"该天赋为{tf_type}型天赋。";
    }

    /// <summary>What the talent adds to an attribute at a level.</summary>
    public int AddTo(string attribute, int lv)
    {
        var sum = 0;
        for (var i = 0; i < AddK.Count && i < AddV.Count; i++)
            if (AddK[i] == attribute) sum += (int)(AddV[i] * lv);
        return sum;
    }
}

/// <summary>The talent table with its index.</summary>
public sealed class TianFuDataD
{
    public OrderedDictionary<string, TianFuDataOneD> data = [];
    [JsonIgnore] public Dictionary<string, TianFuDataOneD> name_data = [];
}
