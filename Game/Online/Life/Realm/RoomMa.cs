using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The worlds of the other realm: whoever has a child in one goes there, whoever has none chooses. Its other page shows the
/// ancestor. Whoever has both is asked here which of them he is today.
/// </summary>
public sealed partial class RoomMa : TopWinBase
{
    const string HasRead = "LoadGuiZe", LastPlayed = "RoomLastType";

    const string More =
        "\n\n4.看懂一行：红框里是第几处修真界。后头写着那里修满哪一期就能飞升，地里出哪三样灵石；再往下，两边阵营各有多少人，那边过到了哪年哪月，能不能带东西去。\n\n"
        + "5.怎么回来：到了那边，你就是另一个人，上头的你照旧在。想回来，去那边的祠堂，给先祖牌位上炷香。想再下去，还走这架梯子。";

    public RoomMa()
    {
        xianZuUI = new(this);
        Own(m_oTitle, m_oBack, m_oGuiZe, m_oModeL, xianZuUI);
        (m_oBack.cb, m_oGuiZe.cb, m_oModeL.cb) = (Back, ReadRules, () => SelMode(!IsAncestor));
    }

    public Label m_oTitle { get; } = new() { Text = "异界" };
    public BtnC m_oBack { get; } = new() { Text = "返回" };
    public BtnC m_oGuiZe { get; } = new() { Text = "游戏规则" };

    /// <summary>Turns to the other page.</summary>
    public BtnC m_oModeL { get; } = new() { Text = "切换先祖" };

    public Room_XianZuMa xianZuUI { get; }

    /// <summary>The page of the ancestor is seen, not that of the worlds.</summary>
    [ObservableProperty]
    public partial bool IsAncestor { get; private set; }

    /// <summary>He has just come up, and plays nobody yet: the way back leads out again.</summary>
    public bool IsAtGate { get; init; }

    public override void Back()
    {
        if (IsAtGate) BackStart.OnClick();
        else Remove();
    }

    public override BtnC? MainButton => IsAncestor ? xianZuUI.m_oStart : list_go.FirstOrDefault(world => world.IsHome)?.m_oJoinC;

    /// <summary>Whom the player played last: his child in the other realm, not himself.</summary>
    internal static bool HasPlayedChild
    {
        get => ManageSetting.GI().GetString(LastPlayed) == "0";
        set => ManageSetting.GI().SetString(LastPlayed, value ? "0" : "1");
    }

    /// <summary>He plays himself.</summary>
    internal void StartGame()
    {
        HasPlayedChild = false;
        Remove();
    }

    public void SelMode(bool isAncestor) =>
        (IsAncestor, m_oTitle.Text, m_oModeL.Text) = isAncestor ? (true, "上界", "切换子嗣") : (false, "异界", "切换先祖");

    [ObservableProperty]
    public partial IReadOnlyList<RoomOne> list_go { get; private set; } = [];

    public void Init(WS_GetRoomListRC rc)
    {
        list_go = [.. rc.listR.Select(world => new RoomOne(this, world, rc.now))];
        if (list_go.Any(world => world.IsHome))
            foreach (var other in list_go) other.m_oJoinC.IsOutOfReach = !other.IsHome;
    }

    void ReadRules()
    {
        ManageSetting.GI().SetInt(HasRead, 1);
        UIManage.GI().showInfoWin(this, "", InfoWinMa.Rules + More);
    }

    internal void ClickIdx(RoomOne chosen)
    {
        if (!ManageSetting.GI().IsOn(HasRead))
        {
            UIManage.GI().Refuse("第一次进入需阅读左上角游戏规则。");
            ReadRules();
        }
        else if (chosen.IsHome) Manage.ChangePortPre(isToFS: false);
        else if (list_go.Any(other => other.IsHome)) UIManage.GI().Refuse("请退出其他修真界，再进入。");
        else
        {
            UIManage.GI().ShowYiJieWin(chosen.World);
            Destroy();
        }
    }

    internal void ClickExitIdx() => UIManage.GI().AskBeforeLoss(
        "你确定要退出该修真界么？这个操作一天只能退出一次且不可返回，并且你将无法再拿取该修真界的资源。\n"
            + "你在那边的人会留下来过日子，不再回家。这处往后还去得，去的是另一个人，可以继承他的资质。想带他回来，只有飞升。",
        () => RealmMessages.Leave.Ask(_ =>
        {
            ManageCharacterAction.RemoveFuBenCondi(ManageCharacterAction.ChildAway); // nobody at home waits for him any longer
            ManageWS.FlushNowMap();
            RealmMessages.Worlds.Ask(new(), Init);
        }));
}

/// <summary>One world.</summary>
public sealed class RoomOne : Widget
{
    internal RoomOne(RoomMa page, WS_GetRoomListRC_One world, int now)
    {
        (Window, World) = (page, world);
        var cap = XiuLianJingJie.GI().getJJ4Idx(world.jj_idx);
        string age = TimeManage.getTimeS_ByIntNum(now - world.startTime);
        m_oNameL.Text = $"{world.id}";
        m_oTimeL.Text = age[..(age.IndexOf('月') + 1)];
        m_oXE_L.Text = $"邪{world.dicZY_PD.Values.Count(camp => camp != 1)}人正{world.dicZY_PD.Values.Count(camp => camp == 1)}人";
        m_oJingJie_L.Text = cap.getColS(cap.name[..2] + "期", isName: false);
        m_oZiYuanL.Text = string.Concat(world.wh_list);
        m_oXieDaiL.Text = world.jj_idx == 1 ? "(不可携带)" : "(可携带)";
        (m_oJoinC.Parent, m_oExitC.Parent, m_oExitC.IsShown) = (this, this, world.p_in);
        (m_oJoinC.cb, m_oExitC.cb) = (() => page.ClickIdx(this), page.ClickExitIdx);
    }

    public WS_GetRoomListRC_One World { get; }

    /// <summary>The player's child lives there.</summary>
    public bool IsHome => World.p_in;

    public Label m_oNameL { get; } = new();
    /// <summary>The year and the month there; a new world is in its first.</summary>
    public Label m_oTimeL { get; } = new();
    /// <summary>How many live there, camp by camp.</summary>
    public Label m_oXE_L { get; } = new();
    /// <summary>How far one can grow there.</summary>
    public Label m_oJingJie_L { get; } = new();
    public Label m_oZiYuanL { get; } = new();
    /// <summary>May goods be taken along?</summary>
    public Label m_oXieDaiL { get; } = new();
    public BtnC m_oJoinC { get; } = new() { Text = "进入" };
    public BtnC m_oExitC { get; } = new() { Text = "退出" };
}
