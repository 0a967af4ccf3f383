/*
 * The workshop for pills, listed by the kind that was last open. SetUIType stores each kind it
 * turns to, and init reads it back. CraftWin keeps the choice and the list; this class supplies
 * rows with their chance, the needs and the request to brew.
 */
namespace Varnok;

/// <summary>Brewing pills (炼丹 LianDan).</summary>
public sealed class LianDanUI : CraftWin
{
    const string LastType = "丹药类型", First = "洗髓丹", Recipe = "丹方";

    public LianDanUI() : base("炼丹", "开始炼丹")
    {
        Rules.Text = "炼丹规则";
        UIManage.ExplainsWord(Rules, "炼丹规则");
        SetTabs(["炼体", "修真", "渡劫", "特殊"]);
    }

    public static LianDanUI? GI() => Session.Current.Stage.Find<LianDanUI>();

    public void init()
    {
        if (ManageExplains.GI().getExplainByName(First) is { } pill) Select(RowOf(pill)); // stays where his kind is listed
        SetUIType(ManageSetting.GI().GetString(LastType) is { Length: > 0 } last ? last : "炼体");
    }

    public override void SetUIType(string type)
    {
        ManageSetting.GI().SetString(LastType, type);
        base.SetUIType(type);
    }

    protected override IEnumerable<CraftRow> RowsOf(string type) =>
        (ManageExplains.GI().getYaoTypeList(type) ?? []).Select(RowOf);

    /// <summary>
    /// Built anew from the same pill, so the chance follows the player's present practice.
    /// </summary>
    protected override CraftRow Renew(CraftRow chosen) => RowOf(chosen.Item);

    static CraftRow RowOf(explainsData pill)
    {
        var effect = pill.AddKey ?? "";
        // Practice 50 where 100 is asked, with a gift of 90, gives 50 * 90 / 60 = 75 percent.
        return new(pill.name, pill, getLD_Rate(Player.m_oLS.ld_sld, pill.ShuLian, Player.m_oLS.ld_zz))
        {
            m_oTypeL = effect.Contains("炼体速度") ? "体" : effect.Contains("修真速度") ? "道" : effect.Contains("难度") ? "劫" : "特",
        };
    }

    protected override bool IsTooEarly(explainsData item) => Player.m_uJJ_Idx < item.JJ;

    protected override void Describe(explainsData item)
    {
        m_oGongXiao_L.Text = item.getAddKV(1)?.Replace("速度", "") ?? "";
        // Comes before ShowGiftsAndEffort, because it clears the button's block and would
        // otherwise undo the one for missing action points.
        ShowNeeds(item.MatK, item.MatV);
        TellWhereToFind(item.MatK?.Find(need => need.EndsWith(Recipe, StringComparison.Ordinal)), Recipe);
        ShowGiftsAndEffort(("熟练度", Player.m_oLS.ld_sld), ("炼丹资质", Player.m_oLS.ld_zz));
    }

    protected override void Make()
    {
        if (Chosen is not { } pill || IsBagFull()) return;
        CraftMessages.Brew.Ask(new() { n = pill.m_sName }, _ => Flush(), _ => Flush());
    }
}
