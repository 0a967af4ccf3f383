/*
 * Shows three tools of the map editor: switching a map's events on or off, taking back what was
 * already done on it, and refilling the player's health. The first two open a table through the
 * desk, and the table hands its rows, column by column, to a callback that applies them. Switched
 * events go through Keep, which saves and reloads the map, while the other two send a message and
 * act in its reply.
 */
namespace Varnok;

// Events that are on or off, what was done already, and the player's health.
public sealed partial class EM_Control
{
    /// <summary>
    /// Place, Switch and Id head the columns and are also the keys by which the callbacks find them
    /// again.
    /// </summary>
    const string Place = "坐标", Switch = "触发", On = "1", Off = "0", Nowhere = "无", Id = "编号";

    /// <summary>Every condition of an event that an action asks for, in order.</summary>
    static IEnumerable<string> getFuBenCondiList(IReadOnlyDictionary<string, MC_ActionOne_D> dic) =>
        dic.Values.SelectMany(node => node.priorityName ?? []).Where(condition => condition.Contains(Flag, StringComparison.Ordinal));

    /// <summary>
    /// Asks the running game anew at each use, and can differ from the saved m_oCondiList.
    /// </summary>
    static List<string> SwitchedOn => ManageCharacterAction.getListFuBenCondi();

    void EventList()
    {
        var on = SwitchedOn;
        // Both lists keep one order, so a row's name and switch belong together. Flag + "阿飞_初遇" is
        // shown as "阿飞_初遇", which is also the key looked up in Files.Persons.
        List<string> conditions = [.. getFuBenCondiList(Files.Actions)], names = conditions.ConvertAll(condition => condition.Replace(Flag, "", StringComparison.Ordinal));
        var fixedText = new EM_CD_SLO_Setting { m_oType = EM_CD_ShowOneType.NoEdit };
        desk.ShowChangeData("事件列表", null, new()
        {
            [Names] = new(200, names, fixedText),
            [Place] = new(65, names.ConvertAll(name => Files.Persons.GetValueOrDefault(name) is { m_vPos: var (x, y) } ? $"{x},{y}" : Nowhere), fixedText),
            [Switch] = new(50, conditions.ConvertAll(condition => on.Contains(condition) ? On : Off)),
        }, EventListCB, new()
        {
            about = "每请来一个人，他的事就记在这儿。1是开着，0是关着。",
            isShowDel = false,
            isShowMove = false,
            isShowAdd = false,
            addList = [new("跳转", EventListOneCB), new("写", EventListTale)],
        });
    }

    bool EventListCB(Dictionary<string, List<string>> dic)
    {
        // Every row is checked before anything changes, so a single "2" or empty field refuses the
        // whole table.
        if (dic[Switch].Exists(text => text is not (On or Off)))
        {
            UIManage.GI().Refuse("触发选项只能选择0，1");
            return false;
        }
        // A copy, because Keep puts the old list back when saving is refused.
        List<string> before = SwitchedOn, on = [.. m_oSettting.m_oCondiList];
        foreach (var (name, state) in dic[Names].Zip(dic[Switch]))
        {
            string condition = Flag + name;
            // What the game already had on isn't added, so an event missing from the saved list
            // stays out of it while its row still says 1.
            if (state == On && !before.Contains(condition)) on.Add(condition);
            if (state == On) continue;
            on.Remove(condition);
            ManageCharacterAction.RemoveFuBenCondi(condition);
        }
        // The map itself is unchanged; only the list of events differs.
        return Keep(Files, on);
    }

    /// <summary>Opens what somebody says at an event, also while he stands elsewhere.</summary>
    void EventListTale(Dictionary<string, List<string>> dic) => desk.TurnTo(() => WriteTale(dic[Names][0]));

    static void EventListOneCB(Dictionary<string, List<string>> dic)
    {
        if (dic[Place][0] != Nowhere && dic[Place][0].Split(',') is [var x, var y])
            GoToMapPos((G_Fun.String2Int(x), G_Fun.String2Int(y)));
    }

    /// <summary>What the player has done on this map; without a row he can do it again.</summary>
    void FB_EventList() => desk.ShowChangeData("副本事件", null, new()
    {
        [Id] = new(150, [.. EditorWorld.Done().Select(EM_PersonAction.Told)], new() { m_oType = EM_CD_ShowOneType.NoEdit }),
    }, FB_EventListCB, new()
    {
        about = "试玩时领过的，都记在这儿。删掉一行，就能再领一回；好友度不退，出了编辑器再进来，才从头算起。",
        isShowLimit = false,
        isShowAdd = false,
        isShowMove = false,
    });

    static bool FB_EventListCB(Dictionary<string, List<string>> dic)
    {
        // The table holds texts, not ids, so each id is kept if its text is still among the rows.
        // Ids with the same text stay or go together.
        EditorMessages.SaveRun.Ask(new() { dic_run = EditorWorld.Done().Where(id => dic[Id].Contains(EM_PersonAction.Told(id))).ToDictionary(id => id, _ => true) }, reply =>
        {
            UIManage.GI().ShowCenterText("上传成功");
            FlushMap();
            Manage.RunPosTo(reply.dic_run.Keys, isClear: true);
        });
        return true;
    }

    static void fullHP_CB() => EditorMessages.OneEvent.Ask(new() { key = EditorWorld.Healed }, reply =>
    {
        // Health is refilled only when the reply carries the key that was asked for.
        if (reply.key == EditorWorld.Healed) ManagePerson.GI().m_oPlayerPD.flushHPMP();
        UIManage.GI().ShowCenterText(reply.key + " 成功");
    });
}
