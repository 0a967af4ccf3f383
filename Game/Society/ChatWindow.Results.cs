namespace Varnok;

public sealed partial class ChatWindow
{
    static readonly Rgba Kindness = new(0, 0.54901963f, 0), Slaughter = new(0.7058824f, 0, 0);

    /// <summary>
    /// Lets a node happen, after a battle or a decision. Gives the line about what the player gained, if there is one.
    /// </summary>
    /// <param name="name">With whom it happens.</param>
    public string? getRewardS_4Goods(MC_ActionOne_D d, string name) => new NodeCall(d, name).Happen();

    /// <summary>A deed has turned the player's heart (心境 XinJing) to the good or to the bad.</summary>
    /// <param name="change">By how much; below 0 to the bad.</param>
    /// <param name="why">What went before, at the start of the line.</param>
    public string getXinJingS(int change, string why = "") => (why.Length > 0 ? Default(why) : "") + Default("你的 ")
        + (change >= 0 ? In(Kindness, "扬善值") : In(Slaughter, "杀戮值")) + Default(" 增加了 ") + Math.Abs(change) + Default(" 点。");
}
