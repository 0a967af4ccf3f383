/*
 * Checks the texts of config_texts.json against the code that uses them. The first test looks for
 * a public field of Words or TownWords behind each part of the table. The second walks through the
 * instructions of the whole assembly of Words: Said finds the news and refusals with the number of
 * values handed over, and Faults and CanBeTold hold these against the wordings. The last test
 * reads what is told about the place of an opponent.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Text;
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

public class WordsTests
{
    /// <summary>The server and the game read different parts of the same table.</summary>
    [Fact]
    public void Whatever_stands_in_the_table_is_read_by_somebody()
    {
        string table = SaveFiles.Read(Path.Combine(AppContext.BaseDirectory, "Data", "100", "config_texts.json"));
        var read = typeof(Words).GetFields().Concat(typeof(TownWords).GetFields()).Select(field => field.Name);
        // Only a part without a field of its name fails here; a field without a part in the table
        // passes.
        Assert.Empty(((JObject)JObject.Parse(table)["data"]!).Properties().Select(part => part.Name).Except(read));
    }

    /// <summary>What can't be told undoes the deed that it was about.</summary>
    [Fact]
    public void Whatever_is_said_has_its_words_and_they_ask_for_no_more_than_is_told()
    {
        var words = Words.Read(Path.Combine(AppContext.BaseDirectory, "Data"));
        const BindingFlags all = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;
        var said = typeof(Words).Assembly.GetTypes().SelectMany(type => type.GetMethods(all).Concat<MethodBase>(type.GetConstructors(all))).SelectMany(Said).ToList();
        // If Said stopped recognising calls there would be no faults to report either, so this
        // floor keeps the test from passing on nothing.
        Assert.True(said.Count > 100);
        string faults = string.Join('\n', said.Distinct().SelectMany(one => Faults(one.IsNews, one.What, one.Names)));
        Assert.True(faults.Length == 0, faults);

        IEnumerable<string> Faults(bool isNews, string what, int names)
        {
            string part = isNews ? nameof(words.系统消息) : nameof(words.回绝);
            // A refusal has one wording, while news has one or an array of them. A missing entry
            // and an empty array both give no wordings, which is reported as missing.
            string[] wordings = !isNews ? words.回绝.TryGetValue(what, out string? refusal) ? [refusal] : []
                : words.系统消息.GetValueOrDefault(what) switch { JArray several => [.. several.Values<string>()!], { } one => [(string)one!], null => [] };
            if (wordings.Length == 0) yield return $"config_texts.json, {part}: \"{what}\" is missing.";
            foreach (string wording in wordings.Where(wording => !CanBeTold(wording, names, isPlain: !isNews && names == 0)))
                yield return $"config_texts.json, {part}, {what}: \"{wording}\" can't be told. {(names == 0 ? "Braces stand for nothing here." : $"Braces may hold 0 to {names - 1}.")}";
        }
    }

    static bool CanBeTold(string wording, int names, bool isPlain)
    {
        if (isPlain) return !wording.Contains('{');
        // The minimum is the highest index plus one: "{0} {2}" needs 3 and fails with 2 names,
        // although it has just two placeholders. A stray brace throws and fails as well.
        try { return CompositeFormat.Parse(wording).MinimumArgumentCount <= names; }
        catch (FormatException) { return false; }
    }

    /// <summary>The news and refusals of a method, with how many names or numbers go into each. What is put together from parts isn't among them.</summary>
    static IEnumerable<(bool IsNews, string What, int Names)> Said(MethodBase method)
    {
        Stack<(string? What, int Names)> open = []; // names may hold news themselves
        List<Instruction> steps = [.. Instructions.Of(method)];
        for (int i = 0; i < steps.Count; i++)
        {
            // Looks backwards from the new array: a text, the number 2 and then the array give
            // (text, 2). If no constant text stands there, What stays null and nothing is yielded.
            // A later call that takes an object[] closes the innermost open array, and it does so
            // before its class is checked, so that calls outside Words also clear theirs from the
            // stack.
            if (steps[i].Code == OpCodes.Newarr && steps[i].About is Type type && type == typeof(object)) open.Push((steps[i - 2].About as string, steps[i - 1].About as int? ?? 0));
            else if (steps[i].About is not MethodInfo called) continue;
            else if (called.Name == nameof(Array.Empty) && called.ReturnType == typeof(object[])) open.Push((steps[i - 1].About as string, 0));
            else if (Array.Exists(called.GetParameters(), one => one.ParameterType == typeof(object[])) && open.TryPop(out var told)
                && called.DeclaringType == typeof(Words) && told.What != null)
                yield return (called.Name == nameof(Words.News), told.What, told.Names);
        }
    }

    /// <summary>Whoever waited there is gone when the player has won, and he still reads about the place.</summary>
    [Fact]
    public void Where_a_journey_ends_nobody_is_said_to_be_left()
    {
        var words = Words.Read(Path.Combine(AppContext.BaseDirectory, "Data"));
        // Single also demands that exactly one place lies where the opponent is. "屋里有人" would
        // fail, but "没有人" passes, because 有人 counts only at the start or after 里 or 后.
        Assert.All(words.生成副本.Values, plan =>
            Assert.DoesNotMatch("(^|里|后)有[人谁]|站着", plan.地点.Single(place => place.格.SequenceEqual(plan.对手在)).话));
    }
}
