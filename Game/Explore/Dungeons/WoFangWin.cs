/*
 * Shows the bedroom in three pages and keeps the last answer about it in m_oRC, from which the
 * pages take their state. Open chooses the page: the player's state and the journeys are drawn at
 * once from what is held, while chores are asked for first. Answers arrive in callbacks, which
 * renew m_oRC before they redraw. The static methods serve the cards of journeys; they look the
 * room up by GI and pass over it when it isn't open.
 */
using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The bedroom (卧房 WoFang): how the player is, his chores, and the journeys that are open to him.</summary>
public sealed partial class WoFangWin : TopWinBase, IShowsPerson
{
    const string StatePage = "状态", TaskPage = "任务", JourneyPage = "机遇", Me = "主角", AboutYou = "关于你";
    const int MostLines = 30;

    /// <summary>
    /// The counter of seconds in the constructor reads this field anew at each tick, so an answer
    /// may replace it as a whole without a new timer.
    /// </summary>
    WS_TA_WoShiBaseRC m_oRC;

    public WoFangWin(WS_TA_WoShiBaseRC rc)
    {
        m_oRC = rc;
        Own(m_oOutC, m_oTitleL, m_oHp, m_oMp, m_oName, m_oTaskName, m_oXDL, m_oXiuZhen, m_oLianTi, m_oX_ZZ_L, m_oB_ZZ_L,
            m_oFriendC);
        (m_oOutC.cb, m_oFriendC.cb) = (Out, DuiYouLiLian);
        Tabs = [.. new[] { StatePage, TaskPage, JourneyPage }.Select(page => new BtnC { Name = page, Text = page, Window = this, cb = () => Open(page) })];
        Open(StatePage);
        AddText("你来到卧室，在想以后做些什么。");
        Repeat(1, 1, () => m_oRC.nowT++); // his journey goes on while he is here
    }

    public BtnC m_oOutC { get; } = new() { Text = "出门" };
    public Label m_oTitleL { get; } = new() { Text = "卧室" };
    public ValueLabel m_oHp { get; } = new("气血");
    public ValueLabel m_oMp { get; } = new("真气");
    public Label m_oName { get; } = new();
    /// <summary>What he is doing while nobody plays.</summary>
    public Label m_oTaskName { get; } = new();
    public ValueLabel m_oXDL { get; } = new("行动力");
    public ValueLabel m_oXiuZhen { get; } = new("修真经验");
    public ValueLabel m_oLianTi { get; } = new("炼体经验");
    public ValueLabel m_oX_ZZ_L { get; } = new("修真资质");
    public ValueLabel m_oB_ZZ_L { get; } = new("炼体资质");
    /// <summary>The opportunities of a companion.</summary>
    public BtnC m_oFriendC { get; } = new() { Text = "队友" };

    public IReadOnlyList<BtnC> Tabs { get; }

    [ObservableProperty]
    public partial string Page { get; private set; } = StatePage;

    /// <summary>What happened here, newest last.</summary>
    public ObservableCollection<Label> m_oTexList { get; } = [];

    [ObservableProperty]
    public partial IReadOnlyList<WoFangTaskOne> listTaskOne { get; private set; } = [];

    [ObservableProperty]
    public partial IReadOnlyList<WoFangLiLianOne> listLiLianOne { get; private set; } = [];

    public static WoFangWin? GI() => Session.Current.Stage.Find<WoFangWin>();

    WoShiBaseRC Base => m_oRC.baseC;

    public void AddText(string line)
    {
        if (m_oTexList.Count == MostLines) m_oTexList.RemoveAt(0);
        m_oTexList.Add(new() { Window = this, Text = line });
    }

    /// <summary>Tells how something ended. What it has brought stands below and stays to be read.</summary>
    internal void TellEnd(string line)
    {
        AddText(line);
        // The line just added is the last one, and the gains are released to it. EndTask and Fetch
        // are reached with the gains held since before the request.
        UIManage.GI().ReleaseGains(m_oTexList[^1]);
    }

    void Open(string page)
    {
        // Set before the request, because resetTask drops an answer that finds another page open.
        Page = page;
        m_oFriendC.IsShown = page == JourneyPage;
        switch (page)
        {
            case StatePage: FlushPlayer(); break;
            case TaskPage: BedroomMessages.Chores.Ask(resetTask); break;
            default:
                AddText("你在查看有什么机遇发生，在右上角可以查看队友的机遇。");
                FlushLiLian();
                break;
        }
    }

    public override void HearOfMidnight()
    {
        // The cards write their text once, when they are built, and it depends on what was done
        // today; a new day therefore needs new cards.
        if (Page == JourneyPage) FlushLiLian();
    }

    /// <summary>His journey has gone on, and he has had his rest.</summary>
    public override void HearOfPause() => BedroomMessages.Base.Ask(now =>
    {
        m_oRC = now;
        // The rows carry their own counts of seconds, so this page needs a fresh answer too.
        if (Page == TaskPage) BedroomMessages.Chores.Ask(resetTask);
        else Flush();
    });

    /// <summary>He practises here too, and his strength comes back.</summary>
    public void Flush()
    {
        if (Page == StatePage) FlushPlayer();
    }

    void FlushPlayer()
    {
        m_oTitleL.Text = "卧室";
        var player = ManagePerson.GI().m_oPlayerPD;
        var fighter = Calculate.getBRD_ByPData(player, true);
        m_oHp.Set(fighter.hp, fighter.max_hp);
        m_oMp.Set(fighter.mp, fighter.max_mp);
        m_oName.Text = player.getName();
        m_oXDL.Set((long)player.getXingDongLi());
        (m_oXiuZhen.V.Text, m_oLianTi.V.Text) = ($"{(long)player.XiuZhenExp}", $"{(long)player.BodyExp}");
        m_oX_ZZ_L.SetPercent(player.m_uX_ZhiZi);
        m_oB_ZZ_L.SetPercent(player.m_uB_ZhiZi);
        // Room left means the practice still grows. Without room, a next thunder means waiting for
        // it, and no thunder means the end of the road.
        string practice = Discipline.Of(player.m_sLastXiuLian).Name, growing = practice
            + (XiuLianManage.Room(practice, player) > 0 ? "照长" : XiuLianJingJie.GI().NextThunder(player) != null ? "满了，等雷" : "满了，再往上没有路了");
        // The first that is found is told: the idle journey, then the last chore, then the
        // practised art that he carries, and otherwise that he is idle.
        m_oTaskName.Text = FuBenD_Ma.GI().getD4ID(Base.auto_fb_id) is { } journey ? $"闲时在【{journey.name}】历练，{growing}"
            : GuaJiTask.GI().getDByID(Base.lastTask) is { } chore ? $"{chore.name}回来，歇着，{growing}"
            : player.GetEquipWuGong4Bag(player.m_sLastXiuLian) is { } art ? $"看着云，心里转着【{art.lsName}】，{growing}" : "闲着，看云";
    }

    /// <summary>He can be found in the hall.</summary>
    void Out()
    {
        Remove();
        ChatWindow.GI().Report("你离开了卧室，在大厅【管家】可回到卧室。");
    }

    public override void Back() => Out();

    // Journeys.

    void FlushLiLian()
    {
        // The player's own list stands under 主角, and an empty name means him too. For him the
        // title is 你的机遇, for a companion the name followed by 机遇.
        string who = Base.jiyu_pd_n.Length == 0 ? Me : Base.jiyu_pd_n;
        m_oTitleL.Text = who == Me ? "你的机遇" : who + "机遇";
        listLiLianOne = [.. (FuBenD_Ma.GI().getP_ListD(who) ?? []).Select(dungeon => new WoFangLiLianOne(this, AsItStands(dungeon)))];
    }

    /// <summary>A journey with what the player has done there.</summary>
    FuBenOne_D AsItStands(FuBenOne_D journey)
    {
        // The table's entry is shared by all who look it up, so the player's state is written on a
        // copy.
        var dungeon = journey.Clone();
        var state = m_oRC.fb_ws_d.GetValueOrDefault(dungeon.id) ?? new();
        (dungeon.fb_target, dungeon.isEnd, dungeon.isTaken) = (state.target, state.isEnd, state.isTaken);
        // Journeys of one owner count as begun together, just as Reset takes them together: one
        // that has begun marks them all.
        dungeon.isBegun = FuBenD_Ma.GI().getD().Values.Any(other => other.pd_fb_n == dungeon.pd_fb_n && m_oRC.fb_ws_d.GetValueOrDefault(other.id)?.isBegun == true);
        // Without an entry, the earlier journey counts as not done, so this one waits for it. A
        // pre_id that the table doesn't know holds nothing up.
        if (FuBenD_Ma.GI().getD4ID($"{dungeon.pre_id}") is { } before && m_oRC.fb_ws_d.GetValueOrDefault(before.id)?.isEnd != true) dungeon.waitsFor = before.name;
        if (dungeon.isFT_RateFB()) dungeon.ft_rate = Math.Max(1, state.ft_rate);
        return dungeon;
    }

    void FlushFB_WS_D(Dictionary<string, FB_WS_D> journeys)
    {
        // Replaces the whole dictionary of states, so a caller must pass the entries of all
        // journeys and not just the changed one.
        m_oRC.fb_ws_d = journeys;
        if (Page == JourneyPage) FlushLiLian();
    }

    /// <summary>What waited at the end of a journey was fetched.</summary>
    internal void HasTaken(string dungeon)
    {
        m_oRC.fb_ws_d.GetValueOrDefault(dungeon)?.isTaken = true;
        FlushFB_WS_D(m_oRC.fb_ws_d);
    }

    void DuiYouLiLian()
    {
        // The player's row comes first under 关于你, a name for the eye; lookups and requests need 主角
        // instead. The faces and the fading below rely on this place when they skip one entry.
        List<string> names = [AboutYou, .. ManageExplains.GI().getTypeList("队友").Select(companion => companion.name)];
        UIManage.GI().ShowSimpleWin(new()
        {
            title = "队友机遇",
            colName = ["名称", "已完成"],
            ClickText = "切换",
            rightTopText = "说明",
            rightTopTextCB = at => Explain("队友说明", at),
            sel_listD = names.ConvertAll(name => new List<string> { name, DoneOf(name == AboutYou ? Me : name) }),
            list_sp_name = [ManagePerson.GI().m_oPlayerPD.Face, .. names.Skip(1)],
            ColCB = TellAbout,
            ClickCB = chosen => Follow(chosen == AboutYou ? Me : chosen),
        }, this);
        var party = ManagePerson.GI().m_oPlayerPD.getAryDW().Select(one => one.n).ToHashSet();
        // The window just shown must be the top one, with its rows already built. The first row is
        // left out, as he is no companion of his own.
        foreach (var row in SimpleSelWin.getTop()!.listGo.Skip(1)) row.IsFaded = !party.Contains(row.getN());
    }

    static void TellAbout(string name, Label at)
    {
        if (ManageExplains.GI().getExplainByName(name) is { } companion)
            UIManage.GI().ShowExplain(at, name, companion.explain + "\n\n需注意只有人物在自己队伍中才可切换。", companion.type, "");
    }

    string DoneOf(string who)
    {
        var all = FuBenD_Ma.GI().getP_ListD(who) ?? [];
        // Journeys without an entry count as open: two ended among five give 2/5, and a name
        // without a list gives 0/0.
        return $"{all.Count(dungeon => m_oRC.fb_ws_d.GetValueOrDefault(dungeon.id)?.isEnd == true)}/{all.Count}";
    }

    void Follow(string who) => BedroomMessages.Follow.Ask(new() { n = who }, told =>
    {
        // Written before the redraw, because FlushLiLian takes from it whose journeys to list.
        Base.jiyu_pd_n = who;
        SimpleSelWin.GI()?.Remove();
        FlushFB_WS_D(told.fb_ws_d);
    });

    // What the cards of journeys ask.

    /// <summary>His idle hours are spent there already.</summary>
    internal static bool IsThere(FuBenOne_D dungeon) => GI()?.Base.auto_fb_id == dungeon.id;

    internal static void Travel(FuBenOne_D dungeon)
    {
        // Closes the cards, and then renews the room if it is still open. The answer is stored
        // before the page is opened, because FlushPlayer names the journey from Base.
        void Go() => BedroomMessages.Journey.Ask(new() { id = dungeon.id }, told =>
        {
            UIManage.GI().ShowCenterText("设定成功，在任务中可以看详情");
            CharacterManage.GI().RemoveAllCharacterWin();
            if (GI() is not { } room) return;
            (room.m_oRC.baseC, room.m_oRC.nowT) = (told.ws_d, told.nowT);
            room.Open(StatePage);
            room.AddText($"往后你闲着的时候，就在【{dungeon.name}】历练。带回了什么，到“任务”那一页去取。");
        });
        // A change costs the progress of the old journey, so he is asked only when an old one is
        // found in the table; otherwise the request goes out at once.
        if (IsThere(dungeon)) UIManage.GI().Refuse("你已经在此历练，可在任务中查看");
        else if (FuBenD_Ma.GI().getD4ID(GI()?.Base.auto_fb_id ?? "") is not { } before) Go();
        else UIManage.GI().AskBeforeLoss($"你已经在【{before.name}】中历练，重新选择后进度将会清零，你确定要换到这里历练吗？", Go);
    }

    internal static void Hope(FuBenOne_D dungeon) => UIManage.GI().ShowSimpleWin(new()
    {
        title = "选择奖励",
        colName = ["名称", "已有"],
        ClickText = "选择",
        sel_listD = [.. (dungeon.rewardS ?? []).Where(reward => reward != "灵石").Select(reward => new List<string> { reward, $"{Owned(reward)}个" })],
        ColCB = Explain,
        ClickCB = chosen => BedroomMessages.Hope.Ask(new() { id = dungeon.id, gid_name = chosen }, told =>
        {
            SimpleSelWin.GI()?.Remove();
            GI()?.FlushFB_WS_D(told.fb_ws_d);
            UIManage.GI().ShowCenterText("设定成功");
        }),
    }, GI());

    /// <summary>What a talent gives for each level; other goods speak for themselves.</summary>
    static void Explain(string reward, Label at)
    {
        if (ManageExplains.GI().getExplainByName(reward) is not { } goods) return;
        // The talent's name is the reward's without its type: type X and reward XY look up Y. The
        // type must not be empty, as Replace throws on an empty search text.
        if (TianFuData.GI().getDByName(reward.Replace(goods.type, "", StringComparison.Ordinal)) is not { } talent)
            UIManage.GI().ShowExplain(at, goods.name, goods.explain, goods.type, goods.getAddKV(1));
        else UIManage.GI().ShowExplain(at, reward, $"{talent.explain}\n\n每个等级:\n{string.Join('\n', talent.AddK.Zip(talent.AddV).Select(gain => $"+{gain.Second}{gain.First}"))}"
            + (goods.WhyNoTalent(ManagePerson.GI().m_oPlayerPD, 0) is { } missing ? $"\n\n{missing.Why}" : ""), "", "");
    }

    /// <summary>What is begun anew, what is lost with it, and what it doesn't bring back.</summary>
    static string AskToReset(FuBenOne_D dungeon)
    {
        // Reset sends the owner's name and not one id, so the question names each journey of that
        // owner.
        var own = FuBenD_Ma.GI().getD().Values.Where(other => other.pd_fb_n == dungeon.pd_fb_n).ToList();
        string told = $"把{string.Concat(own.Select(one => $"【{one.name}】"))}从头来过？\n在里头攒下的修为清零，走通过的要重新走，领过的奖励不会再有。你自己身上的修为不动。";
        return own.Exists(one => DoneToday.GI().IsOver(DoneToday.Journey + one.id)) ? told + "\n今天走过的，今天还是进不去，明天才开门。" : told;
    }

    internal static void Reset(FuBenOne_D dungeon)
    {
        // isBegun is filled by AsItStands, so the journey must come from there and not straight
        // from the table.
        if (!dungeon.isBegun) UIManage.GI().Refuse("还没开头，没有什么好重来的。");
        else UIManage.GI().AskBeforeLoss(AskToReset(dungeon), () => BedroomMessages.Reset.Ask(new() { n = dungeon.pd_fb_n }, told =>
        {
            GI()?.FlushFB_WS_D(told.fb_ws_d);
            UIManage.GI().ShowCenterText("重置成功");
            CharacterManage.GI().RemoveAllCharacterWin(); // it tells of what was
        }));
    }

    /// <summary>How many of a gift the player has; pills of every grade count.</summary>
    internal static int Owned(string gift)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        return (int)(ManageExplains.GI().getExplainByName(gift)?.type == "丹药" ? player.CountOf(gift) : player.getGoodsNum(gift));
    }

    /// <summary>
    /// Raises the state of a journey with gifts; the type picks which of its two gifts, and which
    /// full amount, counts. The two refusals leave at least 1 missing and 1 owned, so the limit is
    /// never below 1: with 4 missing and 2 owned it is 2.
    /// </summary>
    internal static void Strengthen(FuBenOne_D dungeon, string type)
    {
        var (gift, full) = type == WS_F_PDFB_UP_FT_C.Jade
            ? (dungeon.ft_ly_r_name, dungeon.ft_ly_r_num)
            : (dungeon.ft_r_name, dungeon.ft_r_num);
        int missing = FuBenOne_D.Missing(dungeon.ft_rate, full);
        if (missing < 1)
        {
            UIManage.GI().Refuse("状态是满的，再给就撑着了。");
            return;
        }
        int owned = Owned(gift);
        if (owned < 1)
        {
            UIManage.GI().Refuse($"你身上没有{gift}。{TownWords.GI().WhereToFind(gift)}");
            return;
        }
        string later = DoneToday.GI().IsOver(DoneToday.Journey + dungeon.id) ? "今天这趟已经走过了，现在给，明天才用得上。" : "";
        UIManage.GI().AskForNumber($"要补满状态，还差{missing}个{gift}，你身上有{owned}个。给几个？\n补上的不会散，往后每趟都算数。{later}", Math.Min(missing, owned),
            count => BedroomMessages.Strengthen.Ask(new() { fb_id = dungeon.id, type = type, num = count }, told =>
            {
                UIManage.GI().ShowCenterText("给予成功");
                GI()?.FlushFB_WS_D(told.fb_ws_d);
                CharacterManage.GI().RemoveAllCharacterWin();
            }));
    }

    /// <summary>What it brought stands on the card on which he asked for it: he may ask again at once.</summary>
    internal static void TellSwept(CharacterWin card, FuBenOne_D dungeon)
    {
        // The gains are released to the card and not to the log, so TellEnd isn't used here; the
        // log gets the line alone.
        card.m_oLabel.Text = $"你在【{dungeon.name}】历练多日，好像获得了些什么。";
        UIManage.GI().ReleaseGains(card.m_oLabel);
        GI()?.AddText(card.m_oLabel.Text);
        card.SetMoneyL($"行动力:{(int)ManagePerson.GI().m_oPlayerPD.getXingDongLi()}");
    }
}

/// <summary>A journey, and whether it is done.</summary>
public sealed class WoFangLiLianOne : Widget
{
    internal WoFangLiLianOne(Window page, FuBenOne_D dungeon)
    {
        (Window, IsEnd) = (page, dungeon.isEnd);
        m_oC.Parent = this;
        m_oName.Text = dungeon.name;
        // The first case that fits decides, and the text stays until FlushLiLian builds new rows.
        // A journey walked today thus speaks of tomorrow even if it also waits for another.
        m_oExp.Text = dungeon.isEnd ? "已通关"
            : !dungeon.isPD_FB() ? $"推荐修为 {dungeon.jingjie}，{Odds(dungeon, ManagePerson.GI().m_oPlayerPD)}"
            : DoneToday.GI().IsOver(DoneToday.Journey + dungeon.id) ? "尚未通关，今天走过了，明天再来"
            : dungeon.waitsFor.Length > 0 ? $"先走完“{dungeon.waitsFor}”"
            : $"尚未通关，发挥战力{FuBenOne_D.Vigour(dungeon.ft_rate)}%"; // he is as he was then, however far he has come since
        m_oC.cb = () => LiLianOne.Explain(dungeon, dungeon.isPD_FB() ? CW_TypeEnum.人物副本 : CW_TypeEnum.挂机);
    }

    /// <summary>
    /// Once the first two cases have failed, an empty LacksOf means that cultivation suffices and
    /// only fighting strength is wanting.
    /// </summary>
    static string Odds(FuBenOne_D dungeon, M_PData player) => dungeon.IsWithinReach(player) ? "你够走到底"
        : JourneyAhead.IsEven(dungeon, player) ? "胜负难说"
        : dungeon.LacksOf(player).Count == 0 ? "拳脚还没到" : "修真、炼体都要到";

    /// <summary>He has come to its end: it steps back behind the others, and its card opens as before.</summary>
    public bool IsEnd { get; }
    public Label m_oName { get; } = new();
    public Label m_oExp { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "详情" };
}

public sealed partial class UIManage
{
    /// <summary>The bedroom; there is only one.</summary>
    public void ShowWoFangGo() => BedroomMessages.Base.Ask(rc =>
    {
        // Tested when the answer comes and not before the request: two quick calls bring two
        // answers, and the second finds the room there.
        if (WoFangWin.GI() == null) FromScreen(new WoFangWin(rc));
    });
}
