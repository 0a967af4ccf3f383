namespace Varnok;

public sealed partial class WuGongOneClick
{
    const int Practice = 50, PeakLevel = 10;

    /// <summary>Reads one more book of an art that the person knows. False, and a word why, when that is not possible.</summary>
    internal static bool Study(M_PData person, string name)
    {
        var art = person.getWGData(name)!;
        var refusal = Manage.IsInTrial ? "幻境中无法学习"
            : art.lsLV >= PeakLevel || XiuLianWuGong.GI().getDByLV(art.lsLV + 1) == null ? "该技能已经到达顶峰。"
            : person.getGoodNum(name) < 1 ? "你并没有该功法书籍"
            : name is "基础内功" or "基础心法" ? "基础技能不可再升级。" : null;
        if (refusal != null)
        {
            UIManage.GI().Refuse(refusal);
            return false;
        }
        var before = art.lsLV;
        person.subGoods4Bags(name, 1);
        person.learnWG(name, Practice);
        UIManage.GI().ShowCenterText(art.lsLV == before
            ? $"你的【{name}】增加了{Practice} 熟练度"
            : $"【{name}】看起来已经【{XiuLianWuGong.GI().getDByLV(art.lsLV)?.name}】!");
        return true;
    }
}
