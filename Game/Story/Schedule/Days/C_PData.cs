namespace Varnok;

/// <summary>The player's day log: what each quarter brought, told in the evening.</summary>
public sealed class C_PData
{
    const string Nobody = "人生五十年，与天地长久相较，如梦又似幻。一度得生者，岂有不灭者乎？";

    /// <summary>Fights of the last day, by the name that their link carries.</summary>
    readonly Dictionary<string, MB_RecData> battles = [];

    public static C_PData GI() => Session.Current.DayLog;

    /// <summary>What the last evening told; empty when nothing was planned.</summary>
    public string Evening { get; private set; } = "";

    /// <summary>Tells the day, and keeps it for who wants to read it again.</summary>
    public void Tell(IReadOnlyList<PlayerAction> day)
    {
        battles.Clear();
        Evening = "";
        if (day.Count == 0) return;
        List<string> lines = [];
        foreach (var quarter in day)
        {
            if (quarter.Battle is { } battle) battles[battle.sRecBattleName!] = battle;
            lines.Add(UI_Fun.getUILabelString(Rgba.Yellow, quarter.Time.Part + "：") + Sentence(quarter) + quarter.Aside + Gains(quarter) + Link(quarter.Battle));
        }
        string rumour = DayEventData.GI().getDByDay(day[0].Time.Day) is { text.Length: > 0 } said ? $"{said.from}：{said.text}" : ManageIGWorldEvent.GI().Hearsay(day[0].Time.Day) ?? Nobody;
        if (Words(day.SelectMany(quarter => quarter.m_oAD)) is { Length: > 0 } sum)
        {
            lines.Add("今天：" + sum);
            ChatWindow.GI().addText(lines[^1]);
        }
        Evening = string.Join("\n\n", lines);
        ManagePerson.GI().m_oPlayerPD.m_sDayLog = string.Join("\n\n", day[0].Time.getTimeString(), Evening, rumour);
    }

    /// <summary>One of the things that the evening may say about it.</summary>
    static string Sentence(PlayerAction quarter)
    {
        if (quarter.isGenPA) return quarter.introduce;
        foreach (var change in quarter.m_oAD)
            if (change.key is goodsEnum.晶石不足 or goodsEnum.已经满级) return $"{quarter.getTaskShowName()}。" + ManageGoods.GI().WordsAbout(change.key);
        return G_Fun.getListRand((quarter.IsFailure ? quarter.failed : quarter.done) ?? [quarter.introduce])!;
    }

    static string Gains(PlayerAction quarter) => Words(quarter.m_oAD) is { Length: > 0 } words ? $"（{words}）" : "";

    /// <summary>晶石 +3，炼体 +2</summary>
    static string Words(IEnumerable<ActionData> changes) => string.Join("，",
        from change in changes
        group change.value by change.key into same
        let sum = same.Sum()
        where sum != 0
        select $"{ManageGoods.GI().Word(same.Key)}\u00A0{UI_Fun.getUILabelString(sum > 0 ? Rgba.Cyan : Rgba.Red, $"{sum:+0;-0}")}");

    /// <summary>Whoever wasn't there can see the fight by it.</summary>
    internal static string Link(MB_RecData? battle) => battle == null ? "" : $" [url={battle.sRecBattleName}][u]{UI_Fun.getColorStringByTag("点击详情")}[/u][/url]";

    /// <summary>Shows a fight of the last day again.</summary>
    public void Replay(string link)
    {
        if (battles.TryGetValue(link, out var battle)) NC.DC().Post(NC_Msg.StartOneBattleRec4Save, this, battle);
    }
}
