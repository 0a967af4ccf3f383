namespace Varnok.Tests;

public static partial class New
{
    /// <summary>An item of the catalogue.</summary>
    public static explainsData Item(string name, string type, int grade = 1, Action<explainsData>? more = null)
    {
        var item = new explainsData { name = name, type = type, JJ_Idx = grade, explain = name };
        more?.Invoke(item);
        ManageExplains.GI().AddDerived(item);
        return item;
    }

    /// <summary>A forging recipe whose affixes are given as "物伤 10~30"; its product is an item.</summary>
    public static LianQiOne_D Recipe(string name, string type, params string[] affixes)
    {
        var recipes = LianQi_Ma.GI().m_oData;
        var recipe = new LianQiOne_D
        {
            id = $"{recipes.data.Count + 1}",
            name = name,
            type = type,
            JJ_Idx = 1,
            AddK = [.. affixes.Select(affix => affix.Split(' ')[0])],
            AddV = [.. affixes.Select(affix => affix.Split(' ')[1])],
        };
        recipe.init();
        recipes.data.Add(recipe.id, recipe);
        recipes.name_data.Add(name, recipe);
        ManageExplains.GI().addExp4LianQi(recipe);
        return recipe;
    }

    /// <summary>What one unit of an item holds of the five elements.</summary>
    public static VK_GenOneD Value(string name, int jin = 0, int mu = 0, int shui = 0, int huo = 0, int tu = 0)
    {
        var entry = new VK_GenOneD { name = name, jin = jin, mu = mu, shui = shui, huo = huo, tu = tu, skill_lv = 10 };
        VK_Gen.GI().m_oData.name_data.Add(name, entry);
        return entry;
    }

    /// <summary>The player, with a save of his own and aptitudes that neither help nor hinder.</summary>
    public static M_PData Player()
    {
        var player = Person("韩雪");
        player.m_bIsPlayer = true;
        player.m_oLS.vk_zz = 60;
        ManagePerson.GI().m_oPlayerPD = player;
        ManageSave.GI().SetSD(new SaveData { m_oPlayer = player });
        return player;
    }
}
