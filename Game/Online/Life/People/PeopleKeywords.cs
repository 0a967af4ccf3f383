/*
 * Answers the menu entries on the cards of other players and of companions. Most handlers take the
 * WS_FreeRK_One_PD_InfoRC with which the card was opened and do nothing if the card carries
 * something else. That answer may be out of date, so duels, pupilage and making friends first ask
 * the server again through the second Look and decide by what comes back. Letters and gifts lead
 * to the chat window, while the other entries open a further card, a sheet or a question to
 * confirm.
 */
namespace Varnok;

/// <summary>The words on the cards of others who live in the shared world, and of one's own companions.</summary>
static class PeopleKeywords
{
    /// <summary>The menu entry that shows a companion of somebody else.</summary>
    const string OneOfThem = "100026";

    public static Keywords All { get; } = new()
    {
        Services = new() { { SamePlace.Tag, "somebody else who plays and stands here too", SamePlace.Turn } },
        Answers = new()
        {
            { "ft_简介", "the person's text again", call => call.Card.TurnTo(false, CharacterState.BasePage, call.Index) },
            { "ft_装备", "what the person wears", call => call.Card.TurnTo(true, CharacterState.GearPage, call.Index) },
            { "ft_基础属性", "what the person has practised", call => call.Card.TurnTo(true, CharacterState.BasePage, call.Index) },
            { "ft_战斗属性", "how the person fights", call => call.Card.TurnTo(true, CharacterState.FightPage, call.Index) },
            { "ft_查看队友", "the companions of the person", ShowCompanions },
            { "ft_查看队友详细", "one of them", call => Look(call, call.Card.getMCA_OneD()?.actionText?[call.Index] ?? "") },
            { "free_举报查看", "who wrote that line", call => Look(call, "") },
            { "ft_约战", "takes up the duel that the person offers, or offers one", Fight },
            { "ft_写信", "what the two say to each other; strangers may get to know each other", call => Write(call, isGift: false) },
            { "ft_送功法", "hands the person one of the player's arts", call => Write(call, isGift: true) },
            { "ft_拜师", "becomes the person's pupil", Follow },
            { "free_举报", "tells on the person", Report },
            { "ft_赠送物品", "something for a companion: which kind?", call => Again(call, CW_TypeEnum.free_赠送物品) },
            { "ft_我方_战斗属性", "the sheet of a companion", ShowSheet },
        },
    };

    /// <summary>
    /// An empty companion means the person himself. The answer opens another card through
    /// F_Rank_Ma, whereas the other Look only hands it to its caller.
    /// </summary>
    static void Look(AnswerCall call, string companion)
    {
        if (call.Card.getPostD() is WS_FreeRK_One_PD_InfoRC seen) F_Rank_Ma.WS_FreeRK_One_PD_Info(seen.id, companion, isJB: false);
    }

    /// <summary>
    /// Whether the person waits for a fight is asked at the moment of the tap. Only a waiting one
    /// leads to a paid duel; otherwise the player's own standing is fetched for a notice with a
    /// single button, and nothing is offered or paid from here.
    /// </summary>
    static void Fight(AnswerCall call)
    {
        if (call.Card.getPostD() is not WS_FreeRK_One_PD_InfoRC seen) return;
        Look(seen, now =>
        {
            if (now.isWaiting) UIManage.GI().AskToPay(DuelMessages.Price, $"{call.Name}正等人应战，去么？这要花{DuelMessages.Price}灵石。", () => FS_Ma.WS_YueZhan(seen.id, isOther: true));
            else DuelMessages.Standing.Ask(new(), told => FS_Ma.WS_YueZhanWin(told.rank_num, own => UIManage.GI().ShowConfirmWin(
                $"{call.Name}眼下没有摆擂。{(own.wait_t > 0 ? "你的已经摆着了" : $"你摆一个，花{DuelMessages.Price}灵石，等{DuelMessages.OfferStands / 60}分钟")}：{seen.They}在的话，消息的约战里看得到。"
                    + $"不在，就先{(now.isFriend ? "" : "加个好友，")}写封信约个时辰。", null, OnlyOk: true)));
        });
    }

    static void Write(AnswerCall call, bool isGift)
    {
        if (call.Card.getPostD() is not WS_FreeRK_One_PD_InfoRC seen) return;
        // This goes by what the card knew when it opened. Somebody who has become a friend since
        // then still lands in TellWay, which asks again and opens the letters after all.
        if (!seen.isFriend)
        {
            TellWay(call.Name, seen);
            return;
        }
        OpenLetters(call.Name, seen);
        // The gift is chosen inside the letter window, so OpenLetters has to put it on the stage
        // first.
        if (isGift) ChatWinMaFS.GI()?.PreGeiYu();
    }

    static void OpenLetters(string name, WS_FreeRK_One_PD_InfoRC friend)
    {
        // The cards are closed before Screen is read, so that the letters don't get one of them as
        // the window to return to.
        CharacterManage.GI().RemoveAllCharacterWin();
        // The kept lines may belong to a talk with somebody else and would otherwise show up under
        // this name.
        ChatCache.Forget(ChatMode.ShiTu);
        UIManage.GI().ShowChatWin4FS(Session.Current.Screen as Window, name, friend.id);
    }

    /// <summary>Letters and gifts go between masters, pupils and friends: how these two become that.</summary>
    static void TellWay(string name, WS_FreeRK_One_PD_InfoRC seen) => Look(seen, now =>
    {
        if (now.isFriend) OpenLetters(name, seen); // since the card was opened
        else
            UIManage.GI().ShowConfirmWin(
                $"在世界消息里把你的邀请码说给{seen.They}听，{seen.They}点一下，你们就是好友，能写信、送东西。"
                    + (now.hasMaster ? "" : $"\n想学本事，名片上就有“拜{seen.They}为师”。"),
                () => GiftMessages.Invitation.Ask($"{seen.id}", own =>
                {
                    // Reached only when the player has agreed and the server has given the code.
                    // The line goes to everybody, so it starts with the name of the one it is
                    // meant for.
                    CharacterManage.GI().RemoveAllCharacterWin();
                    ChatWinMaFS.WriteToAll($"{name}，做个好友？点这个：{own.yqm}");
                }), okS: $"说给{seen.They}听", CancelS: "再说");
    });

    /// <summary>Asks anew: what the card knows may be over.</summary>
    static void Look(WS_FreeRK_One_PD_InfoRC seen, Action<WS_FreeRK_One_PD_InfoRC> then) =>
        PeopleMessages.Look.Ask(new() { id = seen.id }, then);

    static void Follow(AnswerCall call)
    {
        if (call.Card.getPostD() is not WS_FreeRK_One_PD_InfoRC seen) return;
        Look(seen, now =>
        {
            // The slip is read from the new answer, since it may have been written after the card
            // was opened. FriendKeywords.Follow then asks the player to confirm; without a slip
            // there is only a notice.
            if (now.jym is { } slip) FriendKeywords.Follow(slip);
            else
                UIManage.GI().ShowConfirmWin(
                    $"{call.Name}还没有接引码。请{seen.They}去门板桌，找{FriendKeywords.Matchmaker}领一张，你再来拜。", null, OnlyOk: true);
        });
    }

    static void ShowCompanions(AnswerCall call)
    {
        if (call.Card.getPostD() is not WS_FreeRK_One_PD_InfoRC { pd_sd_list: { Count: > 0 } names } seen) return;
        // Both lists must stay equally long and in the same order, as an entry's place links its
        // text to its result: two companions give three texts and the results 100026, 100026 and
        // Back. The names stand there unchanged because "ft_查看队友详细" reads the companion's name
        // back from actionText.
        var menu = new MC_ActionOne_D { actionText = [.. names, "返回"], resultTo = [.. names.Select(_ => OneOfThem), ManageCharacterAction.Back] };
        CharacterManage.GI().ShowCharacterWin(call.Card.getCOD(), isAdd: true, seen, menu: menu, type: CW_TypeEnum.free_队友)?.ShowNumberOf(seen);
    }

    static void Report(AnswerCall call)
    {
        if (call.Card.getPostD() is WS_FreeRK_One_PD_InfoRC seen)
            UIManage.GI().ShowConfirmWin(
                $"你确定要举报{seen.They}么？多人举报到达一定次数后，将会举报成功，"
                    + $"需注意的是举报成功{seen.They}第一次将被禁言1天，第二次将会永久被禁言，但如果恶意举报他人，也有可能会被禁言。",
                () => ChatMessages.Report.Ask(new() { id = seen.id }, _ => UIManage.GI().ShowCenterText("举报成功")));
    }

    static void Again(AnswerCall call, CW_TypeEnum kind)
    {
        // The person is taken from the card before it closes, and then shown on a new card of the
        // other kind.
        var person = call.Card.getCOD();
        CharacterManage.GI().Close(call.Card);
        CharacterManage.GI().ShowCharacterWin(person, isAdd: true, type: kind);
    }

    static void ShowSheet(AnswerCall call)
    {
        // The companion is found by the name on the card, the first one if two share it. If nobody
        // has that name any more no sheet opens, but the card closes all the same.
        if (ManagePerson.GI().m_oPlayerPD.Companions.FirstOrDefault(one => one.getName() == call.Name) is { } companion) UIManage.GI().ShowPD_FT_Win(null, companion);
        CharacterManage.GI().Close(call.Card);
    }
}
