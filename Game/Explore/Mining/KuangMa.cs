using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The mine: ore looks out of sixteen holes, one piece after the other, and who is quick takes it home.
/// </summary>
public sealed partial class KuangMa : TopWinBase
{
    const int Holes = 16;
    const float FirstPiece = 1, NextPiece = 0.7f;
    const string Gem = "宝石", Coming = "coming", Skill = "挖矿", NothingYet = "8C8674";

    static readonly KuangE[] shown = [KuangE.石头, KuangE.铜矿, KuangE.白晶石, KuangE.花岗石, KuangE.冰晶石, KuangE.方解石, KuangE.紫水晶];

    readonly List<KuangE> listE = [];
    readonly OrderedDictionary<string, int> m_dicNumL = [];

    public KuangMa()
    {
        foreach (string ore in shown.Select(kind => kind.ToString()).Append(Gem)) m_dicL.Add(ore, new() { Name = ore });
        foreach (var rare in (KuangE[])[KuangE.方解石, KuangE.紫水晶]) UIManage.ExplainsWord(m_dicL[$"{rare}"], $"{rare}来源");
        UIManage.ExplainsWord(m_dicL[nameof(KuangE.石头)], nameof(KuangE.石头)); // he won't find them in his bag
        (m_oClickStart.cb, m_oAutoC.cb, CloseButton.cb) = (ClickStart, Auto, Back);
        Own([m_oClickStart, m_oAutoC, CloseButton, .. m_dicL.Values]);
        FlushXDL();
        FlushKuangNum();
    }

    /// <summary>Action points, and how good a miner the player is.</summary>
    public Label m_oRightTopL { get; } = new();
    public Label m_oRightDownL { get; } = new();
    /// <summary>How many pieces are still to come.</summary>
    public Label m_oNumL { get; } = new();
    /// <summary>What was brought up, by ore; all gems are counted together.</summary>
    public OrderedDictionary<string, Label> m_dicL { get; } = [];

    public BtnC m_oClickStart { get; } = new() { Text = "开始开采" };
    /// <summary>A whole round at once; only in the world above.</summary>
    public BtnC m_oAutoC { get; } = new() { Text = "一键开采", IsShown = Manage.IsOnline };
    public BtnC CloseButton { get; } = new() { Name = "关闭" };

    /// <summary>The pieces that are in sight.</summary>
    public ObservableCollection<KuangOne> koList { get; } = [];

    /// <summary>A round runs.</summary>
    [ObservableProperty]
    public partial bool IsRunning { get; private set; }

    public override BtnC MainButton => m_oClickStart;

    /// <summary>The mine that is open.</summary>
    public static KuangMa? GI() => Session.Current.Stage.Find<KuangMa>();

    public void FlushXDL()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        m_oRightTopL.Text = $"行动力:{player.getXingDongLi()}";
        m_oRightDownL.Text = $"挖矿等级:{player.getZM_SK_LV(Skill)}";
        m_oClickStart.IsOutOfReach = m_oAutoC.IsOutOfReach = player.getXingDongLi() < 1;
    }

    public void FlushKuangNum()
    {
        foreach (var (ore, label) in m_dicL)
        {
            int count = ore == Gem
                ? m_dicNumL.Where(entry => IsGem(entry.Key)).Sum(entry => entry.Value)
                : m_dicNumL.GetValueOrDefault(ore);
            (label.Text, label.Colour) = ($"{ore}x {count}", count == 0 ? NothingYet : "");
        }
    }

    public static bool IsGem(string ore) => ManageExplains.GI().getExplainByName(ore)?.type == Gem;

    /// <summary>A piece was caught.</summary>
    public void AddOne(string ore)
    {
        m_dicNumL[ore] = m_dicNumL.GetValueOrDefault(ore) + 1;
        FlushKuangNum();
    }

    /// <summary>A piece is gone. With the last one the round is over.</summary>
    public void RemoveKuang(KuangOne piece)
    {
        koList.Remove(piece);
        if (IsRunning && listE.Count + koList.Count == 0) end();
    }

    public override void Back()
    {
        if (IsRunning) UIManage.GI().ShowConfirmWin("这一轮还没采完。现在走，采到的都留在洞口。走么？", Remove);
        else Remove();
    }

    /// <summary>Leaving in the middle of a round leaves everything where it lies.</summary>
    public override void Remove()
    {
        if (IsDestroyed) return;
        foreach (var piece in koList) piece.Destroy();
        base.Remove();
        XiuLianManage.GI().CheckXDL(false);
    }

    void ClickStart()
    {
        if (!IsRunning) MiningMessages.Start.Ask(Begin);
    }

    void Begin(WS_WK_StartRC round)
    {
        List<KuangE> pieces = [.. round.dic.SelectMany(entry => Enumerable.Repeat(Enum.Parse<KuangE>(entry.Key), Math.Max(0, entry.Value)))];
        listE.Clear();
        listE.AddRange(G_Fun.getListRandom(pieces, pieces.Count) ?? []);
        m_dicNumL.Clear();
        IsRunning = true;
        m_oClickStart.IsShown = m_oAutoC.IsShown = false;
        FlushXDL();
        FlushNumL();
        FlushKuangNum();
        Repeat(FirstPiece, NextPiece, CreateOne, Coming);
    }

    void Auto()
    {
        if (Session.Current.KnowsQuickMining || m_oAutoC.IsOutOfReach) Dig();
        else UIManage.GI().ShowConfirmWin("一键开采不用动手，花1点行动力，矿石只得平时的一半。你确定要一键开采么？", () =>
        {
            Session.Current.KnowsQuickMining = true;
            Dig();
        });

        void Dig() => MiningMessages.Auto.Ask(ShowHalf);
    }

    void ShowHalf(WS_WK_AutoRC brought)
    {
        m_dicNumL.Clear();
        foreach (var (ore, count) in brought.dic) m_dicNumL[ore] = count;
        FlushXDL();
        FlushKuangNum();
    }

    void FlushNumL() => m_oNumL.Text = $"剩余个数：{listE.Count}";

    /// <summary>The mountain waits for whoever is asked or told something meanwhile.</summary>
    void CreateOne()
    {
        if (!IsInFront) return;
        if (G_Fun.getListRangeNum(0, Holes - 1, 1, [.. koList.Select(piece => piece.Slot)]) is not [int hole]) return;
        koList.Add(Stage.Add(new KuangOne(this, listE[0], hole)));
        listE.RemoveAt(0);
        if (listE.Count == 0) Cancel(Coming);
        FlushNumL();
    }

    /// <summary>Something begins that can't wait: what he has caught so far is his.</summary>
    public void BreakOff()
    {
        if (IsRunning) BringUp(() => { });
        Remove();
    }

    void BringUp(Action then) => MiningMessages.Over.Ask(new() { dic = new(m_dicNumL) }, _ => then());

    void end() => BringUp(() =>
    {
        IsRunning = false;
        (m_oClickStart.IsShown, m_oAutoC.IsShown) = (true, Manage.IsOnline);
        if (m_dicNumL.Values.Sum() == 0) UIManage.GI().ShowCenterText("这一轮一块也没采到。");
        Session.Current.ShowAndSave();
    });
}
