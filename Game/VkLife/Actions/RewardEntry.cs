namespace Varnok;

/// <summary>One result of a row while it is turned into lines.</summary>
public sealed record RewardEntry(string Name, int Count, bool IsFrom, bool IsPassDel, bool IsUnShow,
    List<VK_DoAction_R> Lines)
{
    /// <summary>Adds a line for the entry's person.</summary>
    public void Add(string name, double amount) => Lines.Add(Line(name, amount));

    /// <summary>Adds to the line of that name when there is one already.</summary>
    public void Merge(string name, double amount) => VK_RelationGen.addDoActionList(Lines, Line(name, amount));

    VK_DoAction_R Line(string name, double amount) => VK_RelationGen.NewDAR(name, amount, IsFrom, IsPassDel, IsUnShow);
}
