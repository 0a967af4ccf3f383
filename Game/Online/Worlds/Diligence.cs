namespace Varnok;

/// <summary>
/// Practice above goes on whatever one does, and one's own numbers show it: five seconds are an hour. The server pays every ten
/// minutes, and what it says is what holds; until then nobody grows into another realm.
/// </summary>
sealed class Diligence : Actor
{
    const double OneHour = 1 / 120.0;
    const float SecondsOfHour = 5, SecondsOfWatch = 30, Glance = 0.25f; // between two windows, before somebody else speaks of it

    string method = "";

    /// <summary>What he has learned since the server told him last.</summary>
    double ahead
    {
        get => XiuLianManage.GI().Unpaid.Experience;
        set => XiuLianManage.GI().Unpaid = (Discipline.Of(method), value);
    }

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>What the next hour adds.</summary>
    public static double GainOfHour(M_PData person) => XiuLianManage.UseYao(person.m_sLastXiuLian, person, OneHour, isUse: false);

    protected override void OnStart()
    {
        Repeat(SecondsOfHour, SecondsOfHour, Practise);
        Repeat(1, Glance, RealmNews.Tell);
        Repeat(SecondsOfWatch, SecondsOfWatch, LookAtTheClock);
    }

    /// <summary>A window that nobody sees stands still, and its calendar with it; friends read the same date.</summary>
    static void LookAtTheClock()
    {
        if (Manage.IsOnline && !ManageSave.GI().IsFB_SD && Manage.m_oWS_Run?.getIsConnected() == true)
            LoginMessages.Ping.Ask(told => ManageWS.SetTime(told.now));
    }

    void Practise()
    {
        if (!Manage.IsOnline || ManageSave.GI().IsFB_SD || XiuLianUI_Ma.GI() != null) return; // he is somebody else, or counts his hours there
        PassHour();
        Session.Current.Screen.Refresh();
        if (StateMenuManage.GI() is { Page: StateMenuManage.StatePage } menu) menu.State.FlushUI();
        WoFangWin.GI()?.Flush();
    }

    /// <summary>An hour's practice, as far as his realm lets him.</summary>
    public void PassHour()
    {
        var person = Player;
        if (method != person.m_sLastXiuLian) (method, ahead) = (person.m_sLastXiuLian, 0);
        double gain = Math.Clamp(GainOfHour(person), 0, XiuLianManage.RoomInRealm(method, person));
        XiuLianManage.GI().AddExp4Free(method, person, gain);
        ahead += gain;
    }

    /// <summary>Nothing is owed to him: the server has just paid, or somebody else is played.</summary>
    public void Settle() => ahead = 0;

    /// <summary>
    /// He has gained something besides. It counts from where his world sees him: what isn't paid yet carries nobody into another realm, and
    /// nobody who is full there misses a point here.
    /// </summary>
    public void Gain(double body, double cultivation)
    {
        var (discipline, unpaid) = XiuLianManage.GI().Unpaid;
        discipline.Teach(Player, -unpaid);
        (Player.BodyExp, Player.XiuZhenExp) = (Math.Round(Player.BodyExp, 6), Math.Round(Player.XiuZhenExp, 6));
        Player.AddBodyExp(Math.Min(body, XiuLianManage.Room("内功", Player)));
        Player.AddXiuZhenExp(Math.Min(cultivation, XiuLianManage.Room("心法", Player)));
        if (unpaid == 0) return;
        ahead = Math.Min(unpaid, XiuLianManage.RoomInRealm(method, Player));
        discipline.Teach(Player, ahead);
    }

    /// <summary>
    /// The server has told what he has learned in all. Where that has grown it has paid; what it will pay later he has seen already.
    /// </summary>
    /// <param name="body">His body experience.</param>
    /// <param name="cultivation">His cultivation experience.</param>
    /// <param name="begun">What he has learned since he was paid, where the server says so: whoever comes back finds himself as he went.</param>
    public void Hear(double body, double cultivation, double begun = 0)
    {
        const double leastPay = 0.01;
        var discipline = Discipline.Of(method);
        double told = discipline.IsBody ? body : cultivation;
        if (method != Player.m_sLastXiuLian || told - (discipline.ExperienceOf(Player) - ahead) > leastPay) Settle();
        (Player.BodyExp, Player.XiuZhenExp) = (body, cultivation);
        if (begun > 0)
        {
            method = Player.m_sLastXiuLian;
            ahead = Math.Max(ahead, Math.Min(begun, XiuLianManage.RoomInRealm(method, Player)));
        }
        Discipline.Of(method).Teach(Player, ahead);
    }
}
