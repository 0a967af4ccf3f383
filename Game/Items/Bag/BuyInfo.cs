namespace Varnok;

/// <summary>Everything that was bought for a life.</summary>
public sealed class BuyInfo
{
    public OrderedDictionary<string, BuyOne> dicInfo = [];

    public void Add(string name, int num)
    {
        if (!dicInfo.TryGetValue(name, out var one)) dicInfo.Add(name, one = new BuyOne { name = name });
        one.num += num;
    }

    /// <summary>Takes some away; false when there were not enough.</summary>
    public bool Sub(string name, int num)
    {
        if (!dicInfo.TryGetValue(name, out var one)) return false;
        one.num -= num;
        if (one.num == 0) dicInfo.Remove(name);
        return one.num >= 0;
    }
}

/// <summary>Goods of one kind that were bought.</summary>
public sealed class BuyOne
{
    public string name = "";
    public int num;
    /// <summary>Pieces bought in all.</summary>
    public int max_num;
}
