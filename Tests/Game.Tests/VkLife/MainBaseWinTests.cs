namespace Varnok.Tests;

/// <summary>The main screen: bars, log, years and the end of a life.</summary>
public sealed class MainBaseWinTests : LifeFixture
{
    [Theory]
    [InlineData(3, 0.1f, "3")] // room for the number
    [InlineData(55, 0.55f, "55")]
    [InlineData(150, 1f, "150")]
    public void A_bar_shows_between_a_tenth_and_all(int value, float fill, string text)
    {
        Screen.SetSlider("魅力", value);
        Assert.Equal((fill, text), (Screen.dicSlider["魅力"].m_oSlider.Value, Screen.dicSlider["魅力"].m_oL.Text));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 4)]
    [InlineData(5, 1)]
    [InlineData(6, 0)]
    public void Years_until_the_contest(int year, int wait) => Assert.Equal(wait, MainBaseWin.getZM_RankNextY(new() { m_uYear = year }));

    [Theory]
    [InlineData(120, 50, "71")]
    [InlineData(30, 30, "1")]
    public void After_loading_the_end_of_the_log_is_there_again(int stored, int shown, string first)
    {
        World.m_oListAddText = [.. Enumerable.Range(1, stored).Select(line => $"{line}")];
        Screen.m_oTextList.Clear();
        Screen.initText();
        Assert.Equal((shown, first, $"{stored}"), (Screen.m_oTextList.Count, Screen.m_oTextList[0].Text, Screen.m_oTextList[^1].Text));
    }

    [Fact]
    public void At_98_comes_the_last_year_and_then_the_last_round()
    {
        Player.m_uAge = 98;
        Life.PlayYear();
        Assert.Equal((99, false), (Player.m_uAge, World.isGameEnd));
        var lines = World.m_oListAddText.Count;
        Screen.m_oNextYearC.Click();
        Assert.Equal((99, true), (Player.m_uAge, World.isGameEnd));
        Assert.Equal(lines, World.m_oListAddText.Count);
        Life.Hands.Finish();
        var screen = Screen;
        Session.Current.Stage.Clear();
        screen.ClickHuoDong(screen.m_oHuoDongC);
        Assert.Equal("点击状态，设置重新开始", Told);
    }

    [Fact]
    public void An_event_that_nobody_answered_is_asked_again()
    {
        VK_Game.GI().RunVK_R_D("敲大钟", Player, Player, World, null);
        Settle();
        Assert.Equal("敲大钟", Card!.m_oC_D.name);
        var saved = G_Fun.getObFromJosn<SaveData>(G_Fun.getObToJosn(World, Newtonsoft.Json.Formatting.None))!;
        CharacterManage.GI().RemoveAllCharacterWin(); // the program was closed

        World.m_oOpenEvent = saved.m_oOpenEvent;
        Screen.AskAgain();
        Tap("去认");
        Assert.Null(World.m_oOpenEvent);
        Screen.AskAgain();
        Assert.Null(Card);
    }

    [Fact]
    public void Each_bar_explains_itself()
    {
        foreach (var bar in Screen.dicSlider.Values)
        {
            bar.Button.Click();
            Settle();
            var popup = Assert.IsType<WinClickShow>(Session.Current.Stage.Top);
            Assert.Equal(bar.m_oSlider.Name, popup.m_oTitleL.Text);
            Assert.NotEqual("", popup.m_oContentL.Text);
            popup.Destroy();
            Settle();
        }
    }
}
