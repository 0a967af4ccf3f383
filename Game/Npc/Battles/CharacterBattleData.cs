namespace Varnok;

/// <summary>Somebody who takes part in a battle that a card began.</summary>
public sealed class CharacterBattleData
{
    /// <summary>The node that began it; its <see cref="MC_ActionOne_D.battleEndTo"/> says what follows.</summary>
    public MC_ActionOne_D? m_oData;
    /// <summary>He fights beside the player.</summary>
    public bool isPlayerTeam;
    /// <summary>Who he is; empty for somebody drawn by lot.</summary>
    public string name = "";
    /// <summary>The name and the face are borrowed, the strength isn't: he is a match for the player.</summary>
    public bool isStranger;
}
