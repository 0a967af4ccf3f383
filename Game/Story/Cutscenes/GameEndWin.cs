namespace Varnok;

/// <summary>The last page of a story: a painting, a few lines, and the way back to the start.</summary>
public sealed class GameEndWin : TopWinBase
{
    internal const string Won = "序章Win";
    /// <summary>The two good ends of the second chapter.</summary>
    internal const string CityTaken = "第二章Win1", HouseHeld = "第二章Win2";
    const string Lost = "序章Lose", Comfort = Lost + "-安慰", SoClose = Lost + "-差一点";
    /// <summary>The home is lost; whoever asks for this page calls the chapter itself won.</summary>
    const string LostHome = "第二章Lose";
    /// <summary>The end that is neither won nor lost.</summary>
    internal const string ThirdChapter = "第三章结束";

    /// <summary>The setting that counts how often this story was lost on its thirty-first day.</summary>
    internal const string Defeats = "StoryDefeats";

    bool isOver, isOutmatched;

    public GameEndWin()
    {
        Own(m_oWords, m_oAgain, m_oEarlier, m_oBack);
        m_oAgain.cb = () => Manage.Enter(World.Story, SaveData.MorningSlot);
        m_oEarlier.cb = () =>
            UIManage.GI().AskForOlder(SaveData.EarlierSlot, () => Manage.Enter(World.Story, SaveData.EarlierSlot));
        m_oBack.cb = Back;
    }

    /// <summary>The painting's name; empty for an end that nobody painted.</summary>
    public string Scene { get; private set; } = "";
    public Label m_oWords { get; } = new();
    /// <summary>Back to the beginning of this turn, or some turns further, for who has lost.</summary>
    public BtnC m_oAgain { get; } = new() { Text = ManageTime.GI().IsMonth ? "从月初再来" : "从早上再来" };
    public BtnC m_oEarlier { get; } = new() { Text = "从早些日子再来" };
    public BtnC m_oBack { get; } = new() { Text = "返回" };

    public override bool HoldsSaves => true;

    /// <summary>Whom the same morning would only bring the same evening, he goes further back.</summary>
    public override BtnC MainButton => isOutmatched && m_oEarlier.IsShown ? m_oEarlier : m_oAgain.IsShown ? m_oAgain : m_oBack;

    /// <summary>Shows the end that the type names; without one it only matters whether the story was won.</summary>
    public void SetWin(bool b, string type, string told = "")
    {
        isOver = type == ThirdChapter;
        bool isLost = Manage.IsStory && (type == LostHome || !b && !isOver);
        m_oAgain.IsShown = isLost && SaveData.isFileExists(SaveData.MorningSlot);
        var earlier = SaveData.DateOf(SaveData.EarlierSlot);
        m_oEarlier.IsShown = isLost && earlier?.getNum() <= TimeManage.Today; // a story that he put down may have come further
        m_oEarlier.Text = $"从早些日子再来（{earlier?.toTurnS()}）";
        if (Cutscenes.GI().getD(type.Length > 0 ? type : b ? Won : Lost) is not { } end) return;
        (Scene, m_oWords.Text) = (end.scene, told.Length > 0 ? told : Cutscenes.Text(end));
        if (!isLost || type.Length > 0) return;
        isOutmatched = !NextSteps.GI().IsLikelyToWin;
        m_oWords.Text += $"\n\n{NextComfort()}";
    }

    /// <summary>
    /// Another word for every defeat of this story, unless it was bad luck. No slot may count them: the morning knows of none.
    /// </summary>
    static string NextComfort()
    {
        if (NextSteps.GI().IsLikelyToWin && Cutscenes.GI().getD(SoClose) is { } close) return Cutscenes.Text(close);
        if (Cutscenes.GI().getD(Comfort) is not { paragraphs: { Count: > 0 } words }) return "";
        int defeats = ManageSetting.GI().GetInt(Defeats);
        ManageSetting.GI().SetInt(Defeats, defeats + 1);
        return words[defeats % words.Count];
    }

    /// <summary>Whoever has read the last page isn't asked whether he is sure.</summary>
    public override void Back()
    {
        if (isOver) Manage.GI().ShowStartWin();
        else UIManage.GI().ShowConfirmWin("你确定要返回主界面么？", Manage.GI().ShowStartWin);
    }
}
