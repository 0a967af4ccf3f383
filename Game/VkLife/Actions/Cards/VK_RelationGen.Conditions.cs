namespace Varnok;

// Does an action succeed?
public sealed partial class VK_RelationGen
{
    /// <summary>
    /// Works out what each condition means in this run, and adds those that are also paid to the price.
    /// </summary>
    public void flushCondi(ActionRun run)
    {
        var row = run.Row;
        if (row.condiK is not { } keys || row.condiV is not { } values) return;
        for (var i = 0; i < keys.Count; i++)
        {
            var condition = Meant(run, new(keys[i], values[i]));
            if (i < row.cond_f_K?.Count)
                condition = condition with
                {
                    Value = (int)(condition.Value * getRate(run, row.cond_f_K[i],
                    row.mm_c_f_Range[i], row.mm_c_fRate[i], G_Fun.getListOne4Idx(row.cond_is_to, i)))
                };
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
            if (Holds(run, new(keys[i], values[i]))) continue;
            isSuccess = false;
            if (!G_Fun.getListOne4Idx(row.condi_a_cost, i)) continue;
            run.Outcome.e = VK_Rel_A_E.基础消耗不满足;
            string missing = ActionKeywords.Conditions.Find(keys[i])?.Missing?.Invoke(run) ?? keys[i];
            run.Outcome.tag = missing + "不足" + VK_HuoDong.GI().WhereToFind(missing);
        }
        return isSuccess;
    }

    /// <summary>Does the initiator own what the row takes, whatever else it asks?</summary>
    public bool CanPay(ActionRun run)
    {
        var row = run.Row;
        for (var i = 0; i < row.condiK?.Count; i++)
        {
            if (!G_Fun.getListOne4Idx(row.condi_a_cost, i)) continue;
            if (!Holds(run, Meant(run, new(row.condiK[i], G_Fun.getListOne4Idx(row.condiV, i))))) return false;
        }
        return true;
    }

    /// <summary>Is there something that must be so and isn't, whatever luck he has?</summary>
    public bool IsInVain(ActionRun run)
    {
        var (keys, values) = (run.Row.condiK ?? [], run.Row.condiV ?? []);
        return keys.Zip(values, (key, value) => Meant(run, new(key, value)))
            .Any(condition => condition.Key == "随机" ? condition.Value <= 0 : !Holds(run, condition));
    }

    /// <summary>Some conditions stand for others, which depend on who does it to whom.</summary>
    static Condition Meant(ActionRun run, Condition condition) =>
        ActionKeywords.Conditions.Find(condition.Key)?.Becomes?.Invoke(run, condition) ?? condition;

    static bool Holds(ActionRun run, Condition condition) =>
        ActionKeywords.Conditions.Find(condition.Key)?.Holds?.Invoke(run, condition.Value) ?? Payment(run.Initiator, condition.Key, condition.Value) != null;
}
