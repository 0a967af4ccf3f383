/*
 * Builds a row of UpdateWin, keeping the text in the tap's callback until showInfoWin needs it.
 */
namespace Varnok;

/// <summary>One title; a tap opens its text.</summary>
public sealed class UpdateWinOne
{
    public UpdateWinOne(UpdateWin window, int number, string title, string time, string content)
    {
        // Counted over all pages: the second page starts at 11.
        m_oName.Text = $"{number}. {title}";
        m_oTime.Text = time;
        m_oCB.Window = window;
        m_oCB.cb = () => UIManage.GI().showInfoWin(window, title, content);
    }

    public Label m_oName { get; } = new();
    public Label m_oTime { get; } = new();
    public BtnC m_oCB { get; } = new();
}
