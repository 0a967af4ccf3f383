/*
 * Runs the hall in one of two modes, set by isLearn in the server's answer: a person learns what
 * the sect knows, or its leaders choose what it studies. Sel fills the list and SelSkill opens one
 * skill, whose price and obstacles flushLearnInfo works out. The button leads through YanXi and
 * AskToPay to a request, and its answer is written into the held record and redrawn. That record,
 * m_oRC, is what all levels and prices are judged by, so Renew fetches it again whenever it may be
 * out of date.
 */
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The hall (悟道 WuDao): what the sect studies, or what somebody learns from it.</summary>
public sealed partial class ZM_WuDao : TopWinTitleWin<ZM_WuDaoOne>, IShowsPerson
{
    const int MostLines = 6;
    const string Life = "生活", Battle = "战斗", Cultivation = "修炼", AllGrades = "所有", ForHeads = "研习什么，宗主和副宗主来定。";

    /// <summary>
    /// Whose levels and realm count. Stones and pieces are the player's even when a companion
    /// learns.
    /// </summary>
    readonly M_PData m_oPD;
    /// <summary>
    /// The sect as last heard of: replaced as a whole by Renew, and patched after each study or
    /// lesson.
    /// </summary>
    WS_ZM_WuDaoListRC m_oRC;

    /// <summary>
    /// An empty name means the player. Sel builds rows from the record and the learner, so both
    /// must be set before it is called.
    /// </summary>
    public ZM_WuDao(WS_ZM_WuDaoListRC rc, string learner)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        bool isPlayer = learner.Length == 0 || learner == player.getName();
        (m_oRC, m_oPD) = (rc, isPlayer ? player : ManageSave.GI().getPD_SD()[learner].toPD(player));
        Own(m_oYanXiC, m_oSk_N, m_oSkExplain, m_oSk_Hard, m_oJingJie, m_oPrice, Meaning);
        m_oTitleL.Text = rc.isLearn ? m_oPD.getName() : "悟道";
        m_oYanXiC.Text = rc.isLearn ? "学习" : "研习";
        m_oYanXiC.cb = YanXi;
        BackButton.cb = Back;
        // A companion gets the arts alone, so his list opens on them; the player's opens on the
        // first of three tabs.
        Tabs = [.. (isPlayer ? new[] { Life, Battle, Cultivation } : [Battle]).Select(type => new BtnC { Name = type, Text = type, Window = this, cb = () => Sel(type) })];
        Grades = [.. new[] { "人阶", "地阶", "天阶", AllGrades }.Select(grade => new BtnC { Name = grade, Text = grade, Window = this, cb = () => Sel(m_sSelType, grade) })];
        Sel(Tabs[0].Name);
        flushLS();
    }

    public IReadOnlyList<BtnC> Tabs { get; }
    /// <summary>Filters for arts.</summary>
    public IReadOnlyList<BtnC> Grades { get; }

    /// <summary>The list that is shown: a tab's name, or a type of arts.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(SecondHead), nameof(Tab))]
    public partial string m_sSelType { get; private set; } = "";

    /// <summary>The tab to which it belongs.</summary>
    public string Tab => IsArtType(m_sSelType) ? Battle : m_sSelType;

    /// <summary>What stands in the second column.</summary>
    public string SecondHead => m_sSelType == Battle ? "类型" : "进度";

    /// <summary>
    /// Remembered so that Back and Renew can list again with the same filter.
    /// </summary>
    [ObservableProperty]
    public partial string m_oDengJieName { get; private set; } = AllGrades;

    /// <summary>Arts are shown, which can be filtered.</summary>
    [ObservableProperty]
    public partial bool IsOfArts { get; private set; }

    /// <summary>A skill is looked at.</summary>
    [ObservableProperty]
    public partial bool IsOpen { get; private set; }

    /// <summary>The skill that is looked at.</summary>
    ZM_SkillOneD? skill;

    public BtnC m_oYanXiC { get; } = new();
    public Label m_oSk_N { get; } = new();
    public Label m_oSkExplain { get; } = new();
    public Label m_oSk_Hard { get; } = new();
    public Label m_oJingJie { get; } = new();
    /// <summary>Stands before the stones that aren't the player's own.</summary>
    public Label Whose { get; } = new();
    /// <summary>What it costs: stones, contribution, pieces.</summary>
    public Label m_oPrice { get; } = new();
    /// <summary>What those words mean.</summary>
    public Label Meaning { get; } = new();

    /// <summary>
    /// Without an open skill there is nothing to confirm, so no main button is given.
    /// </summary>
    public override BtnC? MainButton => IsOpen ? m_oYanXiC : null;

    public static ZM_WuDao? GI() => Session.Current.Stage.Find<ZM_WuDao>();

    /// <summary>Asks for the hall and opens it.</summary>
    public static void Ask(bool isLearn, string learner) =>
        SectMessages.Hall.Ask(new() { isLearn = isLearn }, rc => UIManage.GI().ShowWuDao(rc, learner));

    /// <summary>Stones or pieces have come: what was out of reach may be within it.</summary>
    public void Flush()
    {
        // Both are needed: the first writes the totals, the second judges the open skill by them
        // again.
        flushLS();
        flushLearnInfo();
    }

    /// <summary>Over night the sect has gathered energy, and has come further with what it studies.</summary>
    public override void HearOfMidnight() => Renew();

    /// <summary>Asks again how the sect stands: others give to it, and see to what it knows.</summary>
    void Renew(Action? then = null) => SectMessages.Hall.Ask(new() { isLearn = m_oRC.isLearn }, now =>
    {
        // The new record goes in first, so that the redrawing and whatever is passed as then judge
        // by fresh numbers.
        m_oRC = now;
        flushLS();
        // IsOpen becomes true only after skill is set, so skill can't be null here. Sel would
        // close the skill, so an open one is selected again instead.
        if (IsOpen) SelSkill(skill!.name);
        else Sel(m_sSelType, m_oDengJieName);
        then?.Invoke();
    }, isAside: then == null);

    void flushLS()
    {
        Whose.Text = m_oRC.isLearn ? "" : "宗门";
        // A learner pays from the player's purse, a study from the sect's stones.
        m_oRightDownL.Text = m_oRC.isLearn ? ManagePerson.GI().Purse : $"灵石:{m_oRC.ls}";
        m_oRightTopL.Text = $"灵气值:{m_oRC.lq}/{m_oRC.max_lq}";
    }

    static bool IsArtType(string type) => ManageExplains.ArtTypes.Contains(type);

    /// <summary>
    /// Closes an open skill and builds the list anew. The battle tab holds types of arts instead of
    /// skills, so its rows are made by CategoryRow.
    /// </summary>
    void Sel(string type, string grade = AllGrades)
    {
        (m_sSelType, m_oDengJieName, IsOfArts, IsOpen) = (type, grade, IsArtType(type), false);
        listP.Clear();
        foreach (var one in ZM_Skill_Ma.GI().getListType(type, grade))
            listP.Add(type == Battle ? CategoryRow(one) : RowOf(one));
    }

    /// <summary>
    /// Goes up one step at a time: from a skill to its list with the filter kept, from a type of
    /// arts to the battle tab, and from a tab out of the window. IsOpen is asked first, as a skill
    /// can be open within a type of arts.
    /// </summary>
    public override void Back()
    {
        if (IsOpen) Sel(m_sSelType, m_oDengJieName);
        else if (IsOfArts) Sel(Battle);
        else Remove();
    }

    /// <summary>
    /// 0 means that the sect doesn't know it; WhyNot and the prices rely on that.
    /// </summary>
    int SectLV(string name) => m_oRC.dic.GetValueOrDefault(name)?.lv ?? 0;

    /// <summary>How far the learner has come; an art counts as he knows it.</summary>
    int getLearnLV(string name) => m_oPD.getWGData(name)?.lsLV ?? m_oPD.getZM_SK_LV(name);

    ZM_WuDaoOne RowOf(ZM_SkillOneD one)
    {
        var state = m_oRC.isLearn ? m_oPD.m_oZM_SK.getSkill(one.name) : m_oRC.dic.GetValueOrDefault(one.name) ?? new();
        // Level and cap differ by mode. A learner at 3 in a skill that the sect knows to 5 shows
        // 3/5; when studying, the sect's own level stands against what its halls allow.
        var (lv, cap) = m_oRC.isLearn ? (getLearnLV(one.name), SectLV(one.name)) : (state.lv, one.getMaxLV(m_oRC.lv));
        var row = new ZM_WuDaoOne(this, one.name, one.WayOn(lv, state.propress, cap), $"{lv}/{cap}")
        {
            IsStudied = !m_oRC.isLearn && one.name == m_oRC.yx_name,
        };
        // Nothing more can be taught, either because the sect doesn't know the skill or because he
        // has caught up, so the button offers only a look.
        if (m_oRC.isLearn && SectLesson.WhyNot(lv, SectLV(one.name)) != null) row.m_oBtn.Text = "看看";
        return row;
    }

    /// <summary>A type of arts, with the best one that the sect knows.</summary>
    ZM_WuDaoOne CategoryRow(ZM_SkillOneD category)
    {
        // Names without an entry among the explanations drop out. The best is the one with the
        // highest JJ_Idx, and there is none when the sect knows no art of this type.
        var best = m_oRC.dic.Keys.Select(ManageExplains.GI().getExplainByName).OfType<explainsData>().Where(art => art.type == category.name).MaxBy(art => art.JJ_Idx);
        if (best == null) return new(this, "无", category.name, "无") { m_sName = category.name };
        // The learner's cap is set on a clone, so that it doesn't stay on the category from the
        // manager's list.
        var capped = category.Clone();
        if (m_oRC.isLearn) capped.setMaxLV(SectLV(best.name));
        // The row shows the best art, but a tap must open the type, so m_sName is set over what
        // the constructor put there.
        return new(this, best.name, category.name, capped.getMaxString(m_oRC.isLearn ? getLearnLV(best.name) : SectLV(best.name), m_oRC.lv)) { m_sName = category.name };
    }

    /// <summary>A row was tapped. What the sect couldn't teach before it may know by now.</summary>
    internal void Open(string name)
    {
        SelSkill(name);
        // SelSkill has just set the button. It is disabled only when WhyNot refuses a learner, and
        // then the sect is asked again, since it may have learned more.
        if (IsOpen && !m_oYanXiC.IsEnabled) Renew();
    }

    internal void SelSkill(string name)
    {
        // Rows of the battle tab carry the name of a type, which leads to another list and not to
        // a skill.
        if (IsArtType(name))
        {
            Sel(name);
            return;
        }
        skill = ZM_Skill_Ma.GI().getDByName(name)!;
        IsOpen = true;
        int own = ManagePerson.GI().m_oPlayerPD.getZM_SK_LV(name);
        // When RealmFor has no answer, the realm from the explanation stands, and 1 when there is
        // no entry either.
        m_oJingJie.Text = "境界:" + BagL_Click.getJJ_S(skill.RealmFor(own) ?? ManageExplains.GI().getExplainByName(name)?.JJ_Idx ?? 1);
        // At least level 1, so that somebody who doesn't know it yet reads what the first level
        // brings.
        string? gives = ManageExplains.GI().getExplainByName(name)?.getAddKV(Math.Max(1, getLearnLV(name)), lineNum: MostLines);
        (m_oSk_N.Text, m_oSkExplain.Text) = (skill.name, UI_Fun.Lines(skill.explain, gives));
        m_oSk_Hard.Text = $"难度:{skill.getHard(m_oRC.isLearn ? own : Math.Max(1, SectLV(name)))}";
        flushLearnInfo();
    }

    void flushLearnInfo()
    {
        // Flush may come before any skill was chosen.
        if (skill == null) return;
        int lv = getLearnLV(skill.name);
        string? refusal = m_oRC.isLearn ? SectLesson.WhyNot(lv, SectLV(skill.name)) : null;
        // Two kinds of no: a refusal disables the button, as no payment would help, while
        // something missing only marks it out of reach.
        m_oYanXiC.IsEnabled = refusal == null;
        string? missing = refusal == null ? WhatLacks(skill) : null;
        m_oYanXiC.IsOutOfReach = missing != null;
        // A learner needs one piece more than his level, so 4 to go on from level 3. A sect needs
        // pieces only for a skill that is new to it.
        int pieces = !skill.is_zm_sp ? 0 : m_oRC.isLearn ? lv + 1 : SectLV(skill.name) == 0 ? ZM_SkillOneD.PiecesForSect : 0;
        m_oPrice.Text = UI_Fun.Lines(
            m_oRC.isLearn ? $"灵石:{skill.getLearnLS(lv, m_oRC.rate)}\n贡献:{skill.getLearnGX(lv, m_oRC.rate)} ({m_oRC.gx})\n比例:{m_oRC.rate}" : null,
            pieces > 0 ? $"碎片:{pieces}" : null,
            refusal ?? missing);
        Meaning.Text = !m_oRC.isLearn ? ""
            : (SectLV(skill.name) is > 0 and var most ? $"眼下{lv}级，宗门教到{most}级。" : "") + "贡献后头括号里，是你手上有的。替宗门跑腿、捐灵石，都记贡献。"
            + (m_oRC.rate > 1 ? $"\n比例是价钱的倍数。你进门不满三天，先按{m_oRC.rate}倍收，过了三天就是1。" : "比例是价钱的倍数。");
    }

    string? WhatLacks(ZM_SkillOneD skill) =>
        m_oRC.isLearn ? Missing(skill, getLearnLV(skill.name)) : SectKeywords.Leads ? MissingToStudy(skill) : ForHeads;

    /// <summary>What somebody lacks to learn the next grade of a skill: the first thing that he has to see to.</summary>
    string? Missing(ZM_SkillOneD skill, int lv)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        // The order decides which reason is read, as only the first is given. The same getLearnGX
        // is held against his contribution and the sect's energy: at a price of 8, both must be 8
        // or more.
        return SectLesson.IsTooHigh(skill, lv, m_oPD) ? "境界还不到，先把修真练上去。"
            : m_oRC.gx < skill.getLearnGX(lv, m_oRC.rate) ? "贡献不够。捐献柜里投十块灵石，记两点。"
            : player.getLS_Num() < skill.getLearnLS(lv, m_oRC.rate) ? "灵石不够。"
            : skill.is_zm_sp && player.getGoodNum(skill.name + "碎片") < lv + 1 ? "碎片不够。"
            : m_oRC.lq < skill.getLearnGX(lv, m_oRC.rate) ? "宗门的灵气不够。" + WhatNightsBring : null;
    }

    /// <summary>The same for a sect that is to know a new skill, or to go on with one.</summary>
    string? MissingToStudy(ZM_SkillOneD skill)
    {
        int price = skill.getStudyLS(), most = skill.getMaxLV(m_oRC.lv);
        // Going on with a known skill has no price, only a limit. With 3 levels allowed and 5 in
        // the skill, a sect at 3 is told to expand; with 5 allowed and reached, that it is
        // complete.
        if (SectLV(skill.name) is > 0 and var lv)
            return lv < most ? null : most < skill.max_lv[^1] ? $"眼下的宗门只容得下{most}级，扩建了再往上研习。" : "这一门研习到顶了。";
        // One price is asked twice, in stones and in energy. The most that the sect holds comes
        // first, because at a price of 500 and room for 300 no waiting would help.
        return m_oRC.max_lq < price ? $"要{price}灵气值，眼下的宗门存不下这么多，先扩建。"
            : m_oRC.ls < price ? $"宗门的灵石不够，要{price}。捐献柜里投的，都归宗门。"
            : m_oRC.lq < price ? $"宗门的灵气不够，要{price}。" + WhatNightsBring
            : skill.is_zm_sp && ManagePerson.GI().m_oPlayerPD.getGoodNum(skill.name + "碎片") < ZM_SkillOneD.PiecesForSect ? "碎片不够。" : null;
    }

    /// <summary>
    /// Depends on the study: while one can still advance, the night's energy goes into it, so the
    /// advice is to donate instead of to wait.
    /// </summary>
    string WhatNightsBring => IsStudying ? "夜里攒下的都拿去研习了。捐献柜里投十块灵石，能添两点。" : "夜里会攒回来。";

    /// <summary>What gathers over night goes into the study, until the sect has come as far as its halls allow.</summary>
    bool IsStudying => ZM_Skill_Ma.GI().getDByName(m_oRC.yx_name) is { } study && SectLV(study.name) < study.getMaxLV(m_oRC.lv);

    void YanXi()
    {
        if (skill == null) return;
        // A lack is told only after asking again, as others may have given in the meantime. If
        // nothing is lacking by the held numbers, the question comes at once.
        if (WhatLacks(skill) == null) AskToPay(skill);
        else Renew(() =>
        {
            if (WhatLacks(skill) is { } missing) UIManage.GI().Refuse(missing);
            else AskToPay(skill);
        });
    }

    void AskToPay(ZM_SkillOneD skill)
    {
        string Pieces(int number) => skill.is_zm_sp ? $"，{number}个{skill.name}碎片" : "";
        // Three questions: a lesson with its full price, a known skill that costs nothing to
        // choose, and a new one with its stones, energy and pieces.
        if (m_oRC.isLearn)
        {
            int lv = getLearnLV(skill.name), gx = skill.getLearnGX(lv, m_oRC.rate);
            UIManage.GI().ShowConfirmWin($"学会该技能需花费{skill.getLearnLS(lv, m_oRC.rate)}灵石{Pieces(lv + 1)}，{gx}贡献和宗门{gx}灵气值，你确定要学习么？", XueXiOK);
        }
        else if (SectLV(skill.name) > 0) UIManage.GI().ShowConfirmWin("你确定要选择研习这个技能么？第二天凌晨0点才会刷新进度。", YanXiOK);
        else UIManage.GI().ShowConfirmWin(
            $"宗门尚未学会该技能，学会该技能需花费{skill.getStudyLS()}灵石{Pieces(ZM_SkillOneD.PiecesForSect)}和{skill.getStudyLS()}灵气值，你确定要学习么？",
            YanXiOK);
    }

    void YanXiOK() => SectMessages.Study.Ask(new() { name = skill!.name }, done =>
    {
        // A new skill was bought: the sect's totals fall and it stands at level 1, while yx_name
        // stays. Otherwise the answer only makes this skill the one that is studied.
        if (done.isFlush)
        {
            (m_oRC.ls, m_oRC.lq) = (done.ls, done.lq);
            m_oRC.dic[skill.name] = new() { name = skill.name, lv = 1 };
            flushLS();
        }
        else m_oRC.yx_name = skill.name;
        Chosen();
    });

    internal void YX_Cancel()
    {
        if (!SectKeywords.Leads) UIManage.GI().Refuse(ForHeads);
        else UIManage.GI().ShowConfirmWin("你确定要取消研习么？", () => SectMessages.Study.Ask(new() { isQX = true }, _ =>
        {
            // RowOf compares names with this, so the list built by Chosen marks no row as studied.
            m_oRC.yx_name = "";
            Chosen();
        }));
    }

    void Chosen()
    {
        UIManage.GI().ShowCenterText("设定成功");
        // Listing again closes the skill and moves the mark to the row that is now studied.
        Sel(m_sSelType, m_oDengJieName);
    }

    void XueXiOK() => SectMessages.Learn.Ask(new() { name = skill!.name, pd_name = m_oPD.getName() }, done =>
    {
        UIManage.GI().ShowCenterText("学习成功");
        (m_oRC.lq, m_oRC.gx) = (done.lq, done.gx);
        // Raises the level here as well, by the shared rule. It must come before the report and
        // SelSkill, which both read the new level: from 3 to 4, the next price in pieces goes from
        // 4 to 5.
        SectLesson.Take(m_oPD, skill.name);
        ChatWindow.GI().Report($"{(m_oPD.m_bIsPlayer ? "你" : m_oPD.getName())}在传功房学了一回【{skill.name}】，到了{getLearnLV(skill.name)}级。");
        SelSkill(skill.name);
        flushLS();
        int at = listP.ToList().FindIndex(row => row.m_sName == skill.name);
        // Only this row is exchanged, because Sel would close the skill that he is looking at. A
        // skill that isn't in the list is left out.
        if (at >= 0) listP[at] = RowOf(skill);
    });
}

/// <summary>One skill, or a type of arts.</summary>
public sealed partial class ZM_WuDaoOne : Widget
{
    internal ZM_WuDaoOne(ZM_WuDao hall, string name, string progress, string level)
    {
        (Window, m_sName) = (hall, name);
        m_oBtn.Parent = m_oYX_Cancel.Parent = m_oName.Parent = this;
        (m_oPropress.Text, m_oLV.Text) = (progress, level);
        var book = ManageExplains.GI().getExplainByName(name);
        string text = ManageWuGong.GI().getBRByName(name) is { } art ? $"{name}({art.getWXType(0)})" : name;
        // A colour goes round the name as a tag; without an entry or a colour the plain text
        // stands.
        m_oName.Text = string.IsNullOrEmpty(book?.showColor) ? text : $"[{book.showColor}]{text}[-]";
        // Names without an entry, such as 无 for a type of which the sect knows nothing, get no
        // explanation.
        if (book != null) GoodsInfoData.ExplainOnTap(m_oName, name);
        // Reads m_sName at the tap and not the name passed in, as CategoryRow sets it after this
        // constructor has run.
        m_oBtn.cb = () => hall.Open(m_sName);
        (m_oYX_Cancel.cb, m_oYX_Cancel.IsOutOfReach) = (hall.YX_Cancel, !SectKeywords.Leads);
    }

    /// <summary>What a tap on its button opens.</summary>
    public string m_sName { get; init; }
    public Label m_oName { get; } = new();
    public Label m_oPropress { get; } = new();
    public Label m_oLV { get; } = new();
    public BtnC m_oBtn { get; } = new() { Text = "选择" };
    public BtnC m_oYX_Cancel { get; } = new() { Text = "取消" };

    /// <summary>The sect studies it.</summary>
    [ObservableProperty]
    public partial bool IsStudied { get; set; }
}
