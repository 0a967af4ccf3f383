namespace Varnok.Server;

/// <summary>
/// Whom the game's rules mean when they speak of the player, the part of the map on which he stands, and the day of his world.
/// When it ends, whoever was it before is so again, whatever happened meanwhile.
/// </summary>
sealed class InCharge : IDisposable
{
    readonly M_PData? person = ManagePerson.GI().m_oPlayerPD;
    readonly SaveData? save = ManageSave.GI().Playing;
    readonly (int, int) place = (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart);
    readonly (int Year, int Month, int Day) date = (TimeManage.GI().m_oD.m_uY, TimeManage.GI().m_oD.m_uM, TimeManage.GI().m_oD.m_uD);

    public InCharge(SaveData save, int part) : this(part)
    {
        ManagePerson.GI().SetSD(save);
        TimeManage.GI().SetTime(save.m_uYear, save.m_uMonth, save.m_uDay); // no two worlds began on the same day
    }

    /// <summary>The same person stands somewhere else for a moment.</summary>
    public InCharge(int part) => (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, part);

    public void Dispose()
    {
        ManagePerson.GI().m_oPlayerPD = person!;
        ManageSave.GI().SetSD(save);
        TimeManage.GI().SetTime(date.Year, date.Month, date.Day);
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = place;
    }
}
