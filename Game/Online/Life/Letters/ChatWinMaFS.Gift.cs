/*
 * Lets the player give something from his bag to the friend he is talking to. PreGeiYu lists what
 * may be given, Ask checks what was already given and has the choice confirmed, and only then does
 * FriendMessages.Give send the request. IsBook and IsSmallGift decide both what is listed and
 * which limit applies.
 */
using System.Globalization;

namespace Varnok;

// Friends hand each other books, and small things.
public sealed partial class ChatWinMaFS
{
    /// <summary>Books of higher realms stay in the family.</summary>
    const int HighestRealm = 3;

    const string WhatFits = "塞得进信里的有功法（到金丹期为止）、食物、食材、种子、草药和丹药。别的东西想给谁，约好时辰，到灭灯楼便宜挂出来。";

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    internal void PreGeiYu()
    {
        // Less than one whole piece is not offered. False sorts before true, so small gifts stand
        // above books. The cast drops any fraction: 2.7 would be shown as 2.
        var gifts = Player.m_dicGoodsNum.Where(goods => goods.Value.num >= 1 && (IsBook(goods.Value) || IsSmallGift(goods.Value)))
            .OrderBy(goods => IsBook(goods.Value))
            .Select(goods => new List<string> { goods.Key, ((int)goods.Value.num).ToString(CultureInfo.InvariantCulture) })
            .ToList();
        if (gifts.Count == 0) UIManage.GI().Refuse("你口袋里没有能送人的东西。" + WhatFits);
        else
            UIManage.GI().ShowSimpleWin(
                new()
                {
                    title = m_oToPD_N,
                    colName = ["名称", "数量"],
                    ClickText = "给予",
                    sel_listD = gifts,
                    ColCB = Explain,
                    ClickCB = Ask,
                    rightTopText = "能送什么",
                    rightTopTextCB = at => UIManage.GI().ShowExplain(at, "能送什么", WhatFits),
                },
                this);
    }

    /// <summary>What one hands over a table: food, seeds, herbs, a pill.</summary>
    public static bool IsSmallGift(GoodsInfoData goods) => goods.CatalogueType is "食材" or "种子" or "植物" or "丹药" or "食物";

    /// <summary>What friends may give each other to read.</summary>
    public static bool IsBook(GoodsInfoData goods) => ManageExplains.GI().getExplainByName(goods.baseN ?? "") is { IsBook: true, JJ_Idx: <= HighestRealm };

    static void Explain(string book, Label tapped)
    {
        // The bag may have changed since the list was built; what is gone explains nothing.
        if (Player.m_dicGoodsNum.GetValueOrDefault(book) is { } goods) GoodsInfoData.ClickShow(tapped, goods, Player);
    }

    void Ask(string gift)
    {
        // Whatever is not a small gift, or is no longer in the bag, goes by the rule for books.
        bool isSmall = Player.m_dicGoodsNum.GetValueOrDefault(gift) is { } goods && IsSmallGift(goods);
        // Small gifts and books are counted apart for each friend, so a herb given today blocks a
        // second herb but not a book.
        if (isSmall && DoneToday.GI().Of(DoneToday.GiftTo(m_oTo_ID)) > 0) UIManage.GI().Refuse(TownWords.GI().回绝["送过了"]);
        else if (!isSmall && DoneToday.GI().Of(DoneToday.AllBooksTo(m_oTo_ID)) > 0) UIManage.GI().Refuse(FriendMessages.MostBooks);
        else
            UIManage.GI().ShowConfirmWin(
                isSmall ? $"把一份【{gift}】塞给{m_oToPD_N}？一天只塞得进一样，书不算。"
                    : $"你确定要给予{m_oToPD_N}一个【{gift}】吗？{FriendMessages.MostBooks}。给同一个人，一辈子就这么多。",
                () => FriendMessages.Give.Ask(new() { o_id = m_oTo_ID, n = gift }, _ =>
                {
                    UIManage.GI().ShowCenterText("赠送成功");
                    // The list still shows the amounts from before the gift, so it is closed.
                    SimpleSelWin.GI()?.Remove();
                    ManageWS.WS_FreeGetChatList(m_oE, m_oTo_ID); // it lies among the letters
                }));
    }
}
