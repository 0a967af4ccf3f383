namespace Varnok;

// From the results that a row names to the lines that are applied.
public sealed partial class VK_RelationGen
{
    const string Failure = "失败";

    /// <summary>Scales the counts of the results; a scaled count is at least 1.</summary>
    public void flushReward(ActionRun run)
    {
        var row = run.Row;
        if (row.r_name == null || row.r_num == null) return;
        for (var i = 0; i < row.r_fixK?.Count; i++)
            if (row.r_fixK[i] is { Length: > 0 } word && word != "无" && i < row.r_num.Count)
                row.r_num[i] = Math.Max(1, (int)(row.r_num[i] * getRate(run, word, row.mm_fixBase[i], row.mm_fixRate[i], false)));
    }

    /// <summary>Turns every result into lines of success or failure.</summary>
    public void flushRewardList(ActionRun run)
    {
        var row = run.Row;
        for (var i = 0; i < row.r_name?.Count; i++)
        {
            var entry = new RewardEntry(row.r_name[i], G_Fun.getListOne4Idx(row.r_num, i),
                G_Fun.getListOne4Idx(row.r_isFrom, i), G_Fun.getListOne4Idx(row.r_isPassDelE, i),
                G_Fun.getListOne4Idx(row.r_isUnShow, i),
                G_Fun.getListOne4Idx(row.r_type, i) == Failure ? run.Failures : run.Rewards);
            if (ActionKeywords.Rewards.Find(entry.Name) is { } expand) expand(run, entry);
            else entry.Add(entry.Name, entry.Count);
        }
    }

    /// <summary>
    /// A year of training of the receiver. Pills are only counted here and paid with the other costs.
    /// </summary>
    internal void Train(ActionRun run, RewardEntry entry, string kind)
    {
        var gain = run.IsSuccess ? Practise(run, kind, isWithPills: run.Row.cost?.Count > 0) : 0;
        run.Row.cost?.Clear(); // the pills that were used take the place of the price
        if (run.IsSuccess && ReachesBottleneck(run, kind, gain))
            run.SuccessAddition += XiuLianJingJie.GI().IsLast(run.Receiver) ? "　你感觉到了尽头，再往上没有路了。" : "　你感觉到了瓶颈，需要渡劫才能进一步提升自己。";
        entry.Add(Discipline.Of(kind).Experience, gain);
    }

    double Practise(ActionRun run, string kind, bool isWithPills)
    {
        var person = run.Receiver;
        var used = DAR2GID_List(run.Costs);
        var sessions = getPD_XL_Time(person);
        var withPills = isWithPills ? Math.Max(1, UsefulPills(person, kind, Math.Min(sessions, run.MostPills))) : 0;
        var gain = YearOf(person, kind, withPills, used);

        run.Costs.Clear();
        foreach (var pill in used) run.Costs.Add(NewDAR(pill.baseN!, (int)pill.num, isFrom: true));
        return gain;
    }

    /// <summary>What a year of practice brings, with a pill at so many of its sessions.</summary>
    double YearOf(M_PData person, string kind, int pills, List<GoodsInfoData>? used = null) =>
        XiuLianManage.UseYao(kind, person, pills, list_gid: used, isKept: true)
        + XiuLianManage.UseYao(kind, person, getPD_XL_Time(person) - pills, isUserDY: false);

    /// <summary>The player swallows no more pills than it takes to reach the end of his realm.</summary>
    internal int UsefulPills(M_PData person, string kind, int most)
    {
        if (!person.m_bIsPlayer || XiuLianJingJie.GI().RoomFor(Discipline.Of(kind).Experience, person) is not { } room) return most;
        while (most > 0 && YearOf(person, kind, most - 1) >= room) most--;
        return most;
    }

    const string Full = "已满";

    /// <summary>
    /// What the player can't gain or lose any more, beyond the next tribulation or the end of an attribute, isn't told either.
    /// </summary>
    static void KeepWhatCounts(List<VK_DoAction_R> lines, ActionRun run)
    {
        foreach (var line in lines)
        {
            if (line.num != 0 && PossibleFriendship(line, run) is { } friendship) Keep(line, friendship);
            if ((line.isFrom ? run.Initiator : run.Receiver) is not { m_bIsPlayer: true } player) continue;
            if (line.num > 0 && XiuLianJingJie.GI().RoomFor(line.name, player) is { } room) line.num = Math.Min(line.num, room);
            if (VK_Game.GI().PossibleChange(line.name, (int)line.num, player) is { } possible) Keep(line, possible);
        }

        static void Keep(VK_DoAction_R line, int possible)
        {
            if (possible == 0 && line.num < 0 && line.name != "灵石" && ManageExplains.GI().getExplainByName(line.name) is { IsThing: true })
                line.isUnShow = true; // nobody can give what he hasn't got
            else if (possible == 0) line.unchanged = line.num switch { > 0 => Full, < 0 => "见底", _ => "照旧" };
            line.num = possible;
        }
    }

    /// <summary>How much closer or further the player and the other one can still get; null for any other line.</summary>
    static int? PossibleFriendship(VK_DoAction_R line, ActionRun run)
    {
        if (line.name is not ("好友度" or "关系") || !run.IsWithPlayer) return null;
        var now = run.Player.m_oRelation_D.getF(run.Other.getName());
        return Math.Clamp(now + (int)line.num, 0, 100) - now;
    }

    static bool IsHeldBack(VK_DoAction_R line) => line.num == 0 && line.name is "修真经验" or "炼体经验";

    /// <summary>This very year he comes to the end of his realm; later years tell it in place of the gain.</summary>
    static bool ReachesBottleneck(ActionRun run, string kind, double gain)
    {
        var player = run.Save.m_oPlayer!;
        var experience = Discipline.Of(kind).ExperienceOf(player);
        var cap = XiuLianJingJie.GI().getCanToJJ(run.Receiver.m_uJJ_Idx).to;
        return experience < cap && experience + gain > cap;
    }

    /// <summary>A new line.</summary>
    public static VK_DoAction_R NewDAR(string n, double num, bool isFrom, bool isPassDel = false, bool isUnShow = false) =>
        new() { name = n, num = num, isFrom = isFrom, isPassDel = isPassDel, isUnShow = isUnShow };

    /// <summary>Adds to the line of that name for that person, or appends. What is hidden has a line of its own.</summary>
    public static void addDoActionList(List<VK_DoAction_R> list, VK_DoAction_R d)
    {
        if (list.Find(line => (line.name, line.isFrom, line.isUnShow) == (d.name, d.isFrom, d.isUnShow)) is { } same)
            same.num += d.num;
        else list.Add(d);
    }

    /// <summary>The lines that a player reads. What is full already he reads only where there is nothing else, or where it names somebody.</summary>
    public static List<VK_DoAction_R> getShowList(List<VK_DoAction_R> list)
    {
        var told = list.FindAll(line => !line.isUnShow && !IsHeldBack(line) && line.name is not ("[断交]" or "[相识]" or "[宿敌]"));
        var first = told.Find(IsNews) ?? told.FirstOrDefault();
        told.RemoveAll(line => line != first && !IsNews(line));
        return told;

        static bool IsNews(VK_DoAction_R line) => line.unchanged != Full || line.with != null;
    }

    public static List<GoodsInfoData> DAR2GID_List(List<VK_DoAction_R> list) => list.ConvertAll(line => line.toGID());
}
