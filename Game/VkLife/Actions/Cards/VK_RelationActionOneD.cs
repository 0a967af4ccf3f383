using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// One thing that can happen between two persons, the initiator and the receiver. When the player acts from the
/// relations screen, the player is the initiator; in an event the other person is, and the player receives.
/// Lists that belong together are parallel: entry i of one goes with entry i of the other.
/// </summary>
public sealed partial class VK_RelationActionOneD
{
    /// <summary>What is told on success; only the first entry counts, "无" stays silent. ' stands for ".</summary>
    public List<string>? success;
    /// <summary>
    /// Further texts for what comes back every year: after <see cref="success"/> they are told in turn.
    /// </summary>
    public List<string>? success_again;
    /// <summary>What is told on failure; as many entries as <see cref="success"/>.</summary>
    public List<string>? failed;
    /// <summary>Further texts for failures that come back.</summary>
    public List<string>? failed_again;
    /// <summary>Relation kinds, for the reader of the table only.</summary>
    public List<string>? relation;
    /// <summary>Buttons of a popup; of a quiz row the answers.</summary>
    public List<string>? actionText;
    /// <summary>Where the buttons lead: row names, or "无" to only close. For a random row: success, failure.</summary>
    public List<string>? resultTo;
    /// <summary>Conditions, words of <see cref="ActionKeywords.Conditions"/> or item names.</summary>
    public List<string>? condiK;
    /// <summary>Per condition a word of <see cref="ActionKeywords.Modifiers"/> that scales its value, or "无".</summary>
    public List<string>? cond_f_K;
    /// <summary>Per condition the modifier's input range, "from~to".</summary>
    public List<string>? cond_f_Range;
    /// <summary>Per condition the factor at both ends of that range, "from~to".</summary>
    public List<string>? cond_fRate;
    /// <summary>Words of <see cref="ActionKeywords.LimitTags"/> that sort out candidates for the initiator.</summary>
    public List<string>? target_limit;
    /// <summary>
    /// Results: words of <see cref="ActionKeywords.Rewards"/> or <see cref="ActionKeywords.Results"/>, or item names.
    /// </summary>
    public List<string>? r_name;
    /// <summary>Per result its count: "3", or "1~4" for 1, 2 or 3.</summary>
    public List<string>? r_num_s;
    /// <summary>Per result a word of <see cref="ActionKeywords.Modifiers"/> that scales its count, or "无".</summary>
    public List<string>? r_fixK;
    /// <summary>Per result the modifier's input range, "from~to".</summary>
    public List<string>? r_fixRange;
    /// <summary>Per result the factor at both ends of that range, "from~to".</summary>
    public List<string>? r_fixRate;
    /// <summary>Per result: "失败" makes it a result of failure.</summary>
    public List<string>? r_type;
    /// <summary>What the initiator pays: items, "灵石", "[身价灵石]", "[渡劫丹药]".</summary>
    public List<string>? cost;
    /// <summary>How much of each <see cref="cost"/>.</summary>
    public List<int>? costV;
    /// <summary>Value of each condition.</summary>
    public List<int>? condiV;
    /// <summary>Count of each result; drawn from <see cref="r_num_s"/> for every run when that is given.</summary>
    public List<int>? r_num;
    /// <summary>Per result: it goes to the initiator instead of the receiver.</summary>
    public List<bool>? r_isFrom;
    /// <summary>Per condition: it is also paid, and refuses the run when it can't be.</summary>
    public List<bool>? condi_a_cost;
    /// <summary>Per condition: "[相识数量]" and "[事件回合次数]" look at the receiver.</summary>
    public List<bool>? cond_is_to;
    /// <summary>Per result: the event it records is forgotten at the next year end.</summary>
    public List<bool>? r_isPassDelE;
    /// <summary>Per result: keep it out of the texts.</summary>
    public List<bool>? r_isUnShow;
    public string id = "";
    /// <summary>Unique; rows are run and referred to by it.</summary>
    public string name = "";
    /// <summary>Text of a popup's card, with words of <see cref="ActionKeywords.Placeholders"/>.</summary>
    public string? showText;
    /// <summary>How the text begins while the player's husband or wife lives: [伴侣] is the name.</summary>
    public string? withSpouse;
    /// <summary>Who of the sect holds which position from this card on, since its text says so.</summary>
    [Names(Named.Job)] public Dictionary<string, string>? offices;
    /// <summary>Its text from the second answer on, in turn.</summary>
    public List<string>? showText_again;
    /// <summary>Title of the card; the row's name when empty.</summary>
    public string? showTitle;
    /// <summary>Row whose text and results the card shows, or "答题-" and the name of a quiz set.</summary>
    public string? showEvent;
    /// <summary>Counter shared by several rows; the row's own name when empty.</summary>
    public string? addRoundType;
    /// <summary>"[玩家异性最高好友度]": an event that happens to the player's closest friend of the other sex.</summary>
    public string? to_target;
    /// <summary>Uses per receiver and year; 0 is no limit.</summary>
    public int round_time;
    /// <summary>Uses per receiver and life; 0 is no limit.</summary>
    public int game_time;
    /// <summary>Weight in the automatic picks.</summary>
    public int auto_weight;
    /// <summary>Chance in percent that a row dated to a range of days takes part in a day's pick.</summary>
    public int auto_rand;
    /// <summary>Chance in percent that a self-played year tries this row.</summary>
    public int TestRand;
    /// <summary>Ask the player before running it from the relations screen.</summary>
    public bool need_confim;
    /// <summary>A failed run is neither counted nor limited.</summary>
    public bool UnFaildAddRound;
    /// <summary>Every run is counted and none refused.</summary>
    public bool NeedAddRound;
    /// <summary>The price is also paid on failure.</summary>
    public bool is_fail_cost;
    /// <summary>A popup that may have conditions and results of its own (quiz rows).</summary>
    public bool isUnCheckType;
    /// <summary>
    /// "时间" (on a date), "事件" (event of the year), "最后事件" (end of the life), or a group that a place asks for.
    /// </summary>
    public string? auto_key;
    /// <summary>Date "year.month.day" of a "时间" row, or two of them joined by "~".</summary>
    public string? auto_data;
    /// <summary>So many years later at most does its date come in some lives.</summary>
    public int auto_late;
    /// <summary>The row that comes instead as long as all of whom it speaks are there.</summary>
    [Names(Named.Action)] public string? unless;
    /// <summary>
    /// Who the initiator is: "自己", a name, a nickname such as 师父, or a job, read by <see cref="target_type"/>.
    /// </summary>
    public string? target_pd;
    /// <summary>A word of <see cref="ActionKeywords.TargetTypes"/>.</summary>
    public string? target_type;
    /// <summary>Id of the question drawn for this copy.</summary>
    [JsonIgnore] public string? dati_name;
    public VK_RAOD_Type type;
    /// <summary>For grown-ups only: see <see cref="Romance"/>.</summary>
    [JsonIgnore] public bool isRomance;
    /// <summary>Without whom it can't happen: see <see cref="StillHere"/>.</summary>
    internal HashSet<string> Speaks { get; } = [];

    /// <summary>The counter that limits this row.</summary>
    public string CounterKey => string.IsNullOrEmpty(addRoundType) ? name : addRoundType;
}
