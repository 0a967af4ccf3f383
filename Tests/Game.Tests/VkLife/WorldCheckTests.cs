/*
 * Damages a sound world on purpose and expects the checks to complain. The same WorldCheck looks
 * before and after, and the second look has to throw a PlayProblem that names both the damage and
 * the person. A last test does the same for a card that can't be closed.
 */
using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>Played lives are only worth something when what is wrong is also noticed.</summary>
public sealed class WorldCheckTests : LifeFixture
{
    /// <summary>
    /// The key is both the name of the case and the text looked for in the message, so it has to
    /// follow the wording of the check.
    /// </summary>
    static readonly Dictionary<string, Action<SaveData, M_PData>> damages = new()
    {
        ["-3 灵石"] = (_, person) => person.m_dicGoodsNum["灵石"] = new() { num = -3 },
        ["NaN"] = (_, person) => person.XiuZhenExp = double.NaN,
        ["魅力 101"] = (_, person) => person.m_uMeiLi = 101,
        ["is lost"] = (world, person) => world.m_dicPD.Remove(person.getName()),
        ["is listed as"] = (_, person) => person.setName("张三"),
        ["too young"] = (world, person) => { person.m_uAge = 17; person.m_oRelation_D.SetRelation(world.m_oPlayer!.getName(), "夫妻", 1, world); },
    };

    public static TheoryData<string> Damages => [.. damages.Keys];

    [Theory]
    [MemberData(nameof(Damages))]
    public void Damage_is_noticed_and_names_the_person(string complaint)
    {
        var check = new WorldCheck();
        check.Look(World);
        var master = World.m_dicPD[Player.m_oRelation_D.dic.Keys.First()];
        // Read before the damage, because one of the damages renames him and the message must
        // still contain the name he had.
        var name = master.getName();
        damages[complaint](World, master);
        var problem = Assert.Throws<PlayProblem>(() => check.Look(World)).Message;
        Assert.Contains(complaint, problem);
        Assert.Contains(name, problem);
    }

    [Fact]
    public void A_card_without_a_way_out_is_noticed()
    {
        // Its one button does nothing and a click beside the card is switched off, so nothing can
        // close it.
        var card = new CharacterOne_D { name = "死路" };
        card.AddMCA(["付不起"], (_, _) => { });
        CharacterManage.GI().ShowCharacterWin(card, isCanClickBG: false);
        Assert.Contains("死路", Assert.Throws<PlayProblem>(Life.Hands.Finish).Message);
    }
}
