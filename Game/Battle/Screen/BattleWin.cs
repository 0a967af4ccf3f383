using System.Collections.ObjectModel;

namespace Varnok;

/// <summary>
/// The screen on which a fight is seen: everybody in his place, and what flies between them. It shows what the fight
/// tells.
/// </summary>
public sealed partial class BattleWin : Window, IBattleWatcher
{
    /// <summary>More at once, and nobody would see anything.</summary>
    const int MostEffects = 6, MostVoices = 2;

    public BattleWin()
    {
        Panel = new PlayerControl(this);
        Own(m_oLog);
        m_oLog.cb = () =>
        {
            if (Panel.Panel != BattlePanel.Circle) Stage.Add(new BattleLogWin()); // a tap beside the circle would cost the hit
        };
    }

    public MB_InitAction? Fight { get; private set; }

    /// <summary>The player's side of the screen: techniques, targets, modes, the end.</summary>
    public PlayerControl Panel { get; }

    /// <summary>The ground of the log: a tap opens the whole.</summary>
    public BtnC m_oLog { get; } = new();

    /// <summary>Everybody, the far ones first.</summary>
    public IReadOnlyList<BattleRoleV> Fighters { get; private set; } = [];

    /// <summary>What is in the air.</summary>
    public ObservableCollection<BattleEffect> Effects { get; } = [];

    /// <summary>After each step, when everything has its new place.</summary>
    public event Action? Moved;

    /// <summary>The screen that is open; null when nobody fights.</summary>
    public static BattleWin? GI() => Session.Current.Stage.Find<BattleWin>();

    internal static BattleWin Open() => Session.Current.Stage.Add(new BattleWin());

    public override PlaceLook? Place => Looks.GI().Place("战斗");

    /// <summary>The landscape in which they fight.</summary>
    public string Scene => Fight?.getRecData().Scene ?? BattleStages.Usual;

    public override BtnC? MainButton => Panel.MainButton;

    /// <summary>A fight is kept together with its end.</summary>
    public override bool HoldsSaves => !IsDestroyed;

    public override void Back()
    {
        if (Panel.Panel == BattlePanel.End) Panel.m_oEnd.Click();
        else Panel.BackSel();
    }

    /// <summary>The end stays until it is read.</summary>
    public override void TapGround() => Panel.BackSel();

    /// <summary>The shield of a side with its strength: 聚灵阵法(320).</summary>
    public string Shield(bool isLeft) =>
        Fight?.getTeamBuff(isLeft) is { m_uZhenQi: > 0 } shield ? $"{shield.name}({shield.m_uZhenQi})" : "";

    public BattleRoleV Of(BattleRoleC fighter) => Fighters.First(view => view.m_oBRC == fighter);

    public void Began(MB_InitAction fight)
    {
        Fight = fight;
        Fighters = [.. fight.m_dic_go.Values.Select(fighter => new BattleRoleV(fighter)).OrderBy(view => view.Slot)];
        foreach (var view in Fighters) Own(view);
        Panel.init(fight);
    }

    public void Ready(BattleRoleC fighter)
    {
        Of(fighter).IsReady = true;
        Panel.ShowPlayerAction();
    }

    public void Strikes(BattleHit hit)
    {
        var (from, to) = (Of(hit.Attacker), Of(hit.Defender));
        from.IsReady = false;
        from.Strike();
        bool isGift = hit.Action.isTargetSameTeam || hit.Action.isTargetSelf;
        Add(hit.Action.isMoFaAction || isGift ? new MoFaShow(from, to, hit.Action, hit.Flight) : new SwordMoveAni(from, to, hit.Action));
        foreach (var one in hit.Protectors) Add(new ProtectShield(Of(one.m_oDef), to, hit));
        if (hit.Absorbed > 0) Add(new ZhenQiDun(to, hit));
    }

    public void Lands(BattleHit hit)
    {
        var (from, to) = (Of(hit.Attacker), Of(hit.Defender));
        bool isBlow = !hit.Action.isMoFaAction && hit.Body < 0;
        if (isBlow) Add(new SwordAtkAni(from, to, hit.Action));
        foreach (var shield in Effects.OfType<ZhenQiDun>().Where(shield => shield.Hit == hit)) shield.Bao();
        foreach (var one in hit.Protectors)
        {
            Of(one.m_oDef).GetHit();
            Numbers(Of(one.m_oDef)).SetD(-one.m_uBody, -one.m_uMofa, 0, from);
        }
        from.StrikeLanded();
        if (hit.Body < 0 || hit.Mofa < 0 || to.m_oBRC.HasFallen) to.GetHit();
        if (hit.Body != 0 || hit.Mofa != 0 || hit.AddMP != 0)
            Numbers(to).SetD(hit.Body, hit.Mofa, hit.AddMP, from, hit.IsCritical);
        if (hit.DrainedHP != 0 || hit.DrainedMP != 0) Numbers(from).SetD(hit.DrainedHP, 0, hit.DrainedMP, from);
        Manage.GI().playerMusic(isBlow ? "剑击" : "法术");
    }

    /// <summary>Two at once are a talk, more are a noise: the others are read in the log.</summary>
    public void Says(BattleRoleC fighter, string words)
    {
        if (Fighters.Count(view => view.Speech.Length > 0) < MostVoices) Of(fighter).Speech = words;
    }

    public void Regains(BattleRoleC fighter, int hp, int mp) => Of(fighter).Regain(hp, mp);

    public void Over(MB_InitAction fight)
    {
        foreach (var view in Fighters)
            if (view.m_oBRC.HasFallen) view.GetHit(); // the end of a hurried fight is all that one sees of it
            else if (view.IsLeft == fight.getRecData().isLeftWin) view.Win();
        Panel.onBattleEnd();
    }

    protected override void OnLate()
    {
        foreach (var view in Fighters) view.Step();
        for (int i = Effects.Count - 1; i >= 0; i--)
        {
            Effects[i].Step();
            if (Effects[i].Seconds >= Effects[i].Lasts) Effects.RemoveAt(i);
        }
        Panel.Step();
        Moved?.Invoke();
    }

    /// <summary>The numbers that fly over somebody, or new ones.</summary>
    BattleAtkLabel Numbers(BattleRoleV fighter)
    {
        if (Effects.OfType<BattleAtkLabel>().FirstOrDefault(label => label.On == fighter) is { } flying) return flying;
        var label = new BattleAtkLabel(fighter);
        Effects.Add(label);
        return label;
    }

    void Add(BattleEffect effect)
    {
        if (Effects.Count(other => other is not BattleAtkLabel) < MostEffects) Effects.Add(effect);
    }
}
