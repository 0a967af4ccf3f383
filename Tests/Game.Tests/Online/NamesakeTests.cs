namespace Varnok.Tests;

/// <summary>The tables grow from version to version, and may get somebody who is called like a player.</summary>
public sealed class NamesakeTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData("孟添茶")] // of a table
    [InlineData("金之首领2")] // made from one
    public void Whoever_had_his_name_first_still_comes_in(string name)
    {
        session.StartGame();
        var player = new M_PData { Name = name, m_uAge = 30, m_bIsPlayer = true, XiuZhenExp = 777 };
        Manage.WS_GetFreeSaveDataFun4_FS(G_Fun.getObToJosn(new SaveData { m_uYear = 1, m_uMonth = 1, m_uDay = 1, sd_type = (int)SaveDataE.YueKa_FS, m_oPlayer = player }), null);
        Assert.Equal((name, 777), (ManagePerson.GI().m_oPlayerPD.getName(), ManagePerson.GI().m_oPlayerPD.XiuZhenExp));
        Assert.Same(ManagePerson.GI().m_oPlayerPD, ManagePerson.GI().getPDByName(name));
    }
}
