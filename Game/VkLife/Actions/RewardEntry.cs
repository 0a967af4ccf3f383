namespace Varnok;

/// <summary>One result of a row while it is turned into lines.</summary>
public sealed record RewardEntry(string Name, int Count, bool IsFrom, bool IsPassDel, bool IsUnShow,
    List<VK_DoAction_R> Lines)
{
    /// <summary>Gives the entry's person so much; of one thing there is one line, however many results bring it.</summary>
    public void Add(string name, double amount) =>
        VK_RelationGen.addDoActionList(Lines, VK_RelationGen.NewDAR(name, amount, IsFrom, IsPassDel, IsUnShow));
}
