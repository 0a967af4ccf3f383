namespace Varnok;

/// <summary>The way back to the start.</summary>
public sealed partial class Manage
{
    /// <summary>Leaves this game at the end of the step; a new one starts from what is saved.</summary>
    public void LoginAgain()
    {
        KV.GI().isAutoLogin = KV.isAbove; // there he comes back as who he was: the ancestor, or his child in the other realm
        KV.GI().isAutoEnterXianZu = KV.isAbove && ManageSave.IsAncestor && !RoomMa.HasPlayedChild; // whoever was his child last is still being asked
        KV.GI().isAutoEnterRoom = KV.isAbove && ManageSave.GI().HasGame && ManageSave.getSDE() == SaveDataE.YueKa_Son;
        Enter(Session.Current.World);
    }

    /// <summary>Opens the start screen, where the other worlds have their doors.</summary>
    public void ShowStartWin() => UIManage.GI().ShowStartWin();

    /// <summary>Goes through the door of a world at the end of the step. What is played now is kept first.</summary>
    public static void Enter(World world, string? slot = null) =>
        Loom.QueueOnMainThread(() => Session.Current.StartAgain(world, slot));

    /// <summary>Forgets what belongs to one save, before another is loaded.</summary>
    public void ResetData()
    {
        Action4Priority.GI().ResetData();
        ManagePerson.GI().ResetData();
        ManageSave.GI().m_bIsLoadData = XiuLianManage.GI().isUseDuJieDan = LiLianMa.isLeiJi_Lose = false;
        (m_sCityFreeS, m_oFreeResD, EndOfRealm, IsBeaten) = ("", null, 0, false);
    }
}
