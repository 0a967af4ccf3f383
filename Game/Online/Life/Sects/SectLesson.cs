namespace Varnok;

/// <summary>A lesson in a sect. Both sides follow the same rule.</summary>
public static class SectLesson
{
    public const string Unknown = "宗门尚未学会该技能。";
    const int HighestArt = 10;

    /// <summary>Why a sect can't teach somebody more of a skill, from both their levels; null when it can.</summary>
    public static string? WhyNot(int learner, int sect) =>
        sect == 0 ? Unknown : learner >= sect ? "宗门会的，已经都教了。" : null;

    /// <summary>Does it take a higher realm than somebody has reached to go on from his level of a skill?</summary>
    public static bool IsTooHigh(ZM_SkillOneD skill, int lv, M_PData learner) => XiuLianJingJie.GI().CultivationRealm(learner).JJ_Idx < skill.RealmFor(lv);

    /// <summary>The same for a companion, who only learns arts.</summary>
    public static void Take(PD_SD learner, string art)
    {
        var known = learner.m_dicNameWG.GetValueOrDefault(art)
            ?? learner.m_dicWG.Values.FirstOrDefault(one => one.lsName == art);
        if (known != null)
        {
            learner.Raise(known, HighestArt);
            return;
        }
        learner.m_dicNameWG[art] = new(art, 1, -1, -1);
        learner.TakeUp(art);
    }

    /// <summary>Somebody comes a level further in a skill, and in the art that it teaches.</summary>
    public static void Take(M_PData learner, string name)
    {
        var skills = learner.m_oZM_SK.m_oDic;
        if (!skills.TryGetValue(name, out var own)) skills.Add(name, own = new() { name = name });
        own.lv++;
        if (ManageWuGong.GI().getBRByName(name) is not { } art) return;
        if (learner.getWGData(name) is { } known) known.lsLV = Math.Min(HighestArt, known.lsLV + 1);
        else learner.TakeUp(art);
    }
}
