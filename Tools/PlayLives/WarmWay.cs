namespace Varnok.Tools;

/// <summary>
/// Lives for people: befriends, courts, keeps house, sits in taverns, and answers as the mood takes him.
/// </summary>
public sealed class WarmWay : WayToPlay
{
    public WarmWay(LifeHands hands) : base(hands) => hands.Prefer = card =>
    {
        // whoever was just met is left as he is
        if (card.getPostD() is string name && hands.Save.m_dicPD.ContainsKey(name)) return [card.Buttons.Count - 1];
        var answers = Enumerable.Range(0, card.Buttons.Count).ToArray();
        hands.Taste.Shuffle(answers);
        return answers;
    };

    public override void Year()
    {
        foreach (var practice in (string[])["修真", "炼体", "渡劫"]) Visit(practice, 1, "修炼", practice);
        Visit("酒馆", 3, "酒馆");
        Visit("医馆", 6, "医馆");

        var known = Known();
        if (known.Count == 0) return;
        Meet(known[Hands.Taste.Next(known.Count)]);
        var spouse = known.Find(one => one.relation == "夫妻");
        var closest = known.Where(one => one.relation == "相识" && IsOtherSex(one.n)).MaxBy(one => one.friend);
        if (spouse != null) Meet(spouse);
        else if (closest?.friend >= CloseEnough) Do("求亲", () => Hands.Relate(closest.n, "求亲"));
        else if (closest != null) foreach (var kindness in (string[])["闲聊", "送礼"]) Do(kindness, () => Hands.Relate(closest.n, kindness));
    }

    /// <summary>Goes somewhere once in so many years.</summary>
    void Visit(string what, int years, params string[] rows)
    {
        if (Hands.Taste.Next(years) == 0) Do(what, () => Hands.Choose(Hands.Screen.m_oHuoDongC, rows));
    }

    /// <summary>Does something that one does with such a person; parting is rare.</summary>
    void Meet(PD_Relation_OneD one)
    {
        var actions = VK_Relation.GI().getD(one.relation)!.action;
        var action = actions[Hands.Taste.Next(actions.Count)];
        if (action is not ("断交" or "和离") || Hands.Taste.Next(20) == 0) Do(action, () => Hands.Relate(one.n, action));
    }
}
