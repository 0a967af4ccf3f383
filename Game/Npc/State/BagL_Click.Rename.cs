/*
 * Lets the player type a name on a card and, once accepted, hands it to Use together with the
 * Rename card.
 */
namespace Varnok;

/// <summary>A card gives the player another name.</summary>
public partial class BagL_Click
{
    const string Accept = "就叫这个";

    static void AskName()
    {
        var card = new CharacterOne_D
        {
            name = "改名",
            explain = "在这里给主角可以改一个新的名字，快来取一个响亮的名字吧。",
            isShowInput = true,
            input_default = "输入新名字",
            m_Validata = InputValidation.Filename,
        };
        card.AddMCA([Accept, "再想想"], (answer, shown) =>
        {
            // The input is read before the card closes, and it closes on either answer, even after
            // an empty name was refused.
            if (answer == Accept) ChangeName(shown.getInputS());
            CharacterManage.GI().Close(shown);
        });
        CharacterManage.GI().ShowCharacterWin(card, isAdd: true);
    }

    /// <summary>Uses a card for it.</summary>
    public static void ChangeName(string name)
    {
        if (name.Length == 0) UIManage.GI().Refuse("输入错误");
        else Use(SWBPOneClickType.使用, Rename, name, 1);
    }
}
