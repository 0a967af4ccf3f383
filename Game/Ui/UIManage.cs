namespace Varnok;

/// <summary>
/// Opens windows. A room adds the operations for its own windows in its own partial file.
/// </summary>
public sealed partial class UIManage : Actor
{
    public static UIManage GI() => Session.Current.Ui;

    /// <summary>Opens a page that leads back to the main screen.</summary>
    T FromScreen<T>(T page) where T : TopWinBase
    {
        page.m_oFromGo = Session.Current.Screen as Window;
        return Stage.Add(page);
    }

    /// <summary>Opens a page over the one that is seen.</summary>
    T Over<T>(T page) where T : TopWinBase
    {
        page.m_oFromGo = Stage.Windows.OfType<TopWinBase>().LastOrDefault(window => window is { IsActive: true, IsDestroyed: false }) ?? Session.Current.Screen as Window;
        return Stage.Add(page);
    }

    /// <summary>
    /// Asks something. Without <paramref name="okS"/> and <paramref name="CancelS"/> the buttons say 确定 and 取消.
    /// </summary>
    public ConfirmWin ShowConfirmWin(string title, Action? _okCB, Action? CancelSCB = null, string? okS = null,
        string? CancelS = null, bool isBGClickClose = true, bool OnlyOk = false)
    {
        var window = Stage.Add(new ConfirmWin());
        window.ComeUp();
        window.SetD(title, _okCB, OnlyOk ? 1 : 0, CancelSCB, okS, CancelS, isBGClickClose);
        return window;
    }

    /// <summary>Asks about something that never comes back. Whoever hurries past messages by pressing Enter hasn't agreed to it.</summary>
    public void AskBeforeLoss(string question, Action then) => ShowConfirmWin(question, then).IsLoss = true;

    /// <summary>Asks how many. Where there is only one, nobody is asked.</summary>
    public void AskHowMany(string question, int most, Action<int> then, string? use = null, string unit = "个")
    {
        if (most <= 1)
        {
            then(1);
            return;
        }
        AskForNumber(question, most, then, use, unit);
    }

    /// <summary>The same where one is a choice as well: what costs something is asked about.</summary>
    public ConfirmWin AskForNumber(string question, int most, Action<int> then, string? use = null, string unit = "个") =>
        ShowConfirmWin(question, null).WithNumber(most, then, use, unit);

    /// <summary>A titled list of rows to choose from; <paramref name="from"/> is hidden meanwhile.</summary>
    public void ShowSimpleWin(SimpleSelWinD d, Window? from)
    {
        var window = new SimpleSelWin { m_oFromGo = from };
        window.init4D(d); // first: its view shows the place that the title names
        Stage.Add(window);
    }

    /// <summary>Explains something beside what was tapped, with up to a few things to do about it.</summary>
    public WinClickShow ShowExplain(Widget? tapped, List<SWBPOneClickType>? _listClickType, string _title, string _content, string _type,
        Action<SWBPOneClickType, WinClickShow>? _cb, string? _AddV, string _xinJing = "", TaoZhuangShowD? tz_d = null,
        bool isShowSlider = false, explianWinSetting? e_setting = null, int sliderMost = 0)
    {
        var popup = Stage.Add(new WinClickShow());
        popup.ClickTypeFun += _cb;
        popup.setTitleAndContentL(_title, _content, _type, _listClickType, _AddV, _xinJing);
        popup.setTZ_D(tz_d);
        popup.getSlider().SetMax(sliderMost);
        if (isShowSlider) popup.ShowSlider(); else popup.HideSlider();
        if (e_setting != null) popup.setBG(e_setting.sp_name);
        popup.showInPos(tapped);
        return popup;
    }

    /// <summary>Explains something without anything to do about it.</summary>
    public void ShowExplain(Widget? tapped, string title, string content, string type = "", string? addV = null) =>
        ShowExplain(tapped, null, title, content, type, null, addV);

    /// <summary>The news of each version, or a guide (入门教程, 进阶教程).</summary>
    public void ShowUpdate(Window? go, string type) => Stage.Add(new UpdateWin { m_oFromGo = go }).Init(type);

    /// <summary>A title and a long text to read.</summary>
    public void showInfoWin(Window? from, string title, string content) =>
        Stage.Add(new InfoWinMa()).OnStart(from, title, content);

    /// <summary>A story text that types itself; <paramref name="a"/> runs once the player has read it.</summary>
    public void ShowContinueWin(string s, Action? a, bool isSkip) => Stage.Add(new ContinuePlot()).SetD(s, a, isSkip);

    /// <summary>
    /// Blocks the page until an answer is there. Any thread may ask; only the game's own may set
    /// <paramref name="isMain"/>.
    /// </summary>
    public void ShowWaitTime(bool isMain = false)
    {
        if (isMain) Stage.Add(new WaitingMa()).SetIsCreate();
        else Loom.QueueOnMainThread(() => ShowWaitTime(isMain: true));
    }

    /// <summary>
    /// Closes every window that was opened from here, without a word. Their openers stay as they are.
    /// </summary>
    public void RemoveAllUI()
    {
        foreach (var window in Stage.Windows)
            if (window.Layer is not (Layer.Main or Layer.Card)) window.Destroy();
    }
}
