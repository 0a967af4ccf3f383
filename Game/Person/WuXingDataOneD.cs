namespace Varnok;

/// <summary>An element that is made of the five base elements.</summary>
public sealed class WuXingDataOneD
{
    public string name = "";
    /// <summary>The base elements it is made of, and their shares in percent.</summary>
    public List<string> n_list = [];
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
