namespace Varnok;

public sealed partial class LianQi_Ma
{
    /// <summary>One piece in so many belongs to an equipment set.</summary>
    const int SetChance = 15;

    /// <summary>
    /// Rolls a piece of gear. Aptitude 60 is a plain draw; more lifts every value towards the top of its range.
    /// </summary>
    public void LQ(GoodsInfoData gi, LianQiID lq_id, int zz)
    {
        Roll(gi, lq_id, (drawn, range) => Scale(drawn, range, zz));
        if (Manage.Next(1, SetChance + 1) == 1) gi.TZ_N = TaoZhuang_Ma.GI().getTZ_RandOne()?.name;
    }

    /// <summary>The plain roll: no aptitude, no set.</summary>
    public void LQ(GoodsInfoData gi, LianQiID lq_id) => Roll(gi, lq_id, (drawn, _) => drawn);

    /// <summary>What a draw becomes in the hands of a smith with this aptitude.</summary>
    public static int Scale(int drawn, MinMaxD range, int zz) =>
        Math.Min(Math.Max((int)((float)((zz + 150) * drawn) / 210), range.min), range.max);

    /// <summary>The least that can come of a recipe: a piece that nobody has, to measure by.</summary>
    internal GoodsInfoData Least(LianQiOne_D recipe) => new()
    {
        lv = 1,
        num = 1,
        NaiJiu = 1,
        addKey = recipe.AddK ?? [],
        addValue = recipe.AddMMD.ConvertAll(range => range.min),
        gi_type = LianQiUI.Forging,
        gi_id = G_Fun.getObToJosn(getLQD(recipe.name, 0, 0, 0)),
    };

    void Roll(GoodsInfoData gi, LianQiID lq_id, Func<int, MinMaxD, int> value)
    {
        var recipe = getByGI_LQ_ID(lq_id.lq_id);
        gi.addKey = [];
        gi.addValue = [];
        gi.lv = 1;
        gi.num = 1;
        var affixes = Math.Min(recipe.AddK?.Count ?? 0, recipe.AddMMD.Count);
        for (var i = 0; i < affixes; i++)
        {
            var range = recipe.AddMMD[i];
            gi.addKey.Add(recipe.AddK![i]);
            gi.addValue.Add(value(Manage.Next(range.min, range.max + 1), range));
        }
        gi.gi_type = "炼器";
        gi.gi_id = G_Fun.getObToJosn(lq_id);
    }
}
