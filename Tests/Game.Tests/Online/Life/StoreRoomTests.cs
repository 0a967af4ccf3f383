namespace Varnok.Tests;

/// <summary>What lies in the storage room is seen kind by kind.</summary>
public sealed class StoreRoomTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(0, "目前没有物品保存")]
    [InlineData(3, "这一格还空着。")]
    public void Whoever_has_stored_other_things_isnt_told_that_there_is_nothing(int shovels, string told)
    {
        session.StartGame();
        New.Player();
        var stored = new WS_MI_GetChangKuRC();
        if (shovels > 0) stored.dic["洛阳铲"] = new() { num = shovels, lv = 1, baseN = "洛阳铲" };
        var room = new ChangKuWin(stored);
        room.listBtn[0].Click();
        Assert.Equal((0, told), (room.ChooseListP.Count, room.Gap));
    }
}
