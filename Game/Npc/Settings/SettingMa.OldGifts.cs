namespace Varnok;

// Gifts of earlier lives: claimed once, they come again with every new one.
public sealed partial class SettingMa
{
    internal const string Gift = "基础礼包", GameGift = "基础礼包1";
    internal const int StonesOfAGift = 2000;

    /// <summary>
    /// Pays a gift (礼包 LiBao) into the running life and remembers it under s; isCheck refuses a second time.
    /// </summary>
    public static void AddLiBao4Save(string s, int ls, bool isCheck)
    {
        var settings = ManageSetting.GI();
        if (isCheck && settings.IsOn(s))
        {
            UIManage.GI().Refuse("该礼包已经领取过了");
            return;
        }
        settings.SetInt(s, 1);
        if (ManageSave.GI().Playing?.m_oPlayer is { } player)
        {
            DB_Free4Normal.GI().FlushPD_Bag("灵石", ls, 0, player, isShowCenter: isCheck);
            Session.Current.ShowAndSave();
        }
        CharacterManage.GI().StartRemoveCharacterWin();
    }
}
