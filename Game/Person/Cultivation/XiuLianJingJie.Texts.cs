namespace Varnok;

public sealed partial class XiuLianJingJie
{
    /// <summary>Tells the player that he stands at a cap: a thunder waits there, unless his world ends before it, or the last one lies behind him.</summary>
    public string getFullString(bool isB)
    {
        var player = ManagePerson.GI().getPlayerD();
        bool isStruckAgain = NextThunder(player) != null && !XiuLianManage.IsBelowThunder;
        var hint = isStruckAgain ? "你需要渡劫突破，目前最高可至" : "你已到达瓶颈，此修真界最高可到达";
        return $"{hint}[00FFFFFF]【{getCanToJJ(player.m_uJJ_Idx, isB, true)?.name}巅峰】。[-]";
    }

    /// <summary>Realm and, when asked for, grade of aptitude of one side of a person.</summary>
    public string getZhiZiColorS(M_PData _d, JJEnum _e, bool isEnd, Func<string, string>? wording = null)
    {
        var discipline = Discipline.Of(_e);
        var realm = discipline.IsBody ? BodyRealm(_d) : CultivationRealm(_d);
        if (!isEnd) return realm.getColS("", true) + "。";
        var grade = XiuLianZhiZi.GI().getD(discipline.AptitudeOf(_d), _e);
        return realm.getColS(grade == null ? "" : "，" + (wording?.Invoke(grade.name) ?? grade.name), true) + "。";
    }

    /// <summary>Both realms of a person, one below the other.</summary>
    public string getColorS4Line(M_PData _d) =>
        BodyRealm(_d).getColS("\n", true) + CultivationRealm(_d).getColS("", true);

    public string getColorS(M_PData _d, bool isHaveEnd) => getColorS(BodyRealm(_d), CultivationRealm(_d), isHaveEnd);

    /// <summary>The same of somebody of whom only his experience is known, and how many tribulations lie behind him.</summary>
    public string getColorS(int b, int x, int behind, bool isHaveEnd) =>
        getColorS(RealmOf(Discipline.Body, b, behind), RealmOf(Discipline.Cultivation, x, behind), isHaveEnd);

    public string getColorS(JingJieOneData _body, JingJieOneData _xiuZhen, bool isHaveEnd) =>
        _body.getColS("，", true) + _xiuZhen.getColS("", true) + (isHaveEnd ? "。" : "");

    /// <summary>The realm that a thing asks for, by its tribulation index.</summary>
    public string NeededFor(int jjIdx) => jjIdx < 1 ? "炼气期" : getCanToJJ(jjIdx).name;

    /// <summary>The realms of somebody's body and of his cultivation, for display.</summary>
    public JingJieOneData BodyRealm(M_PData person) => RealmOf(Discipline.Body, (int)person.BodyExp, person.m_uJJ_Idx);
    public JingJieOneData CultivationRealm(M_PData person) => RealmOf(Discipline.Cultivation, (int)person.XiuZhenExp, person.m_uJJ_Idx);

    /// <summary>Whoever waits for his tribulation hasn't left his realm yet; whoever has passed it is in the next at once.</summary>
    internal JingJieOneData RealmOf(Discipline discipline, int experience, int behind)
    {
        var below = getD(experience, discipline.Kind, isTo: true);
        bool endsInThunder = below.IsCap && below.sub_jj % BetweenThunders == 0;
        return endsInThunder && behind > 0 && experience < getCanToJJ(behind).to ? getD(experience, discipline.Kind) : below;
    }
}
