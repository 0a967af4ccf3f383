/*
 * Makes one player the pupil of another by a code that is handed round. AskCode fetches the
 * player's own code and copies it, Paste brings somebody else's from the clipboard onto the card,
 * and Follow makes the bond. Entries that deal with codes ask IsInVain first; InVain holds under
 * the same keys a reason to refuse, or null where the deed can go on.
 */
namespace Varnok;

/// <summary>The words by which masters and pupils find each other.</summary>
static class FriendKeywords
{
    public const string Matchmaker = "牵线的陆姑姑";

    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "friend_自动输入", "writes what was copied elsewhere on the card", call =>
                {
                    if (!call.IsInVain()) Paste(call);
                } },
            { "friend_接引码", "the player's own code", call =>
                {
                    if (!call.IsInVain()) AskCode(call.Card);
                } },
            { "friend_确定接引码", "becomes the pupil of whose code was written", call =>
                {
                    if (!call.IsInVain()) Follow(G_Fun.CodeIn(call.Card.getInputS(), FriendMessages.SlipLength));
                } },
            { "friend_查看徒弟", "masters, pupils and friends", _ => FS_Ma.WS_FR_GetList(1) },
        },
        InVain = new()
        {
            ["friend_自动输入"] = _ => NoMaster,
            ["friend_接引码"] = _ => KV.GI().Server.IsWhole ? null : "这一界没人来拜师", // a friend would read the code out in a world of his own, where nobody has written it
            ["friend_确定接引码"] = _ => NoMaster,
        },
    };

    static string? NoMaster => KV.GI().Server.IsWhole ? null : "这一界没有别人的码";

    static void Paste(AnswerCall call) => Session.Current.Computer.Clipboard.Read(text =>
    {
        if (string.IsNullOrWhiteSpace(text))
        {
            UIManage.GI().Refuse("剪切板为空");
            return;
        }
        // Blanks and line breaks around the copied text are cut first, so " ab " goes in as "ab".
        call.Card.m_oInput.SetValue(text.Trim());
        call.Card.m_oInput.Submit();
    });

    static void AskCode(CharacterWin card) => FriendMessages.Guide.Ask(new() { isGet = true }, own =>
    {
        Session.Current.Computer.Clipboard.Put(own.jym ?? "");
        Say($"你的接引码是{own.jym}，我替你多抄了一份（已复制），贴到世界消息里也行。"
            + "谁想跟你学，让他来这张桌子念给我听，或者点开你的名字，直接拜你。", card);
    });

    /// <summary>
    /// Asks twice with the same code: isPre only brings the master's name and luck for the
    /// question, and the request without it, sent after the player agrees, makes the bond. Cards
    /// with a slip come here too.
    /// </summary>
    internal static void Follow(string code) => FriendMessages.Guide.Ask(new() { isPre = true, jym = code }, master =>
        UIManage.GI().ShowConfirmWin(
            $"你确定要拜{master.nick}为师么？往后写信、送东西，都算师徒的。"
                + (master.luck > 0 ? $"你得{Numerals.Count(master.luck)}颗奇缘石；" : "") + "你修真每上一个大境界，师父也收一份谢礼，一直收到你出师。",
            () => FriendMessages.Guide.Ask(new() { jym = code }, found =>
            {
                UIManage.GI().ShowCenterText("拜师成功");
                Session.Current.HearOfFriends?.Invoke();
                // The cards go before the last words, which is why Say gets no card here.
                CharacterManage.GI().RemoveAllCharacterWin();
                Say($"线牵上了。{found.nick}往后是你师父，有话就写信，在消息的师徒里。别写太长，师父也要想怎么回。");
            })));

    static void Say(string words, CharacterWin? card = null) => CharacterManage.GI().Answer(Matchmaker, words, card);
}
