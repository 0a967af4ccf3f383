namespace Varnok.Server.Tests;

/// <summary>The game itself, played against a test's world.</summary>
public static class Playing
{
    /// <summary>Goes up, as far as somebody who lives there.</summary>
    public static Session Play(this TestWorld world, string name) => world.Play(name, Session.Open(world: World.Above));

    /// <summary>The same in a game that was opened before.</summary>
    public static Session Play(this TestWorld world, string name, Session session)
    {
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
        session.Stage.Add(new ExploreManage());
        session.Login.EnterOwnWorld(new Door(world, name), name);
        Until(session, () => ManageSave.GI().HasGame && Manage.GI().m_uSeverStartT > 0 && WaitingMa.GI() == null);
        XiuLianUI_Ma.GI()?.Remove(); // he doesn't stay to watch himself practise
        return session;
    }

    /// <summary>
    /// The same for a test that waits for something meanwhile. A thread has room for one game, and whoever begins the next one there
    /// ends it: this one has a thread of its own.
    /// </summary>
    public static Task<Session> PlayApart(this TestWorld world, string name) =>
        Task.Factory.StartNew(() => world.Play(name), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    sealed class Door(TestWorld world, string name) : IOwnWorld
    {
        public async Task<OwnWorldDoor> Open() => new(world.Settings, await world.Server.TicketOf(name));
    }

    /// <summary>On the open character sheet: one point for strength, and yes to both questions.</summary>
    public static void SpendAPoint(this Session game)
    {
        var sheet = BattleStateMenu.GI()!;
        sheet.Points.Single(row => row.Name == "力量").Tap();
        game.Stage.Settle();
        ConfirmWin.GI()!.m_oOk.Click();
        sheet.ConfirmPoints.Click();
        game.Stage.Settle();
        ConfirmWin.GI()!.m_oOk.Click();
    }

    /// <summary>Waits until something has come. It always does, and soon; the limit only ends a broken world.</summary>
    public static async Task Until(Func<bool> isTrue, string what)
    {
        var limit = DateTime.UtcNow.AddSeconds(60);
        while (!isTrue())
        {
            Assert.True(DateTime.UtcNow < limit, $"It never came to that: {what}.");
            await Task.Yield();
        }
    }

    /// <summary>Lets a game go on until something is true. Nothing here takes long; the limit only ends a broken game.</summary>
    public static void Until(Session session, Func<bool> isTrue) => session.Run(() =>
    {
        var limit = DateTime.UtcNow.AddSeconds(30);
        while (!isTrue())
        {
            Assert.True(DateTime.UtcNow < limit,
                $"It never came to that. Last words: {session.Ui.LastCenterText}{ConfirmWin.GI()?.m_oTitleL.Text}, in front of {session.Stage.Top?.GetType().Name}.");
            session.Stage.Step();
            if (WaitingMa.GI() == null) Thread.Yield();
            else Thread.Sleep(10); // the game gives a server some seconds of its own time, and steps take next to none
        }
    });
}
