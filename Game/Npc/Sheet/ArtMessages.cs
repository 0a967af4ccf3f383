namespace Varnok;

/// <summary>Arts, titles and companions in the world above.</summary>
public static class ArtMessages
{
    /// <summary>Learns more of an art from every piece of it that the player has, or uses it.</summary>
    public static readonly Request<WS_FreeWuGongLearnC, WS_FreeWuGongLearnRC> Learn = new(WS_Enum.WS_FreeWuGongLearn);

    /// <summary>Puts an art into a slot for battles.</summary>
    public static readonly Request<WS_FreeSetWG_C, WS_FreeSetWG_RC> Place = new(WS_Enum.WS_FreeSetWG) { Here = PlaceHere };

    public static readonly Request<WS_FreeChangeCH_C, WS_NormalRC> ChangeTitle = new(WS_Enum.WS_FreeChangeCH);

    /// <summary>Somebody comes along, or goes home. Where the player is alone they do as he says.</summary>
    public static readonly Request<WS_FreeJoinDW_C, WS_FreeJoinDW_RC> Join = new(WS_Enum.WS_FreeJoinDW) { Here = Agree };
    public static readonly Request<WS_FreeJoinDW_C, WS_FreeJoinDW_RC> Leave = new(WS_Enum.WS_FreeLeftDW) { Here = Agree };

    /// <summary>What a companion uses, the save keeps: he is made anew whenever somebody asks for him.</summary>
    static WS_FreeSetWG_RC PlaceHere(WS_FreeSetWG_C ask)
    {
        var refusal = ManageSave.GI().getPD_SD(ask.pd_n)?.UseArt(ask.n, ask.idx);
        return new() { isSuc = refusal == null, tips = refusal?.Why, n = ask.n, idx = ask.idx };
    }

    static WS_FreeJoinDW_RC Agree(WS_FreeJoinDW_C ask) => new() { isSuc = true, n = ask.n };
}

public sealed class WS_FreeWuGongLearnC : GameQuestion
{
    public string n = "";
    /// <summary>学习 or 切换.</summary>
    public SWBPOneClickType _type;
    /// <summary>Who learns.</summary>
    public string m_sPD_Name = "";
    public int idx;
}

public sealed class WS_FreeWuGongLearnRC : WS_NormalRC
{
    public string n = "", pd_n = "";
    /// <summary>How many pieces went into it.</summary>
    public int sp_n;
    public SWBPOneClickType _type;
}

public sealed class WS_FreeSetWG_C : GameQuestion
{
    public string n = "", pd_n = "";
    public int idx;
    /// <summary>The page of the sheet; 论道 means the copy for debates.</summary>
    public string? state_type;
}

public sealed class WS_FreeSetWG_RC : WS_NormalRC
{
    public string n = "";
    public int idx;
}

public sealed class WS_FreeChangeCH_C
{
    /// <summary>A title, or 不用称号.</summary>
    public string s = "";
}

public sealed class WS_FreeJoinDW_C : GameQuestion
{
    /// <summary>Where he was asked, and by which answer.</summary>
    public string fb_id = "", a_id = "";
    public string n = "";
    /// <summary>The companion who makes room for him; empty for none.</summary>
    public string instead = "";
}

public sealed class WS_FreeJoinDW_RC : WS_NormalRC
{
    public string n = "";
}
