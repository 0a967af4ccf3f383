using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The numbers of anybody at a glance, in plain rows: a fighter, a rival, the player among all others. It opens from his portrait:
/// whoever has a person to show posts <see cref="NC_Msg.Show_PersonInfoWin"/> with him.
/// </summary>
public sealed partial class TablePersonInfo : TopWinBase
{
    const string Base = "属性", Arts = "功法", Party = "队伍", Bag = "背包", Ranks = "排名";
    const string Empty = "未设定";

    /// <summary>Rows that messages change one by one, by their key.</summary>
    readonly Dictionary<string, ValueLabel> dicUILable = new()
    {
        ["m_uBodyExp"] = new("炼体经验"),
        ["m_uXiuZhenExp"] = new("修真经验"),
        ["m_uSpar"] = new("晶石"),
        ["ZhiZi"] = new("炼体资质"),
    };

    M_PData _data = null!;
    /// <summary>The companion whose place somebody is looked for; empty for a free place.</summary>
    string leaving = "";

    public TablePersonInfo()
    {
        Own(m_pName, BackButton, Company);
        BackButton.cb = Remove;
        Company.cb = ChangeParty;
    }

    public Label m_pName { get; } = new();
    public Sprite Portrait { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };

    /// <summary>He comes along, goes home, or takes somebody's place.</summary>
    public BtnC Company { get; } = new();

    /// <summary>
    /// The buttons of the pages. The player's own panel has two more: his bag, and his place among all.
    /// </summary>
    [ObservableProperty]
    public partial IReadOnlyList<BtnC> Tabs { get; private set; } = [];

    [ObservableProperty]
    public partial string Page { get; private set; } = Base;

    /// <summary>The rows of the page that is seen.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<ValueLabel> Rows { get; private set; } = [];

    /// <summary>Where the player himself stands among the rows; -1 where he has no place.</summary>
    public int OwnPlace => Rows.Index().FirstOrDefault(row => row.Item.Colour.Length > 0, (-1, null!)).Index;

    /// <summary>It shows the player.</summary>
    public bool isPlayer => _data == ManagePerson.GI().m_oPlayerPD;

    /// <summary>From now on the bus may open it.</summary>
    internal static void Register() => NC.DC().AddO(new(NC_Msg.Show_PersonInfoWin, message =>
    {
        if (message.data is M_PData person) Open(person, message.sender as Window);
    }, Session.Current));

    /// <summary>Somebody's portrait: a tap opens his table.</summary>
    public static BtnC Portrait4(Func<M_PData> person)
    {
        var portrait = new BtnC { Text = "详情" };
        portrait.cb = () => NC.DC().Post(NC_Msg.Show_PersonInfoWin, portrait.Window, person());
        return portrait;
    }

    static void Open(M_PData person, Window? from, string leaving = "") =>
        Session.Current.Stage.Add(new TablePersonInfo { m_oFromGo = from, leaving = leaving }).Show(person);

    protected override void OnStart()
    {
        base.OnStart();
        NC.DC().AddO(new(NC_Msg.PersonInfoShow4Table, onPersonInfoShow4Table, this));
        NC.DC().AddO(new(NC_Msg.PersonInfoFlush4OneLabel, onPersonInfoFlush4OneLabel, this));
    }

    protected override void OnRemoved() => NC.DC().RemoveO(this);

    /// <summary>News of one person is shown where he is being looked at; a panel about anybody else stays as it is.</summary>
    void onPersonInfoShow4Table(Notification message)
    {
        if (message.data is TablePersonInfoPostData { _data: { } person } && person == _data)
            Show(person);
    }

    void onPersonInfoFlush4OneLabel(Notification message)
    {
        if (message.data is TablePersonInfoPostData { key: { } key } change && change.isPlayer == isPlayer && dicUILable.TryGetValue(key, out var row))
            row.V.Text = change.value ?? "";
    }

    void Show(M_PData person)
    {
        _data = person;
        (m_pName.Text, Portrait.Picture) = (person.getName(), person.m_sTouXiang);
        string[] pages = isPlayer ? [Base, Arts, Party, Bag, Ranks] : [Base, Arts, Party];
        Tabs = [.. pages.Where(page => page != Party || DW_Ma.IsPartyHere).Select(name => new BtnC { Name = name, Text = name })];
        Own(Tabs, Turn);
        ShowCompany();
        Turn(Page);
    }

    /// <summary>While the player fights nobody joins him or goes home.</summary>
    static bool MayChangeParty => DW_Ma.IsPartyHere && !Manage.GI().isShowBattle();

    void ShowCompany()
    {
        Company.IsShown = !isPlayer && MayChangeParty && _data.getName() != ManagePerson.GI().m_oPlayerPD.getName()
            && (DW_Ma.IsCompanion(_data.getName()) || DW_Ma.HasPlace || leaving != "");
        Company.IsOutOfReach = !DW_Ma.IsCompanion(_data.getName()) && DW_Ma.InvitationOf(_data.getName()) == null;
        Company.Text = DW_Ma.IsCompanion(_data.getName()) ? "退出队伍" : leaving != "" ? "替换人员" : "加入队伍";
    }

    /// <summary>Nobody comes along who wasn't asked: where he stands, and in a mood to say yes.</summary>
    void ChangeParty()
    {
        string name = _data.getName();
        if (DW_Ma.IsCompanion(name)) DW_Ma.GI().AskToLeave(name, Remove);
        else if (DW_Ma.InvitationOf(name) is { } invitation)
        {
            Remove();
            DW_Ma.GI().JoinDW(name, invitation, leaving);
        }
        else UIManage.GI().Refuse(DW_Ma.MayCome(name) ? $"{name}还没答应同行，先当面聊聊。" : $"{name}有自己的事，走不开。");
    }

    void Turn(string page) => Turn(page, "");

    void Turn(string page, string whosePlace)
    {
        leaving = isPlayer ? whosePlace : leaving;
        Rows = page switch
        {
            Arts => ArtRows(),
            Party => PartyRows(),
            Bag => BagRows(),
            Ranks => RankRows(),
            _ => [.. BattleRows(), .. BaseRows()],
        };
        Page = page;
    }

    IReadOnlyList<ValueLabel> BaseRows()
    {
        dicUILable["m_uBodyExp"].Set((long)_data.m_uBodyExp);
        dicUILable["m_uXiuZhenExp"].Set((long)_data.m_uXiuZhenExp);
        dicUILable["m_uSpar"].Set(_data.m_uSpar);
        dicUILable["ZhiZi"].Set(_data.m_uB_ZhiZi);
        List<ValueLabel> rows = [.. dicUILable.Where(row => IsKnown(row.Key)).Select(row => row.Value)];
        if (IsKnown("ZhiZi")) rows.Add(Row("修真资质", _data.m_uX_ZhiZi));
        return [.. rows, Row("魅力", _data.GetMeiLi())];
    }

    /// <summary>Only the story's people earn spar, and in a life nobody finds out how gifted the others are.</summary>
    bool IsKnown(string key) => key switch
    {
        "m_uSpar" => Manage.IsStoryOrEditor,
        "ZhiZi" => isPlayer || !Manage.IsLife,
        _ => true,
    };

    /// <summary>What he is by himself, and what his gear adds.</summary>
    IReadOnlyList<ValueLabel> BattleRows()
    {
        static string With(int own, int gear) => gear == 0 ? $"{own}" : $"{own} + {gear}";
        BattleRoleData bare = Calculate.getBRD_ByPData(_data, false), armed = Calculate.getBRD_ByPData(_data, true);
        return
        [
            Row("战斗力", _data.getSumFT(true)), Row("气血", With(bare.hp, armed.hp - bare.hp)), Row("真气", With(bare.mp, armed.mp - bare.mp)),
            Row("物伤", With(bare.body_atk, armed.body_atk - bare.body_atk)), Row("物防", With(bare.body_def, armed.body_def - bare.body_def)),
            Row("魔伤", With(bare.mofa_atk, armed.mofa_atk - bare.mofa_atk)), Row("魔防", With(bare.mofa_def, armed.mofa_def - bare.mofa_def)),
            Row("速度", With(bare.getSpeed4Show(), armed.getSpeed4Show() - bare.getSpeed4Show())),
        ];
    }

    IReadOnlyList<ValueLabel> ArtRows()
    {
        var fighter = Calculate.getBRD_ByPData(Instinct.Shown(_data), true);
        var arts = fighter.m_oBRDA!;
        ValueLabel Art(string caption, BR_BaseAction? art)
        {
            var row = Row(caption, art == null ? Empty : $"{art.m_sName}{art.uLV} +{Calculate.getBattleFT4WG(fighter, art)}");
            return art == null ? row : Leading(row, () => NC.DC().Post(NC_Msg.Show_PersonWGInfoWin, this, art));
        }
        return
        [
            .. Enumerable.Range(0, M_PData.OuterSlots).Select(slot => Art("外功" + Numerals.Of(slot + 1), arts.getWGByIdx(slot))),
            Art("主内功", arts.getNGByIdx(0)), Art("副内功", arts.getNGByIdx(1)),
        ];
    }

    /// <summary>
    /// He himself, for good, and who goes along. In the player's own table each place leads to everybody who might take it.
    /// </summary>
    IReadOnlyList<ValueLabel> PartyRows()
    {
        int sum = 0;
        ValueLabel Member(M_PData member)
        {
            int power = Calculate.getFT(member);
            sum += power;
            return Row(member.getName(), $"+{power}");
        }
        var himself = Member(_data);
        List<ValueLabel> rows = [isPlayer ? Leading(himself, () => UIManage.GI().ShowExplain(himself, "提示", "队伍至少有一个人")) : himself];
        foreach (var member in _data.Companions)
            rows.Add(Leading(Member(member), () => LookForSomebody(member.getName())));
        if (isPlayer && MayChangeParty && DW_Ma.HasPlace)
            rows.Add(Leading(Row("空位", "找人同行"), () => LookForSomebody("")));
        return [.. rows, Row("队伍", sum)];
    }

    IReadOnlyList<ValueLabel> BagRows() =>
        [.. _data.m_dicGoodsNum.Values.OrderBy(goods => goods.CatalogueType, StringComparer.Ordinal)
            .Select(goods => Row(goods.toED(goods.Name)?.getNameLV(goods.lv) ?? "", $"{(int)goods.num}个"))];

    void LookForSomebody(string whosePlace)
    {
        if (isPlayer) Turn(Ranks, whosePlace);
    }

    /// <summary>Everybody whom the player can meet, by strength. Each name leads to his own table.</summary>
    IReadOnlyList<ValueLabel> RankRows() =>
    [
        .. People().Append(_data).Distinct().Select(person => (person, power: Calculate.getFT(person))).OrderByDescending(one => one.power)
            .Select((one, place) => Leading(Row($"{place + 1} {one.person.getName()}", one.power, one.person == _data), () => Look(one.person))),
    ];

    void Look(M_PData person)
    {
        if (person != _data) Open(person, this, leaving);
    }

    /// <summary>Somebody's place among them.</summary>
    public static int PlaceOf(M_PData one)
    {
        int power = Calculate.getFT(one);
        return 1 + People().Count(other => Calculate.getFT(other) > power);
    }

    /// <summary>What somebody has learned meanwhile, the save knows.</summary>
    static IEnumerable<M_PData> People() => ManageSave.GI().Playing is { m_dicPD.Count: > 0 } life ? life.m_dicPD.Values
        : ManagePerson.GI().m_dicRunningID4PD.Values.Where(person => IsCounted(person) && IsMet(person.getName()))
            .Select(person => ManagePerson.GI().getPDByName(person.getName(), isCheckSon: true) ?? person);

    /// <summary>Above, people are met where they live; those of the story are only known there.</summary>
    static bool IsMet(string name) => KV.isAbove && !DW_Ma.IsCompanion(name)
        ? CharacterManage.GI().m_oFB_Data?.name_data.GetValueOrDefault(name) is { isRole: true }
        : CharacterManage.GI().getDByName(name) is { isRole: true };

    /// <summary>
    /// Beasts are of no age in the story, nobody stands beside his other face, and whoever lives in a place is nobody in particular.
    /// </summary>
    static bool IsCounted(M_PData person) => person.getName() != ExploreCityPosD_One.Local
        && (!Manage.IsStory || person.m_uAge > 0 && CharacterManage.GI().WhoIs(person.getName()) == person.getName());

    /// <summary>A row that can be tapped, on either end.</summary>
    ValueLabel Leading(ValueLabel row, Action deed)
    {
        (row.Window, row.Tapped, row.V.Tapped) = (this, deed, deed);
        return row;
    }

    static ValueLabel Row(string caption, long value, bool isMarked = false) => Row(caption, $"{value}", isMarked);

    static ValueLabel Row(string caption, string value, bool isMarked = false)
    {
        var row = new ValueLabel(caption) { Colour = isMarked ? Rgba.Red.Hex : "" };
        row.V.Text = value;
        return row;
    }
}
