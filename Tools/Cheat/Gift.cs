namespace Varnok.Tools;

/// <summary>The most that one request may bring without taking anything, since time, luck or somebody else has paid for it.</summary>
/// <param name="Stones">灵石.</param>
/// <param name="Goods">Of any one kind of thing.</param>
/// <param name="Coins">铜钱.</param>
/// <param name="Experience">Of cultivation, or of the body.</param>
sealed record Gift(double Stones = 0, double Goods = 0, double Coins = 0, double Experience = 0)
{
    const int Jade = 6, Fortune = 2, IdlePays = 3, Bed = 99 * 3, Beds = 5, Holes = 45, Pieces = 20;

    /// <summary>The richest dungeon pays so much. On the day of its element it pays double.</summary>
    const double Dungeon = 150;

    const double Practised = 20_000;

    static readonly Gift victory = new(Dungeon * Fortune, Pieces, 10_000, 500),
        harvest = new(Goods: Bed * Beds), somebodyElse = new(double.MaxValue, double.MaxValue, double.MaxValue, double.MaxValue);

    static readonly Dictionary<WS_Enum, Gift> all = new()
    {
        // what a victory or a tale brings
        [WS_Enum.WS_GetBattleState] = victory,
        [WS_Enum.WS_BattleRoleChoose] = victory,
        [WS_Enum.WS_FreeFB_StartBattle] = victory,
        [WS_Enum.WS_FreeFB_RunOne] = victory,
        // what time has brought
        [WS_Enum.WS_FreeGetPD_Base] = new(Stones: 5 * 356, Goods: 5 * 83, Experience: Practised), // and prizes of the last weeks
        [WS_Enum.WS_FreeChangeLastXL] = new(Experience: Practised),
        [WS_Enum.WS_TA_Complete] = new(Experience: 2000),
        [WS_Enum.WS_FreeFB_SaoDang] = new(Dungeon * IdlePays, Pieces),
        [WS_Enum.WS_F_PDFB_GetReward] = new(Dungeon, Pieces),
        [WS_Enum.WS_QY_GetOne] = new(32, 5, Experience: 310),
        // gifts of the day
        [WS_Enum.WS_DayStartRank] = new(Goods: 1), // a point for a free place
        [WS_Enum.WS_FreeFS_TanXunLS] = new(20, 1),
        [WS_Enum.WS_FreeFS_NaQuSonLS] = new(100),
        [WS_Enum.WS_EC_GetLS] = new(100),
        [WS_Enum.WS_FreeSL_GetCityAdd] = new(15, 11, 1_000_000),
        [WS_Enum.WS_UI_YaoQing] = new(40),
        [WS_Enum.WS_FR_JieYinMa] = new(Goods: 3),
        [WS_Enum.WS_FreeFS_QianDao] = new(10, 3),
        [WS_Enum.WS_FreeFS_GetJieRi] = new(20, 1),
        // what was sown and found
        [WS_Enum.WS_ZZ_Action] = harvest,
        [WS_Enum.WS_ZZ_Auto] = harvest,
        [WS_Enum.WS_WK_Over] = new(Goods: Holes),
        [WS_Enum.WS_WK_Auto] = new(Goods: Holes), // its point may have come back in the same moment
        [WS_Enum.WS_HJ_OpenBox] = new(30, 1),
        [WS_Enum.WS_HJ_ShiZhiJ] = new(Experience: Practised),
        [WS_Enum.WS_FreeFS_CanWuJS] = new(Experience: Practised), // as with the mine, its point may be there again
        // somebody else is counted now
        [WS_Enum.WS_FreeFS_ChuanCheng] = somebodyElse,
        [WS_Enum.WS_FreeFS_StartFeiSheng] = somebodyElse,
        [WS_Enum.WS_CreateRole] = somebodyElse,
        [WS_Enum.WS_ResetRole4Room] = somebodyElse,
    };

    /// <summary>What a question may bring; null when it gives nothing for nothing.</summary>
    public static Gift? Of(WS_Enum question) => all.GetValueOrDefault(question);

    /// <summary>Whatever there is more of than any rule gives.</summary>
    public IEnumerable<string> TooMuch(Dictionary<string, double> more) => from one in more where one.Value > Most(one.Key) select $"{one.Key} {one.Value}";

    double Most(string what) => what switch
    {
        "灵石" => Stones,
        "铜钱" => Coins,
        "修真" or "炼体" => Experience,
        "仙玉" => Math.Max(Jade, Stones == double.MaxValue ? Stones : 0),
        _ => Goods,
    };
}
