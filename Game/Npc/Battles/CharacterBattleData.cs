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
    /// <summary>He belongs to a trial. Whatever his name and his face are, he is a match for whoever comes.</summary>
    public bool isEqual;
}
