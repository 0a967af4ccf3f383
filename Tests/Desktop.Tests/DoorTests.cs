/*
 * Goes from the life to the story and back, twice over, and checks that the sessions left behind
 * can be collected. Leave notes the current session as a weak reference and taps its way out to
 * the start menu; Arrive waits for the next world, clears what lies above it and reads on. The
 * references are counted only at the end.
 */
using System.Runtime.CompilerServices;
using Avalonia.Headless.XUnit;

namespace Varnok.Desktop.Tests;

public class DoorTests
{
    /// <summary>
    /// To the story and back to the life, by tapping: nothing of the worlds left behind may stay in memory.
    /// </summary>
    [AvaloniaFact]
    public void Between_the_worlds_nothing_is_carried_along()
    {
        using var game = new TestWindow();
        game.ReadOn();
        List<WeakReference> left = [];
        for (int round = 0; round < 2; round++)
        {
            Leave(game, left);
            game.Tap(StartMenu.GI()!.m_oJuQingClick);
            Arrive(game, World.Story);
            Leave(game, left);
            game.Tap(StartMenu.GI()!.LifeGo);
            Arrive(game, World.Life);
        }
        for (int i = 0; i < 4; i++)
        {
            game.Pass(0.1f);
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        // Two rounds note four sessions; the last is left out of the count, so the first three
        // must be dead.
        Assert.Equal(0, left.SkipLast(1).Count(session => session.IsAlive));
    }

    /// <summary>State, settings, 返回主界面, 确定.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static void Leave(TestWindow game, List<WeakReference> left)
    {
        left.Add(new(Session.Current));
        game.Tap(MainBaseWin.GI()?.m_oState ?? ExploreManage.GI()!.Top.State);
        StateMenuManage.GI()!.OnMyClick("设置");
        game.Pass(0.5f);
        game.Tap(StateMenuManage.GI()!.Settings.m_oBackStart);
        game.Tap(ConfirmWin.GI()!.m_oOk);
        game.Pass(1);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void Arrive(TestWindow game, World world)
    {
        // Waits 20 times 0.2, so 4 seconds at most; a world that hasn't come by then fails the
        // assertion below.
        for (int i = 0; i < 20 && Session.Current.World != world; i++) game.Pass(0.2f);
        ManageTutorial.GI()?.Destroy();
        Session.Current.Stage.Find<PlotAddItems>()?.Destroy(); // how he grew up is told elsewhere
        game.Pass(1);
        Assert.Equal(world, Session.Current.World);
        game.ReadOn();
    }
}
