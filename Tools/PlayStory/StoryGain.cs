/*
 * Takes a snapshot of the hero from the game's managers and does arithmetic on it field by field,
 * so that two moments can be subtracted, gains summed and a sum divided into an average.
 */
using System.Numerics;

namespace Varnok.Tools;

/// <summary>What the hero has, in a few numbers that can be compared.</summary>
public readonly record struct StoryGain(double Coins, double Body, double Mind, double Friends, double Power) : IAdditionOperators<StoryGain, StoryGain, StoryGain>
{
    public static StoryGain Now
    {
        get
        {
            // Reads the world that is open now, so take it while the story is still running.
            var hero = ManagePerson.GI().m_oPlayerPD;
            return new(hero.getTongQian(), hero.BodyExp, hero.XiuZhenExp,
                ManageSave.GI().getSaveData().m_dicD.Values.Sum(known => known.m_uFriend), Calculate.getFT(hero));
        }
    }

    public static StoryGain operator -(StoryGain a, StoryGain b) =>
        new(a.Coins - b.Coins, a.Body - b.Body, a.Mind - b.Mind, a.Friends - b.Friends, a.Power - b.Power);

    public static StoryGain operator +(StoryGain a, StoryGain b) =>
        new(a.Coins + b.Coins, a.Body + b.Body, a.Mind + b.Mind, a.Friends + b.Friends, a.Power + b.Power);

    /// <summary>
    /// A zero count doesn't throw: doubles give infinity or NaN.
    /// </summary>
    public static StoryGain operator /(StoryGain a, int times) =>
        new(a.Coins / times, a.Body / times, a.Mind / times, a.Friends / times, a.Power / times);
}
