namespace Varnok.Server;

/// <summary>Looking at each other. What somebody owns and plans stays his own.</summary>
sealed class LifePeople
{
    /// <summary>The summit belongs to nobody, and people of all homes climb it.</summary>
    const int Everybody = -1;

    /// <summary>From its yard on a family is among itself.</summary>
    const int Yard = -3;

    /// <summary>Nobody walks so far in a second. Whoever stood beside him would hear of nothing else.</summary>
    const int MostSteps = 30;

    readonly Rules rules;

    public LifePeople(Rules rules, Answers answers)
    {
        this.rules = rules;
        answers.On(PeopleMessages.Look, Look);
        answers.On(PeopleMessages.Stand, Stand);
    }

    /// <summary>He goes from some to others, and all of them see it.</summary>
    WS_NormalRC Stand(Call call, WS_FreeStandC ask)
    {
        var (me, before) = (call.Me, call.Player.Spot);
        if (call.Player.StepsAt(rules.Clock.Now) > MostSteps) throw new Refused("");
        int whose = (me.Place, ask.part) switch
        {
            (MapPart.Home, MapPart.Home) => ask.y > Yard ? me.World : 0,
            (MapPart.Home, MapPart.Summit) => Everybody,
            (MapPart.OtherRealm, MapPart.Cities) => me.World, // the land begins at his door
            (MapPart.OwnSect, MapPart.OwnSect) => rules.Sects.Of(me),
            _ => 0,
        };
        var now = call.Player.Spot = whose == 0 ? null : new(ask.part, whose, ask.x, ask.y);
        if (before != null && before != now) TellCompany(call, before.Value);
        if (now != null) TellCompany(call, now.Value);
        return new();
    }

    /// <summary>Somebody is no longer where others could meet him: those who stood there with him see it.</summary>
    public void HasGone(Call call, Player who)
    {
        if (who.Spot is not { } spot) return;
        who.Spot = null;
        TellCompany(call, spot);
    }

    void TellCompany(Call call, Spot spot)
    {
        var company = (from player in rules.Here
                       where player.Spot == spot
                       let who = rules.Characters.Here(player.Character)
                       where who != null
                       select new WS_FreeCompanyOne { id = player.Account, n = who.Name, face = who.Person.m_sTouXiang ?? "" }).ToList();
        foreach (var one in company)
            call.Tell(one.id, PeopleMessages.Company, new() { x = spot.X, y = spot.Y, list = [.. company.Where(other => other != one)] });
    }

    /// <summary>Whoever an account plays in the world of somebody who asks; sects also bring people of other homes together.</summary>
    public Character Find(Character asker, int account) =>
        rules.Characters.Find(rules.Data.Number(
            $"SELECT id FROM character WHERE account = {account} AND kind = {(int)asker.Kind} ORDER BY world = {asker.World} DESC LIMIT 1"))
            ?? throw rules.Words.No("找不到人");

    WS_FreeRK_One_PD_InfoRC Look(Call call, WS_FreeRK_One_PD_InfoC ask)
    {
        var other = Find(call.Me, ask.id);
        var companions = other.Person.getAryDW().Select(one => one.n).Where(other.Save.m_dicPD_SD.ContainsKey).ToList();
        var seen = Homes.AsOf(other, rules.Clock.Now);
        if (ask.sd_name is { Length: > 0 } name)
        {
            if (!companions.Contains(name)) throw rules.Words.No("找不到人");
            seen = other.Revive(name);
            seen.setName($"{other.Name}的{name}"); // the asker may travel with somebody of that name
        }
        else if (other.Id != call.Me.Id && other.Name == call.Me.Name) seen.setName("另一位" + other.Name); // a game knows one person by a name, and him first
        var reply = new WS_FreeRK_One_PD_InfoRC
        {
            pd = Seen(seen),
            id = ask.id,
            sd_name = ask.sd_name,
            isJB = ask.isJB,
            pd_sd_list = companions
        };
        if (ask.id == call.Account || other.IsNative) return reply;
        reply.isPlayed = true;
        if (other.Kind != SaveDataE.YueKa_FS)
        {
            reply.home = rules.Characters.Find(rules.Homes.ParentOf(ask.id))?.Name;
            return reply;
        }
        (reply.isFriend, reply.isWaiting) = (rules.Friends.Find(call.Me, ask.id) != null, rules.IsWaiting(other));
        (reply.hasMaster, reply.jym) = (!rules.Friends.MayLearnFrom(call.Me, other), rules.Friends.SlipOf(other));
        return reply;
    }

    /// <summary>Looks, realm, arts and what somebody wears.</summary>
    static M_PData Seen(M_PData person)
    {
        var seen = person.clone();
        (seen.m_bIsPlayer, seen.m_uTongQian, seen.m_uXingDongLi, seen.m_uPD_NowHP, seen.m_uPD_NowMP) = (false, 0, 0, -1, -1);
        seen.m_dicGoodsNum = [];
        foreach (var worn in person.m_dicPDED.Values)
            if (worn.lsName is { } key && worn.getGID(person) is { } piece) seen.m_dicGoodsNum[key] = piece;
        return seen;
    }
}
