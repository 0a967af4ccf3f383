using System.Text;

namespace Varnok;

public sealed partial class MainBaseWin
{
    const string EnterText = "报名";

    /// <summary>Whoever has less, in percent, isn't urged to pay for it.</summary>
    const int FairChance = 10;

    bool IsContestOpen => getZM_RankNextY(getSD()) == 0 && !getSD().isZM_Rank;

    /// <summary>In his first year he isn't taken.</summary>
    bool IsNewcomer => getSD().m_uYear == 1;

    /// <summary>The contest of this year waits for him, and can lift him.</summary>
    bool IsCalledToContest => IsContestOpen && !IsNewcomer && NextJob() is not null;

    /// <summary>The card of the sect contest (宗门大比): when it is, what it brings, what it costs.</summary>
    public void ShowZM_Rank(string s)
    {
        var wait = getZM_RankNextY(getSD());
        var isOpen = IsContestOpen;
        var when = getSD().isZM_Rank ? "大会已经结束。"
            : isOpen ? "大会已经在举办中。"
            : $"大会还需{wait}年才会举办{(getPD().m_uAge + wait > LastYearAge + 1 ? "，那一届轮到别人了" : "")}。";
        var text = $"宗门中每隔5年就会举办宗门大比，赢得第一名的人将会提升在宗门中的地位。{when}";
        List<string> buttons = [BackText];
        if (isOpen || NextJob() is null) text += Prospect(); // whom no contest lifts any more asks every year who is to be the head
        if (isOpen && NextJob() is not null) buttons.Insert(0, EnterText);
        var card = Card(s, text, buttons, RankEnter);
        var isTurnedAway = IsNewcomer || getPD().getLS_Num() < Job()?.up_rank_ls;
        if (isTurnedAway && buttons.Count > 1) card.outOfReach = [0];
        if (isTurnedAway || ChanceOfFirst() < FairChance) card.mainAnswer = buttons.Count - 1; // or as good as in vain
        ShowCard(card);
    }

    public void RankEnter(string a_n, CharacterWin win)
    {
        if (a_n == BackText) CharacterManage.GI().StartRemoveCharacterWin();
        else if (a_n == EnterText) RankStart();
    }

    /// <summary>Pays the fee, fights the duels and shows the places.</summary>
    public void RankStart()
    {
        if (IsNewcomer)
        {
            UIManage.GI().Refuse("刚入门的弟子无法报名");
            return;
        }
        if (NextJob() is not { } next) return;
        var player = getPD();
        var fee = Job()!.up_rank_ls;
        if (player.getLS_Num() < fee)
        {
            UIManage.GI().Refuse("灵石不足");
            return;
        }
        List<M_PData> entrants = [.. VK_Game.GI().getPD_List4Job(player.m_oJob, getSD()) ?? [], player];
        getSD().isZM_Rank = true;
        Pay(fee, isShown: false); // a notice would lie across his own place in the list
        CharacterManage.GI().RemoveAllCharacterWin();
        List<Bout> bouts = [];
        ShowPlaces(VK_Game.GI().getBattleRank(entrants, bouts), bouts, next);
        Save(true);
    }

    void ShowPlaces(List<M_PData> ranking, List<Bout> bouts, VK_JobOneD next)
    {
        var place = ranking.IndexOf(getPD()) + 1;
        var lines = new StringBuilder();
        for (var i = 0; i < ranking.Count; i++)
        {
            var line = $"{ranking[i].getName()}:战斗力{Calculate.getFT(ranking[i])} 获得第{i + 1}名";
            if (bouts.Find(bout => bout.Opponent == ranking[i]) is { } fought) line += fought.IsWon ? "，输给你" : i + 1 < place ? "，赢了你" : "，却赢了你";
            lines.Append(ranking[i] == getPD() ? $"[FFEB04]{line}[-]\n{Course(bouts)}" : line + "\n");
        }
        var rise = place == 1 ? $"你的宗门地位已经提升至{next.name}，" : "";
        ranking[0].m_oJob = next.name; // whoever wins moves up, and isn't in the way next time
        RememberContest(place, ranking, next);
        if (place > 1) lines.Append($"\n{ranking[0].getName()}升了{next.name}，下一届不在这张榜上。{(IsMy("夫妻", ranking[0]) ? LifeMoments.GI().Next("大比同灶", getSD(), ranking[0].getName()) : "")}");
        if (place == 1 && NextJob() is null) lines.Append(Prospect()); // nothing is left to win here: what comes next is another's choice
        // Whoever stood beside him knows him from now on.
        foreach (var neighbour in ranking.Where((_, i) => Math.Abs(i + 1 - place) == 1)) VK_RelationGen.GI().AddF(getPD(), neighbour, 3, getSD());
        flushPD();
        MarkContest();
        ShowCard(Card("比试结果", $"恭喜你获得了第{place}名，{rise}具体名次如下：\n\n{lines}", [BackText], RankEnter),
            layout: new() { opensAtMark = true });
    }

    /// <summary>How the day went: the closest victory, and the defeat that hurts most.</summary>
    string Course(List<Bout> bouts)
    {
        if (bouts.Count == 0) return "";
        var won = bouts.Count(bout => bout.IsWon);
        var text = $"你打了{bouts.Count}场，{(won > 0 ? $"赢了{won}场" : "一场也没有赢")}。";
        if (won == 0 && bouts.Count > 1) text += LifeMoments.GI().Next("大比全输", getSD());
        if (won < bouts.Count && bouts.LastOrDefault(bout => bout.IsWon) is { } best)
            text += $"打赢了谁，就排到谁前头：{(won > 1 ? $"你赢过的人里，{best.Opponent.getName()}站得最高" : $"你赢了{best.Opponent.getName()}")}。";
        if (bouts.Where(bout => bout is { IsWon: true, Chance: < 50 }).MinBy(bout => bout.Chance) is { } stolen)
            text += LifeMoments.GI().Next("大比险胜", getSD(), stolen.Opponent.getName());
        else if (won == bouts.Count) text += LifeMoments.GI().Next("大比夺魁", getSD(), bouts[^1].Opponent.getName());
        if (bouts.Find(bout => bout.IsWon && IsMy("师徒", bout.Opponent)) is { } taught)
            text += LifeMoments.GI().Next("大比胜师", getSD(), taught.Opponent.getName());
        if (bouts.Where(bout => !bout.IsWon).MaxBy(bout => bout.Chance) is { } lost)
            text += LifeMoments.GI().Next(lost.Chance switch { >= 50 => "大比失手", > 0 => "大比惜败", _ => "大比惨败" }, getSD(), lost.Opponent.getName());
        return text + "\n";
    }

    bool IsMy(string relation, M_PData person) => getPD().m_oRelation_D.dic.GetValueOrDefault(person.getName())?.relation == relation;

    string Prospect() => NextJob() is { } next
        ? $"\n\n你现在地位是{Job()!.name}，可以提升至{next.name}，该地位每年可以收获{next.round_add_ls}个灵石。" +
          (IsNewcomer ? $"\n报名要{Job()!.up_rank_ls}个灵石。今年只能站在台下看：刚入门的不收，等你十三岁再来。"
              : $"\n报名参与大会需{Job()!.up_rank_ls}个灵石，"
                  + $"{(Job()!.up_rank_ls - (int)getPD().getLS_Num() is > 0 and var missing ? $"你还差{missing}个。" : "你确定要报名吗？")}{Opponents()}")
        : $"\n\n你现在的地位已经无法通过宗门大比提升，听闻掌门将在{EndAge - getPD().m_uAge}年后从弟子中选择新的掌门人。\n\n到那天，大印交给大长老里战力最高的一位。{VK_Game.FirstInLine(getSD())}";

    /// <summary>What he is up against, before he pays.</summary>
    string Opponents()
    {
        if (VK_Game.GI().getPD_List4Job(getPD().m_oJob, getSD()) is not { } others) return "\n\n这一级只有你一个人。";
        var powers = others.ConvertAll(Calculate.getFT);
        var own = Calculate.getFT(getPD());
        var first = ChanceOfFirst();
        var hope = first == 0 ? "最强的那位你赢不了，这一届升不上去。" : $"夺魁把握{first}%，别的名次只落个脸熟。";
        var field = others is [var only] ? $"同场只有{only.getName()}，战力{powers[0]}" : $"对手{others.Count}人，战力{powers.Min()}到{powers.Max()}";
        return $"\n\n{field}，你是{own}。{hope}";
    }

    /// <summary>Chance in percent to beat the strongest of the same place, which makes one the first.</summary>
    int ChanceOfFirst() => VK_Game.GI().getPD_List4Job(getPD().m_oJob, getSD()) is { } others
        ? VK_Game.WinChance(Calculate.getFT(getPD()), others.Max(Calculate.getFT)) : 100;

    VK_JobOneD? Job() => VK_Job.GI().Row(getPD().m_oJob);

    VK_JobOneD? NextJob() => VK_Job.GI().Row(Job()?.up_next);
}
