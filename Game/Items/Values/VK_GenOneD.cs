using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// What one unit of an item holds of the five elements: its worth to the spirit pool, to a recipe and to a shop.
/// </summary>
public sealed partial class VK_GenOneD
{
    public string id = "";
    public string name = "";
    /// <summary>Metal, wood, water, fire, earth (金木水火土).</summary>
    public int jin, mu, shui, huo, tu;
    /// <summary>A count, on copies that were asked for with one.</summary>
    public int m_oNum;
    public int skill_lv;
    /// <summary>Success rate in percent, on the copies that the alchemy list shows.</summary>
    [JsonIgnore]
    public float lz_rate;

    /// <summary>The five values by element name.</summary>
    public Dictionary<string, int> dic => new() { ["金"] = jin, ["木"] = mu, ["水"] = shui, ["火"] = huo, ["土"] = tu };

    /// <summary>One element's value. Kinds after 土 hold nothing and take nothing.</summary>
    public int this[BR_WXType element]
    {
        get => element switch
        {
            BR_WXType.金 => jin,
            BR_WXType.木 => mu,
            BR_WXType.水 => shui,
            BR_WXType.火 => huo,
            BR_WXType.土 => tu,
            _ => 0,
        };
        set
        {
            switch (element)
            {
                case BR_WXType.金: jin = value; break;
                case BR_WXType.木: mu = value; break;
                case BR_WXType.水: shui = value; break;
                case BR_WXType.火: huo = value; break;
                case BR_WXType.土: tu = value; break;
            }
        }
    }

    /// <summary>Reports an entry that cannot be right. It stays, so that one bad row does not stop the game.</summary>
    public void init()
    {
        if (jin < 0 || mu < 0 || shui < 0 || huo < 0 || tu < 0 || skill_lv < 1)
            GameLog.Current.Error("VK_GenOneD init 1 " + name);
        if (jin == 0 && mu == 0 && shui == 0 && huo == 0 && tu == 0) GameLog.Current.Error("VK_GenOneD init 2 " + name);
        if (ManageExplains.GI().getExplainByName(name) is null) GameLog.Current.Error("VK_GenOneD init 3 " + name);
    }

    public void setRate(float r)
    {
        foreach (var element in FiveElements.Each) setOneRate(element, r);
    }

    public void setOneRate(BR_WXType s, float r) => this[s] = (int)MathF.Round(this[s] * r, MidpointRounding.ToEven);

    public void addOneD(BR_WXType s, int r) => this[s] += r;

    /// <summary>The essence of one unit: all five together.</summary>
    public int getSum() => jin + mu + shui + huo + tu;

    public bool isHave(string type) => FiveElements.Of(type) is { } element && this[element] > 0;

    /// <summary>Price in the general store.</summary>
    public int getSellNum() => (int)(VK_Gen.GI().getSellRate() * getSum());

    /// <summary>Price at an auction (拍卖会 PaiMaiHui), another one at every call.</summary>
    public int getPMH_Num() => (int)(VK_Gen.GI().getRandPMH_Rate() * getSum());

    public VK_GenOneD Clone() => (VK_GenOneD)MemberwiseClone();
}
