using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// Something that one can do with a quarter of a day. The table has one of each; whoever does it gets a copy of his own, which
/// knows when it happens and what comes of it.
/// </summary>
public sealed partial class PlayerAction : goodsDataProtocol
{
    /// <summary>What the list says about it, and what the evening tells when it went well or badly.</summary>
    public string introduce = "";
    public List<string>? done, failed;

    /// <summary>Nobody chooses it: what it brings comes with whatever is done at that hour.</summary>
    public bool isAuto;

    /// <summary>
    /// When it is offered. For a week 23.5 is the third day of every second week, at 0.5; else days or quarters.
    /// </summary>
    public float[] condi_parts = [];
    public MATimePADataType condi_type;

    /// <summary>What one must have for it.</summary>
    public string[]? condi_goodsK;
    public int[]? condi_goodsV;
    public PACondiType[]? condi_goodsType;

    /// <summary>Whom one has to beat: "PD_NAME_" and a name.</summary>
    public string[]? battle_target;
    /// <summary>Where that is seen.</summary>
    [Names(Named.Scene)] public string ground = BattleStages.Usual;

    /// <summary>The story file of an event.</summary>
    public string plot_data = "";

    /// <summary>All that may be told of it: whoever is named there may have been there.</summary>
    internal IEnumerable<string> Sentences => isGenPA
        ? PlotData.loadNewPlotD(plot_data)?.data.Values.Select(node => node.content) ?? []
        : [.. done ?? [], .. failed ?? []];

    /// <summary>The higher, the earlier in the list of its hour.</summary>
    public int priority;
    /// <summary>Quarters of a day that it may fill; 0 is all.</summary>
    public int oneDayTimes;

    public PAOptionalType uOptionalType;
    public PAActionType uAType;
    public PACategory uPACategory;
    public PAShowType uShowType;

    /// <summary>Made from an event, which comes once.</summary>
    [JsonIgnore] public bool isGenPA;
    /// <summary>The week from which on people speak of that event.</summary>
    [JsonIgnore] public int FirstWeek;

    // of a copy: when it happens, what the player does with its fruits, how it went, and what it changes
    [JsonIgnore] public TimeBase Time;
    [JsonIgnore] public PASelType uSelType;
    [JsonIgnore] public PASuccessType isSuccessType;
    [JsonIgnore] public List<ActionData> m_oAD = [];

    /// <summary>What else the evening tells of that hour.</summary>
    [JsonIgnore] public string Aside = "";
    /// <summary>How the art that it practises stood when it began.</summary>
    [JsonIgnore] public ArtInPractice? Art;
    /// <summary>The fight that decided it.</summary>
    [JsonIgnore] public MB_RecData? Battle;

    public bool IsFailure => isSuccessType is PASuccessType.Failed or PASuccessType.BattleFailed or PASuccessType.LifeSkillFailed;

    public bool getIsBattlePA() => battle_target != null;

    /// <summary>Its fruits may be sold.</summary>
    public bool CanSell => uOptionalType == PAOptionalType.买卖;

    /// <summary>The craft that it practises; none for most.</summary>
    public lifeSkillData? getLifeSkillData() => ManageLifeSkills.GI().getLifeSkillByName(name);

    /// <summary>How the lists call it: practice bears the name of the player's own art.</summary>
    public string getTaskShowName() => uShowType == PAShowType.默认 ? name : "修炼-" + getName();

    public string getName() => uShowType switch
    {
        PAShowType.内功1 => ManagePerson.GI().m_oPlayerPD.m_sZhuNeiG,
        PAShowType.内功2 => ManagePerson.GI().m_oPlayerPD.m_sFuNeiG,
        _ => name,
    };

    /// <summary>What it brings the player and costs him, as the lists show it: 晶石 +2~3.</summary>
    public string Promise => string.Join("  ",
    [
        .. Costs(ManagePerson.GI().m_oPlayerPD).Select(cost => $"{ManageGoods.GI().Word(cost.Key)} -{cost.Amount}"),
        .. addKeyEnum.Zip(addRangeValue ?? [], Offer).Select((offer, i) => offer + Chance(i)).Where(offer => offer.Length > 0),
    ]);

    /// <summary>What may come to nothing isn't promised.</summary>
    string Chance(int i) => getAddType(i) switch
    {
        PAAddType.战斗胜利 => "（赢了）",
        PAAddType.战斗Failed => "（输了）",
        PAAddType.技能概率获得 => Percent(CraftRate(i, ManagePerson.GI().m_oPlayerPD)),
        PAAddType.参加就有 => Percent(getSuccessRate(i)),
        _ => "",
    };

    static string Percent(int rate) => rate < 100 ? $"（{rate}%）" : "";

    /// <summary>A craft succeeds the more often the better one knows it.</summary>
    internal int CraftRate(int i, M_PData person) => getSuccessRate(i) + (person.getLSDByName(name)?.Bonus ?? 0);

    static string Offer(goodsEnum key, string range)
    {
        if (key is goodsEnum.主内功等级 or goodsEnum.辅内功等级) return "";
        var (least, most) = int.TryParse(range, out int fixedAmount)
            ? (fixedAmount, fixedAmount)
            : (G_Fun.getMinMaxD(range).min, G_Fun.getMinMaxD(range).max - 1);
        (least, most) = (Real(key, least), Real(key, most));
        return ManageGoods.GI().Word(key) + (least == most ? $" {least:+0;-0}" : $" {least:+0;-0;0}~{most}");
    }

    static int Real(goodsEnum key, int amount) => ManagePerson.GI().m_oPlayerPD.Worth(new(key, amount));

    /// <summary>A copy for a quarter of somebody's day, its amounts drawn anew.</summary>
    public PlayerAction At(TimeBase time, PASelType use)
    {
        var own = (PlayerAction)MemberwiseClone();
        (own.Time, own.uSelType, own.m_oAD, own.addValue) = (time, use, [], genAddValue());
        return own;
    }

    /// <summary>Keeps a fight of its hour under a name by which it is found again.</summary>
    internal void Keep(MB_RecData fight) => (Battle, fight.sRecBattleName, fight.sPAName) = (fight, $"{Time.getTimeString()}{Time.Part}", name);

    public void Add(goodsEnum key, int value, ADFromType from) => m_oAD.Add(new(key, value, from));
}
