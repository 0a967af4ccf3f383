namespace Varnok;

/// <summary>What the player has learned besides fighting (生活) and for practice (修炼), and what each asks for.</summary>
public sealed class LifeSkillWin : TopWinTitleWin<LifeSkillOne>
{
    const string First = "种植", Realm = "境界", Asked = "要求";
    static readonly string[] kinds = ["生活", "修炼"];

    public LifeSkillWin()
    {
        Own(m_oSelName, m_oSelExpain, m_oJJ, m_oHard, Teacher);
        m_oTitleL.Text = "手艺";
    }

    /// <summary>The skill that is explained.</summary>
    public Label m_oSelName { get; } = new();
    public Label m_oSelExpain { get; } = new();
    /// <summary>The realm that it asks for at the player's level.</summary>
    public Label m_oJJ { get; } = new();
    public Label m_oHard { get; } = new();

    /// <summary>Who teaches them. In the other realm nobody does: one knows what is known at home.</summary>
    public Label Teacher { get; } = new()
    {
        Text = ManageSave.IsAncestor ? "这些都是宗门教的：进了哪一家，去找传功的师姐。" : "宗门在上界。家里那位的手艺你也会，修炼带不下来。",
    };

    public static LifeSkillWin? GI() => Session.Current.Stage.Find<LifeSkillWin>();

    public void init()
    {
        foreach (string kind in kinds)
            foreach (var skill in ZM_Skill_Ma.GI().getListType(kind, "")) listP.Add(new(this, skill));
        ClickName(First);
        flushT();
    }

    public void ClickName(string n)
    {
        if (ZM_Skill_Ma.GI().getDByName(n) is not { } skill) return;
        int level = ManagePerson.GI().m_oPlayerPD.getZM_SK_LV(n);
        (m_oSelName.Text, m_oSelExpain.Text, m_oHard.Text) = (skill.name, skill.explain, $"难度:{skill.getHard(level)}");
        m_oJJ.Text = RealmOf(skill, level).Replace(Realm, Asked);
    }

    static string RealmOf(ZM_SkillOneD skill, int level) => $"{Realm}:" + BagL_Click.getJJ_S(
        skill.RealmFor(level) ?? ManageExplains.GI().getExplainByName(skill.name)?.JJ_Idx ?? 1);

    public void flushT() => m_oRightTopL.Text = $"仙玉:{Manage.GI().m_oF_BaseC.xy}";
}

/// <summary>One skill, how far the player has come with it, and how far one can.</summary>
public sealed class LifeSkillOne : Widget
{
    public LifeSkillOne(LifeSkillWin page, ZM_SkillOneD skill)
    {
        (Window, n) = (page, skill.name);
        m_oC.Parent = this;
        m_oC.cb = () => page.ClickName(n);
        var own = ManagePerson.GI().m_oPlayerPD.m_oZM_SK.m_oDic.GetValueOrDefault(n);
        int level = own?.lv ?? 0, stages = skill.max_lv.Count;
        (m_oName.Text, m_Content.Text, m_oLV.Text) = (n, skill.getMaxExpString(level, own?.propress ?? 0, stages), skill.getMaxString(level, stages));
    }

    public string n { get; }
    public Label m_oName { get; } = new();
    /// <summary>The way to the next level.</summary>
    public Label m_Content { get; } = new();
    public Label m_oLV { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "查看" };
}

public sealed partial class UIManage
{
    public void ShowOtherSkills(Window? from) => Stage.Add(new LifeSkillWin { m_oFromGo = from }).init();
}
