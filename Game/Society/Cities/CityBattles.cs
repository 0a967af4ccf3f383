namespace Varnok;

/// <summary>Battles about a city: who stands on which side, and what their end brings.</summary>
static class CityBattles
{
    /// <summary>Nobody is told how old those are who hold a city; only the grown do.</summary>
    const int Grown = 30;

    static ChatWindow Log => ChatWindow.GI();

    /// <summary>Shows who holds the city; the second time, from there, it is attacked.</summary>
    public static void Attack(AnswerCall call)
    {
        var card = call.Card;
        if (card.getPosD() is not { } place || ShiLiMa.Map?.getCityD_ByPos(PlaceKey.Of(place.m_vPos)) is not { } city) return;
        if (Manage.GI().IsBeaten) call.IsInVain();
        else if ((card.m_oPCBD != null || KV.isAbove) && !ShiLiMa.GetCanAtkCity(place.m_vPos))
        {
            UIManage.GI().Refuse($"该据点无法连接到你的家族据点。{(KV.isAbove ? "先占挨着自己家的那座，再一座一座往外走。" : "")}");
            CharacterManage.GI().Close(card);
        }
        else if (card.m_oPCBD is { } battle)
        {
            void Go() => Begin(call, battle.listCBD, battle.from_id);
            if (KV.isAbove && ManagePerson.GI().m_oPlayerPD.getXingDongLi() >= DoneToday.EffortOfAttack)
                UIManage.GI().ShowConfirmWin($"你确定要{(city.IsOwn ? "打回去" : "进攻此地")}么？在异界中进攻将消耗5点行动力，以及无法主动操控角色行动。", Go);
            else Go();
        }
        else if (!CharacterWin.MustRest()) AskWhoHolds(city, call, isSiege: call.Word == "围攻据点");
    }

    /// <summary>In a shared world the server knows who holds a city, unless nobody owns it.</summary>
    static void AskWhoHolds(ExploreCityPosD_One city, AnswerCall call, bool isSiege)
    {
        if (!KV.isAbove || !isSiege && city.getApperatain() == null) ShowGarrison(call, city.getDefend() ?? [], isSiege);
        else (isSiege ? SiegeMessages.Besieged : SiegeMessages.Garrison).Ask(new() { pos = city.getPosS() }, told =>
        {
            if (isSiege == (city.isHome == true)) (city.strength, city.strongest) = (told.strength, told.strongest); // whoever looks again reads the same
            SiegeTrial.Hear(told, isAtHome: city.IsOwn);
            ShowGarrison(call, told.def, isSiege, told.strength, told.strongest);
        });
    }

    /// <summary>One of those who hold a city of the shared world.</summary>
    static void Look(string place, string name, int at, string type) => SiegeMessages.Defender.Ask(new() { pos = place, n = name, at = at, type = type }, one =>
    {
        var cards = CharacterManage.GI();
        ManagePerson.GI().AddNetNamePD(new()
        {
            Name = one.name,
            fullName = one.name,
            m_sTouXiang = one.face,
            isFeMale = one.isFeMale,
            m_uXiuZhenExp = one.x,
            m_uBodyExp = one.b,
            m_uX_ZhiZi = one.x_zz,
            m_uB_ZhiZi = one.b_zz,
            m_uTongQian = one.m,
            m_uLiChang = one.zy,
            m_uAge = Grown,
        });
        // He doesn't know the player, who may like somebody of his name.
        var card = one.name == ExploreCityPosD_One.Local ? cards.Local(one.name, place, at) : cards.Resident(one.name);
        cards.ShowCharacterWin(card, isAdd: true, type: CW_TypeEnum.仅返回)?.ShowFriendship(-1);
    });

    /// <summary>The card of the city with those who hold it; its last answer leads back to the attack.</summary>
    public static void ShowGarrison(AnswerCall call, IEnumerable<string> defenders, bool isSiege, int strength = 0, int strongest = 0)
    {
        var (menu, type) = (call.Card.getMCA_OneD()!, isSiege ? "围攻" : "进攻");
        string place = PlaceKey.Of(call.Card.getPosD()!.m_vPos);
        string[] guards = [.. defenders];
        CharacterManage.GI().StartRemoveCharacterWin();
        CharacterManage.GI().ShowCharacterWin(call.Card.getCOD(), isAdd: true, new PostCB_Data
        {
            listCBD = [.. guards.Select(name => new CharacterBattleData { name = name, m_oData = call.Node })],
            resultTo = menu.resultTo![call.Index],
            from_id = menu.id ?? "",
            d_type = type,
            Strength = strength,
            Strongest = strongest,
            Look = KV.isAbove ? at => Look(place, guards[at], at, type) : null,
        }, type: CW_TypeEnum.驻守, COD: call.Card.getPosD());
        if (!KV.isAbove && guards.FirstOrDefault(DW_Ma.IsCompanion) is { } friend)
            UIManage.GI().ShowCenterText($"{friend}朝你点点头：“你攻你的，我守我的。打完一道回去。”");
    }

    /// <summary>The attacker of the card, those who stand against him, and those who came with him.</summary>
    public static void Defend(AnswerCall call)
    {
        if (call.Card.getPosD() is not { } place) return;
        string key = PlaceKey.Of(place.m_vPos);
        var garrison = (ShiLiMa.Map?.getCityD_ByPos(key)?.getDefend() ?? []).Concat(ShiLiMa.ServingIn(key)); // at home the party comes first
        Begin(call,
        [
            new() { m_oData = call.Node, name = call.Name },
            .. Defenders(garrison).Select(name => new CharacterBattleData { name = name, isPlayerTeam = true }),
            .. (call.Card.getMCA_OneD()?.roleNames ?? []).Select(name => new CharacterBattleData { name = name }),
        ], call.Card.getMCA_OneD()?.id ?? "");
    }

    /// <summary>
    /// The player has come to the wall himself, so he leads those who hold it. His companions fill the gaps; where even they are too few,
    /// somebody of the place stands beside them.
    /// </summary>
    static IEnumerable<string> Defenders(IEnumerable<string> garrison)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        return garrison.Prepend(player.getName()).Concat(player.Companions.Select(one => one.getName())).Distinct()
            .OrderBy(name => name == ExploreCityPosD_One.Local).Take(Lineup.OwnSide);
    }

    static void Begin(AnswerCall call, List<CharacterBattleData> fighters, string from)
    {
        if (!CharacterWin.MustRest()) call.Card.StartBattle(fighters, call.Node, call.Word, from);
    }

    /// <summary>Walls protect whoever owns the city.</summary>
    public static bool? IsOwn(string place) =>
        ShiLiMa.Map?.getCityD_ByPos(place) is { } city ? city.getApperatain()?.Contains(Manage.HeroOfTheStory) == true : null;

    public static void AttackIsOver(BattleOutcome outcome)
    {
        var next = outcome.Opponent?.m_oData?.battleEndTo;
        if (outcome.IsWon)
        {
            ShiLiMa.AtkCity(outcome.Place, ManagePerson.GI().m_oPlayerPD.getName(), next ?? []);
            return;
        }
        XiuLianManage.GI().subXDL();
        string city = ShiLiMa.Map?.getCityD_ByPos(outcome.Place)?.name ?? "";
        Log.Report($"你进攻【{city}】失败了。");
        if (next?.ElementAtOrDefault(1) is { } told) Manage.GI().RunResultByID(told, city);
        XiuLianManage.GI().CheckXDL(false);
    }

    /// <summary>On the last day of the second chapter everything is decided; on any other, a city.</summary>
    public static void DefenceIsOver(BattleOutcome outcome)
    {
        if (TimeManage.Today == TimeManage.getThiredTD().getNum())
        {
            if (outcome.IsWon) UIManage.GI().Show3StartWin("Def");
            else UIManage.GI().ShowGameEndWin(true, "第二章Lose");
            return;
        }
        string attacker = outcome.Opponent?.name ?? "";
        if (outcome.IsWon)
        {
            Log.Report($"你抵挡住了【{attacker}】的进攻。");
            ShiLiMa.StormCityFailed(outcome.Fighters);
        }
        else
        {
            Log.addText(new Rgba(0, 1, 1), $"你没能抵挡住【{attacker}】的进攻，这里归他了。自己家要是也丢了，游戏就结束。");
            ShiLiMa.StormCityByOther(outcome.Place, outcome.Fighters);
        }
        ShiLiMa.RemoveShiLiAtkPos(outcome.Place);
        if (outcome.Opponent?.m_oData?.battleEndTo is { } next && BattleKeywords.End(next, outcome.IsWon) is { } told) Manage.GI().RunResultByID(told, attacker);
    }
}
