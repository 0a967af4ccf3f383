namespace Varnok;

/// <summary>What cities earn for those who own them.</summary>
public sealed partial class CityMa
{
    /// <summary>From this day on money is told in silver.</summary>
    const int FirstMonth = 61;

    public static CityMa GI() => Session.Current.CityIncome;

    static IEnumerable<ExploreCityPosD_One> Cities => ShiLiMa.Map?.getCityPosD()?.PosData.Values.AsEnumerable() ?? [];

    /// <summary>The cities of the player's faction, and what each of them brings. In a shared world somebody else may lead one of its name.</summary>
    public OrderedDictionary<string, int> GetPlayerCityAdd()
    {
        OrderedDictionary<string, int> income = [];
        foreach (var city in Cities)
            if (Manage.IsOnline ? city.IsOwn : city.getApperatain()?.Contains(ShiLiMa.OwnFaction) == true)
                income[city.getPosS()] = city.getAddMoney() + ShiLiMa.Map!.CopperAt(city.getPosS()) / VerUI_Ma.Tael;
        return income;
    }

    public int GetPlayerCityAddSum(float rate) => (int)(GetPlayerCityAdd().Values.Sum() * rate);

    /// <summary>The month is over: every owner is paid, and the player's steward tells him.</summary>
    public void DayEnd()
    {
        OrderedDictionary<string, int> income = [];
        foreach (var city in Cities)
            foreach (string owner in city.getApperatain() ?? [])
                income[owner] = income.GetValueOrDefault(owner) + city.getAddMoney();
        foreach (var (owner, silver) in income)
        {
            if (owner == Manage.HeroOfTheStory) Tell(silver);
            if (ManagePerson.GI().Find(owner) is { } person)
                person.saveTongQian(person.getTongQian() + silver * VerUI_Ma.Tael);
        }
    }

    static void Tell(int silver)
    {
        string news = TimeManage.Today == FirstMonth ? "从本月开始金钱显示将兑换成银两，兑换比例为1：1000，" : "";
        ChatWindow.GI().addText(Rgba.Yellow, $"管家：启禀帮主，{news}通过势力经营在本月收获 {silver} 两白银。");
        if (news.Length > 0) ChatWindow.GI().Narrate("管家是你妹妹。差事她自己封的，这几句是跟衙门的告示学的。");
    }
}
