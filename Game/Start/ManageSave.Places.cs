namespace Varnok;

// The map: who left it or came into sight, to whom its cities belong, and who follows which faction (势力 ShiLi).
public sealed partial class ManageSave
{
    /// <summary>The entry with which somebody stands on this part of the map is gone.</summary>
    public void AddRemovePD(string name, string id) => AddOnce(getSaveData().m_dicRemovePD, getTagName(name), id);

    /// <param name="name">The person.</param>
    /// <param name="id">His entry.</param>
    /// <param name="part">The part of the map, if not the one where the player is.</param>
    public bool IsRemovePD(string name, string id, int? part = null) => Holds(getSaveData().m_dicRemovePD, getTagName(name, part), id);

    public void SubRemovePos(string name, string id) =>
        getSaveData().m_dicRemovePD.GetValueOrDefault(getTagName(name))?.Remove(id);

    /// <summary>The entry was run, and the person is in sight.</summary>
    public void AddRunShowPos(string name, string id) => AddOnce(getSaveData().m_dicRunPosPD, getTagName(name), id);

    public bool IsRunShowPD(string name, string id, int? part = null) => Holds(getSaveData().m_dicRunPosPD, getTagName(name, part), id);

    /// <summary>Everybody stands where he stood; who left in the first chapter stays away.</summary>
    public void ClearRemovePD()
    {
        if (Manage.GI().m_uNowChapter != 1) getSaveData().m_dicRemovePD.Clear();
        getSaveData().m_dicRunPosPD.Clear();
    }

    public void AddCityAppertain(string place, string owner) => getSaveData().m_dicCityAppertain[place] = owner;

    /// <summary>Whose city it is.</summary>
    public string? GetAppertain(string place) => getSaveData().m_dicCityAppertain.GetValueOrDefault(place);

    public void AddCitySD(string place, int population, int prosperity) =>
        getSaveData().m_dicCityD[place] = new City_SD { sd_Population = population, sd_Prosperity = prosperity };

    public City_SD? GetCitySD(string place) => getSaveData().m_dicCityD.GetValueOrDefault(place);

    public ShiLiData? getSLD_ByName(string name) => SD?.m_dicShiLiD.GetValueOrDefault(name);

    /// <summary>The faction that somebody follows.</summary>
    public string? getPDShiLiName(string name) =>
        SD?.m_dicShiLiD.FirstOrDefault(faction => faction.Value.dicPD_Name.ContainsKey(name)).Key;

    /// <summary>
    /// Takes somebody into a faction, at its base camp; in the story there is only one. False for a member, or without
    /// the faction.
    /// </summary>
    public bool AddShiLiPD(string name, string faction)
    {
        if (!Manage.IsOnline) faction = Manage.HeroOfTheStory;
        if (getSLD_ByName(faction) is not { } found || found.dicPD_Name.ContainsKey(name)) return false;
        found.AddPD(name, found.BaseCampPosS ?? "");
        return true;
    }

    static string getTagName(string name, int? part = null) =>
        $"NowC_{Manage.GI().m_uNowChapter}_C_Part_{part ?? Manage.GI().m_uChapterPart}_{name}";
}
