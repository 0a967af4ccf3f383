namespace Varnok;

/// <summary>A life in a few lines: who sat at the table, what came out of the furnace, how far it went.</summary>
public static class LifeSum
{
    const int CloseFriend = 60, ManyFriends = 5;

    /// <summary>Nobody younger has pupils of his own.</summary>
    const int AgeOfMasters = 20;

    /// <summary>What became of the word that somebody had changed; the last that holds is told.</summary>
    static readonly (string[] Events, string Line)[] words =
    [
        (["[冷字抹去]"], "垫过床脚的那本书上，写的是“热”。"),
        (["[冷字独藏]"], "那个“冷”字，你一个人收着，收得很干净。"),
        (["[冷字独藏]", "[教过宿敌]"], "那个“冷”字，你只教过一个人，教的时候谁也没有抬头。"),
        (["[冷字独藏]", "[收徒]"], "那个“冷”字，你没有写给谁看过。徒弟是拿手摸会的。"),
        (["[冷字外传]"], "那个“冷”字，你头一个告诉了石满仓。"),
        (["[迟来的冷字]"], "那个“冷”字到石满仓手里，晚了几十年。他说不晚。"),
        (["[传半本]"], "床脚那本书给了豆子。床底下如今垫的是块砖。"),
        (["[传真本]"], "床脚那本书，连末页一起给了豆子。床脚换了块砖。"),
    ];

    /// <summary>Whoever he marries is remembered, also when she is gone.</summary>
    public static void Marry(SaveData life, string name) => life.Weddings[name] = life.m_uYear;

    /// <summary>The wedding is told after the word that led to it.</summary>
    public static void Celebrate(SaveData life, string name) => Tell("成亲", life, name);

    static void Tell(string moment, SaveData life, params ReadOnlySpan<object?> about)
    {
        if (LifeMoments.GI().Next(moment, life, about) is { } line) Session.Current.Screen.Tell(line);
    }

    /// <summary>Whoever has left keeps no bowl on his table.</summary>
    public static void Part(SaveData life, string name) => life.Weddings.Remove(name);

    /// <summary>The year's log tells of everybody who has died and whom the protagonist knew.</summary>
    public static void Mourn(SaveData life, M_PData dead)
    {
        if (life.m_oPlayer!.m_oRelation_D.dic.GetValueOrDefault(dead.getName()) is not { } known) return;
        Tell("辞世·" + known.relation, life, known.n, dead.m_uAge, Math.Max(1, YearsTogether(life, known)));
    }

    /// <summary>Years since the wedding, or else since they met.</summary>
    public static int YearsTogether(SaveData life, PD_Relation_OneD known) =>
        life.m_uYear - life.Weddings.GetValueOrDefault(known.n, known.new_y);

    const string LastStep = "进境·";
    const int YearsOfPride = 3;

    /// <summary>Another step of cultivation or of the body.</summary>
    internal static void Step(SaveData life, string art) => life.m_dicTold[LastStep + art] = life.m_uYear;

    /// <summary>How long ago the last one was.</summary>
    internal static int YearsSinceStep(SaveData life, string art) => life.m_uYear - life.m_dicTold.GetValueOrDefault(LastStep + art);

    /// <summary>He has come further in cultivation in these years.</summary>
    internal static bool IsRising => ManageSave.GI().Playing is { } life && YearsSinceStep(life, "修真") < YearsOfPride;

    public static void Brew(SaveData life, string item) => G_Fun.addToDicInt(life.Brews, item, 1);

    /// <summary>How often the furnace gave something.</summary>
    public static int BrewsOf(SaveData life) => life.Brews.Values.Sum();

    /// <summary>Lives begun before 2027 keep weddings and brews among what was told. Can go in 2028.</summary>
    public static void TakeOver(SaveData life)
    {
        const string wed = "结发·", brewed = "成炉·";
        foreach (var (told, number) in life.m_dicTold.ToList())
        {
            if (told.StartsWith(wed, StringComparison.Ordinal)) life.Weddings.TryAdd(told[wed.Length..], number);
            else if (told.StartsWith(brewed, StringComparison.Ordinal)) G_Fun.addToDicInt(life.Brews, told[brewed.Length..], number);
            else continue;
            life.m_dicTold.Remove(told);
        }
    }

    public static IEnumerable<string> Of(SaveData life)
    {
        var player = life.m_oPlayer!;
        yield return $"你七岁上山，{player.m_oZM_Name}的灶房给你盛了{player.m_uAge - 7}年的粥。";
        yield return Table(life, player);
        if (Furnace(life) is { } furnace) yield return furnace;
        yield return $"修真到了{XiuLianJingJie.GI().CultivationRealm(player).name}，炼体到了{XiuLianJingJie.GI().BodyRealm(player).name}。"
            + $"名册上，你的名字写在{player.m_oJob}那一页。";
        if (LifeMoments.TimesOf("大比头名", life) is > 0 and var first) yield return $"宗门大比的头名，你得过{Numerals.Count(first)}回。木牌{(first > 1 ? "串成一串" : "")}挂在檐下，风来了先响。";
        if (Company(life, player) is { } company) yield return company;
        yield return (int)player.getLS_Num() is > 0 and var stones ? $"抽屉里剩下{stones}块灵石。" : "抽屉里一块灵石也没剩，拉开来很轻。";
        if (words.LastOrDefault(word => word.Events.All(life.m_dicEvent.ContainsKey)).Line is { } line) yield return line;
    }

    static string Table(SaveData life, M_PData player)
    {
        var known = player.m_oRelation_D.dic;
        // The first lives know only whoever is still married. Can go in 2028.
        var spouse = life.Weddings.OrderBy(wedding => wedding.Value).LastOrDefault().Key ?? known.FirstOrDefault(one => one.Value.relation == "夫妻").Key;
        if (spouse != null)
            return life.m_dicPD.ContainsKey(spouse) ? $"桌上两副碗筷，另一副是{spouse}的。" : $"桌上两副碗筷。{spouse}走后，那一副你照旧洗，照旧摆。";
        var friend = known.Where(one => one.Value.friend >= CloseFriend && life.m_dicPD.ContainsKey(one.Key)).OrderByDescending(one => one.Value.friend).FirstOrDefault().Key;
        if (known.FirstOrDefault(one => one.Value.relation == VK_RelationGen.Divorced).Key is { } former)
            return $"桌上有过两副碗筷。{former}带走了一副，你那副洗了又洗，缺口还在。";
        return friend == null ? "桌上一直是一只碗，缺口朝着你。" : $"你没有成家。{friend}常来，来了自己拿碗。";
    }

    /// <summary>Whom he taught, and how many doors stood open to him.</summary>
    static string? Company(SaveData life, M_PData player)
    {
        var known = player.m_oRelation_D.dic.Values;
        string? pupil = known.FirstOrDefault(one => one.relation == VK_Game.Teaching)?.n;
        int friends = known.Count(one => one.friend >= CloseFriend && life.m_dicPD.ContainsKey(one.n));
        return (pupil, friends) switch
        {
            (null, < ManyFriends) => null,
            (null, _) => $"逢年过节，来敲门的有{Numerals.Count(friends)}家，门闩换过三根。",
            (_, < ManyFriends) when life.m_dicPD.GetValueOrDefault(pupil)?.m_uAge < AgeOfMasters => $"{pupil}叫你师父，叫得还生，脚上那双鞋也还大着半号。",
            (_, < ManyFriends) => $"{pupil}叫你师父，叫到后来，自己也有人叫了。",
            _ => $"{pupil}叫你师父，逢年过节来敲门的有{Numerals.Count(friends)}家，门闩换过三根。",
        };
    }

    static string? Furnace(SaveData life)
    {
        if (life.Brews.Count > 0)
        {
            int most = life.Brews.Values.Max();
            string kinds = life.Brews.Count == 1 ? "炼的是" + life.Brews.First().Key : most == 1 ? "一炉一个样"
                : "最多的是" + string.Join('、', life.Brews.Where(brew => brew.Value == most).Select(brew => brew.Key));
            return $"那口炉子替你成了{BrewsOf(life)}炉，{kinds}。";
        }
        // The first lives remember only that there was a first time. Can go in 2028.
        return life.m_dicTold.Keys.Any(told => told.Contains("头一炉", StringComparison.Ordinal)) ? null : "后山那口炉子，多半时候是凉的。";
    }
}
