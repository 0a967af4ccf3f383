namespace Varnok;

/// <summary>The places of one map part.</summary>
public sealed class ExplorePlacePos_D
{
    public OrderedDictionary<string, ExplorePlacePosOne_D> data = [];
    /// <summary>All places by position key; <see cref="ManageExploreData.initD"/> makes it.</summary>
    public OrderedDictionary<string, ExploreOne_D> pos_data = [];

    /// <summary>Names the places that hold a special resource of the shared world.</summary>
    public void LoadRes(FreeSpecialRes resources)
    {
        foreach (var (key, resource) in resources.dic)
        {
            if (!pos_data.TryGetValue(key, out var place)) continue;
            (place.name, place.m_oResOne, place.iconFileName) = (resource.name, resource, resource.IsMoney ? "商店" : "幻境");
            place.description = resource.IsMoney
                ? $"这里原本是个普通的村庄，但是附近居然发现了{resource.name}，已经占领此地的势力可以在白虎堂中提炼出铜钱。"
                : "这里原本是个普通的村庄，但是附近好像有修真者专用的五行灵脉，不过此类资源为阵营所有，每日根据势力值自动发放。";
        }
    }
}
