/*
 * Fills the table of samples that show a person's or a place's card, its side pages and its
 * answers. Most begin with Person, which starts the story, shows the card and waits until it has
 * come to rest; only then do they choose an answer or switch the top card to another page. Others
 * open the party page, or post a message to bring up the table of a person.
 */
namespace Varnok.Desktop;

// Cards of the story, shown over the life's main screen.
static partial class Samples
{
    static readonly Dictionary<string, Action> Story = new()
    {
        ["StorySister"] = () => Person("妹妹"),
        ["StoryFriend"] = () => Person("阿飞"),
        ["StoryFoe"] = () => Person("凌霸"),
        ["StoryPlace"] = () => Person("旧灶台"),
        ["StoryQuestion"] = () => { Person("妹妹"); Choose("翻她的小本子"); },
        ["StoryState"] = () => { Person("樊铁匠"); CharacterManage.GI().getTopWin()!.ShowState(isShow: true, CharacterState.BasePage); },
        ["StoryFight"] = () => { Person("樊铁匠"); CharacterManage.GI().getTopWin()!.ShowState(isShow: true, CharacterState.FightPage); },
        ["StoryGear"] = () => { Person("樊铁匠"); CharacterManage.GI().getTopWin()!.ShowState(isShow: true, CharacterState.GearPage); },
        ["StoryCity"] = () => { Map(2, 2, 121, (0, 1)); ExploreManage.GI()!.m_ListNPCBtn.First(button => button.Name == "查看此地").Click(); },
        ["StoryFighters"] = () =>
        {
            CharacterManage.GI().start(1, 1);
            // Two of the five are marked as the player's team and the other three are not, so both
            // sides of the battle have somebody to show. The person whose card is opened is
            // himself among the five.
            var battle = new PostCB_Data
            {
                listCBD = [new() { name = "凌霸" }, new() { name = "疤六" }, new() { name = "豁牙" },
                    new() { name = "阿飞", isPlayerTeam = true }, new() { name = "韩三娘", isPlayerTeam = true }],
            };
            CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName("凌霸")!, _cbd: battle, type: CW_TypeEnum.队友);
        },
        ["StoryParty"] = () =>
        {
            CharacterManage.GI().start(1, 1);
            // They join after the story has started and before the menu opens, so that its party
            // page finds them. Unlike Menu, this does not enrich the player.
            foreach (string name in (string[])["阿飞", "凌霸"]) DW_Ma.GI().JoinDW4Net(name);
            CStateManage.GI().Show(MainBaseWin.GI());
            StateMenuManage.GI()!.OnMyClick("队伍");
        },
        ["StoryTable"] = () => NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, ManagePerson.GI().getPDByName("凌霸")),
        ["StoryRanks"] = () =>
        {
            NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, ManagePerson.GI().m_oPlayerPD);
            // Looks for the window right after the message is posted, so the message must have
            // opened it by then. Last takes the newest if several are open, and ^1 its last tab.
            Session.Current.Stage.Windows.OfType<TablePersonInfo>().Last().Tabs[^1].Click();
        },
        ["StoryName"] = () => { Person("阿飞"); CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName("阿飞")!, isAdd: true, type: CW_TypeEnum.改名); },
    };

    /// <summary>
    /// Settling at the end matters to the callers: they go on with getTopWin, which should give
    /// them this card and not one still on its way.
    /// </summary>
    static void Person(string name)
    {
        CharacterManage.GI().start(1, 1);
        CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName(name)!);
        Session.Current.Stage.Settle();
    }

    /// <summary>
    /// The whole text of the button must match, whereas Press in the samples of a year accepts its
    /// beginning. Without a match Find gives null and the click throws.
    /// </summary>
    static void Choose(string answer)
    {
        CharacterManage.GI().getTopWin()!.Buttons.Find(button => button.Text == answer)!.Click();
        Session.Current.Stage.Settle();
    }
}
