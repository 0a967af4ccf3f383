namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>Seconds from one short message to the next.</summary>
    const float BetweenTexts = 0.5f;

    /// <summary>The message shown last, and those that still wait.</summary>
    readonly List<(string Text, LineKind Kind)> listCenterS = [];

    /// <summary>What the player was told last.</summary>
    public string LastCenterText { get; private set; } = "";

    /// <summary>Told of every refusal that the player reads.</summary>
    public Action<string>? Refused { get; set; }

    /// <summary>Tells the player why something isn't possible.</summary>
    public void Refuse(Refusal why)
    {
        Refused?.Invoke(why.Why);
        ShowCenterText(why.Why, kind: LineKind.Refusal);
    }

    /// <summary>
    /// Tells him what came of a rule: its news, and why it has refused, if it has. Answers whether it was done.
    /// </summary>
    public bool Accept(Refusal? refusal, IEnumerable<string>? news = null)
    {
        foreach (string text in news ?? []) ShowCenterText(text);
        if (refusal != null) Refuse(refusal);
        return refusal == null;
    }

    /// <summary>Tells just now how the player's last deed ended. What it brought him belongs below.</summary>
    internal Label? Tale { get; set; }

    /// <summary>Gains that came before the tale to which they belong.</summary>
    List<Action>? held;

    /// <summary>Keeps what the player gains until it is known how his deed ended.</summary>
    public void HoldGains() => held ??= [];

    public void ReleaseGains()
    {
        var gains = held ?? [];
        held = null;
        foreach (var tell in gains) tell();
    }

    /// <summary>Tells them below the line that says how the deed ended.</summary>
    internal void ReleaseGains(Label below)
    {
        Tale = below;
        ReleaseGains();
        Tale = null;
    }

    /// <summary>Tells a gain below the tale to which it belongs, wherever that is.</summary>
    internal void TellBelow(Action tell)
    {
        if (held != null) held.Add(tell);
        else tell();
    }

    /// <summary>Tells what comes from elsewhere: it has nothing to do with the player's last deed, though he may still read how that ended.</summary>
    internal void TellAside(Action tell)
    {
        var tale = Tale;
        Tale = null;
        try
        {
            tell();
        }
        finally
        {
            Tale ??= tale;
        }
    }

    public void TellGain(string s)
    {
        if (held != null)
        {
            held.Add(() => TellGain(s));
            return;
        }
        var tale = Tale is { Window.IsDestroyed: false } ? Tale : null;
        if (tale != null) tale.Text += "\n" + UI_Fun.getUILabelString(Rgba.Yellow, CenterText.Ended(s));
        if (tale == null || tale.Window != InSight) ShowCenterText(s); // a tale below something else isn't read yet
    }

    /// <summary>What the player looks at as soon as his present deed is done.</summary>
    Window? InSight => Stage.Windows.LastOrDefault(window => window is { IsDestroyed: false, IsActive: true, TakesTaps: true, LeavesAtOnce: false });

    /// <summary>A short message that drifts over the page; several start one after another.</summary>
    public void ShowCenterText(string s, bool isBattleShow = false, LineKind kind = LineKind.Event)
    {
        LastCenterText = s;
        for (int i = 0; i < Stage.Windows.Count; i++) Stage.Windows[i].Hear(s);
        if (Stage.IsMotionOff) return; // nobody is there to read it
        // An impatient finger hears a refusal once more, not ten times. Whatever he gains is told each time.
        if (kind == LineKind.Refusal && listCenterS.Count > 1 && listCenterS[^1] == (s, kind)) return;
        listCenterS.Add((s, kind));
        if (listCenterS.Count == 1) StartOneCenter(isBattleShow);
    }

    void StartOneCenter(bool isBattleShow)
    {
        var (text, kind) = listCenterS[0];
        Stage.Add(new CenterText(text, isBattleShow, kind));
        Delay(BetweenTexts, () =>
        {
            listCenterS.RemoveAt(0);
            if (listCenterS.Count > 0) StartOneCenter(isBattleShow);
        });
    }
}
