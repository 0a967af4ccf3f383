namespace Varnok;

public sealed partial class SaveData
{
    internal const string Sister = "妹妹";
    const int Most = 80, MostOfSister = 60, Least = 20, LeastOfSister = 40;

    /// <summary>Nobody can like somebody better.</summary>
    public const int MostFriendship = Most + Least;

    /// <summary>How much somebody likes the player: everybody does a little from the start.</summary>
    public double getFriend(string name) => (name == Sister ? LeastOfSister : Least) + (m_dicD.GetValueOrDefault(name)?.m_uFriend ?? 0);

    public void SaveFriend(string name, double value)
    {
        if (!m_dicD.TryGetValue(name, out var friend)) m_dicD[name] = friend = new CharacterSaveD { name = name };
        friend.m_uFriend = value;
    }

    /// <summary>Changes a friendship within its bounds and tells how much it grew.</summary>
    public double AddFriend(string name, double change)
    {
        double old = m_dicD.GetValueOrDefault(name)?.m_uFriend ?? 0;
        double now = Math.Clamp(old + change, 0, name == Sister ? MostOfSister : Most);
        SaveFriend(name, now);
        return Math.Max(0, now - old);
    }

    /// <summary>
    /// Wherever somebody who lives with the player is known by his name, he has another one; where he has none, his place is free.
    /// </summary>
    public void Rename(string name, string? now)
    {
        if (m_dicPD_SD.Remove(name, out var person) && now != null)
        {
            person.n = now;
            m_dicPD_SD[now] = person;
        }
        foreach (var (place, one) in m_oPlayer!.getDW().ToList())
            if (one.n == name && now == null) m_oPlayer.subDW(place);
            else if (one.n == name) one.n = now!;
        foreach (var faction in m_dicShiLiD.Values)
            if (faction.dicPD_Name.Remove(name, out string? city) && now != null) faction.dicPD_Name[now] = city;
    }
}
