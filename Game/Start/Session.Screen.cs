namespace Varnok;

public sealed partial class Session
{
    IMainScreen? screen;

    /// <summary>The main screen in charge; before one is there, lines only reach the save.</summary>
    public IMainScreen Screen
    {
        get => screen is Actor { IsDestroyed: true } or null ? Nobody : screen;
        set => screen = value;
    }

    IMainScreen Nobody => field ??= new NoScreen(Saves);

    /// <summary>Asks for a save of the game that is played; one for everything that happens within a step.</summary>
    public void AskForSave()
    {
        if (Screen.MaySave) Saves.Save();
    }

    /// <summary>A finished action: the screen shows what it changed, and the game is kept.</summary>
    public void ShowAndSave()
    {
        Screen.Refresh();
        AskForSave();
    }

    sealed class NoScreen(ManageSave saves) : IMainScreen
    {
        public bool MaySave => saves.Playing is { isGameEnd: false };
        public void Tell(string line, LineKind kind) => saves.Playing?.m_oListAddText.Add(new LogLine(line, kind).Kept);
        public void Refresh() { }
    }
}
