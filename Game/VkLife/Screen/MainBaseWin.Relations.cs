namespace Varnok;

public sealed partial class MainBaseWin
{
    const int YearsBeforeBreaking = 3;

    /// <summary>Whoever has fewer friends walks to each of them himself, and finds them at a glance.</summary>
    const int ManyFriends = 4;

    /// <summary>What is done with whoever one just drops in on: a friend, the master, somebody from former times, and whoever waits at home.</summary>
    static readonly string[] chats = ["闲聊", "陪坐", "坐坐", "煮面"];

    const string OrderOfFriends = "关系排序", AsTheyMet = "相识先后", ClosestFirst = "亲疏";

    /// <summary>Everybody the protagonist knows (关系 GuanXi); the dead are left out.</summary>
    public void GuanXi()
    {
        var order = ManageSetting.GI().GetString(OrderOfFriends) == ClosestFirst ? ClosestFirst : AsTheyMet;
        var known = Known(order);
        UIManage.GI().ShowSimpleWin(new()
        {
            title = "关系",
            colName = ["姓名", "好友度"],
            sel_listD = RowsOf(known),
            list_sp_name = FacesOf(known),
            ClickText = "选择",
            ClickCB = GuanXi_C,
            m_oPopList = known.Count >= ManyFriends ? [AsTheyMet, ClosestFirst] : [],
            popText = order,
            popCB = chosen =>
            {
                ManageSetting.GI().SetString(OrderOfFriends, chosen);
                Refill(chosen);
            },
            rightTopText = known.Count >= ManyFriends && !getSD().isGameEnd ? "挨家坐坐" : null,
            rightTopTextCB = _ => VisitAll(),
        }, this);
    }

    void Refill(string order) => SimpleSelWin.getTop()?.FlushList(RowsOf(Known(order)), null, FacesOf(Known(order)));

    /// <summary>So many visits of a year have a story. Whoever reads one of each friend every year knows them all too soon.</summary>
    const int StoriesOfAYear = 3;

    /// <summary>Drops in on everybody with whom he hasn't sat yet this year. The chronicle tells of some of them, of others next year.</summary>
    void VisitAll()
    {
        var hosts = (from entry in Known(AsTheyMet)
                     let chat = Array.Find(chats, chat => VK_Relation.GI().getD(entry.relation)?.action.Contains(chat) == true)
                     where chat != null && !IsDoneThisYear(chat, entry.n)
                     select (Entry: entry, Chat: chat)).ToList();
        if (hosts.Count == 0)
        {
            UIManage.GI().Refuse("今年家家都坐过了，钟响了再来。");
            return;
        }
        int stories = hosts.Count == StoriesOfAYear + 1 ? hosts.Count : StoriesOfAYear; // a single house isn't passed over in silence
        int first = hosts.Count > stories ? getSD().m_uYear * stories % hosts.Count : 0;
        hosts = [.. hosts[first..], .. hosts[..first]];
        foreach (var (entry, chat) in hosts.Take(stories)) Visit(entry, chat, new(isPlayerMsg: true));
        if (hosts.Count > stories) VisitBriefly(hosts[stories..]);
        Refill(SimpleSelWin.getTop()?.m_oPop.Value ?? AsTheyMet);
        UIManage.GI().ShowCenterText($"你挨家坐了坐，走了{Numerals.Count(hosts.Count)}家。");
        Session.Current.ShowAndSave();
    }

    void Visit(PD_Relation_OneD host, string chat, VK_PlayerActionMsg options) =>
        VK_Game.GI().RunVK_R_D(VK_Relation_Action.GI().getD4Name(chat)!, getPD(), getSD().m_dicPD[host.n], getSD(), options); // by the row, not by its name: tea heals no wounds

    /// <summary>One line for all of them.</summary>
    void VisitBriefly(List<(PD_Relation_OneD Entry, string Chat)> hosts)
    {
        int mood = getPD().m_uXingQing;
        int closer = 0;
        foreach (var (entry, chat) in hosts)
        {
            int before = entry.friend;
            Visit(entry, chat, new() { IsUntold = true });
            if (entry.friend > before) closer++;
        }
        List<string> gains = [];
        if (closer > 0) gains.Add(closer < hosts.Count ? "好友度见长，满了的照旧" : "好友度见长");
        if (getPD().m_uXingQing > mood) gains.Add($"心情x{getPD().m_uXingQing - mood}");
        AddText(LifeMoments.GI().Next("串门", getSD(), Numerals.Count(hosts.Count)) + (gains.Count > 0 ? $"（{string.Join('，', gains)}）" : ""));
    }

    /// <summary>In the order in which they met, or family, master and pupil before all others, and then by friendship.</summary>
    List<PD_Relation_OneD> Known(string order)
    {
        var known = getPD().m_oRelation_D.dic.Values.Where(entry => getSD().m_dicPD.ContainsKey(entry.n));
        return order == AsTheyMet ? [.. known]
            : [.. known.OrderBy(entry => entry.relation is not ("夫妻" or "师徒" or VK_Game.Teaching)).ThenByDescending(entry => entry.friend)];
    }

    static List<List<string>> RowsOf(List<PD_Relation_OneD> known) => known.ConvertAll(entry => new List<string> { entry.n, NickAndFriendship(entry) });

    List<string> FacesOf(List<PD_Relation_OneD> known) => known.ConvertAll(entry => getSD().m_dicPD[entry.n].m_sTouXiang);

    static string NickAndFriendship(PD_Relation_OneD entry) => $"{VK_Relation.GI().NickOf(entry)}/{entry.friend}";

    /// <summary>The card of one person, with what can be done towards him.</summary>
    public void GuanXi_C(string s) => ShowKnown(s, isAniShow: true);

    void ShowKnown(string s, bool isAniShow)
    {
        if (!getSD().m_dicPD.TryGetValue(s, out var person)) return;
        VK_Game.GI().PrintPD4WG(person);
        var entry = getPD().m_oRelation_D.getD(s, getSD(), isNew: true)!;
        var kind = VK_Relation.GI().getD(entry.relation);
        kind?.flush4PD(getPD(), person);
        var text = $"{person.They}是你的{VK_Relation.GI().NickOf(entry)}，今年{person.m_uAge}岁。{StandingAndRealms(person, person.They)}";
        var bars = PersonBars(person);
        bars.Add(PersonBar("关系", "好友度", entry.friend));
        List<string> buttons = [.. kind?.action ?? [], BackText];
        var card = Card(s, text, buttons, GuanXi_C_Show);
        card.outOfReach = [.. buttons.Index()
            .Where(button => IsTooEarly(button.Item, entry) || IsOver(button.Item, person) || (getSD().isGameEnd && button.Item != BackText))
            .Select(button => button.Index)];
        int usual = Math.Max(0, kind?.show_condi?.IndexOf("0") ?? 0); // a proposal is nobody's habit
        card.mainAnswer = card.outOfReach.Contains(usual) ? buttons.Count - 1 : usual;
        ShowCard(card, s, person.m_sTouXiang, new() { slider_list = bars }, isAniShow: isAniShow);
    }

    bool IsTooEarly(string action, PD_Relation_OneD known) =>
        action is "断交" && getSD().m_uYear - known.new_y < YearsBeforeBreaking
        || action is "和离" && LifeSum.YearsTogether(getSD(), known) < YearsBeforeBreaking;

    /// <summary>It was done this year, or each of the ways that it leads to.</summary>
    bool IsOver(string action, M_PData person) =>
        IsDoneThisYear(action, person.getName()) || WhyNoWay(action, person) != VK_Rel_A_E.默认;

    /// <summary>Why none of the ways that an action leads to is open; 默认 if one is, or if it doesn't ask for one.</summary>
    VK_Rel_A_E WhyNoWay(string action, M_PData person) => (VK_Relation_Action.GI().Find(action)?.resultTo ?? [])
        .Select(VK_Relation_Action.GI().Find).OfType<VK_RelationActionOneD>()
        .Select(way => VK_Game.GI().CheckT(person, way, getSD(), isOnlyCheck: true)).DefaultIfEmpty().Min();

    /// <summary>Does what the button of a person's card says.</summary>
    public void GuanXi_C_Show(string a_n, CharacterWin win)
    {
        if (a_n == BackText)
        {
            CharacterManage.GI().StartRemoveCharacterWin();
            return;
        }
        if (getSD().isGameEnd)
        {
            UIManage.GI().Refuse(HowToStartAgain);
            return;
        }
        if (!getSD().m_dicPD.TryGetValue(win.getCharacterName(), out var person)) return;
        if (getPD().m_oRelation_D.getD(person.getName(), getSD(), false) is { } entry && IsTooEarly(a_n, entry))
        {
            UIManage.GI().Refuse($"需要{(a_n == "和离" ? "成亲" : "相识")}{YearsBeforeBreaking}年以上才可{a_n}");
            return;
        }
        if (WhyNoWay(a_n, person) is not VK_Rel_A_E.默认 and var over)
        {
            TellRefusal(over);
            return;
        }
        var outcome = Run(checkClick: true);
        if (outcome?.e == VK_Rel_A_E.需确定)
            UIManage.GI().AskBeforeLoss(outcome.tag + "你确定进行该操作吗？", () => Run(checkClick: false));
        else if (outcome?.e == VK_Rel_A_E.基础消耗不满足)
            UIManage.GI().Refuse(outcome.tag);

        VK_Rel_A_D? Run(bool checkClick) => VK_Relation_Action.GI().getD4Name(a_n) is { } row
            ? VK_Game.GI().RunVK_R_D(row, getPD(), person, getSD(),
                new() { showWin = true, isGX = true, isPlayerMsg = true, CheckClick = checkClick, need_agin = !checkClick })
            : null;
    }
}
