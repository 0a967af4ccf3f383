namespace Varnok;

// How often an action may run with the same receiver.
public sealed partial class VK_Game
{
    /// <summary>Tests one counter and, unless only asked, counts the use. False: used up.</summary>
    public bool CheckSD_T(string to_n, string a_n, Dictionary<string, Dictionary<string, int>> check_dic, int checkTime,
        bool isOnlyCheck, bool isOnlyAdd)
    {
        if (checkTime == 0 && !isOnlyAdd) return true;
        if (!check_dic.TryGetValue(to_n, out var uses)) check_dic[to_n] = uses = [];
        var count = uses.GetValueOrDefault(a_n);
        if (!isOnlyAdd && count >= checkTime) return false;
        if (!isOnlyCheck) uses[a_n] = count + 1;
        return true;
    }

    /// <summary>
    /// The limits of a run per year and per life: tells which one refuses it, and counts a use that none refuses.
    /// </summary>
    /// <param name="isS">The run succeeds.</param>
    /// <param name="isOnlyCheck">Ask, and count nothing.</param>
    public VK_Rel_A_E CheckT(M_PData to_pd, VK_RelationActionOneD ra_action, SaveData sd, bool isS = true,
        bool isOnlyCheck = false)
    {
        if (!isS && ra_action.UnFaildAddRound && !ra_action.NeedAddRound) return VK_Rel_A_E.默认;
        if (!Allows(sd.m_oDicRoundA_Time, ra_action.round_time)) return VK_Rel_A_E.每回合只能够一次;
        return Allows(sd.m_oDicGameA_Time, ra_action.game_time) ? VK_Rel_A_E.默认 : VK_Rel_A_E.游戏中次数已经满了;

        bool Allows(Dictionary<string, Dictionary<string, int>> counters, int limit) =>
            CheckSD_T(to_pd.getName(), ra_action.CounterKey, counters, limit, isOnlyCheck, ra_action.NeedAddRound);
    }
}
