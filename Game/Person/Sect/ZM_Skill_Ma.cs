namespace Varnok;

/// <summary>Sect skills (宗门技能): those of the table, and one for every martial art worth teaching.</summary>
public sealed partial class ZM_Skill_Ma
{
    public ZM_SkillD m_oData = new();

    public static ZM_Skill_Ma GI() => Session.Current.SectSkills;

    public OrderedDictionary<string, ZM_SkillOneD> getD() => m_oData.data;

    /// <summary>The skill of a name; null for one that no sect teaches.</summary>
    public ZM_SkillOneD? getDByName(string name) => m_oData.name_data.GetValueOrDefault(name);

    public void OnStart()
    {
        m_oData = Manage.getTable<ZM_SkillD>("100/config_zm_skills.json");
        foreach (var skill in m_oData.data.Values) m_oData.Index(skill);
    }

    /// <summary>Adds the skills that teach martial arts, once goods and arts are known.</summary>
    public void GameInitEnd()
    {
        foreach (var book in getWuGongList())
            if (book.JJ_Idx >= 2 && book.name != "五行诀") m_oData.Index(SkillOf(book));
    }

    static ZM_SkillOneD SkillOf(explainsData book)
    {
        var grade = ManageWuGong.GI().getBRByName(book.name)?.br_lv ?? 0;
        var skill = new ZM_SkillOneD
        {
            name = book.name,
            explain = book.explain,
            type = book.type,
            is_zm_sp = book.is_zm_use_sp,
            hard = [book.JJ_Idx / 2 + 2 * grade + 2],
        };
        skill.setMaxLV(10);
        return skill;
    }

    /// <summary>Every art book, by type and then by realm.</summary>
    public static List<explainsData> getWuGongList() =>
        [.. ManageExplains.ArtTypes.SelectMany(type => ManageExplains.GI().getTypeList(type).OrderBy(book => book.JJ_Idx))];

    /// <summary>The skills of a type; with a grade (人阶, 地阶, 天阶) only those that teach arts of it.</summary>
    public List<ZM_SkillOneD> getListType(string type, string grade)
    {
        var skills = m_oData.type_data.GetValueOrDefault(type) ?? [];
        if (grade is "所有" or "") return [.. skills];
        return skills.FindAll(skill => ManageWuGong.GI().getBRByName(skill.name) is { } art && ManageExplains.getDJ_S(art.br_lv) == grade);
    }

    /// <summary>
    /// Strengthens a fighter by the cultivation skills of the person. Their names tell them: they contain "修炼".
    /// </summary>
    public static void fixBattleSkill(BattleRoleData fighter, M_PData person)
    {
        foreach (var (_, own) in person.m_oZM_SK.m_oDic)
        {
            if (!own.name.Contains("修炼") || GI().getDByName(own.name) is not { } skill) continue;
            var factor = 1 + skill.xl_add * own.lv;
            switch (skill.xl_key)
            {
                case "物攻": fighter.body_atk = (int)(fighter.body_atk * factor); break;
                case "物防": fighter.body_def = (int)(fighter.body_def * factor); break;
                case "魔攻": fighter.mofa_atk = (int)(fighter.mofa_atk * factor); break;
                case "魔防": fighter.mofa_def = (int)(fighter.mofa_def * factor); break;
                case "速度": fighter.m_fSpeed *= factor; break;
            }
        }
    }
}
