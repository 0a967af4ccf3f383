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

    /// <summary>The limits of a run per year and per life; a refusal is written into <paramref name="ret"/>.</summary>
    public VK_Rel_A_D CheckT(M_PData f_pd, M_PData to_pd, VK_RelationActionOneD ra_action, SaveData sd, bool isS,
        VK_Rel_A_D ret, bool isPrint, bool isOnlyCheck, VK_PlayerActionMsg? playerMsg)
    {
        if (!isS && ra_action.UnFaildAddRound && !ra_action.NeedAddRound) return ret;

        var receiver = to_pd.getName();
        bool Allows(Dictionary<string, Dictionary<string, int>> counters, int limit) =>
            CheckSD_T(receiver, ra_action.CounterKey, counters, limit, isOnlyCheck, ra_action.NeedAddRound);

        if (!Allows(sd.m_oDicRoundA_Time, ra_action.round_time)) ret.e = VK_Rel_A_E.每回合只能够一次;
        else if (!Allows(sd.m_oDicGameA_Time, ra_action.game_time)) ret.e = VK_Rel_A_E.游戏中次数已经满了;
        else return ret;

        if (isPrint) PrintActionEnd(f_pd, to_pd, ra_action.name, ret, sd, playerMsg);
        return ret;
    }

    /// <summary>Would the limits let this row run? Counts nothing.</summary>
    internal bool IsWithinLimits(VK_RelationActionOneD row, M_PData initiator, M_PData receiver, SaveData sd) =>
        CheckT(initiator, receiver, row, sd, true, new(), false, true, null).e == VK_Rel_A_E.默认;
}
