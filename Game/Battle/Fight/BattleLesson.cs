namespace Varnok;

/// <summary>What a beaten side could have done: read from the record of the fight, so it is never a guess.</summary>
public static class BattleLesson
{
    /// <summary>Helpers count who gave back this part of what their side had lost.</summary>
    const double MuchHelp = 0.2;

    /// <summary>Whoever has less than this part of his health is better off resting.</summary>
    const double Fit = 0.75;

    /// <summary>Another technique would have hurt so many times more than the usual one.</summary>
    const double FarBetter = 1.25;

    /// <summary>Below this part of their health the others were nearly beaten.</summary>
    const double NearlyBeaten = 0.25;

    /// <summary>Companions with less than this part of the leader's strength can't keep up.</summary>
    const double FarBehind = 0.25;

    /// <summary>An art is worth another slot when so many more fights are won with it.</summary>
    const double MuchBetter = 0.2;

    /// <summary>Whoever wins this part of such fights lacks nothing but luck.</summary>
    const double Even = 0.4;

    const int Fights = 20;

    /// <summary>One sentence for those who have lost; none when only the outcome of the fight is known.</summary>
    /// <param name="record">The whole fight.</param>
    /// <param name="isLeft">Their side.</param>
    public static string Of(MB_RecData record, bool isLeft)
    {
        var own = record.m_aryRunRoleD.FindAll(fighter => fighter.m_bIsLeft == isLeft);
        var others = record.m_aryRunRoleD.FindAll(fighter => fighter.m_bIsLeft != isLeft);
        if (own.Count == 0 || others.Count == 0) return ""; // a server told how a quick fight ended, and not by whom
        return Faint(record, isLeft)
            ?? Wounded(record, isLeft)
            ?? Struck(isLeft)
            ?? Harmless(record, own[0], others)
            ?? Timid(record, own[0], others)
            ?? Habit(record, own[0], others)
            ?? Unused(record, own, art => art.IsShield, "先护住自己，再还手")
            ?? Helper(record, others)
            ?? Unhealed(record, own)
            ?? Unused(record, own, art => art.m_fBuff_YunXuanRate > 0, "对面晕着，就少打你一下")
            ?? Unused(record, own, art => art.m_fBuff_JianSuRate > 0, "对面慢下来，就少打你一下")
            ?? Bare(own)
            ?? Rest(record, own, others);
    }

    /// <summary>Whoever had only a part of his strength has no better reason.</summary>
    static string? Faint(MB_RecData record, bool isLeft) => isLeft && record.uLeftRate is > 0 and < 100 and var rate
        ? $"不怪功夫。那时候的你只使得出{rate}%的力气。先去卧室的“机遇”里“提升状态”，补满了再来。"
        : null;

    /// <summary>Who comes with the wounds of the last fight has half lost this one, unless he would have lost it anyway.</summary>
    static string? Wounded(MB_RecData record, bool isLeft) =>
        record.m_aryInitRoleD.Find(fighter => fighter.m_bIsLeft == isLeft) is { } leader && leader.hp < leader.max_hp * Fit && Again(record, leader).Won > 0
            ? $"你是带着伤上场的。{FuBenD_Ma.Cure ?? "先离开歇一歇，伤就养好了"}。"
            : null;

    /// <summary>
    /// Above, whoever can't stand his thunder yet hears what is missing, before he buys pills for another try. Whoever mostly
    /// would isn't sent to change anything.
    /// </summary>
    static string? Struck(bool isLeft)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        if (!isLeft || !Manage.IsOnline || Manage.GI().m_uChapterPart < MapPart.FirstTribulation) return null;
        return NextThing.MissingForThunder(player) is { } lack
            ? $"差的不是修真，也不是丹。先{lack.做}（{lack.要}），{ThunderAhead.Of(player)?.Besides}再来挨它。"
            : ThunderAhead.Of(player) is { IsBadDay: true } ? "差的是天时。今天的风水向着雷，换一天再来，别的不用换。"
            : $"差的是运气。带着丹，这道雷你十回接得住{Numerals.Count(Math.Clamp(ThunderAhead.OfTen(player, hasPills: true), 1, 9))}回。"
                + (ThunderAhead.Of(player)?.Steadier is { Length: > 0 } steadier ? steadier : "别的不用换，歇好了再来。");
    }

    /// <summary>The leader could choose nothing but help, and did.</summary>
    static string? Harmless(MB_RecData record, BattleRoleData leader, List<BattleRoleData> others)
    {
        var chosen = leader.m_dicPD_WG.Values.Where(art => art.IsChoice).Select(art => art.id).ToList();
        return chosen.Count == M_PData.ChosenSlots && Strikes(leader, isChoice: true).Count == 0
            && record.m_arySequenceAction.Exists(action => action.m_sRoleD_Name == leader.getD_Name() && chosen.Contains(action.fA_ID))
            && Strikes(leader, isChoice: false).MaxBy(art => Hurts(art, leader, others)) is { } blow
            ? $"光护不打，赢不了。把【{blow.m_sName}】换到前两格。"
            : null;
    }

    /// <summary>The leader could have struck, and only helped himself. Whoever fell after his first turn may have meant to strike next.</summary>
    static string? Timid(MB_RecData record, BattleRoleData leader, List<BattleRoleData> others)
    {
        var used = record.m_arySequenceAction.FindAll(action => action.m_sRoleD_Name == leader.getD_Name());
        return used.Count > 1 && used.TrueForAll(action => leader.m_dicPD_WG.Values.Any(art => art.id == action.fA_ID && art.Row is { } known && Helps(known)))
            && Strikes(leader, isChoice: true).MaxBy(art => Hurts(art, leader, others)) is { } blow
            ? $"光护不打，赢不了。护上一回，就使一回【{blow.m_sName}】。"
            : null;
    }

    /// <summary>The leader struck as always, and these opponents stand up to it better than to something else that was at hand.</summary>
    static string? Habit(MB_RecData record, BattleRoleData leader, List<BattleRoleData> others)
    {
        var used = record.m_arySequenceAction.FindAll(action => action.m_sRoleD_Name == leader.getD_Name())
            .CountBy(action => action.fA_ID).DefaultIfEmpty().MaxBy(one => one.Value).Key;
        var strikes = Strikes(leader, isChoice: true);
        return strikes.Find(art => art.fA_ID == used) is { } usual
                && strikes.MaxBy(art => Hurts(art, leader, others)) is { } best
                && Hurts(best, leader, others) > FarBetter * Hurts(usual, leader, others)
                && !record.m_arySequenceAction.Exists(action => action.m_sRoleD_Name == leader.getD_Name() && action.fA_ID == best.fA_ID) // he has seen himself what it does
                && Worth(record, leader, always: best) > Worth(record, leader, always: usual) // they may swallow most of it
            ? Difference(usual, best, leader, others)
            : null;
    }

    /// <summary>Why one art does more than the other: it hurts somebody more, or it reaches more of them.</summary>
    static string Difference(BR_BaseAction usual, BR_BaseAction best, BattleRoleData leader, List<BattleRoleData> others)
    {
        var afraid = others.MaxBy(other => Hurts(best, leader, other) / Hurts(usual, leader, other))!;
        return Hurts(best, leader, afraid) > Hurts(usual, leader, afraid)
            ? $"这一场，{afraid.getNickName()}不怕【{usual.m_sName}】，怕【{best.m_sName}】。"
            : $"对面不止一个人。【{usual.m_sName}】一回打{Reached(usual)}个，【{best.m_sName}】一回打{Reached(best)}个。";

        string Reached(BR_BaseAction art) => Numerals.Count(Math.Min(art.uTargetNum, others.Count));
    }

    /// <summary>What one use of an art would do to the others, before anybody absorbs anything.</summary>
    static double Hurts(BR_BaseAction art, BattleRoleData leader, List<BattleRoleData> others) =>
        Math.Min(art.uTargetNum, others.Count) * others.Average(other => Hurts(art, leader, other));

    static double Hurts(BR_BaseAction art, BattleRoleData leader, BattleRoleData other) =>
        art.BlowOf(Math.Max(1, leader.body_atk - other.body_def), Math.Max(1, leader.mofa_atk - other.mofa_def));

    /// <summary>What he can strike with: of the arts that he may choose, or of the others.</summary>
    static List<BR_BaseAction> Strikes(BattleRoleData leader, bool isChoice) =>
        [.. leader.m_dicPD_WG.Values.Where(art => art.IsChoice == isChoice).Select(art => art.Row).OfType<BR_BaseAction>()
            .Where(art => art is { isTargetSameTeam: false, isTargetSelf: false })];

    /// <summary>It does something for one's own side.</summary>
    static bool Helps(BR_BaseAction art) => art.isTargetSameTeam || art.isTargetSelf || art.IsShield;

    /// <summary>
    /// An art that the leader knew and nobody used. With one kind of help at hand he isn't sent to exchange it for another:
    /// the next defeat would send him back.
    /// </summary>
    static string? Unused(MB_RecData record, List<BattleRoleData> own, Predicate<BR_BaseAction> isWanted, string why)
    {
        int turns = record.m_arySequenceAction.Count(action => action.m_sRoleD_Name == own[0].getD_Name());
        if (turns == 0) return null; // he fell before it was his
        var isHelped = own[0].m_dicPD_WG.Values.Any(art => art.IsChoice && art.Row is { } chosen && (Helps(chosen) || isWanted(chosen)));
        foreach (var (_, art) in own[0].m_dicPD_WG)
        {
            if (art.Row is not { } known || !isWanted(known)) continue;
            if (!art.IsChoice)
            {
                if (isHelped || SlotFor(art, own[0], record) is not { } slot) continue;
                return $"【{art.lsName}】不在手边，够不着。去“更多”里的功法，把它换到{(slot == 0 ? "头一格" : "第二格")}，{why}。";
            }
            if (record.m_arySequenceAction.Exists(action => action.fA_ID == known.fA_ID) || turns == 1 && !Helps(known)) continue; // he may have meant to use it next
            if (Helps(known) || Worth(record, own[0], always: known) > Worth(record, own[0])) return $"【{art.lsName}】一回也没用上。{(IsLeftToThem(record) ? "下回自己动手，用上它：" : "")}{why}。";
        }
        return null;
    }

    /// <summary>Somebody of his side was hurt when the leader was due, at least for the last time, and he could have healed.</summary>
    static string? Unhealed(MB_RecData record, List<BattleRoleData> own)
    {
        int last = record.m_arySequenceAction.FindLastIndex(action => action.m_sRoleD_Name == own[0].getD_Name());
        bool isNeeded = record.dicBR.Values.Any(result => result.brStep < last
            && result.aryBOR.Exists(one => own.Exists(fighter => fighter.getD_Name() == one.sDefRole) && Suffered(one.m_dicResult) > 0));
        return isNeeded
            ? Unused(record, own, art => art.isTargetSameTeam && art.m_fAddHp_BodyRate + art.m_fAddHp_MofaRate > 0, "有人站不稳的时候，它比拳头管用")
            : null;
    }

    /// <summary>The slot at hand where an art would turn much of this fight, as it is tried; null when there is none.</summary>
    static int? SlotFor(PDWuGongData art, BattleRoleData leader, MB_RecData record)
    {
        double before = Worth(record, leader);
        var best = Enumerable.Range(0, M_PData.ChosenSlots).Select(slot => (Slot: slot, More: Worth(record, leader, art, slot) - before)).MaxBy(one => one.More);
        return best.More > MuchBetter ? best.Slot : null;
    }

    /// <summary>What an art is worth in another slot, or when the leader uses it wherever he can.</summary>
    static double Worth(MB_RecData record, BattleRoleData leader, PDWuGongData? art = null, int slot = 0, BR_BaseAction? always = null)
    {
        var (won, hurt) = Again(record, leader, art, slot, always);
        return won + hurt;
    }

    /// <summary>Which part of such fights the leader's side would win if everybody came rested, and how near it comes to it.</summary>
    static (double Won, double Hurt) Again(MB_RecData record, BattleRoleData leader, PDWuGongData? art = null, int slot = 0, BR_BaseAction? always = null)
    {
        var trial = new MB_RecData { m_aryRunRoleD = [.. record.m_aryInitRoleD.Select(fighter => fighter.clone())], m_sFengShui = record.m_sFengShui };
        foreach (var (side, shield) in record.m_dicTeamBuff ?? []) trial.addTeamBuff(side, shield.m_uinitZQ, isAddInit: true);
        if (art != null)
        {
            var again = trial.m_aryRunRoleD.Find(fighter => fighter.m_bIsLeft == leader.m_bIsLeft && fighter.m_uIdx == leader.m_uIdx)!;
            again.m_dicPD_WG = [];
            foreach (var (name, one) in leader.m_dicPD_WG)
                again.m_dicPD_WG.Add(name, new(one.lsName, one.lsLV, one.id, one.lsName == art.lsName ? slot : one.idx == slot ? art.idx : one.idx));
        }
        var (won, hurt) = Rehearsal.Try(trial, ThreadRandoms.New(Fights), Fights, leader.m_bIsLeft, (leader.name, always?.m_sName ?? ""));
        return ((double)won / Fights, hurt);
    }

    /// <summary>Whoever kept the others on their feet. Those who were hardly hit needed no help, however much they got.</summary>
    static string? Helper(MB_RecData record, List<BattleRoleData> others)
    {
        Dictionary<string, int> given = [];
        int struck = 0;
        foreach (var one in record.dicBR.Values.SelectMany(result => result.aryBOR))
        {
            given[one.sAtkRole] = given.GetValueOrDefault(one.sAtkRole) + one.Sum(RE_Type.hp_add) + one.Sum(RE_Type.聚灵);
            if (others.Exists(other => other.getD_Name() == one.sDefRole)) struck += Suffered(one.m_dicResult) + one.m_dic_protect.Values.Sum(Suffered);
        }
        var helper = others.MaxBy(other => given.GetValueOrDefault(other.getD_Name()))!;
        return others.Count > 1 && helper.hp > 0 && Math.Min(given.GetValueOrDefault(helper.getD_Name()), struck) > MuchHelp * others.Sum(other => other.max_hp)
            ? $"{helper.getNickName()}一直在帮他们撑着。先放倒{helper.getNickName()}。"
            : null;
    }

    /// <summary>How hard somebody was hit, with what the shield of his side took of it.</summary>
    static int Suffered(OrderedDictionary<RE_Type, List<roleEffect>> effects) => effects
        .Where(one => one.Key is RE_Type.hp_sub_body or RE_Type.hp_sub_mofa or RE_Type.buff_t_absorb_Body or RE_Type.buff_t_absorb_Mofa)
        .Sum(one => one.Value.Sum(effect => effect.value));

    /// <summary>Only in the story somebody teaches it. Whoever has learned it and left it at home isn't sent to learn it again.</summary>
    static string? Bare(List<BattleRoleData> own)
    {
        if (!Manage.IsStory || own[0].m_dicPD_WG.Values.Any(Covers)) return null;
        var left = ManagePerson.GI().m_oPlayerPD is { } player && player.getName() == own[0].name
            ? player.m_dicPD_BagWG.Values.SelectMany(arts => arts).Where(Covers).MaxBy(art => ManageWuGong.GI().getFT(art.lsName))
            : null;
        return left == null ? "会打，不会护。学一门护得住自己的功夫，再来。" : $"光打不护，撑不久。去功法里把【{left.lsName}】换到前两格。";

        static bool Covers(PDWuGongData art) => art.Row is { } known && Helps(known);
    }

    /// <summary>His people have fought for themselves: it wasn't he who chose.</summary>
    static bool IsLeftToThem(MB_RecData record) => record.bIsFastBattle || Session.Current.IsFightAutomatic;

    /// <summary>Whoever let his people fight for themselves has seen no circle.</summary>
    static List<string> NearlyWon(MB_RecData record) =>
    [
        $"只差一口气。{(IsLeftToThem(record) ? "下回自己动手打，" : "")}出手时偶尔会亮起圈，等里外两圈合上再点，那一下打得重。",
        "只差一口气。换个打法再来。",
    ];

    const string OneByOne = "只差一口气。盯着一个打，打倒了再换下一个：对面少一个人，就少挨一下。";

    /// <summary>A companion who is that much weaker than the leader only gets hurt. Whoever came to help for this once isn't sent home.</summary>
    static string? FallsBehind(List<BattleRoleData> own) =>
        own.Skip(1).Where(IsCompanion).MinBy(one => one.getFT()) is { } weakest && weakest.getFT() < FarBehind * own[0].getFT()
            ? $"{weakest.getNickName()}跟不上你，站上去只是挨打。先把本事练起来，或者换个人来。"
            : null;

    static bool IsCompanion(BattleRoleData fighter) => ManagePerson.GI().m_oPlayerPD?.Companions.Any(one => one.getName() == fighter.name) == true;

    /// <summary>
    /// On a map of one's own nobody can practise, in the illusion realm everybody grows with his visitor, and not everywhere is there room
    /// for somebody else: above a single opponent is fought alone.
    /// </summary>
    static string MoreStrength(MB_RecData record, int own, int opponents) => KV.isEditMode ? "走到这儿的人，多半都打不过对面。"
        : FuBenD_Ma.IsInIllusionRealm ? BetterEquipped
        : record.IsAlone || own >= Lineup.OwnSide || Manage.IsOnline && opponents == 1 ? "得多练几天。"
        : "多练几天，或者多叫一个人。";

    const string BetterEquipped = "这儿的人跟着你长力气，添门功夫，换件家伙，比多练管用。";

    /// <summary>The same for whoever might have won.</summary>
    static string MoreCertain => KV.isEditMode ? "回满气血，再来一回。" : FuBenD_Ma.IsInIllusionRealm ? BetterEquipped : "想稳赢，再多练几天。";

    static string Rest(MB_RecData record, List<BattleRoleData> own, List<BattleRoleData> others)
    {
        var left = others.Sum(other => (double)other.hp) / others.Sum(other => (double)other.max_hp);
        List<string> advice = left < NearlyBeaten ? [.. NearlyWon(record), .. others.Count > 1 ? [OneByOne] : Array.Empty<string>()]
            : Again(record, own[0]).Won >= Even ? [$"差不多打得过，这回手气在对面。{MoreCertain}"]
            : [$"力气还不够。{MoreStrength(record, own.Count, others.Count)}"];
        if (FallsBehind(own) is { } companion) advice.Add(companion);
        return advice[others.Sum(other => other.hp) % advice.Count];
    }
}
