namespace Varnok;

/// <summary>One thing to do in a <see cref="WinClickShow"/>.</summary>
public sealed class BtnShowWinBasePopupsOneClick : BtnC
{
    public BtnShowWinBasePopupsOneClick(WinClickShow popup, SWBPOneClickType action)
    {
        m_oEnum = action;
        Window = popup;
        Text = action.ToString().Replace('_', '-');
        cb = () => popup.ClickEnum(action);
    }

    public SWBPOneClickType m_oEnum { get; }
}
