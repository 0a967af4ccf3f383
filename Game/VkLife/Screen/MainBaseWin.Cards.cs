namespace Varnok;

/// <summary>Cards built in code: title, text, buttons, and what a tap on one of them does.</summary>
public sealed partial class MainBaseWin
{
    static CharacterOne_D Card(string title, string text, List<string> buttons, Action<string, CharacterWin> tapped)
    {
        var card = new CharacterOne_D { name = title, explain = text };
        card.AddMCA(buttons, tapped);
        return card;
    }

    static void ShowCard(CharacterOne_D card, object? postData = null, string? portrait = null, C_WinSetting? layout = null, bool canClose = true,
        bool isAniShow = true) =>
        CharacterManage.GI().ShowCharacterWin(card, isAdd: false, _cbd: postData, isCanClickBG: canClose, isAniShow: isAniShow, touxiang_sp: portrait, c_setting: layout);
}
