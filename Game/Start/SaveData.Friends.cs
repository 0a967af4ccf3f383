namespace Varnok;

public sealed partial class SaveData
{
    internal const string Sister = "妹妹";
    const int Most = 80, MostOfSister = 60;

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
}
