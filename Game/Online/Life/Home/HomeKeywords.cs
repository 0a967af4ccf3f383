/*
 * Ties the menu keywords of the temple, the forge, the herb garden and the storage room to what
 * they do. Answers holds the action for a keyword; InVain holds a function that gives a short
 * reason why it would achieve nothing now, or null when it may go ahead. The helpers below serve
 * both tables: some read the player's state for a reason or a price, the others ask for a yes
 * where needed and send the request. The server's answer is then told in Appraise or TellWork.
 */
namespace Varnok;

/// <summary>The words of those who help with arts, herbs and ore in the world above.</summary>
static class HomeKeywords
{
    /// <summary>
    /// Sent to the server and compared with its answer in Appraise. They have to be constants for
    /// the pattern "is Good or Evil" there.
    /// </summary>
    const string Personality = "性格", Good = "善", Evil = "恶";

    /// <summary>
    /// Built once, but prices and reasons sit inside lambdas and so are worked out from the
    /// player's state at the time of the call. The key with the star leaves the talent's name in
    /// call.Rest. Resetting is open with exactly one talent: 0 and 2 each give a reason, 1 gives
    /// null.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "僧人_右_鉴定性格", "the monk sees through one's personality", _ => Appraise(Personality) },
            { "僧人_右_选择立场_善", "takes the good side", _ => Appraise(Good) },
            { "僧人_右_选择立场_恶", "takes the evil side", _ => Appraise(Evil) },
            { "僧人_右_*", "the monk finds that talent in somebody who has none", call => Choose(call.Rest) },
            { "主持_重置天赋", "the abbot washes the first talent away", call => call.AskFirst("你确定要重置初始天赋吗？重置后将清空所有天赋，另外拥有一个以上的天赋并不能再重置。",
                () => TempleMessages.Reset.Ask(_ => UIManage.GI().ShowCenterText("重置成功")), isLoss: true) },
            { "free_参悟功法", "whose arts are to lead to higher ones?", _ => UIManage.GI().ShowZongMenXueXiSel(ZM_XueXiSel.Comprehend) },
            { "free_炼器符", "makes a talisman by which others can forge", call => call.AskFirst(
                "你确定要制作炼器符么？其他道友可以通过该符炼制高等级物品，并且炼器符品质更高，更有几率可以提升装备的属性。"
                    + "需注意你的炼器等级更高，消耗的行动力会更多。" + PriceOfTalisman(),
                () => CraftMessages.Talisman.Ask()) },
            { "free_灵草回收", "sells all spirit herbs", _ => Recycle("灵草") },
            { "free_陨石回收", "sells all meteorite iron", _ => Recycle("陨铁") },
            { "fs_主角改名", "takes the name that was typed, for a card", call =>
                {
                    // The typed name is read from the card's input only after IsInVain has raised
                    // no objection.
                    if (!call.IsInVain()) BagL_Click.ChangeName(call.Card.getInputS());
                } },
            { "free_委托照顾", "the herb gatherer looks after the plants today", _ => Hire(WS_ZZ_AutoC.Care) },
            { "free_全部收取", "he brings in all that is ripe", _ => Hire(WS_ZZ_AutoC.Harvest) },
            { CardKeywords.Slate, "writes a word on the postmaster's slate", _ => UIManage.GI().ShowBangDingWin() },
            { "free_绑定QQ", "no other service is there to bind to", _ => UIManage.GI().Refuse(Refusal.NotOpen) },
            { "free_储藏室", "the storage room", _ => StoreMessages.List.Ask(UIManage.GI().ShowChangKu) },
        },
        InVain = new()
        {
            ["free_炼器符"] = _ => WhyNoTalisman(ManagePerson.GI().m_oPlayerPD),
            ["free_灵草回收"] = _ => Lacks("灵草"),
            ["free_陨石回收"] = _ => Lacks("陨铁"),
            ["free_委托照顾"] = _ => CantHire ?? NothingGrows,
            ["free_全部收取"] = _ => CantHire ?? NothingGrows,
            ["fs_主角改名"] = _ => ManagePerson.GI().m_oPlayerPD.getGoodNum(BagL_Click.Rename) < 1 ? "神秘商人有卖" : null,
            ["僧人_右_鉴定性格"] = _ => ManagePerson.GI().m_oPlayerPD.m_oTF_D.m_sTF_XG.Length > 0 ? "看过了" : null,
            ["僧人_右_选择立场_善"] = _ => Sided,
            ["僧人_右_选择立场_恶"] = _ => Sided,
            ["僧人_右_*"] = _ => ManagePerson.GI().m_oPlayerPD.m_oTF_D.learn_d.m_oHaveDic.Count > 0 ? "你有一样了" : null,
            ["主持_重置天赋"] = _ => ManagePerson.GI().m_oPlayerPD.m_oTF_D.learn_d.m_oHaveDic.Count switch { 0 => "没有能洗的", 1 => null, _ => "不止一样了" },
        },
    };

    /// <summary>
    /// One count serves both sides, so taking either closes the other as well.
    /// </summary>
    static string? Sided => DoneToday.GI().Of(DoneToday.TookSide) > 0 ? "选过了" : null;

    static void Ask(string question, Action then) => UIManage.GI().ShowConfirmWin(question, then);

    /// <summary>The herb gatherer works for a stone.</summary>
    static string? CantHire => ManagePerson.GI().m_oPlayerPD.getLS_Num() < 1 ? "灵石不够" : null;

    /// <summary>
    /// Null is the good case here: something grows. The table asks CantHire first, so a player
    /// without a stone hears of that before the empty garden.
    /// </summary>
    static string? NothingGrows => DoneToday.GI().Of(DoneToday.Grows) > 0 ? null : "药圃空着";

    static string? WhyNoTalisman(M_PData smith)
    {
        // The grade sets both costs: grade 2 takes twice IronForGrade in iron and 2 action points.
        // Grade 0 must be tested first, since its costs would be 0 and the next two tests would
        // let it pass. The first thing missing is the one that is told.
        int grade = LianQi_Ma.TalismanOf(smith), iron = grade * CraftMessages.IronForGrade;
        return grade == 0 ? $"要炼器{CraftMessages.LevelsForGrade}级"
            : smith.getGoodNum("陨铁") < iron ? $"要{iron}块陨铁"
            : smith.m_uXingDongLi < grade ? $"要{grade}点行动力"
            : smith.IsBagFull ? "背包满了" : null;
    }

    static string PriceOfTalisman()
    {
        // The same reckoning as in WhyNoTalisman; change both together, or the question names
        // another price than the check uses.
        int grade = LianQi_Ma.TalismanOf(ManagePerson.GI().m_oPlayerPD);
        return $"\n这一张要{grade * CraftMessages.IronForGrade}块陨铁、{grade}点行动力。";
    }

    /// <summary>Whoever has one already is told so, and isn't asked first.</summary>
    static void Choose(string talent)
    {
        if (ManagePerson.GI().m_oPlayerPD.m_oTF_D.learn_d.m_oHaveDic.Count > 0) Appraise(talent);
        else Ask($"你确定要选择{talent}吗？选定后前期将无法修改。", () => Appraise(talent));
    }

    static string? Lacks(string goods) => ManagePerson.GI().m_oPlayerPD.getGoodNum(goods) < 1 ? "身上没有" : null;

    static void Recycle(string goods)
    {
        // The amount and the sum serve the question only; the request names just the goods. If
        // Recycled were 0.5, 12 pieces would be shown as 6 stones. The goods need an entry in
        // ManageExplains, as the result is used without a null check.
        double held = ManagePerson.GI().m_oPlayerPD.getGoodNum(goods);
        if (held < 1) UIManage.GI().Refuse($"这儿只收{goods}，你身上一份也没有。");
        else Ask($"你确定要出售所有的{goods}么？你有{G_Fun.Told(held)}个，换{G_Fun.Told(held * ManageExplains.GI().getExplainByName(goods)!.Recycled)}灵石。", () => UseMessages.Recycle.Ask(new() { n = goods }));
    }

    static void Appraise(string what) => TempleMessages.Appraise.Ask(new() { n = what }, found =>
    {
        // Goes by what the server found, not by what was asked. A side gets the monk's reply and
        // ends here; a personality gets the two short texts; a talent gets a line in the chat as
        // well.
        if (found.n is Good or Evil)
        {
            CharacterManage.GI().Answer("扫地的僧人", found.n == Good ? "记下了。扶人的时候，留神自己的腰。" : "记下了。翻口袋轻点，人家刚摔过。");
            return;
        }
        UIManage.GI().ShowCenterText("鉴定成功");
        if (found.n != Personality) ChatWindow.GI().addText($"你认下了【{found.n}】。往后长的就是它。");
        UIManage.GI().ShowCenterText(found.n == Personality ? "在主角角色信息中可以查看" : "在角色战斗信息中可以查看");
    });

    /// <summary>He looks first whether there is anything to do.</summary>
    static void Hire(string work)
    {
        // Stops here with a refusal, so that not even the first inquiry goes out without a stone.
        if (CantHire is { } poor)
        {
            UIManage.GI().Refuse(poor + "。");
            return;
        }
        // Asked in two steps: isPre = true only inquires, and after the player's yes the same
        // request without it orders the work. An answer whose isPre is false already reports
        // finished work, so it is told at once.
        PlantingMessages.Hire.Ask(new() { type = work, isPre = true }, found =>
        {
            if (!found.isPre) TellWork(found); // an older server doesn't wait for a yes
            else Ask(work == WS_ZZ_AutoC.Care
                ? "采药老者收一块灵石，药圃里的活今天归他。你要托给他吗？"
                : "采药老者收一块灵石，把熟了的一株不落给你收回来。现在就叫他去收吗？", () => PlantingMessages.Hire.Ask(new() { type = work }, TellWork));
        });
    }

    static void TellWork(WS_ZZ_AutoRC done)
    {
        // The type comes from the answer, as both kinds of work and both steps of Hire end here.
        bool isCare = done.type == WS_ZZ_AutoC.Care;
        if (isCare) UIManage.GI().ShowCenterText("委托成功，今日的药草将会由老者照料");
        string line = isCare ? "哎呀，挣点灵石真不容易，这次一共照顾了" : "嘿嘿嘿，这次一共收获了";
        CharacterManage.GI().Answer("采药老者", $"{line}{done.num}株药草。");
    }
}
