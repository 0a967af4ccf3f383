namespace Varnok;

/// <summary>Small things that other rooms keep in the save.</summary>
public sealed partial class ManageSave
{
    const string Sister = "妹妹";

    /// <summary>Friendship of a person with the player; -1 for the player.</summary>
    public double getFriend(string name)
    {
        var sd = getSaveData();
        if (name == sd.m_oPlayer?.getName()) return -1;
        return (name == Sister ? 40 : 20) + (sd.m_dicD.GetValueOrDefault(name)?.m_uFriend ?? 0);
    }

    public void SaveFriend(string name, double value)
    {
        var friends = getSaveData().m_dicD;
        if (!friends.TryGetValue(name, out var friend)) friends[name] = friend = new CharacterSaveD { name = name };
        friend.m_uFriend = value;
    }

    /// <summary>Changes a friendship within its bounds and tells how much it grew.</summary>
    public double AddFriend(string name, double change)
    {
        double old = getSaveData().m_dicD.GetValueOrDefault(name)?.m_uFriend ?? 0;
        double now = Math.Clamp(old + change, 0, name == Sister ? 60 : 80);
        SaveFriend(name, now);
        return Math.Max(0, now - old);
    }

    /// <summary>Puts a text on a named list, once.</summary>
    public void AddSaveP(string list, string text)
    {
        var lists = getSaveData().m_dicSaveP;
        if (!lists.TryGetValue(list, out var texts)) lists[list] = texts = [];
        if (!texts.Contains(text)) texts.Add(text);
    }

    /// <summary>Is the text on that list? A condition that holds for everybody today holds every text.</summary>
    public bool isExistP(string list, string text) =>
        Action4Priority.GI().getFullCondi().ContainsKey(list) || getSaveData().m_dicSaveP.TryGetValue(list, out var texts) && texts.Contains(text);

    /// <summary>Companions, spouses and children by name.</summary>
    public OrderedDictionary<string, PD_SD> getPD_SD() => getSaveData().m_dicPD_SD;

    public PD_SD? getPD_SD(string name) => SD?.m_dicPD_SD.GetValueOrDefault(name);

    /// <summary>Those of one kind, or who once were of it.</summary>
    public List<PD_SD> getPDByE(PD_SD_E kind, bool HavePreE) =>
        [.. getPD_SD().Values.Where(person => person.e == kind || HavePreE && person.preE == kind)];

    public void SavePD_SD(PD_SD person)
    {
        if (SD != null && person.n != null) SD.m_dicPD_SD[person.n] = person;
    }

    /// <summary>Gives one of them a new name.</summary>
    public void ChangePD_SD(string old, string now)
    {
        if (!getPD_SD().Remove(old, out var person)) return;
        person.n = now;
        getPD_SD()[now] = person;
    }

    public void SaveHJ(string name) => getSaveData().m_dicHJ.TryAdd(name, true);

    public Dictionary<string, bool> getHJ_State() => getSaveData().m_dicHJ;

    public void SetLiChang(int value) => getSaveData().m_uPlayerLiChang = value;
}
