/*
 * Plays through the nodes with answers in chapter one and collects what goes wrong, so that one
 * run reports the problems together. The constructor starts the game with the player 秦天 and
 * listens for logged errors. The test finds the person for each node with Owners, opens a fresh
 * card with Open for each answer, clicks it and looks at what is left on the stage. Answers change
 * the player, the save and the stage, so Open has to run before each click.
 */
namespace Varnok.Tests;

/// <summary>Every card of the story's first chapter, and every answer on it, once.</summary>
public sealed class ChapterOneTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly List<string> errors = [];

    public ChapterOneTests()
    {
        // Without motion a few steps are enough for a card to go, which the check after each click
        // relies on.
        session.Stage.IsMotionOff = true;
        session.Manage.Prepare();
        session.Manage.onStart();
        session.KV.bIsSaveData = false;
        session.Manage.m_uNowChapter = 1;
        ManagePerson.GI().m_oPlayerPD = ManagePerson.GI().getPDByName("秦天")!;
        session.Saves.SetSD(new SaveData { m_oPlayer = ManagePerson.GI().m_oPlayerPD });
        session.Cards.start(1, 1);
        // Subscribed last, so errors logged during the start are not blamed on an answer.
        session.Log.Written += (line, isError) => { if (isError) errors.Add(line); };
    }

    public void Dispose() => session.Dispose();

    [Fact]
    public void Every_answer_does_something_and_leaves_a_way_on()
    {
        var menus = ManageCharacterAction.GI();
        // Works on clones, as the loop below does, while the game goes on with its own nodes.
        var owners = Owners(menus.getInitD(isClone: true));
        List<string> problems = [];
        int answers = 0;
        foreach (var (id, node) in menus.getInitD(isClone: true).Where(entry => entry.Value.actionText != null))
        {
            // A node with answers that no person's card leads to has no owner, and the lookup
            // would throw and fail the test.
            var shown = session.Cards.getDByName(owners[id])!;
            // The card is opened anew for the count as well, because the answer before may have
            // closed it or changed what is offered.
            for (int i = 0; i < Open(shown, node).Buttons.Count; i++, answers++)
            {
                var card = Open(shown, node);
                string answer = $"{owners[id]} {id} {card.Buttons[i].Text}";
                card.Buttons[i].Click();
                for (int step = 0; step < 3; step++) session.Stage.Step();
                problems.AddRange(errors.Select(error => $"{answer}: {error}"));
                // Emptied after each answer, or the next one would be reported with the same
                // errors.
                errors.Clear();
                // A battle or an empty stage counts as a way on. Otherwise it is a problem if the
                // same card is still on top without having more to show, or if the card on top has
                // no answers.
                if (BattleWin.GI() is null && session.Cards.getTopWin() is { } next && (next == card && !Stays(card) || next.Buttons.Count == 0))
                    problems.Add($"{answer}: the card stays and can be answered again.");
            }
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
        // Guards against a run that passes because hardly anything was offered.
        Assert.True(answers > 400, $"only {answers} answers were offered");
    }

    /// <summary>A fresh card for a player who can pay for everything.</summary>
    CharacterWin Open(CharacterOne_D shown, MC_ActionOne_D node)
    {
        // Cards, battle and the saved entries go first, so that what the last answer left behind
        // neither covers this card nor limits its answers.
        session.Cards.RemoveAllCharacterWin();
        BattleWin.GI()?.Destroy();
        session.Saves.getSaveData().m_dicSaveP.Clear();
        var player = ManagePerson.GI().m_oPlayerPD;
        player.flushHPMP();
        player.setXingDongLi(3);
        player.setTongQian(1_000_000);
        // Goods are topped up from the costs of the nodes in use. Costs that are no goods, such as
        // coins, are left to the lines above.
        foreach (string goods in ManageCharacterAction.GI().getNowD().data.Values.SelectMany(one => one.costName ?? []).Distinct())
            if (Keywords.IsGoods(goods) && player.getGoodNum(goods) < 10) player.addGoods4Bag(goods, 10);
        session.Cards.ShowCharacterWin(shown, menu: node);
        session.Stage.Step();
        return session.Cards.getTopWin()!;
    }

    /// <summary>Answers whose card stays because there is more to see on it.</summary>
    static bool Stays(CharacterWin card) => card.m_oStateGoClone != null;

    /// <summary>Whose card shows a node: its own person's, or that of the node which leads there.</summary>
    static Dictionary<string, string> Owners(Dictionary<string, MC_ActionOne_D> nodes)
    {
        var owners = nodes.Where(entry => !string.IsNullOrEmpty(entry.Value.name)).ToDictionary(entry => entry.Key, entry => entry.Value.name!);
        // Ownership spreads from the named nodes along their answers and battle ends until a pass
        // adds nothing. TryAdd keeps the first owner, so nodes that lead back to each other can't
        // make it run for ever.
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
