namespace Varnok;

/// <summary>What refinements took and gave, told as one sum however many were asked for at once.</summary>
sealed class RefiningNews
{
    internal const string Failed = "炼金失败";

    readonly OrderedDictionary<string, int> spent = [], made = [];
    bool isWaiting;
    int tried, failed;
    string recipe = "";

    /// <summary>So much essence of an element left the pool.</summary>
    public void Spend(string element, int amount) => Add(spent, element, amount);

    public void Make(string item, int count) => Add(made, item, count);

    public void Try(string item, bool isSuccess)
    {
        recipe = item;
        tried++;
        if (!isSuccess) failed++;
    }

    void Add(OrderedDictionary<string, int> sums, string name, int amount)
    {
        G_Fun.addToDicInt(sums, name, amount);
        if (isWaiting) return;
        isWaiting = true;
        Loom.QueueOnMainThread(Tell); // all that are asked for together are answered before
    }

    void Tell()
    {
        isWaiting = false;
        if (spent.Count > 0) UIManage.GI().ShowCenterText($"灵池消耗了{string.Join('、', spent.Select(sum => $"{sum.Value}点{sum.Key}属性"))}灵气", false);
        if (failed > 0 && failed == tried) UIManage.GI().Refuse(Failed);
        else if (failed > 0) UIManage.GI().ShowCenterText($"{tried}炉里成了{tried - failed}炉", false);
        TellInChronicle();
        (tried, failed) = (0, 0);
        foreach (var (item, count) in made)
            GoodsNews.Tell(new() { name = item, baseN = item, add = count, isShowC = true, isUnAddSub = true }, null,
                null);
        spent.Clear();
        made.Clear();
        MainBaseWin.FlushRates();
    }

    /// <summary>What the chronicle keeps when the notices are gone. The book of a life has the sum of all fires, and only tells of those in vain.</summary>
    void TellInChronicle()
    {
        if (tried == failed)
            Session.Current.Screen.Tell($"开了{tried}炉【{recipe}】，没有成。{LifeMoments.GI().Next("开炉落空", Session.Current.Saves.getSaveData())}");
        else
            Session.Current.Screen.Tell($"开了{tried}炉【{recipe}】，成了{tried - failed}炉，得了{made.GetValueOrDefault(recipe)}份。", LineKind.Notice);
    }
}
