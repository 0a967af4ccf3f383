namespace Varnok;

/// <summary>News that somebody took a city.</summary>
public sealed class ChatRC_One4AtkCity
{
    /// <summary>Who took it, and from whom; empty when nobody had it.</summary>
    public string n = "", o_n = "";
    public string pos = "";
    /// <summary>The battle, to watch it again.</summary>
    public int b_id;
    public int pd_id, def_pd_id;
    /// <summary>On which sides the two stood then; 0 where an older server didn't say.</summary>
    public int zy, def_zy;
    /// <summary>It is somebody's home: once more, and he is out.</summary>
    public bool isPreEnd;
    /// <summary>He is out.</summary>
    public bool isEnd;
}

/// <summary>Somebody waits for a fight.</summary>
public sealed class ChatRC_One4YueZhan
{
    /// <summary>Spirit stones.</summary>
    public int ls;
    public int ft, id, now_ft;
    /// <summary>It has been fought; this battle, to watch it again.</summary>
    public int b_id;
    /// <summary>What he calls out.</summary>
    public string? preS;
}

/// <summary>Somebody has bid more than the player.</summary>
public sealed class ChatRC_One4PaiMaiJP
{
    public int ls, pm_id, t, p_id;
    public string? nick, gid_n;
    public double nowLS;
}

/// <summary>An auction is over.</summary>
public sealed class ChatRC_One4PaiMaiEnd
{
    public int ls;
    /// <summary>How often somebody bid.</summary>
    public int pm_count;
    public int pm_id, t;
    public string? gid_n, nick;
    /// <summary>The stones lie with the head of the family.</summary>
    public bool isAddSave;
}
