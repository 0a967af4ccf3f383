using System.Globalization;

namespace Varnok.Tools;

/// <summary>A place of the life or of the story, as it was on a day of a game that somebody has played.</summary>
/// <param name="Part">The part of the story's map.</param>
/// <param name="Saves">The folder with the game.</param>
sealed record SavedStandpoint(string Map, string Name, World World, int Part, string Saves) : Standpoint(Map, Name)
{
    /// <summary>Turns after which a story is kept: its first chapter has thirty, the second ten.</summary>
    static readonly int[] turns = [2, 12, 24, 33, 42];

    static readonly int[] ages = [8, 16, 40];

    public static IEnumerable<SavedStandpoint> OfLife(string folder)
    {
        using var life = new Life(seed: 1, "warm", Path.Combine(folder, "life"));
        life.Begin();
        while (!life.Hands.IsOver && life.Hands.Player.m_uAge <= ages[^1])
        {
            string age = $"life at {life.Hands.Player.m_uAge}";
            if (ages.Contains(life.Hands.Player.m_uAge)) yield return new("life", age, World.Life, 0, Keep(Path.Combine(folder, age)));
            life.PlayYear();
        }
    }

    public static IEnumerable<SavedStandpoint> OfStory(string folder)
    {
        using var story = new Story(seed: 1, "kind", Path.Combine(folder, "story"));
        story.Begin();
        for (int turn = 1; turn <= turns[^1] && !story.Hands.IsOver; turn++)
        {
            story.PlayTurn();
            if (!turns.Contains(turn)) continue;
            string day = $"story on day {StoryHands.Today}", saves = Keep(Path.Combine(folder, day));
            foreach (int part in Parts(Manage.GI().m_uNowChapter)) yield return new($"{Manage.GI().m_uNowChapter}_{part}", day, World.Story, part, saves);
        }
    }

    public override Session Open(State state)
    {
        var game = Session.Open(new Computer { DataFolder = Saves }, World);
        game.KV.bIsSaveData = false;
        game.Stage.IsMotionOff = true;
        game.StartGame();
        game.Randoms.Seed = 1;
        Worlds.Enter(game);
        Hands hands = World == World.Life ? new LifeHands(game, new Random(1)) : new StoryHands(game, new Random(1));
        hands.Finish();
        if (World == World.Story && Part != Manage.GI().m_uChapterPart) Manage.GI().SetNowC_Part(new() { toPart = Part });
        state.Make(hands.Player);
        return game;
    }

    static IEnumerable<int> Parts(int chapter) => chapter == 1 ? [1]
        : Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Data", $"{chapter}"), "config_place_pos_*.json")
            .Select(file => int.Parse(Path.GetFileNameWithoutExtension(file).Split('_')[^1], CultureInfo.InvariantCulture));

    /// <summary>Copies what the present game has saved.</summary>
    static string Keep(string copy)
    {
        Session.Current.Saves.Finish();
        string from = Session.Current.Computer.DataFolder;
        foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            string to = Path.Combine(copy, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(file, to);
        }
        return copy;
    }
}
