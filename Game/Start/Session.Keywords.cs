namespace Varnok;

public sealed partial class Session
{
    /// <summary>The words of every room. A new room is one more line.</summary>
    static readonly Keywords keywords = Keywords.Join(
        CardKeywords.All,
        PersonKeywords.All,
        ItemKeywords.All,
        BattleKeywords.All,
        CharacterWin4XG.All,
        SocietyKeywords.All,
        ExploreKeywords.All,
        DungeonKeywords.All,
        HuanJingKeywords.All,
        LifeKeywords.All,
        StoryKeywords.All,
        PeopleKeywords.All,
        FriendKeywords.All,
        DeedKeywords.All,
        HomeKeywords.All,
        SectKeywords.All,
        IllusionKeywords.All,
        EncounterKeywords.All,
        FamilyKeywords.All,
        ContestKeywords.All,
        DuelKeywords.All,
        AuctionKeywords.All);

    /// <summary>The words by which the tables of menus speak to the rules.</summary>
    public Keywords Keywords => keywords;
}
