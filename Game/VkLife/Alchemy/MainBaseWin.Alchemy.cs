using System.Globalization;

namespace Varnok;

/// <summary>Alchemy (炼金): from the kinds of things that can be made, over their recipes, to the request.</summary>
public sealed partial class MainBaseWin
{
    const string SortSetting = "炼金排序", ByModel = "默认排序", ByRate = "成功率排序";

    static readonly string[] AlchemyTypes = [.. ManageExplains.GearTypes, .. ManageExplains.ArtTypes, "丹药"];

    /// <summary>The kinds, with the number of their recipes.</summary>
    public void Varnok(string s) => UIManage.GI().ShowSimpleWin(new SimpleSelWinD
    {
        title = s,
        colName = ["名称", "总量"],
        sel_listD = [.. AlchemyTypes.Select(type => new List<string> { type, $"{VK_Gen.GI().getListD(type)?.Count ?? 0}" })],
        ClickText = "选择",
        ClickCB = VarnokTypeCB,
    }, this);

    /// <summary>The recipes of one kind, in the order that the player chose last.</summary>
    public void VarnokTypeCB(string s)
    {
        var isSort = ManageSetting.GI().GetString(SortSetting) == ByRate;
        var recipes = getVk_List(isSort, s);
        UIManage.GI().ShowSimpleWin(new SimpleSelWinD
        {
            title = s,
            colName = ["!名称", "所需灵气/成功率"],
            sel_listD = getVK_List(recipes),
            chances = recipes.ConvertAll(recipe => recipe.lz_rate),
            ClickText = "选择",
            ClickCB = VarnokOneCB,
            ColCB = VarnokOneNameCB,
            m_oPopList = [ByModel, ByRate],
            popCB = VK_PopCB,
            popText = isSort ? ByRate : ByModel,
        }, SimpleSelWin.getTop());
    }

    /// <summary>Another order was chosen.</summary>
    public void VK_PopCB(string n)
    {
        if (SimpleSelWin.getTop() is not { } list) return;
        var recipes = getVk_List(n != ByModel, list.m_oWinD.title);
        list.FlushList(getVK_List(recipes), VarnokOneNameCB, null, recipes.ConvertAll(recipe => recipe.lz_rate));
        ManageSetting.GI().SetString(SortSetting, n);
    }

    /// <summary>Copies of a kind's entries with their chance in percent.</summary>
    public List<VK_GenOneD> getVk_List(bool isSort, string s)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        List<VK_GenOneD> recipes = (VK_Gen.GI().getListD(s) ?? []).ConvertAll(entry =>
        {
            var copy = entry.Clone();
            copy.lz_rate = Percent(VK_Gen.GI().getRate(copy.name, player));
            return copy;
        });
        return isSort ? [.. recipes.Order(Comparer<VK_GenOneD>.Create(VK_Sort))] : recipes;
    }

    public List<List<string>> getVK_List(List<VK_GenOneD> list) =>
        list.ConvertAll(recipe => new List<string> { recipe.name, CostAndRate(recipe, recipe.lz_rate) });

    /// <summary>The surest first, then the highest realm.</summary>
    public int VK_Sort(VK_GenOneD o1, VK_GenOneD o2) =>
        o2.lz_rate.CompareTo(o1.lz_rate) is not 0 and var byRate ? byRate : RealmOf(o2).CompareTo(RealmOf(o1));

    /// <summary>Explains a recipe beside its name.</summary>
    public void VarnokOneNameCB(string n, Label l)
    {
        var item = ManageExplains.GI().getExplainByName(n)!;
        var cost = VK_Gen.GI().getD4Name(n)?.getShowCostString(false, false);
        UIManage.GI().ShowExplain(l, null, n, item.explain, item.type, null, UI_Fun.Lines(BonusOf(item), cost, PractisedArt(item.type)),
            BagL_Click.GF(item, isOnlyJJ: false), null, false, getE_Setting());
    }

    /// <summary>What it will do for whoever takes or wears it.</summary>
    static string? BonusOf(explainsData item) => LianQi_Ma.GI().getDByName(item.name) is { AddK: { } keys } recipe
        ? string.Join('\n', keys.Zip(recipe.AddMMD, (key, range) => $"{key}:{range.min}~{range.max}"))
        : item.getAddKV(1);

    /// <summary>Against which thunder a pill helps: the last sentence about it says so.</summary>
    static string HelpsAgainst(explainsData item) =>
        item.AddKey?.Contains("难度", StringComparison.Ordinal) == true && item.explain?.Split('。') is [.., var when, ""] ? $"，{when}" : "";

    /// <summary>The card of a recipe: what each element must give, and does.</summary>
    public void VarnokOneCB(string s)
    {
        var pools = ManagePerson.GI().m_oPlayerPD.m_oLC_D;
        var needed = VK_Gen.GI().getD4Name(s)!.getCostDic(false);
        var lines = needed.Select(cost =>
        {
            var pool = pools.getD(cost.Key.Name());
            var rate = Math.Clamp((float)pool.getEffectNum() / cost.Value * 100, 0, 100);
            var shown = string.Create(CultureInfo.InvariantCulture, $"{rate:N1}%");
            return $"\n{cost.Key} {cost.Value}/{pool.avg}/{pool.sum}/{(rate < 100 ? $"[FF0000FF]{shown}[-]" : shown)}";
        });
        var item = ManageExplains.GI().getExplainByName(s)!;
        var use = BonusOf(item) is { Length: > 0 } bonus ? bonus.Replace("。\n", "。").Replace('\n', '，').Replace(' ', '，') + HelpsAgainst(item) + "\n\n" : "";
        if (item.type == "丹药") use = use.TrimEnd() + "\n一炉至少出三颗。\n\n"; // or he would think that one fire is one pill
        if (PawnPrice(s) is { Length: > 0 } price) use = use.TrimEnd() + $"\n{price}\n\n";
        var card = new CharacterOne_D { name = "炼金", explain = $"{use}炼制【{s}】所需灵气：\n\n五行/需要/平均/总量/成功率{string.Concat(lines)}{new PoolAdvice(getPD(), needed).Words}" };
        if (VK_Gen.GI().getRate(s, ManagePerson.GI().m_oPlayerPD) < WorthAFire) card.mainAnswer = 1; // first to the pool
        CharacterManage.GI().ShowCharacterWin(card, _cbd: s);
    }

    /// <summary>Who brews to sell reads first what it fetches; pills aren't taken.</summary>
    static string PawnPrice(string item) =>
        !DianDangPuUI.Takes(ManageExplains.GI().getExplainByName(item)?.type ?? "") ? "" : $"典当铺收价：{VK_Gen.GI().getSellLS(item)}灵石";

    /// <summary>Asks how many to make, and makes them one after another.</summary>
    public void WS_VK_GenFun(string s)
    {
        void Refine() => AlchemyMessages.Refine.Ask(new() { n = s }, WS_VK_Gen, WS_VK_Gen);
        if (WhyNoFire(s) != null)
        {
            Refine(); // he is told so, and not asked how often
            return;
        }
        var most = MostRefinements(s);
        var isPill = ManageExplains.GI().getExplainByName(s)?.type == "丹药";
        UIManage.GI().AskHowMany($"你正在准备炼制【{s}】，灵池中最多可以炼制{most}次，请选择要炼制的数量。{(isPill ? "一炉丹药至少出三颗。" : "")}", most, count =>
        {
            for (; count > 0; count--) Refine();
        }, unit: "炉");
    }

    /// <summary>What the pool lacks for a recipe that can't succeed at all, in a word or two; null while it can.</summary>
    internal static string? WhyNoFire(string recipe) => VK_Gen.GI().getRate(recipe, ManagePerson.GI().m_oPlayerPD) > 0 ? null
        : VK_Gen.GI().getD4Name(recipe) is { } entry && VK_Gen.GI().Missing(entry, ManagePerson.GI().m_oPlayerPD) is { Length: > 0 } missing ? $"缺{missing}" : "灵气太薄";

    /// <summary>The answer to one refinement: keeps what was spent and made.</summary>
    public void WS_VK_Gen(WS_VK_GenRC reply)
    {
        if (!reply.isSuc && reply.tips != RefiningNews.Failed) return;
        Manage.GI().playerMusic(reply.isSuc ? "成功" : "失败");
        if (reply.isSuc) RememberBrew(reply.n!);
        Save(true);
    }

    /// <summary>
    /// How often the pool can pay for a recipe, 1 to 99; elements that it lacks altogether do not count.
    /// </summary>
    public static int MostRefinements(string recipe)
    {
        var pools = ManagePerson.GI().m_oPlayerPD.m_oLC_D.m_oDic;
        var most = int.MaxValue;
        foreach (var (element, cost) in VK_Gen.GI().getD4Name(recipe)!.getCostDic(false))
            if (pools.TryGetValue(element.Name(), out var pool)) most = Math.Min(most, pool.sum / cost);
        return most == int.MaxValue ? 1 : Math.Clamp(most, 1, 99);
    }

    /// <summary>Tells the chances of the open list anew.</summary>
    internal static void FlushRates()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        foreach (var row in SimpleSelWin.getTop()?.listGo ?? [])
            if (VK_Gen.GI().getGenDic().TryGetValue(row.getN(), out var recipe) && Percent(VK_Gen.GI().getRate(recipe.name, player)) is var rate)
                row.setShow1(CostAndRate(recipe, rate), rate);
    }

    /// <summary>Per thousand: what fails more often than not is nobody's first thought.</summary>
    const int WorthAFire = 500;

    static float Percent(int perMille) => perMille / 1000f * 100;

    /// <summary>What a recipe takes, and its chance, or the elements that the pool lacks altogether.</summary>
    static string CostAndRate(VK_GenOneD recipe, float rate) =>
        VK_Gen.GI().Missing(recipe, ManagePerson.GI().m_oPlayerPD) is { Length: > 0 } missing
            ? $"{recipe.getSum()}/缺{missing}"
            : string.Create(CultureInfo.InvariantCulture, $"{recipe.getSum()}/{rate:N1}%");

    static int RealmOf(VK_GenOneD recipe) => ManageExplains.GI().getExplainByName(recipe.name)!.JJ_Idx;
}
