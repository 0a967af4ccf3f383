namespace Varnok.Server;

/// <summary>Everybody who lives in the worlds. Who is here stays in memory, as long as memory and file agree.</summary>
sealed class Characters(Rules rules)
{
    readonly Dictionary<int, Character> loaded = [];

    /// <summary>Who was looked at while the present request is answered.</summary>
    readonly HashSet<int> touched = [];

    public Character? Find(int id)
    {
        if (!loaded.TryGetValue(id, out var character))
        {
            character = Character.Read(rules.Data, id);
            if (character == null) return null;
            loaded.Add(id, character);
        }
        touched.Add(id);
        character.Rest(rules.Clock.Now);
        return character;
    }

    /// <summary>Somebody who is played at this moment; never anybody who would have to be read first.</summary>
    public Character? Here(int id) => loaded.GetValueOrDefault(id);

    /// <summary>The request was kept, and so was everything in memory.</summary>
    public void Settle() => touched.Clear();

    /// <summary>The request was refused: whatever it did in memory is forgotten.</summary>
    public void Forget()
    {
        foreach (int id in touched) loaded.Remove(id);
        touched.Clear();
    }

    /// <summary>He has gone; the file knows him.</summary>
    public void Forget(int id) => loaded.Remove(id);
}
