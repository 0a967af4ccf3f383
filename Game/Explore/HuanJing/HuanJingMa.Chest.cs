namespace Varnok;

// A chest that gives each of its things once.
public sealed partial class HuanJingMa
{
    public static void OpenBox()
    {
        const string place = "幻境";
        if (GrubManage.Find(ManageExplains.GI().getExplainByPlaceName(place) ?? []) is { } found && !GrubManage.IsNothing(found))
            GrubManage.Take(found, "你好像获得了什么。");
        else Log.Narrate("箱子里是空的，只剩一股樟脑味。有人来得比你早，走的时候连灰也擦了。");
    }
}
