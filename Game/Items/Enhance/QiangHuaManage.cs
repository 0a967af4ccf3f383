namespace Varnok;

/// <summary>
/// A smith makes worn gear better for copper (强化 QiangHua): at once, without fail, and dearer each time.
/// </summary>
public static class QiangHuaManage
{
    const string Word = "强化";
    const int FirstFire = 300;
    const float Dearer = 2.5f;

    /// <summary>Lifts what the player wears in a slot by a level.</summary>
    public static void QiangHua(string slot)
    {
        if (!UIManage.GI().Accept(WhyNot(slot))) return;
        var player = ManagePerson.GI().m_oPlayerPD;
        var worn = player.getPDEDByType(slot)!.getGID(player)!;
        var cost = CostOf(worn.lv);
        player.saveTongQian(player.getTongQian() - cost);
        StrengthNews.Watch(player, () => worn.lv++);
        var log = ChatWindow.GI();
        log.Lose($"你失去了{VerUI_Ma.GI().Exactly((int)cost)}。");
        log.addText($"[ff00ff]{worn.toED(worn.Name)?.name} 的等级提升了！！！[-]");
        if (worn.getAddKeyV_S(worn.Name!) is { Length: > 0 } bonus) log.Report($"如今{bonus.Trim().Replace('\n', '，')}。"); // his strength may rest on another art
        Session.Current.ShowAndSave();
    }

    static Refusal? WhyNot(string slot)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        return player.getPDEDByType(slot)?.getGID(player) is not { } worn ? $"你还没有装备上{slot}。"
            : player.getTongQian() < CostOf(worn.lv) ? $"你没有足够的金钱强化{slot}。" : null;
    }

    /// <summary>What the next fire costs for a word of the tables (强化武器), as long as something is worn there; 0 for any other.</summary>
    internal static int PriceOf(string word) => word.StartsWith(Word, StringComparison.Ordinal) && ManagePerson.GI().m_oPlayerPD is var player
        && player.getPDEDByType(word[Word.Length..])?.getGID(player) is { } worn ? (int)CostOf(worn.lv) : 0;

    /// <summary>300, 750, 1875, 4687: what the next fire costs a piece of this level.</summary>
    public static long CostOf(int lv) => (long)((MathF.Pow(Dearer, lv - 1) - 1) * FirstFire) + FirstFire;
}
