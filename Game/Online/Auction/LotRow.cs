namespace Varnok;

/// <summary>A lot in a list: what it is, what it gives, and what somebody bids for it.</summary>
public abstract class LotRow : Widget
{
    protected LotRow(Window page, PaiMaiMsgC lot)
    {
        (Window, _gid) = (page, Piece(lot.pm_c));
        Item = _gid.toED(_gid.Name);
        (m_oNameC.Parent, m_oDetailC.Parent) = (this, this);
        bool isOfSet = !string.IsNullOrEmpty(_gid.TZ_N);
        string name = (isOfSet ? Item?.name : Item?.getPM_Name()) + (Item?.type == "丹药" ? _gid.getLV_S() : "");
        m_oNameC.Text = string.IsNullOrEmpty(Item?.showColor) ? name : $"[{Item.showColor}]{name}[-]";
        m_oTypeL.Text = isOfSet ? _gid.getSubTZ()! : Item?.getPM_Type() ?? "";
        (m_oLS.Text, m_oDetailC.Text) = ($"{lot.pm_c.max_m}", "详情");
        m_oDetailC.cb = () => PM_Ma.WS_FreePM_GID_BuyOneRC(lot.pm_id, page);
    }

    public GoodsInfoData _gid { get; }

    /// <summary>What it is; null for something that this game doesn't know.</summary>
    public explainsData? Item { get; }

    /// <summary>Its name; a tap tells more about it.</summary>
    public BtnC m_oNameC { get; } = new();
    /// <summary>One character for its kind or its set.</summary>
    public Label m_oTypeL { get; } = new();
    /// <summary>The price.</summary>
    public Label m_oLS { get; } = new();
    /// <summary>What it gives to whoever has it.</summary>
    public Label m_oAdd1 { get; } = new();
    public BtnC m_oDetailC { get; } = new();

    /// <summary>Stands in place of the time that is left.</summary>
    protected const string Stopped = "[FF0000]已停止[-]";

    protected string Bonus => Item == null ? "" : _gid.getAddKeyV_S(Item.name, lineNum: 1) ?? "";

    /// <summary>
    /// The goods of a lot. A forged piece is known to the catalogue from now on, as in one's own bag.
    /// </summary>
    internal static GoodsInfoData Piece(PaiMaiC lot)
    {
        if (lot.gid.IsForged) ManageExplains.GI().addExp4LianQi(lot.gid);
        lot.gid.Name = lot.name;
        return lot.gid;
    }
}

/// <summary>What is on sale by that name: its picture, and a word about it.</summary>
public sealed class LotHead : Widget
{
    /// <summary>Catalogue name of what it tells about; empty for nothing.</summary>
    public Label m_oZB_S { get; } = new();
    public Label m_oGidName { get; } = new();
    public Label m_oExplain { get; } = new();

    public void ClickName(string n)
    {
        var item = ManageExplains.GI().getExplainByName(n);
        (m_oZB_S.Text, m_oGidName.Text, m_oExplain.Text) = (n, item?.getPM_Name() ?? "", item?.explain ?? "");
    }
}
