using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A page on which goods go from the bag to another place, kind by kind.</summary>
public abstract partial class BaggageWin : TopWinBase, IShowsPerson
{
    protected BaggageWin()
    {
        Own(m_oBack, m_oTitleL, m_oRightTopL);
        m_oBack.cb = Back;
        Own(listBtn, Sel);
    }

    public Label m_oTitleL { get; } = new();
    /// <summary>How much lies at the other place.</summary>
    public Label m_oRightTopL { get; } = new();
    public BtnC m_oBack { get; } = new() { Text = "返回" };

    /// <summary>The kinds, each with the number of its goods.</summary>
    public IReadOnlyList<CountedBtn> listBtn { get; } = BagManage.Tabs();

    /// <summary>The kind that is shown.</summary>
    [ObservableProperty]
    public partial string type { get; private set; } = BagManage.Kinds[0];

    /// <summary>What the player carries, and what lies at the other place.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<BagL_Click> listP { get; private set; } = [];

    [ObservableProperty]
    public partial IReadOnlyList<BagL_Click> ChooseListP { get; private set; } = [];

    /// <summary>Stands where nothing of this kind lies at the other place.</summary>
    [ObservableProperty]
    public partial string Gap { get; private set; } = "";

    /// <summary>The same while nothing lies there at all.</summary>
    protected abstract string Nothing { get; }

    protected static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>
    /// What can still be moved out of the bag, and what lies at the other place. Each entry knows its bag key.
    /// </summary>
    protected abstract IEnumerable<GoodsInfoData> Carried { get; }
    protected abstract IEnumerable<GoodsInfoData> Elsewhere { get; }

    protected abstract void TapCarried(GoodsInfoData goods, Label at);
    protected abstract void TapElsewhere(GoodsInfoData goods, Label at);

    void Sel(string kind)
    {
        type = kind;
        flush();
    }

    /// <summary>Opens on the first kind of which there is anything.</summary>
    protected void SelFirst() => Sel(BagManage.Kinds.FirstOrDefault(kind => Carried.Concat(Elsewhere).Any(goods => BagManage.isKind(kind, goods)), type));

    /// <summary>Something has come while he packs, or has gone.</summary>
    public virtual void Flush() => flush();

    public void flush()
    {
        var (mine, theirs) = (Sorted(Carried), Sorted(Elsewhere));
        foreach (var tab in listBtn) tab.SetNum(mine.Concat(theirs).Count(goods => BagManage.isKind(tab.Name, goods)));
        Gap = theirs.Count == 0 ? Nothing : "这一格还空着。";
        listP = Cells(mine, TapCarried);
        ChooseListP = Cells(theirs, TapElsewhere);
    }

    protected static IEnumerable<GoodsInfoData> Bag => Player.m_dicGoodsNum.Where(entry => entry.Value.num >= 1).Select(entry =>
    {
        entry.Value.Name = entry.Key;
        return entry.Value;
    });

    static List<GoodsInfoData> Sorted(IEnumerable<GoodsInfoData> goods)
    {
        var sorted = goods.ToList();
        BagManage.SortList(sorted);
        return sorted;
    }

    List<BagL_Click> Cells(List<GoodsInfoData> all, Action<GoodsInfoData, Label> tap) => all.FindAll(goods => BagManage.isKind(type, goods)).ConvertAll(goods =>
    {
        var cell = BagL_Click.Of(goods);
        cell.Window = this;
        cell.SetCB((_, label) => tap(goods, label));
        return cell;
    });
}
