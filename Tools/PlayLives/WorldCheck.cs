/*
 * Compares the world with rules that must hold after each year, and throws a PlayProblem at the
 * first one broken. Look goes through every person, checking name, goods, numbers and marriages,
 * and then searches for people who vanished since the look before. That search rests on the names
 * kept from one call to the next, so one checker has to follow one life.
 */
namespace Varnok.Tools;

/// <summary>Looks after every year whether the world is still sound.</summary>
public sealed class WorldCheck
{
    /// <summary>
    /// Names from the last look that passed; empty at first, so the first look can miss nobody.
    /// </summary>
    HashSet<string> known = [];

    /// <summary>Throws when something is wrong and says who it is about.</summary>
    public void Look(SaveData life)
    {
        var names = new HashSet<string>();
        foreach (var (name, person) in life.m_dicPD)
        {
            if (person.getName() != name) throw new PlayProblem($"{person.getName()} is listed as {name}");
            if (!names.Add(name)) throw new PlayProblem($"two persons are called {name}");
            LookAt(person, life);
        }
        LookForTheLost(names, life);
        known = names;
    }

    static void LookAt(M_PData person, SaveData life)
    {
        var name = person.getName();
        foreach (var (item, entry) in person.m_dicGoodsNum)
            if (!(entry.num >= 0) || double.IsInfinity(entry.num))
                throw new PlayProblem($"{name} has {entry.num} {item}");
        Number("body experience", person.BodyExp);
        Number("cultivation experience", person.XiuZhenExp);
        Gift("炼体资质", person.m_uB_ZhiZi);
        Gift("修真资质", person.m_uX_ZhiZi);
        Gift("炼金资质", person.m_oLS.vk_zz);
        Gift("心情", person.m_uXingQing);
        Gift("魅力", person.m_uMeiLi);
        foreach (var (element, aptitude) in person.m_oWH_D.m_oZZ_Dic) Gift(element, aptitude);
        // A spouse who is not in the world has no age, and comparing null gives false, so then
        // only this person's own age counts.
        foreach (var relation in person.m_oRelation_D.dic.Values)
            if (relation.relation == "夫妻" && (person.m_uAge < VK_Game.AdultAge || life.m_dicPD.GetValueOrDefault(relation.n)?.m_uAge < VK_Game.AdultAge))
                throw new PlayProblem($"{name} ({person.m_uAge}) is married to {relation.n} too young");

        void Number(string what, double value)
        {
            if (!(value >= 0) || double.IsInfinity(value)) throw new PlayProblem($"{name} has {what} {value}");
        }

        void Gift(string what, int value)
        {
            // Both ends are allowed: 0 and 100 pass, -1 and 101 throw.
            if (value is < 0 or > 100) throw new PlayProblem($"{name} has {what} {value}");
        }
    }

    /// <summary>
    /// Who dies leaves the world and the protagonist's relations together; anybody else must still be there.
    /// </summary>
    void LookForTheLost(HashSet<string> names, SaveData life)
    {
        // The entry under the protagonist's name has to be the player himself, not merely somebody
        // of that name.
        if (life.m_oPlayer is not { } player || life.m_dicPD.GetValueOrDefault(player.getName()) != player)
            throw new PlayProblem("the protagonist is not in the world");
        // A vanished name is a problem only while the protagonist still has a relation with it.
        foreach (var name in known)
            if (!names.Contains(name) && player.m_oRelation_D.isHave(name)) throw new PlayProblem($"{name} is lost");
    }
}
