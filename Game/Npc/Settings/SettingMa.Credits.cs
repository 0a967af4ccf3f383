namespace Varnok;

public sealed partial class SettingMa
{
    static readonly string[] Credits =
    [
        "1.游戏所属：《丹途百年》制作组", "2.程序：《丹途百年》制作组", "3.策划：《丹途百年》制作组",
        "4.美术-界面：《丹途百年》制作组", "5.美术-头像：《丹途百年》制作组", "6.赞助：每一位玩到百岁的道友",
    ];
}
