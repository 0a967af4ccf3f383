namespace Varnok;

/// <summary>Everything that is drawn by lot; each draw comes from the calling thread's generator.</summary>
public sealed partial class G_Fun
{
    /// <summary>
    /// Picks an entry by weight and gives its <see cref="RandNumO.idx"/>, or -1 when no slot holds the draw.
    /// </summary>
    public static int getRandNum(List<RandNumO> list_r, int sum_weight)
    {
        int drawn = Manage.Next(0, sum_weight);
        foreach (var entry in list_r) if (entry.min <= drawn && drawn < entry.max) return entry.idx;
        return -1;
    }

    /// <summary>Succeeds with the chance rate / inV.</summary>
    public static bool getIsRandIn(int rate, int inV = 100, int tag = 0)
    {
        int drawn = Manage.Next(1, inV + 1);
        if (tag != 0) Log("getIsRandIn " + drawn);
        return rate >= drawn;
    }

    /// <summary>The number of a table text: "7" is 7, "3~6" is 3, 4 or 5.</summary>
    public static int RandS2Num(string s)
    {
        if (int.TryParse(s, out int number)) return number;
        var range = getMinMaxD(s);
        return Manage.Next(range.min, range.max);
    }

    /// <summary>Different numbers of a closed range, or null when there are not enough.</summary>
    public static List<int>? getListRangeNum(int _min, int _max, int _num, List<int>? _delList = null)
    {
        List<int> left = [];
        for (int i = _min; i <= _max; i++) if (_delList == null || !_delList.Contains(i)) left.Add(i);
        return getListRandom(left, _num);
    }

    /// <summary>One element by lot; none of an empty list.</summary>
    public static T? getListRand<T>(List<T> list) => list.Count == 0 ? default : list[Manage.Next(0, list.Count)];

    /// <summary>Takes elements by lot out of the given list, or null when it holds too few.</summary>
    public static List<T>? getListRandom<T>(List<T> _list, int _num)
    {
        if (_list.Count < _num) return null;
        List<T> taken = [];
        while (taken.Count < _num)
        {
            int drawn = Manage.Next(0, _list.Count);
            taken.Add(_list[drawn]);
            _list.RemoveAt(drawn);
        }
        return taken;
    }
}
