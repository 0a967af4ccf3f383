/*
 * Keeps one instance per session of the managers that deal with persons; static accessors such as
 * ZM_Skill_Ma.GI() reach them through Session.Current. PersonRoom lists the steps that fill them.
 */
namespace Varnok;

public sealed partial class Session
{
    public LiveRecords LiveRecords { get; } = new();
    public ManagePerson Persons { get; } = new();
    public XiuLianManage Cultivation { get; } = new();
    public XiuLianJingJie Realms { get; } = new();
    public XiuLianZhiZi Aptitudes { get; } = new();
    public XiuLianWuGong ArtLevels { get; } = new();
    public WuXingData Elements { get; } = new();
    public TianFuData Talents { get; } = new();
    public XingGeData Personalities { get; } = new();
    public LiChangData Alignments { get; } = new();
    public ChengHaoData Titles { get; } = new();
    public TotalRank Contests { get; } = new();
    public ZM_Skill_Ma SectSkills { get; } = new();
    public FuBenD_Ma Dungeons { get; } = new();
    public BaoHuFeiManage Stances { get; } = new();
    public Action4Win Bouts { get; } = new();
    /// <summary>Read when somebody first asks.</summary>
    internal TownWords? Town { get; set; }
    internal ThunderAhead? Thunder { get; set; }
    internal JourneyAhead? Journeys { get; set; }
    public DoneToday Today { get; } = new();
    /// <summary>
    /// Holds defaults until a step in Tables swaps in the loaded object, so a reference taken
    /// earlier keeps the old one.
    /// </summary>
    public Bearing Bearing { get; private set; } = new();

    /// <summary>
    /// Reading this calls GI() at once and binds the steps to what it returns, so Current must be
    /// set before; the Bearing lambda looks it up when run. GameInitEnd must follow OnStart, which
    /// replaces the skill table and would drop arts already indexed.
    /// </summary>
    static Room PersonRoom => new(
        Tables: [
            XingGeData.GI().Init,
            WuXingData.GI().Init,
            TianFuData.GI().Init,
            LiChangData.GI().Init,
            TotalRank.GI().Init,
            ZM_Skill_Ma.GI().OnStart,
            () => Current.Bearing = Manage.getWords<Bearing>("General/config_bearing.json"),
        ],
        Derived: [
            ManagePerson.GI().onStart,
            ChengHaoData.GI().Init,
            XiuLianManage.InitData,
            ZM_Skill_Ma.GI().GameInitEnd,
        ]);
}
