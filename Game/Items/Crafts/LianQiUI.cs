/*
 * Runs one bench in two modes, fixed by the craft given to the constructor: gear tabs with
 * drawings and talismans, or a single list of dishes. init has to follow construction and picks
 * the first list; RowsOf fills it, Describe tells what the chosen row needs and whether it can be
 * made, and Make sends the request. The talisman list borrows the same rows: LQF switches m_sType
 * to Forging, a tap then goes through Offer to SelLQF, and Back restores the tab kept in
 * type4Back.
 */
namespace Varnok;

/// <summary>Forging gear (炼器 LianQi), and cooking (烹饪): the same bench.</summary>
public sealed class LianQiUI : CraftWin
{
    public const string Forging = "炼器", Cooking = "烹饪";
    internal const string Talisman = "炼器符";
    const string Food = "食物", First = "青钢剑", Drawing = "图纸", NoTalisman = "无炼器符";

    /// <summary>
    /// Tab to return to from the talisman list. LQF fills it on the way in, so it has a meaning
    /// only while m_sType is Forging.
    /// </summary>
    string type4Back = "";

    public LianQiUI(string craft) : base(craft, "开始" + craft)
    {
        m_sWinType = craft;
        Own(m_oLQF, m_oLQF_L);
        m_oLQF.cb = LQF;
        m_oLQF_L.Tapped = PutBack;
    }

    /// <summary>炼器 or 烹饪.</summary>
    public string m_sWinType { get; }

    /// <summary>Lists the talismans of the bag: with one, nobody needs to know how to forge.</summary>
    public BtnC m_oLQF { get; } = new() { Text = Talisman };

    /// <summary>The chosen one. A tap puts it back.</summary>
    public Label m_oLQF_L { get; } = new() { Text = NoTalisman };

    /// <summary>Its bag key.</summary>
    public string? m_lqf_gid_n { get; private set; }

    bool IsCooking => m_sWinType == Cooking;

    bool HasTalisman => RowsOf(Forging).Any();

    public static LianQiUI? GI() => Session.Current.Stage.Find<LianQiUI>();

    public void init()
    {
        m_oLQF.IsShown = m_oLQF_L.IsShown = Rules.IsShown = !IsCooking;
        if (IsCooking)
        {
            SetUIType(Food);
            return;
        }
        Rules.Text = "炼器规则";
        UIManage.ExplainsWord(Rules, "炼器规则");
        SetTabs(ManageExplains.GearTypes);
        if (LianQi_Ma.GI().getDByName(First) is { } sword) Select(RowOf(sword.name));
        SetUIType(ManageExplains.GearTypes[0]);
    }

    /// <summary>
    /// Forging is no gear type here but the list of talismans, whose rows carry the bag key as
    /// m_sName; the other rows carry a dish or recipe name. Select relies on this when it hands the
    /// name to SelLQF.
    /// </summary>
    protected override IEnumerable<CraftRow> RowsOf(string type) => type switch
    {
        Food => ManageExplains.GI().getShiWuList().Select(food => new CraftRow(food.name, food)),
        Forging => Player.m_dicGoodsNum.Where(entry => entry.Value.gi_type == Talisman).Select(entry => new CraftRow(entry.Key, entry.Value.toED(entry.Key)!)),
        _ => LianQi_Ma.GI().getD().Values.Where(recipe => recipe.type == type).Select(recipe => RowOf(recipe.name)),
    };

    /// <summary>
    /// A forging row holds a drawing count and a rate worked out when it was built, so it is
    /// rebuilt from its name; a dish row holds neither.
    /// </summary>
    protected override CraftRow Renew(CraftRow chosen) => IsCooking ? chosen : RowOf(chosen.m_sName);

    static CraftRow RowOf(string recipe)
    {
        var item = ManageExplains.GI().getExplainByName(recipe)!;
        var drawings = Player.getGoodNum(recipe + Drawing);
        return new(recipe, item, getLD_Rate(Player.m_oLS.lq_sld, item.ShuLian, Player.m_oLS.lq_zz)) { m_oTypeL = drawings > 0 ? $"{(int)drawings}" : "" };
    }

    protected override void Describe(explainsData item)
    {
        if (IsCooking)
        {
            ShowNeeds(item.MatK, item.MatV);
            m_oGongXiao_L.Text = item.getAddKV(1) ?? "";
            TellWhereToFind(item.MatK?[0]);
            ShowGifts(("今天做了", DoneToday.GI().Of(DoneToday.Dishes)));
            Gifts[^1].V.Text += $"/{DoneToday.MostDishes}";
            Act.IsOutOfReach |= DoneToday.GI().IsOver(DoneToday.Dishes);
            return;
        }
        if (IsSure(item)) ShowRate(100);
        TellWhereToFind(item.name + Drawing, Drawing);
        // The drawing goes in as one more material with amount 1, added to both lists so that
        // names and amounts stay paired: two materials give three entries.
        ShowNeeds([.. item.MatK ?? [], item.name + Drawing], [.. item.MatV ?? [], 1]);
        // Shows the bottom of each range, so "10~30" reads +10. A reason why the item is too early
        // takes the place of the gain.
        if (LianQi_Ma.GI().getDByName(item.name) is { } recipe)
            m_oGongXiao_L.Text = string.Join('\n', (recipe.AddK ?? []).Zip(recipe.AddMMD, (key, range) => $"{key}+{range.min}"))
                + '\n' + (item.WhyTooEarly(Player) ?? (Calculate.GainFrom(recipe, Player) is > 0 and var gain ? $"战斗力+{gain}" : "不比身上的强"));
        ShowGiftsAndEffort(("熟练度", Player.m_oLS.lq_sld), ("炼器资质", Player.m_oLS.lq_zz));
        m_oLQF.IsOutOfReach = !HasTalisman;
        // A talisman below the item's lqf_lv blocks making instead of being ignored: JJ_Idx 2
        // against 3 turns the label red, 3 against 3 passes.
        bool isTooWeak = m_lqf_gid_n != null && !IsSure(item);
        m_oLQF_L.Colour = isTooWeak ? "FF0000" : "";
        Act.IsOutOfReach |= isTooWeak;
    }

    /// <summary>One dish more, or a new day.</summary>
    public override void HearOfToday() => FlushUI();

    /// <summary>A talisman of its grade, or of a better one, never fails.</summary>
    bool IsSure(explainsData item) => m_lqf_gid_n is { } key && Player.m_dicGoodsNum.GetValueOrDefault(key)?.toED(key) is { } talisman
        && talisman.JJ_Idx >= item.lqf_lv;

    protected override bool IsTooHard(explainsData item) => !IsSure(item) && base.IsTooHard(item);

    /// <summary>The talismans take the place of the recipes, until one is chosen or the player goes back.</summary>
    void LQF()
    {
        // The same button leads in and out. Going on from here would store Forging in type4Back,
        // and Back would lead into the same list again.
        if (m_sType == Forging) { Back(); return; }
        if (!HasTalisman)
        {
            UIManage.GI().Refuse($"你身上没有炼器符。炼器学到{CraftMessages.LevelsForGrade}级，能在{(ManageSave.IsAncestor ? "" : "上界")}铁三娘那儿自己画。");
            return;
        }
        type4Back = m_sType;
        m_sType = Forging;
        Flush();
    }

    /// <summary>What a tap on a row does while the talismans are listed.</summary>
    public override void Select(CraftRow row)
    {
        if (m_sType != Forging) base.Select(row);
        else Offer(row, row.m_sName, SWBPOneClickType.使用, () => SelLQF(row.m_sName));
    }

    void PutBack()
    {
        if (m_lqf_gid_n is { } chosen) Offer(m_oLQF_L, chosen, SWBPOneClickType.放回, () => SelLQF(null));
    }

    static void Offer(Widget at, string talisman, SWBPOneClickType action, Action act)
    {
        if (!Player.m_dicGoodsNum.TryGetValue(talisman, out var goods)) return;
        // The popup finds its text with toED(goods.Name), so the entry must know its bag key
        // before it is shown.
        goods.Name = talisman;
        GoodsInfoData.ClickShow(at, goods, Player, [action], (_, popup) =>
        {
            act();
            popup.Close();
        });
    }

    public void SelLQF(string? key)
    {
        m_lqf_gid_n = key;
        m_oLQF_L.Text = key != null && Player.m_dicGoodsNum.TryGetValue(key, out var goods)
            ? goods.toED(key)!.name
            : NoTalisman;
        if (m_sType == Forging) Back();
        else FlushUI();
    }

    public override void Back()
    {
        if (m_sType == Forging) SetUIType(type4Back);
        else base.Back();
    }

    protected override void Make()
    {
        if (Chosen is not { } thing || IsBagFull()) return;
        CraftMessages.Forge.Ask(new() { n = thing.m_sName, type = m_sWinType, lqf_n = m_lqf_gid_n }, _ =>
        {
            // Cleared so that the next request doesn't name this talisman again; the other
            // callback keeps the choice.
            SelLQF(null);
            Flush();
        }, _ => Flush());
    }
}
