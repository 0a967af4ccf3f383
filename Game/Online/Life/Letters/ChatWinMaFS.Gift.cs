using System.Globalization;

namespace Varnok;

// Friends hand each other books.
public sealed partial class ChatWinMaFS
{
    /// <summary>Books of higher realms stay in the family.</summary>
    const int HighestRealm = 3;

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    internal void PreGeiYu() => UIManage.GI().ShowConfirmWin(
        $"只能赠送{XiuLianJingJie.GI().getJJ4Idx(HighestRealm + 1).name[..2]}期以下功法,并且最多只能给予同一个人5个功法，你确定要赠送吗？", GeiYu);

    void GeiYu()
    {
        var books = Player.m_dicGoodsNum.Where(goods => IsGift(goods.Value)).Select(goods => new List<string> { goods.Value.baseN!, ((int)goods.Value.num).ToString(CultureInfo.InvariantCulture) }).ToList();
        if (books.Count == 0) UIManage.GI().Refuse("你并没有适合的功法给予该人物");
        else UIManage.GI().ShowSimpleWin(new() { title = m_oToPD_N, colName = ["名称", "数量"], ClickText = "给予", sel_listD = books, ColCB = Explain, ClickCB = Ask }, this);
    }

    static bool IsGift(GoodsInfoData goods) => ManageExplains.GI().getExplainByName(goods.baseN ?? "") is { type: "武技" or "法术" or "内功" or "心法", JJ_Idx: <= HighestRealm };

    static void Explain(string book, Label tapped)
    {
        if (Player.m_dicGoodsNum.GetValueOrDefault(book) is { } goods) GoodsInfoData.ClickShow(tapped, goods, Player);
    }

    void Ask(string book) => UIManage.GI().ShowConfirmWin($"你确定要给予他一个【{book}】吗？最多只能给予5个功法。", () =>
        FriendMessages.Give.Ask(new() { o_id = m_oTo_ID, n = book }, _ =>
        {
            UIManage.GI().ShowCenterText("赠送成功");
            SimpleSelWin.GI()?.Remove();
        }));
}
