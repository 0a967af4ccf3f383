namespace Varnok;

public sealed partial class VK_Game
{
    internal const string SectHead = "掌门";
    const string Disciple = "普通弟子";
    const int StartAge = 7;
    const int MostNames = 30;

    static readonly string[] DrawnJobs = ["大长老", "长老", "供奉", "大师兄", "小师妹", "内门弟子", Disciple];
    static readonly string[] SectNames = ["逍遥宗", "天罡宗", "巨剑门", "风雷阁", "玄天宗", "昊天宗", "剑神谷", "遁世仙宫"];

    /// <summary>A new world (Gen SaveData): one sect of num members, the first of them the protagonist.</summary>
    public SaveData GenSD(int num)
    {
        var sd = new SaveData();
        List<string> openJobs = [.. DrawnJobs];
        var holders = new Dictionary<string, int>();
        var sect = SectNames[Manage.Next(0, SectNames.Length)];
        for (var i = 0; i < num; i++)
        {
            var person = new M_PData { m_bIsPlayer = i == 0 };
            var sex = GiveJob(person, i, openJobs, holders);
            GiveLooks(person, sex, sect, sd);
            if (person.m_bIsPlayer) sd.m_oPlayer = person;
            else NPC_LearnWG(person);
            sd.m_dicPD.Add(person.getName(), person);
        }
        GenSD_Base(sd);
        FlushTouXiang(sd);
        VK_RelationGen.GI().GenRel(sd);
        return sd;
    }

    /// <summary>The first date and the protagonist's gifts.</summary>
    public void GenSD_Base(SaveData sd)
    {
        (sd.m_uYear, sd.m_uMonth, sd.m_uDay) = (0, 1, 1);
        var player = sd.m_oPlayer!;
        player.m_uAge = StartAge;
        player.m_oLS.vk_zz = Gift();
        player.m_uX_ZhiZi = Gift();
        player.m_uB_ZhiZi = Gift();
        player.m_uXingQing = Gift();
        player.m_oWH_D = new();
        foreach (var element in FiveElements.Names) player.SetWH_ZZ(element, Gift());

        static int Gift() => Manage.Next(40, 100);
    }

    /// <summary>Teaches a person of the sect the arts (WuGong) that fit its experience.</summary>
    public void NPC_LearnWG(M_PData pd)
    {
        var body = RealmIndex(pd.BodyExp, JJEnum.炼体);
        var cultivation = RealmIndex(pd.XiuZhenExp, JJEnum.修真);
        for (var idx = 1; idx <= body; idx++)
        {
            NPC_LearnWG_One(pd, "武技", idx);
            NPC_LearnWG_One(pd, "内功", idx);
        }
        for (var idx = 1; idx <= cultivation; idx++)
        {
            NPC_LearnWG_One(pd, "心法", idx);
            NPC_LearnWG_One(pd, "法术", idx);
        }
    }

    /// <summary>One art of a type and realm, of one of the two lower grades.</summary>
    public void NPC_LearnWG_One(M_PData pd, string type, int idx)
    {
        var grade = Manage.Next(0, 2);
        var book = G_Fun.getListRand(VK_Gen.GI().getListD4JJ_Idx(type, idx, grade));
        if (book is null || ManageWuGong.GI().getBRByName(book.name) is not { } art) return;
        pd.learnNewWG(!BR_BaseAction.IsNG(art), art.m_sName, 0, isAddBag: true);
    }

    /// <summary>Portraits (头像 TouXiang) follow sex and age. Whom the stories tell of has a face of his own.</summary>
    public void FlushTouXiang(SaveData sd)
    {
        foreach (var person in sd.m_dicPD.Values)
            person.m_sTouXiang = Looks.GI().FaceOf(person.getName(), person.m_uAge) is { Length: > 0 } own
                ? own : VK_TouXiang.At(person.isFeMale, person.m_uAge, person.m_sTouXiang);
    }

    /// <summary>Sets person number i up in its job; returns the sex that the job asks for.</summary>
    static string? GiveJob(M_PData person, int i, List<string> openJobs, Dictionary<string, int> holders)
    {
        if (i == 0)
        {
            JobRow(Disciple).setPD(person);
            person.initWG(true);
            return null;
        }
        if (i == 1)
        {
            JobRow(SectHead).setPD(person);
            return JobRow(SectHead).limit_sex;
        }
        var drawn = openJobs[Manage.Next(0, openJobs.Count)];
        var job = JobRow(i == 2 ? Disciple : drawn); // everybody has a fellow disciple
        job.setPD(person);
        holders[job.name] = holders.GetValueOrDefault(job.name) + 1;
        if (job.limit_num != 0 && holders[job.name] >= job.limit_num) openJobs.Remove(job.name);
        return job.limit_sex;
    }

    static void GiveLooks(M_PData person, string? sex, string sect, SaveData sd)
    {
        var isFeMale = Manage.Next(0, 2) == 0;
        if (sex is "女" or "男") isFeMale = sex == "女";
        person.m_oZM_Name = sect;
        var name = RandName.Name(isFeMale, sd.m_dicPD.Keys);
        // The hero's own is his alone, and begins no other: what is told says 你 in its place. Others share theirs only when all are given out.
        for (var draws = 1;
            sd.m_oPlayer is { Name.Length: > 0 } hero && name.Name.StartsWith(hero.Name, StringComparison.Ordinal)
                || draws < MostNames && sd.m_dicPD.Values.Any(person => person.Name == name.Name);
            draws++)
            name = RandName.Name(isFeMale, sd.m_dicPD.Keys);
        (person.SurName, person.Name, person.isFeMale) = (name.SurName, name.Name, isFeMale);
        person.m_uMeiLi = Manage.Next(10, 101);
        person.m_sTouXiang = G_Fun.getListRand(RarestFaces(isFeMale, sd))?.name ?? "";
    }

    /// <summary>The portraits that the fewest wear: nobody gets a double before all are given out.</summary>
    static List<VK_TouXiangOneD> RarestFaces(bool isFeMale, SaveData sd)
    {
        var worn = sd.m_dicPD.Values.Where(person => person.isFeMale == isFeMale).CountBy(person => FaceOf(person.m_sTouXiang)).ToDictionary();
        List<VK_TouXiangOneD> faces = [.. VK_TouXiang.GI().WithHair(isFeMale)];
        var fewest = faces.Select(Wearers).DefaultIfEmpty().Min();
        return faces.FindAll(face => Wearers(face) == fewest);

        int Wearers(VK_TouXiangOneD face) => worn.GetValueOrDefault(FaceOf(face.name));
    }

    static VK_JobOneD JobRow(string name) => VK_Job.GI().Row(name)
        ?? throw new TableException(VK_Job.File, name, null, "a new world needs this job. Add the row.");

    static int RealmIndex(double experience, JJEnum kind) =>
        XiuLianJingJie.GI().getD((int)experience, kind, isTo: true)?.JJ_Idx ?? 0;
}
