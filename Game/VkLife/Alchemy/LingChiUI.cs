using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The spirit pool (灵池 LingChi): shows what it holds of the five elements, and melts goods of the bag into it.
/// </summary>
public sealed partial class LingChiUI : TopWinBase
{
    const string AllGoods = "所有物品", Attribute = "属性", Directly = "直接融合";

    public LingChiUI() => Own(m_oRongHeC, m_oBackC, m_oShuoMingC, m_oGoodsBack, m_oZhiJieRH_C, m_oResetC, m_oPop);

    /// <summary>Opens the goods that can be melted (融合 RongHe).</summary>
    public BtnC m_oRongHeC { get; } = new() { Text = "融合" };
    public BtnC m_oBackC { get; } = new() { Text = "返回" };
    public BtnC m_oShuoMingC { get; } = new() { Text = "说明" };
    public BtnC m_oGoodsBack { get; } = new() { Text = "返回" };
    /// <summary>Direct melting (直接融合): one tap melts a whole stack.</summary>
    public BtnC m_oZhiJieRH_C { get; } = new() { Text = "直接融合" };
    public BtnC m_oResetC { get; } = new() { Text = "重置" };
    public DropDown m_oPop { get; } = new();

    public Label m_oJin { get; } = new();
    public Label m_oMu { get; } = new();
    public Label m_oShui { get; } = new();
    public Label m_oHuo { get; } = new();
    public Label m_oTu { get; } = new();
    /// <summary>Green while direct melting is on.</summary>
    public Label m_oZJ_RH { get; } = new() { Text = "直接融合" };

    public override BtnC? MainButton => IsGoodsOpen ? null : m_oRongHeC;

    /// <summary>The five labels by element.</summary>
    public OrderedDictionary<string, Label> m_oDicL { get; } = [];

    /// <summary>The goods are shown; otherwise the pool with its buttons.</summary>
    [ObservableProperty]
    public partial bool IsGoodsOpen { get; private set; }

    [ObservableProperty]
    public partial List<BagL_Click> ListBagC { get; private set; } = [];

    /// <summary>One tap melts a whole stack; stays as the player left it.</summary>
    public bool isHJ_RH => ManageSetting.GI().IsOn(Directly);
    public bool m_bIsShowBtns { get; private set; }
    public string m_oPopType { get; private set; } = AllGoods;

    /// <summary>The list shows its beginning again.</summary>
    public event Action? ScrollReset;

    public static LingChiUI? GI() => Session.Current.Stage.Find<LingChiUI>();

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>Sets the window up. Without its buttons it is only the list of goods.</summary>
    public void Init(bool isShowBtns)
    {
        m_bIsShowBtns = isShowBtns;
        m_oBackC.cb = Remove;
        m_oRongHeC.cb = RongHeInit;
        m_oGoodsBack.cb = RongHeClose;
        m_oShuoMingC.cb = ShuoMing;
        m_oZhiJieRH_C.cb = ZJ_RH;
        m_oResetC.cb = Reset;
        m_oZhiJieRH_C.IsShown = KV.isWS2Client;
        Label[] labels = [m_oJin, m_oMu, m_oShui, m_oHuo, m_oTu];
        foreach (var element in FiveElements.Each) m_oDicL[element.Name()] = labels[(int)element];
        ShowWay();
        FlushLQ();
        FlushPop();
        if (!isShowBtns) RongHe(true);
    }

    /// <summary>What is left of each element, and its average quality.</summary>
    public void FlushLQ()
    {
        foreach (var (element, label) in m_oDicL)
        {
            var pool = Player.m_oLC_D.getD(element);
            label.Text = $"{pool.sum}\n{pool.avg}";
        }
    }

    public void FlushPop()
    {
        m_oPop.Offer([AllGoods, .. m_oDicL.Keys.Select(element => element + Attribute)], m_oPopType);
        m_oPop.Changed = PopChange;
    }

    public void PopChange()
    {
        m_oPopType = m_oPop.Value ?? AllGoods;
        RongHe(true);
    }

    public void ShuoMing() => UIManage.GI().ShowExplain(null, null, "融合说明",
        "灵池需不停的投入物品才能生成灵气值，每个属性第一个数值为剩余总量，第二个为平均值。"
            + "不同物品蕴含灵气值不同，另主角的五行资质和炼金技能等级将影响生成灵气值的效率。"
            + "重置将会重置选定属性的灵气值，另丹药类物品无法再次融合。"
        + "\n\n平均值说的是浓淡：方子要的比它还浓，成功率就低，得投更好的东西把它提上来。淡的投多了，反而会冲淡。",
        "", null, null);

    /// <summary>Esc leaves the goods first.</summary>
    public override void Back()
    {
        if (IsGoodsOpen) RongHeClose();
        else Remove();
    }
}
