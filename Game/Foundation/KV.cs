namespace Varnok;

/// <summary>
/// How this game is configured (KV = key, value). Nothing that belongs to a server is built in: with an empty host the
/// game plays alone.
/// </summary>
public sealed class KV
{
    const string Loopback = "127.0.0.1";

    /// <summary>The program is closing.</summary>
    public bool m_bQuitAPP;

    // What starts by itself after the start screen.
    public bool isAutoRank, isAutoAtkCity, isAutoOpenChat, isAutoEnterFree, isAutoEnterXianZu, isAutoEnterRoom, isAutoEnterJuQing;
    public bool isAutoLogin, isAutoTest;
    /// <summary>Leave the start mode of the settings aside.</summary>
    public bool isUnLoadingSetMode;
    /// <summary>Keep the chapter part of this record when an online save is loaded.</summary>
    public bool isChangetChapter;

    // For those who build the game.
    public bool isTest, isTmpTest, isSeverDumpError, isNewUI, isNewBattleUI, isBattle_StartDebug, m_bLoadRes, isFastSpeed;
    public int testVersion, auto_jQ_save_idx;

    /// <summary>The map and event editor is running.</summary>
    public static bool isEditMode => Session.Current.World == World.Editor;

    /// <summary>Does a server decide what the player has and may do?</summary>
    public static bool isAbove => Session.Current.World == World.Above;

    /// <summary>How long blows and spells are seen, and the breath after them: half as much is twice as fast.</summary>
    public float m_fBattleRate = UsualBattleRate;
    public const float UsualBattleRate = 0.8f, HurriedBattleRate = 0.4f;

    /// <summary>How many times as fast as usual a fight passes before one's eyes. What comes of it stays the same.</summary>
    public float BattlePace => UsualBattleRate / m_fBattleRate;

    public int uInitRoleNum = 1;
    /// <summary>The part of the chapter in which a game begins; -1 leaves it alone.</summary>
    public int m_uKVChapterPart = 1;

    /// <summary>Requests are answered here and not by a server: everywhere but in the shared world.</summary>
    public static bool isWS2Client => !isAbove;
    public bool isShowPingJia;
    public bool isUnShowAds;
    /// <summary>The server is newer than this game, and can't be entered.</summary>
    public bool isOutdated;

    /// <summary>It was asked for its version since the program started.</summary>
    public bool hasAskedServer;

    /// <summary>The game server; without a host there is none.</summary>
    public ServerSettings Server { get; set; } = new();
    public string m_sURL { get => Server.host; set => Server.host = value; }
    /// <summary>The players' group that helps with connection troubles.</summary>
    public string qun_name { get => Server.group; set => Server.group = value; }
    /// <summary>The key of all texts that travel to the server.</summary>
    public string CheatKey => Server.key;

    /// <summary>The half of the world that is spoken to, by the number that the table of servers gives it.</summary>
    public string m_sPort = "5964";
    /// <summary>Where the game is distributed (渠道).</summary>
    public string qu_dao = "tesina_pm";
    public string game_name = "varnok";
    public int yj_id;

    /// <summary>The account of the last login.</summary>
    public string UserName = "", Pwd = "";
    public int login_id = 550001, auto_login_qu_id = 5;
    public bool isShowMsg = true, isShowWS_Time = true;
    /// <summary>This device, as the server knows it.</summary>
    public string LoginID = "";
    public float fBattleTimeScale = 0.75f;
    public int uTagetFrames = 60;
    public bool bIsFastMode, bIsDebugReportMode = true;

    /// <summary>Saves and settings are read and written; self-played lives leave the disk alone.</summary>
    public bool bIsLoadData = true, bIsSaveData = true;

    public int uInitPersonNum = 5, uMarketRate = 10;
    public bool bIsShowBattleLog, bIsShowPostMsgLog, bIsShowPD_DayActionLog, bIsShowTutorial, bIsShowPlot, isOpenShop;
    /// <summary>Colours of the story's texts.</summary>
    public Dictionary<string, string> dicPlotColor = [];

    public static KV GI() => Session.Current.KV;

    public string getKey() => CheatKey;

    /// <summary>Clears every switch that only developers use, unless the server runs on this very machine.</summary>
    public void init()
    {
        if (m_sURL == Loopback) return;
        m_bQuitAPP = isBattle_StartDebug = m_bLoadRes = isFastSpeed = false;
        isAutoRank = isAutoAtkCity = isAutoOpenChat = isAutoEnterFree = isUnLoadingSetMode = isAutoEnterXianZu = false;
        isAutoEnterRoom = isAutoEnterJuQing = isAutoLogin = isAutoTest = isChangetChapter = false;
        isTest = isTmpTest = isSeverDumpError = isNewUI = isNewBattleUI = false;
        testVersion = auto_jQ_save_idx = 0;
        m_fBattleRate = UsualBattleRate;
        uInitRoleNum = m_uKVChapterPart = 1;
    }
}
