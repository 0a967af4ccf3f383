namespace Varnok;

/// <summary>
/// The illusion realm (幻境 HuanJing) below the old well: six trials in any order, then the last one. What the player chooses
/// there is remembered until he leaves; a phantom judges it.
/// </summary>
public sealed partial class HuanJingMa
{
    internal const string Well = "古井", Chest = "打开幻境宝箱";
    const int First = 41, Last = 47;
    const string Inherited = "结束", Shared = "余光", Voice = "井里的声音", Light = "门缝里的光";

    readonly HuanJingData m_oData = new();

    /// <summary>The choices of this visit, and the chances in percent that they left.</summary>
    readonly List<string> addResult = [];
    readonly List<int> addRand = [];

    static ChatWindow Log => ChatWindow.GI();
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;
    /// <summary>How many trials lie behind the player.</summary>
    internal static int Passed => ManageSave.GI().getHJ_State().Keys.Count(name => name is not (Inherited or Shared));

    internal static bool HasInherited => ManageSave.GI().getHJ_State().ContainsKey(Inherited);

    /// <summary>The phantom has heard the player, and is gone.</summary>
    bool isJudged;

    /// <summary>Nothing was done yet that the phantom could judge.</summary>
    internal bool HasNothingToTell => !isJudged && addResult.Count == 0;

    /// <summary>Something was done here that has to be done again by whoever leaves now.</summary>
    internal bool IsHalfway => !isJudged && addResult.Count > 0;

    static string? Place(string person) => ExploreManage.GI()?.PlaceOf(person);

    /// <summary>Where what the seven trials guard can be had now.</summary>
    internal static string? LightAt => HasInherited ? null : Place(Light);

    /// <summary>What is left to do down there, and how.</summary>
    internal (string What, string Way) Next
    {
        get
        {
            if (LightAt is { } door) return ("走进门缝里的光", $"光在{door}，它就是井壁上那七个字守着的东西。点它，选“走进去”。");
            if (HasNothingToTell) return ("做一件事，再去找背对着你的人", "这儿的人都等着你做点什么。做了，那个背对着你的人才肯听。想上去，按右上角的“离开”。");
            if (!isJudged && addResult.TrueForAll(choice => choice == Dice) && IsDeedLeft)
                return ("放下骰子，做件别的事", "摇过骰子，过不过就看手气，别再碰它。船上还有人等着你做点什么。做了，再去找背对着你的人。");
            string? phantom = isJudged ? null : Place("幻影");
            if (!isJudged && (Trial?.IsHalfDone(addResult) == true || phantom == null) && IsDeedLeft)
                return ("刚才那件事，还差一步", "做到一半先别走，四下里再看看。做完了，再去找背对着你的人。");
            return phantom != null ? ("去找背对着你的人", $"事做过了。他在{phantom}，把刚才的事说给他听。")
                : WhoOffers(node => node.rewardName?.Contains(Chest) == true && ActionBtnClick.IsOpen(node)) is { } chest
                    ? ("上去之前，再四处看看", $"{Place(chest)}的{chest}还没有人打开过。")
                : ("这儿的事完了，该上去了", "按右上角的“离开”，顺着井绳爬上去。井壁上的字，热了的就算过了，凉的下回再来。");
        }
    }

    /// <summary>Somebody here still waits for something to be done.</summary>
    static bool IsDeedLeft
    {
        get
        {
            var menus = ManageCharacterAction.GI();
            return WhoOffers(IsDeed) != null;

            bool IsDeed(MC_ActionOne_D node) => node.rewardName?.Exists(word => word.StartsWith("幻境_" + Silent, StringComparison.Ordinal)) == true
                || node.battleEndTo?.Any(id => menus.getActionByID(id, isAllowNull: true) is { } end && IsDeed(end)) == true;
        }
    }

    /// <summary>Who is here and has such an answer in his menu.</summary>
    static string? WhoOffers(Func<MC_ActionOne_D, bool> answer)
    {
        var menus = ManageCharacterAction.GI();
        return ExploreManage.GI()?.getDicC_D().Values.SelectMany(people => people)
            .FirstOrDefault(one => menus.Greeting(one.name ?? "", one)?.resultTo?.Exists(id =>
                menus.getActionByID(id, isAllowNull: true) is { } node && answer(node)) == true)?.name;
    }

    HuanJingOneData? Trial => m_oData.getD(Manage.GI().m_uChapterPart);

    /// <summary>Whoever put the game down after he had passed finds the trial as he left it.</summary>
    internal bool IsTrialPassed => Trial is { } trial && ManageSave.GI().getHJ_State().ContainsKey(trial.name);

    public static HuanJingMa GI() => Session.Current.Trials;

    public void Init() => m_oData.Init();

    public static bool isInHJ() => Manage.IsInTrial;

    /// <summary>What stands over the map while the player is down there.</summary>
    public static string Title => isInHJ() && GI().Trial is { } trial ? $"幻境·{trial.name}" : "";

    /// <summary>Goes down the well: into a trial that was not passed yet, or into the last one.</summary>
    public void ReadyEnter()
    {
        if (HasInherited)
        {
            UIManage.GI().ShowCenterText("你已经获得传承。");
            return;
        }
        var passed = ManageSave.GI().getHJ_State();
        int[] open = [.. Enumerable.Range(First, Last - First).Where(part => !passed.ContainsKey(m_oData.getD(part)!.name))];
        int part = open.Length > 0 ? open[Manage.Next(0, open.Length)] : Last;
        var trial = m_oData.getD(part)!;
        Log.Note(Log.getRoleSayS(Voice, $"欢迎来到“{trial.name}”。"));
        Log.Narrate(passed.ContainsKey(trial.name) ? trial.again : trial.entered);
        Manage.GI().SetNowC_Part(new() { toPart = part }); // whoever waits down there speaks afterwards
    }

    /// <summary>The trial lies open, and nothing has been chosen.</summary>
    public void Enter()
    {
        addResult.Clear();
        addRand.Clear();
        isJudged = IsTrialPassed;
    }

    /// <summary>Back to the well.</summary>
    public static void Leave() => Manage.GI().SetNowC_Part(new() { toPart = MapPart.Cities, x = 0, y = -2 });

    /// <summary>Tells where the player is, and how he gets out.</summary>
    public void TiShi()
    {
        Log.Note(Log.getEnterPlaceS($"目前在{Trial?.name}幻境中，如果遇到困难或者想离开了，点击右上角离开按钮可以随时回到原本世界。"));
    }

    /// <summary>The wall of the well tells which trials were passed.</summary>
    public static void CheckState()
    {
        string[] passed = [.. ManageSave.GI().getHJ_State().Keys];
        string told = HasInherited ? "你已经获得了传承。"
            : "此地最终传承乃吾多年修行之精华，需要通过善，恶，正，杀，赌，择，武所有考验者方可获得吾之传承。"
            + (passed.Length == 0 ? "你目前没有通过任何一个考验。" : $"你已经通过了 {string.Join(' ', passed)} 考验。");
        Log.Note(Log.getRoleSayS(Voice, told));
        Log.Note(Log.getEnterPlaceS("不知道从哪里传来的声音渐渐消失了。"));
        Log.Narrate(HasInherited ? "井壁上七个字，全是热的。"
            : passed.Length > Last - First ? "井壁上七个字，全是热的。底下那行小的换过了：门没闩，光给你留着。"
            : "井壁上刻着七个字：善、恶、正、杀、赌、择、武。"
            + (passed.Length == 0 ? "摸上去，个个都凉。" : $"{string.Join('、', passed)}已经焐热了，别的还凉着。")
            + "底下添了一行小的：做一件事，再去找背对着你的人。");
    }
}
