namespace Varnok;

public sealed partial class VK_Game
{
    /// <summary>From here on the people of the sect take their time.</summary>
    const int AgeOfRest = 60;
    const double PaceOfTheOld = 0.4;
    /// <summary>Counts as told once the player has read what the years do to him.</summary>
    const string Years = "岁月", Pay = "年俸";

    static readonly RoundEndOne[] Drifts =
    [
        new("炼体资质", 4), new("修真资质", 4), new("炼金资质", 4),
        new("金", 4), new("木", 4), new("水", 4), new("火", 4), new("土", 4),
        new("心情", 10), new("魅力", 4),
    ];

    /// <summary>One year of the world.</summary>
    public void RoundEnd(SaveData sd)
    {
        sd.m_oDicRoundA_Time.Clear(); // first: the event below already counts against the new year
        NextYear(sd);
        KeepSeal(sd);
        TellNewsOfTheYear(sd);
        FlushTouXiang(sd);
        RoundEnd4SD(sd);
        RoundEnd4Self(sd);
        RoundEnd4Others(sd);
        RoundEnd4Event(sd);
        RoundEnd4Job(sd);
    }

    public void NextYear(SaveData sd)
    {
        foreach (var person in sd.m_dicPD.Values) person.m_uAge++;
        sd.m_uYear++;
    }

    /// <summary>Ends the event flags that last one year.</summary>
    public void RoundEnd4SD(SaveData sd)
    {
        List<string> over = [];
        foreach (var (name, flag) in sd.m_dicEvent)
            if (flag.isPassRemove) over.Add(name);
        foreach (var name in over) sd.m_dicEvent.Remove(name);
    }

    /// <summary>One to six of the protagonist's attributes drift a little.</summary>
    public void RoundEnd4Self(SaveData sd)
    {
        List<RoundEndOne> left = [.. Drifts];
        var picked = new RoundEndOne[Manage.Next(1, 7)];
        for (var i = 0; i < picked.Length; i++)
        {
            var index = Manage.Next(0, left.Count);
            picked[i] = left[index];
            left.RemoveAt(index);
        }
        List<Drifted> changes = [];
        foreach (var drift in picked)
        {
            var step = Manage.Next(1, drift.fix + 1);
            var change = AddOne(drift.name, Manage.Next(0, 2) == 1 ? -step : step, sd.m_oPlayer!);
            if (change != 0) changes.Add(new(drift, change));
        }
        if (sd.m_uYear != 1) TellDrift(changes, sd);
    }

    /// <summary>Gives a reason for the greatest change, and the numbers of all: nothing moves without a word.</summary>
    static void TellDrift(List<Drifted> changes, SaveData sd)
    {
        const float charmOfNews = 0.5f;
        if (changes.Count == 0) return;
        var greatest = changes.MaxBy(one =>
            Math.Abs(one.Change) / (float)one.Drift.fix + (LifeMoments.GI().HasNews(one.Moment, sd) ? charmOfNews : 0));
        var others = changes.Where(one => one != greatest).ToLookup(one => one.IsAptitude);
        List<string> rest = [.. others[false].Select(one => one.Full)];
        if (others[true].ToList() is [var only]) rest.Add(only.Full);
        else if (others[true].Any()) rest.Add(Drifted.Aptitude + string.Join('、', others[true].Select(one => one.Short)));
        Session.Current.Screen.Tell($"{LifeMoments.GI().Next(greatest.Moment, sd)}"
            + $"（{greatest.Full}{(rest.Count > 0 ? "；岁月：" : "")}{string.Join('，', rest)}）");
        if (sd.m_dicTold.TryAdd(Years, 1))
            Session.Current.Screen.Tell("（年年如此：岁月替你添几分，也抽走几分，不是你做错了什么。资质有丹药能补，心情有酒馆。）", LineKind.Notice);
    }

    /// <summary>
    /// The others practise too. Everybody comes nearer to the end of his realm, some faster than others, the old slowly.
    /// </summary>
    public void RoundEnd4Others(SaveData sd)
    {
        foreach (var person in sd.m_dicPD.Values)
        {
            if (person.m_bIsPlayer) continue;
            var zeal = Math.Max(0.5, person.getName().Sum(letter => letter) % 5) * 0.008 * (person.m_uAge < AgeOfRest ? 1 : PaceOfTheOld);
            person.AddXiuZhenExp(Missing(person.XiuZhenExp) * zeal);
            person.AddBodyExp(Missing(person.BodyExp) * zeal);
        }

        static double Missing(double experience) =>
            Math.Max(0, XiuLianJingJie.GI().EndOfRealm(experience) - experience);
    }

    /// <summary>The event of the date, or else one of the year's random events.</summary>
    public void RoundEnd4Event(SaveData sd)
    {
        var due = VK_Relation_Action.GI().getTimeD($"{sd.m_uYear}.{sd.m_uMonth}.{sd.m_uDay}", sd);
        if (due.a_d is { } row) RunVK_R_D(row, due.f_pd!, due.to_pd!, sd, null);
        else RunVK4Event(sd, ["事件"], isShowWin: false);
    }

    /// <summary>Everybody draws the yearly pay of the job.</summary>
    public void RoundEnd4Job(SaveData sd)
    {
        foreach (var person in sd.m_dicPD.Values)
            if (VK_Job.GI().Row(person.m_oJob) is { round_add_ls: not 0 } job)
            {
                person.addGoods4Bag("灵石", job.round_add_ls);
                if (person.m_bIsPlayer && sd.m_uYear > 1 && sd.m_dicTold.TryAdd(Pay, 1))
                    Session.Current.Screen.Tell($"（账房发年俸，{job.name}一年{job.round_add_ls}灵石。地位升了，俸也跟着升。）", LineKind.Notice);
            }
    }

    /// <summary>This life isn't the only one: from where on the player hears of the others, and how he gets there.</summary>
    const int AgeOfStories = 10;

    /// <summary>Early enough to become what the head of the sect is looking for.</summary>
    const int AgeOfTheSeal = 60;

    /// <summary>Nobody should open the door on the last night and ask who that is.</summary>
    const int AgeOfTheGuest = 95;

    /// <summary>The sect's contest has a higher place for him.</summary>
    internal static bool CanRise(M_PData person) => VK_Job.GI().Row(VK_Job.GI().Row(person.m_oJob)?.up_next) != null;

    static void TellNewsOfTheYear(SaveData sd)
    {
        if (sd.m_oPlayer!.m_uAge == AgeOfStories)
        {
            Session.Current.Screen.Tell("山下来了个说书的，讲两百年前的事，讲到要紧处收了摊：“后头的，自己去看。”"
                + "你问他从哪儿来，他拿扇子往天上指了指，说那一界也住着人，如今正热闹。");
            Session.Current.Screen.Tell("（那两处都有门：状态，设置，返回主界面。“剧情”去两百年前，“自由”去上头那一界。这一生替你留着，随时回来接着过。）", LineKind.Notice);
        }
        if (sd.m_oPlayer!.m_uAge == AdultAge)
        {
            Session.Current.Screen.Tell("你已经成年，现在可以追求异性了。");
            Session.Current.Screen.Tell("这话是执事堂贴在门口的，底下按着你八岁那年的手印。灶房没贴什么，给你换了只大碗。");
            Session.Current.Screen.Tell("碗底压着迟婆婆的字条：“想成家，先去‘关系’里陪人闲聊、送礼。好友度到了八十，再开口求亲。”", LineKind.Notice);
            if (MeetSomebody(sd) is { } met)
                Session.Current.Screen.Tell($"换了大碗，排队的地方也换了。往后排在你前头的是{met.getName()}，{met.m_uAge}岁，回头问你借过一回勺子。（“关系”里有{met.They}）");
        }
        if (sd.m_oPlayer!.m_uAge == AgeOfTheSeal)
            Session.Current.Screen.Tell("掌门训话，等一滴水落完，说了句要紧的：“四十年后我交大印，交给大长老里战力最高的那位。”底下醒着的人不多，你是一个。");
        if (sd.m_oPlayer!.m_uAge == AgeOfTheGuest && LifeMoments.GI().Next("满百之夜", sd) is { } guest) Session.Current.Screen.Tell(guest);
        if (MainBaseWin.getZM_RankNextY(sd) != 0 || sd.m_uYear == 1) return;
        Session.Current.Screen.Tell("宗门大比已经开始，有兴趣的道友请速来参加。", LineKind.Notice);
        if (sd.m_uYear == 1 + MainBaseWin.YearsBetweenContests)
            Session.Current.Screen.Tell("报名的桌子摆在“活动”里，只摆今年。下一回是五年以后。", LineKind.Notice);
        else if (LifeMoments.GI().Next(CanRise(sd.m_oPlayer!) ? "大比开锣" : "大比评席", sd) is { } line) Session.Current.Screen.Tell(line);
        if (!CanRise(sd.m_oPlayer!) && sd.m_oPlayer!.m_uAge is >= AgeOfTheSeal and < MainBaseWin.EndAge and var age)
            Session.Current.Screen.Tell($"（离掌门交大印还有{MainBaseWin.EndAge - age}年，交给大长老里战力最高的一位。{FirstInLine(sd)}）", LineKind.Notice);
    }
}
