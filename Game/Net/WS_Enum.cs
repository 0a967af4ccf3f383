/*
 * Tells what the record inside an envelope is, in both directions. WS_Run.WS_Post puts a code into
 * WS_Msg.eTag and toJsonS writes it as an integer, so a member can be renamed here, but its number
 * has to stay the one that the server uses. A typed Request, such as ReportMessages.Report, ties
 * one code to its request and reply records. A reply finds its asker by the envelope's tag; only
 * when nobody waits under that tag does TakerOf look up the code with Messages.Told. Error is 0,
 * the value of an eTag that was never set, and TakerOf gives such a message to nobody.
 */
namespace Varnok;

/// <summary>What a message to or from the game server is about; the number travels (WS = web socket).</summary>
public enum WS_Enum
{
    // General
    Error = 0, WS_GetBattleDate = 1, WS_GetBattleState = 2, WS_BattleRoleChoose = 3, WS_BattleAtk = 4, WS_Login4NickName = 5,
    WS_SucResult = 6, WS_Register = 7, WS_DayEnd = 8, WS_DayNormalRank = 9, WS_GetN_RankState = 10, WS_DayStartRank = 11,
    WS_RankWinResult = 12, WS_GetSaveData = 13, WS_ResetSaveData = 14, WS_BuyOne = 15, WS_BuyOne4Use = 16,
    /// <summary>
    /// WS_MultipleMsg4S, like WS_MultipleMsg4C after it, marks a batch: OnMessage unpacks its data
    /// into a list of envelopes and handles each under its own tag and code. A batch inside a batch
    /// isn't unpacked again, because doMsg only looks for a taker. No member has the number 20.
    /// </summary>
    WS_RecommendFriend = 17, WS_HaoPing = 18, WS_GM_Add_Gift = 19, WS_Login4UserName = 21, WS_Ping = 22, WS_MultipleMsg4S = 23,
    /// <summary>
    /// PostListMsg sends the waiting frames under WS_MultipleMsg4C without a taker, since WS_Post
    /// has already entered the taker of each request inside, if it has one. In World.Above
    /// WS_Login4Verify has to come first: until it is posted on an open line, WS_Post sends no
    /// other request there.
    /// </summary>
    WS_MultipleMsg4C = 24, WS_Login4Verify = 25, WS_Login4HaveUID = 26, WS_LoginElsewhere = 27,
    // Rooms
    WS_GetRoomList = 300, WS_ResetRole4Room = 301,
    // Online world entry, battles, base info and chat
    WS_GetFreeSaveData = 400, WS_CreateRole = 401, WS_BattleAction = 402, WS_BattleAtkCity = 403, WS_FreeChangeCity = 404,
    WS_FreeChangeCity4Other = 405, WS_FreeGetPD_Base = 406, WS_FreeChangeLastXL = 407, WS_FreeGetChatList = 408,
    /// <summary>
    /// 411 is followed by 419 because 412 to 418 belong to the teammates below. A new member put
    /// after WS_FreeFlushChatMode without a number would get 412, the value of WS_FreeGetDWList,
    /// and the compiler would accept it. The two would then be one code for Messages.Told, and for
    /// TakeOver, which compares code and JSON.
    /// </summary>
    WS_FreeGetChatNum = 409, WS_FreeSendChatMsg = 410, WS_FreeFlushChatMode = 411, WS_FreeInitSD_End = 419,
    WS_FreeGetXZJ_Info = 420,
    // Teammates and descendants
    WS_FreeGetDWList = 412, WS_FreeGetDW_JieJiao = 413, WS_FreeGetDW_ZengSong = 414, WS_FreeGetDW_YaoQing = 415,
    WS_FreeGetDW_Flush = 416, WS_FreeGetDW_JieJiaoT = 417, WS_PD_GetSonSave = 418,
    // Family
    WS_FreeJZ_TongFang = 450, WS_FreeJZ_HuaiYunT = 451, WS_FreePD_SD_Flush = 470, WS_FreePD_Son_Set_Name = 471,
    WS_FreePD_Son_GeiYu = 472, WS_FreePD_Son_YinJu = 473, WS_FreePD_Son_Remove = 474,
    // City battles and realm change
    WS_FreeGetBattleRec = 500, WS_FreeGetB_GetDefend = 501, WS_FreeGetB_GetPD = 502, WS_FreeB_PaiQian = 503,
    WS_FreeGetB_WeiGongGetDef = 504, WS_FreeChangeYJ_Pre = 505,
    // Player values, goods, martial arts, team, talents and titles
    WS_FreeFlushPlayerTQ = 550, WS_FreeFlushMap = 551, WS_FreeFlushAddToSL = 552, WS_FreeBuyGoods4Game = 553,
    WS_FreeFlushGoods4Game = 554, WS_FreeUseGoods = 555, WS_FreeWuGongLearn = 556, WS_FreeJoinDW = 557, WS_FreeLeftDW = 558,
    WS_FreeZZDW = 559, WS_FreeFlushXDL = 560, WS_FreeFlushLS = 561, WS_FreeFlushJJ = 562, WS_FreeFlushTextChat = 563,
    WS_FreeFlushLC = 564, WS_FreeFlushRandShop = 565, WS_FreeFlushXY = 566, WS_FreeJiaDian = 567, WS_FreeSetWG = 568,
    WS_FreeHuiShou = 569, WS_FreeFlushZM_SK_One = 570, WS_FreeHeCheng = 571, WS_FreeFlushZZ = 572, WS_FreeJuBao = 573,
    /// <summary>
    /// 550 to 577 run without a gap and the next group starts at 600, so 578 is the first free
    /// number here.
    /// </summary>
    WS_FreeFlushTF = 574, WS_FreeChangeTF = 575, WS_FreeFlushCH = 576, WS_FreeChangeCH = 577,
    // Factions
    WS_FreeSL_GetCityAdd = 600, WS_FreeSL_GetCityLS = 601, WS_FreeSL_GetWaJueLS = 602, WS_FreeSL_GetInfo = 603,
    WS_FreeSL_GetOneInfo = 604,
    // Dungeons and training journeys
    WS_FreeFB_StartBattle = 650, WS_FreeFB_Enter = 651, WS_FreeFB_Grub = 652, WS_FreeFB_Left = 653, WS_FreeFB_RunOne = 654,
    WS_FreeFB_SaoDang = 655, WS_FreeFB_FB_Info = 656, WS_FreeFB_GetCostN = 657, WS_FreeFB_FangQi = 658,
    // Person dungeons
    WS_F_PDFB_PassRound = 800, WS_F_PDFB_XiuLian = 801, WS_F_PDFB_GetReward = 802, WS_F_PDFB_Reset = 803, WS_F_PDFB_UP_FT = 804,
    WS_F_PDFB_Enter_Left = 805,
    // Ascension world
    WS_FreeFS_StartFeiSheng = 1000, WS_FreeFS_GetPD = 1001, WS_FreeFS_InitPD = 1002, WS_FreeFS_GetSonLS = 1003,
    WS_FreeFS_NaQuSonLS = 1004, WS_FreeFS_TanXunLS = 1005, WS_FreeFS_JueDouXuKe = 1006, WS_FreeFS_GetTX_T = 1007,
    WS_FreeFS_CanWuJS = 1008, WS_FreeFS_QianDao = 1009, WS_FreeFS_GetRandShop = 1010, WS_FreeFS_TiYan = 1011,
    /// <summary>
    /// No member has 1012, so a number can't be told from its place: WS_FreeFS_ChuanCheng is the
    /// thirteenth of a group that starts at 1000, yet it is 1013 and not 1012.
    /// </summary>
    WS_FreeFS_ChuanCheng = 1013, WS_FreeFS_GetJieRi = 1014,
    // Crafting
    WS_FreeLS_LianDan = 1500, WS_FreeLS_LianQi = 1501, WS_FreeLS_FlushNJ = 1502, WS_FreeLS_QiangHua = 1503,
    WS_FreeLS_LianQiFu = 1504,
    // Duels and challenges
    WS_FreeHD_PK = 1600, WS_FreeHD_StartPK = 1601, WS_FreeHD_GetZDL_Rank = 1650, WS_FreeHD_YueZhan = 1651,
    WS_FreeHD_YueZhan_QX = 1652, WS_FreeHD_YueZhan_State = 1653,
    // Auction
    WS_FreePM_BaseType = 1700, WS_FreePM_GID_Type = 1701, WS_FreePM_GID_Name = 1702, WS_FreePM_GID_BuyOne = 1703,
    WS_FreePM_JingPai = 1704, WS_FreePM_Sell = 1705, WS_FreePM_GuanZhu = 1706, WS_FreePM_GuanZhuList = 1707,
    WS_FreePM_FlushJP = 1708, WS_FreePM_OneKeyQuXiao = 1709,
    // Boards and the contest
    WS_FreeRK_FT_List = 1800, WS_FreeRK_One_PD_Info = 1801, WS_FreePK_GetBiWuRank = 1802, WS_FreePK_GetBiWuZJ = 1803,
    WS_FreePK_GetBiWuZJ_Rec = 1804, WS_FreePK_GetBiWuJiangLi = 1805, WS_FreePK_BiWuBaoMing = 1806, WS_FreePK_BiWuPiPai = 1807,
    /// <summary>
    /// After 1809 the boards go on at 1820. Further down WS_FreeStand and its neighbours hold 1850
    /// to 1852, so a free number has to be looked for in the whole enum and not just in its group.
    /// </summary>
    WS_FreePK_BiWuPiPaiTime = 1808, WS_FreePK_BiWuBaoMing4ZM = 1809, WS_Free_GetLS_Rank = 1820, WS_Free_GetZM_Rank = 1821,
    // Advert reward
    WS_Buy4AppStore = 2000, WS_Buy4Ads = 2001,
    // Illusion realm
    WS_HJ_FQ = 2100, WS_HJ_DaTi = 2101, WS_HJ_DaTi_Answer = 2102, WS_HJ_GeiYu = 2103, WS_HJ_OpenBox = 2104, WS_HJ_ShiZhiJ = 2105,
    // Planting
    WS_ZZ_TuRang = 2200, WS_ZZ_Plant = 2201, WS_ZZ_Action = 2202, WS_ZZ_Auto = 2203,
    // Mining
    WS_WK_Start = 2300, WS_WK_Over = 2301, WS_WK_Auto = 2302,
    // Sects
    WS_ZM_Create = 2400, WS_ZM_In = 2401, WS_ZM_ChaKan = 2402, WS_ZM_RenMian = 2403, WS_ZM_GetName = 2404, WS_ZM_Join = 2405,
    WS_ZM_AllPD = 2406, WS_ZM_WuDaoList = 2407, WS_ZM_YanXi = 2408, WS_ZM_XueXi = 2409, WS_ZM_JuanXian = 2410, WS_ZM_Leave = 2411,
    WS_ZM_KuoJian = 2412, WS_ZM_SetMinFT = 2413,
    // Debate line-ups
    WS_LD_PD_One = 2500, WS_LD_PD_ResetJD = 2501, WS_LD_PD_List = 2502,
    // Encounters
    WS_QY_List = 2600, WS_QY_GetOne = 2601, WS_QY_GetChooseList = 2602, WS_QY_ChooseOne = 2603, WS_QY_Event = 2604, WS_QY_Answer = 2605,
    // Who stands at the same place, and what the day has seen
    WS_FreeStand = 1850, WS_FreeCompany = 1851, WS_FreeToday = 1852,
    // Economy
    WS_EC_GetXY_Rate = 2700, WS_EC_GetInfo = 2701, WS_EC_GetLS = 2702,
    // Five elements
    WS_WH_ZhuanHua = 2800, WS_WH_UpWuHang = 2801, WS_WH_JianDing = 2802, WS_WH_Flush = 2803,
    // Guides and friends
    WS_FR_JieYinMa = 2900, WS_FR_GetList = 2901, WS_FR_DuanJiao = 2902, WS_FR_GeiYu = 2903,
    // Push-box puzzle
    WS_TD_Get = 2950, WS_TD_Win = 2951,
    // Day ranking and score shop
    WS_DR_GetList = 3000, WS_DR_GetShopScore = 3001,
    // Account binding and editor uploads
    WS_UI_GetYZM = 3100, WS_UI_BangDingPhone = 3101, WS_UI_GetCanBD = 3102, WS_ED_SaveAction = 3103, WS_ED_ConvertEnd = 3104,
    WS_ED_SaveFB_Result = 3105, WS_ED_OneEvent = 3106,
    // Social binding, share and invitation
    WS_UI_BangDingQQ = 3150, WS_UI_FengXiang = 3151, WS_UI_YaoQing = 3152,
    // Storage room
    WS_MI_GetChangKu = 3200, WS_MI_AddSubChangKu = 3201, WS_MI_ChongZhiJiaDian = 3202, WS_MI_CanWuGF = 3203,
    WS_MI_GetShouCang = 3204,
    // Bedroom tasks
    WS_TA_Complete = 3300, WS_TA_Get = 3301, WS_TA_WoShiBase = 3302, WS_TA_JianDingTF = 3303, WS_TA_AutoLiLian = 3304,
    WS_TA_SetTarget = 3305, WS_TA_ChangeJiYuPD = 3306, WS_TA_ResetTF = 3307,
    // Void summit
    WS_XK_Enter = 3400, WS_XK_GetDaoLing = 3401,
    // Life-simulation generation
    WS_VK_LingChiTouRu = 3500, WS_VK_Gen = 3501,
    // Reports
    WS_ReportError = 5000, WS_DumpNow = 5001, WS_ReportError4Game = 5002,
    // Test
    WS_FreeTest_GetNextUid = 10000,
}
