using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A technique that the player may choose now.</summary>
public sealed partial class ActionBtn : BtnC
{
    public ActionBtn(BR_BaseAction technique)
    {
        Technique = technique;
        Text = technique.m_sName;
        m_bCan = PlayerTurn.CanPay(technique);
    }

    public BR_BaseAction Technique { get; }

    /// <summary>The fighter has the MP for it.</summary>
    public bool m_bCan { get; }

    /// <summary>What he would do by himself, if it is offered; Enter chooses it, and the button breathes.</summary>
    [ObservableProperty]
    public partial bool IsNow { get; set; }
}
