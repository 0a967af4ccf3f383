using System.Text;

namespace Varnok;

/// <summary>Runs the world of the map that is being made, and answers its maker as a server would.</summary>
static class EditorWorld
{
    public const string Healed = "满血";

    /// <summary>More than any hand has written.</summary>
    const int MostBytes = 1_000_000;

    /// <summary>Makes tables of a changed map. All its files change, or none.</summary>
    public static WS_ED_SaveActionRC Publish(WS_ED_SaveActionC ask)
    {
        var tools = EM_Control.GI()!;
        var tables = MapTables.Of(tools.Changing, tools.m_oSettting.m_oLastID);
        return tables.Values.Sum(Encoding.UTF8.GetByteCount) > MostBytes ? Refused("地图太大了，存不下。")
            : Session.Current.Computer.Judge?.FaultOf(tables) is { } fault ? Refused(fault)
            : !tools.Write(tools.Changing, tables) ? Refused("保存失败，请检查磁盘空间。")
            : new() { isSuc = true };
    }

    static WS_ED_SaveActionRC Refused(string why) => new() { tips = why };

    /// <summary>The nodes whose rewards the player has had, and doesn't get again.</summary>
    public static List<string> Done() =>
        [.. Session.Current.Happened.Where(id => ManageCharacterAction.GI().getActionByID(id, isAllowNull: true) is { isNet: true })];

    /// <summary>What isn't among these can be done again.</summary>
    public static WS_ED_SaveFB_ResultRC SetDone(WS_ED_SaveFB_ResultC ask)
    {
        HashSet<string> open = [.. Done().Except(ask.dic_run.Keys)];
        Session.Current.Happened.ExceptWith(open);
        ManageSave.GI().getSaveData().m_dicSaveP.GetValueOrDefault(ManageSave.Rewarded)?.RemoveAll(open.Contains);
        return new() { isSuc = true, dic_run = Done().ToDictionary(id => id, _ => true) };
    }

    public static WS_ED_OneEventRC Happen(WS_ED_OneEventC ask) =>
        ask.key == Healed ? new() { isSuc = true, key = ask.key } : new() { tips = "输入错误。" };
}
