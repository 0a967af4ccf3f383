namespace Varnok;

// A chest that gives each of its things once.
public sealed partial class HuanJingMa
{
    public static void OpenBox()
    {
        const string place = "幻境";
        if (GrubManage.Find(ManageExplains.GI().getExplainByPlaceName(place) ?? []) is { } found && !GrubManage.IsNothing(found))
            GrubManage.Take(found, "你好像获得了什么。");
    }
}
