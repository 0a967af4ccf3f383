namespace Varnok;

// What a skill costs. The window tells it, the sect's books take it.
public sealed partial class ZM_SkillOneD
{
    const int FirstStones = 50, FirstContribution = 10, PerDifficulty = 200;

    /// <summary>Pieces that a sect needs to learn a new art.</summary>
    public const int PiecesForSect = 10;

    /// <summary>Spirit stones for the next level of a member.</summary>
    public int getLearnLS(int lv, float rate) => (int)(rate * (lv == 0 ? FirstStones : 10 * lv + 10) * getHard(lv));

    /// <summary>His contribution, and as much of the sect's energy.</summary>
    public int getLearnGX(int lv, float rate) => (int)(rate * (lv == 0 ? FirstContribution : lv + 1) * getHard(lv));

    /// <summary>Stones of the sect, and as much energy, for a skill that it doesn't know yet.</summary>
    public int getStudyLS() => PerDifficulty * hard[0];
}
