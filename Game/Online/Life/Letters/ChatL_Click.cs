/*
 * Turns the JSON inside a tapped link into a ChatClickContent and acts on the fields that are
 * filled in. Follow parses it and hands it to Open, which tests the fields one after another, so a
 * link that fills several can start several actions.
 */
using Newtonsoft.Json;

namespace Varnok;

/// <summary>A link in a line of a channel was tapped.</summary>
public static class ChatL_Click
{
    public static void Follow(string link, Widget line)
    {
        ChatClickContent? content = null;
        // A link that cannot be parsed is logged and leaves content null, so the tap does nothing.
        try { content = G_Fun.getObFromJosn<ChatClickContent>(link); }
        catch (JsonException problem) { GameLog.Current.Error($"The link {link} cannot be read. {problem.Message}"); }
        if (content != null) Open(content, line);
    }

    internal static void Open(ChatClickContent content, Widget? line)
    {
        if (content.battleID is { Length: > 0 } battle) ManageWS4HuoDong.WS_FreeGetBattleRec(battle);
        if (content.chenghao is { } title)
        {
            // An unknown title ends the method here, so the fields below it are not looked at.
            if (ChengHaoData.GI().getD(title) is not { } known) return;
            UIManage.GI().ShowExplain(line, title, known.explain);
        }
        if (content.jb_id != 0) F_Rank_Ma.WS_FreeRK_One_PD_Info(content.jb_id, "", isJB: true);
        if (content.pm_id != 0) PM_Ma.WS_FreePM_GID_BuyOneRC(content.pm_id, line?.Window);
        // Without a ChatLine nobody can be recognised as the speaker, and the question names him
        // "这个人".
        if (content.yqm != null && line is ChatLine { IsOwn: true }) UIManage.GI().Refuse(TownWords.GI().回绝["自己的码"]);
        else if (content.yqm is { } invitation)
            UIManage.GI().ShowConfirmWin($"收下{(line as ChatLine)?.Speaker ?? "这个人"}的邀请码，你们就是好友，能写信、送东西。", () => GiftMa.Accept(invitation), okS: "收下", CancelS: "再说");
        if (content.yz_id != 0 && $"{content.yz_id}" == Manage.GI().m_sID) FS_Ma.CancelDuel();
        else if (content.yz_id != 0) FS_Ma.AcceptDuel(content.yz_id);
    }
}
