/*
 * Feeds damaged copies of the shipped tables to CheckData and expects findings that name the file
 * and the place. The texts are read once into tables, keyed by relative path, and tests change
 * copies of that dictionary, never the shared one. The big test lays all of faults onto a single
 * copy and runs the checks once; the others make a change that would cover up or upset the rest.
 * Damage is done mostly as text, so it depends on the exact wording and indents of the shipped
 * files. Two tests work on temporary folders, because the methods they call take a path.
 */
using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>Breaks the real tables in one place and sees whether the checks name that place.</summary>
public sealed class CheckDataTests : IDisposable
{
    /// <summary>
    /// Relative and with forward slashes, because it serves both as a key into tables and as the
    /// beginning of the finding that is expected.
    /// </summary>
    const string Actions = "Varnok/config_game_VK_relation_action.json";

    /// <summary>
    /// Static, so the files are read once for the class, although xUnit makes a new instance for
    /// each test. A test that changes a text has to copy the dictionary first; a change made in
    /// this one would reach the tests that run later, and they would fail or pass depending on the
    /// order.
    /// </summary>
    static readonly Dictionary<string, string> tables = TableSet.Texts(Path.Combine(AppContext.BaseDirectory, "Data"));

    /// <summary>
    /// The tests never mention it by name. It is opened with each new instance, which xUnit makes
    /// for each test and each row of a theory, so the checks run while a session is open, and
    /// Dispose closes it afterwards.
    /// </summary>
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// The ground on which the other tests stand: as the untouched tables give no finding at all,
    /// whatever is found elsewhere comes from the damage done there. If this one fails after a
    /// change to the tables, start here, because the tests that demand exactly one problem are
    /// likely to fail along with it.
    /// </summary>
    [Fact]
    public void The_shipped_tables_are_in_order() => Assert.Empty(CheckData.Problems(new(tables)));

    /// <summary>File, what to replace by what, and the finding.</summary>
    static readonly (string File, string Right, string Wrong, string Finding)[] faults =
    [
        ("Varnok/config_game_VK_job.json", "\"up_rank_ls\"", "\"up_rank_sl\"", "up_rank_sl: the game reads no such field. Did you mean \"up_rank_ls\"?"),
        ("Varnok/config_game_VK_job.json", "\"up_next\": \"供奉\"", "\"up_next\": \"供俸\"", "row 2 (内门弟子), up_next: no job is called \"供俸\". Did you mean \"供奉\"?"),
        ("Varnok/config_game_VK_job.json", "\"limit_num\": 20", "\"limit_num\": \"many\"", "row 2 (内门弟子), limit_num:"),
        ("config_jingjie.json", "\"to\": 600", "\"to\": 60", "is not above the start"),
        ("config_jingjie.json", "\"name\": \"筑基一重天\"", "\"name\": \"筑基初重天\"", "the game needs a cultivation realm called \"筑基一重天\""),
        ("Varnok/config_explain.json", "\"name\": \"灵草\"", "\"name\": \"青钢剑图纸\"", "the drawing of 青钢剑"),
        ("Varnok/config_explain/above.json", "[\"碎瓷堆\"]", "[\"碎磁堆\"]", "placeFrom: nobody finds anything at \"碎磁堆\". Did you mean \"碎瓷堆\"?"),
        ("Varnok/config_explain.json", "苦，管用。", "苦，[FF0000]管用。", "[-] is missing"),
        ("Battle/config_battle_buff.json", "\"减速\"", "\"减慢\"", "no effect lays \"减慢\""),
        ("General/config_f_qiyu.json", "\"weight\": 10,", "\"weight\": 0,", "0 never comes. Write 1 or more."),
        ("100/config_texts.json", "\"修真经验\": 260", "\"修真经念\": 260", "no gain is called \"修真经念\". Did you mean \"修真经验\"?"),
        ("100/config_texts.json", "\"r_num\": [\n            20\n          ],", "", "row 货架, 三界商人-限量.隔年玉.r_num: nobody can have any."),
        ("100/config_texts.json", "\"闻小舟\",\n        \"谁看见我的左脚鞋了", "\"谁看见我的左脚鞋了", "is no line. Write who says it, and what."),
        ("100/config_fuben.json", "\"ft_r_num\": 3,", "", "nobody could give any 盐豆一碟"),
        ("100/config_fuben.json", "\"parent\": \"孟添茶\"", "\"parent\": \"迎新使者\"", "nobody can go there: 迎新使者 never comes along"),
        ("100/config_fuben.json", "\"guard\": \"第二名\",", "", "everybody would be told that he can walk it"),
        ("General/config_task_info.json", "\"cd\": 900,", "", "can do it again at once"),
        ("General/config_total_rank.json", "\"idx\": 101", "\"idx\": 3", "board 3 belongs to another contest. Write one of its own above 100."),
        ("General/config_total_rank.json", "\"fromDay\": 90", "\"fromDay\": 95", "from day 90 on one could enter nowhere"),
        ("General/config_total_rank.json", "\"name\": \"通玄\"", "\"name\": \"通元\"", "no map has a 通元界石. Did you mean \"通玄界石\"?"),
        ("General/config_total_rank.json", "\"idx\": 105", "\"idx\": 106", "its winner has no title. Write one into General/config_chenghao.json, with \"106-1\" in get_v."),
        ("100/config_zm_skills.json", "\"hard\": [2, 3, 4, 5, 6, 7, 8, 9, 10, 11],", "", "no sect can learn it without"),
        ("100/config_city_100.json", "\"pos\": [\n        -1,\n        2\n      ],", "", "part 2 has no place at ()"),
        ("100/config_city_100.json", "        -2,\n        1\n", "        0,\n        1\n", "row 4 (青灯城), pos: row 3 lies there already."),
        ("100/config_zm_skills.json", "\"type\": \"生活\"", "\"type\": \"生话\"", "no page shows skills of type \"生话\". Did you mean \"生活\"?"),
        ("100/config_zm_skills.json", "\"xl_key\": \"物攻\"", "\"xl_key\": \"物功\"", "no skill can strengthen \"物功\""),
        ("General/config_f_qiyu.json", "\"修真经验\"", "\"修真经念\"", "no gain is called \"修真经念\". Did you mean \"修真经验\"?"),
        ("100/config_lianqi.json", "\"AddK\": [\"物伤\", ", "\"AddK\": [", "the lists go together but have"),
        ("100/config_taozhuang.json", "\"AddV\": [3],", "", "row 1 (团圆), AddK and AddV: the lists go together but have 1 and 0 entries."),
        ("Varnok/config_game_VK_HuoDong.json", "偷油鼠", "偷油猫", "no person is called \"偷油猫\". Did you mean \"偷油鼠\"?"),
        ("Varnok/config_game_VK_HuoDong.json", "\"name\": \"典当铺\"", "\"name\": \"当铺\"", "\"典当铺\" cannot be reached"),
        ("Battle/config_persons.json", "元婴雷劫6", "元婴雷劫5", "the game calls for \"元婴雷劫6\""),
        ("config_dati.json", "\"Right\": \"元婴\"", "\"Right\": \"筑基\"", "comes twice"),
        ("Varnok/config_varnok_action.json", "\"id\": \"900002\",", "\"id\": \"900002\", \"name\": \"酒馆\",", "every card with the title \"酒馆\" would lose its own answers"),
        ("config_character_action.json", "你放反了。", "有人要给妹妹提亲。", "\"提亲\" is for grown-ups, and 妹妹 is none"),
        ("config_character_action.json", "关闭对话框", "关闭对话匡", "row 1002, rewardName: nobody knows the keyword \"关闭对话匡\". Did you mean \"关闭对话框\"?"),
        (Actions, "\"resultTo\": [\"修真·吐纳\", ", "\"resultTo\": [\"修真·吐呐\", ", "no row is called \"修真·吐呐\". Did you mean \"修真·吐纳\"?"),
        (Actions, "\"把鸡蛋埋在面底下\"", "\"把鸡蛋埋在面底下（1块灵石）\"", "names a price that \"家里人的生辰·把鸡蛋埋在面底下\" doesn't take"),
        (Actions, "\"r_name\": [\"[修真]\"]", "\"r_name\": [\"[修貞]\"]", "the rules know no \"[修貞]\". Did you mean \"[修真]\"?"),
        (Actions, "（[奖励]）", "（[奖历]）", "nothing replaces [奖历]. Did you mean \"[奖励]\"?"),
        (Actions, "一直停到雪落厚了一寸。", "一直停到雪落厚了一寸。（[奖励]）", "the player would take [奖励] for his own"),
        (Actions, "\"[事件-成年]\"", "\"[事件-长大]\"", "no row ever records [事件-长大]"),
        (Actions, "\"game_time\": 2", "\"game_time\": 9", "this event can come again in the same life. Write 2."),
        (Actions, "\"addRoundType\": \"炉火上梁\"", "\"addRoundType\": \"炉火\"", "the answer 炉火上梁·扔灵草 doesn't count for this card"),
        (Actions, "[FFEB04]送行林·种枣", "[FFEB04]老黄狗·种枣", "the card is called \"送行林\", and this answer isn't."),
        (Actions, "第二天，[接受者]把洗干净的碗", "第二天，石满仓把洗干净的碗", "石满仓 may be dead by then"),
        (Actions, "[三年前-吃了糖]", "[事件-吃了糖]", "\"当年\" may be said a year after [事件-吃了糖]"),
        (Actions, "你借宿荒村，主人煮了面", "你借宿荒村，家里那位煮了面", "speaks of 家里那位, and nothing says that the hero is married"),
        ("Battle/config_persons/story.json", "\"6001\": {\n      \"id\": \"6001\"", "\"1\": {\n      \"id\": \"1\"", "Battle/config_persons.json has this row already"),
        ("config_place_pos_1.json", "over_to:x_3_y_-4", "over_to:x_3_y_-9", "滑草坡 leads to x_3_y_-9, which is no place"),
        ("3/config_place_pos_3_1.json", "\"X_1\": \"", "\"X_5\": \"", "nobody can walk to"),
        ("config_character_pos_1.json", "\"name\": \"凌霸\"", "\"name\": \"凌罢\"", "row 901 (凌罢), name: nobody here is called \"凌罢\". Did you mean \"凌霸\"?"),
        ("config_character_pos_1.json", "\"uDay\": 31", "\"uDay\": 32", "uDay: chapter 1 never shows day 32"),
        ("config_character_action.json", "“四千！”", "“一万二！”", "row 5005, costTo: it costs 4000, and whoever can't pay reads of 一万二 in row 9906."),
        ("2/config_character_action_2_1.json", "钱不够买一锅的姜。你拿勺子搅了两圈，搅上来的还是昨天那个味。", "", "row 9282, costTo: whoever can't pay reads nothing."),
        ("config_character_action.json", "\"1090\", \"100001\"", "\"1090\", \"1\"", "row 1001 (妹妹), resultTo: no node is called 1"),
        ("config_character_action.json", "\"咸菜石头我洗了", "\"[相识多年]咸菜石头我洗了", "row 1001 (妹妹), speakText: the player would read [相识多年]"),
        ("General/config_empty_place.json", "[没有副本_席散]", "[没有副本_席撒]", "told: nothing ever records 副本_席撒. Did you mean \"副本_席散\"?"),
        ("config_character_action.json", "\"moreText\": [\"", "\"moreText\": [\"[当天已谈话]", "Only what is told at once may begin so."),
        ("2/config_city_2.json", "\"田婶\"", "\"田嫂\"", "no person is called \"田嫂\""),
        ("2/config_character_2_3.json", "\"isRole\": true", "\"isRole\": false", "is a person elsewhere in this chapter"),
        ("config_rumors.json", "\"date\": 5,", "\"date\": 4,", "date: day 4 belongs to row 4 already"),
        ("config_rumors.json", "\"date\": 61,", "\"date\": 46,", "nobody hears it on day 46"),
        ("config_day_event.json", "\"Day\": 2,", "\"Day\": 3,", "day 3 belongs to row 2"),
        ("config_player_action.json", "\"7~9\"", "\"7-9\"", "\"7-9\" is no amount. Write 5, or 3~7 for 3 to 6."),
        ("config_player_action.json", "17.25", "7.25", "7.25 never comes."),
        ("config_player_action.json", "\"condi_goodsV\": [\n        10\n", "\"condi_goodsType\": [1],\n      \"condi_goodsV\": [\n        10\n", "only the chance of a craft (3 in addType) takes this away"),
        ("config_player_action.json", "\"addRangeValue\": [\n        \"1~3\",\n        \"1\"\n      ],", "", "nothing says how much it brings"),
        ("config_player_action.json", "没敢出声。\",", "没敢出声。\",,", "done: a place in the list is empty. Is there a comma too many?"),
        ("config_goods.json", "\"addValue\": [\n        1\n      ],", "", "nothing says how much it turns into"),
        ("config_events.json", "\"倒着走的更夫\"", "\"打铁\"", "an action is called \"打铁\" already"),
        ("config_events.json", "config_plot_jing", "config_plot_jin", "nobody wrote \"config_plot_jin\"."),
        ("config_events.json", "\"target_reward\": \"甜米汤\"", "\"target_reward\": \"甜米粥\"", "a day knows no \"甜米粥\". Did you mean \"甜米汤\"?"),
        ("config_day_event.json", "\"x_0_y_-2\"", "\"x_0_y_-99\"", "eventKey: \"x_0_y_-99\" is no place there."),
        ("config_day_event.json", "\"罗家进攻\"", "\"罗府进攻\"", "eventKey: no day begins with \"罗府进攻\"."),
        ("config_next_steps.json", "{0}", "{10}", "can't be told. {0} to {9} stand for facts"),
        ("config_next_steps.json", "\"days\": [31, 31]", "\"days\": [31]", "days: write two numbers, the first and the last that count."),
        ("config_next_steps.json", "\"副本_阿飞一\"", "\"副本_阿飞壹\"", "there is no \"副本_阿飞壹\". Did you mean \"副本_阿飞"),
        ("config_day_lines.json", "\"副本_缺口碗\"", "\"副本_缺口碟\"", "condi: no memory is called \"副本_缺口碟\". Did you mean \"副本_缺口碗\"?"),
        ("config_plot_dang.json", "\"id\": 40,", "", "row 40, id: \"\" differs from the row's key. Write \"40\"."),
        ("config_plot_dang.json", "\"OptionText\": [\n        \"花掉再说\",\n        \"回去赎\"\n      ],\n      \"OptionTo\": [\n        \"12\",\n        \"14\"\n      ]",
            "\"OptionText\": []", "row 11, OptionText: there is nothing to answer"),
        ("config_plot_dang.json", "\"GO_TO_40\"", "\"40\"", "row 13, eventV: \"40\" leads to no node of this tale. Write GO_TO_40 for node 40."),
        ("config_plot_dang.json", "\"35\"\n", "\"99\"\n", "row 31, OptionTo: \"99\" leads to no node"),
        ("config_plot_dang.json", "\"eventResult\": [\n        1,\n        2\n",
            "\"eventResult\": [\n        1,\n        1\n", "row 32, eventResult: it may end with 2 (战斗Failed), and nothing follows then."),
        ("config_plot_dang.json", "\"无影朝奉\"\n", "\"无影朝俸\"\n", "row 32, eventV: no person is called \"无影朝俸\". Did you mean \"无影朝奉\"?"),
        ("config_plot_dang.json", "\"晶石\"", "\"晶右\"", "row 13, rewardGoods: a day knows no \"晶右\". Did you mean \"晶石\"?"),
        ("config_plot_dang.json", "\"2&5\"", "\"2\"", "row 15, rewardNumS: \"晶石&境界\" and \"2\" go together"),
        ("Varnok/config_explain.json", "\"type\": \"矿石\"", "\"type\": \"矿右\"", "the game knows no goods of type \"矿右\". Did you mean \"矿石\"?"),
        ("Varnok/config_explain.json", "\"AddRange\": 100", "\"AddRange\": 0", "nobody gains any 魅力 by it"),
        ("Battle/config_wugong.json", "\"CanWuGF\": \"翻地\"", "\"CanWuGF\": \"翻天\"", "no item is called \"翻天\""),
        ("Varnok/config_explain/story.json", "[\"樊铁匠\", ", "[\"范铁匠\", ", "nobody called \"范铁匠\" sells anything. Did you mean \"樊铁匠\"?"),
        ("Varnok/config_explain/story.json", "\"buyMoney\": 16000", "\"buyMoney\": 0", "row 11022 (铁锅帽), buyMoney: 樊铁匠 can't sell it without a price."),
        ("Varnok/config_explain/story.json", "\"AddKey\": \"魔伤\"", "\"AddKey\": \"魔功\"", "row 11025 (烧火钳), AddKey: \"魔功\" does nothing here."),
        ("Varnok/config_explain.json", "驴在它跟前停了三回。第四回，矿工也停了。", "", "row 248 (绊驴铁), explain: whoever taps it reads nothing."),
        ("100/config_lianqi.json", "\"lqf_lv\": 2,", "\"lqf_lv\": 20,", "there is no talisman of grade 20. Write 1 to 9."),
        ("100/config_taozhuang.json", "\"weight\": 8,", "", "row 2 (赶路), weight: 0 never comes."),
        ("Battle/config_wugong.json", "\"m_fXiuZhenRate\": 0.5,", "", "row 3 (基础心法), m_fXiuZhenRate: nobody gains anything"),
        ("General/config_XingGe.json", "\"随和\", \"热心\"", "\"随合\", \"热心\"", "no personality is called \"随合\". Did you mean \"随和\"?"),
        ("General/config_wuhang.json", "\"n_list\": [\"金\", \"火\"]", "\"n_list\": [\"铜\", \"火\"]", "no element is called \"铜\""),
        ("General/config_tianfu.json", "\"AddK\": [\"体质\", ", "\"AddK\": [\"体格\", ", "no talent can raise \"体格\". Did you mean \"体质\"?"),
        ("General/config_LiChang.json", "\"1\": {", "\"4\": {", "the game needs a row 1"),
        ("General/config_LiChang.json", "\"name\": \"邪恶\"", "\"name\": \"\"", "nobody reads on which side"),
        ("100/config_son_action.json", "\"200\": {", "\"201\": {", "the game needs a row 200"),
        ("100/config_son_action.json", "\"修真资质\"", "\"修真资格\"", "no child can be given \"修真资格\". Did you mean \"修真资质\"?"),
        ("100/config_son_action.json", "\"1~2\"", "\"1-2\"", "\"1-2\" is no amount"),
        ("100/config_son_action.json", "\"20~40\"", "\"40~20\"", "\"40~20\" is no amount"),
        ("100/config_son_action.json", "\"2\": {\n      \"id\": \"2\"", "\"two\": {\n      \"id\": \"two\"", "\"two\" can't begin one"),
        ("100/config_lianqi.json", "\"2\": {\n      \"id\": \"2\"", "\"02\": {\n      \"id\": \"02\"", "each forged piece keeps that of its recipe"),
        ("100/config_lianqi.json", "\"QH_V\": [1]", "\"QH_V\": [0]", "0 can't be handed over"),
        ("Varnok/config_explain.json", "\"AddValue\": 8,", "", "0 is no gain. Write how much 修真速度 it gives."),
        ("General/config_tianfu.json", "\"手不抖\"", "\"手不抖+\"", "a bag takes whatever follows a \"+\" for a level"),
        ("Varnok/config_game_VK_job.json", "\"limit_sex\": \"女\"", "\"limit_sex\": \"女子\"", "row 3 (小师妹), limit_sex: \"女子\" keeps nobody out."),
        ("Varnok/config_game_VK_relation.json", "\"nick1\": \"师父\"", "\"nick1\": \"\"", "nick1: the two don't know what to call each other."),
        ("Varnok/config_game_VK_relation.json", "\"[求亲]\"", "\"[提亲]\"", "row 1 (相识), show_condi: \"[提亲]\" hides the action from nobody."),
        (Actions, "\"[玩家异性最高好友度]\"", "\"[玩家异性好友度]\"", "to_target: the rules know no \"[玩家异性好友度]\". Did you mean \"[玩家异性最高好友度]\"?"),
        (Actions, "\"38.1.1\"", "\"38.13.1\"", "auto_data: no year of a life begins on 38.13.1."),
        (Actions, "\"type\": 1,\n      \"auto_key\": \"井边凉\"", "\"auto_key\": \"井边凉\"", "type: nothing happens. Write 1 for a row that runs"),
        (Actions, "\"target_pd\": \"自己\",", "", "target_pd: nobody begins it, so it never happens."),
        (Actions, "\"condiV\": [65]", "\"condiV\": [0]", "condiV: a chance of 0 never comes."),
        ("Varnok/config_varnok_action.json", "\"900003\", ", "\"900033\", ", "resultTo: no node is called 900033."),
        ("config_jingjie.json", "\"name\": \"炼气三重天\"", "\"name\": \"\"", "name: a life tells of the realm by its first two letters"),
        ("config_dati.json", "一个大境界分成几重天？", "", "Question: nobody can answer what isn't asked."),
        (Actions, "\"r_name\": [\"修真经验\", \"修真资质\", \"灵草\"],", "", "r_name: results and their numbers go together"),
        (Actions, "\"12.1.1~30.1.1\"", "\"十二\"", "auto_data: no year of a life begins on 十二."),
        (Actions, "\"cond_f_Range\": [\"2~3\"]", "\"cond_f_Range\": [\"2-3\"]", "cond_f_Range: \"2-3\" has no two ends. Write them as in 0.5~2."),
        (Actions, "\"74.1.1\"", "\"99.1.1\"", "auto_data: no year of a life begins on 99.1.1."),
        (Actions, "\"全场的账·跟掌柜一道洗碗\"]", "\"全场的账·认了这笔账\"]", "row 13019 (全场的账), resultTo: every answer costs something."),
        ("Varnok/config_game_VK_HuoDong.json", "[100, 100, 70, 60]", "[100, 100, 0, 60]", "row 12 (三层地窖), r_rand: that is no chance. Write 1 to 100."),
        (Actions, "[伴侣]", "[伴俣]", "nothing replaces [伴俣]."),
        ("Varnok/config_game_VK_job.json", "\"job_lv\": 6", "\"job_lv\": 5", "row 6 (长老), job_lv: whoever rises to 大长老 doesn't stand higher: 5 isn't above 5."),
        (Actions, "\"auto_late\": 8,", "\"auto_late\": 80,", "auto_late: in some lives it would wait for year 130, and 92 is the last."),
        (Actions, "\"auto_key\": \"雨打瓦\"", "\"auto_key\": \"雨打瓜\"", "neither a year nor a drink asks for \"雨打瓜\". Did you mean \"雨打瓦\"?"),
        (Actions, "\"200~301\"", "\"200-301\"", "\"200-301\" is no amount. Write 5, or 3~7 for 3 to 6."),
        (Actions, "\"r_type\": [\"成功\", \"成功\", \"失败\", \"失败\"]", "\"r_type\": [\"成功\", \"成功\", \"失敗\", \"失败\"]", "\"失敗\" would be given for a success."),
        (Actions, "{ \"纪小灯\": \"执事\" }", "{ \"纪小灯\": \"执士\" }", "offices: no job is called \"执士\". Did you mean \"执事\"?"),
        ("Varnok/config_life_moment.json", "\"name\": \"老路\"", "\"name\": \"老露\"", "\"老露\" happens in no life. Did you mean \"老路\"?"),
        ("Varnok/config_life_moment.json", "你筑基了。", "你筑基了{。", "你筑基了{。\" can't be told. Braces stand for nothing here."),
        ("Varnok/config_life_moment.json", "{0}", "{2}", "can't be told. Braces may hold 0."),
        (Actions, "\"condiK\": [\"随机\"]", "\"condiK\": []", "the lists go together"),
        (Actions, "\"condiV\": [97]", "\"condiV\": [100]", "leads back here without end"),
        ("config_character_action.json", "\"xg_k\": [\"钉掌布鞋\"", "\"xg_k\": [\"丁掌布鞋\"", "no item is called \"丁掌布鞋\". Did you mean \"钉掌布鞋\"?"),
        ("config_character_action.json", "\"951\", \"952\"", "\"951\", \"950\"", "row 8700 (看门狗), copyPos: the schedule has no entry 950 for 看门狗."),
        ("100/config_character_action_100_11.json", "\"copySpeak\": [", "\"copySpeak\": [\"（吱。）\", ", "at each of these places he says something of his own"),
        ("100/config_character_action_100_4.json", "\"pk_id\": \"10320\"", "\"pk_id\": \"10340\"", "needs the number 10341, which belongs to row 10341"),
        ("100/config_character_action_100_1000.json", "\"宗门-普通\"", "\"宗门-普遍\"", "no sect has errands of the kind \"宗门-普遍\". Did you mean \"宗门-普通\"?"),
        ("100/config_character_action_100_1.json", "\"cost_id\": \"1011\"", "\"cost_id\": \"1011\", \"minFriend\": 30",
            "缺球的石狮 has no answers for somebody with a friendship of 0"),
        ("3/config_character_action_3_1.json", "\"minFriend\": 80,", "", "row 3300 (林依凝), minFriend: nobody is ever greeted so: row 3311"),
        ("3/config_character_action_3_1.json", "[副本_席_花厅][副本_席_灯]", "[副本_席_花厅][副本_席_灯灯]", "副本_席_灯灯"),
        ("2/config_character_action_2_6.json", "\"pos_0_1\", \"副本_认得画板\"", "\"副本_落过水\"", "row 6120_又 (三尺空当), priority: nobody is ever greeted so: row 6124"),
        ("config_character_action.json", "\"2090_结束\"", "\"2090_完\"", "nobody thanks for the present. Write a row 2090_结束."),
        ("config_character_action.json", "\"rewardName\": [\"子窗口\"]", "\"rewardName\": [\"子窗口\", \"修真增加\"]", "\"子窗口\" only opens the next card."),
    ];

    /// <summary>All at once: reading the tables takes long, and no fault may hide another.</summary>
    [Fact]
    public void Broken_tables_are_named_with_every_place()
    {
        // Copying the dictionary is enough, since its values are strings: breaking a file puts a
        // new string into the copy and leaves the one in tables as it was.
        var broken = new Dictionary<string, string>(tables);
        // The faults go onto the same copy one after the other, so a row meets the text that
        // earlier rows of its file have left behind. Their order can matter: one row turns the
        // first （[奖励]） into （[奖历]）, and a later one adds a new （[奖励]）. The other way round, the
        // added one might be hit instead.
        foreach (var (file, right, wrong, _) in faults)
        {
            // Catches a row of faults that no longer fits its table, be it that the table was
            // reworded or that an earlier row has already replaced these words. Rows that span
            // several lines contain \n and the indents, so another layout of the file fails here
            // too. Without this check ReplaceFirst would throw, and nothing would tell which text
            // is missing.
            Assert.Contains(right, broken[file]);
            // Breaks the first occurrence only, and the finding often names the row in which that
            // one stands. For example, "weight": 8, is expected to be missed in row 2 (赶路). A new
            // row above it with the same words would take the damage instead, and the expected
            // finding would no longer come; then the words in faults need more context to be
            // unique.
            broken[file] = ReplaceFirst(broken[file], right, wrong);
        }
        // One run of the checks for all the damage together. The list is made at once because the
        // assertion below searches it again for each fault, and a lazy query would be carried out
        // anew every time.
        var problems = CheckData.Problems(new(broken)).Select(problem => problem.ToString()).ToList();
        // A fault counts as found when at least one line begins with its file and contains its
        // finding. For 供俸 that is a line beginning with Varnok/config_game_VK_job.json that also
        // holds "row 2 (内门弟子), up_next: no job is called". Findings beyond the expected ones are
        // let through, as their number isn't compared. Assert.All goes on after a miss and reports
        // each fault that wasn't named, so a single run shows all the gaps.
        Assert.All(faults, fault =>
            Assert.Contains(problems, problem => problem.StartsWith(fault.File, StringComparison.Ordinal) && problem.Contains(fault.Finding)));
    }

    /// <summary>Hundreds of names that nobody finds any more would bury the one comma.</summary>
    [Theory]
    [InlineData("Varnok/config_explain/story.json", "\"id\": \"7004\",", "\"id\": \"7004\"", "line ")]
    [InlineData("Varnok/config_explain/story.json", "\"7004\": {", "\"7003\": {", "'7003' already exists")]
    [InlineData("General/config_sever_info.json", "凡界一区", "\uFFFD\uFFFD", "Save the file as UTF-8.")]
    public void Of_a_file_that_cant_be_read_only_that_is_named(string file, string right, string wrong, string finding)
    {
        var broken = new Dictionary<string, string>(tables) { [file] = ReplaceFirst(tables[file], right, wrong) };
        // Fails on a second problem as well, and that is the point: other tables refer to rows of
        // this file, and while it can't be read, the names they miss must not be listed as faults
        // of their own.
        var problem = Assert.Single(CheckData.Problems(new(broken)));
        Assert.Equal(file, problem.File);
        // The path has to match exactly, whereas the text only has to contain the finding, so the
        // reader's own message around it may vary.
        Assert.Contains(finding, problem.Text);
    }

    [Fact]
    public void A_folder_without_a_map_isnt_in_order()
    {
        // The system adds a random ending to the name, so runs side by side don't share a folder.
        var folder = Directory.CreateTempSubdirectory("varnok-tables");
        try
        {
            // Run takes arguments as from a command line and returns a number. The first call gets
            // a folder that exists but is empty, the second a path below it that was never
            // created. Both must end with 2, so a missing folder has to be answered with a code
            // and not with an exception.
            Assert.Equal(2, CheckData.Run(["--own", folder.FullName]));
            Assert.Equal(2, CheckData.Run(["--own", Path.Combine(folder.FullName, "tables")]));
        }
        finally
        {
            // Stands in finally so that the folder also goes when an assertion fails.
            folder.Delete(recursive: true);
        }
    }

    [Fact]
    public void A_row_over_which_a_check_stumbles_hides_no_other_fault()
    {
        const string words = "100/config_texts.json", jobs = "Varnok/config_game_VK_job.json";
        // As a tree of JSON one entry can be addressed by its keys and replaced whole, whatever it
        // contains. ToString later writes the file in a layout of its own, which doesn't matter
        // here because no text is searched in it afterwards.
        var written = Newtonsoft.Json.Linq.JObject.Parse(tables[words]);
        // A bare number takes the place of a whole entry. The file can still be parsed, so it
        // isn't turned away as unreadable like those in the theory above; the trouble starts only
        // when a check looks into this row. If one of the two outer keys is renamed, this line
        // throws before anything is checked.
        written["data"]!["奇遇加码"]!["2"] = 7;
        // The second fault lies in another file, so it can only be reported if the checks go on
        // after stumbling over the first. Replace changes every place with these words, unlike
        // ReplaceFirst, and does nothing if there is none; in that case the finding is missing and
        // the assertion below fails.
        var broken = new Dictionary<string, string>(tables) { [words] = written.ToString(), [jobs] = tables[jobs].Replace("\"up_next\": \"供奉\"", "\"up_next\": \"供俸\"") };
        // Looks for 供俸 alone and leaves open what is said about the damaged entry.
        Assert.Contains(CheckData.Problems(new(broken)), problem => problem.Text.Contains("供俸"));
    }

    [Fact]
    public void Romance_without_the_tag_for_grown_ups_is_refused()
    {
        // The quotes are removed together with the tag, so no empty string stays behind in the
        // list. Replace takes the tag out of all the rows, so the test doesn't depend on which of
        // them leads to [夫妻].
        var untagged = new Dictionary<string, string>(tables) { [Actions] = tables[Actions].Replace("\"[事件-成年]\"", "") };
        // Compares the beginning of the text without file or row. What counts is the reason: the
        // result [夫妻] alone makes a row one for grown-ups, even if the tag that says so is
        // missing.
        Assert.Contains(CheckData.Problems(new(untagged)), problem => problem.Text.StartsWith("the result [夫妻] makes this a row for grown-ups", StringComparison.Ordinal));
    }

    [Fact]
    public void The_story_offers_romance_to_grown_ups_only()
    {
        const string persons = "Battle/config_persons/story.json";
        // Name and age are replaced as one piece, across the line break and the six spaces of the
        // shipped layout, so that 林依凝 becomes younger and not everybody who is 20. At 17 the check
        // no longer takes her for a grown-up. If her age or the layout changes in the table,
        // Replace finds nothing, and the test fails for want of the finding.
        var young = new Dictionary<string, string>(tables)
        {
            [persons] = tables[persons].Replace("\"Name\": \"林依凝\",\n      \"m_uAge\": 20", "\"Name\": \"林依凝\",\n      \"m_uAge\": 17"),
        };
        // The offer of 求亲 itself is left as shipped; her age alone must be enough to have it
        // refused.
        Assert.Contains(CheckData.Problems(new(young)),
            problem => problem.Text.StartsWith("\"求亲\" is for grown-ups, and 林依凝", StringComparison.Ordinal));
    }

    /// <summary>
    /// The second argument is the set of pictures that exist. It holds a single one here, so a
    /// person who needs 男小01 has to be reported, under the field name. The tables are the shipped
    /// ones, which give no finding when they are checked without such a set.
    /// </summary>
    [Fact]
    public void A_portrait_that_nobody_painted_is_named() =>
        Assert.Contains(CheckData.Problems(new(tables, new HashSet<string> { "人/男01" })),
            problem => problem.Field == "name" && problem.Text.Contains("男小01"));

    [Fact]
    public void A_place_of_the_years_menu_without_a_look_is_named()
    {
        const string looks = "General/config_look_place.json";
        // Renames the place in the table of looks only. The menu goes on asking for 旱渡口, which now
        // has no look, while 汉渡口 has one that nobody asks for.
        var renamed = new Dictionary<string, string>(tables) { [looks] = tables[looks].Replace("\"旱渡口\"", "\"汉渡口\"") };
        // Both conditions are put to the same problem, so one finding must name the place that
        // lacks a look and also the similar name that was found instead. Two separate findings,
        // one for each name, wouldn't do.
        Assert.Contains(CheckData.Problems(new(renamed)),
            problem => problem.Text.Contains("\"旱渡口\" has no icon and line") && problem.Text.Contains("汉渡口"));
    }

    [Fact]
    public void A_book_that_is_sold_for_more_than_it_costs_is_named()
    {
        const string goods = "Varnok/config_explain.json";
        var folder = Directory.CreateTempSubdirectory("varnok-tables");
        try
        {
            // The same folder from which tables was read, so the changed text written below fits
            // the files copied around it.
            string shipped = Path.Combine(AppContext.BaseDirectory, "Data");
            // StartOfTheGame is given a folder, so the changed table has to lie on disk among all
            // the others. With a full copy the price is the only difference from the shipped set,
            // and the shipped files themselves stay as they are for the other tests.
            foreach (string file in Directory.EnumerateFiles(shipped, "*.json", SearchOption.AllDirectories))
            {
                // Keeps the subfolder: Varnok/config_explain.json lands in Varnok below the
                // temporary folder. Without it, files of the same name from different folders
                // would collide.
                string copy = Path.Combine(folder.FullName, Path.GetRelativePath(shipped, file));
                // File.Copy creates no folders, so this has to come first. For a folder that is
                // already there it does nothing, which lets it run for each file.
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
            // Has to follow the loop, because File.Copy throws when its target exists. The price
            // falls from 40 to 0.5 for the first item whose list of sellers ends with 三界商人 and
            // which costs 40. It can then be sold for more than it costs, and buying and selling
            // it in turn would bring a gain each time.
            File.WriteAllText(Path.Combine(folder.FullName, goods),
                ReplaceFirst(tables[goods], "\"三界商人\"],\n      \"buyLS\": 40", "\"三界商人\"],\n      \"buyLS\": 0.5"));
            // Demands that this is the only problem, so the cheap price must not set off other
            // findings. Just the end of the text is compared; which item it names is left open.
            var problem = Assert.Single(CheckData.StartOfTheGame(folder.FullName, TableSet.Read(folder.FullName)));
            Assert.EndsWith("endless money.", problem.Text);
        }
        finally
        {
            // Recursive, because the copied tables lie in subfolders and a folder that isn't empty
            // can't be deleted otherwise.
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// Changes one occurrence where string.Replace would change them all. The old text has to be
    /// present: otherwise IndexOf gives -1 and the slice throws, which stops a test from quietly
    /// checking undamaged tables.
    /// </summary>
    static string ReplaceFirst(string text, string old, string with)
    {
        var at = text.IndexOf(old, StringComparison.Ordinal);
        // Joins what lies before the match, the new text and what lies behind the match. For "a b
        // a" with a replaced by c, at is 0, the front is empty and the rest " b a", which gives "c
        // b a". An empty new text simply cuts the words out, as many rows of faults do to remove a
        // field.
        return text[..at] + with + text[(at + old.Length)..];
    }
}
