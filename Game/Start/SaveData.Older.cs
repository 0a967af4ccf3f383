using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Varnok;

// Whoever goes on from an older save of the story keeps the one he was playing.
public sealed partial class SaveData
{
    /// <summary>The date of a save, read without the rest of it; null when it has none.</summary>
    public static TimeData? DateOf(string slot)
    {
        var date = new TimeData();
        try
        {
            using var file = new JsonTextReader(SaveFiles.OpenText(PathOf(slot)));
            for (file.Read(); file.Read() && file.TokenType == JsonToken.PropertyName;)
            {
                string? name = (string?)file.Value;
                if (name == nameof(m_uYear)) date.m_uY = file.ReadAsInt32() ?? -1;
                else if (name == nameof(m_uMonth)) date.m_uM = file.ReadAsInt32() ?? -1;
                else if (name == nameof(m_uDay)) date.m_uD = file.ReadAsInt32() ?? -1;
                else file.Skip();
                if (date is { m_uM: > 0, m_uD: > 0 } && name == nameof(m_uDay)) return date;
            }
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem)) { }
        return null;
    }

    /// <summary>Whose life a slot keeps, read without the rest of it; null when there is none.</summary>
    public static (string Face, string Name, int Age)? HeroOf(string slot)
    {
        if (!isFileExists(slot)) return null;
        try
        {
            using var file = new JsonTextReader(SaveFiles.OpenText(PathOf(slot)));
            for (file.Read(); file.Read() && file.TokenType == JsonToken.PropertyName; file.Skip())
            {
                if ((string?)file.Value != nameof(m_oPlayer)) continue;
                file.Read();
                if (file.TokenType != JsonToken.StartObject) return null;
                var hero = JObject.Load(file);
                string Text(string key) => (hero[key] as JValue)?.Value as string ?? "";
                return (Text(nameof(M_PData.m_sTouXiang)),
                    Text(nameof(M_PData.SurName)) + Text(nameof(M_PData.Name)),
                    hero[nameof(M_PData.m_uAge)] is JValue { Value: long age } ? (int)age : 0);
            }
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem)) { }
        return null;
    }

    /// <summary>Is this an older save that takes the place of the story that is being played?</summary>
    public static bool IsOlder(string? slot) =>
        slot != null && slot != MorningSlot && slot != Slots(World.Story).First();

    /// <summary>
    /// Keeps the story that was being played, before the opened one takes its place; false when the disk refuses. One that was put
    /// down before changes places with it.
    /// </summary>
    public static bool PutDown(string opened)
    {
        bool isReturning = putDown.Contains(opened);
        string place = isReturning ? opened : PlaceForOne;
        if (!(isReturning ? ChangePlaces(opened) : KeepIn(place))) return false;
        MoveEarlier(place, opened);
        return true;
    }

    static bool ChangePlaces(string opened) => WithPlayed(opened, played =>
    {
        string between = PathOf(BetweenSlot); // whenever the program ends, both stand in the list
        if (File.Exists(between) && putDown.FirstOrDefault(slot => !isFileExists(slot)) is { } free) File.Move(between, PathOf(free)); // last time it ended there
        SaveFiles.Write(between, SaveFiles.Read(played));
        File.Move(PathOf(opened), played, overwrite: true);
        File.Move(between, PathOf(opened));
    });

    /// <summary>
    /// Its earlier days go with a story: nobody who loses one comes back to the days of another. One that goes on from the end of a
    /// chapter has no earlier day than that.
    /// </summary>
    static void MoveEarlier(string place, string opened)
    {
        string own = PathOf(EarlierSlot), kept = PathOf(EarlierOf(place)), next = place == opened ? kept : PathOf(opened);
        string? before = null, now = null;
        WithPlayed(EarlierOf(place), _ =>
        {
            (before, now) = (before ?? SaveFiles.Read(own), now ?? SaveFiles.Read(next));
            if (before.Length > 0) SaveFiles.Write(kept, before);
            if (now.Length > 0) SaveFiles.Write(own, now);
        });
    }

    /// <summary>How far the story had come that is lost when this one is opened; null while there is room for all.</summary>
    public static TimeData? MakesRoom(string opened) => putDown.Contains(opened) ? null : DateOf(PlaceForOne);

    /// <summary>Of too many the one that had come least far makes room.</summary>
    static string PlaceForOne => putDown.MinBy(slot => isFileExists(slot) ? DateOf(slot)?.getNum() ?? 0 : -1)!;

    /// <summary>Keeps the story, as it was saved last, in another slot too; false when the disk refuses.</summary>
    public static bool KeepIn(string slot) =>
        WithPlayed(slot, played => SaveFiles.Write(PathOf(slot), SaveFiles.Read(played)));

    /// <summary>
    /// Brings the file of the story that is played into a slot, if there is one; false when the disk refuses, and the player knows.
    /// </summary>
    static bool WithPlayed(string slot, Action<string> keep)
    {
        string played = PathOf(Slots(World.Story).First());
        if (!Manage.IsStory || !KV.GI().bIsSaveData || !File.Exists(played)) return true;
        try { keep(played); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            if (Session.Current.HasMadeRoom(PathOf(slot), problem)) return WithPlayed(slot, keep);
            Session.Current.SavingFailed(PathOf(slot), problem);
            return false;
        }
        return true;
    }
}
