namespace Varnok;

/// <summary>Reads the places of a map part.</summary>
public static class ManageExploreData
{
    /// <summary>The places of a file, indexed.</summary>
    public static ExplorePlacePos_D loadPlaceData(string fileName)
    {
        var places = loadPlaceData4D(fileName);
        initD(places);
        return places;
    }

    /// <summary>The places of a file as they are written.</summary>
    public static ExplorePlacePos_D loadPlaceData4D(string fileName) => Manage.getTable<ExplorePlacePos_D>(fileName);

    /// <summary>Builds a map's index anew from its rows; places that an editor put there stay.</summary>
    public static void initD(ExplorePlacePos_D places)
    {
        foreach (var old in places.data.Values.SelectMany(row => row.listD))
            places.pos_data.Remove(ExploreManage.getPosS(old.m_vPos));
        foreach (var row in places.data.Values)
        {
            row.init();
            row.init4Pos();
            foreach (var place in row.listD) places.pos_data.Add(ExploreManage.getPosS(place.m_vPos), place);
        }
    }
}
