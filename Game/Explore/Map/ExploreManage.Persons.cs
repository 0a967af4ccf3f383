namespace Varnok;

// Who stands where today.
public sealed partial class ExploreManage
{
    const int Gone = 9999, Never = -9999;
    const string Schedules = "config_character_pos";

    ExplorePosC_D m_oPosCharacterData = new();
    readonly Dictionary<string, List<ExplorePosC_One_D>> m_dicPosC_D = [], m_dicStopPosC_D = [];

    /// <summary>The place where somebody stands today; null when he is nowhere on this map.</summary>
    public string? PlaceOf(string person) =>
        m_dicPosC_D.FirstOrDefault(place => place.Value.Exists(one => one.name == person || CharacterManage.GI().WhoIs(one.name ?? "") == person)).Key is { } key ? m_dicKuang.GetValueOrDefault(key)?.m_sName : null;

    /// <summary>Marks somebody's tile as a plot.</summary>
    internal const string Soil = "土壤";

    IEnumerable<string> IMainScreen.Company => m_ListNPCBtn.Select(one => one.Name);

    string? IMainScreen.WhyNoSoil
    {
        get
        {
            List<string> beds = [.. m_dicPosC_D.Where(place => place.Value.Exists(one => one.cp_tag == Soil)).Select(place => place.Key)];
            return beds.Contains(getNowPosS()) ? null
                : beds.Count == 0 ? "这里没有能种的土，回家再种。"
                : $"只能在{string.Join('、', beds.ConvertAll(bed => m_dicKuang[bed].m_sName))}种植。";
        }
    }

    /// <summary>The same as it stands in the schedule.</summary>
    public ExplorePosC_One_D? EntryOf(string person) => m_dicPosC_D.Values.SelectMany(people => people).FirstOrDefault(one => one.name == person);

    /// <summary>Who stands at each place, and who blocks which step.</summary>
    public Dictionary<string, List<ExplorePosC_One_D>> getDicC_D() => m_dicPosC_D;

    public Dictionary<string, List<ExplorePosC_One_D>> getStopPosC_D() => m_dicStopPosC_D;

    /// <summary>Reads the schedule of this part and puts everybody on his place.</summary>
    public void initCharacterPosD()
    {
        m_oPosCharacterData = m_oMEP.loadData(getFileName(Schedules), isInit: true);
        if (HuanJingMa.isInHJ() && !HuanJingMa.GI().IsTrialPassed) BeginTrial();
        ManageCharacterAction.GI().initOver(m_oPosCharacterData.data.GetValueOrDefault);
        UpdataCharacterPosD();
    }

    /// <summary>It begins anew whenever one comes there, also for whoever closed the game in it.</summary>
    void BeginTrial()
    {
        m_oMEP.BringBack();
        ManageSave.GI().getSaveData().ResetFuBenCondi(ManageCharacterAction.GI().LeftOver([]));
    }

    const string AfterFeast = "副本_席散";

    /// <summary>Puts everybody where he belongs today.</summary>
    public void UpdataCharacterPosD()
    {
        var memories = ManageCharacterAction.getListFuBenCondi();
        IsNight = Manage.IsStory && memories.Contains(AfterFeast);
        foreach (var place in m_dicKuang.Values) place.Change(memories);
        if (m_oSelKuang is { } here) (m_oPlaceL.Text, m_oPlaceNameL.Text) = (here.m_oData.description, here.m_sName);
        UpdataCharacter4AnyPosD(m_dicPosC_D, m_dicStopPosC_D, inside == null ? "" : getFileName(Schedules, Manage.GI().m_uNowChapter, Part), isAll: false);
        initPlacePersonNum();
        initPlaceNameCol();
    }

    /// <summary>Works out where everybody of a schedule stands: the present one, or that of a file.</summary>
    /// <param name="_m_dicPosC_D">Takes the persons by place.</param>
    /// <param name="_m_dicStopPosC_D">Takes those who block a step, by step.</param>
    /// <param name="posFileName">The schedule's file; empty for the present one.</param>
    /// <param name="isAll">Every entry counts, whatever its day and its conditions.</param>
    public void UpdataCharacter4AnyPosD(Dictionary<string, List<ExplorePosC_One_D>> _m_dicPosC_D,
        Dictionary<string, List<ExplorePosC_One_D>> _m_dicStopPosC_D, string posFileName, bool isAll)
    {
        _m_dicPosC_D.Clear();
        _m_dicStopPosC_D.Clear();
        bool isHere = posFileName.Length == 0;
        var schedule = isHere ? m_oPosCharacterData : Interior(posFileName);
        bool isOnline = Manage.IsOnline;
        if (isOnline) schedule = schedule.CloneData(); // entries whose conditions fail are taken out of the copy
        foreach (var entry in isAll ? schedule.data.Values : Placed(schedule, ChosenDays(schedule, isOnline, TimeManage.Today)))
        {
            string name = entry.name ?? "", key = getPosS(entry.m_vPos);
            if (isHere && entry.pos != null && !m_dicKuang.ContainsKey(key))
                GameLog.Current.Error($"{name}填写地点错误 无此地点 {entry.id} {entry.m_vPos}");
            G_Fun.getAddListT4Dic(_m_dicPosC_D, key, entry);
            if (entry.m_vStopToPos.x != ExplorePosC_One_D.Nowhere)
                G_Fun.getAddListT4Dic(_m_dicStopPosC_D, getStopPosS(entry.m_vPos, entry.m_vStopToPos), entry);
        }
    }

    /// <summary>The entries that are in force; most people stand at one place only.</summary>
    static IEnumerable<ExplorePosC_One_D> Placed(ExplorePosC_D schedule, Dictionary<string, int> days)
    {
        HashSet<string> placed = [];
        foreach (var entry in schedule.data.Values)
        {
            string name = entry.name ?? "";
            if (days.TryGetValue(name, out int day) && entry.uDay == day && IsInForce(name, entry, schedule.Part) && (entry.isMultiple || placed.Add(name))) yield return entry;
        }
    }

    /// <summary>
    /// The day whose entries count for each person: the latest one that has come and whose conditions hold.
    /// </summary>
    static Dictionary<string, int> ChosenDays(ExplorePosC_D schedule, bool isOnline, int today)
    {
        Dictionary<string, int> days = [];
        foreach (var (name, entries) in schedule.TimeData)
        {
            if (IsOut(entries, name, today)) continue;
            int best = Never;
            foreach (var entry in entries)
            {
                if (Manage.GI().m_uNowChapter == 1 && entry.name == Manage.HeroOfTheStory || !IsInForce(name, entry, schedule.Part)) continue;
                if (!AllHold(entry, entry.ShowCondiK, entry.ShowCondiV))
                {
                    if (isOnline) schedule.data.Remove(entry.id!);
                    continue;
                }
                if (entry.uDay == today || entry.uDay < today && !entry.isPassDayRemove)
                    best = Math.Max(best, entry.uDay);
            }
            if (best == Gone) G_Fun.Log("时间Remove " + name);
            else days[name] = best;
        }
        return days;
    }

    /// <summary>In the second chapter some are at the long table, out in the land or before the player's gate for a month; then nobody finds them elsewhere.</summary>
    static bool IsOut(List<ExplorePosC_One_D> here, string name, int today) =>
        Manage.IsStory && Manage.GI().m_uNowChapter == 2 && GI() is { } map && !here.Exists(entry => IsOnlyNow(entry, today)) && (ShiLiMa.Besieges(name) || map.IsAway(name, today));

    /// <summary>In that month somebody is at the long table or out in the land.</summary>
    internal bool IsAway(string name, int month)
    {
        int[] hometownAndLand = [1, 2];
        return hometownAndLand.Any(part => Interior(getChapterS(Schedules, 2, part)).data.Values.Any(entry =>
            IsOnlyNow(entry, month) && CharacterManage.GI().WhoIs(entry.name ?? "") == name && IsInForce(entry.name ?? "", entry, part)
            && AllHold(entry, entry.ShowCondiK, entry.ShowCondiV)));
    }

    static bool IsOnlyNow(ExplorePosC_One_D entry, int today) => entry.isPassDayRemove && entry.uDay == today;

    /// <summary>Neither retired nor waiting to be run, and nothing hides it.</summary>
    static bool IsInForce(string name, ExplorePosC_One_D entry, int part)
    {
        var saves = ManageSave.GI();
        return !saves.IsRemovePD(name, entry.id ?? "", part) && (!entry.isRunShow || saves.IsRunShowPD(name, entry.id ?? "", part))
            && (entry.UnShowCondiK is not { Count: > 0 } || !AllHold(entry, entry.UnShowCondiK, entry.UnShowCondiV));
    }

    static bool AllHold(ExplorePosC_One_D entry, List<string>? keys, List<int>? values)
    {
        for (int i = 0; i < keys?.Count; i++)
        {
            bool holds = keys[i] == CardKeywords.Friendship ? ManageCharacterAction.FriendshipWith(entry.name ?? "") >= G_Fun.getListOne4Idx(values, i)
                : !keys[i].Contains(CardKeywords.Remembered, StringComparison.Ordinal) || ManageCharacterAction.IsMarked(keys[i]);
            if (!holds) return false;
        }
        return true;
    }
}
