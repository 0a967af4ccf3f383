namespace Varnok;

public sealed partial class ChatWindow
{
    /// <summary>Lets a node happen, after a battle or a decision. Gives the line about what the player gained, if there is one.</summary>
    /// <param name="name">With whom it happens.</param>
    public string? getRewardS_4Goods(MC_ActionOne_D d, string name) => new NodeCall(d, name).Happen();
}
