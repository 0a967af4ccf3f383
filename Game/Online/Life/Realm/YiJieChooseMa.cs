/*
 * Gathers everything a departure to another realm needs, then sends it in one request. The page
 * shows one part at a time, chosen by Page, while the camp, the luggage in ChooseDic, the children
 * in ChooseSonList and the talent in Role are kept until the end. FlushD and FlushSonD redraw
 * luggage and children after each change. GoIn checks the choices, AskToDepart explains the
 * consequences, and Depart sends the request and moves the player once the reply has come.
 */
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>Before a departure: which camp, which talent, what luggage, and which children leave for good.</summary>
public sealed partial class YiJieChooseMa : BaggageWin
{
    const string Main = "前往异界", Goods = "携带物品", Sons = "选择子嗣", Talents = "选择天赋", Heirs = "继承资质";
    /// <summary>
    /// Tap holds to this limit when a child is added.
    /// </summary>
    public const int MostSons = 3;
    const int Righteous = 1, Evil = -1;

    readonly WS_GetRoomListRC_One world;

    /// <summary>
    /// The world is stored first, and Role is created before Own, because Own takes it as an
    /// argument. The two refreshes come last and fill the luggage and the lists of children from
    /// what the player has now.
    /// </summary>
    public YiJieChooseMa(WS_GetRoomListRC_One world)
    {
        this.world = world;
        Role = new(this);
        Own(Role, m_oChooseGoods, m_oChooseSon, m_oChooseTalent, m_oGoIn, m_oZY_C, m_oXE_C, m_oZhenYin_L, m_oPersonL, m_oRightDownL);
        (m_oChooseGoods.cb, m_oChooseSon.cb, m_oChooseTalent.cb, m_oGoIn.cb) = (Pack, () => ShowP(Sons), () => ShowP(Talents), GoIn);
        (m_oZY_C.cb, m_oXE_C.cb) = (() => Choose(Righteous), () => Choose(Evil));
        m_oRightDownL.Text = CapOf(world) + "期";
        // Whoever isn't marked 1 counts as evil, so the two numbers together give all entries in
        // dicZY_PD.
        m_oZhenYin_L.Text = $"请选择阵营：目前正义{world.dicZY_PD.Values.Count(camp => camp == Righteous)}人，邪恶{world.dicZY_PD.Values.Count(camp => camp != Righteous)}人";
        ShowP(Main);
        SelFirst();
        FlushD();
        FlushSonD();
    }

    /// <summary>The realm that the chosen world bears.</summary>
    internal int Cap => world.jj_idx;

    /// <summary>
    /// Takes the first two characters of the realm's name, to which the callers add 期. The name
    /// must have at least two, or the range throws.
    /// </summary>
    static string CapOf(WS_GetRoomListRC_One world) => XiuLianJingJie.GI().getJJ4Idx(world.jj_idx).name[..2];

    public BtnC m_oChooseGoods { get; } = new() { Text = Goods };
    public BtnC m_oChooseSon { get; } = new() { Text = Sons };
    public BtnC m_oChooseTalent { get; } = new() { Text = Talents };
    public BtnC m_oGoIn { get; } = new() { Text = "动身" };
    public BtnC m_oZY_C { get; } = new() { Name = "正义", Text = "正义" };
    public BtnC m_oXE_C { get; } = new() { Name = "邪恶", Text = "邪恶" };
    /// <summary>How strong the camps are.</summary>
    public Label m_oZhenYin_L { get; } = new();
    /// <summary>How many children go.</summary>
    public Label m_oPersonL { get; } = new();
    /// <summary>How far one can grow there.</summary>
    public Label m_oRightDownL { get; } = new();

    /// <summary>Who will arrive there.</summary>
    public CreateRoleMa Role { get; }

    /// <summary>The part of the page that is seen: 前往异界, 携带物品, 选择子嗣, 选择天赋 or 继承资质.</summary>
    [ObservableProperty]
    public partial string Page { get; private set; } = Main;

    /// <summary>1 righteous, -1 evil, 0 not chosen.</summary>
    int zy;

    /// <summary>The camps, and the name of the chosen one.</summary>
    public IReadOnlyList<BtnC> Camps => [m_oZY_C, m_oXE_C];

    [ObservableProperty]
    public partial string Camp { get; private set; } = "";

    /// <summary>The luggage: bag key to count.</summary>
    public OrderedDictionary<string, int> ChooseDic { get; } = [];
    /// <summary>
    /// Names in the order in which they were picked. The first is the leader: he is shown in Role,
    /// his age is checked, and he is the one the player becomes. If the list is empty, a distant
    /// relative goes.
    /// </summary>
    public List<string> ChooseSonList { get; } = [];

    [ObservableProperty]
    public partial IReadOnlyList<YiJieSonOne> ListSonP { get; private set; } = [];

    /// <summary>
    /// NobodyElse is worked out from this list, so its change has to be announced along with it.
    /// </summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(NobodyElse))]
    public partial IReadOnlyList<YiJieSonOne> ChooseListSonP { get; private set; } = [];

    /// <summary>What stands where nobody is left to be chosen.</summary>
    public string NobodyElse => ChooseListSonP.Count > 0 ? "家里没有别的孩子了。" : "家里没有够年纪的孩子。\n会有一位远房亲戚替你去。";

    /// <summary>
    /// Only the main part has a main button, so the others can't trigger a departure by it.
    /// </summary>
    public override BtnC? MainButton => Page == Main ? m_oGoIn : null;

    protected override string Nothing => "还没挑东西。";

    /// <summary>
    /// What stays behind: of 12 pieces with 5 packed, 7 are listed here. A remainder below 1 drops
    /// out.
    /// </summary>
    protected override IEnumerable<GoodsInfoData> Carried => Bag.Select(goods => Part(goods, goods.num - ChooseDic.GetValueOrDefault(goods.Name!))).Where(goods => goods.num >= 1);

    /// <summary>
    /// The filter comes first, so the lookup by key in the second step finds its entry.
    /// </summary>
    protected override IEnumerable<GoodsInfoData> Elsewhere => Bag.Where(goods => ChooseDic.ContainsKey(goods.Name!)).Select(goods => Part(goods, ChooseDic[goods.Name!]));

    /// <summary>
    /// The number is changed on a clone, because the bag's own entry must keep its full count.
    /// </summary>
    static GoodsInfoData Part(GoodsInfoData goods, double number)
    {
        var part = goods.Clone();
        part.num = number;
        return part;
    }

    void ShowP(string page) => (Page, m_oTitleL.Text) = (page, page);

    /// <summary>
    /// One step back at a time: from the heirs to the talents, from any other part to the main one,
    /// and from there out of the window.
    /// </summary>
    public override void Back()
    {
        if (Page == Main) Remove();
        else ShowP(Page == Heirs ? Talents : Main);
    }

    internal void ShowHeirs() => ShowP(Heirs);

    /// <summary>
    /// zy is what the request carries and Camp is the name for display; both are set together so
    /// that they can't disagree.
    /// </summary>
    void Choose(int camp) => (zy, Camp) = (camp, camp == Righteous ? m_oZY_C.Name : m_oXE_C.Name);

    // Luggage.

    void Pack()
    {
        // This asks only whether the world allows luggage at all. What is packed is checked in
        // AddSel.
        if (Luggage.IsAllowed(world.jj_idx)) ShowP(Goods);
        else UIManage.GI().Refuse(Luggage.Nothing);
    }

    /// <summary>A pill that was packed may have been eaten meanwhile.</summary>
    public override void Flush()
    {
        // Loops over a copy, since the body changes ChooseDic. With 10 packed and 4 left in the
        // bag the entry falls to 4; with none left it is removed.
        foreach (var (key, count) in ChooseDic.ToList())
            if ((int)Player.getGoodNum(key) is var left && left < 1) ChooseDic.Remove(key);
            else ChooseDic[key] = Math.Min(count, left);
        FlushD();
    }

    void FlushD()
    {
        flush();
        // Counts pieces, not kinds: 3 of one and 2 of another read as 5.
        m_oRightTopL.Text = $"携带：{ChooseDic.Values.Sum()}个";
    }

    protected override void TapCarried(GoodsInfoData goods, Label at) => GoodsInfoData.ClickShow(at, goods, Player, [SWBPOneClickType.携带], (_, popup) =>
    {
        popup.Close();
        // What is being worn can't be packed; it has to be taken off first.
        if (Player.getPDEDByName(goods.Name!) != null) UIManage.GI().Refuse("该装备在使用中。先在背包里卸下，再来挑。");
        else AskHowMany(goods);
    });

    /// <summary>
    /// The upper bound is the smaller of Luggage.MostOfAKind and what is left, so with 7 left one
    /// can enter at most 7. It doesn't count pieces of this kind that are packed already; AddSel
    /// adds those before it checks.
    /// </summary>
    void AskHowMany(GoodsInfoData goods) =>
        UIManage.GI().AskForNumber(
            $"你有{(int)goods.num}个{ManageExplains.Called(goods.Name!)}，可以携带5组物品，每组可以携带99个，并且食物总量不能超过20个。",
            (int)Math.Min(Luggage.MostOfAKind, goods.num), count => AddSel(goods.Name!, count));

    protected override void TapElsewhere(GoodsInfoData goods, Label at) => GoodsInfoData.ClickShow(at, goods, Player, [SWBPOneClickType.放回], (_, popup) =>
    {
        popup.Close();
        // The whole stack goes back, not a part of it.
        ChooseDic.Remove(goods.Name!);
        FlushD();
    });

    /// <summary>Packs so many more, unless that would be too much.</summary>
    public void AddSel(string key, int number)
    {
        // The check runs on a trial copy: with 30 packed and 20 more wanted it sees 50. If it
        // refuses, ChooseDic is still as it was.
        OrderedDictionary<string, int> more = new(ChooseDic) { [key] = ChooseDic.GetValueOrDefault(key) + number };
        if (Luggage.Check(more, Player, world.jj_idx) is { } refusal)
        {
            // A refusal may hold several lines, and each is shown as a message of its own.
            foreach (string line in refusal.Why.Split('\n')) UIManage.GI().Refuse(line);
            return;
        }
        ChooseDic[key] = more[key];
        FlushD();
    }

    // Children.

    void FlushSonD()
    {
        // Children are told apart by name alone; whoever is in ChooseSonList is taken out of the
        // list of those who stay.
        var children = ManageSave.GI().getPDByE(PD_SD_E.PD_Son, HavePreE: true).Select(child => child.n).ToList();
        ListSonP = [.. children.Except(ChooseSonList).Select(name => new YiJieSonOne(this, name, isChoose: true))];
        ChooseListSonP = [.. ChooseSonList.Select(name => new YiJieSonOne(this, name, isChoose: false))];
        m_oPersonL.Text = $"{ChooseSonList.Count}人";
        // Role shows the leader, or a relative if his data can't be found. With nobody chosen a
        // relative is loaded only while m_oSelSonName is empty, so that a name already set there
        // isn't overwritten.
        if (ChooseSonList is [var first, ..]) Role.ChangeLoadP(ManagePerson.GI().getPDByName(first, isCheckSon: true) ?? Settler.Relative(), "");
        else if (Role.m_oSelSonName.Length == 0) Role.ChangeLoadP(Settler.Relative(), "");
    }

    internal void Tap(YiJieSonOne child)
    {
        // A child already chosen is taken back without regard to the limit. If he was the first,
        // the next one becomes the leader.
        if (!child.isChoose) ChooseSonList.Remove(child.son_name);
        else if (ChooseSonList.Count >= MostSons) UIManage.GI().Refuse("最多只可选择3人");
        else ChooseSonList.Add(child.son_name);
        // Both lists are built anew, because isChoose is fixed for each entry when it is created.
        FlushSonD();
    }

    /// <summary>Where it goes, and how long that place has been there.</summary>
    string Destination =>
        $"那处修真界{G_Fun.getDT_ByInt(world.startTime).ToString("yyyy年M月d日", System.Globalization.CultureInfo.InvariantCulture)}开辟，"
        + $"出{string.Join('、', world.wh_list)}灵石。你的修为带不过去，在那边修满{CapOf(world)}期就能飞升回来。";

    void GoIn()
    {
        // The first unmet condition is the only one told: camp, then talent, then the leader's
        // age. Companions behind the leader aren't checked for age, and without children the last
        // check doesn't apply.
        if (zy == 0) UIManage.GI().Refuse("请选择一个阵营。");
        else if (Role.m_oE == CR_ChooseTianFuE.Default) UIManage.GI().Refuse("请先选择一个天赋。");
        else if (ChooseSonList is [var leader, ..] && ManageSave.GI().getPD_SD(leader)?.toPD(ManagePerson.GI().m_oPlayerPD).m_uAge < JiaZuMa.AgeOfHeirs)
            UIManage.GI().Refuse(LeaderTooYoung);
        else AskToDepart();
    }

    /// <summary>
    /// The text names the age in words while GoIn compares with JiaZuMa.AgeOfHeirs, so both must be
    /// changed together.
    /// </summary>
    public const string LeaderTooYoung = "领头的那个子嗣要满十岁。";

    /// <summary>What is given away with this journey.</summary>
    string Companions => (ChooseDic.Count, ChooseSonList.Count) switch
    {
        (0, 0) => "",
        (_, 0) => "带去的东西，要等你从那边飞升才带得回来。",
        (0, _) => "带去的子嗣，要等你从那边飞升才上得来。",
        _ => "带去的东西和子嗣，要等你从那边飞升才回得来。",
    };

    void AskToDepart()
    {
        // Chooses the wording by who leads: a child will take the player's place on his return,
        // while a relative only passes on what he has learned.
        var (hero, ascent) = ChooseSonList is [var first, ..] ? (first, "等他飞升上来，就由他接你的位子")
            : ("一位远房亲戚", "等他飞升上来，把那边学会的都教给你，你还是你");
        UIManage.GI().ShowConfirmWin(
            $"你确定要动身去异界么？{Companions}到了那边，你就是{hero}。"
                + $"上头的你照旧在，{ascent}。想回来看看，去那边祠堂给先祖上炷香。\n{Destination}", Depart);
    }

    /// <summary>
    /// Sends the choices as they stand. The window closes and the player is moved only in the
    /// reply, so until then nothing here has changed.
    /// </summary>
    void Depart() => RealmMessages.Depart.Ask(new()
    {
        r_id = world.id,
        zy = zy,
        ChooseGoodsDic = ChooseDic,
        ChooseSonList = ChooseSonList,
        m_oE = Role.m_oE,
        m_oSelSonName = Role.m_oSelSonName,
    }, _ =>
    {
        ChatCache.RemoveSave(); // he may go where somebody of his house has been before
        Remove();
        LiLianMa.MoveIn(MapPart.OtherRealm);
        Manage.ChangePortPre(isToFS: false);
    });
}

/// <summary>A child that may go.</summary>
public sealed class YiJieSonOne : Widget
{
    /// <summary>
    /// The same entry serves both lists: isChoose sets the button's text and tells Tap which way to
    /// move the child. If no data is found for the name, portrait and gifts stay empty.
    /// </summary>
    internal YiJieSonOne(YiJieChooseMa page, string name, bool isChoose)
    {
        (Window, son_name, this.isChoose) = (page, name, isChoose);
        m_oNameL.Text = name;
        if (ManagePerson.GI().getPDByName(name, isCheckSon: true) is { } child)
        {
            Portrait.Picture = child.Face;
            m_oGiftsL.Text = GiftsOf(child);
        }
        (m_oC.Parent, m_oC.Text, m_oC.cb) = (this, isChoose ? "选择" : "返回", () => page.Tap(this));
    }

    /// <summary>
    /// Order: body, cultivation, alchemy, forging, charm. Charm comes from GetMeiLi, not from the
    /// stored field.
    /// </summary>
    internal static string GiftsOf(M_PData child) => $"体({child.m_uB_ZhiZi}) 道({child.m_uX_ZhiZi}) 丹({child.m_oLS.ld_zz}) 器({child.m_oLS.lq_zz}) 魅({child.GetMeiLi()})";

    public string son_name { get; }
    /// <summary>He stays, and can be chosen.</summary>
    public bool isChoose { get; }
    public Sprite Portrait { get; } = new();
    public Label m_oNameL { get; } = new();
    public Label m_oGiftsL { get; } = new();
    public BtnC m_oC { get; } = new();
}
