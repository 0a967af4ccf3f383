/*
 * Feeds records to the pushes of the online world and looks at the player and at the lines the
 * save has gathered. Each row of Pushes holds a push, its JSON, the line expected without its
 * bracketed marks, a way to read one value and what that value should be. The test sets known
 * starting values, lets the push receive the record, gives the stage a step and compares. A last
 * test hands every push a null record.
 */
using System.Text.RegularExpressions;

namespace Varnok.Tests;

/// <summary>The server tells what the player's values are.</summary>
public sealed class ValueTests : IDisposable
{
    readonly FewTables tables = new(World.Above);
    /// <summary>
    /// Field initializers run in textual order, so the player is made inside the world that the
    /// tables have opened.
    /// </summary>
    readonly M_PData player = New.Player();

    public void Dispose() => tables.Dispose();

    /// <summary>What a push changes: its record, what was said, and one value afterwards.</summary>
    public static TheoryData<Push, string, string, Func<M_PData, object>, object> Pushes => new()
    {
        { ValueMessages.Coins, """{"now":70,"sub":30}""", "你失去了 30 铜钱。", p => p.m_uTongQian, 70.0 },
        { ValueMessages.Coins, """{"now":70}""", "", p => p.m_uTongQian, 70.0 },
        { ValueMessages.Points, """{"isSuc":true,"now":5,"add":3}""", "你获得了 1 行动力。", p => p.m_uXingDongLi, 5.0 },
        { ValueMessages.Points, """{"now":5}""", "", p => p.m_uXingDongLi, 3.0 },
        { ValueMessages.Experience, """{"add_b":5}""", "你获得了 5 炼体经验。", p => p.BodyExp, 105.0 },
        { ValueMessages.Experience, """{"add_b":0.5}""", "", p => p.BodyExp, 100.5 },
        { ValueMessages.Experience, """{"add_x":-3}""", "你失去了 3 修真经验。", p => p.XiuZhenExp, 97.0 },
        { ValueMessages.Experience, """{"add_x":10,"now_x":500}""", "你获得了 10 修真经验。", p => p.XiuZhenExp, 500.0 },
        { ValueMessages.Experience, """{"add_x":20000}""", "你获得了 20000 修真经验。", p => p.XiuZhenExp, 12000.0 }, // he hasn't stood in the thunder yet
        { ValueMessages.Crafts, """{"isSuc":true,"ld_zz":7}""", "", p => (p.m_oLS.ld_zz, p.m_oLS.lq_zz), (7, 60) },
        { ValueMessages.Stance, """{"add_lc":-7}""", "你获得了7点邪恶值。", p => p.m_uLiChang, -100 },
        { ValueMessages.Aptitude, """{"n":"修真","now":61}""", "", p => (p.XiuZhenZhiZi, p.GetWH_ZZ("修真")), (61, 0) },
        { ValueMessages.Aptitude, """{"n":"金","now":62,"add":1}""", "", p => p.GetWH_ZZ("金"), 62 },
        { ValueMessages.SectSkill, """{"isSuc":true,"c":{"name":"炼器","lv":4}}""", "", p => p.getZM_SK_LV("炼器"), 4 },
        { ValueMessages.Durability, """{"isSuc":true,"list":[{"n":"nothing","nj":1},{"n":"剑","nj":44}]}""", "", p => p.m_dicGoodsNum["剑"].NaiJiu, 44.0 },
        { GoodsMessages.BagChanged, """{"name":"灵石","baseN":"灵石","add":12,"lv":1}""", "", p => p.getLS_Num(), 12.0 },
    };

    /// <summary>
    /// The rows hold delegates, which a test runner can't list beforehand, so they are read when
    /// the test runs.
    /// </summary>
    [Theory, MemberData(nameof(Pushes), DisableDiscoveryEnumeration = true)]
    public void A_push_sets_what_it_names_and_nothing_else(Push push, string record, string told, Func<M_PData, object> value, object expected)
    {
        // The expected values rest on these numbers. Stance -97 with -7 would be -104 and stops at
        // -100, though all 7 are told; experience 100 with 20000 stops at 12000, the end of the
        // eleventh realm in FewTables; a record with add_x 10 and now_x 500 gives 500, not 110.
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        (player.BodyExp, player.XiuZhenExp, player.m_uXingDongLi, player.m_uLiChang) = (100, 100, 3, -97);
        // Both crafts start at 60, so a record that names one shows that the other stays.
        player.m_oLS = new() { ld_zz = 60, lq_zz = 60 };
        player.m_dicGoodsNum["剑"] = new() { num = 1 };
        push.Receive(record);
        Session.Current.Stage.Step();
        Assert.Equal(expected, value(player));
        Assert.Equal(told, Regex.Replace(string.Concat(ManageSave.GI().getSaveData().m_oListAddText), @"\[[^\]]*\]", ""));
    }

    [Fact]
    public void A_push_without_a_record_changes_nothing()
    {
        // The JSON word null yields no record at all; each push has to take that without throwing
        // or saying anything.
        foreach (var push in Messages.All.OfType<Push>()) push.Receive("null");
        Session.Current.Stage.Step();
        Assert.Empty(ManageSave.GI().getSaveData().m_oListAddText);
    }
}
