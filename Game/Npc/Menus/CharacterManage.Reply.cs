namespace Varnok;

// What somebody answers, and what became of a deed, stands on a card of its own until the player has read it.
public sealed partial class CharacterManage
{
    readonly Queue<(Action Then, bool IsInSave)> afterwards = [];
    readonly List<string> mentions = [];
    List<Told>? heard;

    CharacterWin? Reply => m_oListC_Win.Find(card => card.IsReply);

    /// <summary>Something waits until the player has read what he caused.</summary>
    bool IsWaited => afterwards.Count > 0;

    /// <summary>No save would know of what waits: until it has come, the last one keeps what was before.</summary>
    internal bool HoldsSaves => afterwards.Any(next => !next.IsInSave);

    /// <summary>Does something with somebody, and then shows on his card all that was told meanwhile.</summary>
    /// <param name="name">Whose card it is.</param>
    /// <param name="deed">What is done.</param>
    /// <param name="from">The card on which it was chosen, if one was open.</param>
    internal void Listen(string name, Action deed, CharacterWin? from = null)
    {
        if (heard != null || Session.Current.Stage.IsMotionOff) // a part of something larger; or nobody is there to read it
        {
            deed();
            return;
        }
        List<Told> told = heard = [];
        string? face = from?.Face;
        ChatWindow.GI().Told += told.Add;
        try { deed(); }
        finally
        {
            ChatWindow.GI().Told -= told.Add;
            heard = null;
        }
        if (!IsWaited) told.RemoveAll(one => one.IsAside); // he has time to look around
        if (told.Exists(one => one.IsTale)) Show(name, told, face, from?.getPosD());
        else
        {
            foreach (string mention in mentions) UIManage.GI().TellGain(mention);
            GoOn();
        }
        mentions.Clear();
    }

    /// <summary>Somebody answers the player: his words stand on his card until they were read.</summary>
    public void Answer(string name, string words, CharacterWin? from = null) => Listen(name, () => ChatWindow.GI().Say(name, words), from);

    /// <summary>Says in passing what stands in the log too, unless a card is going to tell it.</summary>
    internal void Mention(string text)
    {
        if (heard == null) UIManage.GI().TellGain(text);
        else mentions.Add(text);
    }

    /// <summary>
    /// Does what would cover or wipe the player's last deed: now, or as soon as he has read what came of it.
    /// </summary>
    /// <param name="then">What comes.</param>
    /// <param name="isInSave">It also comes to whoever closes the game before.</param>
    public void WhenRead(Action then, bool isInSave = false)
    {
        if (heard == null && Reply == null) then();
        else if (!afterwards.Contains((then, isInSave))) afterwards.Enqueue((then, isInSave));
    }

    /// <summary>What was caused will be told elsewhere.</summary>
    internal void Unhear() => heard?.Clear();

    void Show(string name, List<Told> told, string? face, ExplorePosC_One_D? place)
    {
        name = AsItIsNow(name);
        var shown = (getDByName(name) ?? new() { name = name }).Clone();
        (shown.explain, shown.isShowInput) = (string.Join('\n', told.Select(one => one.On(name))), false);
        bool isLast = !IsWaited && m_oListC_Win.TrueForAll(card => card.IsLeaving);
        shown.AddMCA([isLast ? "返回" : "继续"], (_, card) => card.Back());
        ShowCharacterWin(shown, isAdd: true, isAniShow: m_oListC_Win.Count == 0, touxiang_sp: face,
            c_setting: new() { isReply = true }, menu: shown.m_oMCA, COD: place);
        UIManage.GI().Tale = Reply?.m_oLabel;
    }

    /// <summary>A deed may have changed the thing itself: what was 长桌 is 收了的长桌 when the feast is over.</summary>
    string AsItIsNow(string name) => getDByName(name) is not { isRole: false } ? name
        : Session.Current.Screen.Company.FirstOrDefault(one => one != name && one.Contains(name, StringComparison.Ordinal)) ?? name;

    /// <summary>The player has read it.</summary>
    void GoOn()
    {
        if (!IsWaited) return;
        while (Reply == null && afterwards.TryDequeue(out var next)) next.Then();
        if (!HoldsSaves) Session.Current.ShowAndSave();
    }
}
