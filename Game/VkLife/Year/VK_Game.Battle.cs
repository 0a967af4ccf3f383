namespace Varnok;

public sealed partial class VK_Game
{
    /// <summary>
    /// Chance in percent that the first side wins; with isShow the protagonist's own chance, wherever he stands.
    /// </summary>
    public int getBattleSucRate(VK_Battle b, bool isShow)
    {
        var rate = WinChance(SumPower(b.f_pd), SumPower(b.to_pd));
        return isShow && !b.f_pd.Exists(person => person.m_bIsPlayer) ? 100 - rate : rate;
    }

    /// <summary>50 for equal powers; every percent more or less power counts one.</summary>
    public static int WinChance(int own, int enemy)
    {
        if (enemy <= 0) return 100;
        var lead = ((float)own / enemy - 1f) * 100f; // single precision decides 80 against 100: 31, not 30
        return Math.Clamp((int)Math.Min(lead, 100f) + 50, 0, 100);
    }

    public static int SumPower(List<M_PData> side)
    {
        var sum = 0;
        foreach (var person in side) sum += Calculate.getFT(person);
        return sum;
    }
}
