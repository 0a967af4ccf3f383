namespace Varnok;

/// <summary>The friendship that a person gained with the player.</summary>
public sealed class CharacterSaveD
{
    public string? name;
    public double m_uFriend;
}
