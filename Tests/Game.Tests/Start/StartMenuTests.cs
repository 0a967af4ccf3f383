namespace Varnok.Tests;

public sealed class StartMenuTests : IDisposable
{
    sealed class Page : Window { public override Layer Layer => Layer.Main; }

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    Session session;
    (World World, string? Slot)? entered;

    public StartMenuTests() => session = Session.Open(new Computer { DataFolder = folder });

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    StartMenu Open(Window? over = null)
    {
        session.Replaced = (next, _) => entered = ((session = next).World, next.FirstSlot);
        var menu = session.Stage.Add(new StartMenu(_ => true) { m_oFromGo = over });
        Pass(0.6f);
        return menu;
    }

    void Pass(float seconds)
    {
        for (int i = 0; i < seconds / Stage.StepSeconds; i++) Session.Current.Stage.Step();
    }

    static void Keep(params string[] slots)
    {
        foreach (var slot in slots) SaveFiles.Write(SaveData.PathOf(slot), "{}");
    }

    [Fact]
    public void The_way_back_goes_on_with_the_life()
    {
        var life = session.Stage.Add(new Page());
        Open(over: life);
        Assert.False(life.IsActive);
        session.Stage.PressEscape();
        Pass(2);
        Assert.True(life.IsActive);
        Assert.Null(entered);
    }

    [Theory]
    [InlineData(World.Story, true, false)]
    [InlineData(World.Above, true, true)]
    [InlineData(World.Above, false, false)] // he came from the gate, and is asked there
    public void Whoever_came_from_another_world_goes_back_to_it_as_who_he_was(World world, bool wasInside, bool isKnown)
    {
        session.Dispose();
        session = Session.Open(new Computer { DataFolder = folder }, world);
        if (wasInside) ManageSave.GI().SetSD(new() { sd_type = (int)SaveDataE.YueKa_FS });
        Open().BackButton.Click();
        Pass(1.1f);
        Assert.Equal(((world, null), isKnown, isKnown), (entered, KV.GI().isAutoLogin, KV.GI().isAutoEnterXianZu));
    }

    [Fact]
    public void Who_stands_before_the_doors_is_not_called_back_to_a_world_that_has_closed()
    {
        session.Dispose();
        session = Session.Open(new Computer { DataFolder = folder }, World.Above);
        Open();
        Manage.ShowReLogin();
        Assert.Null(session.Stage.Find<ConfirmWin>());
        Manage.ShowElsewhere(); // that he should know, wherever he is
        Assert.False(session.Stage.Find<ConfirmWin>()!.m_oCancel.IsShown);
    }

    [Theory]
    [InlineData("""{"m_dicPD":{},"m_oPlayer":{"SurName":"石","Name":"满仓","m_uAge":41,"m_sTouXiang":"男01"}}""", "石满仓，41岁")]
    [InlineData("""{"m_oPlayer":null}""", "接着过这一生")]
    [InlineData("""{"m_oPlayer":{"SurName":["石"],"Name":{},"m_uAge":"老"}}""", "接着过这一生")]
    [InlineData("""{"m_oPlayer":{"SurName":""", "接着过这一生")]
    public void The_card_of_the_life_shows_whose_it_is_from_any_world(string save, string whose)
    {
        session.Dispose();
        session = Session.Open(new Computer { DataFolder = folder }, World.Story);
        SaveFiles.Write(SaveData.PathOf(SaveData.Slots(World.Life).First()), save);
        Assert.Equal(whose, Open().WhoseLife.Text);
    }

    [Fact]
    public void The_life_has_a_card_of_its_own()
    {
        var life = session.Stage.Add(new Page());
        Open(over: life).LifeGo.Click();
        Pass(2);
        Assert.True(life.IsActive);
        Assert.Null(entered);
    }

    [Theory]
    [InlineData("")]
    [InlineData("jq_save01")] // one save is no choice: the automatic slot it is
    public void The_storys_door_opens_at_once(string save)
    {
        if (save != "") Keep(save);
        var menu = Open();
        menu.m_oJuQingClick.Click();
        menu.m_oFreeGo.Click(); // too late
        menu.BackButton.Click();
        Pass(1.1f);
        Assert.Equal((World.Story, null), entered);
    }

    [Fact]
    public void Whoever_has_several_saves_chooses_one()
    {
        Keep("jq_save01", "jq_save02");
        Open().m_oJuQingClick.Click();
        var list = MiniWin.GI()!;
        Assert.Equal(["1. 第一章结束", "2. 第二章结束"], list.listP.Select(row => row.Text));
        session.Stage.PressEscape(); // changes his mind, and changes it again
        StartMenu.GI()!.m_oJuQingClick.Click();
        MiniWin.GI()!.listP[1].Click();
        Pass(1.1f);
        Assert.Equal((World.Story, "jq_save02"), entered);
    }

    [Fact]
    public void A_tap_meant_for_the_page_before_opens_nothing()
    {
        session.Stage.Add(new StartMenu(_ => true));
        session.Stage.Step();
        StartMenu.GI()!.m_oJuQingClick.Click();
        Pass(2);
        Assert.NotNull(StartMenu.GI());
    }
}
