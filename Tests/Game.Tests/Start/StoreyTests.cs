using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Varnok.Tests;

/// <summary>The rooms stand on each other, and none may lean on one above it.</summary>
public partial class StoreyTests
{
    /// <summary>
    /// From the ground up; rooms of one storey know each other. Start knows everybody, and everybody may ask it.
    /// </summary>
    static readonly string[][] Storeys =
    [
        ["Foundation", "Ui", "Net"],
        ["Person", "Items", "Battle"],
        ["Npc", "Society"],
        ["Explore"],
        ["VkLife", "Story", "Online"],
        ["Editor"],
    ];

    static string Game([CallerFilePath] string here = "") =>
        Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "../../../Game"));

    [Fact]
    public void Nobody_leans_on_a_room_above()
    {
        var files = (from room in Directory.GetDirectories(Game())
                     let storey = Array.FindIndex(Storeys, rooms => rooms.Contains(Path.GetFileName(room)))
                     where storey >= 0
                     from file in Directory.GetFiles(room, "*.cs", SearchOption.AllDirectories)
                     select (Name: Path.GetRelativePath(Game(), file), Storey: storey, Code: Words().Replace(File.ReadAllText(file), ""))).ToList();
        var lowest = (from file in files
                      from Match type in Types().Matches(file.Code)
                      group file.Storey by type.Groups[1].Value).ToDictionary(type => type.Key, type => type.Min());
        var leaning = from file in files
                      from name in Names().Matches(file.Code).Select(name => name.Value).Distinct()
                      where lowest.GetValueOrDefault(name) > file.Storey
                      select $"{file.Name} leans on {name} of {string.Join("/", Storeys[lowest[name]])}";
        Assert.Equal([], leaning);
    }

    /// <summary>
    /// Comments and texts, which may speak of anything, and the members of enumerations, which are no types.
    /// </summary>
    [GeneratedRegex("""//.*|(?<=\benum\s+\w+\s*)\{[^}]*\}|"(?:[^"\\\n]|\\.)*"|\$?\"{3}.*?\"{3}""")]
    private static partial Regex Words();

    [GeneratedRegex(@"^\s*(?:(?:public|internal|private|protected|static|sealed|abstract|readonly|partial)\s+)*"
        + @"(?:class|record struct|record|struct|enum|interface)\s+(?!is\b)(\w+)", RegexOptions.Multiline)]
    private static partial Regex Types();

    /// <summary>A name that stands for itself, not a member of something.</summary>
    [GeneratedRegex(@"(?<![.\w])[A-Za-z]\w*_?\w*(?=[\s.<>(),;?\[\]{}])")]
    private static partial Regex Names();
}
