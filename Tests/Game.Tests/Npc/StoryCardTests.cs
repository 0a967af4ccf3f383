/*
 * Walks through the action nodes of the given chapter parts, opens the card of each node's owner,
 * clicks its buttons and gathers whatever goes wrong in one list. Answer drives the walk: Owners
 * finds whose card shows a node, GoThere loads the wanted part, and Open resets windows and player
 * before every click. The field here holds the wanted chapter and part, so it must be set before
 * GoThere or Open is called. Failures inside the game arrive through the session's log, which
 * fills the errors list.
 */
namespace Varnok.Tests;

/// <summary>Every card of the story, and every answer on it, once.</summary>
public sealed class StoryCardTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly List<string> errors = [];
    (int Chapter, int Part) here;
    /// <summary>
    /// Menu data as it stood after the last load. GoThere compares it with the current data, so a
    /// reload is noticed even when chapter and part have the same numbers.
    /// </summary>
    MC_Action_D? menus;

    public StoryCardTests()
    {
        session.Stage.IsMotionOff = true;
        session.Manage.Prepare();
        session.Manage.onStart();
        session.KV.bIsSaveData = false;
        ManagePerson.GI().m_oPlayerPD = ManagePerson.GI().getPDByName("秦天")!;
        session.Saves.SetSD(new SaveData { m_oPlayer = ManagePerson.GI().m_oPlayerPD });
        // Listening starts last, so errors logged by the steps above are not put down to an
        // answer.
        session.Log.Written += (line, isError) => { if (isError) errors.Add(line); };
    }

    public void Dispose() => session.Dispose();

    /// <summary>
    /// The numbers are the chapter, the count to be exceeded, then the parts: with 400, at least
    /// 401 answers must be clicked. Without that count, a walk that found no nodes would pass with
    /// no problems.
    /// </summary>
    [Theory]
    [InlineData(1, 400, 1)]
    [InlineData(2, 1000, 1, 2, 3, 4, 5, 6, 7, 8, 41, 42, 43, 44, 45, 46, 47)]
    [InlineData(3, 250, 1)]
    public void Every_answer_does_something_and_leaves_a_way_on(int chapter, int least, params int[] parts)
    {
        List<string> problems = [];
        int answers = parts.Sum(part => Answer(chapter, part, problems));
        Assert.True(problems.Count == 0, string.Join('\n', problems));
        Assert.True(answers > least, $"only {answers} answers were offered");
    }

    [Fact]
    public void Whoever_is_offered_gear_at_a_gate_reads_what_it_is_good_for()
    {
        here = (2, 7);
        // The card and node below are looked up before Open runs its own GoThere, so the part has
        // to be loaded here already.
        GoThere();
        var card = Open(session.Cards.getDByName("悄城城门")!, ManageCharacterAction.GI().getActionByID("7030", isAllowNull: false)!);
        Assert.EndsWith(" 灵器·真气18~36", Assert.Single(card.Buttons, answer => answer.Text.StartsWith("醒木")).Price);
    }

    int Answer(int chapter, int part, List<string> problems)
    {
        here = (chapter, part);
        GoThere();
        var nodes = ManageCharacterAction.GI().getInitD(isClone: true);
        var owners = Owners(nodes);
        problems.AddRange(nodes.Values.SelectMany(node => (string[])[.. node.roleNames ?? [], .. node.joinNames ?? []]).Distinct()
            .Where(fighter => session.Cards.getDByName(fighter) == null).Select(fighter => $"{chapter}/{part}: nobody can look at {fighter}"));
        int answers = 0;
        foreach (var (id, node) in nodes.Where(entry => entry.Value.actionText != null))
        {
            if (session.Cards.getDByName(owners.GetValueOrDefault(id, "")) is not { } shown) continue; // a mask of the illusion realm
            // Answers whose next node is already settled may be missing from the card. With four
            // texts and one settled follow-up, three buttons are enough; a next node without
            // settledBy lowers nothing.
            int settled = (node.resultTo ?? []).Count(next => nodes.GetValueOrDefault(next)?.settledBy is { } done && ManageCharacterAction.IsTrue(done));
            if (chapter == 1 && Open(shown, node).Buttons.Count < node.actionText!.Count - settled) problems.Add($"{owners[id]} {id}: an answer isn't offered");
            // A click can change the player, the map and the windows, so the card is opened anew
            // for each button, and the count is taken from a fresh card too.
            for (int i = 0; i < Open(shown, node).Buttons.Count; i++, answers++)
            {
                var card = Open(shown, node);
                string answer = $"{chapter}/{part} {owners[id]} {id} {card.Buttons[i].Text}";
                card.Buttons[i].Click();
                for (int step = 0; step < 3; step++) session.Stage.Step();
                // This takes in all that was logged since the last clear, the opening of the card
                // included. Clearing keeps it from being reported again under the next answer.
                problems.AddRange(errors.Select(error => $"{answer}: {error}"));
                errors.Clear();
                // A battle or an empty screen counts as a way on. Otherwise the top card must have
                // buttons, and it may be the clicked card only if Stays allows it.
                if (BattleWin.GI() is null && session.Cards.getTopWin() is { } next && (next == card && !Stays(card, card.Buttons[i].Text) || next.Buttons.Count == 0))
                    problems.Add($"{answer}: the card stays and can be answered again.");
            }
        }
        // No click above waits for a battle to end, so these nodes are run directly, each id once.
        // They don't add to the returned count.
        foreach (string id in nodes.Values.SelectMany(node => node.battleEndTo ?? []).Distinct())
        {
            GoThere();
            session.Manage.RunResultByID(id, owners.GetValueOrDefault(id, ""));
            session.Stage.Step();
            problems.AddRange(errors.Select(error => $"after a battle, {id}: {error}"));
            errors.Clear();
            foreach (var window in session.Stage.Windows.ToList()) window.Destroy();
            session.Stage.Step();
        }
        return answers;
    }

    /// <summary>An answer may have led to another part of the map, or to another day.</summary>
    void GoThere()
    {
        if (menus == ManageCharacterAction.GI().getNowD() && here == (session.Manage.m_uNowChapter, session.Manage.m_uChapterPart)) return;
        (session.Manage.m_uNowChapter, session.Manage.m_uChapterPart) = here;
        session.Cards.start(here.Chapter, here.Part);
        menus = ManageCharacterAction.GI().getNowD();
    }

    /// <summary>A fresh card for a player who can pay for everything.</summary>
    CharacterWin Open(CharacterOne_D shown, MC_ActionOne_D node)
    {
        GoThere();
        session.Cards.RemoveAllCharacterWin();
        BattleWin.GI()?.Destroy();
        session.Saves.getSaveData().m_dicSaveP.Clear();
        var player = ManagePerson.GI().m_oPlayerPD;
        player.flushHPMP();
        player.setXingDongLi(3);
        player.setTongQian(1_000_000);
        // Tops up the goods that any node of the loaded part can cost: nine in the bag become
        // nineteen, while ten stay ten.
        foreach (string goods in ManageCharacterAction.GI().getNowD().data.Values.SelectMany(one => one.costName ?? []).Distinct())
            if (Keywords.IsGoods(goods) && player.getGoodNum(goods) < 10) player.addGoods4Bag(goods, 10);
        session.Cards.ShowCharacterWin(shown, menu: node);
        session.Stage.Step();
        return session.Cards.getTopWin()!;
    }

    /// <summary>
    /// Answers whose card stays: there is more to see on it, the same costs more each time, the present is chosen above
    /// it, or there is no city to enter without a map.
    /// </summary>
    static bool Stays(CharacterWin card, string answer) =>
        card.m_oStateGoClone != null || answer == "进入" || answer.StartsWith("资助", StringComparison.Ordinal) || answer.StartsWith('送') || answer.EndsWith("添一火", StringComparison.Ordinal);

    /// <summary>Whose card shows a node: its own person's, or that of the node which leads there.</summary>
    static Dictionary<string, string> Owners(Dictionary<string, MC_ActionOne_D> nodes)
    {
        var owners = nodes.Where(entry => !string.IsNullOrEmpty(entry.Value.name)).ToDictionary(entry => entry.Key, entry => entry.Value.name!);
        // Names are handed on along resultTo and battleEndTo until a pass adds nothing. If a named
        // node leads to B and B to C, C gets the same owner, if need be one pass later. TryAdd
        // keeps the first owner, so a node's own name is not replaced and circles of nodes still
        // come to an end.
        for (bool isNew = true; isNew;)
        {
            isNew = false;
            foreach (var (id, node) in nodes)
                foreach (string next in owners.ContainsKey(id) ? [.. node.resultTo ?? [], .. node.battleEndTo ?? []] : Array.Empty<string>())
                    isNew |= owners.TryAdd(next, owners[id]);
        }
        return owners;
    }
}
