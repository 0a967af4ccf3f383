namespace Varnok;

/// <summary>The player's day log: what each quarter brought, told in the evening.</summary>
public sealed class C_PData
{
    const string Nobody = "人生五十年，与天地长久相较，如梦又似幻。一度得生者，岂有不灭者乎？";

    /// <summary>Fights of the last day, by the name that their link carries.</summary>
    readonly Dictionary<string, MB_RecData> battles = [];

    public static C_PData GI() => Session.Current.DayLog;

    /// <summary>Tells the day on the screen in charge, and keeps it for who wants to read it again.</summary>
    public void Tell(IReadOnlyList<PlayerAction> day)
    {
        battles.Clear();
        if (day.Count == 0) return;
        List<string> lines = [];
        foreach (var quarter in day)
        {
            if (quarter.Battle is { } battle) battles[battle.sRecBattleName!] = battle;
            string line = UI_Fun.getUILabelString(Rgba.Yellow, quarter.Time.Part + "：") + Sentence(quarter) + Gains(quarter.m_oAD);
            ChatWindow.GI().addText(line);
            lines.Add(line + Link(quarter.Battle));
        }
        var all = day.SelectMany(quarter => quarter.m_oAD).GroupBy(change => change.key).Select(same => new ActionData(same.Key, same.Sum(change => change.value)));
        string rumour = DayEventData.GI().getDByDay(day[0].Time.Day) is { text.Length: > 0 } said ? $"{said.from}：{said.text}" : Nobody;
        ManagePerson.GI().m_oPlayerPD.m_sDayLog = string.Join("\n\n", [day[0].Time.getTimeString(), .. lines, "今天：" + Words(all), rumour]);
    }

    /// <summary>One of the things that the evening may say about it.</summary>
    static string Sentence(PlayerAction quarter)
    {
        if (quarter.isGenPA) return quarter.introduce;
        foreach (var change in quarter.m_oAD)
            if (change.key is goodsEnum.晶石不足 or goodsEnum.已经满级) return $"{quarter.getTaskShowName()}。" + ManageGoods.GI().WordsAbout(change.key);
        return G_Fun.getListRand((quarter.IsFailure ? quarter.failed : quarter.done) ?? [quarter.introduce])!;
    }

    static string Gains(IEnumerable<ActionData> changes)
    {
        string words = Words(changes.GroupBy(change => change.key).Select(same => new ActionData(same.Key, same.Sum(change => change.value))));
        return words.Length == 0 ? "" : $"（{words}）";
    }

    static string Words(IEnumerable<ActionData> changes) => string.Join("，", changes.Where(change => change.value != 0)
        .Select(change => $"{ManageGoods.GI().Word(change.key)} {UI_Fun.getUILabelString(change.value > 0 ? Rgba.Cyan : Rgba.Red, $"{change.value:+0;-0}")}"));

    static string Link(MB_RecData? battle) => battle == null ? "" : $" [url={battle.sRecBattleName}][u]{UI_Fun.getColorStringByTag("点击详情")}[/u][/url]";

    /// <summary>Shows a fight of the last day again.</summary>
    public void Replay(string link)
    {
        if (battles.TryGetValue(link, out var battle)) NC.DC().Post(NC_Msg.StartOneBattleRec4Save, this, battle);
    }
}
