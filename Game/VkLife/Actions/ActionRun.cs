namespace Varnok;

/// <summary>One run of an action row: its own copy, the two persons, and what the run has gathered so far.</summary>
public sealed class ActionRun(VK_RelationActionOneD row, M_PData initiator, M_PData receiver, SaveData save)
{
    public VK_RelationActionOneD Row { get; } = row;
    public M_PData Initiator { get; } = initiator;
    public M_PData Receiver { get; } = receiver;
    public SaveData Save { get; } = save;

    /// <summary>Somebody does it to the player, or the player to somebody: these are the two.</summary>
    public bool IsWithPlayer => Initiator.m_bIsPlayer != Receiver.m_bIsPlayer;
    public M_PData Player => Initiator.m_bIsPlayer ? Initiator : Receiver;
    public M_PData Other => Initiator.m_bIsPlayer ? Receiver : Initiator;

    public VK_Rel_A_D Outcome { get; } = new();
    public bool IsSuccess { get; set; }

    /// <summary>Given on success.</summary>
    public List<VK_DoAction_R> Rewards { get; } = [];
    /// <summary>Paid by the initiator.</summary>
    public List<VK_DoAction_R> Costs { get; } = [];
    /// <summary>Given on failure.</summary>
    public List<VK_DoAction_R> Failures { get; } = [];
    /// <summary>No more pills than this are swallowed.</summary>
    public int MostPills { get; init; } = int.MaxValue;
    /// <summary>So many texts had their turn: the one that is told, and those that aren't true now.</summary>
    public int Turns { get; set; } = 1;
    /// <summary>What the rewards add to the text of success.</summary>
    public string SuccessAddition { get; set; } = "";
}
