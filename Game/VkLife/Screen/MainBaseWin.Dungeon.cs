using System.Text;

namespace Varnok;

public sealed partial class MainBaseWin
{
    /// <summary>The card before a dungeon (副本 FuBen): who waits there, the chance, what can be won.</summary>
    public void FuBen(VK_HuoDongOneD row)
    {
        var battle = new VK_Battle([getPD()], row.Opponents(), row) { n = row.name };
        var odds = VK_Game.GI().getBattleSucRate(battle, true);
        var text = new StringBuilder("敌方人物：");
        foreach (var opponent in battle.to_pd) text.Append(opponent.getName()).Append(' ');
        text.Append($"\n双方战力对比 {VK_Game.SumPower(battle.to_pd)}：{VK_Game.SumPower(battle.f_pd)}（你）");
        text.Append($"\n战斗胜利几率:{odds}%\n\n获得物品:");
        for (var i = 0; i < (row.r_name?.Count ?? 0); i++)
        {
            var count = row.r_num![i] == 1 ? "" : $"x{row.r_num[i]}";
            var chance = row.r_rand![i] == 100 ? "" : $"({row.r_rand[i]}%)";
            text.Append('\n').Append(ItemLink(row.r_name![i], count + chance));
        }
        if (getSD().isFB_Battle) text.Append("\n\n今年已经去过一处，鞋还没干。明年再来。");
        var card = Card(row.name, text.ToString(), ["战斗", BackText], FuBenEnter);
        if (getSD().isFB_Battle) card.outOfReach = [0];
        if (getSD().isFB_Battle || odds == 0) card.mainAnswer = 1;
        ShowCard(card, battle, battle.to_pd.Select(FaceOf).FirstOrDefault());
    }

    /// <summary>Whoever the hero might have become has his face, as it would be by now.</summary>
    string FaceOf(M_PData opponent) =>
        opponent.getName().EndsWith("那个你", StringComparison.Ordinal) ? VK_TouXiang.At(getPD().isFeMale, opponent.m_uAge, getPD().m_sTouXiang) : opponent.m_sTouXiang;

    public void FuBenEnter(string a_n, CharacterWin win)
    {
        if (a_n == BackText) CharacterManage.GI().StartRemoveCharacterWin();
        if (a_n == BackText || win.m_oPostData is not VK_Battle battle) return;
        if (getSD().isFB_Battle)
        {
            UIManage.GI().Refuse("一个回合只能进行一次副本");
            CharacterManage.GI().StartRemoveCharacterWin();
            return;
        }
        RunBattle(battle, isShowWin: true);
    }

    /// <summary>Fights a dungeon with one roll: wounds, booty, a line in the log.</summary>
    public void RunBattle(VK_Battle b, bool isShowWin)
    {
        getSD().isFB_Battle = true;
        var rate = VK_Game.GI().getBattleSucRate(b, false);
        CharacterManage.GI().RemoveAllCharacterWin();
        var (text, line) = G_Fun.getIsRandIn(rate, 100, 0) ? Win(b) : Lose(b);
        Tell(line, LineKind.Notice); // how it went has a line of its own
        MarkPractised();
        Save(true);
        if (isShowWin) ShowCard(Card("战斗结果", text, [BackText], BattleEndClose));
    }

    /// <summary>Fights the dungeon of that name without showing the result.</summary>
    public void RunFuben(string s)
    {
        if (VK_HuoDong.GI().getD(s) is { } row)
            RunBattle(new([getPD()], row.Opponents(), row) { n = s }, isShowWin: false);
    }

    public void BattleEndClose(string a_n, CharacterWin win) => CharacterManage.GI().StartRemoveCharacterWin();

    (string Card, string Line) Win(VK_Battle b)
    {
        GetHurt(b);
        var (links, names) = TakeBooty(b.hd_d);
        const string Nothing = "你没有获得物品。";
        var won = $"{TellFight("得胜·", b)}战斗胜利，{Wound()}，可以在医馆中治疗伤势或者下个回合将自动痊愈。\n\n";
        return names.Length == 0
            ? (won + Nothing, $"在{b.n}完成了历练，{Nothing}")
            : ($"{won}你获得了以下物品：{links}", $"在{b.n}完成了历练，你获得了{names}，可以在背包中查看。");
    }

    (string Card, string Line) Lose(VK_Battle b)
    {
        getPD().m_uPD_NowHP = getPD().m_uPD_NowMP = 1;
        const string Hurt = "失败，你受了很重的伤，可以在医馆中治疗伤势或者下个回合将自动痊愈。";
        const string Price = "（气血、真气只剩一口，东西一样没带回来）";
        return ($"{TellFight("败走·", b, Price)}战斗{Hurt}", $"在{b.n}历练{Hurt}");
    }

    /// <summary>How a fight went, for the log and, with what it cost, for the card.</summary>
    string TellFight(string outcome, VK_Battle b, string price = "")
    {
        if (!LifeMoments.GI().HasNews(outcome + b.n, getSD())) return ""; // whoever comes every year has read it all
        string opponent = $"[FFEB04]{b.to_pd.FirstOrDefault()?.getName()}[-]"; // "the noon that guards graves" would be read as a time of day
        if (LifeMoments.GI().Next(outcome + b.n, getSD(), opponent) is not { } how) return "";
        AddText(how);
        return $"{how}{price}\n\n";
    }

    /// <summary>The stronger the opponents were beside the protagonist, the more a won fight costs.</summary>
    void GetHurt(VK_Battle b)
    {
        var player = getPD();
        var fighter = Calculate.getBRD_ByPData(player, true);
        var ratio = (float)VK_Game.SumPower(b.to_pd) / Math.Max(1, fighter.getFT());
        player.m_uPD_NowHP = Left(fighter.hp, fighter.max_hp);
        player.m_uPD_NowMP = Left(fighter.mp, fighter.max_mp);

        int Left(int now, int max) => Math.Clamp(now - (int)Math.Min(ratio * max, max), 1, Math.Max(1, max));
    }

    /// <summary>Whoever has lost more than half reads how much is left.</summary>
    string Wound()
    {
        var fighter = Calculate.getBRD_ByPData(getPD(), true);
        return fighter.hp * 2 > fighter.max_hp ? "你受了一点伤" : $"路不好走，气血只剩{fighter.hp}/{fighter.max_hp}";
    }

    (string Links, string Names) TakeBooty(VK_HuoDongOneD? dungeon)
    {
        var links = new StringBuilder();
        List<string> names = [];
        for (var i = 0; i < (dungeon?.r_name?.Count ?? 0); i++)
        {
            if (!G_Fun.getIsRandIn(dungeon!.r_rand![i], 100, 0)) continue;
            var (item, count) = (dungeon.r_name![i], dungeon.r_num![i]);
            getPD().addGoods4Bag(item, count);
            links.Append('\n').Append(ItemLink(item, $"x{count}"));
            names.Add($"{item}x{count}");
        }
        return (links.ToString(), string.Join("，", names));
    }

    /// <summary>An item's name in its colour; a tap explains it.</summary>
    static string ItemLink(string item, string behind)
    {
        var link = G_Fun.getObToJosn(new ChatClickContent { type = "说明", ed_name = item });
        var colour = ManageExplains.GI().getExplainByName(item)?.showColor ?? "";
        return $"[url={link}][u]{UI_Fun.getUILabelStringByS(colour, item)}[/u]{behind}[/url]";
    }
}
