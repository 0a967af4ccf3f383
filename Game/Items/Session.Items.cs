/*
 * Gives each session its own item tables and lists the item start-up steps and the presents entry
 * of the world menu. GiftsWaiting supplies that entry's count, and OpenGifts sets the flag it
 * reads.
 */
namespace Varnok;

public sealed partial class Session
{
    public ManageExplains Catalogue { get; } = new();
    public VK_Gen GoodsValues { get; } = new();
    public ManageWuGong MartialArts { get; } = new();
    public LianQi_Ma Recipes { get; } = new();
    public TaoZhuang_Ma EquipmentSets { get; } = new();
    public DB_Free4Normal BagChanges { get; } = new();

    /// <summary>
    /// The menu is a lambda, so KV.isAbove is read whenever it is called, not when the room is
    /// built.
    /// </summary>
    static Room ItemsRoom => new(
        Tables: [
            ManageWuGong.GI().onStart,
            ManageExplains.GI().onStart,
            LianQi_Ma.GI().OnStart,
            TaoZhuang_Ma.GI().OnStart,
        ],
        Derived: [
            ManageExplains.GI().GameInitEnd,
            ManageWuGong.GI().GameInitEnd,
        ],
        Menu: () => KV.isAbove ? [new(WorldMenu.Presents, OpenGifts) { Waiting = GiftsWaiting }] : []);

    const string GiftsSeen = "OpenLiBao";

    /// <summary>One until somebody has looked at them, and on each day until its own is fetched.</summary>
    static int GiftsWaiting() =>
        !ManageSetting.GI().IsOn(GiftsSeen) || DoneToday.GI() is { Until: > 0 } today && !today.IsOver(DoneToday.SignIn) ? 1 : 0;

    static void OpenGifts()
    {
        UIManage.GI().ShowGiftWin(Current.Screen as Window);
        ManageSetting.GI().SetInt(GiftsSeen, 1);
        // GiftsWaiting reads the flag, so it is set before the recount; the count still stays 1
        // while today's sign-in is open.
        WorldMenu.GI()?.Recount();
    }
}
