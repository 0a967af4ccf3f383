namespace Varnok.Server;

/// <summary>
/// Everybody who lives in the worlds. Who is played stays in memory, as long as memory and file agree.
/// </summary>
sealed class Characters(Rules rules)
{
    readonly Dictionary<int, Character> loaded = [];
    readonly HashSet<int> played = [];

    /// <summary>Who was looked at while the present request is answered.</summary>
    readonly HashSet<int> touched = [];

    /// <summary>Who is played and was forgotten before his game had heard that he has rested.</summary>
    readonly HashSet<int> rested = [];

    /// <summary>The number of somebody new. It was never anybody else's.</summary>
    public int NewNumber() => 1 + rules.Data.Number($"SELECT max(id) FROM (SELECT id FROM character UNION ALL SELECT id FROM gone)");

    public Character? Find(int id)
    {
        if (Load(id) is not { } character) return null;
        touched.Add(id);
        character.Rest(rules.Clock.Now);
        return character;
    }

    /// <summary>Somebody who is played at this moment, to be looked at and not changed.</summary>
    public Character? Here(int id) => played.Contains(id) ? Load(id) : null;

    /// <summary>Nobody else is played in his world at this moment.</summary>
    public bool IsAlone(int id, int world) => !played.Any(one => one != id && Load(one)?.World == world);

    /// <summary>Somebody comes and plays him, in place of another.</summary>
    public void Play(int id, int before)
    {
        if (before != id) Leave(before);
        if (id != 0) played.Add(id);
    }

    /// <summary>Nobody plays him any more; the file knows him.</summary>
    public void Leave(int id)
    {
        played.Remove(id);
        loaded.Remove(id);
        rested.Remove(id);
    }

    /// <summary>The request was kept. Who was only looked at need not be remembered.</summary>
    public void Settle()
    {
        foreach (int id in touched)
            if (!played.Contains(id)) loaded.Remove(id);
        touched.Clear();
    }

    /// <summary>
    /// The request was refused: whatever it did in memory is forgotten. Most are refused before they do anything, and who is
    /// still as the file knows him need not be read again.
    /// </summary>
    public void Forget(bool isWhole = false)
    {
        foreach (int id in touched)
            if (loaded.TryGetValue(id, out var one) && !(isWhole && played.Contains(id) && one.IsAsKept))
            {
                loaded.Remove(id);
                if (one.HasRested && played.Contains(id)) rested.Add(id);
            }
        touched.Clear();
    }

    Character? Load(int id)
    {
        if (!loaded.TryGetValue(id, out var character) && (character = Character.Read(rules.Data, id)) != null)
        {
            loaded.Add(id, character);
            character.HasRested = rested.Remove(id);
        }
        return character;
    }
}
