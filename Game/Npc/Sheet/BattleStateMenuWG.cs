using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The page 功法 of the character sheet: the learned arts of one type, and the slots of the battle. Tap a slot, then an
/// art, and the art lies in the slot.
/// </summary>
public sealed partial class BattleStateMenuWG : Widget
{
    const string HasChanged = "isChangeWG", AllGrades = "所有";

    readonly BattleStateMenu sheet;

    public BattleStateMenuWG(BattleStateMenu sheet)
    {
        this.sheet = sheet;
        Own(m_listWG_Type_Click, type => SelClick(type));
        Own(Grades, grade => SelClick(m_sNowType, grade));
        foreach (var slot in m_oListWG_Set)
        {
            slot.Parent = this;
            slot.cb = () => SelWG(slot);
        }
    }

    public IReadOnlyList<BtnC> m_listWG_Type_Click { get; } = [.. ManageExplains.ArtTypes.Select(type => new BtnC { Name = type, Text = type })];

    /// <summary>Above, where people know many, the list can be cut down to one grade (等阶 DengJie).</summary>
    public IReadOnlyList<BtnC> Grades { get; } = KV.isAbove
        ? [.. new[] { AllGrades, "人阶", "地阶", "天阶" }.Select(grade => new BtnC { Name = grade, Text = grade })]
        : [];

    [ObservableProperty]
    public partial string m_sDengJie { get; private set; } = AllGrades;

    /// <summary>The slots of the battle; the last one always holds the basic attack.</summary>
    public IReadOnlyList<B_S_WG_Change> m_oListWG_Set { get; } = [.. Enumerable.Range(0, B_S_WG_Change.Slots).Select(slot => new B_S_WG_Change(slot))];

    /// <summary>Which of them count, and how the person comes to know them better.</summary>
    [ObservableProperty]
    public partial string Rule { get; private set; } = "";

    /// <summary>What an empty list says: none of this grade, or none at all, and how the person comes to know one.</summary>
    [ObservableProperty]
    public partial string Gap { get; private set; } = "";

    [ObservableProperty]
    public partial string m_sNowType { get; private set; } = ManageExplains.ArtTypes[0];

    /// <summary>The arts of this type: those in use first, the others from the lowest grade up.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<WuGongOneClick> m_listWuGongC { get; private set; } = [];

    /// <summary>The slot that waits for an art.</summary>
    B_S_WG_Change? m_oSelWG;

    public bool isSelWG() => m_oSelWG != null;

    public void SelClick(string s, string? dengjie = null)
    {
        (m_sNowType, m_sDengJie) = (s, dengjie ?? m_sDengJie);
        List();
    }

    internal void Flush(BattleRoleData fighter)
    {
        Rule = RuleFor(sheet.Himself);
        List();
        foreach (var slot in m_oListWG_Set) slot.Text = "无";
        var shown = Instinct.Shown(sheet.Himself);
        if (shown != sheet.Himself) fighter = Calculate.getBRD_ByPData(shown, true);
        foreach (var (slot, art) in fighter.m_oBRDA!.m_DicWG)
            if (slot < m_oListWG_Set.Count) m_oListWG_Set[slot].Text = art.m_sName;
    }

    /// <summary>A companion has no use for the slots that wait, and below he fights as he has always fought.</summary>
    string RuleFor(M_PData person)
    {
        if (!B_S_WG_Change.IsSpare(M_PData.ChosenSlots)) return Books.HowToPractise + "。";
        return "动手时用前两格和普通攻击。" + (Books.AreFor(person)
            ? $"{(CanWait ? "后两格先备着，" : "")}点一格，再点功法，就换过来。{Books.HowToPractise}。"
            : $"{(person.isFeMale ? "她" : "他")}有自己的路数，旁人教不了。");
    }

    bool CanWait => sheet.IsDebate || sheet.Himself == ManagePerson.GI().m_oPlayerPD;

    void List()
    {
        var learned = sheet.Himself.GetWuGong4Bag(m_sNowType) is { Count: > 0 } own ? own : Instinct.Shown(sheet.Himself).GetWuGong4Bag(m_sNowType);
        var known = (learned ?? []).FindAll(art => art.Row is { } known
            && (m_sDengJie == AllGrades || ManageExplains.getDJ_S(known.br_lv) == m_sDengJie));
        m_listWuGongC =
        [
            .. known.Where(art => art.isEquip).Reverse().Concat(known.Where(art => !art.isEquip).OrderBy(GradeOf))
                .Select(art => new WuGongOneClick(art, sheet.Himself, this)),
        ];
        Gap = learned is { Count: > 0 } ? $"这一门里，{m_sDengJie}的还没有学过。" : "这一门还没有学过。" + HowToLearn;
    }

    string HowToLearn => sheet.m_oPD.getName() == ManagePerson.GI().m_oPlayerPD.getName() ? "\n秘籍到手先进背包，点开，选“学习”。"
        : KV.isAbove && ManageSave.GI().getPD_SD(sheet.m_oPD.getName()) is { } friend
            ? $"\n{(sheet.IsDebate ? $"先翻到{friend.They}平时那一页，" : "")}去“装备”的“修炼”里挑一本秘籍，点开，选“赠送”。" : "";

    static int GradeOf(PDWuGongData art) => ManageExplains.GI().getExplainByName(art.lsName)?.JJ_Idx ?? 0;

    /// <summary>Chooses a slot, or lets go of it.</summary>
    void SelWG(B_S_WG_Change slot)
    {
        if (slot.isPG || B_S_WG_Change.IsSpare(slot.idx) && !CanWait)
        {
            UIManage.GI().Refuse(slot.isPG ? "无法修改普通攻击。" : PD_SD.NoUseForSpareSlots);
            return;
        }
        bool isChosen = m_oSelWG != slot;
        if (isChosen && !ManageSetting.GI().IsOn(HasChanged)) UIManage.GI().Refuse("需选择一个攻击功法");
        if (isChosen && B_S_WG_Change.IsSpare(slot.idx))
            UIManage.GI().ShowCenterText("这一格的功法先备着。动手的时候，只用前两格。");
        m_oSelWG = isChosen ? slot : null;
        foreach (var other in m_oListWG_Set) other.IsChosen = other == m_oSelWG;
    }

    /// <summary>Puts an art into the chosen slot, which stays chosen.</summary>
    public void isChangeWG(string s)
    {
        if (m_oSelWG is not { } slot) return;
        if (sheet.Himself.getWGData(s) == null)
        {
            UIManage.GI().Refuse("这是天生的路数，换不了格子。");
            return;
        }
        var person = sheet.Himself;
        var (who, before) = (person.getName(), Calculate.getFT(person)); // news of a companion come before the answer
        if (KV.isAbove && !sheet.IsDebate && person != ManagePerson.GI().m_oPlayerPD)
            ArtMessages.Learn.Ask(new() { n = s, _type = SWBPOneClickType.切换, idx = slot.idx, m_sPD_Name = who }, _ => ChangeWG_Fun(s, slot.idx, before));
        else ArtMessages.Place.Ask(new() { n = s, idx = slot.idx, pd_n = who, state_type = sheet.m_sStateType }, _ => ChangeWG_Fun(s, slot.idx, before));
    }

    void ChangeWG_Fun(string s, int slot, int before)
    {
        var person = sheet.Himself;
        bool isKept = !sheet.IsDebate && person != ManagePerson.GI().m_oPlayerPD && ManageSave.GI().getPD_SD(person.getName()) != null;
        if (isKept) sheet.Renew(person.getName()); // the save knows it already
        else person.Exchange(s, slot);
        StrengthNews.Tell(sheet.Himself, Calculate.getFT(sheet.Himself) - before);
        ManageSetting.GI().SetInt(HasChanged, 1);
        BagL_Click.ShowChange();
    }
}
