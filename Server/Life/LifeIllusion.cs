namespace Varnok.Server;

/// <summary>The illusion realm: whoever stands in the way can be answered, paid, fought, or passed for an action point.</summary>
sealed class LifeIllusion : LifeRoom
{
    const int Seconds = 30, Patience = 3, Sessions = 10, PieceIn = 4;
    const double LeastThanks = 1.2, MostThanks = 2, Share = 0.7, Harder = 0.075;
    const string Souls = "残魂";

    readonly Dictionary<int, (string Question, int Place, string Node, int Until)> asked = [];

    public LifeIllusion(Rules rules, Answers answers) : base(rules, answers)
    {
        On(IllusionMessages.GiveUp, GiveUp);
        On(IllusionMessages.Quiz, Quiz);
        On(IllusionMessages.Answer, Answer);
        On(IllusionMessages.Give, Give);
        On(IllusionMessages.OpenBox, OpenBox);
        On(IllusionMessages.Practise, Practise);
    }

    /// <summary>Opponents grow with the visitor and his party, and with every fight he has won there.</summary>
    public static double StrengthFor(Character who, string[] done)
    {
        var party = who.Person.getAryDW()
            .Select(one => who.Save.m_dicPD_SD.GetValueOrDefault(one.n) is { } companion ? (companion.m_uXiuZhen + companion.m_body) / 2 : 0)
            .Append((who.Person.XiuZhenExp + who.Person.BodyExp) / 2); // they are as strong in body as in mind
        return party.Average() * Share * (1 + (done.Count(LifeMapMaker.IsVictory) * Harder));
    }

    /// <summary>The menu that was answered so, by somebody who stands before it.</summary>
    MC_ActionOne_D Here(Deed deed, WS_FB_BaseInfo ask, string answer)
    {
        var part = Rules.Maps.Of(deed.Me);
        return part.Node(ask.f_id) is { } menu
            && part.Offers(menu, answer, (ask.x, ask.y), deed.Save.getFuBenCondi(), Rules.Runs.Done(deed.Me))
            ? menu
            : throw Rules.Words.No("找不到人");
    }

    WS_HJ_GeiYuRC Pass(Deed deed, MC_ActionOne_D menu)
    {
        Rules.Runs.HasHappened(deed.Me, menu);
        return new() { f_id = menu.id ?? "" };
    }

    WS_HJ_FQ_RC GiveUp(Deed deed, WS_FB_BaseInfo ask)
    {
        var menu = Here(deed, ask, "200500");
        deed.Spend(1);
        return new() { to_id = Pass(deed, menu).f_id };
    }

    WS_HJ_DaTiRC Quiz(Deed deed, WS_FB_BaseInfo ask)
    {
        var menu = Here(deed, ask, "200501");
        string attempt = DoneToday.Question(menu.id);
        if (Rules.Limits.Today(deed.Me, attempt) > 0) deed.Spend(1);
        Rules.Limits.Use(deed.Me, attempt);
        string question = DaTiManage.GI().DrawOfTheRealms().id;
        asked[deed.Me.Id] = (question, deed.Me.Place, menu.id!, Now + Seconds + Patience);
        return new() { dt_id = question, f_id = menu.id!, p_id = ask.p_id, x = ask.x, y = ask.y, t = Seconds };
    }

    WS_HJ_GeiYuRC Answer(Deed deed, WS_HJ_DaTi_AnswerC ask)
    {
        if (ask.answer.Length == 0 && asked.Remove(deed.Me.Id)) return TimeOver(deed);
        bool isOpen = asked.Remove(deed.Me.Id, out var open);
        if (isOpen && Now > open.Until) throw new Refused("你想得太久，答什么都不算了。今天再问，一回花1点行动力。");
        if (!isOpen
            || DaTiManage.GI().getDByID(open.Question).Right != ask.answer
            || deed.Me.Place != open.Place // he may have gone elsewhere meanwhile
            || Rules.Maps.Of(deed.Me).Node(open.Node) is not { } menu)
            throw new Refused("答错了。今天再问，一回花1点行动力。");
        return Pass(deed, menu);
    }

    /// <summary>
    /// Somebody is called to a fight: what he was being asked counts for nothing, and he has back what it cost. Who goes by himself has
    /// given up.
    /// </summary>
    public void CallAway(Call call, Character who)
    {
        if (who.Account == call.Account || !asked.TryGetValue(who.Id, out var open) || Now > open.Until) return;
        call.After(() => asked.Remove(who.Id));
        string attempt = DoneToday.Question(open.Node);
        int times = Rules.Limits.Today(who, attempt);
        if (times == 0) return; // he was asked before midnight
        if (times > 1) call.Change(who, person => person.m_uXingDongLi++);
        Rules.Limits.Use(who, attempt, -1);
        Rules.Limits.Tell(call, who);
    }

    /// <summary>Silence takes a part of the day, as far as there is one left, and leads nowhere.</summary>
    static WS_HJ_GeiYuRC TimeOver(Deed deed)
    {
        deed.Spend(Math.Min(1, deed.Person.m_uXingDongLi));
        return new();
    }

    WS_HJ_GeiYuRC Give(Deed deed, WS_FB_BaseInfo ask)
    {
        var menu = Here(deed, ask, "200502");
        deed.Pay(menu.yq_num);
        Data.Change(
            $"INSERT INTO debt (c, day, stones) VALUES ({deed.Me.Id}, {Rules.Clock.Today}, {Math.Round(menu.yq_num * Manage.Next((float)LeastThanks, (float)MostThanks))})");
        return Pass(deed, menu);
    }

    /// <summary>A soul remembers until the next day.</summary>
    public void Repay(Call call, Character who)
    {
        int stones = Data.Number($"SELECT sum(stones) FROM debt WHERE c = {who.Id} AND day < {Rules.Clock.Today}");
        if (stones == 0) return;
        Data.Change($"DELETE FROM debt WHERE c = {who.Id} AND day < {Rules.Clock.Today}");
        call.Give(who, Stones, stones);
        call.Tell(call.Account, TextMessages.Said, new() { text = $"门口放着一只碗，碗里是灵石，碗底写着“{Souls}，多谢”。" });
    }

    WS_HJ_GeiYuRC OpenBox(Deed deed, WS_FB_BaseInfo ask)
    {
        var menu = Here(deed, ask, "200506");
        deed.Gain(Manage.Next(10, 31));
        if (Manage.Next(0, PieceIn) == 0)
        {
            var pieces = Rules.Words.货架["三界商人-碎片"];
            Rules.Runs.Lend(deed, pieces.GetAt(Manage.Next(0, pieces.Count)).Key);
        }
        return Pass(deed, menu);
    }

    WS_HJ_GeiYuRC Practise(Deed deed, WS_FB_BaseInfo ask)
    {
        var menu = Here(deed, ask, "200507");
        deed.Learn(XiuLianManage.UseYao("心法", deed.Person, Sessions, isUserDY: false));
        return Pass(deed, menu);
    }
}
