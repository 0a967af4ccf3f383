using Newtonsoft.Json;

namespace Varnok;

/// <summary>The files in which games are saved.</summary>
public sealed partial class SaveData
{
    /// <summary>
    /// How the story stood this morning, and some turns ago, for who loses it today. Nobody chooses these slots from a
    /// list.
    /// </summary>
    public const string MorningSlot = "jq_morning", EarlierSlot = "jq_earlier";

    /// <summary>Stories that were put down for an older save.</summary>
    static readonly string[] putDown = ["jq_kept1", "jq_kept2", "jq_kept3"];

    /// <summary>How a story that was put down there stood some turns before.</summary>
    static string EarlierOf(string slot) => slot + "_earlier";

    /// <summary>Where one of two stories lies while they change places, and stays if the program ends then.</summary>
    const string BetweenSlot = "jq_between";

    /// <summary>So many of the last years of a life are kept, for the day when its save can't be read.</summary>
    const int KeptYears = 3;

    /// <summary>The slots of each world, the automatic one first. What lies on a server has none.</summary>
    static readonly Dictionary<World, SD_TitleC[]> slots = new()
    {
        [World.Life] = [new("自动存档", "kiv_save01"), .. Enumerable.Range(0, KeptYears).Select(year => new SD_TitleC("", YearSlot(year)))],
        [World.Story] = [new("自动存档", "jq_save00"), new("第一章结束", "jq_save01"), new("第二章结束", "jq_save02"), new("第三章结束", "jq_save03"),
            .. putDown.Append(BetweenSlot).Select(slot => new SD_TitleC("放下的故事", slot)),
            new("", MorningSlot), new("", EarlierSlot), .. putDown.Select(slot => new SD_TitleC("", EarlierOf(slot)))],
    };

    /// <summary>Where a year of a life is kept, until a later one needs the place.</summary>
    public static string YearSlot(int year) => $"kiv_year{year % KeptYears}";

    /// <summary>Every slot of a world.</summary>
    public static IEnumerable<string> Slots(World world) =>
        slots.GetValueOrDefault(world, []).Select(slot => slot.path);

    /// <summary>The slot that finished actions are saved to.</summary>
    public static string? AutomaticSlot => Slots(Session.Current.World).FirstOrDefault();

    /// <summary>The file of a slot.</summary>
    public static string PathOf(string slot) =>
        Path.Combine(Session.Current.Computer.DataFolder, "save", slot + ".data");

    /// <summary>When a slot was written: two stories may have been put down in the same month of theirs.</summary>
    public static DateTime WrittenAt(string slot) => File.GetLastWriteTime(PathOf(slot));

    public static bool isFileExists(string slot) => File.Exists(PathOf(slot));

    /// <summary>The saves of the story that exist, as the player may choose them.</summary>
    public static List<SD_TitleC> getTitleList() =>
        [.. slots[World.Story].Where(slot => slot.title.Length > 0 && isFileExists(slot.path))];

    /// <summary>
    /// Reads a slot. Where an older one cannot be read, the game that was being played goes on; without that one the answer is
    /// a new, empty record. What cannot be read is put aside, so that the next save does not write over it, and the player is told.
    /// </summary>
    public static SaveData Load(string? name = null)
    {
        if (!KV.GI().bIsLoadData) return new SaveData();
        if ((name ?? AutomaticSlot) is not { } slot) return new SaveData();
        string path = PathOf(slot);
        try
        {
            var record = Read(path);
            TimeManage.GI().SetTime(record.m_uYear, record.m_uMonth, record.m_uDay);
            return record;
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            if (problem is not (FileNotFoundException or DirectoryNotFoundException)) Session.Current.PutAside(path, "存档", problem);
            if (slot != AutomaticSlot) return Load();
            EarlierSaves.Offer(); // also to whoever was asked last time and left without an answer
            return new SaveData();
        }
    }

    /// <summary>A whole save that can be played; anything else is a <see cref="JsonException"/>.</summary>
    internal static SaveData Read(string path)
    {
        using var file = SaveFiles.OpenText(path);
        using var bytes = new MemoryStream();
        file.BaseStream.CopyTo(bytes);
        if (!CheatFun.CheckDigest(bytes.GetBuffer().AsSpan(0, (int)bytes.Length)))
            throw new JsonException("Something has changed the save since it was written.");
        bytes.Position = 0;
        using var text = new StreamReader(bytes);
        var record = G_Fun.ReadJson<SaveData>(text) ?? throw new JsonException("The save is empty.");
        if (record.Fault() is { } fault) throw new JsonException($"The save can't be played: {fault}.");
        record.m_oListAddText = Brighten(record.m_oListAddText);
        return record;
    }

    /// <summary>
    /// Logs begun before 2027 write yellow a shade darker. Who has spoken in it shouldn't seem to have said nothing yet. Can go in 2028.
    /// </summary>
    internal static List<string> Brighten(List<string> told) =>
        [.. told.OfType<string>().Select(line => line.Replace("[FFEA04FF]", "[FFEB04FF]", StringComparison.Ordinal))];

    /// <summary>
    /// Reads a save's text and turns the calendar to its date; a broken one, or one without a date, gives a new record.
    /// </summary>
    public static SaveData LoadByString(string text)
    {
        try
        {
            var record = G_Fun.getObFromJosn<SaveData>(text);
            if (record is null or { m_uYear: -1, m_uMonth: -1, m_uDay: -1 }) return new SaveData();
            TimeManage.GI().SetTime(record.m_uYear, record.m_uMonth, record.m_uDay);
            return record;
        }
        catch (JsonException problem)
        {
            G_Fun.Log("Load Error " + problem.Message);
            return new SaveData();
        }
    }
}
