namespace Varnok.Server;

/// <summary>Wanderers who rest for a day in the hall of somebody's house in the other realm. A friend of theirs may keep one.</summary>
sealed class LifeGuests : LifeRoom
{
    const int Together = 3, Stay = Day, Patience = 7 * Day, Friendly = 70, Closer = ManageWS4DW.FriendshipOfGift,
        Wait = 60 * 60, Youngest = 20, Oldest = 45, LeastGift = 8, MostGift = 22, MostDraws = 60;
    const string Left = "客人走了";
    const double Weakest = 0.2, Strongest = 0.5;

    public LifeGuests(Rules rules, Answers answers) : base(rules, answers)
    {
        On(GuestMessages.List, List);
        On(GuestMessages.Befriend, Befriend);
        Quietly(GuestMessages.Give, Give);
        On(GuestMessages.Invite, Invite);
        On(FactionMessages.Stay, (deed, ask) => new()
        {
            t = Math.Max(0, Data.Number($"SELECT max(leaves, met + {Patience}) FROM guest WHERE c = {deed.Me.Id} AND name = {ask.name}") - Now)
        });
    }

    /// <summary>Whoever was befriended once is no stranger after his host has been away.</summary>
    public static void Recall(Database data, int host, SaveData save)
    {
        foreach (var (name, isPaid) in data.All(
                $"SELECT name, paid FROM guest WHERE c = {host} AND met > 0", row => (row.GetString(0), row.GetInt32(1) == 1)))
            save.SaveFriend(name, Friendly + (isPaid ? Closer : 0));
    }

    /// <summary>Whoever has his hall before his eyes is told when its guests have gone; he asks who has come.</summary>
    public void Remind(Call call, Character who)
    {
        if (Data.Number($"SELECT count(*) > 0 AND max(leaves) <= {Now} FROM guest WHERE c = {who.Id}") == 1) call.TellLater(GuestMessages.Changed);
    }

    sealed record Guest(PD_SD Person, int Met, bool IsPaid);

    /// <summary>Those who are here today. Others come each day, but whoever was befriended waits a week for his host's word.</summary>
    List<Guest> Of(Deed deed)
    {
        var host = deed.Me;
        if (host.Kind != SaveDataE.YueKa_Son) return [];
        if (Data.Number($"SELECT count(*) FROM guest WHERE c = {host.Id} AND leaves > {Now}") == 0)
        {
            var friends = Data.All($"SELECT name FROM guest WHERE c = {host.Id} AND gone = 0 AND met > 0 AND met < {Now - Patience} ORDER BY rowid", row => row.GetString(0));
            if (friends.Count > 0) deed.Call.Tell(deed.Call.Account, TextMessages.Said, new() { text = Rules.Words.News(Left, string.Join('、', friends)) });
            Data.Change($"DELETE FROM guest WHERE c = {host.Id} AND (gone = 1 OR met < {Now - Patience})");
            Data.Change($"UPDATE guest SET leaves = {Now + Stay} WHERE c = {host.Id}");
            var waiting = Data.All($"SELECT name FROM guest WHERE c = {host.Id}", row => row.GetString(0));
            List<string> names = [host.Name, .. host.Save.m_dicPD_SD.Keys, .. waiting];
            for (int i = waiting.Count; i < Together; i++)
            {
                names.Add(Stranger(names));
                var guest = Rules.Family.Person(names[^1], Manage.Next(Youngest, Oldest));
                double part = Manage.Next((float)Weakest, (float)Strongest);
                (guest.m_uXiuZhen, guest.m_body) = (host.Person.XiuZhenExp * part, host.Person.BodyExp * part);
                // What a newcomer has in his purse pays for one of them, a few days of copper later on.
                (guest.x_zz, guest.b_zz) = (Manage.Next(LeastGift, MostGift), Manage.Next(LeastGift, MostGift));
                Data.Change(
                    $"INSERT INTO guest (c, name, leaves, data) VALUES ({host.Id}, {guest.n}, {Now + Stay}, {G_Fun.getObToJosn(guest)})");
            }
        }
        var here = Data.All(
            $"SELECT data, met, paid FROM guest WHERE c = {host.Id} AND gone = 0 ORDER BY rowid",
            row => new Guest(G_Fun.getObFromJosn<PD_SD>(row.GetString(0))!, row.GetInt32(1), row.GetInt32(2) == 1));
        foreach (var guest in here) guest.Person.PassTime(host.Started, Now);
        return here;
    }

    /// <summary>
    /// Somebody new, who is called like nobody in the house and looks like nobody there as long as there are faces left: theirs
    /// come with their names.
    /// </summary>
    static string Stranger(List<string> known)
    {
        var worn = known.Select(FaceOf).ToHashSet();
        for (int draws = 1; ; draws++)
        {
            var name = RandName.Name(isFeMale: false, known);
            bool isLikeSomebody = worn.Contains(FaceOf(name.fullName))
                || known.Exists(one => one.EndsWith(name.Name, StringComparison.Ordinal) || TownWords.GI().AreAlike(one, name.fullName));
            if (!isLikeSomebody || draws >= MostDraws) return name.fullName;
        }

        static string FaceOf(string name) => VK_TouXiang.GI().Of(name, isFeMale: false, Youngest);
    }

    Guest Find(Deed deed, string name) => Of(deed).Find(guest => guest.Person.n == name) ?? throw Rules.Words.No("找不到人");

    /// <summary>Who they are is news to his game; their names are the answer.</summary>
    WS_FreeGetDWListRC List(Deed deed)
    {
        var guests = Of(deed);
        if (guests.Count > 0)
            deed.Call.Tell(deed.Call.Account, NewsMessages.People, new()
            {
                l_sd = guests.ConvertAll(guest => guest.Person),
                isUnFlushMap = true
            });
        return new() { n = guests.ConvertAll(guest => new DW_Friend_C { name = guest.Person.n, isPaid = guest.IsPaid }) };
    }

    WS_FreeGetDW_JieJiaoRC Befriend(Deed deed, WS_FreeGetDW_C ask)
    {
        if (Find(deed, ask.name).Met != 0) throw Rules.Words.No("已领过");
        deed.Save.SaveFriend(ask.name, Friendly);
        Data.Change($"UPDATE guest SET met = {Now} WHERE c = {deed.Me.Id} AND name = {ask.name}");
        return new() { n = ask.name, f = Friendly, t = Wait };
    }

    WS_FreeGetDW_ZengSongRC Give(Deed deed, WS_FreeGetDW_C ask)
    {
        var (guest, person) = (Find(deed, ask.name), deed.Person);
        double price = guest.Person.toPD(null).getYaoQingNum(person.GetMeiLi());
        var reply = new WS_FreeGetDW_ZengSongRC { name = ask.name, now = person.m_uTongQian };
        if (guest.IsPaid) return reply;
        if (guest.Met == 0 || person.m_uTongQian < price)
        {
            reply.sub = -1;
            return reply;
        }
        deed.Save.AddFriend(ask.name, Closer);
        Data.Change($"UPDATE guest SET paid = 1 WHERE c = {deed.Me.Id} AND name = {ask.name}");
        person.m_uTongQian -= price;
        (reply.sub, reply.now, reply.t) = (Math.Max(1, price), person.m_uTongQian, Math.Max(0, guest.Met + Wait - Now));
        return reply;
    }

    WS_FreeGetDW_YaoQingRC Invite(Deed deed, WS_FreeGetDW_C ask)
    {
        var guest = Find(deed, ask.name);
        if (!guest.IsPaid || guest.Met + Wait > Now) return new() { name = ask.name, t = guest.IsPaid ? guest.Met + Wait - Now : 0 };
        if (deed.Save.m_dicPD_SD.ContainsKey(ask.name)) throw Rules.Words.No("重名"); // a child was renamed meanwhile
        Data.Change($"UPDATE guest SET gone = 1 WHERE c = {deed.Me.Id} AND name = {ask.name}");
        deed.Save.m_dicPD_SD[ask.name] = guest.Person;
        deed.Call.TellLater(GuestMessages.Changed);
        return new() { name = ask.name, b = true };
    }
}
