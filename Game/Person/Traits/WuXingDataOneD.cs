using Newtonsoft.Json;

namespace Varnok;

/// <summary>An element that is made of the five base elements.</summary>
public sealed class WuXingDataOneD
{
    public string name = "";
    /// <summary>The base elements it is made of, and their shares in percent.</summary>
    [Names(Named.Element)] public List<string> n_list = [];
    public List<int> n_rate = [];
    /// <summary>Realm index from which the element exists; 0 is always.</summary>
    public int minJJ;

    /// <summary>The base element with the largest share; the first one of equals.</summary>
    public string getShowName()
    {
        var (best, share) = ("", 0);
        foreach (var (part, rate) in n_list.Zip(n_rate))
            if (rate > share) (best, share) = (part, rate);
        return best;
    }

    public void init()
    {
        if (n_rate.Count != n_list.Count) G_Fun.Print("WuXingDataOneD Init");
    }
}

/// <summary>The table of compound elements with its index.</summary>
public sealed class WuXingDataD
{
    public OrderedDictionary<string, WuXingDataOneD> data = [];
    [JsonIgnore] public Dictionary<string, WuXingDataOneD> name_data = [];
}

/// <summary>How far somebody has come in one element.</summary>
public sealed class WuXingFixC
{
    /// <summary>Points in the element.</summary>
    public int wh_num;
    /// <summary>What it adds to every art of the element, in percent.</summary>
    public int add_rate;
    /// <summary>Points that the present level spans.</summary>
    public int lv_up_exp;
    public int jj_n;
    /// <summary>Grade as a numeral (一, 二 …).</summary>
    public string jj_s = "";
    public bool isMax;

    /// <summary>The stone that helps an element of this level on.</summary>
    public string StoneFor(string element) => ManageExplains.getWH_LS_Name(element, Math.Max(1, add_rate / 10 + 1));
}
