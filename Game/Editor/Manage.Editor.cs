namespace Varnok;

public sealed partial class Manage
{
    /// <summary>What the maker of a map has practised: he wants to see how a fight ends well, too.</summary>
    const int Practised = 2000;

    /// <summary>Whoever makes a map plays it as the hero of the story, who is a grown man, on his first day.</summary>
    internal void BeginInEditor()
    {
        ResetData();
        (m_uNowChapter, m_uChapterPart, autoUpdateChapter) = (OnlineChapter, EM_C_Setting.Scratch, false);
        ManagePerson.GI().SetHero(HeroOfTheStory);
        var game = ManageSave.GI().Load(isOnlyLoad: false);
        game.sd_type = (int)SaveDataE.JuQing;
        ManagePerson.GI().Load(game, isAllowNameAgain: false);
        var hero = ManagePerson.GI().m_oPlayerPD;
        (hero.m_uBodyExp, hero.m_uXiuZhenExp) = (Practised, Practised);
        CharacterManage.GI().start(1, 1); // the people of the village are known on every map
        TimeManage.GI().Start();
    }
}
