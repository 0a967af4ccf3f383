using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The start screen: the other worlds behind painted doors, and below them the life that waits.</summary>
public sealed partial class StartMenu : TopWinBase
{
    const float FadeSeconds = 1, UntilTapsCount = 0.5f;

    /// <param name="open">The worlds that can be entered; the others have no door here.</param>
    public StartMenu(Func<World, bool> open)
    {
        (m_oJuQingClick, m_oFreeGo) = (new(this) { IsShown = open(World.Story) }, new(this) { IsShown = open(World.Above) });
        DrawGo.IsShown = open(World.Editor);
        Own(m_oJuQingClick, m_oFreeGo, LifeGo, DrawGo, BackButton);
        DrawGo.cb = () => Leave(World.Editor);
        (BackButton.cb, LifeGo.cb) = (Back, Remove);
        var hero = Manage.IsLife && ManageSave.GI().Playing?.m_oPlayer is { } player
            ? (player.m_sTouXiang, player.getName(), player.m_uAge)
            : SaveData.HeroOf(SaveData.Slots(World.Life).First());
        if (Worlds.IsUntrodden && !Manage.IsLife) WhoseLife.Text = "从七岁过起";
        if (hero is (var face, { Length: > 0 } name, var age)) (LifeFace.Picture, WhoseLife.Text) = (face, $"{name}，{age}岁");
    }

    /// <summary>The door of the story (剧情 JuQing).</summary>
    public StartClick m_oJuQingClick { get; }
    /// <summary>The door of the shared world (自由 free).</summary>
    public FreeModeC m_oFreeGo { get; }
    /// <summary>The life goes on: whose it is, and how old he is.</summary>
    public BtnC LifeGo { get; } = new() { Text = "百年" };
    public Sprite LifeFace { get; } = new();
    public Label WhoseLife { get; } = new() { Text = "接着过这一生" };
    /// <summary>The way to the desk where one draws a place of one's own.</summary>
    public BtnC DrawGo { get; } = new() { Text = "自己画一处地方" };
    public BtnC BackButton { get; } = new() { Text = "返回" };

    /// <summary>How much of it is still seen; 0 when a door has been walked through.</summary>
    [ObservableProperty]
    public partial float Ink { get; private set; } = 1;

    public override BtnC? MainButton => m_oJuQingClick.IsShown ? m_oJuQingClick : m_oFreeGo.IsShown ? m_oFreeGo : null;

    public static StartMenu? GI() => Session.Current.Stage.Find<StartMenu>();

    protected override void OnStart()
    {
        base.OnStart();
        Delay(UntilTapsCount, () => m_oJuQingClick.canClick = true);
    }

    /// <summary>Fades and goes to another world.</summary>
    internal void Leave(World world, string? slot = null) => Leave(() => Manage.Enter(world, slot));

    void Leave(Action enter)
    {
        IsLeaving = true; // from here on there is no way back
        Tween(FadeSeconds, part => Ink = 1 - part, enter);
    }

    /// <summary>
    /// Whoever has come from another world and thinks better of it is there again. No gate asks him once more who he is, unless he
    /// came from there.
    /// </summary>
    public override void Back()
    {
        if (Manage.IsLife) Remove();
        else if (ManageSave.GI().HasGame) Leave(Manage.GI().LoginAgain);
        else Leave(Session.Current.World);
    }

    /// <summary>Goes on with the life: it waits below, or behind the door of its own.</summary>
    public override void Remove()
    {
        if (Manage.IsLife) base.Remove();
        else Leave(World.Life);
    }
}
