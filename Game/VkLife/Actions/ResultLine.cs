namespace Varnok;

/// <summary>One line while it is applied.</summary>
/// <param name="Name">The line's name; items carry their level as "+n".</param>
/// <param name="BaseName">The same without the level.</param>
/// <param name="Person">Whom it concerns: the initiator or the receiver.</param>
public sealed record ResultLine(string Name, string BaseName, int Amount, M_PData Person,
    M_PData Initiator, M_PData Receiver, bool IsPassDel, SaveData Save);
