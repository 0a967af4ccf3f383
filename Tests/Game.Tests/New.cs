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
}
