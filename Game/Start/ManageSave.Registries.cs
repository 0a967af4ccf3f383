namespace Varnok;

/// <summary>Small things that other rooms keep in the save.</summary>
public sealed partial class ManageSave
{
    /// <summary>Who was talked with and at which node, and the nodes whose rewards were given. Both lists are forgotten every evening.</summary>
    internal const string TalkedToday = "当天已谈话", Rewarded = "奖励已领取";

    /// <summary>Texts between two days that the player has read to their end.</summary>
    internal const string Read = "读过";

    static readonly string[] listsOfTheDay = [TalkedToday, Rewarded];
    const int ActionPointsOfADay = 3;

    /// <summary>Puts a text on a named list, once.</summary>
    public void AddSaveP(string list, string text) => AddOnce(getSaveData().m_dicSaveP, list, text);

    /// <summary>Is the text on that list? A condition that holds for everybody today holds every text.</summary>
    public bool isExistP(string list, string text) =>
        Action4Priority.GI().getFullCondi().ContainsKey(list) || Holds(getSaveData().m_dicSaveP, list, text);

    /// <summary>Things that can be picked up once.</summary>
    public void AddGetGoods(string key) => getSaveData().m_dicGetGoods.TryAdd(key, true);

    public bool IsGetGoods(string key) => getSaveData().m_dicGetGoods.ContainsKey(key);

    public void SubGetGoods(string key) => getSaveData().m_dicGetGoods.Remove(key);

    /// <summary>Illusion realms (幻境) that were passed.</summary>
    public void SaveHJ(string name) => getSaveData().m_dicHJ.TryAdd(name, true);

    public Dictionary<string, bool> getHJ_State() => getSaveData().m_dicHJ;

    public void SetLiChang(int value) => getSaveData().m_uPlayerLiChang = value;

    public void DayStart() => ClearRemovePD();

    /// <summary>Talks and rewards begin anew, and the player is rested.</summary>
    public void DayEnd()
    {
        ForgetDay(getSaveData());
        ManagePerson.GI().m_oPlayerPD.m_uXingDongLi = ActionPointsOfADay;
    }

    /// <summary>Midnight in the shared world: the same for the player himself, whoever he is at the moment.</summary>
    public void Midnight()
    {
        if ((SD_Back4FB ?? SD) is { } own) ForgetDay(own);
    }

    static void ForgetDay(SaveData life)
    {
        foreach (string list in listsOfTheDay) life.m_dicSaveP.Remove(list);
    }

    static void AddOnce(Dictionary<string, List<string>> lists, string list, string text)
    {
        if (!lists.TryGetValue(list, out var texts)) lists[list] = texts = [];
        if (!texts.Contains(text)) texts.Add(text);
    }

    static bool Holds(Dictionary<string, List<string>> lists, string list, string text) =>
        lists.TryGetValue(list, out var texts) && texts.Contains(text);
}
