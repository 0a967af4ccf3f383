using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// Questions against the clock (答题 DaTi), three answers each. 林依凝 asks hers one after another; the shared world asks one,
/// and its server judges.
/// </summary>
public sealed partial class DaTiWin : TopWinBase
{
    const int Answers = 3, UsualSeconds = 10;
    const float ToHearIt = 1.6f;

    readonly WS_HJ_DaTiRC? dt_rc;
    readonly List<DaTiData> listD;
    readonly string set;

    /// <summary>Which question of the set is asked.</summary>
    int m_uIdx;
    /// <summary>Seconds for each, and those that are left.</summary>
    readonly int m_uWaitT;
    int m_uTime;
    string m_sRight = "";
    /// <summary>The quiz is decided: no answer counts any more.</summary>
    bool isOver = true;

    /// <param name="set">Whose questions; a server's single question stands in for them.</param>
    /// <param name="asked">The question of a shared world.</param>
    public DaTiWin(string set, WS_HJ_DaTiRC? asked = null)
    {
        (this.set, dt_rc, m_uWaitT) = (set, asked, asked?.t ?? UsualSeconds);
        listD = asked == null ? DaTiManage.GI().getListDByName(set) : [DaTiManage.GI().getDByID(asked.dt_id)];
        Own(m_oPreTitleL, m_oNameL, m_oContentL, m_oTimeL);
        foreach (var answer in m_listDaAnL)
        {
            answer.Window = this;
            answer.cb = () => ClickDaAn(answer.Text);
        }
        if (asked == null) m_oNameL.Text = set;
        else m_oPreTitleL.Text = asked.p_id == FuBenD_Ma.IllusionRealm ? "幻境中，只有答对者才可以继续前行。" : "只问一句，想好再答。";
    }

    public Label m_oPreTitleL { get; } = new();
    /// <summary>Who asks.</summary>
    public Label m_oNameL { get; } = new();
    public Label m_oContentL { get; } = new();
    public Label m_oTimeL { get; } = new();
    public IReadOnlyList<BtnC> m_listDaAnL { get; } = [.. Enumerable.Range(0, Answers).Select(_ => new BtnC())];

    /// <summary>The part of the time that is left, 0 to 1.</summary>
    [ObservableProperty]
    public partial float TimeLeft { get; private set; } = 1;

    /// <summary>The server judges what was answered.</summary>
    public Action<string, WS_HJ_DaTiRC>? Answered { get; set; }

    /// <summary>It must be answered.</summary>
    public override void Back() { }

    protected override void OnStart()
    {
        base.OnStart();
        if (listD.Count == 0) Destroy();
        else runIdx(0);
    }

    /// <summary>Asks one question and starts its time.</summary>
    public void runIdx(int i)
    {
        m_uIdx = i;
        LetRead();
        var question = listD[i];
        (isOver, m_sRight) = (false, question.Right);
        m_oContentL.Text = dt_rc == null ? $"{i + 1}:{question.Question}" : question.Question;
        Lay(question);
        Count(m_uWaitT);
        Cancel(nameof(Count));
        Repeat(1, 1, () => Count(m_uTime - 1), nameof(Count));
    }

    /// <summary>The right answer and two of the wrong ones, in any order.</summary>
    void Lay(DaTiData question)
    {
        var wrong = G_Fun.getListRandom([.. question.Answer], Math.Min(Answers - 1, question.Answer.Count))!;
        string[] answers = [question.Right, .. wrong];
        foreach (var (i, slot) in G_Fun.getListRandom([.. m_listDaAnL], Answers)!.Index())
        {
            slot.IsShown = i < answers.Length;
            slot.Text = slot.IsShown ? answers[i] : "";
        }
    }

    void Count(int left)
    {
        (m_uTime, m_oTimeL.Text, TimeLeft) = (left, $"{left}", (float)left / m_uWaitT);
        if (left <= 0) TimeOver();
    }

    void TimeOver()
    {
        Cancel(nameof(Count));
        if (isOver) return; // he has answered, and the server judges that
        UIManage.GI().ShowCenterText("时间超时");
        if (dt_rc == null) errorEnd();
        else
        {
            isOver = true;
            Answered?.Invoke("", dt_rc); // who says nothing is judged too
        }
    }

    public void ClickDaAn(string s)
    {
        if (isOver) return;
        if (dt_rc != null)
        {
            isOver = true; // only the time runs on until the server has judged
            Answered?.Invoke(s, dt_rc);
            return;
        }
        Cancel(nameof(Count));
        if (s != m_sRight) errorEnd();
        else if (m_uIdx + 1 == listD.Count) rightEnd();
        else
        {
            isOver = true; // for a moment: the words would cover the next question while its time runs
            UIManage.GI().ShowCenterText("回答正确");
            Delay(ToHearIt, () => runIdx(m_uIdx + 1));
        }
    }

    void errorEnd()
    {
        UIManage.GI().ShowCenterText("回答错误");
        Remove();
        CharacterManage.GI().Listen(set, () => ChatWindow.GI().Say(set, "题纸我压在凉茶底下了。题不换，想好了再来。"));
        Decide();
    }

    /// <summary>All of them were right: the two will marry.</summary>
    void rightEnd()
    {
        const int gift = 100000;
        var player = ManagePerson.GI().m_oPlayerPD;
        var log = ChatWindow.GI();
        Remove();
        CharacterManage.GI().Listen(set, () =>
        {
            log.Say(set, "其实我对你也倾心已久，然青竹帮凌霸对我家产业虎视眈眈，希望公子帮我。待消除家族隐患后，依凝自当与公子成亲。");
            log.Narrate("说罢她赠送了一些东西。(你已可以邀请她入队伍)");
            player.saveTongQian(player.getTongQian() + gift);
            log.addText(Rgba.Yellow, $"你获得了 {VerUI_Ma.GI().Exactly(gift)}");
            ManageSave.GI().AddSaveP("成亲", set);
            ExplorePosDataManage.Flush(); // she turns her paper over
        });
        Decide();
    }

    /// <summary>Asking took a part of the day, whatever came of it.</summary>
    void Decide()
    {
        isOver = true;
        XiuLianManage.GI().subXDL();
        XiuLianManage.GI().CheckXDL(false);
        Session.Current.ShowAndSave();
    }
}
