namespace Varnok;

/// <summary>
/// Somebody whom the player knows only from stories, and whose portrait stands on the cards that tell of him.
/// </summary>
public sealed class PersonLook
{
    public string id = "", name = "";
    /// <summary>What the texts call him.</summary>
    public List<string> called = [];
    /// <summary>Where the text says this he is only spoken of: he isn't there, or it would give him away.</summary>
    public List<string> absent = [];
    /// <summary>His portrait: a picture of 人.</summary>
    public string face = "";
    /// <summary>He has a portrait for each age, and is as old as the player unless <see cref="since"/> says more.</summary>
    public bool ages;
    /// <summary>So many years he is older than the player.</summary>
    public int older;
    /// <summary>The player met him when the first of these events of the life was recorded.</summary>
    public List<string> since = [];
    /// <summary>How old he was then.</summary>
    public int young;
}
