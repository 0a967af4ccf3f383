/*
 * Writes short template rows into a table, lets ManageCharacterAction.init_ID expand them in
 * place, and checks the nodes that come out. Which field is filled decides the kind of menu, and
 * the ids of the new nodes are made from the template's id, from the id in that field or from a
 * place. Write does the filling and expanding, and each test then reads the shared table.
 */
namespace Varnok.Tests;

/// <summary>Rows that stand for a whole menu.</summary>
public sealed class MenuTemplateTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly MC_Action_D table = new();

    public void Dispose() => session.Dispose();

    void Write(MC_ActionOne_D template, params MC_ActionOne_D[] others)
    {
        foreach (var node in (MC_ActionOne_D[])[template, .. others]) table.data.Add(node.id!, node);
        // The lookup knows the place p1 at (3, 7) and answers null for others, so p2 shows what
        // happens to a place without a position.
        ManageCharacterAction.init_ID(table, id => id == "p1" ? new() { id = id, m_vPos = (3, 7) } : null);
    }

    /// <summary>
    /// A template with a reward, a chance, a price and a greeting, so that a test can follow where
    /// each of them ends up after the expansion.
    /// </summary>
    static MC_ActionOne_D Rewarding(string id) => new()
    { id = id, name = "剑客", rewardName = ["灵草"], rewardNum = [1], rewardRand = [50], rewardType = [0], costName = ["灵石"], costNum = [2], speakText = ["来。"] };

    [Fact]
    public void A_duel_offers_talk_a_gift_a_look_and_the_fight()
    {
        var duel = Rewarding("1");
        duel.pk_id = "5000";
        Write(duel);
        // The new ids count up from pk_id, 5000 giving 5001 to 5005. Their order in the table is
        // checked as well.
        Assert.Equal(["1", "5004", "5003", "5001", "5002", "5005"], table.data.Keys);
        // Answers and targets are two parallel lists, joined here so that a shift of one against
        // the other shows.
        Assert.Equal(["谈话:5001", "给予:5002", "掉落:5003", "决斗:5004", "返回:100001"],
            duel.actionText!.Zip(duel.resultTo!, (answer, target) => $"{answer}:{target}"));
        Assert.Equal(["5005", "61004"], table.data["5004"].battleEndTo!);
        // The price of the template, 2 of 灵石, has become the words of this node, and its reward
        // has moved to 5005.
        Assert.Equal(["我在寻找2个灵石。"], table.data["5003"].speakText);
        Assert.Equal(["灵草", "好友度", "free_立场"], table.data["5005"].rewardName);
        Assert.Null(duel.costName);
    }

    [Fact]
    public void What_becomes_of_a_gift_is_told()
    {
        var lion = Rewarding("1");
        (lion.cost_id, lion.win_id_text) = ("50", ["它合上嘴。", "它咂了咂嘴。"]);
        // The first text is shown at once as showText, the rest goes to moreText.
        Write(lion);
        Assert.Equal(("它合上嘴。", "它咂了咂嘴。"), (table.data["1_给予"].showText, table.data["1_给予"].moreText!.Single()));
    }

    [Fact]
    public void A_fight_stands_at_every_place_it_names_and_keeps_its_rank()
    {
        var fight = Rewarding("1");
        (fight.ft_id, fight.copyPos, fight.isHuanJing) = ("9000", ["p1", "p2"], true);
        Write(fight, new MC_ActionOne_D { id = "2" });
        // The first place uses 9001 to 9004, the second the same numbers ten higher. The row 1
        // remains as the entry for p1, and 9010 is the entry for p2. Node 9001 comes before row 2,
        // where the template stood.
        Assert.Equal(["9001", "2", "9003", "9002", "9004", "9011", "9013", "9012", "9014", "1", "9010"],
            table.data.Keys);
        Assert.Equal("200500", table.data["9010"].resultTo![^1]);
        // Built from the position that the lookup gave for p1.
        Assert.Equal(["pos_3_7"], fight.priorityName);
        Assert.Equal(["p2"], table.data["9013"].posTo);
        Assert.True(table.data["9004"].isFastBattle);
    }

    [Fact]
    public void Somebody_who_only_talks_is_named_after_his_place()
    {
        Write(new() { id = "1", copyPos = ["p1", "p2"], copySpeak = ["早。", "晚。"] });
        // The places replace the template's own id, which is gone from the table. The speeches go
        // by index, so the second one belongs to p2.
        Assert.Equal(["p1_谈话", "p2_谈话", "p1", "p2"], table.data.Keys);
        Assert.Equal(["晚。"], table.data["p2_谈话"].speakText);
    }

    [Fact]
    public void Somebody_of_character_has_three_menus_and_may_wish_for_something()
    {
        // xg_k and xg_v run in parallel: 3 of 灵草 appear both in the words about what this person
        // likes and as the price of the finished gift.
        Write(new() { id = "88", xg_id = "1", xg_type = ["赠送物品"], xg_k = ["灵草"], xg_v = [3], speakText = ["…"] });
        Assert.Equal(["88_普通行为", "88_示好", "88_敌对", "100001"], table.data["88"].resultTo);
        Assert.Equal(["该人物喜好：灵草(3个)。\n该人物身上并没有特殊物品。\n"], table.data["88_普通行为"].speakText);
        Assert.Equal(["关闭对话框", "性格_夺舍"], table.data["88_夺舍"].rewardName);
        Assert.Equal([3], table.data["88_赠送_结束"].costNum!);
    }

    /// <summary>
    /// Targets made from the template put two digits behind its id, so 7 gives 701 and 12 gives
    /// 1201. The list ends with a fixed id that does not depend on the template.
    /// </summary>
    [Theory]
    [InlineData("7", "宗门", 0, null, "701,703,702,704,100001")]
    [InlineData("12", null, 300, null, "1201,200502")]
    [InlineData("5", null, 0, "3", "200501")]
    public void Other_kinds_lead_to_their_nodes(string id, string? special, int stones, string? question,
        string targets)
    {
        Write(new() { id = id, special_type = special, yq_num = stones, dt_id = question });
        Assert.Equal(targets.Split(','), table.data[id].resultTo);
    }
}
