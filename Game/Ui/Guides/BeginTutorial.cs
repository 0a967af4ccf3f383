/*
 * Holds the session's guide pages, empty until Init reads them from JSON; UpdateWin picks those of
 * one guide and world and sorts them by idx.
 */
namespace Varnok;

/// <summary>The pages that explain the game.</summary>
public sealed class BeginTutorial
{
    public BeginTutorialD m_oData { get; private set; } = new();

    public static BeginTutorial GI() => Session.Current.Tutorial;

    public void Init() => m_oData = Manage.getWords<BeginTutorialD>("General/config_begin_tutorial.json");

    public OrderedDictionary<string, BeginTutorialOneD> getD() => m_oData.data;

    /// <summary>
    /// An unknown id throws.
    /// </summary>
    public BeginTutorialOneD getD4ID(string id) => m_oData.data[id];

    public sealed class BeginTutorialD { public OrderedDictionary<string, BeginTutorialOneD> data = []; }
}
