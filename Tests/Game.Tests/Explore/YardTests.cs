/*
 * Plays the chest puzzle of the courtyard and checks what it keeps: steps, pushed chests and the
 * right to begin anew. Come opens the yard, or reuses the open one, and loads a round into it;
 * Push then walks step by step. The data folder belongs to the test and outlives each session, so
 * Begin can close the game and open it again over the same save.
 */
namespace Varnok.Tests;

/// <summary>The courtyard with its chests.</summary>
public sealed class YardTests : IDisposable
{
    /// <summary>
    /// Three steps to the right solve it: the first reaches the chest, the second pushes it one
    /// cell, the third puts it on the goal.
    /// </summary>
    const string Content = "#######\n#@ $ .#\n#######";

    readonly string folder = Directory.CreateTempSubdirectory("varnok").FullName;
    Session session = null!;

    public YardTests() => Begin();

    void Begin()
    {
        // There is no session yet when the constructor calls this. Later the old one is closed
        // before another opens the same folder.
        session?.Dispose();
        session = Session.Open(new Computer { DataFolder = folder }, World.Above);
        session.StartGame();
        New.Player();
    }

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    static SokobanMa Come(int round, string content = Content)
    {
        var yard = SokobanMa.GI() ?? UIManage.GI().ShowTianDao();
        yard.Flush(new() { round = round, content = content });
        return yard;
    }

    void Push(string ways)
    {
        foreach (char way in ways)
        {
            SokobanMa.GI()!.ToPos(way);
            session.Stage.Settle();
        }
    }

    [Fact]
    public void Each_tap_of_a_quick_finger_is_a_step()
    {
        var yard = Come(3);
        for (int taps = 0; taps < 3; taps++)
        {
            yard.m_oRight.Click();
            // A single step of the stage, not Settle, so the next tap can come while the last move
            // is still under way. None of the three may be lost.
            session.Stage.Step();
        }
        session.Stage.Settle();
        Assert.Equal(("步数:3", true), (yard.m_oTimes.Text, yard.IsSolved));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // his line was lost, or the game was closed over it
    public void Chests_stay_where_they_were_pushed_until_somebody_begins_anew(bool hasLeft)
    {
        var yard = Come(3);
        Push("rrr");
        if (hasLeft) yard.Remove();
        else Begin();
        yard = Come(3);
        Assert.Equal(("步数:3", true), (yard.m_oTimes.Text, yard.IsSolved));
        yard.Remove();
        // Puts the chest one cell further right in the same round. Pushes kept for the old layout
        // don't fit this one, so the count starts at 0.
        yard = Come(3, Content.Replace("$ ", " $", StringComparison.Ordinal));
        Assert.Equal("步数:0", yard.m_oTimes.Text); // a newer game has moved its chest
        yard.Remove();
        Assert.Equal("步数:0", Come(4).m_oTimes.Text); // another yard
        Push("r");
        // The yard is still open here, and loading the same round into it counts as asking for a
        // new beginning. Only after Remove is progress taken up again.
        Assert.Equal("步数:0", Come(4).m_oTimes.Text); // he has asked for it anew
        Push("r");
        SokobanMa.GI()!.Remove();
        // Progress was kept by Remove just before, so the changed m_oBirthT alone must make it
        // void.
        ManageSave.GI().getSaveData().m_oBirthT++;
        Assert.Equal("步数:0", Come(4).m_oTimes.Text); // he lives in another world, too
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(40, true)]
    [InlineData(SokobanMa.MostSteps, false)] // there is nothing else that he could do
    public void A_long_way_isnt_thrown_away_by_a_finger_that_missed_its_arrow(int steps, bool isAsked)
    {
        var yard = Come(1);
        // Goes right and left in turn between the two free cells, so the chest is never touched
        // and the yard never solved, however many steps are made.
        for (int step = 0; step < steps; step++) yard.ToPos("rl"[step % 2], isImmediately: true);
        yard.m_oAgain.Click();
        session.Stage.Settle();
        Assert.Equal(isAsked, ConfirmWin.GI() != null);
    }

    [Fact]
    public void Whoever_is_too_tired_to_understand_isnt_asked_whether_he_wants_to()
    {
        ManagePerson.GI().m_oPlayerPD.setXingDongLi(7);
        var yard = Come(1);
        Push("rrr");
        Understand();
        // Seven points are one too few, so he gets the message and no question.
        Assert.Equal((false, null, "参悟天道要8点行动力，你有7点。"), (yard.m_oCanWuC.IsOfUse, ConfirmWin.GI(), UIManage.GI().LastCenterText));
        // Brings him to exactly 8 while the yard stays open. The next click must see the new
        // number, and 8 has to be enough.
        ManageWS4Normal.WS_FreeFlushXDL(new() { isSuc = true, now = 8, add = 1 });
        Understand();
        Assert.True(yard.m_oCanWuC.IsOfUse);
        Assert.NotNull(ConfirmWin.GI());

        void Understand()
        {
            yard.m_oCanWuC.Click();
            session.Stage.Settle();
        }
    }
}
