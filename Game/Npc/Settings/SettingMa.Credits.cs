/*
 * Holds the credits, which ZhiZuo joins with blank lines for its window.
 */
namespace Varnok;

public sealed partial class SettingMa
{
    static readonly string[] Credits =
    [
        "1.游戏所属：《丹途百年》制作组", "2.程序：守着炉子没有睡的那几位", "3.策划：把一百年数了又数的人",
        "4.美术-界面：一张旧宣纸，几碟颜料", "5.美术-头像：剪纸叠的，头发最费工夫", "6.赞助：每一位玩到百岁的道友",
    ];
}
