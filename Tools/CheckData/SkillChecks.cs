/*
 * Goes once through the sects' skill table and yields a problem for whatever keeps a skill from
 * being learned, paid for, shown or put to use. No test ends the row, so one row can yield several
 * problems.
 */
namespace Varnok.Tools;

/// <summary>What sects teach.</summary>
static class SkillChecks
{
    const string Practice = "修炼", Arts = "战斗";
    static readonly string[] kinds = ["生活", Practice, Arts], strengths = ["物攻", "物防", "魔攻", "魔防", "速度"];

    public static IEnumerable<TableProblem> SkillsCanBeTaught(TableSet tables)
    {
        var skills = tables.SectSkills;
        foreach (var (key, skill) in skills.Rows)
        {
            if (skill.max_lv.Count == 0) yield return skills.Problem(key, "max_lv", "nobody can learn it: name the highest level of each stage.");
            if (skill.hard.Count == 0) yield return skills.Problem(key, "hard", "nobody knows what it costs: name at least one difficulty.");
            if (!kinds.Contains(skill.type)) yield return skills.Problem(key, "type", $"no page shows skills of type \"{skill.type}\"." + Nearest.Hint(skill.type, kinds));
            if (skill.type == Practice && !skill.name.Contains(Practice)) yield return skills.Problem(key, "name", $"it strengthens nobody: write {Practice} into its name.");
            if (skill.type == Practice && !strengths.Contains(skill.xl_key))
                yield return skills.Problem(key, "xl_key", $"no skill can strengthen \"{skill.xl_key}\"." + Nearest.Hint(skill.xl_key, strengths));
            // An art's name must equal an entry of ArtTypes as a whole, whereas the name of a 修炼
            // row need only contain that word, because what it strengthens stands in xl_key.
            if (skill.type == Arts && !ManageExplains.ArtTypes.Contains(skill.name))
                yield return skills.Problem(key, "name", $"there are no arts of type \"{skill.name}\"." + Nearest.Hint(skill.name, ManageExplains.ArtTypes));
        }
    }
}
