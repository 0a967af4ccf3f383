namespace Varnok;

/// <summary>The crafts that the days of the story teach: planting onions, forging, cooking, knowing herbs.</summary>
public sealed class ManageLifeSkills
{
    lifeSkillsList table = new();

    public static ManageLifeSkills GI() => Session.Current.LifeSkills;

    public void onStart()
    {
        table = Manage.getTable<lifeSkillsList>("config_life_skill.json");
        foreach (var skill in table.data.Values) table.name_data.Add(skill.name, skill);
    }

    public Dictionary<string, lifeSkillData> getLifeSkill() => table.name_data;

    public lifeSkillData? getLifeSkillByName(string name) => table.name_data.GetValueOrDefault(name);

    public sealed class lifeSkillsList
    {
        public OrderedDictionary<string, lifeSkillData> data = [];
        public Dictionary<string, lifeSkillData> name_data = [];
    }
}

/// <summary>One craft. Its lists have an entry for each level.</summary>
public sealed class lifeSkillData
{
    public string id = "", name = "";
    /// <summary>Experience that a success brings, and that the next level asks for.</summary>
    public int[] successAddExp = [], lvExp = [];
    /// <summary>What the level adds to the chance, in percent.</summary>
    public int[] addSucRate = [];
    /// <summary>What a teacher would take.</summary>
    public int[] LVneedSpar = [];
}

/// <summary>How well somebody knows a craft.</summary>
public sealed class PDLifeSkillData
{
    public string lsName = "";
    public int lsLV, nowExp;

    public lifeSkillData? Skill => ManageLifeSkills.GI().getLifeSkillByName(lsName);

    public int getMaxLV() => Skill?.lvExp.Length ?? 0;

    /// <summary>What the level adds to the chance of a success.</summary>
    public int Bonus => Skill?.addSucRate.ElementAtOrDefault(lsLV) ?? 0;

    /// <summary>Who fails learns a quarter of it. True when that lifts the level.</summary>
    public bool Practise(bool isSuccess)
    {
        if (Skill is not { } skill || lsLV >= getMaxLV()) return false;
        nowExp += isSuccess ? skill.successAddExp[lsLV] : skill.successAddExp[lsLV] / 4;
        if (nowExp <= skill.lvExp[lsLV]) return false;
        nowExp -= skill.lvExp[lsLV++];
        return true;
    }
}
