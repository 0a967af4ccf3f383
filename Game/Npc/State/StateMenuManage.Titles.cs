/*
 * Shows the player's title beside his name and lets him change it. ChangeCH_CB lists the titles he
 * holds, Wear asks for the chosen one, and only the answer's callback stores it in m_sNow and
 * redraws the name with flushName, which Init calls too.
 */
namespace Varnok;

// Titles (称号 ChengHao): the world above grants them for a time, and one of them stands beside the name.
public sealed partial class StateMenuManage
{
    /// <summary>
    /// Wear gets this row's name back like any title and stores "" for it, so flushName shows the
    /// age instead.
    /// </summary>
    const string None = "不用称号";

    public BtnC m_oChangeCH { get; } = new() { Text = "称号", IsShown = KV.isAbove };

    void flushName()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        m_oChangeCH.IsOutOfReach = player.m_oCH_D.m_oDic.Count == 0;
        m_oName.Text = player.m_oCH_D.m_sNow is { Length: > 0 } title
            ? $"{player.getName()}【{title}】"
            : $"{player.getName()} {Manage.SeenAge(player)}岁";
    }

    void ChangeCH_CB()
    {
        var titles = ManagePerson.GI().m_oPlayerPD.m_oCH_D.m_oDic;
        if (titles.Count == 0) UIManage.GI().Refuse("你并没有可选的称号");
        else UIManage.GI().ShowSimpleWin(new()
        {
            title = "切换称号",
            colName = ["名称", "截止时间"],
            ClickText = "切换",
            ClickCB = Wear,
            ColCB = Explain,
            sel_listD = [.. titles.Values.Select(held => new List<string> { held.n, EndOf(held) }), [None, "无"]],
        }, this);
    }

    /// <summary>
    /// The year loses its 2000, so 2031 reads 31年; minutes keep two digits, 9:05.
    /// </summary>
    static string EndOf(PD_ChengHao_OneD held) =>
        G_Fun.getDT_ByInt(held.endT) is var end
            ? $"{end.Year - 2000}年{end.Month}月{end.Day}日{end.Hour}:{end.Minute:00}"
            : "";

    static void Explain(string title, Label at)
    {
        if (ChengHaoData.GI().getD(title) is { } known) UIManage.GI().ShowExplain(at, title, known.explain, "称号", "");
    }

    void Wear(string title) => ArtMessages.ChangeTitle.Ask(new() { s = title }, _ =>
    {
        ManagePerson.GI().m_oPlayerPD.m_oCH_D.m_sNow = title == None ? "" : title;
        UIManage.GI().ShowCenterText("切换成功");
        // The list may be gone by the time the answer comes, hence the null check.
        SimpleSelWin.GI()?.Remove();
        flushName();
    });
}
