namespace Varnok;

/// <summary>The map on which factions meet. The main screen of a world with cities is one.</summary>
public interface ICityMap
{
    /// <summary>The cities; null in a chapter without them.</summary>
    ExploreCityPosD? getCityPosD();

    /// <summary>The city at a place of a part, of the present one for -1.</summary>
    ExploreCityPosD_One? getCityD_ByPos(string s, int p = -1);

    /// <summary>Coins that the copper beneath a city brings in a year; 0 where none was found.</summary>
    int CopperAt(string place);

    /// <summary>Keeps the cities as they are now for the next map.</summary>
    void ChangeECD();

    /// <summary>A city changed hands, or its people moved: counts them and colours the names anew.</summary>
    void FlushCities();

    /// <summary>The entry that stands for a city itself, put on its place.</summary>
    ExplorePosC_One_D? ItselfAt(string place);

    /// <summary>Runs an entry of the schedule: somebody leaves, or comes into sight.</summary>
    void RunPosD(string entry);

    /// <summary>Shows the land of the cities anew.</summary>
    /// <param name="place">Where the player is called to.</param>
    void EnterLand((int x, int y)? place = null);

    /// <summary>Where in which city somebody is to be met now; null when he is in none.</summary>
    string? StreetOf(string person);
}
