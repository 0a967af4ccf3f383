using System.ComponentModel;
using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// The whole saved game. Its fields are the members of the save file, in this order; what is walked in order keeps the
/// order in which it came.
/// </summary>
public sealed partial class SaveData
{
    /// <summary>Number of the save in a shared world.</summary>
    public int db_id;
    /// <summary>Kind of the save, a <see cref="SaveDataE"/>.</summary>
    public int sd_type;
    /// <summary>Friendship with the player, by person.</summary>
    public Dictionary<string, CharacterSaveD> m_dicD = [];
    /// <summary>Lists of texts that serve as marks.</summary>
    public Dictionary<string, List<string>> m_dicSaveP = [];
    /// <summary>Copper coins (铜钱), by full name.</summary>
    public Dictionary<string, double> m_dicTongQian = [];
    /// <summary>Companions, spouses and children.</summary>
    public OrderedDictionary<string, PD_SD> m_dicPD_SD = [];
    /// <summary>Illusion realms (幻境) that were passed.</summary>
    public Dictionary<string, bool> m_dicHJ = [];
    /// <summary>Things that can be picked up once, and were.</summary>
    public Dictionary<string, bool> m_dicGetGoods = [];
    /// <summary>Persons who left the map, and who came into sight, by part of the map.</summary>
    public Dictionary<string, List<string>> m_dicRemovePD = [], m_dicRunPosPD = [];
    /// <summary>Owners of cities, by place.</summary>
    public Dictionary<string, string> m_dicCityAppertain = [];
    /// <summary>Factions (势力).</summary>
    public OrderedDictionary<string, ShiLiData> m_dicShiLiD = [];
    /// <summary>Cities, by place.</summary>
    public Dictionary<string, City_SD> m_dicCityD = [];
    /// <summary>What the streets will say this evening of what the player did.</summary>
    public List<string> Talk = [];
    /// <summary>Plots with plants.</summary>
    public Dictionary<string, ZZ_C> JQ_ZZ = [];
    /// <summary>How many of each item were used.</summary>
    public Dictionary<string, int> m_dicUseGoods = [];
    /// <summary>Marks that dungeons (副本) left.</summary>
    public List<string> m_listFuBenCondi = [];
    /// <summary>Events that left their mark on the world, by name.</summary>
    public OrderedDictionary<string, SaveDataEvent> m_dicEvent = [];
    /// <summary>The protagonist. After loading it replaces its twin in <see cref="m_dicPD"/>.</summary>
    public M_PData? m_oPlayer;
    /// <summary>The protagonist's stance (立场).</summary>
    public int m_uPlayerLiChang;
    /// <summary>The protagonist's birthday in a shared world, in Unix seconds.</summary>
    public int m_oBirthT;
    /// <summary>How many pieces were forged: the last one's number.</summary>
    public int m_oLQ_Num;
    [JsonIgnore] public List<M_PData> m_listPD = [];
    /// <summary>Everybody, by name.</summary>
    public OrderedDictionary<string, M_PData> m_dicPD = [];
    /// <summary>How often an action was done to somebody this year: person, action, times.</summary>
    public Dictionary<string, Dictionary<string, int>> m_oDicRoundA_Time = [];
    /// <summary>The same in this whole life.</summary>
    public Dictionary<string, Dictionary<string, int>> m_oDicGameA_Time = [];
    /// <summary>
    /// What the chronicle remembers of itself: how often something with several texts was told, and the greatest sale.
    /// </summary>
    public Dictionary<string, int> m_dicTold = [];
    /// <summary>Whom the protagonist married, in which year of the life. Whoever died stays, whoever left doesn't.</summary>
    public Dictionary<string, int> Weddings = [];
    /// <summary>How often each thing came out of his furnace.</summary>
    public Dictionary<string, int> Brews = [];
    /// <summary>The protagonist's bars as they stood when the year began.</summary>
    public Dictionary<string, int> YearBegan = [];

    /// <summary>How the player last practised: the way that he chose on the card of that name.</summary>
    public Dictionary<string, string> m_dicHabits = [];
    /// <summary>How many pills he took with each of them.</summary>
    public Dictionary<string, int> m_dicPills = [];
    /// <summary>A dungeon battle was fought this year.</summary>
    public bool isFB_Battle;
    /// <summary>The sects' contest (宗门大比) was held this year.</summary>
    public bool isZM_Rank;
    public bool isGameEnd;
    /// <summary>This year's auction (拍卖), by item.</summary>
    public OrderedDictionary<string, VK_PaiMaiC> dicPM = [];
    /// <summary>Gifts (礼包).</summary>
    public Dictionary<string, int> dicLiBao = [];
    /// <summary>The date; -1 as long as the game has none.</summary>
    [DefaultValue(-1)] public int m_uYear = -1, m_uMonth = -1, m_uDay = -1;
    /// <summary>What the protagonist does when training by itself (自动历练).</summary>
    public string? m_sAutoLiLian;
    /// <summary>Lines of the message log, to show them again.</summary>
    public List<string> m_oListAddText = [];
    /// <summary>The spar market of the story.</summary>
    public MarketSD? m_oMarket;
    /// <summary>The days of the story.</summary>
    public DaysSD? m_oDays;
    /// <summary>HP and MP of those in the story whom today's fights have hurt.</summary>
    public Dictionary<string, int[]> Wounds = [];
    /// <summary>The year's event while nobody has answered it.</summary>
    public OpenEvent? m_oOpenEvent;

    /// <summary>How often an action was done to somebody this year, whoever did it.</summary>
    public int TimesThisYear(string action, string person) => m_oDicRoundA_Time.GetValueOrDefault(person)?.GetValueOrDefault(action) ?? 0;

    public SaveDataE getE() => (SaveDataE)sd_type;

    /// <summary>How many of an item were used.</summary>
    public int GetUse(string goods) => m_dicUseGoods.GetValueOrDefault(goods);

    public void AddUse(string goods, int num) => G_Fun.addToDicInt(m_dicUseGoods, goods, num);

    public void AddFuBenCondi(string condi)
    {
        G_Fun.Log("AddFuBenCondi " + condi);
        if (!m_listFuBenCondi.Contains(condi)) m_listFuBenCondi.Add(condi);
    }

    public void RemoveFuBenCondi(string condi) => m_listFuBenCondi.Remove(condi);

    /// <summary>Forgets what a dungeon has marked. What was promised elsewhere stays.</summary>
    public void ResetFuBenCondi(IEnumerable<string> marks) => m_listFuBenCondi.RemoveAll(marks.ToHashSet().Contains);

    /// <summary>What dungeons have marked; on a map that is being made, also what its maker has switched on.</summary>
    public List<string> getFuBenCondi() => [.. m_listFuBenCondi.Union(SwitchedOn ?? [])];

    /// <summary>Whether this is among them.</summary>
    public bool IsMarked(string condi) => m_listFuBenCondi.Contains(condi) || SwitchedOn?.Contains(condi) == true;

    static List<string>? SwitchedOn => EM_Control.GI()?.Marks;
}
