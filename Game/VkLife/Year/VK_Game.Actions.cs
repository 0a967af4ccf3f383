namespace Varnok;

// Starting an action between two persons, and telling how it ended.
public sealed partial class VK_Game
{
    /// <summary>Hears the name of every row that begins; reports of self-played lives count with it.</summary>
    public Action<string>? RowRuns { get; set; }

    /// <summary>Runs the row of that name. The player comes to it in full health.</summary>
    public VK_Rel_A_D? RunVK_R_D(string n, M_PData f_pd, M_PData t_pd, SaveData sd, VK_PlayerActionMsg? playerMsg)
    {
        if (VK_Relation_Action.GI().getD4Name(n) is not { } row) return null;
        sd.m_oPlayer!.flushHPMP();
        return RunVK_R_D(row, f_pd, t_pd, sd, playerMsg);
    }

    /// <summary>Runs a copied row: a popup opens its card and has no outcome yet.</summary>
    public VK_Rel_A_D? RunVK_R_D(VK_RelationActionOneD vk_r_a, M_PData f_pd, M_PData t_pd, SaveData sd,
        VK_PlayerActionMsg? playerMsg)
    {
        var options = playerMsg ?? new();
        if (vk_r_a.type == VK_RAOD_Type.无) return null;
        RowRuns?.Invoke(vk_r_a.name);
        if (f_pd != t_pd && (f_pd.m_bIsPlayer || t_pd.m_bIsPlayer)) KeepFacesApart(f_pd.m_bIsPlayer ? t_pd : f_pd, sd);
        if (vk_r_a.type != VK_RAOD_Type.弹窗) return VK_RelationGen.GI().DoAction(f_pd, t_pd, vk_r_a.name, sd, options);
        if (!Romance.Allows(vk_r_a, f_pd, t_pd)) return null;
        foreach (var (name, job) in vk_r_a.offices ?? [])
            sd.m_dicPD.GetValueOrDefault(name)?.m_oJob = job;
        if (isAutoRun) return ChooseForPlayer(vk_r_a, f_pd, t_pd, sd, options);
        G_Fun.Print("显示弹窗 " + vk_r_a.name);
        MainBaseWin.GI()?.ShowDoActionWin(vk_r_a, f_pd, t_pd, options.isGX, options);
        return null;
    }

    static VK_Rel_A_D? ChooseForPlayer(VK_RelationActionOneD card, M_PData f_pd, M_PData t_pd, SaveData sd,
        VK_PlayerActionMsg options)
    {
        if (card.dati_name != null)
            return VK_RelationGen.GI().DoAction(f_pd, t_pd, card.name, sd, options, isAnswered: true);
        var next = G_Fun.getListRand(card.resultTo?.FindAll(name => name != "无") ?? []);
        return next == null ? null : VK_RelationGen.GI().DoAction(f_pd, t_pd, next, sd, options);
    }

    /// <summary>Runs one event of the groups, if one can happen.</summary>
    public void RunVK4Event(SaveData sd, List<string> list_event, bool isShowWin)
    {
        if (VK_Relation_Action.GI().getD4Event(sd, list_event) is not { } found) return;
        RunVK_R_D(found.vk_d, found.f_pd, found.to_pd, sd, new(showWin: isShowWin, isPlayerMsg: found.isPlayerMsg));
    }

    /// <summary>Tells the player how an action ended, when it is any business of the player's.</summary>
    public void PrintActionEnd(ActionRun run, VK_PlayerActionMsg options)
    {
        var (initiator, receiver, outcome) = (run.Initiator, run.Receiver, run.Outcome);
        G_Fun.Print($"{initiator.m_oJob} {initiator.getName()} 对 {receiver.m_oJob} {receiver.getName()} 行动 {run.Row.name}");
        G_Fun.Print($"结果 {outcome.e} 描述 {outcome.tag}");
        if (!options.IsUntold && (initiator.m_bIsPlayer || receiver.m_bIsPlayer || options.isPlayerMsg))
            MainBaseWin.GI()?.DoAction4Result(outcome, receiver.getName(), options);
    }
}
