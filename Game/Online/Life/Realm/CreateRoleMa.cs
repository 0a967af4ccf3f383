/*
 * Previews the person who will arrive in the other realm and lets the player choose a talent and
 * an heir to take gifts from. The state is m_oLoadP, the person as he is now, with m_oE and
 * m_oSelSonName; Choose and ChangeLoadP change it and then call Flush, which works out all labels
 * anew. Flush prepares two copies of the person, one without a talent and one with the chosen one,
 * and colours what differs. Heirs come from the server through AskForHeirs, and tapping one leads
 * through Inherit back to ChangeLoadP.
 */
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>Who will arrive in the other realm: what he is good at, whose gifts he has, and what becomes of that.</summary>
public sealed partial class CreateRoleMa : Widget
{
    /// <summary>Colour of whatever the choice has changed.</summary>
    const string Better = "00C100";

    readonly YiJieChooseMa page;
    /// <summary>
    /// Stays as it was before packing and talent; Arriving changes only copies of it.
    /// </summary>
    M_PData m_oLoadP = Settler.Relative();

    internal CreateRoleMa(YiJieChooseMa page)
    {
        Window = this.page = page;
        ListO =
        [
            Talent("炼体", CR_ChooseTianFuE.Body), Talent("修真", CR_ChooseTianFuE.XiuZhen), Talent("魅力", CR_ChooseTianFuE.MeiLi),
            Talent("人口", CR_ChooseTianFuE.RenKou), Talent("炼丹", CR_ChooseTianFuE.LianDan), Talent("炼器", CR_ChooseTianFuE.LianQi),
        ];
        (CR_JiCheng.Parent, CR_JiCheng.cb) = (this, AskForHeirs);
        // Flush already reads Cap and ChooseSonList, so the page must have both before it builds
        // this.
        Flush();
    }

    /// <summary>
    /// Name carries the enum's own name, such as "Body" for the button "炼体", and Choose finds the
    /// button by it.
    /// </summary>
    BtnC Talent(string name, CR_ChooseTianFuE talent) => new() { Name = $"{talent}", Text = name, Parent = this, cb = () => Choose(talent) };

    /// <summary>The six talents (CR_ChooseTianFu).</summary>
    public IReadOnlyList<BtnC> ListO { get; }

    /// <summary>Asks for those whose gifts he can have.</summary>
    public BtnC CR_JiCheng { get; } = new() { Text = "继承资质" };

    public Label m_oNameL { get; } = new();
    /// <summary>The chosen talent.</summary>
    public Label TalentL { get; } = new() { Text = "未选" };
    public ValueLabel m_oHP_L { get; } = new("气血");
    public ValueLabel m_oMP_L { get; } = new("真气");
    public ValueLabel m_oBodyL { get; } = new("炼体");
    public ValueLabel m_oXiuZhenL { get; } = new("修真");
    public ValueLabel m_oBodyZZ_L { get; } = new("炼体资质");
    public ValueLabel m_oXiuZhenZZ_L { get; } = new("修真资质");
    public ValueLabel m_oMeiLiL { get; } = new("魅力");
    /// <summary>How many go with him.</summary>
    public ValueLabel m_oRenkouL { get; } = new("随行人口");
    public ValueLabel m_oLD_L { get; } = new("炼丹资质");
    public ValueLabel m_oLQ_L { get; } = new("炼器资质");

    public IReadOnlyList<ValueLabel> Values => [m_oHP_L, m_oMP_L, m_oBodyL, m_oXiuZhenL, m_oBodyZZ_L, m_oXiuZhenZZ_L, m_oLD_L, m_oLQ_L, m_oMeiLiL, m_oRenkouL];

    public CR_ChooseTianFuE m_oE { get; private set; }

    /// <summary>The chosen talent's button.</summary>
    [ObservableProperty]
    public partial string Chosen { get; private set; } = "";

    /// <summary>The one whose gifts he has; empty for nobody.</summary>
    public string m_oSelSonName { get; private set; } = "";

    /// <summary>
    /// Replaced as a whole, because only setting the property raises the change notice; adding to
    /// the list would not.
    /// </summary>
    [ObservableProperty]
    public partial IReadOnlyList<CR_JC_Son_One> Heirs { get; private set; } = [];

    public void Choose(CR_ChooseTianFuE talent)
    {
        (m_oE, Chosen) = (talent, $"{talent}");
        // Chosen must be set by now, as the button is looked up by it. Default has no button, so
        // First would throw for it.
        TalentL.Text = ListO.First(one => one.Name == Chosen).Text;
        Flush();
    }

    /// <summary>Somebody else goes, with his own gifts or with those of <paramref name="selSonName"/>.</summary>
    public void ChangeLoadP(M_PData p, string selSonName)
    {
        (m_oLoadP, m_oSelSonName) = (p, selSonName);
        // The talent chosen earlier stays in m_oE and is applied to the new person as well.
        Flush();
    }

    /// <summary>Shows what he will be, and in green what his talent has done to it.</summary>
    void Flush()
    {
        // Both copies lose the same gear and go through the same preparation, so a difference
        // comes from the talent alone. If a value is 60 in plain and 70 in then, 70 is shown in
        // green; if both are 60, the colour stays the usual one.
        var (plain, then) = (Arriving(CR_ChooseTianFuE.Default), Arriving(m_oE));
        // A child of the player's own comes first, then a relative with inherited gifts, then a
        // plain relative.
        m_oNameL.Text = page.ChooseSonList is [var son, ..] ? son : m_oSelSonName.Length > 0 ? $"远亲，资质承自{m_oSelSonName}" : "一位远亲";
        Show(m_oBodyL, person => (int)person.BodyExp);
        Show(m_oXiuZhenL, person => (int)person.XiuZhenExp);
        Show(m_oBodyZZ_L, person => person.m_uB_ZhiZi);
        Show(m_oXiuZhenZZ_L, person => person.m_uX_ZhiZi);
        Show(m_oLD_L, person => person.m_oLS.ld_zz);
        Show(m_oLQ_L, person => person.m_oLS.lq_zz);
        Show(m_oMeiLiL, person => person.GetMeiLi());
        Show(m_oHP_L, person => Calculate.getBRD_ByPData(person, isAddEquit: true).max_hp);
        Show(m_oMP_L, person => Calculate.getBRD_ByPData(person, isAddEquit: true).max_mp);
        // The number of people isn't read from the person, so the two copies are told apart by
        // reference: plain counts as 0, and any other number turns green.
        Show(m_oRenkouL, person => person == then ? Settler.PeopleWith(m_oE) : 0);

        void Show(ValueLabel label, Func<M_PData, long> value)
        {
            label.Set(value(then));
            label.V.Colour = value(then) == value(plain) ? "" : Better;
        }
    }

    M_PData Arriving(CR_ChooseTianFuE talent)
    {
        // Without the copy each Flush would prepare the same person once more, and talents tried
        // earlier would pile up on him.
        var person = m_oLoadP.DeepClone();
        // With a Cap of 1 he takes off everything; with 3 he keeps gear whose JJ_Idx is 3 and
        // takes off what has 4.
        Luggage.Unload(person, page.Cap);
        Settler.Prepare(person, talent);
        return person;
    }

    void AskForHeirs()
    {
        // A child of the player's own keeps his own gifts, so the server isn't even asked.
        if (page.ChooseSonList.Count > 0) UIManage.GI().Refuse("去的是你的子嗣，他有自己的资质。");
        else RealmMessages.Heirs.Ask(rc =>
        {
            if (rc.list.Count == 0) UIManage.GI().Refuse("没有在上次游戏中查询到子嗣。上一回有人留在那边，这一回才有资质可继承。");
            else
            {
                Heirs = [.. rc.list.Select(heir => new CR_JC_Son_One(this, heir))];
                page.ShowHeirs();
            }
        });
    }

    internal void Inherit(PD_SD heir)
    {
        // Begins with a relative from Settler and not with m_oLoadP, so that the gifts of an heir
        // chosen before don't stay on him.
        var relative = Settler.Relative();
        Settler.Inherit(relative, heir);
        ChangeLoadP(relative, heir.n);
        page.Back();
    }
}

/// <summary>Somebody whose gifts can be inherited.</summary>
public sealed class CR_JC_Son_One : Widget
{
    internal CR_JC_Son_One(CreateRoleMa role, PD_SD sd)
    {
        // This relative serves only to show the gifts: they are put on him by the same rule that
        // Inherit uses, so the list matches what a tap will bring.
        var person = Settler.Relative();
        Settler.Inherit(person, sd);
        Window = role.Window;
        (m_oNameL.Text, m_oGiftsL.Text) = (sd.n, YiJieSonOne.GiftsOf(person));
        (m_oC.Parent, m_oC.cb) = (this, () => role.Inherit(sd));
    }

    public Label m_oNameL { get; } = new();
    public Label m_oGiftsL { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "继承" };
}
