namespace Varnok;

/// <summary>Describes the cities of the map on the cards that belong to them.</summary>
static class CityCards
{
    /// <summary>The city at a place of the map; null where none lies, and for whoever only stands there.</summary>
    public static CityCard? At(ExplorePosC_One_D place, CW_TypeEnum kind, PostCB_Data? battle)
    {
        if (place.name != ExploreManage.LookAround || ExploreManage.GI() is not { } map || map.getCityD_ByPos(place.m_vPos) is not { } city) return null;
        var land = map.getPosD_ByPos(place.m_vPos);
        string told = land?.description ?? "";
        return new(city.name, Guards(city), land?.m_oResOne is { } found ? $"{found.AddKey}:{(int)found.num}" : "", kind switch
        {
            CW_TypeEnum.驻守 => $"{told}\n\n{(IsAtOwnGate(city) ? "堵在门外的是" : "此地驻守有")}："
                + UI_Fun.getUILabelString(Rgba.Magenta, UI_Fun.Quote(string.Join('，', battle?.Names ?? city.getDefend() ?? []))) + "。"
                + Compared(city, battle)
                + (ShiLiMa.EndsTheWar(city.getPosS()) ? "\n\n打下这里，两岸的仗就打完了。别处没做完的事，也就搁下了。" : Unheard(city)),
            CW_TypeEnum.攻陷 => (WhatWouldFollow(city) ?? told) + "\n\n你已占领了这里，接下来你决定怎么处理它？" + Facts(map, city),
            _ => told + Facts(map, city) + Compared(city) + Truce(city),
        }, Impossible(city), KV.isAbove && battle == null && city.getApperatain() is { Count: > 0 } && !city.isPlayerShiLi() ? tell => AskWhoHolds(city, tell) : null);
    }

    /// <summary>Whoever means to help and thinks of attacking reads that he should help first.</summary>
    static string Unheard(ExploreCityPosD_One city) =>
        city.trouble.Length == 0 || city.isPlayerShiLi() || ManageCharacterAction.IsMarked(city.helped) ? "" : $"\n\n{city.trouble}打下来以后，就没有人再为这个来求你了。";

    /// <summary>Its owner may have learned something since the player's map was drawn.</summary>
    static void AskWhoHolds(ExploreCityPosD_One city, Action tell) =>
        (city.isHome == true ? SiegeMessages.Besieged : SiegeMessages.Garrison).Ask(new() { pos = city.getPosS() }, told =>
        {
            if (told.strength == 0) return;
            string before = Compared(city);
            (city.strength, city.strongest) = (told.strength, told.strongest);
            SiegeTrial.Hear(told);
            if (Compared(city) != before) tell();
        }, isAside: true);

    /// <summary>Somebody of the city says what would come of each way to treat it. His last line, how to win it, is behind them.</summary>
    static string? WhatWouldFollow(ExploreCityPosD_One city) =>
        ManageCharacterAction.GI().getActionByID($"205{city.id}", isAllowNull: true)?.Tale is { } words && words.LastIndexOf('\n') is > 0 and var last
            ? words[..last] + "”" : null;

    static string Facts(ExploreManage map, ExploreCityPosD_One city) => $"\n\n此地归属:{Owners(city)}\n防御阵法:{UI_Fun.getUILabelString(new(0, 1, 1), BR_TeamBuff.FullName)}(1000)"
        + $"\n本地人口:{city.GetPopulation()}{(map.getPersonNum(city.getPosS()) is > 0 and var met ? Manage.IsOnline ? $"(守城{AtGate(city)}人)" : $"(街上{met}人)" : "")}  繁荣度:{city.GetProsperity()}";

    /// <summary>Whoever fights about his own city in a shared world strikes back at those who besieged it.</summary>
    static bool IsAtOwnGate(ExploreCityPosD_One city) => Manage.IsOnline && city.IsOwn;

    /// <summary>Whoever thinks of attacking reads beforehand whom he would meet. What a server tells when it is asked who they are is newest.</summary>
    static string Compared(ExploreCityPosD_One city, PostCB_Data? battle = null)
    {
        if (battle is { Strength: > 0 and var now, Strongest: var best, listCBD.Count: var people })
            return IsAtOwnGate(city) ? $"\n战力{now}，阵法在你这边，{SiegeTrial.Odds(SiegeTrial.OfTen(now, people, best, isAtHome: true))}。"
                : Compared(now, SiegeTrial.Odds(SiegeTrial.OfTen(now, people, best)));
        if (city.strength == 0 || city.isPlayerShiLi() || Manage.GI().IsBeaten) return "";
        if (!ShiLiMa.GetCanAtkCity((city.pos[0], city.pos[1]))) return "\n这儿还挨不着你家的地，先打近处的。";
        return Compared(city.strength, SiegeTrial.At(city, AtGate(city)).Odds);
    }

    /// <summary>So many stand against whoever comes. At the home of a family its master stands beside those whom he has sent there.</summary>
    static int AtGate(ExploreCityPosD_One city) => city.getDefend() is not { Count: var sent } ? city.LocalGuards
        : city.isHome == true ? Math.Min(sent + 1, ExploreCityPosD_One.MostDefenders) : sent;

    static string Compared(int strength, string odds) => $"\n守城战力{strength}，阵法另算，{odds}。";

    /// <summary>Until when nobody may attack it, in a shared world.</summary>
    static string Truce(ExploreCityPosD_One city) => city.Truce is not { } truce ? ""
        : $"\n\n[{CharacterManage.GI().getSLColorByName($"{truce.sl_id}")}]{UI_Fun.Quote(truce.Name)} [-]免战截止时间:{TimeManage.getTimeS_ByIntNum(truce.End)}";

    /// <summary>Each in the colour of his side.</summary>
    static string Owners(ExploreCityPosD_One city)
    {
        if (city.getApperatain() is not { Count: > 0 } owners) return "无";
        return string.Join(' ', owners.Select(owner =>
            CharacterManage.GI().getSLColorByName(G_Fun.getAppID(owner)) is { Length: > 0 } colour ? $"[{colour}]{Name(owner)}[-]" : Name(owner)));

        static string Name(string owner) => UI_Fun.Quote(ExploreCityPosD_One.NameOf(owner));
    }

    /// <summary>How many hold it: the one whose it is reads the same number as whoever would besiege it, and who they are.</summary>
    static string Guards(ExploreCityPosD_One city)
    {
        if (city.getDefend() is not { } defenders) return "";
        string key = city.getPosS();
        int stationed = Manage.IsOnline ? 0 : ManageSave.GI().getSLD_ByName(ShiLiMa.OwnFaction)?.dicPD_Name.Values.Count(where => where == key) ?? 0;
        string who = stationed > 0 || !(Manage.IsOnline ? city.IsOwn : city.isPlayerShiLi()) ? ""
            : defenders is [ExploreCityPosD_One.Local, ..] ? city.isHome == true ? "（你和当地人守着）" : "（当地人替你看着门）"
            : city.isHome == true ? "（连你在内）" : "";
        return $"驻防人数:{(stationed > 0 ? stationed : AtGate(city))}{who}";
    }

    /// <summary>
    /// A city without streets can't be entered, people are sent from elsewhere, a family's home is besieged where any other city of a
    /// shared world is attacked, nobody's city is besieged, nor one that has a truce, and one strikes back only after a siege.
    /// </summary>
    static List<string> Impossible(ExploreCityPosD_One city) =>
        [
            .. city.CanBeEntered ? Array.Empty<string>() : ["进入"],
            "派遣",
            .. city.isHome == true ? ["进攻据点"]
                : city.isHome == null && city.getApperatain() is { Count: > 0 } ? Array.Empty<string>() : ["围攻据点"],
            .. city.Truce == null ? Array.Empty<string>() : ["围攻据点"],
            .. IsOwnersTruce(city) ? Array.Empty<string>() : ["打回去"],
        ];

    /// <summary>While a truce protects a city, the one whose it is may strike back at whoever besieged it; nobody has if the truce is his own.</summary>
    static bool IsOwnersTruce(ExploreCityPosD_One city) => city is { IsOwn: true, Truce: { } truce } && $"{truce.sl_id}" != Manage.GI().m_sID;
}
