using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// A workshop: what can be made there, sorted by kinds, and what the chosen thing needs, gives and risks. The world above
/// does the work itself.
/// </summary>
public abstract partial class CraftWin : TopWinBase, IShowsPerson
{
    protected CraftWin(string title, string act)
    {
        (m_oTitleL.Text, Act.Text) = (title, act);
        Own(BackButton, Act, Rules);
        BackButton.cb = Back;
        Act.cb = Make;
    }

    public Label m_oTitleL { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };
    public BtnC Act { get; } = new();
    /// <summary>Explains the craft.</summary>
    public Label Rules { get; } = new();

    /// <summary>The kinds; a button's name is its kind.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<BtnC> Tabs { get; private set; } = [];

    /// <summary>The kind that is shown.</summary>
    [ObservableProperty]
    public partial string m_sType { get; protected set; } = "";

    [ObservableProperty]
    public partial IReadOnlyList<CraftRow> listP { get; private set; } = [];

    /// <summary>What is chosen.</summary>
    [ObservableProperty]
    public partial CraftRow? Chosen { get; private set; }

    public Label m_oNameL { get; } = new();
    public Label m_oContentL { get; } = new();
    /// <summary>The realm it is for, and the skill that it asks for.</summary>
    public Label m_oJJ_L { get; } = new();
    /// <summary>What it gives.</summary>
    public Label m_oGongXiao_L { get; } = new();
    public ValueLabel m_oRateL { get; } = new("成功率");

    /// <summary>What it takes: the name, and how much there is of how much is needed.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<ValueLabel> Needs { get; private set; } = [];

    /// <summary>What the player brings: practice, gift, the day's time.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<ValueLabel> Gifts { get; private set; } = [];

    public override BtnC MainButton => Act;

    protected static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>What there is of a kind.</summary>
    protected abstract IEnumerable<CraftRow> RowsOf(string type);

    /// <summary>The chosen thing as it is now, while another kind is listed.</summary>
    protected abstract CraftRow Renew(CraftRow chosen);

    /// <summary>Tells about the chosen thing what only this craft knows.</summary>
    protected abstract void Describe(explainsData item);

    /// <summary>Asks for the work.</summary>
    protected abstract void Make();

    protected void SetTabs(IEnumerable<string> types)
    {
        Tabs = [.. types.Select(type => new BtnC { Name = type, Text = type, Window = this, cb = () => SetUIType(type) })];
        if (Tabs.Count < 2) Tabs = [];
    }

    /// <summary>Turns to another kind, and to the first thing of it.</summary>
    public virtual void SetUIType(string type)
    {
        m_sType = type;
        var rows = RowsOf(type).ToList();
        if (rows.Count > 0 && !rows.Exists(row => row.m_sName == Chosen?.m_sName)) Chosen = null;
        Flush();
    }

    public virtual void Select(CraftRow row)
    {
        Chosen = row;
        FlushUI();
    }

    /// <summary>Lists the kind anew and finds the chosen thing in it again.</summary>
    public void Flush()
    {
        listP = [.. RowsOf(m_sType)];
        foreach (var row in listP) (row.Window, row.cb) = (this, () => Select(row));
        if (Chosen is { } chosen) Chosen = listP.FirstOrDefault(row => row.m_sName == chosen.m_sName) ?? Renew(chosen);
        else if (listP.Count > 0) Chosen = listP[0];
        FlushUI();
    }

    protected void FlushUI()
    {
        if (Chosen is not { Item: var item } chosen) return;
        (m_oNameL.Text, m_oContentL.Text) = (chosen.lv > 1 ? $"{item.name}+{chosen.lv - 1}" : item.name, item.explain);
        (bool isTooEarly, bool isTooHard) = (IsTooEarly(item), IsTooHard(item));
        m_oJJ_L.Text = Marked(XiuLianJingJie.GI().NeededFor(item.JJ), isTooEarly)
            + (string.IsNullOrEmpty(item.skill_k) || item.skill_v == 0 ? "" : "　" + Marked($"{item.skill_k}等级x{item.skill_v}", isTooHard));
        m_oRateL.IsShown = chosen.Rate >= 0;
        ShowRate(Math.Max(0, chosen.Rate));
        Describe(item);
        Act.IsOutOfReach |= isTooEarly || isTooHard || NeedsRoom && CarriesTooMuch;

        static string Marked(string asked, bool isMissing) => isMissing ? $"[FF0000]{asked}[-]" : asked;
    }

    /// <summary>It can only be made in a realm that the player hasn't come to yet.</summary>
    protected virtual bool IsTooEarly(explainsData item) => false;

    /// <summary>It asks for more of a skill than the player has learned in his sect.</summary>
    protected virtual bool IsTooHard(explainsData item) => Player.getZM_SK_LV(item.skill_k ?? "") < item.skill_v;

    /// <summary>Something new comes of it.</summary>
    protected virtual bool NeedsRoom => true;

    static bool CarriesTooMuch => Player.IsBagFull && !KV.GI().isTest;

    protected void ShowNeeds(List<string>? names, List<double>? amounts, double times = 1)
    {
        Act.IsOutOfReach = false;
        Needs =
        [
            .. (names ?? []).Zip(amounts ?? [], (name, amount) =>
            {
                var (held, needed) = (Player.getGoodsNum(name), amount * times);
                Act.IsOutOfReach |= held < needed;
                var row = new ValueLabel(name) { Window = this };
                (row.V.Text, row.V.Colour) = ($"{G_Fun.Told(held)}/{G_Fun.Told(needed)}", held < needed ? "FF0000" : "");
                if (ManageExplains.GI().getExplainByName(name) is { } material)
                    row.Tapped = () => UIManage.GI().ShowExplain(row, material.Called, $"{material.explain}\n{TownWords.GI().WhereToFind(name)}".TrimEnd(), material.type);
                return row;
            }),
        ];
    }

    /// <summary>Whoever has none of a thing reads where there are some. Only the world above has shops for it.</summary>
    protected void TellWhereToFind(string? thing, string? called = null)
    {
        if (KV.isAbove && thing != null && Player.getGoodNum(thing) < 1 && TownWords.GI().WhereToFind(thing) is { Length: > 0 } place)
            m_oContentL.Text += $"{called ?? thing}：{place}";
    }

    protected void ShowRate(int rate)
    {
        m_oRateL.SetPercent(rate);
        m_oRateL.V.Text += "%";
    }

    /// <summary>What the player brings, and the point that each try takes from his day.</summary>
    protected void ShowGiftsAndEffort(params ReadOnlySpan<(string Name, double Value)> gifts)
    {
        ShowGifts([.. gifts, ("行动力", Player.m_uXingDongLi)]);
        bool isTired = Player.m_uXingDongLi < 1;
        (Gifts[^1].V.Text, Gifts[^1].V.Colour) = (Gifts[^1].V.Text + "/1", isTired ? "FF0000" : "");
        Act.IsOutOfReach |= isTired;
    }

    protected void ShowGifts(params ReadOnlySpan<(string Name, double Value)> gifts)
    {
        List<ValueLabel> rows = [];
        foreach (var (name, value) in gifts)
        {
            var row = new ValueLabel(name);
            row.V.Text = G_Fun.Told(value);
            rows.Add(row);
        }
        Gifts = rows;
    }

    /// <summary>Whoever carries too much can't take what he makes.</summary>
    protected static bool IsBagFull()
    {
        if (!CarriesTooMuch) return false;
        UIManage.GI().Refuse("背包已超出上限");
        UIManage.GI().ShowCenterText($"可在{(KV.isAbove && !ManageSave.IsAncestor ? "青龙阁" : "三界商人处")}出售多余物品");
        return true;
    }

    /// <summary>How likely somebody makes it: practice measured by what the recipe asks, times the gift.</summary>
    public static int getLD_Rate(float practice, float needed, int aptitude) =>
        needed == 0 ? 100 : Math.Max(1, (int)(practice / needed * 100 * aptitude / 60));
}
