namespace Varnok;

/// <summary>The screen on which a fight is seen and played.</summary>
public sealed partial class BattleWin : Window, IBattleWatcher
{
    /// <summary>The screen that is open; null when nobody fights.</summary>
    public static BattleWin? GI() => Alive(Session.Current.BattleScreen);

    /// <summary>The fight it shows.</summary>
    public MB_InitAction? Fight { get; private set; }

    internal static BattleWin Open() => Session.Current.BattleScreen = Session.Current.Stage.Add(new BattleWin());

    public void Began(MB_InitAction fight) => Fight = fight;
}
