namespace Varnok;

// A chest that gives each of its things once.
public sealed partial class HuanJingMa
{
    /// <summary>What lies in it is known by this place.</summary>
    public const string PlaceOfChest = "幻境";

    public static void OpenBox()
    {
        if (GrubManage.Find(ManageExplains.GI().getExplainByPlaceName(PlaceOfChest) ?? []) is { } found && !GrubManage.IsNothing(found))
            GrubManage.Take(found, "你好像获得了什么。");
        else Log.Narrate("箱子里是空的，只剩一股樟脑味。有人来得比你早，走的时候连灰也擦了。");
    }
}
