namespace Varnok;

/// <summary>Of whom a text may speak only as long as they are there.</summary>
public static class StillHere
{
    /// <summary>Besides the friends, who stand in the register of the sect: who else may have gone, and the event that tells of it.</summary>
    static readonly Dictionary<string, string> others = new() { ["迟婆婆"] = "[婆婆睡了]" };

    static readonly string[] all = [.. VK_Game.FriendsOfStories, .. others.Keys];

    /// <summary>What a life has to be asked about before it is told this.</summary>
    public static List<string> NamedIn(string text) => [.. all.Where(name => text.Contains(name, StringComparison.Ordinal))];

    internal static bool AreAll(IEnumerable<string> named, SaveData life) => named.All(name => Is(name, life));

    /// <summary>Does the text speak only of what is so, and of nobody who has died?</summary>
    internal static bool IsTrue(string text, SaveData life)
    {
        foreach (var name in all)
            if (text.Contains(name, StringComparison.Ordinal) && !Is(name, life)) return false;
        return true;
    }

    /// <summary>A friend whom the player has left is gone from his stories as well.</summary>
    static bool Is(string name, SaveData life) => others.TryGetValue(name, out var farewell)
        ? !life.m_dicEvent.ContainsKey(farewell)
        : life.m_dicPD.ContainsKey(name) && life.m_oPlayer!.m_oRelation_D.isHave(name);

    /// <summary>An event can't happen without those of whom its card or one of its answers tells. To the last night all may come.</summary>
    internal static void MarkRows(VK_RelationActionD table)
    {
        var named = table.data.Values.ToDictionary(row => row, row => Romance.TextsOf(row).SelectMany(NamedIn).ToList()); // many cards lead to the same answer
        foreach (var row in table.data.Values)
        {
            if (string.IsNullOrEmpty(row.auto_key) || row.auto_key == "最后事件") continue;
            HashSet<string> seen = [];
            Queue<VK_RelationActionOneD> ahead = new([row]);
            while (ahead.TryDequeue(out var next))
            {
                if (!seen.Add(next.name)) continue;
                row.Speaks.UnionWith(named[next]);
                foreach (var name in Romance.LeadsTo(next))
                    if (table.name_data.GetValueOrDefault(name) is { } answer) ahead.Enqueue(answer);
            }
        }
    }
}
