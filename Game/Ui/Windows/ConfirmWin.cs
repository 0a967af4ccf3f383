namespace Varnok;

/// <summary>A question with an answer or two, and a number to choose if need be.</summary>
public sealed class ConfirmWin : Window
{
    /// <summary>Answers to run; either may be missing.</summary>
    Action? m_oOK, m_oCancelCB;
    bool isBGClose;
    /// <summary>1 when there is only OK.</summary>
    int m_uType;
    bool isAnswered;

    public ConfirmWin()
    {
        Own(m_oTitleL, m_oOk, m_oCancel, m_oSlider);
        m_oOk.cb = OK;
        m_oCancel.cb = () => Cancel(isBG: false);
    }

    public Label m_oTitleL { get; } = new();
    public BtnC m_oOk { get; } = new() { Text = "确定" };
    public BtnC m_oCancel { get; } = new() { Text = "取消" };
    public MarketOneSlider m_oSlider { get; } = new();

    public override Layer Layer => Layer.Dialog;
    public override bool LeavesAtOnce => isAnswered;
    public override BtnC? MainButton => IsForLife || IsLoss ? null : m_oOk;
    /// <summary>It is asked where the player is.</summary>
    public override PlaceLook? Place => (Session.Current.Screen as Window)?.Place;

    /// <summary>The open question, if there is one.</summary>
    public static ConfirmWin? GI() => Alive(Session.Current.OpenQuestion);

    public void SetD(string s, Action? _ok, int type, Action? CancelSCB = null, string? okS = null, string? CancelS = null,
        bool BGClose = true)
    {
        m_oTitleL.Text = s;
        m_oOK = _ok;
        m_oCancelCB = CancelSCB;
        m_uType = type;
        isBGClose = BGClose;
        if (okS != null) m_oOk.Text = okS;
        if (CancelS != null) m_oCancel.Text = CancelS;
        m_oCancel.IsShown = type != 1;
    }

    /// <summary>Its answer is a number. It begins at one; with a use where it was left for that use.</summary>
    internal ConfirmWin WithNumber(int most, Action<int> then, string? use, string unit)
    {
        m_oSlider.SetMax(most);
        m_oSlider.Show(use, unit);
        m_oOK = () => then(getSliderNum());
        return this;
    }

    /// <summary>
    /// Only one question at a time: a newer one takes the place of an older, whose answers never run.
    /// </summary>
    protected override void OnStart()
    {
        GI()?.Destroy();
        Session.Current.OpenQuestion = this;
    }

    public void OK()
    {
        if (IsDestroyed) return;
        isAnswered = true;
        m_oOK?.Invoke();
        Destroy();
    }

    /// <summary>
    /// No. A tap beside the question (<paramref name="isBG"/>) counts only where the asker allows it.
    /// </summary>
    public void Cancel(bool isBG)
    {
        if (IsDestroyed || (isBG && !isBGClose) || m_uType == 1) return;
        isAnswered = true;
        m_oCancelCB?.Invoke();
        Destroy();
    }

    /// <summary>The number chosen on the slider.</summary>
    public int getSliderNum() => m_oSlider.getNum();

    /// <summary>A no can't be taken back: that takes a tap, and Esc is a yes.</summary>
    public bool IsNoFinal { get; set; }

    /// <summary>Yes and no both do something: Esc, or a tap beside the question, does neither.</summary>
    public bool MayWait { get; set; }

    /// <summary>It can't be taken back, yes or no. Keys that were meant for the tale before it don't answer, only a button does.</summary>
    public bool IsForLife { get; set; }

    /// <summary>A yes takes something away for good: Enter is none.</summary>
    public bool IsLoss { get; set; }

    /// <summary>Esc is a no; a message that only wants to be read has been read.</summary>
    public override void Back()
    {
        if (IsForLife) return;
        if (MayWait) Destroy();
        else if (m_uType == 1 || IsNoFinal) OK();
        else Cancel(isBG: false);
    }

    public override void TapGround()
    {
        if (MayWait) Destroy(); else Cancel(isBG: true);
    }
}
