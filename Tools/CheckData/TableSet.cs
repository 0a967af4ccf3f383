using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Varnok.Tools;

/// <summary>All tables of the game, each with the record that the game reads its rows into.</summary>
public sealed partial class TableSet
{
    IReadOnlyDictionary<string, string> texts;
    List<Table> all = [];
    List<TableProblem> unreadable = [];

    public Table<PlayerAction> DayActions { get; }
    public Table<ManageGoods.KivGoodsData> DayGoods { get; }
    public Table<lifeSkillData> Crafts { get; }
    public Table<eventsData> Happenings { get; }
    public Table<DayLine> DayLines { get; }
    public Table<RumorsData> Rumours { get; }
    public Table<EmptyPlaceOneD> EmptyPlaces { get; }
    public Table<NextStep> NextSteps { get; }
    /// <summary>What is told at an event, and on the first morning.</summary>
    public IReadOnlyList<Table<PlotOneData>> Tales { get; }
    public Table<JingJieOneData> Realms { get; }
    public Table<ZhiZiOneData> Aptitudes { get; }
    public Table<WuGongOneData> ArtLevels { get; }
    public Table<WuXingDataOneD> CompoundElements { get; }
    public Table<TianFuDataOneD> Talents { get; }
    public Table<XingGeDataOneD> Personalities { get; }
    public Table<LiChangDataOneD> Stances { get; }
    /// <summary>What children of each age say and ask for.</summary>
    public Table<ChildAction> Children { get; }
    public Table<BR_BaseAction> Arts { get; }
    public Table<BattleRoleData> ArtBonuses { get; }
    public Table<explainsData> Items { get; }
    public Table<LianQiOne_D> Recipes { get; }
    public Table<TaoZhuangOne_D> Sets { get; }
    public Table<VK_GenOneD> GoodsValues { get; }
    public Table<BR_Buff> Buffs { get; }
    public Table<M_PData> Persons { get; }
    public Table<Strangers.Stranger> Strangers { get; }
    public Table<BattleStages.FightingGround> Stages { get; }
    public Table<VK_TouXiangOneD> Portraits { get; }
    public Table<VK_JobOneD> Jobs { get; }
    public Table<VK_HuoDongOneD> Activities { get; }
    public Table<VK_JiuGuanOneD> Drinks { get; }
    public Table<VK_RelationOneD> RelationKinds { get; }
    public Table<VK_RelationActionOneD> Actions { get; }
    /// <summary>What the chronicle of a life tells besides its actions.</summary>
    public Table<LifeMoment> Moments { get; }
    public Table<DaTiData> Questions { get; }
    public Table<CutsceneOneD> Cutscenes { get; }
    public Table<PlaceLook> PlaceLooks { get; }
    public Table<PersonLook> PersonLooks { get; }

    /// <summary>Cities by chapter.</summary>
    public IReadOnlyDictionary<int, Table<ExploreCityPosD_One>> Cities { get; }
    public Table<FuBenOne_D> Dungeons { get; private set; }
    public Table<HuanJingOneData> Trials { get; }
    public Table<QiYuDataOneD> Encounters { get; }
    /// <summary>What people say above, as it is written.</summary>
    public Table<JObject> Words { get; }
    public Table<GuaJiTaskOneD> Chores { get; }
    /// <summary>The groups of the contest between people of one age.</summary>
    public Table<TotalRankOneD> Seasons { get; }
    public Table<ChengHaoOne> Titles { get; }
    public Table<ZM_SkillOneD> SectSkills { get; }
    public Table<DayEventOneData> DayEvents { get; }
    /// <summary>The menus that belong to every map.</summary>
    public Table<MC_ActionOne_D> GeneralMenus { get; }
    /// <summary>The cards of a life, by their title.</summary>
    public Table<MC_ActionOne_D> LifeMenus { get; }
    public IReadOnlyList<MapPart> Maps { get; private set; }
    public Table<MapWoodcutOneD> Woodcuts { get; }

    /// <summary>Names of all goods: written, forged, and what the game derives from them.</summary>
    public IReadOnlySet<string> ItemNames { get; }

    public IReadOnlySet<string> ActionNames { get; }

    /// <summary>How many big realms the realm table has.</summary>
    public int BigRealms => Realms.Rows.Values.Select(realm => realm.JJ_Idx).DefaultIfEmpty().Max();

    /// <summary>Every table, for the checks that look at all of them alike.</summary>
    public IReadOnlyList<Table> All => all;

    /// <summary>Files, rows and fields that the game's reader refuses, and files that nothing reads.</summary>
    public IReadOnlyList<TableProblem> Unreadable => unreadable;

    /// <summary>Names of all finished pictures, such as "人/女小07"; null while none were made.</summary>
    public IReadOnlySet<string>? Pictures { get; }

    /// <param name="texts">The files' texts by their name below the tables' folder, such as "General/config_tianfu.json".</param>
    /// <param name="pictures">Names of all pictures, or null to leave them unchecked.</param>
    public TableSet(IReadOnlyDictionary<string, string> texts, IReadOnlySet<string>? pictures = null)
    {
        Pictures = pictures;
        this.texts = texts;
        Realms = Add<JingJieOneData>("config_jingjie.json");
        Aptitudes = Add<ZhiZiOneData>("General/config_zhizi.json");
        ArtLevels = Add<WuGongOneData>("General/config_wugongLV.json");
        CompoundElements = Add<WuXingDataOneD>("General/config_wuhang.json");
        Talents = Add<TianFuDataOneD>("General/config_tianfu.json");
        Personalities = Add<XingGeDataOneD>("General/config_XingGe.json");
        Stances = Add<LiChangDataOneD>("General/config_LiChang.json");
        Children = Add<ChildAction>("100/config_son_action.json");
        Arts = Add<BR_BaseAction>("Battle/config_wugong.json");
        ArtBonuses = Add<BattleRoleData>("Battle/config_ng_shuxing.json");
        Buffs = Add<BR_Buff>("Battle/config_battle_buff.json");
        Items = Add<explainsData>("Varnok/config_explain.json");
        Recipes = Add<LianQiOne_D>("100/config_lianqi.json");
        Sets = Add<TaoZhuangOne_D>("100/config_taozhuang.json");
        GoodsValues = Add<VK_GenOneD>("General/config_game_VK_GenD.json");
        Persons = Add<M_PData>("Battle/config_persons.json");
        Strangers = Add<Strangers.Stranger>("Battle/config_strangers.json");
        Add<CharacterOne_D>("Battle/config_character_0.json");
        Stages = Add<BattleStages.FightingGround>("Battle/config_stages.json");
        Portraits = Add<VK_TouXiangOneD>("Varnok/config_game_VK_TouXiang.json");
        Jobs = Add<VK_JobOneD>("Varnok/config_game_VK_job.json");
        Activities = Add<VK_HuoDongOneD>("Varnok/config_game_VK_HuoDong.json");
        Drinks = Add<VK_JiuGuanOneD>("Varnok/config_game_VK_JiuGuan.json");
        RelationKinds = Add<VK_RelationOneD>("Varnok/config_game_VK_relation.json");
        Actions = Add<VK_RelationActionOneD>("Varnok/config_game_VK_relation_action.json");
        Moments = Add<LifeMoment>("Varnok/config_life_moment.json");
        Questions = Add<DaTiData>("config_dati.json");
        Cities = new Dictionary<int, Table<ExploreCityPosD_One>>
        {
            [2] = Add<ExploreCityPosD_One>("2/config_city_2.json"),
            [Manage.OnlineChapter] = Add<ExploreCityPosD_One>("100/config_city_100.json"),
        };
        Dungeons = Add<FuBenOne_D>("100/config_fuben.json");
        Trials = Add<HuanJingOneData>("2/config_huanjing.json");
        Encounters = Add<QiYuDataOneD>("General/config_f_qiyu.json");
        Words = Add<JObject>("100/config_texts.json");
        Chores = Add<GuaJiTaskOneD>("General/config_task_info.json");
        Seasons = Add<TotalRankOneD>("General/config_total_rank.json");
        Titles = Add<ChengHaoOne>("General/config_chenghao.json");
        SectSkills = Add<ZM_SkillOneD>("100/config_zm_skills.json");
        DayEvents = Add<DayEventOneData>("config_day_event.json");
        LifeMenus = Add<MC_ActionOne_D>("Varnok/config_varnok_action.json");
        GeneralMenus = Add<MC_ActionOne_D>("General/config_character_action_General.json");
        Maps = [.. AddMaps()];
        Cutscenes = Add<CutsceneOneD>("config_cutscenes.json");
        PlaceLooks = Add<PlaceLook>("General/config_look_place.json");
        PersonLooks = Add<PersonLook>("General/config_look_person.json");
        Woodcuts = Add<MapWoodcutOneD>(MapWords.WoodcutFile);
        DayActions = Add<PlayerAction>("config_player_action.json");
        DayGoods = Add<ManageGoods.KivGoodsData>("config_goods.json");
        Crafts = Add<lifeSkillData>("config_life_skill.json");
        DayLines = Add<DayLine>("config_day_lines.json");
        Rumours = Add<RumorsData>("config_rumors.json");
        EmptyPlaces = Add<EmptyPlaceOneD>(Varnok.EmptyPlaces.File);
        Add<SpokenAction>("config_spoken_actions.json");
        Happenings = Add<eventsData>("config_events.json");
        NextSteps = Add<NextStep>("config_next_steps.json");
        Tales = [.. texts.Keys.Where(file => file.StartsWith("config_plot_", StringComparison.Ordinal)).Select(Add<PlotOneData>)];
        AddTheWiderWorld();
        ItemNames = ItemChecks.AllNames(this);
        ActionNames = Actions.Rows.Values.Select(row => row.name).ToHashSet();
        foreach (var file in texts.Keys.Except(all.SelectMany(table => GameDataLoad.Parts(table.File, texts.Keys))))
            unreadable.Add(new(file, null, null, "nothing in the game reads this file." + Nearest.Hint(file, all.Select(table => table.File))));
    }

    /// <summary>
    /// The tables of a folder, and those in a folder of somebody's own, found the way the game finds them.
    /// </summary>
    public static TableSet Read(string folder, string? own = null) =>
        new(Texts(folder, own), PictureChecks.FinishedPictures());

    /// <summary>
    /// The same set, but of all maps only the one in these texts: what somebody draws is judged at once.
    /// </summary>
    public TableSet With(IReadOnlyDictionary<string, string> map)
    {
        var set = (TableSet)MemberwiseClone();
        const string dungeons = "100/config_fuben.json";
        (set.texts, set.all, set.unreadable) = (new Dictionary<string, string>(map) { [dungeons] = texts[dungeons] }, [], []);
        set.Dungeons = set.Add<FuBenOne_D>(dungeons);
        set.Maps = [.. set.AddMaps()];
        return set;
    }

    /// <summary>The texts of a folder's tables, by the names that the game gives them.</summary>
    public static Dictionary<string, string> Texts(string folder, string? own = null)
    {
        var files = new GameDataLoad();
        files.Again(folder, own);
        return files.Names.ToDictionary(name => name, name => files.getText(name)!);
    }

    /// <summary>A part of the texts of the world above as it was written; some are lists, and no rows.</summary>
    public JToken? WrittenAbove(string part) => Words.Written.ContainsKey(part) ? JObject.Parse(texts[Words.File])["data"]![part] : null;

    /// <summary>"No item is called ..." with the nearest one that exists.</summary>
    public string NoItem(string name) => $"no item is called \"{name}\"." + Nearest.Hint(name, ItemNames);

    /// <summary>Tables that only have to be whole: no other check looks into them.</summary>
    void AddTheWiderWorld()
    {
        Add<TutorialOneData>("config_Tutorial_1.json");
        Add<Dictionary<string, List<string>>>("General/config_bearing.json");
        Add<BookLook>("General/config_look_book.json");
        Add<BlowLook>("General/config_look_blow.json");
        Add<ChapterOneD>("General/config_chapters.json");
        Add<F_HuanJingOneD>("General/config_f_huanjing.json");
        Add<MapMoodOneD>(MapWords.MoodFile);
        Add<GreetingOneD>(Greetings.File);
        Add<SeverInfoOneD>("General/config_sever_info.json");
        Add<UpdateLog.UpdateLogOneD>("General/config_update_log.json");
        Add<MoreGameOneD>("General/config_more_game.json");
        Add<BeginTutorialOneD>("General/config_begin_tutorial.json");
        // Its room reads these rows as they are written.
        Add<JObject>("100/config_sokoban.json");
    }

    /// <summary>The tables of every map part that has a file of places.</summary>
    IEnumerable<MapPart> AddMaps()
    {
        Dictionary<int, Table<CharacterOne_D>> everywhere = [];
        foreach (var name in texts.Keys.Select(file => PlacesFile().Match(file)).Where(match => match.Success).ToList())
        {
            int chapter = name.Groups["chapter"] is { Success: true } found
                ? int.Parse(found.Value, CultureInfo.InvariantCulture)
                : 1;
            int part = int.Parse(name.Groups["part"].Value, CultureInfo.InvariantCulture);
            string File(string prefix) => ExploreManage.getFileName(prefix, chapter, part);
            string known = Manage.getPersonFileName(chapter);
            if (chapter > 1 && texts.ContainsKey(known) && !everywhere.ContainsKey(chapter)) everywhere[chapter] = Add<CharacterOne_D>(known);
            yield return new(chapter, part, Add<ExplorePlacePosOne_D>(File("config_place_pos")), Add<ExplorePosC_One_D>(File("config_character_pos")),
                Add<CharacterOne_D>(File("config_character")), Add<MC_ActionOne_D>(chapter == 1 ? "config_character_action.json" : File("config_character_action")))
            {
                Everywhere = everywhere.GetValueOrDefault(chapter),
            };
        }
    }

    [GeneratedRegex(@"^((?<chapter>\d+)/)?config_place_pos_(\k<chapter>_)?(?<part>-?\d+)\.json$")]
    private static partial Regex PlacesFile();

    Table<TRow> Add<TRow>(string file) where TRow : class
    {
        var table = new Table<TRow>(file, texts, unreadable);
        all.Add(table);
        return table;
    }
}
