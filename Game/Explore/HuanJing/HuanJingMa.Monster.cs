using System.Globalization;

namespace Varnok;

// The realm's monster borrows a face that the player knows.
public sealed partial class HuanJingMa
{
    const string Monster = "幻境怪物";
    /// <summary>Whoever is listed later has no face to lend.</summary>
    const int LastFace = 221;

    /// <summary>Nobody has to strike at these.</summary>
    static readonly string[] family = [Manage.HeroOfTheStory, "妹妹"];

    /// <summary>Whose face it wears until the next fight.</summary>
    public static string genGuaiWuName()
    {
        var cards = CharacterManage.GI();
        if (cards.BorrowedFace.Length > 0) return cards.BorrowedFace;
        string[] faces = [.. cards.getDicName().Values.Where(HasFace).Select(person => person.name!).Except(family)];
        return cards.BorrowedFace = faces.Length == 0 ? "" : faces[Manage.Next(0, faces.Length)];
    }

    /// <summary>
    /// Whom the player sees where somebody of the map stands: in a trial not always the one who is there.
    /// </summary>
    public static CharacterOne_D? Seen(string name)
    {
        if (name != Monster) return CharacterManage.GI().getDByName(name);
        var borrowed = CharacterManage.GI().getDByName(genGuaiWuName())?.Clone();
        borrowed?.HJ_Name = Monster;
        return borrowed;
    }

    /// <summary>
    /// By which picture somebody or something on the map is known: the shade stands in every trial, and never like in
    /// another.
    /// </summary>
    public static string Likeness(string name) => !isInHJ() ? name : name switch
    {
        Monster => genGuaiWuName(),
        "幻影" when GI().Trial is { } trial => $"{name}_{trial.name}",
        _ => name,
    };

    static bool HasFace(CharacterOne_D person) =>
        person.isRole && int.TryParse(person.id, CultureInfo.InvariantCulture, out int id) && id <= LastFace;
}
