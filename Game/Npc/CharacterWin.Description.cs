/*
 * Writes the body text of a card and the small labels about a person. setD calls setRoleInfo and
 * hands the friendship it returns to getMCA, which looks for the menu. A card marked isRole whose
 * person is found goes through DescribePerson and gets labels and a condition; any other gets its
 * text alone, after TellOfTribulation has dealt with the mark in it.
 */
namespace Varnok;

public sealed partial class CharacterWin
{
    static readonly Rgba Tired = new(0.8039216f, 0.8039216f, 0), Hurt = new(0.8039216f, 0, 0);

    /// <summary>Writes the text and the small labels. Gives the friendship with the person shown, 0 without one.</summary>
    int setRoleInfo(CharacterOne_D _d)
    {
        string name = _d.name ?? "";
        var person = ManagePerson.GI().getPDByName(name, isCheck: _d.isRole, isCheckSon: true);
        // This comes before the branch, so a person found for a card without isRole has his
        // personality told as well.
        string text = getXingGeString(_d.explain ?? "", person);
        if (_d.isRole && person != null) return DescribePerson(_d, person, text);
        m_oLabel.Text = TellOfTribulation(text);
        return 0;
    }

    int DescribePerson(CharacterOne_D _d, M_PData person, string text)
    {
        // The cast drops any fraction: 59.9 is shown as 59 and handed on as 59.
        int friendship = (int)ManageSave.GI().getFriend(person.getName());
        ShowFriendship(friendship);
        // Holds only until setD knows the menu and writes the count anew from its roleNames.
        m_oRoleNumL.Text = "人数:1";
        m_oMoneyL.Text = $"{VerUI_Ma.GI().getPD_PreTongQianS()}:{VerUI_Ma.GI().getPD_TongQianS(person)}";
        m_oLiChangL.Text = getLiChangS(person.m_uLiChang);
        // A card with an input line leaves the condition out.
        m_oLabel.Text = _d.isShowInput ? text : text + Condition(_d, person);
        return friendship;
    }

    /// <summary>How somebody looks, has practised, and feels.</summary>
    static string Condition(CharacterOne_D _d, M_PData person)
    {
        string they = _d.isAnimal ? "它" : _d.isMale ? "他" : "她";
        var fighter = Calculate.getBRD_ByPData(person, isAddEquit: true);
        var realms = XiuLianJingJie.GI();
        string looks = string.IsNullOrEmpty(_d.zhangxiang) ? "" : $"\n{they}生得{UI_Fun.getUILabelString(Rgba.Magenta, _d.zhangxiang)}。";
        return $"{looks}\n{they}炼体造诣在{realms.getZhiZiColorS(person, JJEnum.炼体, true)}"
            + $"\n{they}修真境界在{realms.getZhiZiColorS(person, JJEnum.修真, true)}"
            + $"\n{they}看起来{getHpS(fighter.hp, fighter.max_hp)}{getMpS(fighter.mp, fighter.max_mp)}";
    }

    /// <summary>
    /// -1 blanks the label, whereas 0 is shown as a number.
    /// </summary>
    void ShowFriendship(int friendship) => m_oFriendL.Text = friendship == -1 ? "" : "好友度：" + friendship;

    /// <summary>The text, and what somebody's personality is like.</summary>
    static string getXingGeString(string pre, M_PData? _d) =>
        _d == null || _d.m_oTF_D.m_sTF_XG.Length == 0 ? pre : pre + XingGeData.GI().getDByName(_d.m_oTF_D.m_sTF_XG)?.explain;

    /// <summary>A text that asks for it tells which pills make the next tribulation (渡劫) easier.</summary>
    static string TellOfTribulation(string text)
    {
        // The mark is cut out wherever it stands, and the sentence about pills goes to the end of
        // the text.
        const string mark = "#渡劫";
        if (!text.Contains(mark)) return text;
        var next = XiuLianJingJie.GI().getCanToJJ(ManagePerson.GI().m_oPlayerPD.m_uJJ_Idx, false, false);
        return text.Replace(mark, "") + (next == null
            ? "\n你已经到达目前三界最高境界，无法在提升。"
            : $"\n若要降低渡劫难度，需要使用{ManageCharacterAction.GI().numToString(next.yaoV)}颗{next.yaoK}。");
    }

    /// <summary>
    /// These phrases end in a comma because Condition puts those of getMpS right behind them.
    /// </summary>
    internal static string getHpS(int now, int max) => Feeling(now, max, "气血充盈，", "受了点伤，", "体力不支，", "随时要倒下去，");

    internal static string getMpS(int now, int max) => Feeling(now, max, "神采奕奕。", "有点疲倦了。", "无精打采。", "真气枯竭。");

    /// <summary>
    /// The cast to float keeps the fraction that whole numbers would lose: 45 of 60 gives 0.75 and
    /// reads as well, 30 of 60 as tired, 10 of 60 as worst. A max of 0 counts as full, and a value
    /// below 0 yields no words.
    /// </summary>
    static string Feeling(int now, int max, string well, string tired, string bad, string worst) => (max == 0 ? 1 : (float)now / max) switch
    {
        >= 0.75f => UI_Fun.getUILabelString(Rgba.Yellow, well),
        >= 0.5f => UI_Fun.getUILabelString(Tired, tired),
        >= 0.25f => UI_Fun.getUILabelString(Hurt, bad),
        >= 0 => UI_Fun.getUILabelString(Rgba.Red, worst),
        _ => "",
    };

    static string getLiChangS(int num) => num switch
    {
        >= 1 => UI_Fun.getUILabelString(Rgba.Green, "立场:正义"),
        0 => "立场:中立",
        _ => UI_Fun.getUILabelString(Rgba.Red, "立场:邪恶"),
    };
}
