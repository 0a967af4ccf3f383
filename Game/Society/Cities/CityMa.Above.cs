using System.Globalization;

namespace Varnok;

// In a shared world the server pays; here it is only told.
public sealed partial class CityMa
{
    const double LeastStones = 0.01;

    /// <summary>Whoever comes and goes isn't told of every crumb.</summary>
    const double CoinsWorthTelling = 10, StonesWorthTelling = 0.1;

    /// <summary>Asks what the cities have earned since it was asked last.</summary>
    /// <param name="isC">The clock by which they pay is wanted too.</param>
    public static void AskIncome(bool isC) =>
        FactionMessages.Income.Ask(new() { IsC = isC }, Tell);

    internal static void Tell(WS_FreeSL_GetCityAddRC income)
    {
        var log = ChatWindow.GI();
        if (income.addNum >= CoinsWorthTelling || income is { IsC: true, addNum: > 0 })
            log.addText("在帮派幕后人员努力下，近期你获得了 " + UI_Fun.getUILabelString(Rgba.Yellow, $"{income.addNum} 铜钱。"));
        if (income.addLS >= LeastStones)
        {
            ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", income.addLS);
            if (income.addLS >= StonesWorthTelling || income.IsC)
                log.addText("通过本势力据点的挖掘，近期你获得了 " + UI_Fun.getUILabelString(Rgba.Magenta, $"{Amount(income.addLS)} 灵石。"));
        }
        if (income.addWH_LS is { Count: > 0 } elements)
            log.addText("在你的阵营中，根据你的势力值，获得了 "
                + string.Join(UI_Fun.getUILabelString(Rgba.Magenta, "，"), elements.Select(stone => Amount(stone.Value) + UI_Fun.getUILabelString(Rgba.Magenta, " " + stone.Key)))
                + UI_Fun.getUILabelString(Rgba.Magenta, "。"));
        if (income.IsC)
            (CityM_UIMa.GI() ?? UIManage.GI().ShowJinQianWin()).SetTime(Manage.GI().m_uSeverStartT, income.nowT);
    }

    static string Amount(double number) => number.ToString("F2", CultureInfo.InvariantCulture);
}
