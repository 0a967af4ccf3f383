namespace Varnok;

// A city falls, and its new owner decides about it.
public sealed partial class ShiLiMa
{
    /// <summary>How a taken city is treated.</summary>
    /// <param name="Told">How its people take it.</param>
    /// <param name="Talk">What the streets say of it, in other words of each city.</param>
    /// <param name="Heart">What it does to the player's own heart.</param>
    /// <param name="Left">The part of its people that stays.</param>
    /// <param name="Lost">The wealth it loses.</param>
    /// <param name="Spoils">How often its worth is taken out of it.</param>
    sealed record Policy(string Told, string[] Talk, int Heart, double Left = 1, int Lost = 0, int Spoils = 0);

    static readonly Dictionary<string, Policy> policies = new()
    {
        ["联合"] = new("当地对联合决定表示十分高兴，人人奔走相告，受此影响，", [
            "{0}跟咱们并了灶。两边的人都说，对面那锅香。", "{0}来了三个厨子，说是来学的。学了一天，把咱们的盐罐挪了地方。",
            "{0}的人头一回来长桌，自己带了凳子，坐下才发现凳子够。", "{0}的更夫同咱们的对了对时辰，差半刻。两个人各让了一半。",
            "{0}送来一口锅，底比咱们的厚。为先用哪口，两家人让了一早上。", "去{0}的路上多了个茶摊，两头的人都赊账，账本只有一本。",
            "{0}的孩子说，他们那儿也改天黑开饭了。他等不及天黑。", "有人问{0}算咱们的还是他们的。洗碗的说，算吃饭的。",
        ], Heart: 10),
        ["压制"] = new("当地对压制决定表示勉强接受，繁荣度有一定的衰落，受此影响，", [
            "{0}的井边换了人看。赶集的照样赶集，走得快了。", "{0}的人见了面先看看左右。看完了，愁的还是菜价。",
            "去{0}收账的回来说，凳子擦得很干净，没有人坐下来陪他。", "{0}的狗见了咱们的人不叫，光站起来。",
        ], Heart: 5, Lost: 10),
        ["降服"] = new("当地供给了你部分财物，人们的生活开始变得错乱，受此影响，", [
            "{0}送来一张礼单，老长。送礼的人没有进来坐。", "{0}送来两车布。布是好布，叠得太齐了。",
            "{0}的礼一样一样摆开了。摆完，送礼的不知道该不该走。",
        ], Heart: -5, Left: 0.8, Lost: 15, Spoils: 1),
        ["劫掠"] = new("经过劫掠后，当地人员和繁荣度大幅度减少！受此影响，", [
            "从{0}回来的车排了半里地。末了一辆装的全是碗。", "{0}的货便宜。买的人翻过来看了看，又放下了。",
            "街上多了几条旧板凳，是{0}的。有一条底下刻着孩子的名字。",
        ], Heart: -10, Left: 0.5, Lost: 40, Spoils: 5),
    };

    /// <summary>Whoever takes this city has won the second chapter.</summary>
    internal static bool EndsTheWar(string posS) => Manage.GI().m_uNowChapter == 2 && FactionOf(Rival)?.BaseCampPosS == posS;

    /// <summary>Somebody takes a city. Where the player did it in the story, he is asked what becomes of it.</summary>
    /// <param name="posS">The city's place.</param>
    /// <param name="pd_name">Its new owner.</param>
    /// <param name="ends">The nodes after the battle; one of them follows his decision.</param>
    /// <param name="truce">What the server of a shared world says about the next attack.</param>
    public static void AtkCity(string posS, string pd_name, string[] ends, ShiLiEndInfo? truce = null)
    {
        if (EndsTheWar(posS))
        {
            ManageSave.GI().AddCityAppertain(posS, pd_name);
            UIManage.GI().Show3StartWin("Atk");
            return;
        }
        if (truce != null && Told(posS) is { } city)
        {
            city.slei = truce;
            Map!.ChangeECD();
        }
        ManageSave.GI().AddCityAppertain(posS, pd_name);
        if (!Manage.IsOnline) SendHome(); // whoever held it for the rival
        Map?.FlushCities();
        if (Manage.IsOnline) return;
        ManageSave.GI().getSaveData().m_dicSaveP[Undecided] = [posS, .. ends];
        AskWhatBecomes();
    }

    /// <summary>The list that keeps a taken city about which the player hasn't decided yet, and the nodes after its battle.</summary>
    const string Undecided = "待定之城";

    /// <summary>Asks what becomes of a city that was taken, also whoever has left the game before he knew; false when there is none.</summary>
    public static bool AskWhatBecomes()
    {
        if (ManageSave.GI().getSaveData().m_dicSaveP.GetValueOrDefault(Undecided) is not [var posS, .. var ends] || Map?.ItselfAt(posS) is not { } place
            || CharacterManage.GI().getDByName(place.name ?? "") is not { } shown) return false;
        CharacterManage.GI().ShowCharacterWin(shown, isAdd: true, ends.ToArray(), isCanClickBG: false, type: CW_TypeEnum.攻陷, COD: place);
        return true;
    }

    /// <summary>The player has decided about a city that he took.</summary>
    public static void StormCity(string posS, string action, string[] ends)
    {
        if (Map?.getCityD_ByPos(posS) is not { } city) return;
        ManageSave.GI().getSaveData().m_dicSaveP.Remove(Undecided);
        XiuLianManage.GI().subXDL();
        int spoils = policies.TryGetValue(action, out var policy) ? Treat(city, policy) : 0;
        if (policy != null)
        {
            Remember(city.name, action);
            int before = ManageCharacterAction.getListFuBenCondi().Count(mark => mark.EndsWith($"_{action}", StringComparison.Ordinal)) - 1;
            ManageSave.GI().getSaveData().Talk.Add(string.Format(policy.Talk[before % policy.Talk.Length], city.name));
        }
        if (BattleKeywords.End(ends, isWon: true) is { } told) Manage.GI().RunResultByID(told, ManageCharacterAction.GI().getActionByID(ends[0], isAllowNull: true)?.name ?? "");
        if (policy is { Heart: < 0 }) // nobody marches with whoever bleeds his own people
            foreach (string leader in (city.appertain ?? []).Where(DW_Ma.IsCompanion)) DW_Ma.GoAway(leader);
        if (policy != null) Player.setXJ(Player.getXJ() + policy.Heart);
        if (spoils != 0) Player.saveTongQian(Player.getTongQian() + spoils);
        XiuLianManage.GI().CheckXDL(false);
    }

    /// <summary>What the city loses, and the coins that it brings.</summary>
    static int Treat(ExploreCityPosD_One city, Policy policy)
    {
        int people = city.GetPopulation(), wealth = city.GetProsperity(), spoils = wealth * people * policy.Spoils;
        if (policy.Left < 1) city.SetPopulation((int)(people * policy.Left));
        if (policy.Lost > 0) city.SetProsperity(wealth - policy.Lost);
        var log = ChatWindow.GI();
        if (spoils > 0) log.addText(Rgba.Yellow, $"你获得了{VerUI_Ma.GI().getMoneyS(spoils)}。");
        log.Note(log.getXinJingS(policy.Heart, "告示照衙门的写法：" + policy.Told));
        log.Repeat(log.getXinJingS(policy.Heart));
        return spoils;
    }

    /// <summary>What people remember of a city that the rival has taken, as long as it is his.</summary>
    public const string Lost = "失守";

    /// <summary>People will speak of it: 副本_盐井城_联合. Whoever takes a city again is known for the last time.</summary>
    static void Remember(string city, string action)
    {
        foreach (string other in policies.Keys.Append(Lost)) ManageCharacterAction.RemoveFuBenCondi($"副本_{city}_{other}");
        ManageCharacterAction.AddFuBenCondi($"副本_{city}_{action}");
    }

    /// <summary>The player's people could not hold a city.</summary>
    public static void StormCityByOther(string posS, IReadOnlyList<CharacterBattleData> cbd_list)
    {
        if (posS == PlaceKey.Of(Home)) G_Fun.Log("GameEnd");
        else if (FactionOf(Manage.HeroOfTheStory) is { } own)
            foreach (string member in getCityDic(own).GetValueOrDefault(posS) ?? []) PD_BackBaseCamp(member);
        ManageSave.GI().AddCityAppertain(posS, cbd_list[0].name);
        if (Map?.getCityD_ByPos(posS) is { } city) ManageCharacterAction.AddFuBenCondi($"副本_{city.name}_{Lost}");
        Map?.FlushCities();
    }

    /// <summary>The attackers were beaten and go home.</summary>
    public static void StormCityFailed(IReadOnlyList<CharacterBattleData> cbd_list)
    {
        foreach (var fighter in cbd_list) if (!fighter.isPlayerTeam) PD_BackBaseCamp(fighter.name);
        Map?.FlushCities();
    }
}
