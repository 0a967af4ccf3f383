namespace Varnok;

/// <summary>A story text that types itself over the whole page, and one button: first 跳过, then 确定, and 往下看 as long as the page goes on.</summary>
public sealed class ContinuePlot : TopWinBase
{
    const float LettersPerSecond = 24, SkipAfter = 3;

    Action? m_oCB;
    bool isSkip;

    public ContinuePlot()
    {
        Own(m_oTE, m_oClickGo);
        m_oClickGo.cb = OnClick;
    }

    public TypedLabel m_oTE { get; } = new();
    public BtnC m_oClickGo { get; } = new() { IsShown = false };

    /// <summary>A painting above the text: a picture of 幕. Without one the text has the page for itself.</summary>
    public string Scene { get; init; } = "";

    /// <summary>Remembers that it has been read; nothing else depends on it.</summary>
    public Action? Read { get; init; }

    /// <summary>Something lies below the edge of the page.</summary>
    public Func<bool>? GoesOn { get; set; }

    /// <summary>Shows it.</summary>
    public Action? TurnPage { get; set; }

    public override bool HoldsSaves => m_oCB != null;

    public override BtnC MainButton => m_oClickGo;

    /// <summary>Starts typing <paramref name="s"/>; <paramref name="a"/> runs when the player goes on.</summary>
    public void SetD(string s, Action? a, bool isSkip)
    {
        m_oTE.Text = s;
        m_oTE.Typed = 0;
        m_oCB = a;
        this.isSkip = isSkip;
        m_oClickGo.IsShown = false;
        Tween(s.Length / LettersPerSecond, part => m_oTE.Typed = (int)(s.Length * part), end, nameof(m_oTE));
        if (isSkip) Delay(SkipAfter, show);
    }

    /// <summary>A short text is over before anybody could skip it.</summary>
    void show()
    {
        if (m_oTE.IsTyping) ShowButton("跳过");
    }

    /// <summary>Everything is written: the button says whether the page goes on below its edge.</summary>
    public void end()
    {
        if (!m_oTE.IsTyping) ShowButton(GoesOn?.Invoke() == true ? "往下看" : "确定");
    }

    void ShowButton(string text)
    {
        m_oClickGo.Text = text;
        m_oClickGo.IsShown = true;
    }

    /// <summary>Everything stands there at once. No words run away from whoever reads: when a page is full, he turns it himself.</summary>
    public void WriteOut()
    {
        isSkip = false;
        Cancel(nameof(m_oTE));
        m_oTE.Typed = m_oTE.Text.Length;
        end();
    }

    void OnClick()
    {
        if (isSkip && m_oTE.IsTyping)
        {
            WriteOut();
            return;
        }
        if (GoesOn?.Invoke() == true)
        {
            TurnPage?.Invoke();
            return;
        }
        Read?.Invoke();
        m_oCB?.Invoke();
        Destroy();
    }

    /// <summary>Esc does what the button does, once there is one.</summary>
    public override void Back() => m_oClickGo.Click();
}
