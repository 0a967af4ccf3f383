namespace Varnok;

/// <summary>
/// The button over a map that opens who the player is, his bag and the settings. For a while another one may take its place,
/// and something else the place of what stands beside it.
/// </summary>
public sealed class StateTopClick : BtnC
{
    public StateTopClick()
    {
        (Name, Text) = ("状态", "状态");
        BT_Click_StartEnd.Register(this, "主界面_个人");
    }

    /// <summary>Stands in its place meanwhile.</summary>
    public BtnC m_oChangeCB { get; } = new() { IsShown = false };
    /// <summary>Stands meanwhile where the action points are.</summary>
    public BtnC m_oRightCB { get; } = new() { IsShown = false };
    /// <summary>The action points.</summary>
    public Label m_oRightGo { get; } = new();

    public static StateTopClick? GI() => StateTopMa.GI()?.State;

    public void ChangeTopTextClick(string s, Action a)
    {
        Put(m_oChangeCB, s, a);
        IsShown = false;
    }

    public void HideChangeTopClick() => (m_oChangeCB.IsShown, IsShown) = (false, true);

    public void ChangeRightTopTextClick(string s, Action a)
    {
        Put(m_oRightCB, s, a);
        m_oRightGo.IsShown = false;
    }

    public void HideRightChangeTopClick(bool isShow) => (m_oRightCB.IsShown, m_oRightGo.IsShown) = (false, isShow);

    static void Put(BtnC button, string s, Action a) => (button.Text, button.cb, button.IsShown) = (s, a, true);
}
