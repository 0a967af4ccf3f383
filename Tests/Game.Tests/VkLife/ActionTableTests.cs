/*
 * Plays the shipped action table instead of rows made for a test. One test runs the rows one after
 * another and looks for placeholders left in the text of cards and of the story. The others repeat
 * the sparring rows over many years and compare what is told with age, relation and time spent
 * together. They clear the yearly counters before each round, since a row that has reached its
 * limit would be refused and tell no story.
 */
namespace Varnok.Tests;

/// <summary>The action table as it ships.</summary>
public sealed class ActionTableTests : ActionFixture
{
    [Fact]
    public void Every_row_runs_and_leaves_no_placeholder()
    {
        session.StartGame();
        Assert.DoesNotContain(session.Log.Lines, line => line.Contains("VK_Relation"));
        other.initWG(true);
        foreach (var row in session.ActionTable.getDic().Values)
        {
            // Puts back what earlier rows may have used up: money, both kinds of counters, and the
            // other person, whom a row can remove from the save. The texts are cleared so that a
            // failure is reported with the row that wrote it.
            player.addGoods4Bag("灵石", 1000);
            sd.m_oDicRoundA_Time.Clear();
            sd.m_oDicGameA_Time.Clear();
            sd.m_dicPD["韩雪"] = other;
            sd.m_oListAddText.Clear();
            // The tuples cover both directions and the player alone, since texts can name the one
            // who acts and the one who receives.
            foreach (var (from, to) in ((M_PData, M_PData)[])[(player, other), (other, player), (player, player)])
            {
                session.Rules.RunVK_R_D(row.name, from, to, sd, null);
                var card = session.Cards.getTopWin();
                Check(row, card?.m_oC_D.explain);
                if (row.type == VK_RAOD_Type.弹窗) Assert.NotEmpty(card!.Buttons);
                session.Cards.RemoveAllCharacterWin();
            }
            foreach (var text in sd.m_oListAddText) Check(row, text);
        }
    }

    [Theory]
    [InlineData("相识")]
    [InlineData("夫妻")]
    public void Ninety_years_of_sparring_are_ninety_stories(string relation)
    {
        // Both start at eight and age together, from 8 to 99, which makes 92 tellings. The
        // relation begins at twenty, so the first twelve come from childhood without it.
        session.StartGame();
        other.initWG(true);
        (other.m_oJob, player.m_uAge, other.m_uAge) = ("普通弟子", 8, 8);
        List<string> told = [];
        for (; player.m_uAge < 100; player.m_uAge = ++other.m_uAge)
        {
            if (player.m_uAge == 20)
                foreach (var (one, two) in ((M_PData, M_PData)[])[(player, other), (other, player)])
                    one.m_oRelation_D.SetRelation(two.getName(), relation, 1, sd);
            sd.m_oDicRoundA_Time.Clear();
            // The part after "（" holds the results, whose numbers vary. Without the cut, the same
            // story with another reward would pass as a new one.
            told.Add(session.Actions.DoAction(player, player, "炼体·对练", sd, null)!.tag.Split('（')[0]);
        }
        // Counts the different stories that were told more than once, not the repetitions.
        // Acquaintances may have none, couples up to twenty.
        Assert.InRange(told.GroupBy(line => line).Count(same => same.Count() > 1), 0, relation == "夫妻" ? 20 : 0);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(52, false)]
    public void Only_who_has_long_been_together_has_worn_a_stone_hollow(int met, bool isLong)
    {
        session.StartGame();
        (player.m_uAge, other.m_uAge, sd.m_uYear) = (62, 62, 55);
        foreach (var (one, two) in ((M_PData, M_PData)[])[(player, other), (other, player)])
        {
            one.m_oRelation_D.SetRelation(two.getName(), "夫妻", 1, sd);
            // The year of meeting can be set only after SetRelation has made the entry. In year
            // 55, 1 means 54 years together and 52 means three, with the same ages in both cases.
            one.m_oRelation_D.dic[two.getName()].new_y = met;
        }
        List<string> told = [];
        for (int years = 0; years < 30; years++)
        {
            sd.m_oDicRoundA_Time.Clear();
            told.Add(session.Actions.DoAction(other, player, "炼体·对练·白头", sd, null)!.tag);
        }
        // Thirty tellings give each of the three texts time to appear. For the short marriage none
        // of them may turn up even once.
        Assert.All((string[])["脚窝", "年轻时的一招", "年轻时争过"], words => Assert.Equal(isLong, told.Exists(line => line.Contains(words))));
    }

    /// <summary>
    /// Both have to be old: 62 beside 40 fails as well as 50 beside 66. The ages stand still during
    /// the sixty rounds, so the result depends on them alone.
    /// </summary>
    [Theory]
    [InlineData(62, 62, true)]
    [InlineData(62, 40, false)] // he has married late
    [InlineData(50, 66, false)]
    public void Nobody_trains_like_an_old_couple_with_somebody_young(int own, int others, bool isOld)
    {
        session.StartGame();
        (player.m_uAge, other.m_uAge) = (own, others);
        foreach (var (one, two) in ((M_PData, M_PData)[])[(player, other), (other, player)]) one.m_oRelation_D.SetRelation(two.getName(), "夫妻", 1, sd);
        List<string> told = [];
        for (int years = 0; years < 60; years++)
        {
            sd.m_oDicRoundA_Time.Clear();
            told.Add(session.Actions.DoAction(player, player, "炼体·对练", sd, null)!.tag);
        }
        Assert.Equal(isOld, told.Exists(line => line.Contains("手没劲") || line.Contains("拳谱拿远了") || line.Contains("练功的鞋")));
    }

    /// <summary>
    /// Markup is stripped first, so that a "[" that is left can be taken for a placeholder that was
    /// not replaced. A missing text passes, because not every run opens a card.
    /// </summary>
    static void Check(VK_RelationActionOneD row, string? text) =>
        Assert.False(text != null && UI_Fun.StripMarkup(text).Contains('['), $"{row.id} {row.name}: {text}");
}
