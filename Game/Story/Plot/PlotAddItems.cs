using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// Tells a story in a column: words that write themselves, answers that lead on, and events between them. A story file is
/// begun by its name on the bus (<see cref="NC_Msg.ShowPlotEvent"/>); its end is told there too.
/// </summary>
public sealed partial class PlotAddItems : TopWinBase
{
    /// <summary>Seconds from the end of some words to the next.</summary>
    const float m_fPlotTextTime = 0.33f;
    const float LettersPerSecond = 30;
    const string Writing = "writing", Pause = "pause";

    readonly List<PlotOneData> aryData = [];
    int m_uIdx = -1;
    Action<PlotAddItems>? ended;

    public PlotAddItems()
    {
        m_oEvent = new(this);
        Own(lContinue, Paper);
        Paper.cb = Hurry;
        lContinue.cb = Remove;
    }

    internal PlotAddItems_Event m_oEvent { get; }

    /// <summary>What has been told, oldest first.</summary>
    public ObservableCollection<PlotBlock> Blocks { get; } = [];

    /// <summary>The story is over, and can be closed.</summary>
    public BtnC lContinue { get; } = new() { Text = "合上", IsShown = false };

    /// <summary>The sheet under the column: a tap there writes the words to their end.</summary>
    public BtnC Paper { get; } = new();

    public override BtnC MainButton => isEnd ? lContinue : Blocks.LastOrDefault() is PlotRandomRole { Confirm: { IsShown: true } hero } ? hero : Paper;

    /// <summary>Answers are given by lot.</summary>
    public bool isAutoClickBtn { get; set; }

    /// <summary>The end has been told.</summary>
    [ObservableProperty]
    public partial bool isEnd { get; private set; }

    /// <summary>What it has paid so far.</summary>
    internal List<ActionData> Paid { get; } = [];

    /// <summary>How it went, for the evening; empty when nobody wrote that.</summary>
    internal string Told { get; set; } = "";

    /// <summary>Its last fight.</summary>
    internal MB_RecData? Fight { get; set; }

    /// <summary>Where its fights are seen.</summary>
    internal string Ground { get; private init; } = BattleStages.Usual;

    /// <summary>It pays once: what it gave is kept together with its end.</summary>
    public override bool HoldsSaves => !IsDestroyed;

    /// <summary>What the player's answers have added up to.</summary>
    internal Dictionary<string, int> dicProgress { get; } = [];

    PlotText? LastWords => Blocks.LastOrDefault() as PlotText;

    /// <summary>From now on the bus may open it.</summary>
    internal static void Register() => NC.DC().AddO(new(NC_Msg.ShowPlotEvent, message =>
    {
        if (message.data is string name) Open(name);
    }, Session.Current));

    /// <summary>Tells a story from its file.</summary>
    /// <param name="name">The file.</param>
    /// <param name="intro">A line before its first.</param>
    /// <param name="ended">Runs when it is over, and learns from it what it paid and who was fought.</param>
    /// <param name="ground">Where its fights are seen.</param>
    /// <returns>False when nobody wrote it.</returns>
    public static bool Open(string name, string intro = "", Action<PlotAddItems>? ended = null, string ground = BattleStages.Usual)
    {
        if (PlotData.loadNewPlotD(name) is not { } story) return false;
        var page = new PlotAddItems { ended = ended, Ground = ground };
        if (intro.Length > 0) page.aryData.Add(new() { id = -1, content = intro });
        page.aryData.AddRange(story.data.Values);
        Session.Current.Stage.Add(page);
        return true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        NC.DC().AddO(new(NC_Msg.BattleEnd, m_oEvent.onBattleEnd, this));
        GoNext();
    }

    protected override void OnRemoved() => NC.DC().RemoveO(this);

    public PlotOneData? getNowData() => aryData.ElementAtOrDefault(m_uIdx);

    /// <summary>The next node.</summary>
    public void GoNext()
    {
        m_uIdx++;
        if (getNowData() is not { } node) showEnd();
        else if (node.eventE != PlotEventEnum.Default) m_oEvent.GoEvent(node);
        else if (node.type == PlotODType.选项) Offer(node);
        else AddPlotText(node.content, node.speaker);
    }

    /// <summary>Goes on with a node.</summary>
    public void setIdxByIdAndGoNext(int id)
    {
        int at = aryData.FindIndex(node => node.id == id);
        if (at < 0)
        {
            GameLog.Current.Error("No Find ID = " + id);
            showEnd(); // a story that lost its thread is over
            return;
        }
        m_uIdx = at - 1;
        GoNext();
    }

    /// <summary>Writes some words.</summary>
    /// <param name="words">What is told or said.</param>
    /// <param name="speaker">Who says it.</param>
    /// <param name="then">Follows; without it the next node does.</param>
    internal PlotText AddPlotText(string words, string? speaker = null, Action? then = null)
    {
        string hero = ManagePerson.GI().m_oPlayerPD.getName();
        words = words.Replace("/n", "\n", StringComparison.Ordinal).Replace("#PlayerName", hero, StringComparison.Ordinal);
        if (speaker == null)
            words = words.Replace(hero, UI_Fun.getUILabelString(Rgba.Magenta, hero), StringComparison.Ordinal);
        var block = new PlotText { Window = this, Words = words, Speaker = speaker ?? "", IsHero = speaker is "林天" or Manage.HeroOfTheStory || speaker == hero };
        (block.m_oTE.Text, block.Read.Text) = (UI_Fun.StripMarkup(words), words);
        Blocks.Add(block);
        Write(block, then ?? (() => Delay(m_fPlotTextTime, GoNext, Pause)));
        return block;
    }

    void Write(PlotText block, Action then)
    {
        (int from, int length) = (block.m_oTE.Typed, block.m_oTE.Text.Length);
        whenWritten = then;
        Tween((length - from) / LettersPerSecond, part => block.m_oTE.Typed = from + (int)((length - from) * part),
            Finished, Writing);
    }

    /// <summary>Follows when the last words stand there; nothing once they do.</summary>
    Action? whenWritten;

    void Finished()
    {
        if (LastWords is { } block) block.m_oTE.Typed = block.m_oTE.Text.Length;
        var then = whenWritten;
        whenWritten = null;
        then?.Invoke();
    }

    /// <summary>A finger on the sheet holds the brush; it goes on when the finger leaves.</summary>
    public void onPlotPanelOnPress(bool isPressed)
    {
        if (whenWritten == null || LastWords is not { } block) return;
        if (isPressed) Cancel(Writing);
        else Write(block, whenWritten);
    }

    void Offer(PlotOneData node)
    {
        List<PlotBtnClick> answers = [.. node.OptionText.Select((text, i) => new PlotBtnClick
        {
            Text = UI_Fun.getUILabelStringByS(node.getOptionCol(i), text.ReplaceLineEndings("")),
            m_sOptionTo = node.OptionTo.ElementAtOrDefault(i) ?? "",
            Reward = [.. node.getReward(i)],
        })];
        foreach (var answer in answers) answer.cb = () => onPlotBtnClick(answer, answers);
        AddBtns(answers);
        if (isAutoClickBtn) answers[Manage.Next(0, answers.Count)].Click();
    }

    internal void AddBtns(IReadOnlyList<PlotBtnClick> answers)
    {
        foreach (var answer in answers) answer.Window = this;
        LetRead();
        Blocks.Add(new PlotChoice(answers) { Window = this });
    }

    void onPlotBtnClick(PlotBtnClick chosen, List<PlotBtnClick> answers)
    {
        foreach (var (name, count) in chosen.Reward) AddToDicProgress(name, count);
        foreach (var answer in answers) answer.IsEnabled = false;
        chosen.IsChosen = true;
        setIdxByIdAndGoNext(G_Fun.String2Int(chosen.m_sOptionTo));
    }

    public int getDicProgress(string key) => dicProgress.GetValueOrDefault(key);

    void AddToDicProgress(string key, int n)
    {
        G_Fun.addToDicInt(dicProgress, key, n);
        PlotRewards.Learn(key, n);
    }

    public void showEnd()
    {
        if (isEnd) return;
        lContinue.IsShown = isEnd = true;
        LetRead(); // whoever hurries the last words by a key doesn't close the story over them
        NC.DC().Post(NC_Msg.PlotShowEnd, ManagePerson.GI().m_oPlayerPD);
    }

    /// <summary>Whoever is in a hurry sees the words at once.</summary>
    void Hurry()
    {
        if (whenWritten == null) return;
        Cancel(Writing);
        Finished();
    }

    /// <summary>A story is heard to its end. Whoever wants to go back takes no hero by it.</summary>
    public override void Back() => (isEnd ? lContinue : Paper).Click();

    public override void Remove()
    {
        if (IsDestroyed) return;
        base.Remove();
        Keep();
        ended?.Invoke(this);
        Session.Current.AskForSave();
    }

    /// <summary>The log keeps what was told, said and answered.</summary>
    void Keep()
    {
        var log = ChatWindow.GI();
        foreach (var block in Blocks)
        {
            if (block is PlotText { Speaker.Length: > 0 } said) log.Say(said.Speaker, said.Words);
            else if (block is PlotText told) log.Narrate(told.Words);
            else if (block is PlotChoice { Answers: var answers } && answers.FirstOrDefault(answer => answer.IsChosen) is { } chosen) log.Choose(UI_Fun.StripMarkup(chosen.Text));
        }
    }
}
