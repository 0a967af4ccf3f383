/*
 * Plays through the news that RealmNews.Tell adds to the save when cultivation reaches a new
 * realm. SitDown opens the practice window in a part of the online chapter, and Told sets an
 * experience, asks for news and hands back the lines that were added. The calls within a test
 * build on each other: the first sets the mark, later ones are measured by what was told before.
 * Two tests also send experience through Diligence and WS_FreeFlushJJ, as the server would.
 */
namespace Varnok.Tests;

/// <summary>Whoever grows into another realm above is told.</summary>
public sealed class RealmNewsTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);
    readonly M_PData player;

    public RealmNewsTests()
    {
        session.KV.bIsLoadData = session.KV.bIsSaveData = false; // what the other test was told is remembered among the settings
        session.StartGame();
        player = New.Player();
    }

    public void Dispose() => session.Dispose();

    /// <summary>He practises there, and has nothing else before him.</summary>
    void SitDown(int part)
    {
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, part);
        UIManage.GI().ShowXiuLianWin();
        session.Stage.Step();
    }

    /// <summary>
    /// Gives only the lines that this call to Tell added, because the list of the save keeps the
    /// earlier ones; an empty string means no news.
    /// </summary>
    string Told(double cultivation)
    {
        player.XiuZhenExp = cultivation;
        int before = ManageSave.GI().getSaveData().m_oListAddText.Count;
        RealmNews.Tell();
        return string.Concat(ManageSave.GI().getSaveData().m_oListAddText.Skip(before));
    }

    [Fact]
    public void Each_step_is_told_once_and_a_great_realm_has_a_page_of_its_own()
    {
        SitDown(MapPart.Home);
        Assert.Equal("", Told(500)); // where he was before anybody looked
        Assert.Contains("炼气三重天", Told(700));
        Assert.Equal("", Told(800));
        Assert.Equal("", Told(500)); // lost, and learned again
        Assert.Equal("", Told(700));
        Assert.Contains("你到筑基了", Told(2701));
        Assert.IsType<ContinuePlot>(session.Stage.Top);
        // The open page holds the news back without using it up: once the page is gone, the same
        // 4000 is told.
        Assert.Equal("", Told(4000)); // he is still reading
        session.Stage.Top!.Destroy();
        session.Stage.Step();
        Assert.Contains("筑基二重天", Told(4000));
    }

    /// <summary>
    /// 900 is the first look and 901 lies in the same realm, so both are silent; 1201 is the first
    /// step that counts.
    /// </summary>
    [Fact]
    public void Nobody_is_congratulated_on_his_first_breath()
    {
        SitDown(MapPart.Home);
        Assert.Equal("", Told(900) + Told(901));
        Assert.Contains("炼气五重天", Told(1201));
    }

    [Fact]
    public void Nobody_sees_himself_in_another_realm_before_his_world_knows_it_and_then_he_is_told()
    {
        SitDown(MapPart.Home);
        player.m_sLastXiuLian = "心法";
        Assert.Equal("", Told(590));
        session.Diligence.Hear(player.BodyExp, 590, begun: 8);
        // 590 and 5 would make 595, yet he shows 599, still in the second realm. The third is told
        // when Diligence hears 603.
        ManageWS4Normal.WS_FreeFlushJJ(new() { add_x = 5 }); // an encounter, say
        Assert.Equal("炼气二重天", XiuLianJingJie.GI().CultivationRealm(player).name);
        Assert.Equal(599, player.XiuZhenExp);
        Assert.Equal("", Told(player.XiuZhenExp));
        session.Diligence.Hear(player.BodyExp, 603);
        Assert.Contains("炼气三重天", Told(player.XiuZhenExp));
    }

    /// <summary>
    /// Fifty short of the top, a gain of 96 would carry him 46 beyond it. He stops at the top and
    /// nothing stays unpaid.
    /// </summary>
    [Fact]
    public void Whom_a_gain_fills_up_is_full_here_too_and_ready_for_his_thunder()
    {
        double full = XiuLianJingJie.GI().getCanToJJ(0).to;
        player.m_sLastXiuLian = "心法";
        session.Diligence.Hear(player.BodyExp, full - 50, begun: 5);
        ManageWS4Normal.WS_FreeFlushJJ(new() { add_x = 96 });
        Assert.Equal((full, 0), (player.XiuZhenExp, XiuLianManage.GI().Unpaid.Experience));
    }

    [Fact]
    public void In_the_other_realm_a_great_realm_is_told_like_any_other()
    {
        SitDown(MapPart.OtherRealm);
        Assert.Equal("", Told(500));
        Assert.Contains("你的修真到了筑基", Told(2701));
    }

    [Fact]
    public void Whoever_begins_anew_in_another_world_is_told_again()
    {
        SitDown(MapPart.Home);
        Assert.Equal("", Told(700));
        // Another time of birth makes him somebody else, so 500 is a first look again and the
        // third realm is news once more.
        ManageSave.GI().getSaveData().m_oBirthT = 7; // the first who comes has the same number everywhere
        Assert.Equal("", Told(500));
        Assert.Contains("炼气三重天", Told(700));
    }
}
