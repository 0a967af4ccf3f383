namespace Varnok;

// What is chosen in a trial, and what comes of it.
public sealed partial class HuanJingMa
{
    const string Silent = "结果_", Dice = "赌";
    const int Half = 50, Prize = 200000, Gift = 30, Inheritance = 4000, ForOthers = Inheritance / 2;

    /// <summary>Whoever might ever go along with the player has learned more than that.</summary>
    const int Practised = 250;

    /// <summary>A deed turns the heart.</summary>
    public static void ChooseXJ(bool isGood)
    {
        const int turn = 10;
        Player.setXJ(Player.getXJ() + (isGood ? turn : -turn));
        Log.addText(Log.getXinJingS(isGood ? turn : -turn));
    }

    /// <summary>
    /// Something was chosen. The phantom judges all of it; the fruit, the light and the boy count for nothing.
    /// </summary>
    /// <param name="choice">Its name; with 结果_ in front it is remembered without a word.</param>
    public void Select(string choice)
    {
        bool isSilent = choice.StartsWith(Silent, StringComparison.Ordinal);
        if (isSilent) choice = choice[Silent.Length..];
        switch (choice)
        {
            case "果实": eat(); break;
            case "获得传承": end(); break;
            case "放过": UIManage.GI().ShowCenterText("小男孩对你做个鬼脸，仍然向你袭来！", isBattleShow: true); break;
            case "幻影交谈": Judge(); break;
            default: Remember(choice, isSilent); break;
        }
    }

    void Remember(string choice, bool isSilent)
    {
        if (choice is "父母" or "妹妹") addRand.Add(Half);
        if (choice == Dice) Gamble();
        addResult.Add(choice);
        if (!isSilent) Log.Note(Log.getEnterPlaceS($"你选择了【{choice}】。"));
    }

    /// <summary>The right choices pass; where they were half right, the lot has a word too.</summary>
    void Judge()
    {
        if (Trial is not { } trial) return;
        isJudged = true;
        int chance = (int)(addRand.Aggregate(1.0, (product, factor) => product * factor / 100) * 100);
        bool isRight = trial.isPass(addResult), isPassed = isRight && (addRand.Count == 0 || G_Fun.getIsRandIn(chance));
        G_Fun.Log($"幻影交谈 {string.Join(' ', addResult)} {isPassed}");
        if (isPassed)
        {
            Log.Note(Log.getRoleSayS(Voice, $"恭喜，你已经通过了{trial.name}幻境。"));
            Log.Narrate(trial.passed);
            Log.addText(Rgba.Green, $"井壁上的“{trial.name}”字，热了。");
            ManageSave.GI().SaveHJ(trial.name);
        }
        else
        {
            Log.Note(Log.getEnterPlaceS("幻影对你毫无表示就离开了。你应该是没有通过考验。"));
            Log.Narrate(isRight
                ? $"背对着你的听完了，停了一停，还是走进了暗处。井壁上的“{trial.name}”字温了一下，又凉了。事情没有做错，"
                    + (addResult.Contains(Dice) ? "坏在那把骰子：摇过它的人，过不过就看手气。下回别碰它。" : "差的是一点手气，下回再来。")
                : $"背对着你的听完了，没有回头，走进暗处。井壁上的“{trial.name}”字还凉着。下回再来，"
                    + (trial.IsHalfDone(addResult) ? "把刚才那件事做完了再找他。" : "换一件事做做看。"));
        }
    }

    void Gamble()
    {
        const int winsInPercent = 40;
        bool isWon = G_Fun.getIsRandIn(winsInPercent);
        Log.Narrate($"买定离手，经过一阵博弈，最终你{(isWon ? "胜利" : "失败")}了。");
        if (isWon)
        {
            Player.saveTongQian(Player.getTongQian() + Prize);
            Log.addText(Log.getYaoQingMaS(Prize));
        }
        addRand.Add(Half);
    }

    static void eat()
    {
        const int justFoodInPercent = 80;
        Player.flushHPMP();
        if (G_Fun.getIsRandIn(justFoodInPercent))
        {
            Log.Narrate("你吃了该果实，感觉疲劳都消失了。");
            return;
        }
        Log.Narrate("你吃了该果实，感觉自己修为有一定的涨幅。");
        Grow(Gift);
    }

    /// <summary>Everything that the realm has to give, once.</summary>
    static void end()
    {
        if (HasInherited) return;
        Log.Narrate("光里浮着一行字，写得很用力，像是替后来的人想好了该怎么讲：");
        Log.addText(Rgba.Magenta, "你沐浴在能量球中，意识渐渐模糊，等你醒来，感觉自己全身充满了神奇的力量！");
        Grow(Inheritance);
        UIManage.GI().ShowCenterText($"你获得了 {Inheritance} 炼体经验");
        UIManage.GI().ShowCenterText($"你获得了 {Inheritance} 修真经验");
        ManageSave.GI().SaveHJ(Inherited);
        Log.Narrate("剩下的光顺着井绳漫上去，八座城都亮了一亮。练功的人放下手里的家伙，觉得自己也长了一点。");
        ShareLight();
    }

    /// <summary>
    /// Everybody in the cities who practises has grown by the light, too: else nobody would be a match for whoever came out of the well.
    /// Those whom the save keeps grow once; the others are as the tables describe them whenever the story goes on.
    /// </summary>
    internal static void ShareLight()
    {
        var kept = ManageSave.GI().getPD_SD();
        bool isFirst = ManageSave.GI().getHJ_State().TryAdd(Shared, true); // an older version has kept the light for the player
        if (isFirst)
            foreach (var one in kept.Values) (one.m_body, one.m_uXiuZhen) = (one.m_body + ForOthers, one.m_uXiuZhen + ForOthers);
        foreach (var person in ManagePerson.GI().m_oLoadPDList.data.Values)
            if (!person.m_bIsPlayer && person.m_uBodyExp + person.m_uXiuZhenExp is > Practised and < Inheritance * 2 && (isFirst || !kept.ContainsKey(person.getName())))
                (person.m_uBodyExp, person.m_uXiuZhenExp) = (person.m_uBodyExp + ForOthers, person.m_uXiuZhenExp + ForOthers);
    }

    static void Grow(int experience)
    {
        Log.addText(Rgba.Yellow, $"你获得了 {experience} 炼体经验 {experience} 修真经验。");
        XiuLianManage.GI().AddXiuLian(JJEnum.修真, experience);
        XiuLianManage.GI().AddXiuLian(JJEnum.炼体, experience);
    }
}
