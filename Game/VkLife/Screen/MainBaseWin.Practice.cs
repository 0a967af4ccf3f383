namespace Varnok;

// What he does for himself each year: cultivates, tempers his body, and goes under the thunder. With pills or without, and the next
// year the same again by one tap.
public sealed partial class MainBaseWin
{
    const string Cultivation = "修真", Tempering = "炼体", Spar = "对练", Sparring = Tempering + "·" + Spar, WithPills = "·服丹", Bare = "空手·";
    const string Thunder = "渡劫", ThunderWithPills = Thunder + "·吞丹";

    /// <summary>Opens the card of 修真, 炼体 or 渡劫, which needs a realm above the present one.</summary>
    internal void Practise(string s)
    {
        if (s == Thunder && XiuLianJingJie.GI().NextThunder(getPD()) is null)
        {
            UIManage.GI().Refuse("已经到达目前最高境界，无法再提升。");
            return;
        }
        if (VK_Relation_Action.GI().getD4Name(s) is { } row) ShowDoActionWin(row, getPD(), getPD(), true, null);
    }

    // What is left of the year.

    bool IsDoneThisYear(string practice) => IsDoneThisYear(practice, getPD().getName());

    bool IsDoneThisYear(string action, string person) => getSD().TimesThisYear(action, person) > 0;

    /// <summary>A habit has been followed this year, or would bring nothing any more. Sparring is counted by itself.</summary>
    bool IsKept(KeyValuePair<string, string> habit) =>
        IsDoneThisYear(habit.Key) || habit.Value == Sparring && IsDoneThisYear(Spar) || habit.Key != Cultivation && HasTemperedEnough;

    /// <summary>At the iron or with a friend he has come to his limit this year: the other one would bring nothing.</summary>
    bool HasTemperedEnough => (IsDoneThisYear(Tempering) || IsDoneThisYear(Spar)) && XiuLianJingJie.GI().RoomFor("炼体经验", getPD()) <= 0;

    string WhatIsLeft(string practice) =>
        !IsDoneThisYear(practice) ? XiuLianJingJie.GI().RoomFor(practice + "经验", getPD()) <= 0 ? XiuLianJingJie.GI().HeldBackBy(getPD()) : ""
        : practice == Tempering && !IsDoneThisYear(Spar) && !HasTemperedEnough ? "还能对练"
        : "今年练过了";

    /// <summary>What he has never tried, and could this year.</summary>
    string? NeverPractised => Array.Find([Cultivation, Tempering], practice => !getSD().m_dicHabits.ContainsKey(practice) && WhatIsLeft(practice).Length == 0) is { } never
        ? never == Tempering && getSD().m_dicHabits.ContainsKey(Spar) ? "打熬" : never // he has been to the iron, with a friend
        : null;

    /// <summary>What can be done once a year says so when it is done.</summary>
    void MarkPractised()
    {
        if (SimpleSelWin.getTop() == null) return; // nobody would read it
        foreach (var practice in (string[])[Cultivation, Tempering])
            Mark(practice, () => WhatIsLeft(practice));
        Mark("副本", getSD().isFB_Battle ? "今年去过了" : "");
        MarkDungeons();
        var habits = getSD().m_dicHabits;
        bool isVain = habits.All(IsKept); // also as long as there are none
        Mark("照旧", () => habits.Count == 0 ? ""
            : NeverPractised is { } missed ? $"{missed}还没选过"
            : isVain ? "今年练过了" : WaysAsBefore(), isVain);
        if (IsDoneThisYear(Thunder)) Mark(Thunder, "今年挨过了");
        else if (XiuLianJingJie.GI().NextThunder(getPD()) == null) Mark(Thunder, () => "雷都挨完了", isVain: true);
        else if (MayFaceThunder(getPD())) Mark(Thunder, ChanceInThunder);
    }

    // The end of a realm, and the thunder behind it.

    static bool MayFaceThunder(M_PData person) =>
        XiuLianJingJie.GI().NextThunder(person) != null && !VK_RelationGen.IsThunderOver(person);

    string ChanceInThunder()
    {
        var chance = VK_RelationGen.GI().getDuJieRate(getPD());
        return chance == 0 ? "还接不住" : $"空手{chance}%";
    }

    /// <summary>He can't survive the thunder, or has no room to grow.</summary>
    static bool IsHopeless(VK_RelationActionOneD asked, M_PData initiator) =>
        asked.name == Thunder ? VK_RelationGen.GI().getDuJieRate(initiator) == 0
        : asked.name is Cultivation or Tempering && XiuLianJingJie.GI().RoomFor(asked.name + "经验", initiator) <= 0;

    /// <summary>Whoever can't grow any more finds the way to the thunder where he used to practise.</summary>
    static void ShowWayOn(VK_RelationActionOneD asked, M_PData initiator)
    {
        if (asked.name == Thunder || !IsHopeless(asked, initiator) || !MayFaceThunder(initiator)) return;
        var back = asked.resultTo!.IndexOf("无");
        asked.resultTo.Insert(back, Thunder);
        asked.actionText!.Insert(back, "去渡劫");
    }

    /// <summary>Nobody sits a year in front of a closed door: he hears what opens it.</summary>
    void TellWayOn(IEnumerable<string> stuck)
    {
        string stands = $"{string.Join("、", stuck)}{(XiuLianJingJie.GI().IsLast(getPD()) ? "练到了头" : "卡在瓶颈上")}，今年就不练了。", told = stands + VK_RelationGen.GI().WayOn(getPD());
        const int patience = 5; // whoever waits isn't asked every year
        string door = $"瓶颈{getPD().m_uJJ_Idx}";
        bool isAsked = MayFaceThunder(getPD()) && getSD().m_uYear - getSD().m_dicTold.GetValueOrDefault(door, -patience) >= patience;
        if (!isAsked)
        {
            if (!getSD().m_dicTold.TryAdd("说过" + door, 1)) told = stands; // what opens it he has heard
            if (UIManage.GI().LastCenterText != told || !Stage.Windows.OfType<CenterText>().Any()) UIManage.GI().ShowCenterText(told); // in quick years it would pile up
            return;
        }
        getSD().m_dicTold[door] = getSD().m_dicTold["说过" + door] = getSD().m_uYear;
        UIManage.GI().ShowConfirmWin(told, () => Practise(Thunder), okS: "去看看雷", CancelS: "再等等");
    }

    // Pills.

    /// <summary>Pills that could not help against the thunder are not offered.</summary>
    static void KeepPills(VK_RelationActionOneD asked, M_PData initiator)
    {
        if (!IsHopeless(asked, initiator) || asked.resultTo!.IndexOf(ThunderWithPills) is not (>= 0 and var pills)) return;
        asked.resultTo.RemoveAt(pills);
        asked.actionText!.RemoveAt(pills);
    }

    static bool IsWithPills(string way) => way.EndsWith(WithPills, StringComparison.Ordinal);

    /// <summary>So many speed pills he could swallow this year, one at each session.</summary>
    static int PillsOf(string practice, M_PData person)
    {
        var effect = Discipline.Of(practice).Pace;
        var held = person.m_dicGoodsNum.Sum(goods =>
            ManageExplains.GI().getExplainByName(goods.Value.GetN(goods.Key)) is { type: "丹药" } pill && pill.AddKey == effect ? goods.Value.num : 0);
        return (int)Math.Min(held, VK_RelationGen.GI().getPD_XL_Time(person));
    }

    /// <summary>So many of them bring him further; the rest would be swallowed in front of a closed door.</summary>
    static int UsefulPills(string practice, M_PData person) =>
        VK_RelationGen.GI().UsefulPills(person, Discipline.Of(practice).Art, PillsOf(practice, person));

    /// <summary>
    /// How many pills? As many as this he takes in later years too, when he practises as before, and as many he is offered first when he is asked
    /// again.
    /// </summary>
    void AskForPills(string practice, int most, Action practise)
    {
        if (most == 1)
        {
            practise();
            return;
        }
        var question = UIManage.GI().AskForNumber($"练一回，含一颗丹，药性足的先含。今年最多能服{most}颗，服几颗？", most, count =>
        {
            if (count < most) getSD().m_dicPills[practice] = count;
            else if (MostPills(practice) < most) getSD().m_dicPills.Remove(practice); // whoever wants all wants them in later years, too
            practise();
        }, unit: "颗");
        question.m_oSlider.sli.Value = (float)Math.Min(most, MostPills(practice)) / most; // whoever has never chosen wants all
    }

    int MostPills(string practice) => getSD().m_dicPills.GetValueOrDefault(practice, int.MaxValue);

    // The same as last year (照旧).

    string? WhyNotAsBefore => getSD().m_dicHabits.Count == 0 ? "先修真、炼体各选一回，往后才有旧可照。"
        : !getSD().m_dicHabits.All(IsKept) ? null
        : NeverPractised is { } other ? $"{other}还没选过。先去选一回，往后才有旧可照。" : "今年都练过了，钟响了再来。";

    /// <summary>What a tap would do now, in a few words, or why it would do nothing.</summary>
    string WaysAsBefore()
    {
        var ways = getSD().m_dicHabits.Where(usual => !IsKept(usual) && !IsHopeless(AskedFor(usual.Value), getPD())).ToList();
        return ways.Count == 0 ? XiuLianJingJie.GI().HeldBackBy(getPD()) : string.Join('、', ways.Select(InWords).Distinct());
    }

    /// <summary>Who would swallow pills reads how many: he may want to keep some.</summary>
    string InWords(KeyValuePair<string, string> usual)
    {
        string way = WayNow(usual);
        return way[(way.IndexOf('·') + 1)..] + (IsWithPills(way) ? $"{Math.Min(MostPills(usual.Key), UsefulPills(usual.Key, getPD()))}颗" : "");
    }

    /// <summary>The card on which a habit was chosen.</summary>
    static VK_RelationActionOneD AskedFor(string habit) => VK_Relation_Action.GI().Find(habit.Split('·')[0])!;

    /// <summary>He has what it takes to do it as he is used to.</summary>
    bool CanPayFor(string habit) =>
        VK_Relation_Action.GI().Find(habit) is { } row && VK_RelationGen.GI().CanPay(new(row, getPD(), getPD(), getSD()));

    /// <summary>How he would do now what he did last year: without pills where he has none, or would waste them.</summary>
    string WayNow(KeyValuePair<string, string> usual)
    {
        var (practice, habit) = usual;
        if (CanPayFor(habit) && !(IsWithPills(habit) && UsefulPills(practice, getPD()) == 0)) return habit;
        var asked = AskedFor(habit);
        return asked.resultTo![FirstPossible(asked, getPD(), getPD())];
    }

    /// <summary>Cultivates and tempers the body the way it was done last, without asking again.</summary>
    internal void PractiseAsBefore()
    {
        if (WhyNotAsBefore is { } reason)
        {
            UIManage.GI().Refuse(reason);
            return;
        }
        SimpleSelWin.getTop()?.Back(); // the chronicle tells what came of it
        List<string> taken = [], withoutPills = [], stuck = [];
        foreach (var usual in getSD().m_dicHabits)
        {
            if (IsKept(usual)) continue;
            var (practice, habit) = usual;
            var asked = AskedFor(habit);
            if (IsHopeless(asked, getPD()))
            {
                stuck.Add(asked.name);
                continue;
            }
            var (way, canPay) = (WayNow(usual), CanPayFor(habit));
            if (!Follow(way, getPD(), getPD(), new(isPlayerMsg: true) { MostPills = MostPills(practice) })) continue;
            taken.Add(way);
            if (canPay) getSD().m_dicTold.Remove(Bare + practice);
            else if (getSD().m_dicTold.TryAdd(Bare + practice, 1)) withoutPills.Add(practice); // said once, until there are some again
        }
        if (withoutPills.Count > 0) UIManage.GI().ShowCenterText($"丹药吃完了，{string.Join("、", withoutPills)}先空手练着。");
        if (taken.Count > 0 && !taken.Exists(IsWithPills)) RememberHabit();
        if (NeverPractised is { } missed && getSD().m_dicTold.TryAdd("空着" + missed, 1))
            Session.Current.Screen.Tell($"{missed}今年还空着一回。去“修炼”里选它一次，往后“照旧”就带上它。", LineKind.Notice);
        if (stuck.Count > 0) TellWayOn(stuck.Distinct());
    }
}
