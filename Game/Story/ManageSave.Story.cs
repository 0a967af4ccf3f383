namespace Varnok;

// Completes the save of a story that was loaded or has just begun.
public sealed partial class ManageSave
{
    static readonly string[] artsOfEverybody = ["普攻", "基础内功", "基础心法"], kindsOfArts = ["武技", "内功", "心法"];

    /// <summary>Gives the story's people what they need to live in it: arts, factions, realms and stances.</summary>
    public void init()
    {
        var sd = getSaveData();
        var player = sd.m_oPlayer = ManagePerson.GI().m_oPlayerPD;
        if (!player.m_dicPD_BagWG.Values.Any(arts => arts.Count > 0))
            foreach (var (kind, art) in kindsOfArts.Zip(artsOfEverybody)) player.AddWuGong4Bag(kind, art, 1, null);
        bool isStory = !Manage.IsOnline;
        if (isStory) FoundFactions(sd);
        foreach (var person in ManagePerson.GI().getRunningPD().Values)
        {
            if (isStory || person.m_bIsPlayer) person.initWG(isAddBag: false);
            if (!isStory) continue; // above everybody else stays as his server knows him: there he fights
            if (person.m_bIsPlayer) person.setLiChang(sd.m_uPlayerLiChang);
            else person.m_uJJ_Idx = XiuLianJingJie.GI().TribulationsBehind(Math.Max(person.XiuZhenExp, person.BodyExp));
        }
        ManagePerson.GI().TakeStances();
    }

    /// <summary>The two that face each other over the river, each with its own people at home.</summary>
    static void FoundFactions(SaveData sd)
    {
        string home = ExploreManage.getPosS(0, 0), there = ExploreManage.getPosS(0, 2);
        if (sd.m_dicShiLiD.Count == 0) sd.m_dicShiLiD[Manage.HeroOfTheStory] = Faction(home, Manage.HeroOfTheStory, "阿飞");
        if (sd.m_dicShiLiD.TryGetValue(Manage.HeroOfTheStory, out var own)) own.BaseCampPosS = home;
        if (!sd.m_dicShiLiD.ContainsKey(ShiLiMa.Rival))
            sd.m_dicShiLiD[ShiLiMa.Rival] = Faction(there, ShiLiMa.Rival, "薛颜", "罗宇浩");
        sd.m_dicShiLiD[ShiLiMa.Rival].BaseCampPosS = there;
    }

    static ShiLiData Faction(string place, params ReadOnlySpan<string> members)
    {
        var faction = new ShiLiData();
        foreach (string member in members) faction.AddPD(member, place);
        return faction;
    }
}
