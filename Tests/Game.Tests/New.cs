namespace Varnok.Tests;

/// <summary>Small worlds for tests: only what a test is about has to be said.</summary>
public static partial class New
{
    /// <summary>A grown person with the name, and an attribute of the yearly rules if one matters.</summary>
    public static M_PData Person(string name, string key = "", int value = 0)
    {
        var person = new M_PData { Name = name, m_uAge = 30, m_oJob = "普通弟子" };
        if (key != "") VK_Game.GI().SetOne(key, value, person);
        return person;
    }

    /// <summary>A saved life of one person, the protagonist.</summary>
    public static SaveData Life(int year)
    {
        var player = new M_PData { Name = "韩雪", m_uAge = 8, m_bIsPlayer = true };
        return new SaveData { m_uYear = year, m_uMonth = 1, m_uDay = 1, m_oPlayer = player, m_dicPD = { ["韩雪"] = player } };
    }
}
