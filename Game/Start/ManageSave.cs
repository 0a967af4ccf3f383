using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// Keeps the game that is played and saves it. Everything that asks for a save within one step gets a single one at the
/// step's end. The record becomes text on a worker; whoever wants to change the world meanwhile waits for it.
/// </summary>
public sealed partial class ManageSave
{
    readonly Dictionary<string, SaveData> waiting = [];
    Task copying = Task.CompletedTask;
    /// <summary>The last year of the life that was saved, now or before the game was opened.</summary>
    int? savedYear;
    SaveData? SD;

    /// <summary>While this holds, saves wait: the player chooses whether he goes on with an earlier one.</summary>
    internal Func<bool>? IsHeld { get; set; }

    /// <summary>The game ends while he is choosing: what has begun meanwhile isn't kept, and he is asked again next time.</summary>
    internal void ForgetHeld()
    {
        if (IsHeld?.Invoke() == true) waiting.Clear();
    }

    /// <summary>A save from outside was loaded.</summary>
    public bool m_bIsLoadData;

    public static ManageSave GI() => Session.Current.Saves;

    /// <summary>The game that is played.</summary>
    public SaveData getSaveData() =>
        SD ?? throw new InvalidOperationException("No life has begun: nothing was loaded and nothing generated.");

    /// <summary>Has a life begun?</summary>
    public bool HasGame => SD != null;

    /// <summary>The same, or none before a life has begun.</summary>
    public SaveData? Playing => SD;

    public void SetSD(SaveData? sd) => SD = sd;

    /// <summary>Who is played when a dungeon is over in which the player is somebody else.</summary>
    SaveData? SD_Back4FB;

    /// <summary>The player is somebody else for a while.</summary>
    public void SetFB_SD(SaveData sd)
    {
        SD_Back4FB ??= SD;
        Play(sd);
    }

    /// <summary>Is the player somebody else at the moment?</summary>
    public bool IsFB_SD => SD_Back4FB != null;

    /// <summary>The player's own game, also while he is somebody else.</summary>
    public SaveData Himself => SD_Back4FB ?? getSaveData();

    /// <summary>Another game begins: nobody comes back to the one before.</summary>
    public void ForgetOwn() => SD_Back4FB = null;

    /// <summary>He is himself again.</summary>
    public void BackSD_FromFB()
    {
        if (SD_Back4FB is not { } own) return;
        SD_Back4FB = null;
        Play(own);
    }

    static void Play(SaveData sd)
    {
        Manage.GI().ResetData();
        ManagePerson.GI().LoadDataByString(G_Fun.getObToJosn(sd), "", false);
        GI().init();
    }

    /// <summary>The kind of the game that is played.</summary>
    public static SaveDataE getSDE() => GI().SD?.getE() ?? default;

    /// <summary>Is an ancestor played, and not one of his children?</summary>
    public static bool IsAncestor => IsOfAncestor(getSDE());

    public static bool IsOfAncestor(SaveDataE kind) => kind is SaveDataE.YueKa_FS or SaveDataE.PK_FS;

    /// <summary>Reads a slot and, unless it is only looked at, plays it from now on.</summary>
    public SaveData Load(bool isOnlyLoad, string? slot = null)
    {
        Finish();
        var record = SaveData.Load(slot);
        if (Manage.IsLife && record.m_uYear != -1) savedYear = record.m_uYear;
        if (!isOnlyLoad) SD = record;
        return record;
    }

    /// <summary>Plays the game of a save text.</summary>
    public SaveData LoadByData(string text)
    {
        m_bIsLoadData = true;
        return SD = SaveData.LoadByString(text);
    }

    /// <summary>Asks for a save: of the game that is played, to the automatic slot, unless told otherwise.</summary>
    public SaveData? Save(bool b = true, SaveData? sd = null, string? slot = null)
    {
        if (!b || !KV.GI().bIsSaveData || (sd ?? SD) is not { } record) return SD;
        if ((slot ?? SaveData.AutomaticSlot) is not { } place) return SD;
        if (!SaveData.Slots(Session.Current.World).Contains(place)) return SD; // a map that somebody has drawn may speak the story's words
        record.sd_type = (int)SaveDataE.JuQing;
        if (Manage.IsStory) KeepDay(record);
        waiting[place] = record;
        return SD;
    }

    /// <summary>
    /// The story's date passes in its calendar, and its people stand in no record: their wounds last until the night. The yearly life has
    /// both in the record itself.
    /// </summary>
    static void KeepDay(SaveData record)
    {
        var today = TimeManage.GI().m_oD;
        (record.m_uYear, record.m_uMonth, record.m_uDay) = (today.m_uY, today.m_uM, today.m_uD);
        record.Wounds = ManagePerson.GI().getRunningPD().Values.Where(person => !person.m_bIsPlayer && !person.IsRested)
            .ToDictionary(person => person.getName(), person => new[] { person.m_uPD_NowHP, person.m_uPD_NowMP });
    }

    /// <summary>Deletes every save of this world; the others and the settings stay.</summary>
    public void DeleteData()
    {
        waiting.Clear();
        Finish();
        foreach (string slot in SaveData.Slots(Session.Current.World)) DeleteOne(slot);
    }

    /// <summary>
    /// On a full disk the years before make room for what is played now. Were there any? They stay while they are all that is left
    /// of a life whose own save couldn't be read.
    /// </summary>
    internal static bool DeleteYears()
    {
        var slots = SaveData.Slots(World.Life);
        if (!SaveData.isFileExists(slots.First())) return false;
        string[] years = [.. slots.Skip(1).Where(SaveData.isFileExists)];
        try { foreach (string year in years) DeleteOne(year); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { return false; } // another program reads it
        return years.Length > 0;
    }

    static void DeleteOne(string slot)
    {
        Session.Current.Files.Forget(SaveData.PathOf(slot));
        if (SaveData.isFileExists(slot)) File.Delete(SaveData.PathOf(slot));
    }

    public static string getJuQingSaveName(int idx) => idx switch { 0 => "jq_save01", 2 => "jq_save03", _ => "jq_save02" };

    /// <summary>Starts the saves that were asked for.</summary>
    public void Flush()
    {
        if (waiting.Count == 0 || IsHeld?.Invoke() == true) return;
        WaitForCopy();
        var session = Session.Current;
        session.Files.Finish(); // on a slow disk too, only the last action may be missing after a power cut
        (string path, SaveData record)[] saves = [.. waiting.Select(save => (SaveData.PathOf(save.Key), save.Value))];
        string? year = NewYear();
        waiting.Clear();
        copying = Task.Run(() =>
        {
            foreach (var (path, record) in saves)
            {
                try
                {
                    string text = CheatFun.AddDigest(G_Fun.getObToJosn(record, Formatting.Indented));
                    session.Files.Write(path, text);
                    if (year != null) session.Files.Write(year, text);
                }
                catch (Exception problem) when (problem is not OutOfMemoryException) { session.SavingFailed(path, problem); }
            }
        });
    }

    /// <summary>Where the save is kept a second time, if a year of the life has just begun.</summary>
    string? NewYear()
    {
        if (!Manage.IsLife || SD is not { m_uYear: var year }) return null;
        bool isNew = savedYear is { } last && last != year;
        savedYear = year;
        return isNew ? SaveData.PathOf(SaveData.YearSlot(year)) : null;
    }

    /// <summary>
    /// Writes a save to nowhere: the first one takes ten times as long, and nobody should wait for it.
    /// </summary>
    public void WarmUp()
    {
        var person = new M_PData();
        person.m_dicGoodsNum[""] = new GoodsInfoData();
        G_Fun.getObToJosn(new SaveData { m_oPlayer = person });
    }

    /// <summary>A save still reads the world. Who can wait doesn't change it now.</summary>
    public bool IsCopying => !copying.IsCompleted;

    /// <summary>Returns when the world may change again: the last save no longer reads it.</summary>
    public void WaitForCopy()
    {
        if (!copying.IsCompleted) copying.Wait();
    }

    /// <summary>Returns when everything that was asked for is on the disk.</summary>
    public void Finish()
    {
        Flush();
        WaitForCopy();
        Session.Current.Files.Finish();
    }
}
