/*
 * Answers what a player asks about his arts, titles, companions, points, talents and elements. The
 * constructor binds each message to a handler, which checks the wish against the deed's person or
 * companion, changes that record and returns the reply. A wish that can't be granted ends in a
 * thrown refusal, so the order of checks and changes matters in each handler. Many messages carry
 * a name that decides whether the player himself or one of his companions is meant. Arts and
 * points that belong to a debate are passed on to the debates before anything here is touched.
 */
using System.Globalization;

namespace Varnok.Server;

/// <summary>What somebody can do, who he is, and who goes with him.</summary>
sealed class LifeArts : LifeRoom
{
    const string Pieces = explainsData.Pieces, Personality = "性格", Good = "善", Evil = "恶", NoTitle = "不用称号",
        Invitation = "加入队伍", Monk = "僧人_右_";
    const int StanceStep = 20, MostPoints = 10_000, MostFundings = 20, StonesForElement = 1;

    public LifeArts(Rules rules, Answers answers) : base(rules, answers)
    {
        On(ArtMessages.Learn, Learn);
        Quietly(ArtMessages.Place, Place);
        Quietly(ArtMessages.ChangeTitle, ChangeTitle);
        On(ArtMessages.Join, Join);
        Quietly(ArtMessages.Leave, Leave);
        Quietly(FundingMessages.Fund, Fund);
        Quietly(SheetMessages.SpendPoints, SpendPoints);
        On(SheetMessages.ChangeTalent, ChangeTalent);
        On(SheetMessages.TurnExperience, TurnExperience);
        On(SheetMessages.RaiseElement, RaiseElement);
        On(CanWuMessages.Comprehend, Comprehend);
        On(TempleMessages.Appraise, Appraise);
        On(TempleMessages.Reset, Reset);
    }

    /// <summary>
    /// A message without a name means the player himself, just as his own name does.
    /// </summary>
    static bool IsMe(Deed deed, string? name) => string.IsNullOrEmpty(name) || name == deed.Me.Name;

    /// <summary>
    /// Does two things: with 切换 it changes the art in use, otherwise it spends the pieces of an art
    /// from the player's bag to practise it.
    /// </summary>
    WS_FreeWuGongLearnRC Learn(Deed deed, WS_FreeWuGongLearnC ask)
    {
        bool isMe = IsMe(deed, ask.m_sPD_Name);
        var reply = new WS_FreeWuGongLearnRC { n = ask.n, pd_n = ask.m_sPD_Name, _type = ask._type, sp_n = 1 };
        if (ask._type == SWBPOneClickType.切换)
        {
            deed.Rearm();
            // A companion's art goes into the slot asked for. For the player only inner arts are
            // changed here; the outer ones have a message of their own.
            if (!isMe) Refused.If(deed.Companion(ask.m_sPD_Name).UseArt(ask.n, ask.idx));
            if (isMe) Use(deed.Person, ask.n, isInner: true, 0);
            return reply;
        }
        string pieces = ask.n + Pieces;
        reply.sp_n = (int)deed.Person.getGoodNum(pieces);
        if (reply.sp_n < 1) throw new Refused(Refusal.NotOwned);
        if (!isMe)
        {
            // For a companion the whole stack is used; the limit further down is worked out only
            // for the player's own art.
            Give(deed, deed.Companion(ask.m_sPD_Name), pieces, reply.sp_n);
            return reply;
        }
        if (deed.Person.getWGData(ask.n) is not { } art) throw new Refused("你还不会这门功法。");
        // With 12 pieces in the bag and room for 5, 5 are handed over and the reply says 5. No
        // room at all is refused before anything is paid.
        reply.sp_n = Math.Min(reply.sp_n, Books.PiecesFor(art)); // the others stay in his bag
        if (reply.sp_n == 0) throw new Refused(Books.AtPeak);
        deed.Hand(pieces, reply.sp_n);
        art.Practise(Books.WorthOf(reply.sp_n));
        return reply;
    }

    static void Use(M_PData person, string name, bool isInner, int slot)
    {
        // The art must be known and of the kind asked for: an outer art can't get into the inner
        // place, nor an inner one into an outer slot.
        if (person.getWGData(name) is not { } art || (ManageWuGong.GI().getBRByName(name) is BR_NG) != isInner)
            throw new Refused("你还不会这门功法。");
        // The level he already has is passed along with the art.
        if (isInner) person.learnNewWG(isWG: false, name, slot, art.lsLV);
        else person.Exchange(name, slot);
    }

    WS_FreeSetWG_RC Place(Deed deed, WS_FreeSetWG_C ask)
    {
        if (ask.state_type == BattleStateMenu.Debate) return Rules.Debates.Place(deed, ask);
        deed.Rearm();
        // Slots count from 0, so OuterSlots itself is already refused. Companions can't be served
        // here.
        if (ask.idx is < 0 or >= M_PData.OuterSlots || !IsMe(deed, ask.pd_n)) throw new Refused("需选择一个攻击功法");
        Use(deed.Person, ask.n, isInner: false, ask.idx);
        return new() { n = ask.n, idx = ask.idx };
    }

    WS_NormalRC ChangeTitle(Deed deed, WS_FreeChangeCH_C ask)
    {
        var titles = deed.Person.m_oCH_D;
        // A title he doesn't have gives null, and null is not later than now; so the one negated
        // comparison refuses unknown titles and those that have run out.
        if (ask.s != NoTitle && !(titles.m_oDic.GetValueOrDefault(ask.s)?.endT > Now)) throw new Refused("你并没有可选的称号");
        titles.m_sNow = ask.s == NoTitle ? "" : ask.s;
        return new();
    }

    /// <summary>Only where a menu invites somebody he comes along, and nobody leaves the realm of the one he follows behind.</summary>
    WS_FreeJoinDW_RC Join(Deed deed, WS_FreeJoinDW_C ask)
    {
        var part = Rules.Maps.Of(deed.Me);
        var answers = part.Node(ask.a_id)?.rewardName;
        if (answers?.Contains("性格_邀请") == true) throw Rules.Words.No("走不开"); // he has his own place here
        // He lives in the house, and is asked there.
        bool isFollower = deed.Save.m_dicPD_SD.GetValueOrDefault(ask.n) is { } known && (!IsAbove(deed.Me) || known.e == PD_SD_E.PD_DW);
        // Refused without an invitation in this menu, and also when the one asked for is neither a
        // follower nor somebody who speaks at this spot.
        if (answers?.Contains(Invitation) != true || !isFollower && !part.Speaks(ask.n, ask.a_id, deed.Save.getFuBenCondi()))
            throw Rules.Words.No("找不到人");
        // Only those with a time of birth are held to the age of heirs.
        if (deed.Save.m_dicPD_SD.GetValueOrDefault(ask.n) is { BirthT: not 0 } relative) Rules.Family.MustBe(JiaZuMa.AgeOfHeirs, relative);
        // Whoever is exchanged goes first; with a full company the newcomer would otherwise be
        // refused just below.
        if (ask.instead.Length > 0) Leave(deed, ask.instead);
        if (deed.Person.getDW().Count >= DW_Ma.Most) throw new Refused("你的队友已经满员，请遣散一个队友。");
        Refused.If(deed.Person.TakeAlong(ask.n));
        var friend = deed.Companion(ask.n);
        // This can only lower him: with 900 where 600 is the most beside this player, he comes
        // along with 600, and the rest is lost. Both disciplines are limited separately.
        friend.m_uXiuZhen = Math.Min(friend.m_uXiuZhen, XiuLianManage.MostBeside(deed.Person, Discipline.Cultivation));
        friend.m_body = Math.Min(friend.m_body, XiuLianManage.MostBeside(deed.Person, Discipline.Body));
        return new() { n = ask.n };
    }

    WS_FreeJoinDW_RC Leave(Deed deed, WS_FreeJoinDW_C ask)
    {
        Leave(deed, ask.n);
        return new() { n = ask.n };
    }

    void Leave(Deed deed, string name)
    {
        MustGoAlong(deed, name);
        deed.Person.SubDW(0, name);
    }

    /// <summary>
    /// Knowing somebody isn't enough: he must be in the present company.
    /// </summary>
    void MustGoAlong(Deed deed, string name)
    {
        if (deed.Person.getAryDW().TrueForAll(one => one.n != name)) throw Rules.Words.No("找不到人");
    }

    WS_FreeZZDW_RC Fund(Deed deed, WS_FreeZZDW_C ask)
    {
        MustGoAlong(deed, ask.n);
        if (ask.num is < 1 or > MostFundings) throw Rules.Words.No("做够了");
        var companion = deed.Companion(ask.n);
        var person = companion.toPD(deed.Person);
        // Asked with the whole number of fundings and before the first is paid, so a companion who
        // would catch up costs nothing.
        if (!XiuLianManage.KeepsBehind(deed.Person, person, ask.e, ask.num)) throw Rules.Words.No("跟上了", companion.n, Discipline.Of(ask.e).Name);
        Refused.If(XiuLianManage.Fund(deed.Person, person, ask.e, ask.num, []));
        // The funding works on the person made from the companion, so its result has to be carried
        // back into the companion's own record, and only for the discipline that was paid for.
        if (ask.e == JJEnum.修真) companion.m_uXiuZhen = person.m_uXiuZhenExp;
        else companion.m_body = person.m_uBodyExp;
        return new() { n = ask.n, e = ask.e };
    }

    // Points, talents, elements.

    /// <summary>Are these points free, and the attributes known?</summary>
    public static bool CanSpend(M_PData person, OrderedDictionary<string, int> points) =>
        points.Count > 0
            && points.All(entry => entry.Value is >= 1 and <= MostPoints && BattleStateMenu.Attributes.Contains(entry.Key))
            && person.JD_isCanAdd("", points.Values.Sum());

    WS_NormalRC SpendPoints(Deed deed, WS_FreeJiaDianC ask)
    {
        if (ask.state_type == BattleStateMenu.Debate) return Rules.Debates.SpendPoints(deed, ask);
        // The record is what gets changed; the person beside it only serves to check how many
        // points are free.
        var (record, person) = IsMe(deed, ask.tag)
            ? (deed.Person.m_oJD, deed.Person)
            : (deed.Companion(ask.tag).m_oJD, deed.Companion(ask.tag).toPD(deed.Person));
        // Every entry is checked before the first is added, so a bad one can't leave half of them
        // spent. Zero and negative points are refused, so nobody can take points back out of an
        // attribute this way.
        if (!CanSpend(person, ask.dicAdd)) throw new Refused("需参悟功法后才可以提升");
        foreach (var (attribute, points) in ask.dicAdd) record.m_oDicJD[attribute] = record.m_oDicJD.GetValueOrDefault(attribute) + points;
        return new();
    }

    WS_NormalRC ChangeTalent(Deed deed, WS_FreeChangeTF_C ask)
    {
        var talents = (IsMe(deed, ask.pd_name) ? deed.Person.m_oTF_D : deed.Companion(ask.pd_name).m_oTF_D).learn_d;
        // The slot is checked first, so the talent is only put to use in slot 1, 2 or 3.
        if (ask.to_idx is not ("1" or "2" or "3") || !talents.Use(ask.tf_name, ask.to_idx)) throw new Refused($"你还没有【{ask.tf_name}】天赋。");
        return new();
    }

    WS_WH_ZhuanHuaRC TurnExperience(Deed deed, WS_WH_ZhuanHuaC ask)
    {
        var (discipline, person) = (ask.isB ? Discipline.Body : Discipline.Cultivation, deed.Person);
        var other = IsMe(deed, ask.pd_n) ? null : deed.Companion(ask.pd_n);
        double has = (other, ask.isB) switch
        {
            (null, true) => person.BodyExp,
            (null, false) => person.XiuZhenExp,
            (_, true) => other.m_body,
            _ => other.m_uXiuZhen
        };
        // Must stay ahead of the subtraction: with -50 it would add 50 to the discipline and take
        // them from the elements.
        if (ask.num < 1) throw Rules.Words.No("境界不足");
        if (WS_WH_ZhuanHuaC.WhyNot(ask.num, has, discipline, person.m_uJJ_Idx) is { } refusal) throw new Refused(refusal);
        switch (other, ask.isB)
        {
            case (null, true): person.BodyExp -= ask.num; break;
            case (null, false): person.XiuZhenExp -= ask.num; break;
            case (_, true): other.m_body -= ask.num; break;
            default: other.m_uXiuZhen -= ask.num; break;
        }
        var elements = other?.m_oWH_D ?? person.m_oWH_D;
        // Turned one for one; what comes from body and from cultivation lands in the same store.
        elements.m_oExp += ask.num;
        return new() { exp = elements.m_oExp, pd_sd = other };
    }

    WS_WH_UpWuHangRC RaiseElement(Deed deed, WS_WH_UpWuHangC ask)
    {
        if (!WuXingData.GI().listWH.Contains(ask.n)) throw Rules.Words.No("境界不足");
        var other = IsMe(deed, ask.pd_n) ? null : deed.Companion(ask.pd_n);
        var elements = other?.m_oWH_D ?? deed.Person.m_oWH_D;
        var now = WuXingData.GI().getWH_FixC(elements.m_oDic, ask.n);
        // The gift is a percentage: where 300 is needed, a gift of 150 makes it 200 and one of 50
        // makes it 600; without a gift it stays 300. The price with a stone is a share of that,
        // and neither falls below 1.
        int gift = other?.x_zz ?? deed.Person.GetWH_ZZ(ask.n),
            price = Math.Max(1, gift > 0 ? now.lv_up_exp * 100 / gift : now.lv_up_exp),
            cheap = Math.Max(1, price / WH_One.WithStone);
        // Also ends a mere preview, since there is no next step to show a price for.
        if (now.isMax) throw new Refused($"你的{ask.n}已经到顶了。");
        string stone = now.StoneFor(ask.n);
        if (!ask.isPre)
        {
            // A stone in the bag is used without asking, and then the lower price counts. The
            // experience is checked before the stone is handed over, so a refusal doesn't cost it.
            bool isWithStone = deed.Person.getGoodNum(stone) >= StonesForElement;
            int cost = isWithStone ? cheap : price;
            if (elements.m_oExp < cost) throw new Refused($"五行经验还差{Text(cost - elements.m_oExp)}。炼体和修真的经验，都能转过来。");
            if (isWithStone) deed.Hand(stone, StonesForElement);
            elements.m_oExp -= cost;
            // The element is measured on the realms of cultivation at three tenths: 30 is looked
            // up as 100, and if that realm ends at 200 the element becomes 60. It is set to the
            // end of the realm, not raised by a fixed step.
            var realm = XiuLianJingJie.GI().getD(now.wh_num * 10 / 3, JJEnum.修真);
            elements.m_oDic[ask.n] = (int)Math.Ceiling(realm.to * 0.3);
        }
        // The prices are those from before the raise, while the elements are already the new ones.
        return new()
        {
            isPre = ask.isPre,
            full_need_exp = price,
            need_exp = cheap,
            ls_name = stone,
            ls_num = StonesForElement,
            m_oWH = elements
        };
    }

    WS_NormalRC Comprehend(Deed deed, WS_MI_CanWuGF_C ask)
    {
        var companion = IsMe(deed, ask.pd_n) ? null : deed.Companion(ask.pd_n!);
        var person = companion?.toPD(deed.Person) ?? deed.Person;
        if (companion != null) MustGoAlong(deed, companion.n);
        if (person.getWGData(ask.n) is not { } art || CanWuGongFa.YieldOf(ask.n) is not { } yield) throw new Refused("你还不会这门功法。");
        var (pieces, stones) = CanWuGongFa.YieldAt(art.lsLV, yield);
        // Counted by art and companion, and before the payment, so that a repeated wish is turned
        // away without costing stones.
        deed.CountForLife(DoneToday.Comprehended(ask.n, companion?.FirstName), "已悟过");
        deed.Pay(stones);
        // The pieces go into the player's bag even when a companion did the comprehending.
        deed.Person.addGoods4Bag(yield + Pieces, pieces);
        return new();
    }

    // The little temple.

    WS_TA_JianDingTF_RC Appraise(Deed deed, WS_TA_JianDingTF_C ask)
    {
        var (person, talents) = (deed.Person, deed.Person.m_oTF_D);
        // The wish becomes the name of a menu answer: 善 gives 选择立场_善, which is then looked for
        // behind the monk's prefix. Only known words and existing talents get through; anything
        // else becomes empty.
        string asked = ask.n switch
        {
            Personality => "鉴定" + Personality,
            Good or Evil => "选择立场_" + ask.n,
            _ when TianFuData.GI().getDByName(ask.n) != null => ask.n,
            _ => "",
        };
        if (!IsOffered(deed.Me, Monk + asked)) throw Rules.Words.No("找不到人"); // not every monk sees everything, and the rarer talents must be earned
        if (ask.n == Personality)
        {
            if (talents.m_sTF_XG.Length > 0) throw Rules.Words.No("有主了");
            var all = XingGeData.GI().getDic();
            talents.m_sTF_XG = all.GetAt(Manage.Next(0, all.Count)).Value.name;
            deed.TellEnding("扫地的僧人", $"扫地的僧人停下扫帚，看了你一会儿：“{talents.m_sTF_XG}。”");
        }
        else if (ask.n is Good or Evil)
        {
            // Counted before the stance moves, so a second choice can't shift it again. Good adds
            // 20, evil takes 20 away.
            deed.CountForLife(DoneToday.TookSide, "已选过");
            person.TakeSide(ask.n == Good ? StanceStep : -StanceStep);
        }
        else
        {
            // Only for somebody without any learnt talent, so the new one can't collide with an
            // old key; it goes straight into slot 1.
            if (talents.learn_d.m_oHaveDic.Count > 0) throw Rules.Words.No("有主了");
            talents.learn_d.m_oHaveDic.Add(ask.n, new(ask.n, "", 1, 0));
            talents.learn_d.Use(ask.n, "1");
        }
        return new() { n = ask.n };
    }

    WS_NormalRC Reset(Deed deed)
    {
        if (deed.Person.m_oTF_D.learn_d.m_oHaveDic.Count == 0) throw new Refused("你身上还没有能洗的天赋，洗出来的是清水。动身时挑的那样，早长在骨头里了。");
        if (deed.Person.m_oTF_D.learn_d.m_oHaveDic.Count > 1) throw new Refused("拥有一个以上的天赋并不能再重置。");
        // Only the learnt talents are emptied, after which the monk can appraise one anew; the
        // personality is kept elsewhere and stays.
        deed.Person.m_oTF_D.learn_d = new();
        return new();
    }
}
