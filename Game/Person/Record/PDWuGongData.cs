using Newtonsoft.Json;

namespace Varnok;

/// <summary>A martial art that somebody has learned (武功 WuGong).</summary>
public sealed class PDWuGongData
{
    public string lsName = "";
    /// <summary>Level, from 1.</summary>
    public int lsLV;
    /// <summary>Slot it is placed in; -1 when it isn't.</summary>
    public int idx;
    /// <summary>Experience towards the next level.</summary>
    public int exp;
    /// <summary>Id of the art in its table; -1 as long as it was only learned.</summary>
    public float id;

    /// <summary>Its owner can choose it when he is due.</summary>
    public bool IsChoice => idx is >= 0 and < M_PData.ChosenSlots;

    /// <summary>What it does, if the game still has an art of this name.</summary>
    public BR_BaseAction? Row => ManageWuGong.GI().getBRByName(lsName);

    public PDWuGongData() { }

    /// <summary>Experience lifts the level as far as it reaches; the rest stays.</summary>
    public void Practise(int experience)
    {
        var levels = XiuLianWuGong.GI();
        exp += experience;
        while (levels.getDByLV(lsLV) is { } level && levels.getDByLV(lsLV + 1) != null && exp >= level.needExp)
        {
            exp -= level.needExp;
            lsLV++;
        }
    }

    public PDWuGongData(string n, int lv, float id, int idx) => (lsName, lsLV, this.id, this.idx) = (n, lv, id, idx);

    [JsonProperty] public bool isEquip => idx != -1;

    public string getWG_S() => $"{lsName}({lsLV}-{exp})";

    /// <summary>Reads "name" or "name-level", the form in which tables write an art.</summary>
    public static PDWuGongData Parse(string art, int slot)
    {
        var dash = art.IndexOf('-');
        return dash < 0
            ? new PDWuGongData(art, 1, -1, slot)
            : new PDWuGongData(art[..dash], int.Parse(art.AsSpan(dash + 1)), -1, slot);
    }
}

/// <summary>Attribute points of a person (加点 JiaDian).</summary>
public sealed class JD_Data
{
    /// <summary>Attribute to the points spent on it.</summary>
    public OrderedDictionary<string, int> m_oDicJD = [];
    /// <summary>Points granted so far.</summary>
    public int m_uPJ_Num;

    public JD_Data Clone() => (JD_Data)MemberwiseClone();
}

/// <summary>A candidate while the best gear or art book is looked for (装备 ZhuangBei).</summary>
/// <param name="n">Name of the item.</param>
/// <param name="addFT">Strength with it, or the strength it adds.</param>
/// <param name="k">Its bag key; empty for a book.</param>
/// <param name="lv">Its level.</param>
public sealed record Test4ZB(string n, int addFT, string k, int lv);
