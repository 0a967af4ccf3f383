using System.Globalization;
using System.Text;

namespace Varnok;

// What the player reads of a run.
public sealed partial class VK_RelationGen
{
    /// <summary>
    /// How the row tells its outcome; of several texts the one whose turn it is. Each life has an order of its own, and only
    /// neighbours change places from round to round: what was told lately waits longest, and what isn't true now is passed
    /// over. Nothing is drawn for it.
    /// </summary>
    static string? OutcomeOf(ActionRun run)
    {
        var (first, more) = run.IsSuccess
            ? (run.Row.success, run.Row.success_again)
            : (run.Row.failed, run.Row.failed_again);
        if (more == null) return first?.FirstOrDefault();
        List<string> texts = [.. first?.Take(1) ?? [], .. more];
        var told = run.Save.m_dicTold.GetValueOrDefault(CounterOf(run));
        for (run.Turns = 1; run.Turns <= 2 * texts.Count; run.Turns++) // a round may end in the middle
        {
            var text = ActionKeywords.Unguarded(TextAt(texts, told + run.Turns - 1, run), out var limits);
            bool isTold = told + run.Turns > texts.Count;
            if (StillHere.IsTrue(text, run.Save) && !(isTold && limits.Contains(ActionKeywords.Once)) && Hold(limits, told, run)) return text;
        }
        return first?.FirstOrDefault();
    }

    static string TextAt(List<string> texts, int told, ActionRun run)
    {
        var (round, turn) = Math.DivRem(told, texts.Count);
        var seed = run.Save.m_oPlayer!.getName() + CounterOf(run);
        var neighbours = texts.Count < 3 ? 1 : Math.Max(2, texts.Count / 4);
        var order = Shuffled(texts.Count, seed).Chunk(neighbours)
            .SelectMany((some, part) => Shuffled(some.Length, $"{seed}{round}.{part}").Select(at => some[at]));
        return texts[order.ElementAt(turn)];
    }

    static bool Hold(List<string> limits, int told, ActionRun run)
    {
        if (limits.Count == 0) return true;
        return (told > 0 || !limits.Contains(ActionKeywords.Again)) && VK_Game.GI().fixLimitListPD([run.Other], limits, run.Player, run.Save).Count > 0;
    }

    /// <summary>The numbers below <paramref name="count"/>, always in the same order for the same words.</summary>
    static int[] Shuffled(int count, string words)
    {
        var mix = 2166136261u;
        foreach (var letter in words) mix = (mix ^ letter) * 16777619u;
        int[] order = [.. Enumerable.Range(0, count)];
        for (var i = count - 1; i > 0; i--)
        {
            mix = mix * 1664525u + 1013904223u;
            var j = (int)((mix >> 8) % (uint)(i + 1));
            (order[i], order[j]) = (order[j], order[i]);
        }
        return order;
    }

    static void CountOutcome(ActionRun run)
    {
        if ((run.IsSuccess ? run.Row.success_again : run.Row.failed_again) != null)
            G_Fun.addToDicInt(run.Save.m_dicTold, CounterOf(run), run.Turns);
    }

    static string CounterOf(ActionRun run) => run.IsSuccess ? run.Row.name : run.Row.name + "·败";

    /// <summary>Fills the placeholders of a text in their order; a later one also finds what an earlier one put in.</summary>
    public string ReplaceDoActionS(M_PData f_pd, M_PData to_pd, SaveData sd, string s, string r_s, string c_s,
        string f_s)
    {
        var text = new ActionText(f_pd, to_pd, r_s, c_s, f_s);
        foreach (var word in ActionKeywords.Placeholders)
            if (s.Contains(word.Name)) s = s.Replace(word.Name, word.Rule(text));
        return sd.m_oPlayer!.getName() is { Length: > 0 } player ? s.Replace(player, "你") : s;
    }

    /// <summary>A text that doesn't say who the other one is leaves that to the friendship behind it.</summary>
    static void NameFriend(ActionRun run, string? told)
    {
        if (!run.IsWithPlayer || told?.Contains(run.Other == run.Receiver ? "[接受者]" : "[发起者]", StringComparison.Ordinal) == true) return;
        foreach (var line in run.Rewards.Concat(run.Failures))
            if (line.name is "好友度" or "关系") line.with = run.Other.getName();
    }

    /// <summary>"灵石x10，心情x5"; a loss reads "修真资质-3".</summary>
    static string TextOf(List<VK_DoAction_R> lines, ActionRun run)
    {
        var text = Join(getShowList(lines), num => num >= 0 ? "x" + Number(num) : Number(num));
        return text == "" && lines.Exists(IsHeldBack) ? XiuLianJingJie.GI().HeldBackBy(run.Save.m_oPlayer!) + "，修为不长" : text;
    }

    /// <summary>The same for a price, which is told without its sign.</summary>
    static string TextOfCosts(List<VK_DoAction_R> lines) => Join(lines, num => "x" + Number(Math.Abs(num)));

    static string Join(List<VK_DoAction_R> lines, Func<double, string> amount)
    {
        var text = new StringBuilder();
        foreach (var line in lines)
            text.Append(text.Length > 0 ? "，" : "").Append(line.with is { } friend ? $"与{friend}的好友度" : line.name).Append(line.unchanged ?? amount(line.num));
        return text.ToString();
    }

    static string Number(double num) => num.ToString(CultureInfo.InvariantCulture);
}
