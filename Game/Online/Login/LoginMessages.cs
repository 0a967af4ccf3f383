namespace Varnok;

/// <summary>How an account comes into the shared world.</summary>
public static class LoginMessages
{
    /// <summary>Name and password for a ticket. An unknown name becomes a new account.</summary>
    public static readonly Request<WS_Login4UserNameC, WS_Login4UserNameRC> Login = new(WS_Enum.WS_Login4UserName) { Page = "/login" };

    /// <summary>Shows the ticket; the first thing that is said on every connection.</summary>
    public static readonly Request<WS_Login4VerifyC, WS_Login4VerifyRC> Verify = new(WS_Enum.WS_Login4Verify);

    /// <summary>The account has come in from another place, and this line ends.</summary>
    public static readonly Sign Elsewhere = new(WS_Enum.WS_LoginElsewhere, Manage.ShowElsewhere);

    /// <summary>Takes a name among the others.</summary>
    public static readonly Request<WS_RegisterC, WS_SucResultC> Register = new(WS_Enum.WS_Register);

    /// <summary>Is somebody there, and what time is it?</summary>
    public static readonly Request<WS_PingRC> Ping = new(WS_Enum.WS_Ping) { IsAside = true };
}

public sealed class WS_PingRC : WS_NormalRC
{
    /// <summary>In Unix seconds.</summary>
    public int now;
}

public sealed class WS_Login4UserNameC
{
    /// <summary>This device.</summary>
    public string? uid;
    public string? UserName, Pwd;
    public int id;
    public bool isIos;
}

public sealed class WS_Login4UserNameRC : WS_NormalRC
{
    public string? user_name;
    /// <summary>What opens the account from now on, in place of the password.</summary>
    public string? pwd;
    /// <summary>The halves of the world where one can live, by their numbers; empty for all of them.</summary>
    public List<int> homes = [];
    /// <summary>The player's number.</summary>
    public int id;
    public WS_Login4VerifyC? m_oVC;
    /// <summary>This login made the account.</summary>
    public bool isCreate;
}

public sealed class WS_Login4VerifyRC : WS_NormalRC
{
    public F_BaseC baseC = new();
    public int id;
    /// <summary>The name among the others; none when it still has to be chosen.</summary>
    public string? nick;
    /// <summary>A free name for whoever has none: the one that he wished for, or one like it.</summary>
    public string? offer;
    /// <summary>The ticket for choosing it.</summary>
    public WS_Login4VerifyC? loginVC;
}

public sealed class WS_RegisterC
{
    public string? nickName;
    public WS_Login4VerifyC? m_oVC;
}

/// <summary>A result with up to three texts.</summary>
public sealed class WS_SucResultC
{
    public bool isSuc;
    public string? showS, tag1, tag2;
}
