namespace Varnok;

public sealed partial class ManagePerson
{
    /// <summary>Persons of dungeon files that were already read, by file and then by name.</summary>
    readonly Dictionary<string, M_PDataList?> dungeonPersons = [];

    /// <summary>
    /// The person of a full name: the player, a stand-in, somebody of the family, of the roster, or of a dungeon.
    /// </summary>
    /// <param name="name">Surname and given name.</param>
    /// <param name="isCheck">Note in the log when nobody has the name.</param>
    /// <param name="isCheckSon">Look among companions and family too; they are made anew from what the save keeps.</param>
    public M_PData? getPDByName(string name, bool isCheck = true, bool isCheckSon = false)
    {
        if (m_oPlayerPD?.getName() == name) return m_oPlayerPD;
        var person = m_dicNetName4PD.GetValueOrDefault(name)
            ?? (isCheckSon ? getSonPDByName(name) : null)
            ?? m_dicName4PD.GetValueOrDefault(name)
            ?? getPD4FuBen(name, Manage.GI().m_uChapterPart.ToString());
        if (person == null && isCheck) G_Fun.Print("查询人物失败 PData " + name);
        return person;
    }

    /// <summary>Whoever has a name, the family included; often nobody has.</summary>
    public M_PData? Find(string name) => getPDByName(name, isCheck: false, isCheckSon: true);

    /// <summary>
    /// Whoever can fight under a name: everybody whom the game knows, and the people who live in the save alone.
    /// </summary>
    public M_PData? getPD4Battle(string name) =>
        Find(name) ?? ManageSave.GI().Playing?.m_dicPD.GetValueOrDefault(name);

    /// <summary>The person behind the name that a fighter has in battle texts.</summary>
    public M_PData? getPDByBattleName(string name)
    {
        const string mark = "PD_NAME_";
        var at = name.IndexOf(mark, StringComparison.Ordinal);
        return getPD4Battle(at < 0 ? name : name[(at + mark.Length)..]);
    }

    /// <summary>A companion or relative, made anew from what the save keeps.</summary>
    public M_PData? getSonPDByName(string s) =>
        ManageSave.GI().Playing?.m_dicPD_SD.GetValueOrDefault(s) is { } kept ? Revive(kept, m_oPlayerPD) : null;

    /// <summary>Somebody's companion or relative, as everybody sees him.</summary>
    public M_PData Revive(PD_SD kept, M_PData? player)
    {
        var person = kept.toPD(player);
        person.isFeMale = kept.IsFeMale;
        if (m_dicName4PD.GetValueOrDefault(kept.n) is { } before) // looks and purse are still those of the roster
            (person.id, person.m_sTouXiang, person.m_uTongQian, person.m_uSpar) = (before.id, before.m_sTouXiang, before.m_uTongQian, before.m_uSpar);
        else if (kept.borthN.Length > 0) person.m_sTouXiang = Looks.GI().FaceOf(kept.n, person.m_uAge) is { Length: > 0 } known
            ? known
            : VK_TouXiang.GI().Of(kept.borthN, isFeMale: false, person.m_uAge);
        return person;
    }

    /// <summary>A person of a dungeon's file, or of the dungeons before it, as a copy of one's own.</summary>
    public M_PData? getPD4FuBen(string name, string fb_id)
    {
        var seen = new HashSet<string>();
        while (seen.Add(fb_id) && PersonsOf(fb_id) is { } persons)
        {
            if (persons.data.Values.FirstOrDefault(one => one.getName() == name)?.clone() is { } person)
            {
                person.initFromData();
                return person;
            }
            fb_id = FuBenD_Ma.GI().getPreID(fb_id);
        }
        return null;
    }

    M_PDataList? PersonsOf(string dungeon)
    {
        var file = $"Battle/config_persons_{Manage.GI().m_uNowChapter}_{dungeon}.json";
        if (!dungeonPersons.TryGetValue(file, out var persons))
            dungeonPersons[file] = persons = Manage.getFile(file, true) is { } text
                ? G_Fun.getObFromJosn<M_PDataList>(text)
                : null;
        return persons;
    }

    /// <summary>Registers the stand-in of an online player, as he was seen last.</summary>
    public void AddNetNamePD(M_PData pd) => m_dicNetName4PD[pd.getName()] = pd;

    public void AddNetNamePD(string s, int x, int b, int m, int zy) => AddNetNamePD(new M_PData
    {
        m_uXiuZhenExp = x,
        m_uBodyExp = b,
        m_uTongQian = m,
        m_uLiChang = zy,
        Name = s,
        fullName = s,
    });

    /// <summary>He is as his server has told him, wherever he is looked at.</summary>
    public bool IsToldByServer(M_PData person) => m_dicNetName4PD.GetValueOrDefault(person.getName()) == person;

    public void ClearNetPD() => m_dicNetName4PD.Clear();
}
