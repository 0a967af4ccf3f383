using System.Globalization;

namespace Varnok;

/// <summary>The story's dated events.</summary>
public sealed class DayEventData
{
    public DayEventList m_oData { get; private set; } = new();

    public static DayEventData GI() => Session.Current.DayEvents;

    public void Init() => m_oData = Manage.getTable<DayEventList>("config_day_event.json");

    /// <summary>The day's event; of several the last.</summary>
    public DayEventOneData? getDByDay(int day) => m_oData.data.Values.LastOrDefault(one => one.Day == day);

    /// <summary>The day's news speaks of somebody; people leave out the first part of a long name.</summary>
    public bool IsAbout(string person, int day) => getDByDay(day)?.text.Contains(person[^2..], StringComparison.Ordinal) == true;

    /// <summary>What this day brings, whatever the player does.</summary>
    public void DayStart()
    {
        const string move = "主角移动_";
        foreach (var one in Today())
        {
            if (one.eventKey == "PosTo") ExploreManage.GI()?.m_oMEP.RunPosD(one.eventV, isFlush: true);
            else if (one.eventKey == "罗家进攻") ShiLiMa.DayStart(type: 1);
            else if (one.eventKey == "罗家进攻2") ShiLiMa.DayStart(type: 2);
            else if (one.eventKey.StartsWith(move, StringComparison.Ordinal))
            {
                var (x, y) = ExploreManage.getVecFromS(one.eventV);
                Manage.GI().SetNowC_Part(new() { toPart = int.Parse(one.eventKey[move.Length..], CultureInfo.InvariantCulture), x = x, y = y });
            }
        }
    }

    /// <summary>The words on which the day before closes. Who leaves before he has read them finds them again.</summary>
    /// <param name="isLivedAgain">He has come back to a morning that he has seen already, and has read them then.</param>
    public void DayEnd(bool isLivedAgain = false)
    {
        foreach (var one in Today())
        {
            if (one.dayEndKey != "显示过场对白" || ManageSave.GI().isExistP(ManageSave.Read, one.id)) continue;
            if (isLivedAgain)
            {
                ManageSave.GI().AddSaveP(ManageSave.Read, one.id);
                continue;
            }
            UIManage.Keep(one.dayEndV);
            UIManage.GI().ShowContinueWin(one.dayEndV, MC_ActionOne_D.TrueNow(one.scene), () =>
            {
                ManageSave.GI().AddSaveP(ManageSave.Read, one.id);
                Session.Current.AskForSave();
            });
        }
    }

    DayEventOneData[] Today() => [.. m_oData.data.Values.Where(one => one.Day == TimeManage.Today)];

    public sealed class DayEventList { public OrderedDictionary<string, DayEventOneData> data = []; }
}
