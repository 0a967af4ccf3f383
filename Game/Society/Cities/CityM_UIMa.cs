namespace Varnok;

/// <summary>
/// The clock by which cities of the shared world pay: each time its bar is full an hour has passed, and the player gets
/// his share.
/// </summary>
public sealed class CityM_UIMa : HourWin
{
    const float PartOfAYear = 5.787037e-5f, Half = 0.5f;

    /// <summary>What is still less than a coin.</summary>
    double earned;

    public CityM_UIMa()
    {
        Own(m_oCity_L, m_oMoneyL, m_oPlayerM_L, m_oNowT_L, m_oClose);
        m_oClose.cb = Back;
        FlushUI();
    }

    public Label m_oCity_L { get; } = new();
    public Label m_oMoneyL { get; } = new();
    public Label m_oPlayerM_L { get; } = new();
    public Label m_oNowT_L { get; } = new();
    public BtnC m_oClose { get; } = new() { Text = "返回" };

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    public static CityM_UIMa? GI() => Session.Current.Stage.Find<CityM_UIMa>();

    protected override void PassHour() => AddOne();

    /// <summary>What he has watched coming in is booked by the server.</summary>
    public override void Back()
    {
        Remove();
        CityMa.AskIncome(isC: false);
    }

    /// <summary>An hour's income: of a few villages less than a coin, but it adds up.</summary>
    public void AddOne()
    {
        earned += CityMa.GI().GetPlayerCityAddSum(Half * VerUI_Ma.Tael) * PartOfAYear;
        double coins = Math.Floor(earned);
        earned -= coins;
        Player.saveTongQian(Player.getTongQian() + coins);
        FlushUI();
    }

    public override void FlushUI()
    {
        int cities = CityMa.GI().GetPlayerCityAdd().Count;
        m_oMoneyL.Text = cities > 0 ? $"明天再来，{CityMa.GI().GetPlayerCityAddSum(Half * VerUI_Ma.Tael)}铜钱" : "占下一座城，才有进项";
        m_oCity_L.Text = cities > 0 ? $"你有{cities}个地域\n坐着等也行：满一格，进一点" : "眼下你一座也没有";
        m_oPlayerM_L.Text = $"铜钱：{(long)Player.getTongQian()}";
        m_oNowT_L.Text = $"当前时间：{m_uHour}点";
    }
}
