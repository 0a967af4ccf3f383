namespace Varnok;

// Who the player is in the shared world, as its server has told.
public sealed partial class Manage
{
    /// <summary>The account's number; empty before a login.</summary>
    public string m_sID = "";
    /// <summary>The name among the others.</summary>
    public string m_sNickName = "";
    /// <summary>The half of the world that the player calls home, by its key in the table of servers.</summary>
    public string m_oDaQuID = "";
    public F_BaseC m_oF_BaseC = new();
    /// <summary>The camp: 1 the righteous, -1 the evil, 0 none.</summary>
    public int m_uZY;
    /// <summary>So much cultivation the other realm bears; 0 elsewhere.</summary>
    internal int EndOfRealm { get; set; }
    /// <summary>His family there has lost its home for good, and attacks nobody any more.</summary>
    internal bool IsBeaten { get; private set; }
    /// <summary>How often the player may still speak to everybody today.</summary>
    public int m_uChatTimes;
    /// <summary>When the world began, in Unix seconds.</summary>
    public int m_uSeverStartT;
    /// <summary>The element that is stronger today (风水 FengShui); empty where none is.</summary>
    public string m_sFengShui = "";
}
