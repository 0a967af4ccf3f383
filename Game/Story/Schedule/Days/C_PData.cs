using System.Globalization;

namespace Varnok;

/// <summary>The player's day log: what each quarter brought, told as it ends, and in the evening the sum and what is whispered.</summary>
public sealed partial class C_PData
{
    const string Nobody = "人生五十年，与天地长久相较，如梦又似幻。一度得生者，岂有不灭者乎？";

    /// <summary>With less energy the wages are plainly lower than promised.</summary>
    const int Fit = 80;

    readonly List<ActionData> m_dicDayMergeA = [];

    /// <summary>The least energy with which he worked for wages today, where it was too little.</summary>
    int energyAtWork;

    public static C_PData GI() => Session.Current.DayLog;

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>The fights of the last day.</summary>
    public IReadOnlyList<MB_RecData> Battles => ManageTime.Kept.Battles;

    /// <summary>The day as it is kept: its fights can't be seen for longer than a day.</summary>
    public string Page => Battles.Aggregate(Player.m_sDayLog ?? "", (told, battle) => told.Replace(Link(battle), "", StringComparison.Ordinal));

    /// <summary>A new page.</summary>
    public void DayStart(TimeBase day)
    {
        ManageTime.Kept.Battles.Clear();
        ManageTime.Kept.Quarters.Clear();
        m_dicDayMergeA.Clear();
        energyAtWork = Fit;
        Player.m_sDayLog = day.getTimeString();
        DayWords.GI().DayStart([.. from slot in Player.getDPA(day.Day)?.m_dicPA ?? [] where ManageEvent.GI().getEventDByName(slot.Value.name) == null select slot.Key]);
    }

    /// <summary>A quarter is over.</summary>
    public void Tell(PlayerAction? quarter)
    {
        if (quarter == null) return;
        if (quarter.Battle is { } battle) ManageTime.Kept.Battles.Add(battle);
        m_dicDayMergeA.AddRange(quarter.m_oAD);
        if (!quarter.isGenPA && quarter.m_oAD.Exists(change => change is { key: goodsEnum.晶石, value: > 0, fromType: ADFromType.默认 }))
            energyAtWork = Math.Min(energyAtWork, Player.Energy);
        string gains = Words(quarter.m_oAD);
        var (own, town) = DayWords.GI().Of(quarter);
        ManageTime.Kept.Quarters[quarter.Time.Part] = new() { gains = gains.Length > 0 ? gains : quarter.IsFailure ? "没成" : "空着手", art = quarter.Art };
        Add(UI_Fun.getUILabelString(Rgba.Yellow, quarter.Time.Part + "：") + getBattleText(own, quarter.Battle)
            + quarter.Aside + Thanks(quarter) + (gains.Length > 0 ? $"（{gains}）" : "") + Outcome(quarter.Battle));
        if (quarter.Aside.Length > 0) ManageTime.Kept.Told.Add(quarter.Aside);
        if (town.Length > 0) Add((ManageTime.GI().IsMonth ? "有一天：" : "这天：") + town);
    }

    /// <summary>The evening: the sum of the day, a rumour, and what somebody else is said to have done.</summary>
    public void DayEnd()
    {
        var clock = ManageTime.GI();
        if (Words(m_dicDayMergeA) is { Length: > 0 } gains)
        {
            string sum = $"{TimeManage.GI().ThisTurn}：{gains}{Weariness}";
            Add(sum);
            ChatWindow.GI().addText(sum);
        }
        string[] whispers = [.. ManageRumors.GI().Of(clock.m_oTB.Day, clock.IsMonth)];
        foreach (string rumour in whispers) Add(rumour);
        var news = ManageIGWorldEvent.GI().Hearsay(clock.m_oTB.Day).Where(said => !ManageTime.Kept.Told.Contains(said.Deed)).ToList();
        if (news.Count > 0)
        {
            var (deed, words) = G_Fun.getListRand(news);
            ManageTime.Kept.Told.Add(deed);
            Add("街坊：" + words);
        }
        else if (whispers.Length == 0) Add(Nobody);
    }

    /// <summary>Whoever came to work with wounds is told why he earned so little; each way of saying it comes once.</summary>
    string Weariness
    {
        get
        {
            if (energyAtWork >= Fit) return "";
            string words = Array.Find(Weary, ManageTime.Kept.Told.Add) ?? "。上工时精力{0}，工钱少了些。";
            return string.Format(CultureInfo.InvariantCulture, words, energyAtWork);
        }
    }

    static readonly string[] Weary =
    [
        "。带着伤上工，那会儿精力只剩{0}，工钱也跟着少。睡一觉就养回来。",
        "。上工时精力{0}，扁担比平日沉。工钱是照力气算的。",
        "。上工时精力{0}，工头多给了半碗汤，少给了几粒晶石。",
        "。上工时精力{0}，一段活歇了三回，歇的那份不给钱。",
    ];

    static void Add(string line) => Player.m_sDayLog += "\n\n" + line;

    /// <summary>晶石 +3，炼体 +2</summary>
    internal static string Words(IEnumerable<ActionData> changes) => string.Join("，",
        from change in changes
        group change.value by change.key into same
        let sum = same.Sum()
        where sum != 0
        select UI_Fun.getUILabelString(sum > 0 ? Rgba.Cyan : Rgba.Red, $"{ManageGoods.GI().Word(same.Key)}\u00A0{sum:+0;-0}"));

    /// <summary>A sentence about a fight names whoever led the other side.</summary>
    static string getBattleText(string sentence, MB_RecData? battle) => battle == null ? sentence
        : sentence.Replace("#otherLeaderPD", UI_Fun.getUILabelString(Rgba.Azure, battle.sRightLeader), StringComparison.Ordinal);

    /// <summary>How a fight went, and the way to see it.</summary>
    internal static string Outcome(MB_RecData? battle) => battle == null ? "" : $" {Result(battle)}{Link(battle)}";

    internal static string Result(MB_RecData battle) => $"战斗{UI_Fun.getColorStringByTag(battle.isLeftWin ? "胜利" : "失败")}";

    /// <summary>Whoever wasn't there can see the fight by it.</summary>
    internal static string Link(MB_RecData battle) => $" [url={battle.sRecBattleName}][u]{UI_Fun.getColorStringByTag("点击详情")}[/u][/url]";

    /// <summary>Shows a fight of the last day again.</summary>
    public void Replay(string link)
    {
        if (ManageTime.Kept.Battles.Find(fight => fight.sRecBattleName == link) is not { } battle) return;
        battle.Scene = ManageAction.GI().getPAByName(battle.sPAName!)?.ground ?? BattleStages.Usual;
        NC.DC().Post(NC_Msg.StartOneBattleRec4Save, this, battle);
    }
}
