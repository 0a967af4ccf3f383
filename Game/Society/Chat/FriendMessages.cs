namespace Varnok;

/// <summary>Masters, pupils and friends in the shared world.</summary>
public static class FriendMessages
{
    /// <summary>So many signs has the code on a master's slip.</summary>
    public const int SlipLength = 6;

    /// <summary>A code by which a pupil finds his master.</summary>
    public static readonly Request<WS_FR_JieYinMaC, WS_FR_JieYinMaRC> Guide = new(WS_Enum.WS_FR_JieYinMa);

    public static readonly Request<WS_FR_GetListC, WS_FR_GetListRC> Friends = new(WS_Enum.WS_FR_GetList) { IsAside = true };

    /// <summary>Spirit stones that it takes to end a friendship.</summary>
    public const int PriceOfParting = 50;

    /// <summary>Ends a friendship for good.</summary>
    public static readonly Request<WS_FR_DuanJiaoC, WS_NormalRC> Part = new(WS_Enum.WS_FR_DuanJiao);

    public const string MostBooks = "最多只能给予5个功法";

    /// <summary>Hands something over.</summary>
    public static readonly Request<WS_FR_GeiYuC, WS_NormalRC> Give = new(WS_Enum.WS_FR_GeiYu);
}

public sealed class WS_FR_JieYinMaC
{
    /// <summary>Ask for one's own code.</summary>
    public bool isGet;
    /// <summary>Only look up whose code it is.</summary>
    public bool isPre;
    /// <summary>Somebody's code.</summary>
    public string? jym;
}

public sealed class WS_FR_JieYinMaRC : WS_NormalRC
{
    public string? jym, nick;
    public bool isGet, isPre;
    /// <summary>Stones of luck for a pupil whom this master has never had before.</summary>
    public int luck;
}

public sealed class WS_FR_GetListC
{
    /// <summary>From 1.</summary>
    public int page;
    /// <summary>He reads that page already: when nobody is left on it, he wants the last one.</summary>
    public bool isAgain;
}

public sealed class WS_FR_GetListRC : WS_NormalRC
{
    public int page;
    public List<WS_FR_GetListRC_One> list = [];
}

public sealed class WS_FR_GetListRC_One
{
    public FriendMsgC msgC = new();
    public string? nick;
}

/// <summary>What stands between two who know each other.</summary>
public sealed class FriendMsgC
{
    public int id;
    public int unReadNum;
    /// <summary>The last word between them, in Unix seconds.</summary>
    public int lastT;
    /// <summary>He is the player's master.</summary>
    public bool isShiFu;
    /// <summary>The apprenticeship is over: they are friends.</summary>
    public bool isChuShi;
}

public sealed class WS_FR_DuanJiaoC
{
    public int id;
}

public sealed class WS_FR_GeiYuC
{
    /// <summary>What is given.</summary>
    public string? n;
    /// <summary>To whom.</summary>
    public int o_id;
}
