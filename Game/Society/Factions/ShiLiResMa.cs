using System.Collections.ObjectModel;

namespace Varnok;

/// <summary>What the player's cities in the shared world yield: spirit stones or copper.</summary>
public sealed class ShiLiResMa : TopWinBase
{
    const string Stones = "灵石", Coins = "铜钱";

    public ShiLiResMa()
    {
        Own(m_oTitleL, NoRes, m_oChange, m_oClose);
        (m_oChange.cb, m_oClose.cb) = (changeCB, Remove);
        Name();
    }

    public Label m_oTitleL { get; } = new();
    /// <summary>Nothing is yielded.</summary>
    public Label NoRes { get; } = new();
    public BtnC m_oChange { get; } = new();
    public BtnC m_oClose { get; } = new() { Text = "返回" };
    public ObservableCollection<Res_LS_One> listP { get; } = [];

    public string type { get; private set; } = Stones;

    public void Init() => Ask();

    /// <summary>Digs out what is there.</summary>
    public static void WaJueLS(string type) => FactionMessages.Dig.Ask(new() { type = type });

    void changeCB()
    {
        type = type == Stones ? Coins : Stones;
        Name();
        Ask();
    }

    void Name() => (m_oTitleL.Text, m_oChange.Text, NoRes.Text) = (type + "收入", "查看" + (type == Stones ? Coins : Stones), "");

    void Ask() => FactionMessages.Yields.Ask(new() { type = type }, Show);

    /// <summary>Lists what a server has told.</summary>
    public void Show(WS_FreeSL_GetCityLS_RC yields)
    {
        listP.Clear();
        foreach (var city in yields.list)
        {
            var (x, y) = PlaceKey.Cell(city.pos);
            listP.Add(new(city.n, $"{x},{y}", "还存" + city.lave.ToString("F2", System.Globalization.CultureInfo.InvariantCulture)));
        }
        NoRes.Text = listP.Count == 0 ? $"暂无{type}收入" : "";
    }
}

/// <summary>A city, where it lies, and what is left there.</summary>
public sealed record Res_LS_One(string m_oN, string m_oPos, string m_Lave);
