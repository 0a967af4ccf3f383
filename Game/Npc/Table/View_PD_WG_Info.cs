namespace Varnok;

/// <summary>
/// What an art does for whoever fights with it, what each level adds, and how far the next one is. Whoever has an art to show
/// posts <see cref="NC_Msg.Show_PersonWGInfoWin"/> with it.
/// </summary>
public sealed class View_PD_WG_Info : TopWinBase
{
    public View_PD_WG_Info(BR_BaseAction wg)
    {
        Own(m_oTitle, m_oExplain, BackButton);
        BackButton.cb = Remove;
        m_oTitle.Text = $"{wg.m_sName} {wg.uLV}级";
        m_oExplain.Text = ManageExplains.GI().getExplainByName(wg.m_sName)?.explain ?? "";
        List<WG_InfoGrid> grids = [showWG4One(wg, "威力", isHaveTarget: true)];
        if (wg.getBR4PerLV() is { } perLevel) grids.Add(showWG4One(perLevel, "每升一级", isHaveTarget: false));
        else if (!IsAtPeak(wg) && showWG4One(OneLevelUp(wg), "下一级", isHaveTarget: false) is { Values.Count: > 0 } next) grids.Add(next);
        if (wg.getBR4BattlePerLV() is { } inBattle) grids.Add(showWG4One(inBattle, "战时每级", isHaveTarget: false));
        Grids = grids;
    }

    public Label m_oTitle { get; } = new();
    public Label m_oExplain { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };

    /// <summary>The art itself, what a level adds, and what a level adds in battle.</summary>
    public IReadOnlyList<WG_InfoGrid> Grids { get; }

    /// <summary>From now on the bus may open it.</summary>
    internal static void Register() => NC.DC().AddO(new(NC_Msg.Show_PersonWGInfoWin, message =>
    {
        if (message.data is BR_BaseAction art)
            Session.Current.Stage.Add(new View_PD_WG_Info(art) { m_oFromGo = message.sender as Window });
    }, Session.Current));

    static WG_InfoGrid showWG4One(BR_BaseAction wg, string title, bool isHaveTarget)
    {
        List<ValueLabel> values = wg.getAddValueS(isHaveTarget).ConvertAll(line => Value(line.key, line.value, line.keyColor));
        if (isHaveTarget) values.Add(Value("升级经验", NeededFor(wg), Rgba.Green));
        return new(title, wg.m_oData is { } owner ? Calculate.getBattleFT4WG(owner, wg) : 0, values);
    }

    static bool IsAtPeak(BR_BaseAction wg) => XiuLianWuGong.GI().getDByLV(wg.uLV + 1) == null;

    /// <summary>What it will do then, where no row of its own says what a level adds.</summary>
    static BR_BaseAction OneLevelUp(BR_BaseAction wg)
    {
        var next = wg.clone();
        next.uLV++;
        return next;
    }

    static string NeededFor(BR_BaseAction wg) => IsAtPeak(wg) ? "已满级"
        : $"{(XiuLianWuGong.GI().getDByLV(wg.uLV)?.needExp ?? 0) - (ManagePerson.GI().getPDByName(wg.m_oData?.name ?? "", isCheckSon: true)?.getWGData(wg.m_sName)?.exp ?? 0)}";

    static ValueLabel Value(string caption, string value, Rgba colour)
    {
        var row = new ValueLabel(caption) { Colour = colour.Hex };
        row.V.Text = value;
        return row;
    }
}

/// <summary>Some values of an art under a title, with what they are worth in a fight.</summary>
public sealed record WG_InfoGrid(string Title, int Power, IReadOnlyList<ValueLabel> Values);
