/*
 * Takes a copied table row through judging, pricing, telling and applying. DoAction fills one
 * ActionRun, whose reward, failure and cost lists the steps share. Previews, unmet costs,
 * confirmations and limits return before Finish, the only place here that hands lines to the
 * persons. A random row passes control on to its next row instead.
 */
namespace Varnok;

// One action from its conditions to its outcome.
public sealed partial class VK_RelationGen
{
    /// <summary>Judges and applies the row named <paramref name="n"/>.</summary>
    /// <param name="isAnswered">A quiz was answered right: that is a success whatever the row's conditions say.</param>
    public VK_Rel_A_D? DoAction(M_PData f_pd, M_PData to_pd, string n, SaveData sd, VK_PlayerActionMsg? playerMsg,
        bool isAnswered = false)
    {
        var options = playerMsg ?? new();
        if (VK_Relation_Action.GI().getD4Name(n) is not { } row) return null;
        var run = new ActionRun(row, f_pd, to_pd, sd) { MostPills = options.MostPills };
        if (!Romance.Allows(row, f_pd, to_pd)) return Refuse(run, "年岁");

        var instead = Instead(row, f_pd);
        flushReward(run);
        flushCondi(run);
        // A right answer skips getCondiSuc altogether, so whatever a condition would add to the
        // costs is not added either.
        run.IsSuccess = isAnswered || getCondiSuc(run);
        if (row.type == VK_RAOD_Type.随机 && !options.IsPreview) return GoOn(run, options);

        // Must come before AddCosts: Train reads run.Costs as the pills used, rebuilds that list
        // and empties row.cost, so a price added earlier would be taken for pills.
        flushRewardList(run);
        // Trims the very lines that are told and applied later: at friendship 95 with the player,
        // a gain of 10 becomes 5.
        KeepWhatCounts(run.Rewards, run);
        KeepWhatCounts(run.Failures, run);
        AddCosts(run);
        var outcome = options.IsUntold ? null : OutcomeOf(run);
        if (!options.IsPreview) NameFriend(run, outcome);
        var (rewards, costs, failures) = (TextOf(run.Rewards, run), TextOfCosts(run.Costs), TextOf(run.Failures, run));
        if (options.IsPreview)
        {
            (options.r_s, options.c_s, options.f_s) = (rewards, costs, failures);
            return run.Outcome;
        }
        if (run.Outcome.e == VK_Rel_A_E.基础消耗不满足) return run.Outcome;

        string Fill(string? told) => ReplaceDoActionS(f_pd, to_pd, sd, told ?? "", rewards, costs, failures);
        if (options.CheckClick && row.need_confim)
        {
            // Nothing is applied yet. The row's first failure text serves as the question, and
            // only a call without CheckClick gets past this point.
            run.Outcome.e = VK_Rel_A_E.需确定;
            run.Outcome.tag = Fill(row.failed?.FirstOrDefault());
            return run.Outcome;
        }
        // Told as things stand before the run changes them.
        var text = Fill(outcome) + (run.IsSuccess ? instead + run.SuccessAddition : "");
        return IsLimited(run, options) ? run.Outcome : Finish(run, text, options);
    }

    static VK_Rel_A_D Refuse(ActionRun run, string missing)
    {
        run.Outcome.e = VK_Rel_A_E.基础消耗不满足;
        run.Outcome.tag = missing + "不足";
        return run.Outcome;
    }

    /// <summary>A random row only decides which of its two rows comes next.</summary>
    static VK_Rel_A_D? GoOn(ActionRun run, VK_PlayerActionMsg options)
    {
        // Entry 0 follows success, entry 1 failure; a name the table doesn't know ends the action
        // with null.
        var next = G_Fun.getListOne4Idx(run.Row.resultTo, run.IsSuccess ? 0 : 1);
        if (next == null || VK_Relation_Action.GI().getD4Name(next) is not { } row) return null;
        var initiator = VK_Game.GI().InitiatorOf(row, run.Receiver, run.Save) ?? run.Initiator;
        return VK_Game.GI().RunVK_R_D(row, initiator, run.Receiver, run.Save, options);
    }

    void AddCosts(ActionRun run)
    {
        var row = run.Row;
        for (var i = 0; i < row.cost?.Count; i++)
        {
            if (row.cost[i] is "[渡劫丹药]" or "[接受者灵石]") continue; // the condition itself has added what is paid
            var (name, count) = row.cost[i] == "[身价灵石]"
                ? ("灵石", (int)getSJLS(run.Receiver))
                : (row.cost[i], G_Fun.getListOne4Idx(row.costV, i));
            // The initiator pays, even where the price was worked out from the receiver. When
            // Payment gives null, the cost stays one line.
            foreach (var part in Payment(run.Initiator, name, count) ?? [(name, count)])
                run.Costs.Add(NewDAR(part.Name, part.Count, isFrom: true));
        }
    }

    static bool IsLimited(ActionRun run, VK_PlayerActionMsg options)
    {
        run.Outcome.isSuc = run.IsSuccess;
        var refusal = VK_Game.GI().CheckT(run.Receiver, run.Row, run.Save, run.IsSuccess);
        // A test run ignores the refusal; otherwise it ends the run before any line is applied.
        if (refusal == VK_Rel_A_E.默认 || IsTest) return false;
        run.Outcome.e = refusal;
        VK_Game.GI().PrintActionEnd(run, options);
        return true;
    }

    VK_Rel_A_D Finish(ActionRun run, string text, VK_PlayerActionMsg options)
    {
        // Read before the lines are applied, since one of them may marry the two; only a wedding
        // made by this run is celebrated.
        var wereMarried = Romance.AreMarried(run.Initiator, run.Receiver);
        Apply(run, run.IsSuccess ? run.Rewards : run.Failures, isCost: false);
        // Success always pays; failure pays only with is_fail_cost and outside a test, as && binds
        // tighter than ||.
        if (run.IsSuccess || run.Row.is_fail_cost && !IsTest) Apply(run, run.Costs, isCost: true);
        if (!options.IsUntold) CountOutcome(run);
        if (run.Initiator.m_bIsPlayer && run.Receiver == run.Initiator) VK_Game.ShareTale(text, run.Save);
        run.Outcome.tag = text;
        VK_Game.GI().PrintActionEnd(run, options);
        if (!wereMarried && run.IsWithPlayer && Romance.AreMarried(run.Initiator, run.Receiver)) LifeSum.Celebrate(run.Save, run.Other.getName());
        return run.Outcome;
    }

    void Apply(ActionRun run, List<VK_DoAction_R> lines, bool isCost)
    {
        foreach (var line in lines)
        {
            // The cast drops the fraction, so 2.7 applies as 2. Costs of 5 and -5 both take 5
            // away.
            var amount = (int)line.num;
            FlushOne(line.name, isCost ? -Math.Abs(amount) : amount, run.Initiator, run.Receiver, line, run.Save);
        }
    }

    static bool IsTest => MainBaseWin.GI()?.isTest == true;
}
