namespace Varnok;

/// <summary>
/// The centre of a running game: starts every manager, keeps chapter and part, finds tables and sends requests.
/// </summary>
public sealed partial class Manage : NC_Parent
{
    /// <summary>Texts of all tables.</summary>
    public GameDataLoad m_oGDL { get; } = new();

    public static Manage GI() => Session.Current.Manage;
}
