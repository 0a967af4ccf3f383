using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The courtyard: somebody pushes chests to their places, and what he understands by it costs action points.
/// </summary>
public sealed partial class SokobanMa : TopWinBase
{
    /// <summary>No way through a yard needs more steps; the last one may go beyond.</summary>
    public const int MostSteps = 301;
    public const int Points = 8;

    /// <summary>So many steps are asked about before they go: the way to begin anew lies between the four others.</summary>
    const int ManySteps = 30;

    const float StepSeconds = 0.25f;
    const string Walk = "step";

    readonly List<char> addPosS = [];
    /// <summary>A quick finger is ahead of his feet.</summary>
    readonly Queue<char> ahead = [];
    int round;
    string content = "";

    public SokobanMa()
    {
        Own(m_oBack, m_oStart, m_oAgain, m_oUp, m_oDown, m_oLeft, m_oRight, m_oCanWuC, m_oTimes, m_oRound, m_oExplain);
        (m_oBack.cb, m_oStart.cb, m_oAgain.cb, m_oCanWuC.cb) = (Remove, GameStart, BeginAnew, CW);
        (m_oUp.cb, m_oDown.cb, m_oLeft.cb, m_oRight.cb) = (() => Tap('u'), () => Tap('d'), () => Tap('l'), () => Tap('r'));
        reset();
    }

    public BtnC m_oBack { get; } = new() { Text = "返回" };
    public BtnC m_oStart { get; } = new() { Text = "开始" };
    public BtnC m_oAgain { get; } = new() { Text = "重来" };
    public BtnC m_oUp { get; } = new() { Name = "上" };
    public BtnC m_oDown { get; } = new() { Name = "下" };
    public BtnC m_oLeft { get; } = new() { Name = "左" };
    public BtnC m_oRight { get; } = new() { Name = "右" };
    public BtnC m_oCanWuC { get; } = new() { Text = "参悟", IsShown = false };
    public Label m_oTimes { get; } = new();
    public Label m_oRound { get; } = new();
    public Label m_oExplain { get; } = new()
    {
        Text = "院子里的箱子都放错了地方。\n推，不能拉；一次只推得动一只。\n"
            + "都归了位，天道就肯跟你说句话。\n推对了才收8点行动力，推错了就重来。",
    };

    /// <summary>The yard; null before a round.</summary>
    [ObservableProperty]
    public partial BoardManager? Board { get; private set; }

    /// <summary>Everything stands in its place.</summary>
    [ObservableProperty]
    public partial bool IsSolved { get; private set; }

    partial void OnIsSolvedChanged(bool value) => m_oCanWuC.IsShown = value;

    /// <summary>How much of the last step is done, 0 to 1, which way it went, and which chest went along.</summary>
    [ObservableProperty]
    public partial float Stride { get; private set; } = 1;
    public char Way { get; private set; } = 'd';
    public int Pushed { get; private set; } = -1;

    /// <summary>Enter begins a round; it never ends one by beginning anew.</summary>
    public override BtnC? MainButton => IsSolved ? m_oCanWuC : Board == null ? m_oStart : null;

    public static SokobanMa? GI() => Session.Current.Stage.Find<SokobanMa>();

    /// <summary>Asks for the round, or begins it. The answer opens the yard if it isn't open.</summary>
    public static void Ask(bool isStart) =>
        SokobanMessages.Get.Ask(new() { isStart = isStart }, told => (GI() ?? UIManage.GI().ShowTianDao()).Flush(told));

    void GameStart() => Ask(isStart: true);

    void BeginAnew()
    {
        if (addPosS.Count is < ManySteps or >= MostSteps) GameStart();
        else UIManage.GI().AskBeforeLoss($"箱子都搬回原处，这{addPosS.Count}步就白走了。重来么？", GameStart);
    }

    void reset()
    {
        Cancel(Walk);
        ahead.Clear();
        (Board, IsSolved, Stride, Pushed) = (null, false, 1, -1);
        addPosS.Clear();
        FlushStep();
    }

    void FlushStep() => m_oTimes.Text = $"步数:{addPosS.Count}";

    void SetRound(int round) => m_oRound.Text = $"第{this.round = round}轮";

    /// <summary>The steps that he has taken in a round. Somebody with the same number in another world has a yard of his own.</summary>
    static string Left => $"{Manage.GI().m_sID}_{ManageSave.GI().getSaveData().m_oBirthT}_Yard";

    /// <summary>What his steps belong to: the yard of a round may be another one in a newer game.</summary>
    string Here => $"{round} {content} ";

    /// <summary>The chests stand as he left them when he comes back, also if his line was lost.</summary>
    void Keep() => ManageSetting.GI().SetString(Left, Here + string.Concat(addPosS));

    string TakeUp()
    {
        string left = ManageSetting.GI().GetString(Left);
        return left.StartsWith(Here, StringComparison.Ordinal) ? left[Here.Length..] : "";
    }

    public void Flush(WS_TD_GetRC told)
    {
        SetRound(told.round);
        if (told.content.Length == 0) return;
        content = told.content;
        FlushXDL();
        if (m_oCanWuC.IsOutOfReach) UIManage.GI().ShowCenterText("你的行动力少于8，有可能无法参悟");
        else if (!Teaches) UIManage.GI().ShowCenterText(Lesson);
        string moves = told.moves.Length > 0 ? told.moves : Board == null ? TakeUp() : ""; // whoever stands in it begins anew
        reset();
        Board = new(told.content);
        foreach (char way in moves.ToLowerInvariant()) ToPos(way, isImmediately: true);
        Keep();
        Arrive();
    }

    /// <summary>A tap is a step, as soon as those before it are done. A key that is held down makes one after the other.</summary>
    public void Tap(char way)
    {
        if (Stride < 1) ahead.Enqueue(way);
        else ToPos(way);
    }

    /// <summary>One step, if the last one is done.</summary>
    public void ToPos(char way, bool isImmediately = false)
    {
        if (Board == null || IsSolved || (Stride < 1 && !isImmediately)) return;
        if (addPosS.Count >= MostSteps)
        {
            UIManage.GI().Refuse("已经超出300次，无法再移动");
            return;
        }
        Way = way;
        bool isDone = Board.Step(way, out int pushed);
        Pushed = isDone ? pushed : -1;
        if (isDone) addPosS.Add(way);
        if (isDone && !isImmediately)
        {
            Keep();
            Stride = 0;
            Tween(StepSeconds, part => Stride = part, Arrive, Walk);
        }
        else OnPropertyChanged(nameof(Stride)); // he turns round
    }

    void Arrive()
    {
        FlushStep();
        IsSolved = Board!.IsWin;
        while (Stride >= 1 && ahead.TryDequeue(out char way)) ToPos(way);
    }

    static bool Teaches => XiuLianManage.Room(What.Art, ManagePerson.GI().m_oPlayerPD) > 0;

    static Discipline What => XiuLianManage.Striving(ManagePerson.GI().m_oPlayerPD);

    /// <summary>What it will teach him.</summary>
    static string Lesson => Teaches ? $"{What.Experience}至少+{(int)XiuLianManage.Effort(Points, ManagePerson.GI().m_oPlayerPD)}"
        : "你心里已经装不下更多了，这一趟不长修真经验。";

    static int Strength => ManagePerson.GI().m_oPlayerPD.getXingDongLi();

    /// <summary>His strength has changed, and may suffice now.</summary>
    public void FlushXDL() => m_oCanWuC.IsOutOfReach = Strength < Points;

    void CW()
    {
        if (Strength < Points) UIManage.GI().Refuse($"参悟天道要{Points}点行动力，你有{Strength}点。");
        else UIManage.GI().ShowConfirmWin($"你确定要花费{Points}点行动力来参悟天道么？\n{Lesson}", () =>
            SokobanMessages.Win.Ask(new() { moves = string.Concat(addPosS) }, told =>
            {
                reset();
                SetRound(told.round);
            }));
    }
}

public sealed partial class UIManage
{
    public SokobanMa ShowTianDao() => FromScreen(new SokobanMa());
}
