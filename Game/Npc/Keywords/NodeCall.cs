namespace Varnok;

/// <summary>One word of a node that happens: its results count whether a card led there or a battle ended so.</summary>
/// <param name="name">The person or place it happens with.</param>
public class NodeCall(MC_ActionOne_D node, string name) : KeywordCall(node)
{
    readonly List<string> gains = [];

    public string Name { get; } = name;

    /// <summary>What the player gained, told in one line at the end: "灵草 x2", "500铜钱".</summary>
    public void Gain(string what) => gains.Add(what);

    /// <summary>
    /// The node happens: it is told and remembered, moves people on the map, and gives what it brings. Gives the line about the
    /// player's gains; nothing where somebody else decides about them, and an empty one without any.
    /// </summary>
    internal string? Happen()
    {
        if (Node.getShowText(Name) is { Length: > 0 } text) ChatWindow.GI().Narrate([text, .. Node.moreText ?? []]);
        Run(word => IsMemory(word)); // who appears on the map may depend on it
        MovePeople();
        if (Node.posTo is not { Count: > 0 } && Node.rewardName?.Exists(IsMemory) == true)
            Session.Current.Screen.PlacePeople();
        if (Node.rewardName == null) return null;
        if (Node.rewardRand != null && !KV.isEditMode) // drawn by whoever runs the world; the friendship counts here, and that a dungeon is over
        {
            Run(word => CountsWhenDrawn(word) && !IsMemory(word));
            return null;
        }
        if (!string.IsNullOrEmpty(Node.f_pk_id)) return null; // a won duel: the same
        Run(word => !IsMemory(word));
        if (IsOver || gains.Count == 0) return "";
        string told = $"你获得了 {string.Join('、', gains)}。{string.Concat(Node.rewardName.Select(AboutBook).Distinct())}";
        CharacterManage.GI().Mention(told);
        return UI_Fun.getUILabelString(new Rgba(0, 1, 1), told);
    }

    /// <summary>In the story nobody knows an art by its name alone. Whoever has had such a book before knows where it lies.</summary>
    static string AboutBook(string word)
    {
        if (!Manage.IsStory || ManageExplains.GI().getExplainByName(word) is not { IsBook: true } book) return "";
        string hint = $"{book.type}书收在背包的“修炼”里，点开就能学。";
        var saves = ManageSave.GI();
        if (saves.isExistP(ManageSave.Read, hint)) return "";
        saves.AddSaveP(ManageSave.Read, hint);
        return hint;
    }

    const string Dungeon = "副本";

    /// <summary>The game runs this word itself, also where a server draws the rest.</summary>
    public static bool CountsWhenDrawn(string word) =>
        word == CardKeywords.Friendship || word.StartsWith(Dungeon, StringComparison.Ordinal);

    static bool IsMemory(string word) =>
        word.StartsWith(CardKeywords.Remember, StringComparison.Ordinal) || word.StartsWith(CardKeywords.Forget, StringComparison.Ordinal);

    void MovePeople()
    {
        for (int i = 0; i < Node.posTo?.Count; i++)
            if (!new PlaceCall(Node, isLast: i == Node.posTo.Count - 1).Run(Session.Current.Keywords.Places, Node.posTo[i], 0))
                Keywords.Report(Node, nameof(Node.posTo), Node.posTo[i]);
    }

    /// <summary>Runs those of the results, and gives the player the goods among them.</summary>
    void Run(Func<string, bool> isMeant)
    {
        var words = Session.Current.Keywords;
        for (int i = 0; i < Node.rewardName?.Count && !IsOver; i++)
        {
            string word = Node.rewardName[i];
            if (!isMeant(word)) continue;
            if (!IsDrawn(i))
            {
                TellOfLuck(i);
                continue;
            }
            if (KV.isAbove && (words.Booked.Find(word) is { CountsHere: false } || Keywords.IsGoods(word))) continue;
            float amount = G_Fun.getListOne4Idx(Node.rewardNum, i);
            if (Run(words.Results, word, amount)) continue;
            if (Keywords.IsGoods(word)) Give(word, (int)amount);
            else if (!words.Answers.Contains(word)) Keywords.Report(Node, nameof(Node.rewardName), word);
        }
    }

    /// <summary>Who makes a map runs its world, too. A chance of 0 is none: the player gets it for sure.</summary>
    bool IsDrawn(int i) =>
        !KV.isEditMode
            || G_Fun.getListOne4Idx(Node.rewardRand, i) is var chance && (chance == 0 || Manage.Next(0, 100) < chance);

    /// <summary>Says which gift stayed out. Nobody misses a fight, or a quarrel.</summary>
    void TellOfLuck(int i)
    {
        string word = Node.rewardName![i];
        if (!Session.Current.Keywords.Answers.Contains(word) && G_Fun.getListOne4Idx(Node.rewardNum, i) > 0)
            ChatWindow.GI().Report($"手气差了点，这回没有{word}。");
    }

    void Give(string goods, int amount)
    {
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag(goods, amount);
        Gain(amount == 1 ? goods : $"{goods} x{amount}");
    }
}
