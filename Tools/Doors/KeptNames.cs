/*
 * Keeps the names of methods that Leftovers must not report although it finds no call to them. The
 * text is split once into names of the form Class.method, and Leftovers.All compares them with its
 * uncalled methods. Those that match become further starting points, so what they call is spared
 * too. An entry whose methods are all called by now or gone is reported itself, so whoever
 * deletes, renames or starts to use such a method has to take its name out here.
 */
namespace Varnok.Tools;

/// <summary>
/// Methods that nothing here calls and that stay nevertheless: scripts and programs around the game know them by name.
/// Whatever else nobody calls may be deleted. The list only gets shorter.
/// </summary>
static class KeptNames
{
    /// <summary>
    /// One line holds a class, a colon and its methods with spaces between. A class with many
    /// methods may take several lines, as G_Fun does, since the pieces end in one set. Names are
    /// compared exactly, capitals included: getD and GetD differ. Neither namespace nor parameters
    /// are given, so one entry stands for every overload and stays valid as long as one of them is
    /// uncalled. An entry that only another entry calls may stay, because calls from kept methods
    /// are followed after the uncalled ones are picked.
    /// </summary>
    const string names = """
        BR_BaseAction: getID getLV getNextLvExp setXinJing
        BR_Buff: getName
        BR_NG: add_NG_LV flushNGByLV getAddLV_BRD getIsZhuNG getNG_LV setAddLVBRD setIsZhuNG sub_NG_LV
        BagL_Click: UseDaoYao fullHP_PD
        BagManage: GI
        BattleRoleC: getInitData getListProtectC subNG_LV
        BattleRoleData: Clear GetAtk GetDef GetHP GetIdx GetIsLeft GetMP GetMax_HP GetMax_MP GetName GetSpeed addBRD
        BattleRoleData: getAction getBaoJiRate getMoFaBaoJi getProtectRate
        BattleRoleData_A: getActions getNowAction subNG_LV
        BeginTutorial: getD4ID
        BtnC: setCB setCB4Go
        BuyInfo: Add Sub
        Calculate: getBattleFT getXS
        CanWuGongFa: GI
        CharacterWin: setInputS
        ChatWinMa: GI
        ChatWindow: getEquipS getRoleSayS
        CloneHelper: Copy
        DB_Msg: SendMsg
        DianDangPuUI: GI
        EM_PersonAction: GI
        ExploreKuangClick: getD getHideNum getL getNum setPos
        ExploreManage: SetPlaceName getPosS
        ExploreOne_D: getPos
        ExplorePlacePosOne_D: getList setX
        ExplorePosDataManage: getInitDic
        F_HuanJing: getHJ_D
        FuBenD_Ma: isBaseP
        G_Fun: CompressFileLZMA DecompressFileLZMA Dic2List HeBingList Max Min
        G_Fun: PrintObject getAttributeByName getBehindString getDianPosS getDicByList getListIdx getNowFB
        G_Fun: getNumberString getPD_Name getRangeFloat getRangeInt getSpaceStringByNum
        G_Fun: readFile
        GoodsInfoData: GID_AscSort GID_Sort GoodsInfoDataSort GoodsInfoDataSort4Type SortGID getKeyN setN
        IGWorldEvent: getEventString
        KV: getKey
        KeyValueO: getKey getValue
        LQ_QiangHuaMa: GI
        LiChangData: getDic
        LianDanUI: GI
        LianQiID: getJJ
        LianQiUI: GI
        LianQi_Ma: LQ getByGI_LQ_ID
        LifeSkillWin: GI
        LingChiUI: GI
        MB_Rec: SetNowStep getDRec getNowStep
        MB_RecData: getDicBR getRunRoleD
        MC_ActionOne_D: getGiveType
        ME_ShouChang: GI
        M_PData: Draw clearDW clearWG getBaseFT getBodyZhiZi getChengHao getGoodsInfo getID getPDED getWGNameByIdx
        M_PData: getXDL getXiuZhenZhiZi init4UnSave initDW initWG4Default initWG4List isPlayer setID setIsPlayer
        M_PData: setXDL updataFT
        MainBaseWin: RunFuben getIsTest
        Manage: PostWS_Data
        ManageCharacterAction: getNowD
        ManageExplains: getLcBuyLS getMaxJJ getYtBuyLS
        ManagePerson: AddNetNamePD getAllPD getLoadPlayerPD getPlayerID getStandardPD
        ManageTutorial: GI
        ManageWS: WS_FreeJuBao
        ManageWuGong: getBRByID getRunNGList getRunWGList
        Messages: Asked
        MiniWin: GI
        NC: Clear
        PDEquipData: setGID
        PD_LingChiOneD: getAVG
        PD_SD: getWG_Name
        PD_ZM_SkillD: Clone
        QiYuData: getD
        RandName: Name
        Request: Post
        SaveData: AddUse
        SimpleSelWin: getD
        StateTopClick: ChangeRightTopTextClick ChangeTopTextClick GI HideChangeTopClick HideRightChangeTopClick Put
        TaoZhuang_Ma: getD
        ThreadRandoms: dayEnd
        TianFuData: getD getDic
        TimeData: GetD GetM GetY SetD SetM SetY
        TimeManage: getTimeD
        TopWinBase: Hide Show
        TweenProgressBar: Begin
        UpdateLog: getD4ID
        VK_Game: PrintPD getPD4Target isWL_List
        VK_Gen: getDianDangRate getWX_Dic
        VK_GenOneD: HeBingOne getDic getHeBing getMaxCostString isHave
        VK_Job: getD4Name
        VK_JobOneD: Clone
        VK_RelationActionOneD: getFixB getFixRate getMM_C_Range getMM_C_Rate
        VK_RelationGen: getDuJieYaoRate
        VK_TouXiangOneD: Clone
        WS_Run: PostListMsg
        WinGeneral: Back Init4Base Remove
        WuXingData: getD
        XingGeData: getD
        XiuLianManage: AddExp4Yao getZZNum
        XiuLianWuGong: getMax
        ZM_Skill_Ma: getD
        ZM_WuDao: GI
        explainsData: getNG1 getNG2 getTypeSpriteName getWG1 getWG2
        """;

    /// <summary>
    /// Built once. The line "BagL_Click: UseDaoYao fullHP_PD" becomes BagL_Click.UseDaoYao and
    /// BagL_Click.fullHP_PD; RemoveEmptyEntries drops the empty piece that the space after the
    /// colon makes. A line without a colon, an empty one too, has no parts[1] and makes the
    /// initializer throw, which leaves the whole set unusable.
    /// </summary>
    public static readonly HashSet<string> All =
    [
        .. from line in names.Split('\n')
           let parts = line.Split(':')
           from method in parts[1].Split(' ', StringSplitOptions.RemoveEmptyEntries)
           select $"{parts[0]}.{method}",
    ];
}
