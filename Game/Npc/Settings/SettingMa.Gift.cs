/*
 * Offers stones once per save: LiBao opens a card, TakeGift handles the answer and PayGift pays.
 * The mark in the save, read through IsGiftTaken, decides both how the button looks and whether a
 * claim is refused.
 */
namespace Varnok;

public sealed partial class SettingMa
{
    const string GiftTaken = "领取礼包", Stones = "灵石", Take = "领取";

    /// <summary>
    /// HasGame is asked first, so without a game the gift counts as not taken.
    /// </summary>
    static bool IsGiftTaken => ManageSave.GI().HasGame && ManageSave.GI().isExistP(GiftTaken, GiftTaken);

    /// <summary>A gift that was taken looks taken.</summary>
    void ShowGift() => (m_oLiBao.IsEnabled, m_oLiBao.Text) = IsGiftTaken ? (false, "已经领过") : (true, GiftTaken);

    /// <summary>The gift of stones, once in a life.</summary>
    void LiBao()
    {
        var card = new CharacterOne_D { name = "领取礼包", explain = "每一生可以领取一次：至少1000灵石，或背包内灵石总量的20%。" };
        card.AddMCA([Take, "返回"], TakeGift);
        CharacterManage.GI().ShowCharacterWin(card);
    }

    static void TakeGift(string answer, CharacterWin card)
    {
        if (answer == Take)
        {
            if (IsGiftTaken) UIManage.GI().Refuse("该礼包已经领取过了");
            else PayGift();
        }
        CharacterManage.GI().StartRemoveCharacterWin();
    }

    static void PayGift()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        // Reckoned before the stones are added: 4000 give 1000, 10000 give 2000.
        int gift = GiftFor(player.getLS_Num());
        ManageSave.GI().AddSaveP(GiftTaken, GiftTaken);
        player.addGoods4Bag(Stones, gift);
        UIManage.GI().ShowCenterText($"你获得了{gift}灵石");
        // Comes after mark and stones, so that one save holds both.
        Session.Current.ShowAndSave();
        StateMenu.GI()?.FlushUI();
        StateMenuManage.GI()?.Settings.ShowGift();
    }

    /// <summary>A fifth of what there is, and at least 1000.</summary>
    internal static int GiftFor(double stones) => stones <= 5000 ? 1000 : (int)Math.Min(stones / 5, int.MaxValue);
}
