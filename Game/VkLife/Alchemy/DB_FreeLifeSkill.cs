namespace Varnok;

/// <summary>How many pills a refinement gives, and how good they are.</summary>
public sealed class DB_FreeLifeSkill
{
    /// <summary>Level n has the weight 11 - n.</summary>
    public List<RandNumO> listLV = [];
    public int sum_LV_weight;

    public DB_FreeLifeSkill() => init();

    public static DB_FreeLifeSkill GI() => Session.Current.PillYield;

    public void init()
    {
        listLV.Clear();
        sum_LV_weight = 0;
        for (var i = 0; i < 10; i++)
        {
            listLV.Add(new RandNumO { min = sum_LV_weight, max = sum_LV_weight + 10 - i, idx = i + 1 });
            sum_LV_weight += 10 - i;
        }
    }

    public int getRandLv() => G_Fun.getRandNum(listLV, sum_LV_weight) is > 0 and var level ? level : 1;

    /// <summary>Count and level for this skill. Tribulation pills come in small numbers, special ones alone.</summary>
    public void getYaoNum(int zz, bool isDuJie, bool isTeShu, out int num, out int lv)
    {
        var drawn = Manage.Next(1, isDuJie ? 4 : 10);
        var level = getRandLv();
        num = isTeShu ? 1 : (int)(Math.Max(1, zz / 80f) * drawn);
        lv = isTeShu ? 1 : Math.Clamp((int)(zz / 100f * level), 1, 10);
    }
}
