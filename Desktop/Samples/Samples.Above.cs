/*
 * Shows the online windows by handing them replies built on the spot instead of waiting for a
 * server. Entries of Above first lay the ground they need, then open a window and often call its
 * button callbacks to reach a deeper page. AtHomeAbove supplies the map and the kind of save,
 * BeANewcomer lowers the player's experience, and Letters fills the chat cache. Sect, Realm and
 * OtherRealms build replies that several entries use, while Hall and Yard also open the window for
 * them.
 */
namespace Varnok.Desktop;

// The world above, as if its server had answered.
static partial class Samples
{
    static readonly Dictionary<string, Action> Above = new()
    {
        ["ChatWinMaFS"] = () => Letters(() => UIManage.GI().ShowChatWin4FS(null, null, 0)),
        ["ChatWinMaFSTwo"] = () => Letters(() => UIManage.GI().ShowChatWin4FS(null, "欧阳晚晴", 7)),
        ["BattleStateMenuSpending"] = () =>
        {
            CharacterSheet("属性");
            // The sheet can be fetched only once it is open. Its parts are then shown and hidden
            // directly, whatever the player has to spend.
            var sheet = BattleStateMenu.GI()!;
            (sheet.m_oUseJD.IsShown, sheet.m_oMaxJD.IsShown, sheet.Origin.IsShown) = (true, true, false);
        },
        ["SokobanMa"] = () => Yard(""),
        ["SokobanMaStart"] = () => UIManage.GI().ShowTianDao().Flush(new() { round = 3 }),
        ["SokobanMaLarge"] = () => Yard("", "##############\n#@ $         #\n#  .         #\n#     #      #\n##############"),
        ["ZM_BaseInfo"] = () => UIManage.GI().ShowZongMen(new() { zm_rc = Sect(), min_ft = 1200, canJoin = true }),
        ["ZM_BaseInfoMembers"] = () =>
        {
            // Unlike in ZM_BaseInfo, canJoin is left unset here.
            UIManage.GI().ShowZongMen(new() { zm_rc = Sect() });
            var page = ZM_BaseInfo.GI()!;
            // Runs the callback of the third tab as a click would. The page has to be on that tab
            // before FlushAllPD brings the people to list.
            page.Tabs[2].cb!();
            Session.Current.Stage.Settle();
            Session.Current.Stage.Find<CenterText>()?.Destroy(); // no server answers here
            page.FlushAllPD(new()
            {
                page = 1,
                isZongZhu = true,
                list =
                [
                    new() { nick = "欧阳晚晴", ft = 1290210, gx = 2840, max_gx = 35200, id = 2, loginDay = 29 },
                    new() { nick = "陆小满", ft = 43000, gx = 12, max_gx = 80, id = 3 },
                ],
            });
        },
        ["ZM_RenMian"] = () =>
        {
            // The player's own id becomes the one that Sect gives its 宗主, so it has to be set
            // before the window opens.
            Manage.GI().m_sID = "1";
            UIManage.GI().ShowRenMian(new() { isRenM = true, zm_rc = Sect() });
        },
        ["ZM_WuDao"] = () => Hall(""),
        ["ZM_WuDaoLesson"] = () =>
        {
            // The stones must be in the bag before the hall opens on the lesson.
            ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", 1000);
            UIManage.GI().ShowWuDao(new()
            {
                dic = new() { ["芒种催雨"] = new() { name = "芒种催雨", lv = 5 } },
                lv = 1,
                gx = 200,
                rate = 1.5f,
                yx_name = "芒种催雨",
                isLearn = true,
            }, "");
            var hall = ZM_WuDao.GI()!;
            hall.Tabs[1].cb!();
            hall.listP.First(kind => kind.m_sName == "法术").m_oBtn.cb!();
            // The same listP is read again because the click on 法术 has filled it with arts in
            // place of kinds. First throws if the art is not among them, so the tab, the kind and
            // the art have to be chosen in this order.
            hall.listP.First(art => art.m_sName == "芒种催雨").m_oBtn.cb!();
        },
        ["ZM_WuDaoOne"] = () =>
        {
            Hall("");
            // Takes the first art listed, so the dic that Hall sends must not be empty.
            ZM_WuDao.GI()!.listP[0].m_oBtn.cb!();
        },
        ["KuangMaAbove"] = () =>
        {
            AtHomeAbove();
            UIManage.GI().ShowWK_Win();
        },
        ["LiLianMa"] = () =>
        {
            BeANewcomer();
            UIManage.GI().ShowLiLianwin();
        },
        ["FS_LiLianMa"] = () =>
        {
            BeANewcomer();
            // This sample and the next differ in isWH and in sdNum, which only this one sets; the
            // player's low experience is the same in both.
            Session.Current.Stage.Add(new FS_LiLianMa(new() { sdNum = 2 }, isWH: false));
        },
        ["FS_LiLianMaElements"] = () =>
        {
            BeANewcomer();
            Session.Current.Stage.Add(new FS_LiLianMa(new(), isWH: true));
        },
        ["WoFangWin"] = () => Session.Current.Stage.Add(new WoFangWin(new() { baseC = new() { lastTask = "2" } })),
        ["WoFangWinCard"] = () =>
        {
            AtHomeAbove();
            LiLianOne.Explain(FuBenD_Ma.GI().getD4ID("17")!, CW_TypeEnum.挂机奖励);
        },
        ["WoFangWinWays"] = () =>
        {
            AtHomeAbove();
            LiLianOne.Explain(FuBenD_Ma.GI().getD4ID("40")!, CW_TypeEnum.挂机);
        },
        ["NewRealm"] = () =>
        {
            AtHomeAbove();
            UIManage.GI().ShowNewRealm("筑基");
        },
        ["WoFangWinJourneys"] = () =>
        {
            // Only journey 41 is marked as ended, so the third tab has one finished journey to
            // tell apart from the rest.
            var room = Session.Current.Stage.Add(new WoFangWin(new() { fb_ws_d = new() { ["41"] = new() { isEnd = true } } }));
            room.Tabs[2].cb!();
        },
        ["WoFangWinCompanions"] = () =>
        {
            var room = Session.Current.Stage.Add(new WoFangWin(new()));
            room.Tabs[2].cb!();
            room.m_oFriendC.cb!();
            // The callback of m_oFriendC must have opened SimpleSelWin by now, and its list needs
            // at least two entries because the second is taken. It is tapped only after the stage
            // has settled.
            var companion = SimpleSelWin.GI()!.listGo[1];
            Session.Current.Stage.Settle();
            companion.m_oName.Tap();
        },
        ["RoomMa"] = () =>
        {
            AtHomeAbove();
            Session.Current.Stage.Add(new RoomMa()).Init(OtherRealms());
        },
        ["RoomMaAncestor"] = () =>
        {
            AtHomeAbove();
            // IsAtGate is set in the initializer, so it already holds when Add receives the page
            // and when Init runs.
            var page = Session.Current.Stage.Add(new RoomMa { IsAtGate = true });
            page.Init(OtherRealms());
            // The mode is changed after Init, once the page has its realms.
            page.SelMode(true);
        },
        ["YiJieChooseMa"] = () =>
        {
            AtHomeAbove();
            UIManage.GI().ShowYiJieWin(Realm(3, 4));
        },
        ["YiJieChooseMaTalents"] = () =>
        {
            AtHomeAbove();
            UIManage.GI().ShowYiJieWin(Realm(3, 4));
            // Last picks the newest window of this type, the one the line above has just opened.
            var departure = Session.Current.Stage.Windows.OfType<YiJieChooseMa>().Last();
            departure.m_oChooseTalent.cb!();
            // The talents are listed only after the callback above has run; the first of them is
            // then chosen.
            departure.Role.ListO[0].cb!();
        },
        ["YJ_ZhenYin"] = () =>
        {
            AtHomeAbove();
            // The second side has no top_pd_name, so the window is seen both with and without a
            // leading name.
            UIManage.GI().ShowZhenYin(new()
            {
                dic = new()
                {
                    ["正义"] = new() { sum_ft = 123456, city_num = 7, top_pd_name = "欧阳晚晴" },
                    ["邪恶"] = new() { sum_ft = 98765, city_num = 3 },
                },
            });
        },
        ["QiYu_Win"] = () => UIManage.GI().ShowQiYuWin(new()
        {
            wh_fb_name = "1101",
            sel_dic = new()
            {
                ["0"] = new() { qy_id = "3", name = "借半夜", need_t = 75, sum_t = 7200 },
                ["2"] = new() { qy_id = QiYuData.GI().m_oData.data.GetAt(25).Key, name = QiYuData.GI().m_oData.data.GetAt(25).Value.name, need_t = 30000, sum_t = 43200 },
            },
        }),
        ["QiYu_WinCard"] = () =>
        {
            AtHomeAbove();
            UIManage.GI().ShowQiYuWin(new());
            var offers = new WS_QY_GetChooseListRC { NextFlushT = 3600 };
            // Offers are keyed by their own id and taken in the order of the data, six at most.
            // The last line opens the third, so at least three are needed.
            foreach (var one in QiYuData.GI().m_oData.data.Values.Take(6)) offers.dic.Add(one.id, new() { qy_id = one.id, name = one.name });
            QiYu_Win.GI()!.FlushChoose(offers, 0);
            QiYu_Win.GI()!.listP[2].m_oC.cb!();
        },
        ["JiaZuUI_Ma"] = () =>
        {
            AtHomeAbove();
            // Both children are saved before the window opens, so that it finds them when it reads
            // the family.
            foreach (string name in (string[])["林小满", "林无咎"])
                ManageSave.GI().SavePD_SD(new() { n = name, borthN = name, e = PD_SD_E.PD_Son, preE = PD_SD_E.PD_Son, b_zz = 64, x_zz = 71, ld_zz = 55, lq_zz = 48, m = 66 });
            UIManage.GI().ShowJZ_Win();
            // The callback runs on the newest family window and turns it to its other view.
            Session.Current.Stage.Windows.OfType<JiaZuUI_Ma>().Last().m_oChange.cb!();
        },
        ["BangDingShouJi"] = () => UIManage.GI().ShowBangDingWin(),
        ["ChangKuWin"] = () =>
        {
            AtHomeAbove();
            var bag = ManagePerson.GI().m_oPlayerPD;
            // These goods are the player's side of the exchange, seven of each; what the store
            // holds comes separately in the reply below.
            foreach (string goods in (string[])["灵草", "陨铁", "一阶补天石", "二阶金灵石", "奇缘石"]) bag.addGoods4Bag(goods, 7);
            UIManage.GI().ShowChangKu(new()
            {
                max_num = 50,
                dic = new() { ["虚空石"] = new() { num = 3, lv = 1, baseN = "虚空石" }, ["洛阳铲"] = new() { num = 1, lv = 1, baseN = "洛阳铲" } },
            });
        },
        ["XiuLianUI_Ma"] = () => { AtHomeAbove(); UIManage.GI().ShowXiuLianWin().SetTime(0, 63); },
        ["LifeSkillWin"] = () => { AtHomeAbove(); UIManage.GI().ShowOtherSkills(null); },
        ["ZM_XueXiSel"] = () => { AtHomeAbove(); UIManage.GI().ShowZongMenXueXiSel(ZM_XueXiSel.Comprehend); },
        ["JingJiWin"] = () => UIManage.GI().ShowJingJiWin(new() { jj_zhishu = 1234.56, pm_pd_count = 17, un_get_pm_ls = 320, pm_ls = 100, un_get_xy_ls = 44, xy_ls = 44 }),
        ["TiaoZhanMa"] = () => UIManage.GI().ShowYueZhanWin(12345, 7, new() { wait_t = 512 }),
        ["FriendMa"] = () => UIManage.GI().ShowFriendWin(new()
        {
            page = 1,
            list =
            [
                new() { nick = "欧阳晚晴", msgC = new() { id = 1, isShiFu = true, lastT = 1_790_000_000, unReadNum = 12 } },
                new() { nick = "陆小满", msgC = new() { id = 2, lastT = 1_789_900_000 } },
                new() { nick = "凌霸", msgC = new() { id = 3, isChuShi = true, lastT = 1_789_000_000, unReadNum = 1 } },
            ],
        }),
    };

    /// <summary>
    /// Opens the puzzle on a level drawn as text, one row per line, in the usual Sokoban signs: #
    /// is a wall, $ a box, . a goal, * a box on a goal and @ the player. The default level has two
    /// loose boxes for two free goals, and two boxes already in place. Rows must stay equally long
    /// for the drawing to keep its shape.
    /// </summary>
    static void Yard(string moves, string level = "#########\n#  ##   #\n#  $    #\n# #  *  #\n#  .$@  #\n#   #   #\n#  .  # #\n#     * #\n#########") =>
        UIManage.GI().ShowTianDao().Flush(new() { round = 3, content = level, moves = moves, isStart = true });

    /// <summary>
    /// Builds a new object on each call, so a window that changes its reply does not alter the next
    /// sample. numPD is given and not counted from dicHX_PD: it says 42, while three people are
    /// named.
    /// </summary>
    static ZM_BaseInfoRC Sect() => new()
    {
        zm_name = "闲云宗",
        zm_id = 17,
        lv = 3,
        numPD = 42,
        ls = 12800,
        lq = 2100,
        fzd = 340,
        yx_name = "种植",
        dicHX_PD = new()
        {
            ["宗主"] = [new() { id = 1, name = "欧阳晚晴", ft = 90210 }],
            ["长老"] = [new() { id = 2, name = "陆小满", ft = 43000 }],
            ["核心弟子"] = [new() { id = 3, name = "白露", ft = 12000 }],
        },
    };

    /// <summary>
    /// Shows the hall with two arts. The second has no propress, so both cases are seen; learner is
    /// passed on to the window unchanged.
    /// </summary>
    static void Hall(string learner) => UIManage.GI().ShowWuDao(new()
    {
        ls = 12800,
        lq = 2100,
        max_lq = 3000,
        lv = 3,
        yx_name = "种植",
        dic = new() { ["种植"] = new() { name = "种植", lv = 7, propress = 120 }, ["挖矿"] = new() { name = "挖矿", lv = 2 } },
    }, learner);

    /// <summary>
    /// The clock stands at day 40, counted in seconds, and Realm starts each realm on the day of
    /// its id. Realms 1, 2 and 3 have therefore been open for 39, 38 and 37 days, and only the
    /// second has the player in it.
    /// </summary>
    static WS_GetRoomListRC OtherRealms() => new() { now = 86400 * 40, listR = [Realm(1, 1), Realm(2, 3, isMine: true), Realm(3, 4)] };

    /// <summary>
    /// A realm with three people in dicZY_PD, two marked 1 and one marked -1. Only id, cap and
    /// isMine vary; the start follows from id, so Realm(3, 4) starts at 259,200.
    /// </summary>
    static WS_GetRoomListRC_One Realm(int id, int cap, bool isMine = false) =>
        new() { id = id, jj_idx = cap, p_in = isMine, startTime = 86400 * id, wh_list = ["金", "木", "水"], dicZY_PD = new() { ["1"] = 1, ["2"] = 1, ["3"] = -1 } };

    /// <summary>Somewhere in the kitchen of the gods.</summary>
    static void AtHomeAbove((int, int) cell = default)
    {
        Map(Manage.OnlineChapter, 4, 1, cell);
        // Comes after Map, which puts a new save in place; a type set earlier would stay on the
        // old one. When the map already lies there, Map returns early and this writes the same
        // value again.
        ManageSave.GI().getSaveData().sd_type = (int)SaveDataE.YueKa_FS;
    }

    static void Letters(Action open)
    {
        AtHomeAbove();
        Manage.GI().m_uChatTimes = 8;
        int id = 0;
        // The number is raised before it is used and goes into both c_id and pd_id, except that 系统
        // gets pd_id 0. It runs on from one channel to the next: the first holds messages 1 to 8,
        // the second 9 to 16, so the same name comes with different ids.
        WS_FreeGetChatListRC_One Said(string name, string words, string title = "", string half = "1", ChatRC_OneEnum e = ChatRC_OneEnum.Default) =>
            new() { c_id = ++id, n = name, c = words, chenghao = title, fs_dq = half, pd_id = name == "系统" ? 0 : id, e = e };
        // Both channels get the same eight messages. The two with a type of their own, YueZhan and
        // PaiMai, carry JSON as their words, and its keys must remain those that the type expects.
        foreach (var channel in (ChatMode[])[ChatMode.World, ChatMode.ShiTu])
            ChatCache.SaveChatMsg(channel,
            [
                Said("欧阳晚晴", "谁看见我的左边那只筷子？右边那只很想它。", "洗碗第一"), Said("陆小满", "收灵草，要带土的。不带土的我自己会拔。", half: "2"),
                Said("凌霸", """{"preS":"明日辰时，石舟城外。输的人点灯，赢的人添油。","id":3,"ls":1}""", "守灯人", e: ChatRC_OneEnum.YueZhan),
                Said("采药老者", """{"nick":"白露","ls":3200,"gid_n":"六阶撑天丹","pm_id":3,"t":1790000000}""", "账房", "2", ChatRC_OneEnum.PaiMai),
                Said("阿飞", "炼体资质怎么涨？我跑了一夜，只涨了魅力。"), Said("系统", "门帘掀了一下。白露进来了，正在找一只没缺口的碗。"),
                Said("白露", "各位慢用，我去添一副碗筷。", "迟到者", "2"), Said("欧阳晚晴", "筷子找到了，在你碗里。", "洗碗第一"),
            ], 0);
        // No messages are stored for these channels, only a count of unread ones, enough to show a
        // mark beside each.
        foreach (var (channel, unread) in ((ChatMode, int)[])[(ChatMode.SystemE, 3), (ChatMode.YueZhan, 1), (ChatMode.ZongMen, 12)]) ChatCache.SaveChatMsg(channel, [], unread);
        Unanswered(open);
    }

    /// <summary>No server is there to say more, and nobody needs to be told.</summary>
    static void Unanswered(Action open)
    {
        var stage = Session.Current.Stage;
        // Motion must be off before open runs, and stays off for one step so that the first update
        // of the new window falls under it too. Afterwards it is set to false, whatever it was
        // before.
        stage.IsMotionOff = true;
        open();
        stage.Step();
        stage.IsMotionOff = false;
    }

    /// <summary>Every journey still tells what he lacks.</summary>
    static void BeANewcomer()
    {
        // The current player himself is changed and not a copy, so the values remain after the
        // window is gone.
        var player = ManagePerson.GI().m_oPlayerPD;
        (player.m_uXiuZhenExp, player.m_uBodyExp, player.m_uXingDongLi) = (3, 0, 24);
    }
}
