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
                return (Text(nameof(M_PData.m_sTouXiang)), Text(nameof(M_PData.SurName)) + Text(nameof(M_PData.Name)), hero[nameof(M_PData.m_uAge)] is JValue { Value: long age } ? (int)age : 0);
            }
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem)) { }
        return null;
    }

    /// <summary>Is this an older save that takes the place of the story that is being played?</summary>
    public static bool IsOlder(string? slot) =>
        slot != null && slot != MorningSlot && slot != Slots(World.Story).First();

    /// <summary>
    /// Keeps the story that was being played, before the opened one takes its place. Of too many the one that had come
    /// least far makes room.
    /// </summary>
    public static bool PutDown(string opened) =>
        KeepIn(putDown.Where(slot => slot != opened).MinBy(slot => isFileExists(slot) ? DateOf(slot)?.getNum() ?? 0 : -1)!);

    /// <summary>Keeps the story, as it was saved last, in another slot too. False when the disk refuses, which the player is told.</summary>
    public static bool KeepIn(string slot)
    {
        string played = Slots(World.Story).First();
        if (!KV.GI().bIsSaveData || !isFileExists(played)) return true;
        try
        {
            SaveFiles.Write(PathOf(slot), SaveFiles.Read(PathOf(played)));
            return true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Session.Current.SavingFailed(PathOf(slot), problem);
            return false;
        }
    }
}
