/*
 * Follows the music through a fight: a Conductor on the session's stage passes names to a sound
 * that only remembers the latest, which is compared during the battle and after it.
 */
namespace Varnok.Desktop.Tests;

public class MusicTests
{
    sealed class Ear : ISound
    {
        public string? Music;
        public void Play(string name) { }
        public void PlayMusic(string? name) => Music = name;
    }

    [Theory]
    [InlineData(World.Story, "险地", "家")]
    [InlineData(World.Editor, null, null)]
    public void A_fight_has_its_music_and_leaves_none_behind(World world, string? during, string? after)
    {
        var ear = new Ear();
        using var session = Session.Open(new Computer { Sound = ear }, world);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
        _ = new Conductor(session.Stage);
        Worlds.Enter(session);
        var fight = session.Stage.Add(new BattleWin());
        Assert.Equal(during, ear.Music);
        fight.Destroy();
        // The stage takes a step after the fight is destroyed, and only then is the music
        // compared.
        session.Stage.Step();
        Assert.Equal(after, ear.Music);
    }
}
