namespace Varnok;

/// <summary>Others who play, at the same place of the world above.</summary>
static class SamePlace
{
    public const string Tag = "同在";

    /// <summary>
    /// At home above, on the summit of the void, in the halls of one's sect and out on the land of the other realm one meets others;
    /// elsewhere everybody is alone.
    /// </summary>
    static bool IsShared =>
        Manage.IsOnline && Manage.GI().m_uChapterPart is MapPart.Home or MapPart.Summit or MapPart.OwnSect or MapPart.Cities && !ManageSave.GI().IsFB_SD;

    /// <summary>Puts them among the people of the place. A new place is told to the server, which answers who is there.</summary>
    public static void Join(ExploreManage map, (int x, int y) place)
    {
        var session = Session.Current;
        LiLianMa.Remember(place);
        var (x, y) = place;
        int part = Manage.GI().m_uChapterPart;
        if (!IsShared)
        {
            if (session.Company != null) PeopleMessages.Stand.Mention(new() { part = part, x = x, y = y });
            session.Company = null;
            return;
        }
        if (session.Company is not { } here || (here.part, here.x, here.y) != (part, x, y))
        {
            session.Company = new() { part = part, x = x, y = y };
            PeopleMessages.Stand.Mention(new() { part = part, x = x, y = y });
            return;
        }
        foreach (var one in here.list.Take(Math.Max(1, ExploreManage.MostPersons - map.m_ListNPCBtn.Count)))
            map.m_ListNPCBtn.Add(new(map, new() { name = one.n, cp_tag = Tag, m_vPos = (x, y) }, one.face));
    }

    /// <summary>Somebody has come or gone.</summary>
    public static void Meet(WS_FreeCompanyRC here)
    {
        if (!IsShared || ExploreManage.GI() is not { } map || map.getNowPos() != (here.x, here.y)) return;
        here.part = Manage.GI().m_uChapterPart;
        Session.Current.Company = here;
        map.showNPC(map.getNowPosS(), isShowSpeak: false);
    }

    /// <summary>A tap on one of them shows his card.</summary>
    public static void Turn(ServiceCall call)
    {
        if (Session.Current.Company?.list.Find(one => one.n == call.Entry.name) is { } other) F_Rank_Ma.WS_FreeRK_One_PD_Info(other.id, "", isJB: false);
    }
}
