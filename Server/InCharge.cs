namespace Varnok.Server;

/// <summary>
/// Whom the game's rules mean when they speak of the player, and the part of the map on which he stands. When it ends,
/// whoever was it before is so again, whatever happened meanwhile.
/// </summary>
sealed class InCharge : IDisposable
{
    readonly M_PData? person = ManagePerson.GI().m_oPlayerPD;
    readonly SaveData? save = ManageSave.GI().Playing;
    readonly (int, int) place = (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart);

    public InCharge(SaveData save, int part) : this(part) => ManagePerson.GI().SetSD(save);

    /// <summary>The same person stands somewhere else for a moment.</summary>
    public InCharge(int part) => (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, part);

    public void Dispose()
    {
        ManagePerson.GI().m_oPlayerPD = person!;
        ManageSave.GI().SetSD(save);
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = place;
    }
}
