namespace Varnok.Tools;

/// <summary>Hands that know the map of the story: they walk from place to place, turn to people, and fight.</summary>
public sealed class StoryHands(Session session, Random taste) : Hands(session, taste)
{
    /// <summary>More steps than any way on a map has.</summary>
    const int LongestWay = 60;

    public static ExploreManage Map => ExploreManage.GI()!;
    public static int Today => TimeManage.Today;

    /// <summary>He has read what his arts are for.</summary>
    static readonly FightHand reader = FightHand.Good with { Idea = FightIdeas.Cover };

    /// <summary>The nodes that this player has come to, by map and id.</summary>
    public HashSet<(string Map, string Id)> Known { get; } = [];

    /// <summary>Told of every answer before it is given: the person's name, and the answer.</summary>
    public Action<string, string>? Answers { get; set; }

    /// <summary>Told of every fight before it is fought.</summary>
    public Action<MB_InitAction>? Fights { get; set; }

    /// <summary>What he wants to buy at the next market; one piece.</summary>
    public string Wish { get; set; } = "";

    /// <summary>He gives people what they wish for, when he has it.</summary>
    public bool IsGiving { get; set; }

    /// <summary>The last page of the story, once it is open.</summary>
    public GameEndWin? End => Stage.Top as GameEndWin;

    public bool IsOver => HasLeft || End != null;

    protected override BtnC StateButton => Map.Top.State;

    /// <summary>Walks to a place, step by step. False when somebody or something stands in the way.</summary>
    public bool WalkTo((int x, int y) to)
    {
        for (var steps = 0; steps < LongestWay && !IsOver; steps++)
        {
            var here = Map.getNowPos();
            if (here == to) return true;
            if (NextStep(here, to) is not { } next) return false;
            Press(Map.getKuang()[ExploreManage.getPosS(next)]);
            if (!HasLeft && Map.getNowPos() == here) return false;
        }
        return false;
    }

    /// <summary>Everybody whom the player sees where he stands.</summary>
    public static List<string> PeopleHere() => [.. Map.m_ListNPCBtn.Select(button => button.Name)];

    /// <summary>Who doesn't let the player go before he has dealt with him.</summary>
    public static List<string> PeopleWhoHold() => [.. Map.m_ListNPCBtn.Where(button => button.m_oData.isStopAction)
        .OrderByDescending(button => button.m_oData.StopPriority).Select(button => button.Name)];

    /// <summary>Turns to somebody at the present place, and answers as he likes.</summary>
    public void Meet(string person)
    {
        if (Map.m_ListNPCBtn.FirstOrDefault(button => button.Name == person) is { } button) Press(button);
    }

    /// <summary>Opens the schedule and fills what is left of the week, unless that was done.</summary>
    public void PlanTheWeek()
    {
        if (Player.getIsFullDefaultAction4Day(Today)) return;
        Game.Saves.WaitForCopy(); // as every finger does
        UIManage.GI().ShowSchedule();
        Stage.Settle();
        (Stage.Top as UI_SelRoleTask)?.OneKey.Click();
        Finish();
    }

    /// <summary>The node behind an answer.</summary>
    public static MC_ActionOne_D? Behind(CharacterWin card, ActionBtnClick answer) =>
        G_Fun.getListOne4Idx(card.getMCA_OneD()?.resultTo, answer.m_uIdx) is { } id ? ManageCharacterAction.GI().getActionByID(id, isAllowNull: true) : null;

    protected override bool IsHome(Window top) => top is ExploreManage or GameEndWin or StartMenu;

    protected override void OnAnswer(CharacterWin card, ActionBtnClick answer)
    {
        Answers?.Invoke(card.getCharacterName(), answer.Text);
        Learn(card.getMCA_OneD()?.id);
        if (answer.m_uIdx >= 0) Learn(Behind(card, answer)?.id);
    }

    public bool Knows(MC_ActionOne_D node) => Known.Contains((Map.MapName, node.id ?? ""));

    void Learn(string? node)
    {
        if (node != null) Known.Add((Map.MapName, node));
    }

    /// <summary>Most questions he knows.</summary>
    void Answer(DaTiWin quiz)
    {
        var answers = quiz.m_listDaAnL.Where(answer => answer.IsShown).ToList();
        var right = DaTiManage.GI().getListDByName(quiz.m_oNameL.Text).Select(question => question.Right).ToHashSet();
        (answers.Find(answer => Taste.Next(5) > 0 && right.Contains(answer.Text)) ?? answers[Taste.Next(answers.Count)]).Click();
    }

    /// <summary>Fights to the end, answers what he is asked, and buys what he came for.</summary>
    protected override void Leave(Window window)
    {
        if (window is BattleWin battle) Fight(battle);
        else if (window is PlotAddItems { isEnd: false } tale && tale.Blocks.LastOrDefault() is PlotChoice choice) choice.Answers[Taste.Next(choice.Answers.Count)].Click();
        else if (window is PlotAddItems { isEnd: false } prologue && prologue.Blocks.LastOrDefault() is PlotRandomRole hero)
            (hero.Confirm.IsShown ? hero.Confirm : hero.Stop).Click();
        else if (window is MarketWin market && market.listSellOneC.FirstOrDefault(cell => cell.name == Wish) is { } wanted) Buy(wanted);
        else if (IsGiving && window is SimpleSelWin gifts)
        {
            IsGiving = false;
            gifts.getList()[0].m_oChange.Click();
        }
        else if (window is DaTiWin quiz) Answer(quiz);
        else if (window is BT_Panel { Target: not null } lesson) lesson.TapTarget();
        else base.Leave(window);
    }

    void Buy(MarketOneClick wanted)
    {
        Wish = "";
        wanted.Tap();
        Stage.Settle();
        if (Stage.Top is WinClickShow popup)
            popup.Buttons.Find(button => button.m_oEnum == SWBPOneClickType.购买)?.Click();
    }

    void Fight(BattleWin battle)
    {
        if (battle.Panel.Panel != BattlePanel.End)
        {
            if (!battle.Fight!.IsOver) Fights?.Invoke(battle.Fight);
            reader.FightOn(battle.Fight, Taste);
            battle.Panel.m_oFast.Click();
            return;
        }
        var isWon = battle.Fight!.getRecData().isLeftWin;
        Learn(Manage.GI().m_oShowCharacterBattleData?.m_oData?.battleEndTo?.ElementAtOrDefault(isWon ? 0 : 1));
        battle.Panel.m_oEnd.Click();
    }

    /// <summary>The first step of the shortest way. Some places carry one on at once.</summary>
    static (int x, int y)? NextStep((int x, int y) from, (int x, int y) to)
    {
        var map = Map;
        Dictionary<(int x, int y), (int x, int y)> firstSteps = new() { [from] = from };
        Queue<(int x, int y)> ends = new([from]);
        while (ends.TryDequeue(out var end))
            foreach (var cell in ExploreManage.getRoundPos(end))
            {
                if (!map.isHaveLine(end, cell)) continue;
                var carriedTo = map.getPosD_ByPos(cell)?.over_to_pos is { Length: > 0 } further
                    ? ExploreManage.getVecFromS(further)
                    : cell;
                var first = end == from ? cell : firstSteps[end];
                if (carriedTo == to || cell == to) return first;
                if (firstSteps.TryAdd(carriedTo, first)) ends.Enqueue(carriedTo);
            }
        return null;
    }
}
