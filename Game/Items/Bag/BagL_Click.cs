namespace Varnok;

/// <summary>One cell of a bag. It is its own label: name, level and count.</summary>
public partial class BagL_Click : Label
{
    /// <summary>Ground of a cell whose item is worn.</summary>
    public const string WornColour = "646400";
    const string PlainColour = "535353";

    public BagL_Click() => Tapped = OnTap;

    public Sprite m_oBG { get; } = new();
    /// <summary>First character of the item's set (套装 TaoZhuang).</summary>
    public Label m_oTZ { get; } = new();

    public string m_sName { get; private set; } = "";
    /// <summary>Catalogue name; look-ups use it.</summary>
    public string m_sName2 { get; private set; } = "";
    public int m_uLV { get; private set; }
    /// <summary>The cell offers to melt (融合 RongHe) its item into the spirit pool.</summary>
    public bool isRH { get; private set; }
    /// <summary>Melts so many of a bag entry.</summary>
    public Action<string, int>? Melt { get; set; }
    /// <summary>Whose bag it is.</summary>
    public string TagName { get; private set; } = "";
    public GoodsInfoData m_oGID { get; private set; } = new();

    /// <summary>Set by the list's owner: hears a tap in place of the item popup.</summary>
    public Action<string, Label>? m_oCB { get; set; }

    public void SetCB(Action<string, Label>? cb) => m_oCB = cb;

    /// <summary>Fills the cell with an entry of a bag.</summary>
    public void setText(string s, string name, string name2, int lv, GoodsInfoData gi, string _name, bool _isRH,
        string? tz)
    {
        (isRH, m_oGID, m_sName, m_sName2, m_uLV, TagName) = (_isRH, gi, name, name2, lv, _name);
        var text = gi.getLQD() is { } recipe ? Describe(recipe.name, gi) : s;
        var colour = ManageExplains.GI().getExplainByName(name2)?.showColor;
        Text = string.IsNullOrEmpty(colour) ? text : $"[{colour}]{text}[-]";
        m_oTZ.Text = string.IsNullOrEmpty(tz) ? gi.getSubTZ() ?? "" : tz;
        m_oBG.Tint = ManagePerson.GI().m_oPlayerPD?.getPDEDByName(gi.Name ?? name2) != null ? WornColour : PlainColour;
    }

    /// <summary>青钢剑+2, and the count below.</summary>
    public static string Describe(string name, GoodsInfoData goods) =>
        $"{name}{(goods.lv >= 2 ? "+" + (goods.lv - 1) : "")}\nx{(long)goods.num}";

    /// <summary>
    /// A cell for an entry of the player's bag, shown to somebody else when <paramref name="owner"/> names him.
    /// </summary>
    public static BagL_Click Of(GoodsInfoData goods, Widget? list = null, bool isRH = false, string? owner = null)
    {
        var name = goods.GetN(goods.Name);
        var cell = new BagL_Click { Parent = list };
        cell.setText(Describe(ManageExplains.Called(name), goods), name, name, goods.lv, goods,
            owner ?? ManagePerson.GI().m_oPlayerPD.getName(), isRH, null);
        return cell;
    }
}
