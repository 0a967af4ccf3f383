namespace Varnok;

/// <summary>The album's closed cover. Whoever has no life yet opens it himself.</summary>
public sealed class Splash : Window
{
    const float OpenSeconds = 0.6f;

    readonly Action enter;

    Splash(Action enter)
    {
        this.enter = enter;
        Own(Anywhere);
        Anywhere.cb = OnClick;
    }

    public BtnC Anywhere { get; } = new() { Text = "点一下，翻开" };

    /// <summary>It lies on the first page until it is turned.</summary>
    public override Layer Layer => Layer.Wait;
    public override BtnC MainButton => Anywhere;

    static bool IsFirstLife => Session.Current is { World: World.Life, IsContinued: false, KV.bIsSaveData: true } && Worlds.IsUntrodden;

    /// <summary>Enters the game; a newcomer finds its cover first.</summary>
    public static void Open(Action enter)
    {
        if (IsFirstLife) Session.Current.Stage.Add(new Splash(enter)); else enter();
    }

    void OnClick()
    {
        if (IsLeaving) return;
        Leave(OpenSeconds);
        enter();
    }
}
