using System.Globalization;

namespace Varnok;

/// <summary>The forging recipes (炼器 LianQi): look-ups, and the roll that makes a piece of gear.</summary>
public sealed partial class LianQi_Ma
{
    /// <summary>Every piece carries its recipe only as JSON; each text is read once.</summary>
    readonly Dictionary<string, LianQiOne_D> recipeOfItem = [];

    public LianQi_D m_oData = new();

    public static LianQi_Ma GI() => Session.Current.Recipes;

    /// <summary>Reads the recipes and makes each product known to the catalogue.</summary>
    public void OnStart()
    {
        m_oData = Manage.getTable<LianQi_D>("100/config_lianqi.json");
        recipeOfItem.Clear();
        var catalogue = ManageExplains.GI();
        foreach (var recipe in m_oData.data.Values)
        {
            recipe.init();
            m_oData.name_data.Add(recipe.name, recipe);
            catalogue.addExp4LianQi(recipe);
        }
        catalogue.InitEnd();
        foreach (var recipe in m_oData.data.Values) recipe.showColor = catalogue.getColorByJJ(recipe.JJ_Idx);
    }

    public OrderedDictionary<string, LianQiOne_D> getD() => m_oData.data;

    public LianQiOne_D? getDByName(string n) => m_oData.name_data.GetValueOrDefault(n);

    public LianQiOne_D getByGI_LQ_ID(string id) => m_oData.data[id];

    public LianQiOne_D getByGI_LQ_ID(int id) => m_oData.data[id.ToString(CultureInfo.InvariantCulture)];

    /// <summary>Stands for a recipe that no table has any more. What was forged after it is still somebody's, with all it gives.</summary>
    static readonly LianQiOne_D forgotten = new() { name = "认不出的旧物", explan = "打它的图纸早没了，手艺还在。", type = "材料" };

    /// <summary>The recipe behind a forged item's identity text.</summary>
    public LianQiOne_D getByGI_ID(string id, string? gi_type)
    {
        if (!recipeOfItem.TryGetValue(id, out var recipe))
            recipeOfItem[id] = recipe = gi_type == "炼器符"
                ? getByLQF_GI_ID(id)
                : m_oData.data.GetValueOrDefault($"{G_Fun.getObFromJosn<LianQiID>(id)!.lq_id}", forgotten);
        return recipe;
    }

    /// <summary>
    /// The identity of a new piece. <paramref name="num"/> is a serial number that no other piece has.
    /// </summary>
    public LianQiID getLQD(string n, int id, int num, int s_e) => new()
    {
        lq_id = int.Parse(m_oData.name_data[n].id, CultureInfo.InvariantCulture),
        pd_id = id,
        num = num,
        s_e = s_e,
        lq_type = "炼器",
    };

    /// <summary>The identity of the next piece of this life.</summary>
    public LianQiID NewIdentity(string recipe)
    {
        var save = ManageSave.GI().getSaveData();
        return getLQD(recipe, 0, ++save.m_oLQ_Num, save.sd_type);
    }
}
