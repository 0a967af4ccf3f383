namespace Varnok;

/// <summary>
/// Attribute points (加点 JiaDian), which only the world above grants. They are tried out on a copy of the person, so that
/// every number shows what they would do, and count once they are confirmed.
/// </summary>
public sealed partial class BattleStateMenu
{
    const string NoneLeft = "需参悟功法后才可以提升";

    /// <summary>Points tried out and not yet confirmed, by attribute.</summary>
    readonly OrderedDictionary<string, int> dicJiaDian = [];

    /// <summary>The real person while a copy is shown.</summary>
    M_PData? m_oPD_O;

    /// <summary>The person as he is: whatever is done on the sheet is done to him.</summary>
    internal M_PData Himself => m_oPD_O ?? m_oPD;

    public ValueLabel m_oLianTi { get; } = new("炼体经验");
    public ValueLabel m_oXiuZhen { get; } = new("修真经验");
    public ValueLabel m_oMaxJD { get; } = new("可加上限") { IsShown = KV.isAbove };
    public ValueLabel m_oUseJD { get; } = new("可用点数") { IsShown = KV.isAbove };
    /// <summary>What the granted points are worth (评级), as a realm.</summary>
    public ValueLabel m_oPJ { get; } = new("评级");

    /// <summary>What points can be spent on.</summary>
    public static readonly IReadOnlyList<string> Attributes = ["敏捷", "体质", "力量", "灵力", "神识", "耐力"];

    static string UseOf(string attribute) => attribute switch
    {
        "敏捷" => "出手的快慢。",
        "体质" => "气血的厚薄。",
        "力量" => "物伤，也添气血。",
        "灵力" => "真气、魔伤，还有神识攻击。",
        "神识" => "魔防，还有神识的攻与防。",
        _ => "物防，也添一点气血，还有神识防御。",
    };

    /// <summary>Where the attributes come from in a world that grants no points. In the story no thunder strikes the player.</summary>
    public Label Origin { get; } = new()
    {
        Text = (Manage.IsStory ? "这六样，接过雷劫的人才有。这一带不打那种雷，不用操心。" : "这六样不用操心：渡过一道雷劫，样样都长。") + "点一下，看它管什么。",
        IsShown = !KV.isAbove,
    };

    /// <summary>The six attributes. A tap spends points on one, or tells what it is good for.</summary>
    public IReadOnlyList<ValueLabel> Points { get; } = [.. Attributes.Select(name => new ValueLabel(name) { Name = name })];

    /// <summary>Confirms the points that were tried out, and takes them back.</summary>
    public BtnC ConfirmPoints { get; } = new() { Text = "确认加点", IsShown = false };
    public BtnC ForgetPoints { get; } = new() { Text = "恢复加点", IsShown = false };

    int getCanAdd() => m_oPD.JD_getFree();

    void SetUpPoints()
    {
        foreach (var row in Points) (row.Window, row.Tapped) = (this, () => JiaDian(row.Name));
        Own(ConfirmPoints, ForgetPoints);
        (ConfirmPoints.cb, ForgetPoints.cb) = (JD_OK, IsDebate ? HuiFuJiaDian4LunDao : HuiFuJiaDian);
    }

    void JiaDian(string attribute)
    {
        if (KV.isAbove && getCanAdd() > 0)
        {
            UIManage.GI().AskForNumber($"你现在可以加{getCanAdd()}点，请选择加点的数量\n{attribute}管{UseOf(attribute)}", getCanAdd(), count => JiaDian2(attribute, count));
            return;
        }
        if (m_oPD_O == null) UIManage.GI().ShowExplain(Points.First(row => row.Name == attribute), attribute, UseOf(attribute), "属性");
        if (KV.isAbove) UIManage.GI().Refuse(m_oPD.JD_WhyFull(ManageSave.GI().getPD_SD(m_oPD.getName())?.They ?? "你") ?? NoneLeft);
    }

    /// <summary>Tries out some points.</summary>
    void JiaDian2(string attribute, int count)
    {
        if (getCanAdd() < count) return;
        m_oPD_O ??= m_oPD;
        dicJiaDian[attribute] = dicJiaDian.GetValueOrDefault(attribute) + count;
        Flush();
    }

    /// <summary>What the points that are tried out would make of somebody.</summary>
    M_PData With(M_PData person)
    {
        var copy = person.DeepClone();
        foreach (var (attribute, count) in dicJiaDian) copy.JD_add(attribute, count);
        return copy;
    }

    void JD_OK() => UIManage.GI().ShowConfirmWin("你确定要这样加点么？", () =>
    {
        OrderedDictionary<string, int> spent = new(dicJiaDian);
        SheetMessages.SpendPoints.Ask(new() { tag = m_oPD.getName(), dicAdd = spent, state_type = m_sStateType }, _ => SaveDic(spent));
    });

    /// <summary>They count, whatever he has tried out or taken back while he waited.</summary>
    void SaveDic(OrderedDictionary<string, int> spent)
    {
        UIManage.GI().ShowCenterText("加点成功");
        foreach (var (attribute, count) in spent) Himself.JD_add(attribute, count);
        HuiFuJiaDian();
        BagL_Click.ShowChange(); // pages below show how strong he is
    }

    /// <summary>Shows the person as he is.</summary>
    void HuiFuJiaDian()
    {
        (m_oPD, m_oPD_O) = (Himself, null);
        dicJiaDian.Clear();
        Flush();
    }

    /// <summary>A copy for debates gets all its points back, also those that were confirmed.</summary>
    void HuiFuJiaDian4LunDao() => UIManage.GI().ShowConfirmWin("你确定要恢复加点么？", () => SheetMessages.FreeCopy.Ask(new() { n = m_oPD.getName() }, _ =>
    {
        Himself.m_oJD.m_oDicJD.Clear();
        HuiFuJiaDian();
    }));

    /// <summary>
    /// The first granted point already stands for 金丹; whoever has none is rated by what he has reached.
    /// </summary>
    JingJieOneData? RatedRealm() => m_oPD.JD_getPJ_Num() is > 0 and var granted
        ? XiuLianJingJie.GI().getCanToJJ(granted / 3 + 1)
        : XiuLianJingJie.GI().CultivationRealm(m_oPD);

    void FlushPoints()
    {
        m_oLianTi.Set((long)m_oPD.BodyExp);
        m_oXiuZhen.Set((long)m_oPD.XiuZhenExp);
        m_oMaxJD.Set(Math.Max(0, m_oPD.JD_getMax() - m_oPD.JD_getAdd()));
        m_oUseJD.Set(getCanAdd());
        m_oPJ.V.Text = RatedRealm()?.name[..2] + "期";
        foreach (var row in Points) (row.V.Text, row.V.Colour) = ($"{m_oPD.JD_getPD(row.Name)}", dicJiaDian.ContainsKey(row.Name) ? "00FF00" : "");
        ConfirmPoints.IsShown = m_oPD_O != null;
        ForgetPoints.IsShown = m_oPD_O != null || IsDebate && m_oPD.JD_getAdd() > 0;
    }
}
