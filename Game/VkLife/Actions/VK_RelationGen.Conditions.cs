/*
 * Turns the parallel lists condiK and condiV of an action row into a verdict. flushCondi writes
 * each resolved key and value back into the row and appends the payable ones to cost and costV;
 * getCondiSuc then reads those lists as they stand. So flushCondi comes first, and once per row:
 * another pass would scale the values and add the costs again.
 */
namespace Varnok;

// Does an action succeed?
public sealed partial class VK_RelationGen
{
    /// <summary>Works out what each condition means in this run, and adds those that are also paid to the price.</summary>
    public void flushCondi(ActionRun run)
    {
        var row = run.Row;
        if (row.condiK is not { } keys || row.condiV is not { } values) return;
        for (var i = 0; i < keys.Count; i++)
        {
            var condition = new Condition(keys[i], values[i]);
            if (ActionKeywords.Conditions.Find(condition.Key)?.Becomes is { } becomes) condition = becomes(run, condition);
            // Without cond_f_K the comparison is false and the value stays; otherwise the cast
            // cuts the fraction, so 15 at a rate of 0.5 becomes 7.
            if (i < row.cond_f_K?.Count)
                condition = condition with { Value = (int)(condition.Value * getRate(run, row.cond_f_K[i],
                    row.mm_c_f_Range[i], row.mm_c_fRate[i], G_Fun.getListOne4Idx(row.cond_is_to, i))) };
            (keys[i], values[i]) = (condition.Key, condition.Value);

            if (!G_Fun.getListOne4Idx(row.condi_a_cost, i)) continue;
            (row.cost ??= []).Add(condition.Key);
            (row.costV ??= []).Add(condition.Value);
        }
    }

    /// <summary>Do all conditions hold? A missing price refuses the run.</summary>
    public bool getCondiSuc(ActionRun run)
    {
        var row = run.Row;
        if (row.condiK is not { } keys || row.condiV is not { } values) return false;
        var isSuccess = true;
        for (var i = 0; i < keys.Count; i++)
        {
            var rule = ActionKeywords.Conditions.Find(keys[i]);
            if (rule?.Holds?.Invoke(run, values[i]) ?? run.Initiator.getGoodNum(keys[i]) >= values[i]) continue;
            // The loop goes on, so a later missing price still reaches the outcome; of several,
            // the last one names the tag.
            isSuccess = false;
            if (!G_Fun.getListOne4Idx(row.condi_a_cost, i)) continue;
            run.Outcome.e = VK_Rel_A_E.基础消耗不满足;
            run.Outcome.tag = (rule?.Missing?.Invoke(run) ?? keys[i]) + "不足";
        }
        return isSuccess;
    }
}
