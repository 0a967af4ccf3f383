/*
 * Registers the words by which cards close or reopen, friendship changes, marks are kept and a
 * node qualifies as a greeting. Result and answer words act on the running game, while the booked
 * ones do the same to an IReceiver's save. Greeting words only narrow call.Holds with &=, so one
 * failed condition stays failed whatever follows. Friendship words that come from a node's own
 * person go through Like, which reports the change in the chat.
 */
namespace Varnok;

/// <summary>The words of the cards themselves: closing them, and who greets when.</summary>
static class CardKeywords
{
    /// <summary>
    /// Remember and Forget are commands; the mark they set or clear is stored under Remembered plus
    /// the rest of the word, so 副本添加_3 stores 副本_3. Changing one of these prefixes cuts existing
    /// marks and menus off from each other.
    /// </summary>
    internal const string Close = "关闭对话框", Remember = "副本添加_", Forget = "副本删除_", LetGo = "副本放下_", Friendship = "好友度", Remembered = "副本_", Closer = "亲近_";
    /// <summary>Proves who one is, which only a friend's world has to ask.</summary>
    internal const string Slate = "free_绑定手机";

    /// <summary>
    /// A key ending in * matches by its beginning and hands over the remainder as call.Rest:
    /// pos_3_7 gives 3_7, compared with the cell's x and y. A person without a place fails that
    /// test. LetGo does nothing when its node runs. The booked words are marked CountsHere because
    /// the player's own game runs their twins under Results.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Results = new()
        {
            { Remember + "*", "remembers it for good; 副本_… asks for it", call => ManageCharacterAction.AddFuBenCondi(Remembered + call.Rest) },
            { Forget + "*", "forgets it again", call => ManageCharacterAction.RemoveFuBenCondi(Remembered + call.Rest) },
            { LetGo + "*", "forgets it when he sets out on this journey another day", _ => { } },
            { Friendship, "the person likes the player so much more; the card closes", Befriend },
            { Closer + "*", "that person likes the player so much more, and doesn't say so", call => ManageSave.GI().AddFriend(call.Rest, call.Amount) },
            { "好友给予", "the person gives something back", GiveBack },
        },
        Answers = new()
        {
            { Close, "the card closes", call => CharacterManage.GI().Close(call.Card) },
            { "接着聊", "the card closes, and its person greets again as soon as the player has read what he said", TalkOn },
            { "子窗口", "the node itself is the next card, in place of this one", Opened },
            { "子窗口_跳转", "the node itself is the next card, above this one", Opened },
        },
        Booked = new()
        {
            { Remember + "*", "remembers it for good", new((who, _, what) => who.Save.AddFuBenCondi(Remembered + what), CountsHere: true) },
            { Forget + "*", "forgets it again", new((who, _, what) => who.Save.RemoveFuBenCondi(Remembered + what), CountsHere: true) },
            { Closer + "*", "that person likes the player so much more", new((who, amount, name) => who.Save.AddFriend(name, amount), CountsHere: true) },
        },
        Greetings = new()
        {
            { "pos_*", "the person stands there: pos_3_7", call => call.Holds &= call.Place is { m_vPos: var at } && call.Rest == $"{at.x}_{at.y}" },
            { Remembered + "*", "a node remembers it with " + Remember, call => call.Holds &= ManageCharacterAction.IsMarked(call.Word) },
            { "有_*", "the player has one of these, in his bag or on him", call => call.Holds &= Owns(call.Rest) },
            { "Day*", "today is that day of the story", Listed },
            { "成亲", "the two are to marry", Listed },
            { ManageSave.TalkedToday, "the player talked with the person today", Listed },
            { ManageSave.Rewarded, "the player had this node's rewards today", Listed },
        },
    };

    static bool Owns(string thing) => ManagePerson.GI().m_oPlayerPD is var player && (player.getGoodNum(thing) >= 1 || player.getPDEDByName(thing) != null);

    /// <summary>
    /// Order matters: Harmony may speak first, then Like changes the friendship and reports it, and
    /// the card closes last, even if nothing changed.
    /// </summary>
    static void Befriend(NodeCall call)
    {
        bool isFelt = Manage.IsOnline && !KV.isEditMode; // on a map of one's own people say what its maker has written
        // The cast cuts towards zero: an amount of 5 at rate 0.5 gives 2, and at rate 2 it gives
        // 10. Where isFelt is false, Harmony isn't called, so its remarks stay away too.
        int change = Like(call.Name, (int)(call.Amount * (isFelt ? Harmony(call) : 1)));
        if (isFelt && change > 0) UIManage.GI().ShowCenterText($"该人物对你好友度 +{change}");
        CharacterManage.GI().StartRemoveCharacterWin();
    }

    /// <summary>In the world above it matters whether the two get on with each other.</summary>
    static float Harmony(NodeCall call)
    {
        float rate = XingGeData.GI().getXG_Rate4PD(ManagePerson.GI().m_oPlayerPD, call.Name);
        // A loss is still scaled by the rate; only the words are left out.
        if (call.Amount < 0) return rate; // nobody is grateful for that
        // Matches these exact rates only; another rate still scales the amount but brings no
        // words.
        var (thanks, why) = rate switch
        {
            2 => ("十分感谢你的帮助！", "(该人物和你合得来)"),
            1 => ("谢谢你的帮助！", ""),
            0.5f => ("...，谢谢。", "(该人物好像不喜欢你)"),
            _ => ("", ""),
        };
        if (thanks.Length > 0 && call.Node.speakText == null) Say(call, thanks); // who has words of his own needs no others, also when he has said them
        if (why.Length > 0) ChatWindow.GI().addText(why); // nobody says that aloud
        return rate;
    }

    static void GiveBack(NodeCall call)
    {
        string name = call.Node.name ?? call.Name;
        // Read before Like raises it, so that the hint of a gift and the size of the thanks both
        // rest on the friendship as it was.
        double friendship = ManageSave.GI().getFriend(name);
        Say(call, "十分感谢你的帮助！");
        if (MC_ActionOne_D.GivesBack(friendship))
            ChatWindow.GI().Report($"说完好像{CharacterManage.GI().They(name)}给予了你什么物品。");
        Like(name, call.Node.ThanksFor(friendship));
    }

    static int Like(string name, int amount)
    {
        double before = ManageSave.GI().getFriend(name);
        ManageSave.GI().AddFriend(name, amount);
        // Measured from the save before and after instead of trusting amount, so the chat and the
        // caller hear what really changed, in whole points. A change below one point counts as 0
        // and isn't reported.
        int change = (int)(ManageSave.GI().getFriend(name) - before);
        if (change != 0) ChatWindow.GI().addText(ChatWindow.GI().getAddFriendS(change, name));
        return change;
    }

    static void Say(NodeCall call, string words) => ChatWindow.GI().Say(call.Node.name ?? call.Name, words);

    /// <summary>
    /// The next card waits in WhenRead until the talk has been read. It is built from the closed
    /// card's content, post data and place, so the opener's data isn't lost.
    /// </summary>
    static void TalkOn(AnswerCall call)
    {
        var card = call.Card;
        CharacterManage.GI().Close(card);
        CharacterManage.GI().WhenRead(() => CharacterManage.GI().ShowCharacterWin(card.m_oC_D, isAdd: true, _cbd: card.m_oPostData, COD: card.getPosD()));
    }

    /// <summary>
    /// The card was opened by <see cref="CharacterWin.ClickAction"/>, before anything of the node counts.
    /// </summary>
    static void Opened(AnswerCall call) { }

    /// <summary>
    /// Holds if today's list has the word under the node's name or under its id, since entries are
    /// made either way: a battle's end, for one, is noted under Rewarded by id.
    /// </summary>
    static void Listed(GreetingCall call) =>
        call.Holds &= ManageSave.GI().isExistP(call.Word, call.Node.name ?? "") || ManageSave.GI().isExistP(call.Word, call.Node.id ?? "");
}
