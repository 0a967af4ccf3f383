/*
 * Shows the title and text that OnStart puts into its labels after construction; its single button
 * calls Remove.
 */
namespace Varnok;

/// <summary>A title, a long text and the way back.</summary>
public sealed class InfoWinMa : TopWinBase
{
    public InfoWinMa()
    {
        Own(m_oTitleL, m_oContentL, BackButton);
        BackButton.cb = Remove;
    }

    public Label m_oTitleL { get; } = new();
    public Label m_oContentL { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };

    public override BtnC MainButton => BackButton;

    /// <summary>
    /// A repeated call replaces both texts and the remembered window, even with null.
    /// </summary>
    public void OnStart(Window? from, string title, string content)
    {
        m_oTitleL.Text = title;
        m_oContentL.Text = content;
        m_oFromGo = from;
    }
}
