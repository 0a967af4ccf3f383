using System.Globalization;

namespace Varnok;

/// <summary>Journeys (历练 LiLian): the way into a dungeon and out of it.</summary>
public sealed partial class LiLianMa : TopWinBase
{
    public const string Sect = "1000";

    static string Stood => StoodIn(Home);

    /// <summary>Two worlds may give him the same number, and in each he has a place of his own.</summary>
    static string StoodIn(int home) => $"{ChatCache.Elsewhere}{Manage.GI().m_sID}_Stood_{home}";

    /// <summary>Where he stood at home last: he finds himself there again after a journey, and on another day.</summary>
    public static PlayerMoveC AtHome => new() { toPart = Home, x = ManageSetting.GI().GetInt(Stood + "_x"), y = ManageSetting.GI().GetInt(Stood + "_y") };

    internal static void Remember((int x, int y) place)
    {
        if (Manage.GI().m_uChapterPart == Home && (AtHome.x, AtHome.y) != place) Keep(Stood, place);
        if (Manage.IsInDungeon) ManageSetting.GI().SetString(Halt, $"{Manage.GI().m_uChapterPart} {PlaceKey.Of(place)}");
    }

    static string Halt => $"{ChatCache.Elsewhere}{Manage.GI().m_sID}_Halt";

    /// <summary>Where he stood on a journey last; null if he has been on another one since.</summary>
    static (int x, int y)? HaltOn(int part) =>
        ManageSetting.GI().GetString(Halt).Split(' ') is [var on, var place] && on == $"{part}" ? PlaceKey.Find(place) : null;

    /// <summary>Somebody new moves in there: he begins where everybody does.</summary>
    internal static void MoveIn(int home) => Keep(StoodIn(home), (0, 0));

    static void Keep(string key, (int x, int y) place)
    {
        ManageSetting.GI().SetInt(key + "_x", place.x);
        ManageSetting.GI().SetInt(key + "_y", place.y);
    }

    /// <summary>The list that is opened again after leaving; null for none.</summary>
    static Action? WayBack { get => Session.Current.WayBack; set => Session.Current.WayBack = value; }

    /// <summary>A tribulation was lost here; there is no second one.</summary>
    public static bool isLeiJi_Lose { get => Session.Current.HasLostTribulation; set => Session.Current.HasLostTribulation = value; }

    /// <summary>The journey has come to its end, and the player is still there.</summary>
    public static bool IsOver { get => Session.Current.HasArrived; private set => Session.Current.HasArrived = value; }

    /// <summary>What waits at the end of this journey comes once, and he had it when he set out.</summary>
    public static bool HadPrizeBefore { get => Session.Current.HadPrizeBefore; private set => Session.Current.HadPrizeBefore = value; }

    public static void EnterFuBen(FuBenOne_D dungeon, Action? wayBack = null) => EnterFuBen4ID(dungeon.id, wayBack, dungeon.isTaken);

    /// <param name="id">The dungeon.</param>
    /// <param name="wayBack">Opens the list from which it was entered.</param>
    /// <param name="isTaken">He has fetched what waits at its end.</param>
    public static void EnterFuBen4ID(string id, Action? wayBack = null, bool isTaken = false)
    {
        if (LacksKey(id)) return;
        DungeonMessages.Enter.Ask(new() { fb_id = id }, entry =>
        {
            (WayBack, HadPrizeBefore) = (wayBack, isTaken);
            Go(entry);
        });
    }

    /// <summary>One door opens only for whoever has a stone for it, and the others read where to find one.</summary>
    public static bool LacksKey(string id)
    {
        if (!Lacks(id)) return false;
        UIManage.GI().Refuse("虚空石不足。商人，天降礼包和签到中可以获得。");
        return true;
    }

    internal static bool Lacks(string id) => id == FuBenD_Ma.IllusionRealm && ManagePerson.GI().m_oPlayerPD.getGoodNum(FuBenD_Ma.Key) < 1;

    /// <summary>The first ones of a day are free, and each of the others takes an action point.</summary>
    internal static bool CanPayForSweep => IsSweepFree || ManagePerson.GI().m_oPlayerPD.m_uXingDongLi >= 1;

    static bool IsSweepFree => DoneToday.GI().Of(DoneToday.Swept) < DoneToday.FreeSweeps;

    /// <summary>Its rewards without the way. The first ones of a day are free; whoever goes on says how many he pays for.</summary>
    internal static void Sweep(FuBenOne_D dungeon, Action then)
    {
        void Go(int times)
        {
            UIManage.GI().HoldGains();
            DungeonMessages.Sweep.Ask(new() { id = dungeon.CPart, num = times }, _ =>
            {
                then();
                UIManage.GI().ReleaseGains(); // if nobody has told them yet
            });
        }

        if (IsSweepFree || !CanPayForSweep) Go(1);
        else UIManage.GI().AskForNumber("今天白扫的回数用完了。再扫，一回花1点行动力。还扫几回？", (int)ManagePerson.GI().m_oPlayerPD.m_uXingDongLi, Go, unit: "回");
    }

    static void Go(WS_FreeFB_EnterRC entry)
    {
        if (entry.fb_sd != null) RolePlay.Begin(G_Fun.getObFromJosn<SaveData>($"{entry.fb_sd}")!);
        isLeiJi_Lose = IsOver = false;
        foreach (var map in entry.gen_dic_map.Values) map.Use();
        FuBenD_Ma.GI().setOneTagDic(entry.oneTagDic);
        CStateManage.GI().Remove();
        ManageSave.GI().ClearRemovePD(); // whoever was beaten yesterday has come back
        Stand(int.Parse(entry.fb_id, CultureInfo.InvariantCulture), FuBenD_Ma.GI().getD4ID(entry.fb_id),
            () => ManageSave.GI().getSaveData().ResetFuBenCondi(ManageCharacterAction.GI().LeftOver(entry.dicRun.Keys)));
        Manage.RunPosTo(entry.dicRun.Keys);
    }

    static void Stand(int part, FuBenOne_D? dungeon, Action? first = null) =>
        Stand(dungeon is { pos: [int x, int y] } && part < MapPart.FirstTribulation
            ? new() { toPart = dungeon.CPart, x = x, y = y }
            : new() { toPart = part, x = 0, y = 0 }, first);

    static void Stand(PlayerMoveC place, Action? first = null)
    {
        foreach (var window in Session.Current.Stage.Windows.OfType<TopWinBase>().Reverse().ToArray()) window.Remove();
        Session.Current.Happened.Clear();
        Manage.GI().SetNowC_Part(place, first);
    }

    const string Ended = "副本结束";

    /// <summary>Comes back to a dungeon in which the player was when he left the game.</summary>
    public static void AutoEnterFB(WS_SaveFB_C there)
    {
        foreach (var map in there.gen_dic_map.Values) map.Use();
        FuBenD_Ma.GI().setOneTagDic(there.OneTagDic);
        HadPrizeBefore = there.isTaken;
        var (part, dungeon) = (int.Parse(there.nowFB, CultureInfo.InvariantCulture), FuBenD_Ma.GI().getD4ID(there.nowFB));
        if (HaltOn(dungeon?.CPart ?? part) is { } halt && ExploreManage.GI() is { } journey) journey.GoBackTo(halt, Arrive);
        else Arrive();

        void Arrive()
        {
            if (there.HasCell) Stand(new() { toPart = dungeon?.CPart ?? part, x = there.x, y = there.y });
            else Stand(part, dungeon);
            (IsOver, isLeiJi_Lose) = (HasHappened(Ended), HasHappened(DungeonKeywords.ThunderIsGone));
            // He had stepped up with them.
            if (!isLeiJi_Lose && part == MapPart.FirstTribulation + ManagePerson.GI().m_oPlayerPD.m_uJJ_Idx && XiuLianManage.PillsToWear.Length > 0) XiuLianManage.UseDuJieDan();
            Manage.RunPosTo(there.dicFB_Run.Keys);
        }

        bool HasHappened(string what) => there.dicFB_Run.Keys.Any(node => ManageCharacterAction.GI().getActionByID(node, isAllowNull: true)?.rewardName?.Contains(what) == true);
    }

    /// <summary>He was somebody else there, and still is.</summary>
    public static void GoOn(SaveData? other, WS_SaveFB_C? there)
    {
        if (other == null || there == null) return;
        RolePlay.Begin(other);
        AutoEnterFB(there);
        XiuLianManage.GI().CheckXDL(true); // he may have been tired when he closed his game, and only sleep helps there
    }

    /// <summary>Leaves. Whatever the server says to it, the player is out.</summary>
    public static void Left()
    {
        void Out(WS_NormalRC _)
        {
            if (Manage.IsInDungeon) Leave(); // an answer that leads out may be told twice
        }
        DungeonMessages.Leave.Ask(new(), Out, Out);
    }

    /// <summary>Where whoever is played lives.</summary>
    static int Home => ManageSave.getSDE() == SaveDataE.YueKa_Son ? MapPart.OtherRealm : MapPart.Home;

    static void Leave()
    {
        var saves = ManageSave.GI();
        if (FuBenD_Ma.GI().getD4ID(Manage.GI().m_uChapterPart.ToString(CultureInfo.InvariantCulture)) is { isRandMap: true })
            saves.getSaveData().ResetFuBenCondi(ManageCharacterAction.GI().Marks);
        RolePlay.End();
        CStateManage.GI().Remove();
        XiuLianManage.GI().fullHP_Mp(false);
        (isLeiJi_Lose, IsOver, XiuLianManage.GI().isUseDuJieDan) = (false, false, false);
        Manage.GI().SetNowC_Part(AtHome);
        var wayBack = WayBack;
        WayBack = null;
        wayBack?.Invoke();
    }

    /// <summary>He has come to the end of a journey, whichever it has, and remembers it when he is himself again: whoever greets newcomers asks for it.</summary>
    internal static void HasTravelled() => ManageSave.GI().Himself.AddFuBenCondi(NextThing.HasTravelled);

    /// <summary>A run has come to its end.</summary>
    public static void FuBenEnd()
    {
        IsOver = true;
        HasTravelled();
        const string over = "历练已经结束，可以点击右上角离开按钮返回。";
        var log = ChatWindow.GI();
        log.Note(log.getEnterPlaceS(over)); // the card's last word is the tale's own
        if (ManageSetting.GI().IsFirst("HasReadWayOut")) Loom.QueueOnMainThread(() => UIManage.GI().TellGain(over)); // how its fight ended comes first
    }
}
