/*
 * Asks for the player's income and, when the reply comes, writes one chat line for each kind of
 * gain, puts the mined spirit stones into the local bag and, if isC is set, passes two times to
 * the money window.
 */
using System.Globalization;

namespace Varnok;

public static partial class ManageWS
{
    /// <summary>Asks what the player's cities have earned.</summary>
    /// <param name="isC">Shows it on the clock of the year's income, too.</param>
    public static void WS_FreeSL_GetCityAdd(bool isC) => FactionMessages.Income.Ask(new() { IsC = isC }, told =>
    {
        var log = ChatWindow.GI();
        string In(Rgba colour, string text) => UI_Fun.getUILabelString(colour, text);
        static string Number(double number) => number.ToString("F2", CultureInfo.InvariantCulture);
        // With isC the copper line appears even for 0.
        if (told.addNum > 0 || isC) log.addText(In(log.getDefaltCol(), "在帮派幕后人员努力下，近期你获得了 ") + In(Rgba.Yellow, $"{told.addNum} 铜钱。"));
        // Less than 0.01 is neither put into the bag nor told.
        if (told.addLS >= 0.01)
        {
            Player.addGoods4Bag("灵石", told.addLS);
            log.addText(In(log.getDefaltCol(), "通过本势力据点的挖掘，近期你获得了 ") + In(Rgba.Magenta, $"{Number(told.addLS)} 灵石。"));
        }
        if (told.addWH_LS is { Count: > 0 } stones)
            log.addText(In(log.getDefaltCol(), "在你的阵营中，根据你的势力值，获得了 ") + string.Join('，', stones.Select(stone => Number(stone.Value) + In(Rgba.Magenta, " " + stone.Key))) + "。");
        // ShowJinQianWin runs only if GI gives no window.
        if (isC) (CityM_UIMa.GI() ?? UIManage.GI().ShowJinQianWin()).SetTime(Manage.GI().m_uSeverStartT, told.nowT);
    });
}
