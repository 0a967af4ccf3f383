namespace Varnok;

// Who came up the mountain on the same night, and whom a grown-up meets.
public sealed partial class VK_Game
{
    const int LikesHisNeighbour = 20, LikesAStranger = 3, LikesAfterATale = 2;

    static readonly (string SurName, string Name, bool IsFeMale, string Past)[] friends =
    [
        ("石", "满仓", false, "他爹打铁，他三岁就抡锤。"),
        ("纪", "小灯", true, "她家挨着镖局，数拳长大。"),
    ];

    internal static IEnumerable<string> FriendsOfStories => friends.Select(friend => friend.SurName + friend.Name);

    /// <summary>Two of the disciples are the friends of whom the letters tell: as old as the hero, and known to him.</summary>
    internal void MeetFriends(SaveData sd)
    {
        var player = sd.m_oPlayer!;
        var disciples = sd.m_dicPD.Values.Where(person => person.m_oJob == Disciple && !person.m_bIsPlayer && !player.m_oRelation_D.isHave(person.getName()))
            .Take(friends.Length).ToList();
        foreach (var (person, friend) in disciples.Zip(friends))
        {
            sd.m_dicPD.Remove(person.getName());
            (person.SurName, person.Name, person.isFeMale, _) = friend;
            person.flushFullName();
            person.m_uAge = player.m_uAge;
            sd.m_dicPD.Add(person.getName(), person);
            VK_RelationGen.GI().AddF(player, person, LikesHisNeighbour, sd);
            player.m_oRelation_D.dic[person.getName()].new_y = 0;
        }
        FlushTouXiang(sd);
    }

    /// <summary>Whatever the friends go through together brings them closer. What is done to one of them says itself what it brings.</summary>
    internal static void ShareTale(string told, SaveData sd)
    {
        var player = sd.m_oPlayer!;
        foreach (string friend in FriendsOfStories)
            if (told.Contains(friend, StringComparison.Ordinal) && player.m_oRelation_D.isHave(friend) && sd.m_dicPD.TryGetValue(friend, out var person))
                VK_RelationGen.GI().AddF(player, person, LikesAfterATale, sd);
    }

    /// <summary>
    /// Lives begun before 2027 know them only from their letters, and would hear of them no more. At most one of the two can
    /// have died: where both are missing, they were never there. Can go in 2028.
    /// </summary>
    internal void TakeOverFriends(SaveData sd)
    {
        if (!FriendsOfStories.Any(sd.m_dicPD.ContainsKey)) MeetFriends(sd);
    }

    /// <summary>One of those friends. What could happen with anybody leaves them out: they have their own stories.</summary>
    static bool IsFriendOfStories(M_PData person) => friends.Any(friend => friend.Name == person.Name && friend.SurName == person.SurName);

    /// <summary>What such a friend did before he came up the mountain; empty for all others.</summary>
    internal static string PastOf(M_PData person) =>
        Array.Find(friends, friend => friend.Name == person.Name && friend.SurName == person.SurName).Past ?? "";

    /// <summary>Whoever comes of age without knowing anybody to court meets the one who is nearest to his age.</summary>
    static M_PData? MeetSomebody(SaveData sd)
    {
        var player = sd.m_oPlayer!;
        List<M_PData> possible = [.. sd.m_dicPD.Values.Where(person => person.isFeMale != player.isFeMale && !IsFriendOfStories(person)
            && !VK_RelationOneD.IsPD_Marry(person) && Romance.MayCourt(person, player))];
        if (possible.Exists(person => player.m_oRelation_D.isHave(person.getName())) || possible.MinBy(person => person.m_uAge) is not { } nearest) return null;
        VK_RelationGen.GI().AddF(player, nearest, LikesAStranger, sd);
        return nearest;
    }
}
