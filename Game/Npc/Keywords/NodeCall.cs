namespace Varnok;

/// <summary>One word of a node that happens: its results count whether a card led there or a battle ended so.</summary>
/// <param name="name">The person or place it happens with.</param>
public class NodeCall(MC_ActionOne_D node, string name) : KeywordCall(node)
{
    public string Name { get; } = name;

    /// <summary>What the player gained, told in one line at the end: "灵草 x2", "500铜钱".</summary>
    public void Gain(string what) => Gains.Add(what);

    internal List<string> Gains { get; } = [];

    /// <summary>Runs the words that bring something, and gives the player the goods among them.</summary>
    internal void RunResults()
    {
        var words = Session.Current.Keywords;
        for (int i = 0; i < Node.rewardName?.Count && !IsOver; i++)
        {
            string word = Node.rewardName[i];
            float amount = G_Fun.getListOne4Idx(Node.rewardNum, i);
            if (Run(words.Results, word, amount)) continue;
            if (Keywords.IsGoods(word)) Give(word, (int)amount);
            else if (!words.Answers.Contains(word)) Keywords.Report(Node, nameof(Node.rewardName), word);
        }
    }

    void Give(string goods, int amount)
    {
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag(goods, amount);
        Gain($"{goods} x{amount}");
    }
}

/// <summary>One word of a node that an answer of a card led to.</summary>
/// <param name="index">Which answer it was.</param>
public sealed class AnswerCall(MC_ActionOne_D node, CharacterWin card, int index) : NodeCall(node, card.getCharacterName())
{
    public CharacterWin Card { get; } = card;
    public int Index { get; } = index;

    /// <summary>Runs the words that only an answer can do.</summary>
    internal void RunAnswers()
    {
        for (int i = 0; i < Node.rewardName?.Count && !IsOver; i++)
            Run(Session.Current.Keywords.Answers, Node.rewardName[i], G_Fun.getListOne4Idx(Node.rewardNum, i));
    }
}
