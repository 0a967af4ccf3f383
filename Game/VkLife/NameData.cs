/*
 * Holds a name in parts and whole; changing a part leaves fullName as it was.
 */
namespace Varnok;

/// <summary>One generated name.</summary>
public sealed class NameData
{
    public string SurName = "";
    public string Name = "";
    public bool isFeMale;
    public string fullName = "";
}
