namespace Varnok;

/// <summary>The last page of a story: a painting, a few lines, and the way back to the start.</summary>
public sealed class GameEndWin : TopWinBase
{
    const string Won = "序章Win", Lost = "序章Lose";

    public GameEndWin()
    {
        Own(m_oWords, m_oBack);
        m_oBack.cb = Back;
    }

    /// <summary>The painting's name; empty for an end that nobody painted.</summary>
    public string Scene { get; private set; } = "";
    public Label m_oWords { get; } = new();
    public BtnC m_oBack { get; } = new() { Text = "返回" };

    public override BtnC MainButton => m_oBack;

    /// <summary>Shows the end that the type names; without one it only matters whether the story was won.</summary>
    public void SetWin(bool b, string type)
    {
        if (Cutscenes.GI().getD(type.Length > 0 ? type : b ? Won : Lost) is not { } end) return;
        (Scene, m_oWords.Text) = (end.scene, Cutscenes.Text(end));
    }

    public override void Back() => UIManage.GI().ShowConfirmWin("你确定要返回主界面么？", Manage.GI().ShowStartWin);
}
