/*
 * Turns materials and strength into pills, dishes, gear, stronger gear and talismans, for people
 * who are at home. The constructor ties the craft messages to their handlers, and forging and
 * cooking share one message. Brewing and forging look up the recipe, check the skill, let Begin
 * take what is needed, and then roll for success. A failed roll is no refusal: Practise still
 * raises the skill, Fail notes the reason, and an ordinary reply goes back.
 */
namespace Varnok.Server;

/// <summary>Pills, gear, food: what the workshops make, and what it takes.</summary>
sealed class LifeCrafts : LifeRoom
{
    /// <summary>
    /// Brewing and Forging name the lists that AddWork fills, and Forging is also the skill asked
    /// of talisman makers. Drawing is a suffix: a piece's name followed by it names its drawing in
    /// the bag.
    /// </summary>
    const string Brewing = "炼丹", Forging = "炼器", Cooking = "烹饪", Talisman = "炼器符", Iron = "陨铁", Drawing = "图纸";
    /// <summary>
    /// Try and Lesson are the skill gained by success and by failure. From a rate of Sure on no
    /// roll can fail, and each GradeFor above it lifts a pill by one grade, up to BestGrade.
    /// </summary>
    const int Try = 3, Lesson = 5, Points = 10, Sure = 100, GradeFor = 50, BestGrade = 10;
    const int Spread = 20;

    public LifeCrafts(Rules rules, Answers answers) : base(rules, answers)
    {
        On(CraftMessages.Brew, Brew);
        On(CraftMessages.Forge, Forge);
        On(CraftMessages.Strengthen, Strengthen);
        On(CraftMessages.Talisman, MakeTalisman);
    }

    protected override string? WhyNot(Character me, Request question) => IsAtHome(me) ? null : OnlyAtHome;

    /// <summary>
    /// An entry without a list of materials can't be made, so it is refused like an unknown name,
    /// and callers get no null.
    /// </summary>
    static explainsData Recipe(string name) =>
        ManageExplains.GI().getExplainByName(name) is { MatK: not null } recipe ? recipe : throw new Refused(Refusal.NotOwned);

    /// <summary>Is there room for what will be made, and strength, and everything that it needs?</summary>
    static void Begin(Deed deed, List<string>? materials, IEnumerable<double>? amounts, double points = 1)
    {
        if (deed.Person.IsBagFull) throw new Refused("背包已超出上限");
        Spend(deed, materials, amounts, points);
    }

    /// <summary>If all the materials are there, they are gone now, or a share of them.</summary>
    static void Spend(Deed deed, List<string>? materials, IEnumerable<double>? amounts, double points, double share = 1)
    {
        // Missing lists count as empty, so such a recipe needs nothing. Zip pairs by position and
        // stops at the shorter list.
        var needs = (materials ?? []).Zip(amounts ?? []).ToList();
        // The full amount must be there even if only a share will be taken, and this is settled
        // before anything leaves the bag.
        if (needs.Exists(need => deed.Person.getGoodNum(need.First) < need.Second)) throw new Refused("材料不足。");
        deed.Spend(points);
        // Shares are rounded up: half of 5 takes 3.
        foreach (var (material, amount) in needs) deed.Hand(material, Math.Ceiling(amount * share));
    }

    /// <summary>Some things are beyond whoever hasn't learned enough of a skill in his sect.</summary>
    void Need(M_PData person, string? skill, int level)
    {
        if (person.getZM_SK_LV(skill ?? "") < level) throw Rules.Words.No("手艺不够", skill!, level);
    }

    static bool IsLucky(double chance) => Manage.Next(0, 100) < chance;

    /// <summary>Who tries grows better, most by a mistake, up to twice what the recipe asks.</summary>
    static int Practise(int skill, int needed, bool isDone) => Math.Max(skill, Math.Min(skill + (isDone ? Try : Lesson), needed * 2));

    WS_NormalRC Brew(Deed deed, WS_FreeLS_LianDanC ask)
    {
        var (person, pill) = (deed.Person, Recipe(ask.n));
        if (pill.type != "丹药") throw new Refused(Refusal.NotOwned);
        if (person.m_uJJ_Idx < pill.JJ) throw Rules.Words.No("境界不足");
        Need(person, pill.skill_k, pill.skill_v);
        // The rate may pass 100. What is above decides the grade further down, so it must be taken
        // before Practise changes the skill.
        int rate = CraftWin.getLD_Rate(person.m_oLS.ld_sld, pill.ShuLian, person.m_oLS.ld_zz);
        Begin(deed, pill.MatK, pill.MatV);
        bool isDone = IsLucky(rate);
        // With 20 asked, a skill of 10 becomes 13 by success or 15 by failure, and 39 stops at 40.
        // A skill of 50 is past the cap and stays 50.
        person.m_oLS.ld_sld = Practise(person.m_oLS.ld_sld, pill.ShuLian, isDone);
        if (!isDone)
        {
            Fail(deed, "炉子咳了一声，开盖一看，是灰。");
            return new();
        }
        // Integer division gives grade 1 for a rate up to 149, 2 from 150 and 10 from 550. The
        // clamp keeps a lucky brew with a rate below 100 at grade 1.
        int grade = 1 + Math.Clamp((rate - Sure) / GradeFor, 0, BestGrade - 1);
        // The name counts from the second grade: grade 1 has the bare name, grade 3 ends in +2.
        person.addGoods4Bag(grade == 1 ? pill.name : $"{pill.name}+{grade - 1}", 1, grade);
        Rules.Boards.AddWork(deed, Brewing, Points);
        return new();
    }

    /// <summary>What was spent is spent: why nothing came of it can be read later, too.</summary>
    static void Fail(Deed deed, string why)
    {
        deed.Call.Failure = why;
        deed.Say(why);
    }

    WS_FreeLS_LianQiRC Forge(Deed deed, WS_FreeLS_LianQiC ask) => ask.type == Cooking ? Cook(deed, ask.n) : Forge(deed, ask.n, ask.lqf_n);

    WS_FreeLS_LianQiRC Cook(Deed deed, string dish)
    {
        var food = Recipe(dish);
        if (food.type != "食物") throw new Refused(Refusal.NotOwned);
        // A dish costs no strength; the day's count of dishes is what limits cooking.
        Begin(deed, food.MatK, food.MatV, points: 0);
        deed.Count(DoneToday.Dishes, DoneToday.MostDishes, "做够了");
        deed.Person.addGoods4Bag(food.name, 1);
        return new() { n = food.name };
    }

    WS_FreeLS_LianQiRC Forge(Deed deed, string name, string? talisman)
    {
        var person = deed.Person;
        // Two tables must know the name: the recipe lists the materials, the item tells the skill
        // and the talisman level that are asked.
        if (LianQi_Ma.GI().getDByName(name) is not { } recipe || ManageExplains.GI().getExplainByName(name) is not { } item)
            throw new Refused(Refusal.NotOwned);
        // No name means no talisman. One that is named but missing, unreadable or of too low a
        // level refuses the whole request, rather than leaving him to forge by chance without it.
        var help = string.IsNullOrEmpty(talisman) ? null
            : person.m_dicGoodsNum.GetValueOrDefault(talisman) is { gi_type: Talisman, gi_id: { } id }
                && G_Fun.getObFromJosn<LianQiFuID>(id) is { } known
                && known.lv >= item.lqf_lv
                ? known
                : throw new Refused("这张炼器符不够用。");
        // A good enough talisman stands in for the skill, and below also for the roll.
        if (help == null) Need(person, item.skill_k, item.skill_v);
        // One drawing is added to the materials. MatK and MatV must be equally long, or the
        // drawing would be paired with another material's amount.
        Begin(deed, [.. recipe.MatK ?? [], name + Drawing], [.. recipe.MatV ?? [], 1]);
        if (help != null) deed.Hand(talisman!, 1);
        bool isDone = help != null || IsLucky(CraftWin.getLD_Rate(person.m_oLS.lq_sld, item.ShuLian, person.m_oLS.lq_zz));
        person.m_oLS.lq_sld = Practise(person.m_oLS.lq_sld, item.ShuLian, isDone);
        if (!isDone)
        {
            Fail(deed, "铁裂了。锤子看看你，你看看锤子。");
            return new() { n = name };
        }
        var piece = new GoodsInfoData { LQ_N = person.getName(), NaiJiu = 500 };
        // The talisman's quality takes the place of the smith's own talent, even when it is the
        // lower one.
        LianQi_Ma.GI().LQ(piece, LianQi_Ma.GI().NewIdentity(name), help?.quality ?? person.m_oLS.lq_zz);
        person.addGoods4Bag(name, 1, gi: piece);
        Rules.Boards.AddWork(deed, Forging, Points);
        return new() { n = name };
    }

    /// <summary>The game raises the level itself.</summary>
    WS_FreeLS_LianQiRC Strengthen(Deed deed, WS_FreeLS_LianDanC ask)
    {
        if (deed.Person.m_dicGoodsNum.GetValueOrDefault(ask.n) is not { IsForged: true } piece
            || piece.toED(ask.n) is not { QH_K: not null } item)
            throw new Refused(Refusal.NotOwned);
        if (piece.lv >= LQ_QiangHuaMa.Peak) throw new Refused("已经满级！");
        bool isDone = IsLucky(LQ_QiangHuaMa.RateOf(piece.lv));
        // The roll comes first because it decides the share, but the level changes only after this
        // has passed. The price grows with the level: an amount of 2 at level 3 asks for 6, and a
        // failure takes 3 of them.
        Spend(deed, item.QH_K, item.QH_V?.Select(amount => amount * piece.lv), points: 0, share: isDone ? 1 : 0.5);
        if (isDone) piece.lv++;
        else Fail(deed, "没敲进去。材料只费了一半。");
        return new() { n = ask.n };
    }

    WS_NormalRC MakeTalisman(Deed deed)
    {
        var person = deed.Person;
        Need(person, Forging, CraftMessages.LevelsForGrade);
        int grade = LianQi_Ma.TalismanOf(person);
        // Iron and strength both grow with the grade, which follows from the person and isn't
        // chosen in the request.
        Begin(deed, [Iron], [grade * CraftMessages.IronForGrade], points: grade);
        var made = new LianQiFuID
        {
            quality = person.m_oLS.lq_zz + Manage.Next(0, Spread + 1),
            lv = grade,
            num = ++deed.Save.m_oLQ_Num,
            s_e = deed.Save.sd_type
        };
        // The talisman itself is written as JSON into gi_id, where Forge reads its level and
        // quality. The quality in addValue is a second copy that Forge doesn't look at, so both
        // must be set alike.
        person.addGoods4Bag(
            ManageExplains.getLQF_Name(grade),
            1,
            gi: new()
            {
                num = 1,
                lv = 1,
                gi_type = Talisman,
                gi_id = G_Fun.getObToJosn(made),
                LQ_N = person.getName(),
                addKey = [GoodsInfoData.Quality],
                addValue = [made.quality],
            });
        return new();
    }
}
