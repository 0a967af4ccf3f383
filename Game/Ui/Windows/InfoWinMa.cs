namespace Varnok;

/// <summary>A title, a long text and the way back.</summary>
public sealed class InfoWinMa : TopWinBase
{
    /// <summary>What it tells when nobody gives it anything to tell.</summary>
    const string HowToPlay = "游戏玩法";

    /// <summary>How the other realm is played.</summary>
    public const string Rules =
        "1.游戏开始：开始时候可以根据修真界携带不同的物品选择一定数量的子嗣前往异界。就是说，动身以前在家里挑：谁去，带什么。没有子嗣，就去一个亲戚。\n\n"
        + "2.游戏结束：开始据点就是你的家族据点，该据点被攻陷两次，该玩家游戏即结束。\n\n"
        + "3.关于奖励：此模式为获得五行灵石的主要途径。据点每挖出十颗灵石，望乡窗的竹篮里就另多一颗，回上界去拿。";

    public InfoWinMa()
    {
        Own(m_oTitleL, m_oContentL, BackButton);
        BackButton.cb = Remove;
    }

    public Label m_oTitleL { get; } = new();
    public Label m_oContentL { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };

    public override BtnC MainButton => BackButton;

    public void OnStart(Window? from, string? title, string? content)
    {
        m_oTitleL.Text = string.IsNullOrEmpty(title) ? HowToPlay : title;
        m_oContentL.Text = string.IsNullOrEmpty(content) ? Rules : content;
        m_oFromGo = from;
    }
}
