namespace Varnok;

/// <summary>Of whom and what a text may speak only as long as it is there.</summary>
public static class StillHere
{
    /// <summary>Besides the friends, who stand in the register of the sect: a word, and in which lives it is true.</summary>
    static readonly (string Word, Predicate<SaveData> IsTrue)[] words =
    [
        ("迟婆婆", life => !life.m_dicEvent.ContainsKey("[婆婆睡了]")),
        ("大殿漏雨", life => !life.m_dicEvent.ContainsKey("[只保一棵]")),
        ("新炼的丹", life => LifeSum.BrewsOf(life) > 0),
    ];

    /// <summary>What a life has to be asked about before it is told this.</summary>
    public static List<string> NamedIn(string text) =>
        [.. VK_Game.FriendsOfStories.Concat(words.Select(known => known.Word)).Where(word => text.Contains(word, StringComparison.Ordinal))];

    internal static bool AreAll(IEnumerable<string> named, SaveData life) => named.All(word => Is(word, life));

    /// <summary>Does the text speak only of what is so, and of nobody who has died?</summary>
    internal static bool IsTrue(string text, SaveData life) => AreAll(NamedIn(text), life);

    static bool Is(string word, SaveData life) =>
        Array.Find(words, known => known.Word == word).IsTrue is { } isTrue ? isTrue(life) : life.m_dicPD.ContainsKey(word);

    /// <summary>An event can't happen without those of whom its card or one of its answers tells. To the last night all may come.</summary>
    internal static void MarkRows(VK_RelationActionD table)
    {
        foreach (var row in table.data.Values)
        {
            if (string.IsNullOrEmpty(row.auto_key) || row.auto_key == "最后事件") continue;
            HashSet<string> seen = [];
            Queue<VK_RelationActionOneD> ahead = new([row]);
            while (ahead.TryDequeue(out var next))
            {
                if (!seen.Add(next.name)) continue;
                row.Speaks.UnionWith(Romance.TextsOf(next).SelectMany(NamedIn));
                foreach (var name in Romance.LeadsTo(next))
                    if (table.name_data.GetValueOrDefault(name) is { } answer) ahead.Enqueue(answer);
            }
        }
    }
}
