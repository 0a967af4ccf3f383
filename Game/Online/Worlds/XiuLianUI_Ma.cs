using System.Globalization;

namespace Varnok;

/// <summary>
/// Practice (修炼 XiuLian) above goes on by itself, and here one can watch it: five seconds are an hour, and each hour brings its
/// share. The server counts for itself; what it says next is what holds.
/// </summary>
public sealed class XiuLianUI_Ma : HourWin
{
    const string None = "无";

    /// <summary>So many hours of the shared world are one session of practice, ten minutes of ours.</summary>
    const int HoursOfSession = 120;

    public XiuLianUI_Ma()
    {
        Own(m_oTimeL, m_oGainL, BackMap);
        BackMap.cb = Stroll;
        Portrait.Picture = Player.Face;
        FlushUI();
    }

    public Sprite Portrait { get; } = new();
    public Label m_oTimeL { get; } = new();
    /// <summary>What practice has brought him while he was away.</summary>
    public Label m_oGainL { get; } = new() { IsShown = false };
    /// <summary>What he has practised in all, and what the next hour adds.</summary>
    public ValueLabel m_oXL_ValueL { get; } = new("");
    public ValueLabel m_oWG_L { get; } = new("功法");
    /// <summary>The pill that helps him.</summary>
    public ValueLabel m_oYaoL { get; } = new("丹药");
    /// <summary>Leaves for the map (XiuLianBackMap).</summary>
    public BtnC BackMap { get; } = new() { Text = "四处逛逛" };

    public override BtnC MainButton => BackMap;

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;
    static string Method => Player.m_sLastXiuLian;

    public static XiuLianUI_Ma? GI() => Session.Current.Stage.Find<XiuLianUI_Ma>();

    protected override void OnStep()
    {
        if (!Manage.IsAtPractice) Remove(); // something has led him away
        base.OnStep();
    }

    protected override void PassHour() => AddXiuLian();

    /// <summary>An hour's practice.</summary>
    public void AddXiuLian()
    {
        Session.Current.Diligence.PassHour();
        FlushUI();
    }

    public void TellGain(double gain, string? method) => (m_oGainL.IsShown, m_oGainL.Text) =
        (true, string.Create(CultureInfo.InvariantCulture, $"上回记账到现在，{Discipline.Of(method).Name}长了{gain:#,0}"));

    public override void FlushUI()
    {
        var discipline = Discipline.Of(Method);
        double room = XiuLianManage.Room(Method, Player);
        string next = room > 0 ? $"十分钟+{G_Fun.Told(Math.Min(Diligence.GainOfHour(Player) * HoursOfSession, room))}" : "满了";
        (m_oXL_ValueL.Text, m_oXL_ValueL.V.Text) = (discipline.Name, $"{(long)discipline.ExperienceOf(Player)} ({next})");
        m_oWG_L.V.Text = Player.GetEquipWuGong4Bag(Method)?.lsName ?? None;
        m_oYaoL.V.Text = XiuLianManage.getUserDY_Name(Player, Method) is { } pill
            ? $"{pill.GetN(pill.Name)}{pill.getLV_S()} x{G_Fun.Told(pill.num)}"
            : None;
        m_oTimeL.Text = $"当前时间：{m_uHour}点";
    }

    /// <summary>He looks around. Gear that is worn out is noticed on the way.</summary>
    void Stroll()
    {
        var log = ChatWindow.GI();
        log.Report(XiuLianManage.Room(Method, Player) > 0
            ? "你选择四处逛逛，不过修炼仍然会自动进行。"
            : $"你选择四处逛逛。{Discipline.Of(Method).Name}满了，坐着也不长。");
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
