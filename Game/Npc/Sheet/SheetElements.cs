/*
 * Shows how far one person has come with each element, and lets experience be turned into element
 * experience or spent on raising an element. Show takes the person, fills the labels and rebuilds
 * the rows; the buttons later act on that same person. Turning checks the typed amount, asks for
 * confirmation, sends the request and writes the reply back in Turned. Raising sends its request
 * twice, first for the price and then, once confirmed, for the deed.
 */
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The page 五行: how far the person has come with each element. The world above also lets experience become theirs.
/// </summary>
public sealed partial class SheetElements : Widget
{
    /// <summary>
    /// Null until Show has run, so Show must come before a tap on any button here.
    /// </summary>
    M_PData person = null!;

    public SheetElements()
    {
        foreach (var widget in new Widget[] { m_oWH_BodyIn, m_oWH_XiuZhenIn, m_oWH_BodyC, m_oWH_XiuZhenC })
            widget.Parent = this;
        m_oWH_BodyC.cb = () => Turn(m_oWH_BodyIn, Discipline.Body);
        m_oWH_XiuZhenC.cb = () => Turn(m_oWH_XiuZhenIn, Discipline.Cultivation);
    }

    /// <summary>Experience that is not given to an element yet.</summary>
    public ValueLabel m_oWX_Exp { get; } = new("五行经验");

    /// <summary>What the person has of the other two, which can become theirs.</summary>
    public ValueLabel m_oWH_LianTi { get; } = new("炼体经验");
    public ValueLabel m_oWH_XiuZhen { get; } = new("修真经验");

    /// <summary>
    /// Nine digits at most keep the number within an int: 999999999 is below 2147483647.
    /// </summary>
    public Input m_oWH_BodyIn { get; } = new() { Hint = "炼体经验", Validation = InputValidation.Integer, MaxLength = 9 };
    public Input m_oWH_XiuZhenIn { get; } = new() { Hint = "修真经验", Validation = InputValidation.Integer, MaxLength = 9 };
    public BtnC m_oWH_BodyC { get; } = new() { Text = "转化" };
    public BtnC m_oWH_XiuZhenC { get; } = new() { Text = "转化" };

    /// <summary>Experience can be turned here.</summary>
    [ObservableProperty]
    public partial bool CanTurn { get; private set; }

    [ObservableProperty]
    public partial IReadOnlyList<WH_One> Rows { get; private set; } = [];

    /// <summary>
    /// The sheet passes the real person, not the copy with tried-out points, so what replies write
    /// here isn't lost when that copy is dropped.
    /// </summary>
    internal void Show(M_PData shown)
    {
        (person, CanTurn) = (shown, KV.isAbove);
        m_oWX_Exp.Set((long)person.m_oWH_D.m_oExp);
        m_oWH_LianTi.Set((long)person.BodyExp);
        m_oWH_XiuZhen.Set((long)person.XiuZhenExp);
        var elements = WuXingData.GI();
        var isPlayer = person == ManagePerson.GI().m_oPlayerPD;
        // The player has a value of his own for each element; anybody else has one value for all
        // rows.
        Rows = [.. elements.getWH_List().Select(name => new WH_One(name, elements.getWH_FixC(person.m_oWH_D.m_oDic, name),
            isPlayer ? person.GetWH_ZZ(name) : person.m_uX_ZhiZi, this))];
        foreach (var row in Rows)
            (row.Raise.IsShown, row.Raise.IsOutOfReach) = (CanTurn && row.Needed > 0, person.m_oWH_D.m_oExp < row.Price);
        // Asking about a single point tells whether anything can be turned at all. With a realm
        // that starts at 100, experience of 101 spares 101 - 100 - 1 = 0, so the button is out of
        // reach; 102 spares 1.
        foreach (var (turn, discipline) in new[] { (m_oWH_BodyC, Discipline.Body), (m_oWH_XiuZhenC, Discipline.Cultivation) })
            turn.IsOutOfReach = WhyNot(1, discipline) != null;
    }

    /// <summary>Nobody gives away what his world hasn't paid him yet.</summary>
    string? WhyNot(int number, Discipline discipline) => XiuLianManage.GI().AsPaid(person, () =>
        WS_WH_ZhuanHuaC.WhyNot(number, discipline.ExperienceOf(person), discipline, person.m_uJJ_Idx));

    void Turn(Input amount, Discipline discipline)
    {
        // Empty text fails to parse and is refused here, as zero is.
        if (!int.TryParse(amount.Text, out var number) || number <= 0)
        {
            UIManage.GI().Refuse("请输入转化经验");
            return;
        }
        if (WhyNot(number, discipline) is { } refusal)
        {
            UIManage.GI().Refuse(refusal);
            return;
        }
        UIManage.GI().AskBeforeLoss($"你确定用{number}{discipline.Experience}转化为五行经验么？该操作不可返回。", () =>
            SheetMessages.TurnExperience.Ask(new() { isB = discipline.IsBody, num = number, pd_n = person.getName() }, Turned));
    }

    void Turned(WS_WH_ZhuanHuaRC reply)
    {
        UIManage.GI().ShowCenterText("转化成功");
        // A record in the reply replaces all three values of the person shown. Without one, the
        // reply's number is the player's new total, so it is assigned and not added.
        if (reply.pd_sd is { } kept)
            (person.BodyExp, person.XiuZhenExp, person.m_oWH_D) = (kept.m_body, kept.m_uXiuZhen, kept.m_oWH_D);
        else ManagePerson.GI().m_oPlayerPD.m_oWH_D.m_oExp = reply.exp;
        BagL_Click.ShowChange();
    }

    /// <summary>Asks for the price first.</summary>
    internal void RaiseElement(string element, bool isPre = true) =>
        SheetMessages.RaiseElement.Ask(new() { n = element, pd_n = person.getName(), isPre = isPre }, reply =>
        {
            if (reply.isPre)
            {
                string price = $"升级属性将花费{reply.full_need_exp}五行经验，或{reply.ls_num}个{reply.ls_name}和{reply.need_exp}五行经验。";
                // The stones are counted in the player's bag, even when somebody else is raised.
                // Say the price is 500, or 3 stones and 200: with 3 stones 200 experience is
                // enough, with 2 it takes 500.
                bool hasStone = ManagePerson.GI().m_oPlayerPD.getGoodNum(reply.ls_name) >= reply.ls_num;
                if (person.m_oWH_D.m_oExp >= (hasStone ? reply.need_exp : reply.full_need_exp))
                    UIManage.GI().ShowConfirmWin($"{price}优先使用灵石，你确定要升级么？", () => RaiseElement(element, isPre: false));
                else
                    UIManage.GI().ShowConfirmWin($"{price}\n现在只有{person.m_oWH_D.m_oExp}五行经验。炼体和修真的经验，都能转过来。", null, OnlyOk: true);
                return;
            }
            // A reply without a record leaves the old one in place.
            if (reply.m_oWH != null) person.m_oWH_D = reply.m_oWH;
            BagL_Click.ShowChange();
            UIManage.GI().ShowCenterText("升级成功");
        });
}
