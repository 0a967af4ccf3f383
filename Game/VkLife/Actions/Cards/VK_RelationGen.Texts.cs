using System.Globalization;
using System.Numerics;
using System.Text;

namespace Varnok;

// What the player reads of a run.
public sealed partial class VK_RelationGen
{
    /// <summary>
    /// How the row tells its outcome; of several texts the one whose turn it is, so that nothing is drawn for it.
    /// </summary>
    static string? OutcomeOf(ActionRun run)
    {
        var (first, more) = run.IsSuccess
            ? (run.Row.success, run.Row.success_again)
            : (run.Row.failed, run.Row.failed_again);
        if (more == null) return first?.FirstOrDefault();
        List<string> texts = [.. first?.Take(1) ?? [], .. more];
        var start = run.Save.m_oPlayer!.getName().Sum(letter => letter); // another life begins with other words
        return texts[(start + Turn(run.Save.m_dicTold.GetValueOrDefault(CounterOf(run)), texts.Count)) % texts.Count];
    }

    /// <summary>Every round tells all texts, each in another order, and none twice in a row.</summary>
    static int Turn(int told, int texts)
    {
        var (round, place) = Math.DivRem(told, texts);
        var stride = 2 * round + 1;
        while (BigInteger.GreatestCommonDivisor(stride, texts) > 1) stride++;
        return place * stride % texts;
    }

    static void CountOutcome(ActionRun run)
    {
        if ((run.IsSuccess ? run.Row.success_again : run.Row.failed_again) != null)
            G_Fun.addToDicInt(run.Save.m_dicTold, CounterOf(run), 1);
    }

    static string CounterOf(ActionRun run) => run.IsSuccess ? run.Row.name : run.Row.name + "·败";

    /// <summary>Fills the placeholders of a text.</summary>
    public string ReplaceDoActionS(M_PData f_pd, M_PData to_pd, SaveData sd, string s, string r_s, string c_s,
        string f_s)
    {
        var text = new ActionText(f_pd, to_pd, r_s, c_s, f_s);
        return replaceS(s,
        [
            .. ActionKeywords.Placeholders.Select(word => new ReplaceKV(word.Name, () => word.Rule(text))),
            new(sd.m_oPlayer!.getName(), () => "你"),
        ]);
    }

    /// <summary>Applies the pairs in order; a later one also finds what an earlier one put in.</summary>
    public string replaceS(string s, List<ReplaceKV> list_kv)
    {
        foreach (var (placeholder, value) in list_kv)
            if (placeholder.Length > 0 && s.Contains(placeholder)) s = s.Replace(placeholder, value());
        return s;
    }

    /// <summary>A text that doesn't say who the other one is leaves that to the friendship behind it.</summary>
    static void NameFriend(ActionRun run, string? told)
    {
        if (run.Initiator.m_bIsPlayer == run.Receiver.m_bIsPlayer) return;
        var (other, word) = run.Initiator.m_bIsPlayer ? (run.Receiver, "[接受者]") : (run.Initiator, "[发起者]");
        if (told?.Contains(word, StringComparison.Ordinal) == true) return;
        foreach (var line in run.Rewards.Concat(run.Failures))
            if (line.name is "好友度" or "关系") line.with = other.getName();
    }

    /// <summary>"灵石x10，心情x5"; a loss reads "修真资质-3".</summary>
    static string TextOf(List<VK_DoAction_R> lines)
    {
        var text = Join(getShowList(lines), num => num >= 0 ? "x" + Number(num) : Number(num));
        return text == "" && lines.Exists(IsHeldBack) ? "瓶颈未破" : text;
    }

    /// <summary>The same for a price, which is told without its sign.</summary>
    static string TextOfCosts(List<VK_DoAction_R> lines) => Join(lines, num => "x" + Number(Math.Abs(num)));

    static string Join(List<VK_DoAction_R> lines, Func<double, string> amount)
    {
        var text = new StringBuilder();
        foreach (var line in lines) text.Append(text.Length > 0 ? "，" : "").Append(line.with is { } friend ? $"与{friend}的好友度" : line.name).Append(line.unchanged ?? amount(line.num));
        return text.ToString();
    }

    static string Number(double num) => num.ToString(CultureInfo.InvariantCulture);
}
