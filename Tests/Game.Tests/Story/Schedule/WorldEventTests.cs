/*
 * Checks that the log of deeds filters by person, action, time and scene together, where * matches
 * anything, and keeps an identical entry once.
 */
namespace Varnok.Tests;

/// <summary>What people did is remembered by who, what, when and where.</summary>
public class WorldEventTests
{
    [Theory]
    [InlineData("阿飞", "*", "*", "*", "烧炭 扛包")]
    [InlineData("*", "扛包", "*", "*", "扛包 扛包")]
    [InlineData("*", "*", "二日早上", "码头", "扛包")]
    [InlineData("妹妹", "*", "*", "*", "")]
    public void Any_part_may_be_left_open(string person, string action, string time, string scene, string found)
    {
        var log = new ManageIGWorldEvent();
        log.compeleteAction("阿飞", "一日早上", "北巷", "烧炭");
        log.compeleteAction("阿飞", "一日早上", "北巷", "烧炭"); // no news
        log.compeleteAction("阿飞", "一日晚上", "码头", "扛包");
        log.compeleteAction("孙豆腐", "二日早上", "码头", "扛包");
        // getItem wants the action second, while compeleteAction takes it last; no match gives "".
        Assert.Equal(found, string.Join(' ', log.getItem(person, action, time, scene).Select(one => one.Event)));
    }
}
