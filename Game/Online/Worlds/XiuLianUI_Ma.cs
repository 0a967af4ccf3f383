namespace Varnok;

/// <summary>
/// Practice (修炼 XiuLian) above goes on by itself, and here one can watch it: five seconds are an hour, and each hour brings its
/// share. The server counts for itself; what it says next is what holds.
/// </summary>
public sealed class XiuLianUI_Ma : TopWinBase
{
    const float m_fAdd = 1 / 300f;
    const double OneHour = 1 / 120.0;
    const int HoursADay = 24, TicksADay = 120, TicksABar = 5;
    const string Cultivation = "心法", None = "无";

    public XiuLianUI_Ma()
    {
        Session.Current.Practice = this;
        Own(m_oTimeL, BackMap);
        BackMap.cb = Stroll;
        Portrait.Picture = Player.Face;
        FlushUI();
    }

    public Sprite Portrait { get; } = new();
    /// <summary>How much of the hour is over.</summary>
    public Bar m_oProSP { get; } = new();
    public Label m_oTimeL { get; } = new();
    /// <summary>What he has practised in all, and what the next hour adds.</summary>
    public ValueLabel m_oXL_ValueL { get; } = new("");
    public ValueLabel m_oWG_L { get; } = new("功法");
    /// <summary>The pill that helps him.</summary>
    public ValueLabel m_oYaoL { get; } = new("丹药");
    /// <summary>Leaves for the map (XiuLianBackMap).</summary>
    public BtnC BackMap { get; } = new() { Text = "四处逛逛" };

    public override BtnC MainButton => BackMap;

    public int m_uHour { get; private set; }

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;
    static string Method => Player.m_sLastXiuLian;

    static double GainOfHour => XiuLianManage.UseYao(Method, Player, OneHour, isUse: false);

    public static XiuLianUI_Ma? GI() => Alive(Session.Current.Practice);

    /// <summary>Sets it by the server's clock.</summary>
    public void SetTime(int start, int now)
    {
        int passed = now - start;
        m_oProSP.Value = passed % TicksABar / (float)TicksABar;
        m_uHour = (int)(passed % TicksADay / (float)TicksADay * HoursADay);
        FlushUI();
    }

    protected override void OnStep()
    {
        if (!Manage.IsAtPractice) Remove(); // something has led him away
        m_oProSP.Value += m_fAdd;
        if (m_oProSP.Value <= 1) return;
        m_oProSP.Value = 0;
        m_uHour = (m_uHour + 1) % HoursADay;
        AddXiuLian();
    }

    /// <summary>An hour's practice, as far as his realm lets him.</summary>
    public void AddXiuLian()
    {
        bool isBody = Method != Cultivation;
        double room = XiuLianJingJie.GI().getCanToJJ(Player.m_uJJ_Idx, isBody, isHaveMax: true)!.to - (isBody ? Player.BodyExp : Player.XiuZhenExp);
        XiuLianManage.GI().AddExp4Free(Method, Player, Math.Clamp(GainOfHour, 0, Math.Max(0, room)));
        FlushUI();
    }

    public void FlushUI()
    {
        bool isBody = Method != Cultivation;
        (m_oXL_ValueL.Text, m_oXL_ValueL.V.Text) = (isBody ? "炼体" : "修真", $"{(isBody ? Player.BodyExp : Player.XiuZhenExp):F2} ({GainOfHour:F2})");
        m_oWG_L.V.Text = Player.GetEquipWuGong4Bag(Method)?.lsName ?? None;
        m_oYaoL.V.Text = XiuLianManage.getUserDY_Name(Player, Method) is { } pill ? $"{pill.GetN(pill.Name)}{pill.getLV_S()} x{pill.num:N1}" : None;
        m_oTimeL.Text = $"当前时间：{m_uHour}点";
    }

    /// <summary>He looks around. Gear that is worn out is noticed on the way.</summary>
    void Stroll()
    {
        var log = ChatWindow.GI();
        log.addText(log.getDefaltCol(), "你选择四处逛逛，不过修炼仍然会自动进行。");
        foreach (var worn in Player.m_dicPDED.Values)
            if (worn.getGID(Player) is { IsForged: true, NaiJiu: 0 } piece)
                log.addText(Rgba.Yellow, $"你注意到，{piece.toED(piece.Name)?.name}的耐久为0，恐怕已无法正常使用。");
        Remove();
    }

    public override void Back() => Stroll();
}

public sealed partial class UIManage
{
    public XiuLianUI_Ma ShowXiuLianWin() => Stage.Add(new XiuLianUI_Ma());
}
