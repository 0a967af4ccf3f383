using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The journeys above: three worlds with their regions, or the realms of the elements, great realm by great realm.
/// </summary>
public sealed partial class FS_LiLianMa : TopWinBase
{
    const string LastGroup = "_FS_LiLianMa_P", LastType = "FS_LiLianMa_LastType", First = "人界", OfElements = "_五行";
    public const string In = "进入", Details = "详情";

    readonly bool m_bIsWH;
    readonly List<int>? passed;
    int sdNum;
    string lucky;
    /// <summary>The world to which the way back leads.</summary>
    string nowJieS;

    public FS_LiLianMa(WS_FreeFB_FB_InfoRC told, bool isWH)
    {
        (m_bIsWH, sdNum, passed, lucky) = (isWH, told.sdNum, told.passed, told.lucky);
        Own(m_oBack, m_oTitleL, m_oRightTopL, m_oTypeC);
        m_oRightTopL.IsShown = !isWH; // nobody sweeps the realms of the elements
        (m_oBack.cb, m_oTypeC.cb) = (Back, ChangeType);
        Groups = [.. (isWH ? Realms : ["人界", "仙界", "魔界"]).Select(group => new BtnC { Name = group, Text = group, Window = this, cb = () => SelP(group) })];
        string last = ManageSetting.GI().GetString(Key), type = ManageSetting.GI().GetString(LastType);
        if (type.Length > 0) this.type = type;
        nowP = nowJieS = isWH ? OwnRealm : First;
        if (last.Length > 0 && Realms.Contains(last) == isWH) nowP = last;
        if (Groups.Any(group => group.Name == nowP)) nowJieS = nowP;
        Flush();
    }

    public static FS_LiLianMa? GI() => Session.Current.Stage.Find<FS_LiLianMa>();

    string Key => Manage.GI().m_sID + LastGroup + (m_bIsWH ? OfElements : "");

    /// <summary>The player's own great realm, or the last one that has dungeons.</summary>
    static string OwnRealm => XiuLianJingJie.GI().CultivationRealm(ManagePerson.GI().m_oPlayerPD).name[..2] is var own && Realms.Contains(own) ? own : Realms[^1];

    /// <summary>The great realms by the first two signs of their names; only those that have dungeons.</summary>
    static List<string> Realms =>
        [.. ManageExplains.GI().list_jj.Select(realm => XiuLianJingJie.GI().getJJ4Idx(realm).name[..2]).Where(name => FuBenD_Ma.GI().getP_ListD(name) != null)];

    public BtnC m_oBack { get; } = new() { Text = "返回" };
    public Label m_oTitleL { get; } = new();
    /// <summary>Sweeps that are left, or the player's action points.</summary>
    public Label m_oRightTopL { get; } = new();
    /// <summary>Changes between entering and looking.</summary>
    public BtnC m_oTypeC { get; } = new();

    public IReadOnlyList<BtnC> Groups { get; }

    /// <summary>The group that is shown: a world, one of its regions, or a realm.</summary>
    [ObservableProperty]
    public partial string nowP { get; private set; } = First;

    /// <summary>What the rows do: 进入 or 详情.</summary>
    public string type { get; private set; } = In;

    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(Help))]
    public partial IReadOnlyList<FS_LiLianOne> listP { get; private set; } = [];

    /// <summary>What the buttons of the rows do.</summary>
    public string Help => "进入：自己走一趟。扫荡：走到过底的地方，不走路也领赏，一天头三回不花行动力，和卧室里的合着算。"
        + (listP.Any(row => row.m_oZB_C.IsShown) ? "周边：城外头还有几处。" : "");

    void Flush()
    {
        ManageSetting.GI().SetString(Key, nowP);
        m_oTitleL.Text = m_bIsWH ? nowP + "期" : nowP;
        listP = [.. (FuBenD_Ma.GI().getP_ListD(nowP) ?? []).OrderBy(dungeon => dungeon.jingjie).Select(dungeon => new FS_LiLianOne(this, dungeon, m_bIsWH))];
        FlushXDL();
        flushType();
    }

    public override void HearOfMidnight()
    {
        (sdNum, lucky) = (DoneToday.FreeSweeps, ""); // whose day it is now he reads when he comes back
        Flush();
    }

    /// <summary>His strength has changed, and may suffice now.</summary>
    public void FlushXDL()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        m_oRightTopL.Text = sdNum >= 1 ? $"扫荡次数:{sdNum}" : $"行动力:{player.getXingDongLi()}";
        foreach (var row in listP)
            (row.m_oC.IsOutOfReach, row.m_oSD_C.IsOutOfReach) = (row.D.IsTooMuchFor(player), sdNum < 1 && player.getXingDongLi() < 1);
    }

    void flushType()
    {
        m_oTypeC.Text = type == In ? Details : In;
        foreach (var row in listP) (row.m_oC.IsShown, row.m_oXQ_C.IsShown) = (type == In, type != In);
        ManageSetting.GI().SetString(LastType, type);
    }

    void ChangeType()
    {
        type = type == In ? Details : In;
        flushType();
        UIManage.GI().ShowCenterText(type == In ? "点哪一处，就去哪一处。" : "点哪一处，先看哪一处。");
    }

    void SelP(string group)
    {
        nowP = nowJieS = group;
        Flush();
    }

    /// <summary>From a region to its world, then out.</summary>
    public override void Back()
    {
        if (nowP == nowJieS) Remove();
        else SelP(nowJieS);
    }

    internal void Open(FuBenOne_D region)
    {
        nowP = region.name;
        Flush();
    }

    /// <summary>Whoever is far too weak for it is asked first, unless he is too tired to go at all.</summary>
    internal void Enter(FuBenOne_D dungeon)
    {
        const double tooWeak = 1.5;
        var player = ManagePerson.GI().m_oPlayerPD;
        if (!dungeon.IsTooMuchFor(player) && dungeon.jingjie > FuBenOne_D.Measure(player) * tooWeak && !dungeon.IsWithinReach(player))
        {
            string has = string.Join('、', dungeon.LacksOf(player).Select(one => $"{one.Of.Name}才{dungeon.jingjie - one.Much}"));
            UIManage.GI().ShowConfirmWin($"去{dungeon.name}，修真、炼体{dungeon.jingjie}为宜，你{has}。还进去么？", Go);
        }
        else Go();

        void Go() => LiLianMa.EnterFuBen(dungeon, () => UIManage.GI().ShowFS_LiLianWin(m_bIsWH));
    }

    /// <summary>How many times what it usually pays a dungeon pays today.</summary>
    internal int FortuneOf(FuBenOne_D dungeon) => dungeon.id == lucky ? DungeonMessages.LuckyDay : 1;

    internal bool CanSweep(FuBenOne_D dungeon) => passed?.Contains(dungeon.CPart) != false;

    internal void Sweep(FuBenOne_D dungeon) => LiLianMa.Sweep(dungeon, () =>
    {
        sdNum--;
        FlushXDL();
    });
}

/// <summary>A dungeon, or a region that has more of them.</summary>
public sealed class FS_LiLianOne : LiLianOne
{
    internal FS_LiLianOne(FS_LiLianMa page, FuBenOne_D dungeon, bool isWH) : base(page, dungeon, page.FortuneOf(dungeon))
    {
        m_oXQ_C.Parent = m_oSD_C.Parent = m_oZB_C.Parent = this;
        if (isWH) m_oNameL.Text = $"[{WuXingData.GI().getWH_Color(dungeon.name[..1])}]{dungeon.name}[-]";
        (m_oC.Text, m_oC.cb, m_oC.IsEnabled) = (FS_LiLianMa.In, () => page.Enter(dungeon), dungeon.loop || m_oDoneL.Text.Length == 0);
        (m_oXQ_C.cb, m_oSD_C.cb, m_oZB_C.cb) = (() => Explain(dungeon), () => page.Sweep(dungeon), () => page.Open(dungeon));
        m_oSD_C.IsEnabled = page.CanSweep(dungeon);
        (m_oSD_C.IsShown, m_oZB_C.IsShown) = (!isWH && dungeon.IsSwept, dungeon.isCity && FuBenD_Ma.GI().getP_ListD(dungeon.name) != null);
    }

    public BtnC m_oXQ_C { get; } = new() { Text = FS_LiLianMa.Details };
    /// <summary>Its rewards without the way.</summary>
    public BtnC m_oSD_C { get; } = new() { Text = "扫荡" };
    /// <summary>The region's own dungeons.</summary>
    public BtnC m_oZB_C { get; } = new() { Text = "周边" };
}
