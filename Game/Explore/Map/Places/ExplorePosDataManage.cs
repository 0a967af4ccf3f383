using System.Globalization;

namespace Varnok;

/// <summary>Reads schedules, and runs their entries: somebody leaves, or comes into sight.</summary>
public sealed partial class ExplorePosDataManage
{
    const string Player = "player";

    /// <summary>The schedule of the part where the player is.</summary>
    public ExplorePosC_D m_oData { get; private set; } = new();

    /// <summary>The entries that the last file itself holds.</summary>
    readonly Dictionary<string, ExplorePosC_One_D> init_data = [];

    public static ExplorePosDataManage? GI() => ExploreManage.GI()?.m_oMEP;

    public Dictionary<string, ExplorePosC_One_D> getInitDic() => init_data;

    public OrderedDictionary<string, ExplorePosC_One_D> getDic() => m_oData.data;

    public ExplorePosC_One_D? getDById(string id) => m_oData.data.GetValueOrDefault(id);

    /// <summary>The schedule of a file as it is written.</summary>
    public static ExplorePosC_D loadData4D(string fileName)
    {
        var schedule = Manage.getTable<ExplorePosC_D>(fileName);
        schedule.Part = G_Fun.String2Int(Path.GetFileNameWithoutExtension(fileName).Split('_')[^1]);
        return schedule;
    }

    /// <summary>The schedule of a file, indexed; with <paramref name="isInit"/> it is the one in force.</summary>
    public ExplorePosC_D loadData(string fileName, bool isInit)
    {
        var schedule = loadData4D(fileName);
        if (isInit) m_oData = schedule;
        init_data.Clear();
        foreach (var (id, entry) in schedule.data) init_data.Add(id, entry);
        if (ShiLiMa.IsAttackSeen)
            foreach (var attacker in ShiLiMa.dicShiLiAtkPos.Values) schedule.data.TryAdd(attacker.id!, attacker);
        init4FreeMap(schedule);
        initD(schedule);
        return schedule;
    }

    /// <summary>Files the entries under their persons, once.</summary>
    public static void initD(ExplorePosC_D schedule)
    {
        if (schedule.TimeData.Count > 0) return;
        foreach (var entry in schedule.data.Values)
        {
            if (entry.name == Player) entry.name = ManagePerson.GI().m_oPlayerPD.getName();
            G_Fun.getAddListT4Dic(schedule.TimeData, entry.name ?? "", entry);
            entry.init();
        }
    }

    /// <summary>Puts somebody on a cell from the first day on, until his entry is run.</summary>
    public static void AddOne(string name, ExplorePosC_D schedule, int x, int y)
    {
        string id = (schedule.data.Count + 100000000).ToString(CultureInfo.InvariantCulture);
        schedule.data.Add(id, new() { id = id, name = name, pos = [x, y], isRemove = true });
    }

    /// <summary>Runs an entry: it goes, others of the same person go with it, or it comes into sight.</summary>
    public void RunPosD(string id, bool isFlush)
    {
        if (id != "-1") Run(getDById(id) ?? throw Missing(id));
        if (!isFlush || ExploreManage.GI() is not { } map) return;
        List<ExplorePosC_One_D> bystanders = Manage.IsStory ? map.PersonsAt(map.getNowPosS()) : [];
        map.UpdataCharacterPosD();
        map.showNPC(map.getNowPosS(), isShowSpeak: true, bystanders); // nobody says good day in the middle of a talk
    }

    /// <summary>Whoever has left this part is back.</summary>
    public void BringBack()
    {
        foreach (var entry in getDic().Values) ManageSave.GI().SubRemovePos(entry.name ?? "", entry.id ?? "");
    }

    /// <summary>Everybody goes where he belongs now, and those around the player greet him.</summary>
    public static void Flush()
    {
        if (ExploreManage.GI() is not { } map) return;
        map.UpdataCharacterPosD();
        map.showNPC(map.getNowPosS(), isShowSpeak: true);
    }

    static void Run(ExplorePosC_One_D entry)
    {
        var saves = ManageSave.GI();
        string name = entry.name ?? "", id = entry.id ?? "";
        G_Fun.Log("RunPosD " + id);
        if (Manage.GI().m_uNowChapter == 1 && name == ManagePerson.GI().m_oPlayerPD.getName())
            ExploreManage.GI()?.goToPos(entry.m_vPos, isCheckMoveTo: false, isCheckSame: false);
        foreach (string other in entry.RemovePos ?? []) saves.AddRemovePD(name, other);
        if (entry.isRemove) saves.AddRemovePD(name, id);
        if (entry.isRunShow) saves.AddRunShowPos(name, id);
        ShiLiMa.Leaves(entry);
    }

    static KeyNotFoundException Missing(string id)
    {
        GameLog.Current.Error("RunPosTo 为空！！ 运行 ID = " + id);
        return new($"The schedule of {ExploreManage.getFileName("config_character_pos")} has no entry {id}.");
    }
}
