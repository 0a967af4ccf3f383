namespace Varnok.Desktop;

/// <summary>What the player sees first: the game, or one window alone with sample content.</summary>
static class Opening
{
    public static void Begin(Session session, string? view)
    {
        session.Stage.Failed += problem => Console.Error.WriteLine(problem);
        session.StartGame();
        session.Stage.Add(new MainBaseWin());
        if (view == null) return;
        session.Stage.Settle();
        session.Ui.RemoveAllUI();
        Samples.Open(view);
    }
}
