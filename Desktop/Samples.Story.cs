/*
 * Opens character cards of the story by sample name. Each entry calls Person, which starts chapter
 * 1, part 1 and shows the named character's window; some go on to press an answer, turn to another
 * page or ask for a new name.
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
        ["StoryName"] = () => { Person("阿飞"); CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName("阿飞")!, isAdd: true, type: CW_TypeEnum.改名); },
    };

    static void Person(string name)
    {
        CharacterManage.GI().start(1, 1);
        CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName(name)!);
        // Settling before the return lets an entry work on the top window straight away.
        Session.Current.Stage.Settle();
    }

    static void Choose(string answer)
    {
        // The answer must equal the whole text of a button, or there is nothing to click.
        CharacterManage.GI().getTopWin()!.Buttons.Find(button => button.Text == answer)!.Click();
        Session.Current.Stage.Settle();
    }
}
