/*
 * Keeps named samples, each an action that brings one window or scene onto the current stage. The
 * tables are spread over the parts of this class, and All joins them; Open finds a name there and
 * runs its action, while MustKnow only checks that the name exists. The table here holds windows
 * that are opened directly with made-up content, with Card and SmallList for those that need more
 * building.
 */
namespace Varnok.Desktop;

/// <summary>
/// Windows with sample content, longest names and largest numbers included: the quickest way to see one while drawing
/// it.
/// </summary>
static partial class Samples
{
    /// <summary>
    /// The samples repeat this up to eight times to overfill a window, so a change here changes
    /// them all. It also carries colour marks, so that their handling is seen within long text.
    /// </summary>
    const string Long =
        "月色满山，[FFEB04]欧阳晚晴[-]立在丹房外，袖口还沾着药香。“[00FFFF]寒潭灵草[-]今夜开花，我一人守不住。你若同去，采得的归你一半。”她把灯往你这边挪了挪，自己站进风里。";

    /// <summary>
    /// In SimpleSelWin the chance is worked out twice, once as text in the row and once as a number
    /// in chances, and the two must stay in step. Row 0 reads 48/100.0%, row 13 has 5.1 left, and
    /// from row 14 on, where 100 - 102.2 would be negative, Max keeps it at 0.
    /// </summary>
    static readonly Dictionary<string, Action> Single = new()
    {
        ["ConfirmWin"] = () => UIManage.GI().AskForNumber("你正在准备炼制【[EF00A1]造化丹[-]】，\n灵池中最多可以炼制九十九次。", 99, _ => { }),
        ["ConfirmWinLong"] = () => UIManage.GI().ShowConfirmWin(string.Concat(Enumerable.Repeat(Long, 6)), null, OnlyOk: true),
        ["CenterText"] = () => { foreach (var text in new[] { "你获得了[1CBC00]二阶灵草[-]三株", "灵石不足", Long }) UIManage.GI().ShowCenterText(text); },
        ["InfoWinMa"] = () => UIManage.GI().showInfoWin(null, "一百年怎么过", string.Concat(Enumerable.Repeat(Long + "\n\n", 8))),
        ["UpdateWin"] = () => UIManage.GI().ShowUpdate(null, "入门教程"),
        ["ContinuePlot"] = () => UIManage.GI().ShowContinueWin(Long + "\n\n" + Long, null, isSkip: true),
        ["SimpleSelWin"] = () => UIManage.GI().ShowSimpleWin(new SimpleSelWinD
        {
            title = "丹药",
            colName = ["名称", "所需灵气/成功率"],
            ClickText = "选择",
            m_oPopList = ["成功率排序", "品阶排序"],
            popText = "成功率排序",
            sel_listD = [.. ManageExplains.GI().getTypeList("丹药").Take(500)
                .Select((good, i) => new List<string> { good.name, $"{48 * (i + 1)}/{Math.Max(0, 100 - i * 7.3):0.0}%" })],
            chances = [.. Enumerable.Range(0, 500).Select(i => Math.Max(0, 100 - i * 7.3f))],
        }, null),
        ["StartMenu"] = () => Session.Current.Stage.Add(new StartMenu(_ => true)),
        ["StartMenuStory"] = () => Session.Current.Stage.Add(new StartMenu(world => world == World.Story)),
        ["MiniWin"] = SmallList,
        ["Chapter"] = () => UIManage.GI().ShowSecondStartWin(),
        ["ChapterRead"] = () => { UIManage.GI().ShowThirdEndWin(); for (int i = 0; i < 2400; i++) Session.Current.Stage.Step(); },
        ["GameEndWin"] = () => UIManage.GI().ShowGameEndWin(false, "第三章结束"),
        ["SimpleSelWinEmpty"] = () => UIManage.GI().ShowSimpleWin(new SimpleSelWinD { title = "故人", colName = ["姓名", "关系"] }, null),
        ["WinClickShowSet"] = () => UIManage.GI().ShowExplain(MainBaseWin.GI()?.m_oLS, [SWBPOneClickType.装备], "青钢剑", "磨过，没磨完。", "武器", null, "物伤:+12", "",
            TaoZhuang_Ma.GI().getTZShowD("吵架")),
        ["WinClickShow"] = () => UIManage.GI().ShowExplain(MainBaseWin.GI()?.m_oLS, "灵草", "生于寒潭石隙，根须带霜。", "植物", "木灵气[00C3C3]20[-]，水灵气[00C3C3]20[-]"),
        ["CharacterWin"] = () => Card(Long, 3, 3, "女04"),
        ["CharacterWinPlain"] = () => Card(Long, 1, 0, null),
        ["CharacterWinFull"] = () => Card(string.Concat(Enumerable.Repeat(Long, 5)), 10, 4, "男老05"),
    };

    static void SmallList()
    {
        var list = new MiniWin();
        list.m_oTitleL.Text = "请选择存档";
        // Each row is given its own index, which is the count before it is added: 0, 1 and 2.
        foreach (var save in new[] { "自动存档", "第一章结束", "第二章结束" }) list.listP.Add(new(list, save, list.listP.Count));
        Session.Current.Stage.Add(list);
    }

    /// <summary>
    /// A property and not a field: C# leaves open in which order the static fields of different
    /// parts are set, so a field might catch tables that are still null. The order also counts, as
    /// Find takes the first table that has a name.
    /// </summary>
    static Dictionary<string, Action>[] All =>
        [Year, Single, Self, Maps, Story, Society, Above, Auction, Contests, Fights];

    /// <summary>Those that need no life before them.</summary>
    public static IEnumerable<string> Windows => Single.Keys.Concat(Self.Keys).Concat(Maps.Keys);

    public static IEnumerable<string> Names => All.SelectMany(samples => samples.Keys);

    public static void Open(string name)
    {
        // For the name in prepared that OnMaps also knows, only its Window step is run; any other
        // name runs its whole action.
        if (name == prepared && OnMaps.TryGetValue(name, out var sample)) sample.Window();
        else Find(name)();
        // Cleared after any opening, so that the same name opened again runs in full.
        prepared = null;
    }

    /// <summary>Ends the start when nothing has this name, and tells which names there are.</summary>
    public static void MustKnow(string name) => Find(name);

    /// <summary>
    /// Without a matching table Array.Find gives null, the index is skipped and the exception is
    /// thrown. Its text lists the known names.
    /// </summary>
    static Action Find(string name) => Array.Find(All, samples => samples.ContainsKey(name))?[name]
        ?? throw new FormatException($"There is no sample called {name}. Known are: {string.Join(", ", Names)}.");

    /// <summary>
    /// Take cuts the fixed lists, so at most ten answers and four bars appear; larger numbers
    /// change nothing, and zero bars leaves the sliders empty. The portrait may be null.
    /// </summary>
    static void Card(string text, int answers, int bars, string? portrait)
    {
        var card = new CharacterOne_D { name = "欧阳晚晴", explain = text };
        // All answers share one callback, which only starts to take the card away, whichever is
        // chosen.
        card.AddMCA([.. new[] { "同去寒潭", "赠她丹药", "婉言谢绝", "数灵石", "绕远路", "问她冷不冷", "把灯留下", "先回去睡觉", "假装没看见", "喊师父" }.Take(answers)],
            (_, _) => CharacterManage.GI().StartRemoveCharacterWin());
        var setting = new C_WinSetting();
        setting.slider_list.AddRange(new C_WinSliderD[] { new("战力", 64), new("财富", 38), new("魅力", 88), new("关系", 55) }.Take(bars));
        CharacterManage.GI().ShowCharacterWin(card, touxiang_sp: portrait, c_setting: setting);
    }
}
