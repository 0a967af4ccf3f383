/*
 * Answers a player's request to look at another. The constructor registers Look for that request;
 * Look finds a character of the account asked for, or a companion in his party, and
 * SeenFromOutside turns that person into a copy without his private values.
 */
namespace Varnok.Server;

/// <summary>How players see each other.</summary>
sealed class Persons
{
    readonly Rules rules;

    public Persons(Rules rules, Answers answers)
    {
        this.rules = rules;
        answers.On(F_Rank_Ma.Look, Look);
    }

    /// <summary>Looks, realm, arts and what he wears. What he owns and plans is his own business.</summary>
    WS_FreeRK_One_PD_InfoRC Look(Call call, WS_FreeRK_One_PD_InfoC ask)
    {
        var me = call.Me;
        // The character must be of the asker's own kind. If several are, the comparison counts as
        // 1 for the asker's world, so that one sorts first.
        var other = rules.Characters.Find(rules.Data.Number($"SELECT id FROM character WHERE account = {ask.id} AND kind = {(int)me.Kind} ORDER BY world = {me.World} DESC LIMIT 1")) ?? throw rules.Words.No("找不到人");
        var party = other.Person.getAryDW().Select(one => other.Save.m_dicPD_SD.GetValueOrDefault(one.n)).OfType<PD_SD>().ToList();
        // No name, or the character's own, means himself; any other must be found in his party, or
        // the request is refused.
        var person = ask.sd_name is "" or null || ask.sd_name == other.Name ? other.Person : party.Find(one => one.n == ask.sd_name)?.toPD(other.Person) ?? throw rules.Words.No("找不到人");
        return new() { pd = SeenFromOutside(person), id = ask.id, sd_name = ask.sd_name ?? "", isJB = ask.isJB, pd_sd_list = party.ConvertAll(one => one.n) };
    }

    static M_PData SeenFromOutside(M_PData person)
    {
        var seen = person.clone();
        (seen.m_bIsPlayer, seen.m_uTongQian, seen.m_uXingDongLi, seen.m_sLastXiuLian, seen.m_oLC_D) = (false, 0, 0, "", new());
        // The copy's goods start empty, and only worn pieces that he has come back.
        seen.m_dicGoodsNum = [];
        foreach (var worn in person.m_dicPDED.Values)
            if (worn.lsName is { } key && person.m_dicGoodsNum.TryGetValue(key, out var piece)) seen.m_dicGoodsNum[key] = piece;
        return seen;
    }
}
