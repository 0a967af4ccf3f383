/*
 * Builds the small world that the action tests share: a player, a second person, a save holding
 * both, and an action table that starts empty. The constructor puts the save, a window and one
 * realm in place before a derived constructor or a test runs. A test adds its rows with Row and
 * then calls Run, which loads the table if needed and performs the named row from player to other.
 */
namespace Varnok.Tests;

/// <summary>A player, one other person, and an action table of a few rows.</summary>
public abstract class ActionFixture : IDisposable
{
    protected readonly Session session = Session.Open();
    protected readonly VK_RelationActionD table = new();
    protected readonly M_PData player = New.Person("我");
    protected readonly M_PData other = New.Person("韩雪");
    protected readonly SaveData sd;

    protected ActionFixture()
    {
        player.m_bIsPlayer = true;
        other.isFeMale = true;
        sd = new SaveData { m_uYear = 12, m_oPlayer = player, m_dicPD = { ["我"] = player, ["韩雪"] = other } };
        session.Saves.SetSD(sd);
        session.Screen = new MainBaseWin { isSave = false };
        // One realm for everybody is enough here.
        var realm = new JingJieOneData { name = "炼气一重天", from = 0, to = 12000, JJ_Idx = 1, sub_jj = 1, yaoK = "渡劫丹", yaoV = 3 };
        XiuLianJingJie.GI().dicX_JJ_YaZhi[0] = realm;
        ManageExplains.GI().getDicExplains()["灵草"] = new() { name = "灵草", type = "植物" };
    }

    public void Dispose()
    {
        session.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>A default row that succeeds unless its conditions say otherwise.</summary>
    protected VK_RelationActionOneD Row(string name, Action<VK_RelationActionOneD>? change = null)
    {
        // The id is the number of rows so far, so the first row is "0", the key by which
        // ActionRewardTests finds its row again. The change runs before the row is stored.
        var row = new VK_RelationActionOneD
        {
            id = $"{table.data.Count}",
            name = name,
            type = VK_RAOD_Type.默认,
            success = ["成"],
            failed = ["败"],
            condiK = ["随机"],
            condiV = [100],
        };
        change?.Invoke(row);
        table.data.Add(row.id, row);
        return row;
    }

    protected VK_Rel_A_D? Run(string name, VK_PlayerActionMsg? options = null)
    {
        Load();
        return session.Actions.DoAction(player, other, name, sd, options);
    }

    /// <summary>The table is complete.</summary>
    protected void Load()
    {
        // Prepares the table on the first call and again if another table has taken its place, as
        // after StartGame. Further runs keep the prepared one.
        if (!ReferenceEquals(session.ActionTable.m_oData, table)) session.ActionTable.m_oData = table.Prepare();
    }
}
