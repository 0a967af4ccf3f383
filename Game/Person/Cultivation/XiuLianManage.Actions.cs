namespace Varnok;

/// <summary>Practice and rest as actions of the player, paid for with action points (行动力 XingDongLi).</summary>
public sealed partial class XiuLianManage
{
    public const int PointsOfADay = 3;

    /// <summary>The player's action points, wherever they are shown.</summary>
    public Label m_oXDL { get; } = new();

    /// <summary>
    /// Where a turn of the story is a month, practice gets further than in a day. Not thirty times as far: nobody keeps every evening.
    /// </summary>
    internal static int SessionsOfTurn => Manage.IsStory && TimeManage.GI().getTimeVerion() != 1 ? 3 : 1;

    static M_PData Player => ManagePerson.GI().getPlayerD();

    public void init() => flushXDL();

    /// <summary>One session of cultivation, and one of body refining.</summary>
    public void XiuZhen() => Practise(Discipline.Cultivation.Art);
    public void LianTi() => Practise(Discipline.Body.Art);

    /// <summary>Whoever has no point left isn't told so: his day ends.</summary>
    void Practise(string type)
    {
        List<string> news = [];
        Practise(Player, type, news);
        foreach (string line in news) ChatWindow.GI().addText(line);
        CheckXDL(false);
    }

    /// <summary>
    /// Somebody practises once, with his best pill. It takes an action point; without one no pill is wasted either.
    /// </summary>
    /// <param name="news">Takes up the lines for a log.</param>
    public static Refusal? Practise(M_PData person, string type, ICollection<string> news)
    {
        if (!person.subXingDongLi()) return "行动力不足";
        List<GoodsInfoData> pills = [];
        double gain = UseYao(type, person, 1, list_gid: pills) + (SessionsOfTurn - 1) * GainOfSession(type, person);
        var words = ChatWindow.GI();
        foreach (var pill in pills) news.Add(words.getCostS($"你失去了1个{pill.baseN}。"));
        Discipline.Of(type).Teach(person, gain);
        news.Add(LineOf(person, type, gain, hasPill: pills.Count > 0));
        return null;
    }

    /// <summary>Gives the experience of a practice that costs an action point.</summary>
    public void AddExp4Yao(string type, M_PData player, double add)
    {
        if (subXDL())
        {
            Discipline.Of(type).Teach(player, add);
            ChatWindow.GI().addText(LineOf(player, type, add));
        }
        CheckXDL(false);
    }

    static string LineOf(M_PData person, string type, double gain, bool hasPill = false)
    {
        var (words, art) = (ChatWindow.GI(), person.GetEquipWuGong4Bag(type)?.lsName ?? "");
        return Discipline.Of(type).IsBody ? words.getLianTiS((int)gain, art, hasPill) : words.getXiuZhenS((int)gain, art, hasPill);
    }

    /// <summary>Gives the experience of a practice that takes none of the day's time, without a word.</summary>
    public void AddExp4Free(string type, M_PData player, double add) => Discipline.Of(type).Teach(player, add);

    /// <summary>A reward of experience.</summary>
    public void AddXiuLian(JJEnum _e, int v) => Discipline.Of(_e).Teach(Player, v);

    /// <summary>Neither the player nor anybody with him needs a rest.</summary>
    internal static bool IsNobodyTired => Player.IsRested && Player.Companions.All(companion => companion.IsRested);

    public void XiuXi()
    {
        if (IsNobodyTired)
        {
            UIManage.GI().Refuse("你的状态已是最佳");
            return;
        }
        if (Manage.IsOnline)
        {
            UIManage.GI().ShowCenterText("你已经恢复了状态");
            fullHP_Mp(false);
            return;
        }
        if (subXDL())
        {
            ChatWindow.GI().addText(ChatWindow.GI().getXiuXiS());
            fullHP_Mp(false);
        }
        CheckXDL(false);
    }

    /// <summary>Heals the player and everybody with him; a new day brings new action points too.</summary>
    public void fullHP_Mp(bool isFull_XDL)
    {
        Heal(Player, ManageSave.GI().Playing?.m_dicPD_SD.Values.AsEnumerable() ?? []);
        if (isFull_XDL) Player.setXingDongLi(PointsOfADay);
        flushXDL();
    }

    /// <summary>Somebody is well again, and everybody with him.</summary>
    /// <param name="family">Companions and relatives, as his save keeps them.</param>
    public static void Heal(M_PData person, IEnumerable<PD_SD> family)
    {
        person.flushHPMP();
        foreach (var (_, companion) in person.m_dicPD_DW) companion.getPD()?.flushHPMP();
        foreach (var kept in family) kept.Heal();
    }

    public void flushXDL()
    {
        m_oXDL.Text = Player.getXingDongLi().ToString();
        Session.Current.Screen.Refresh();
    }

    /// <summary>Spends an action point; false when none is left.</summary>
    public bool subXDL()
    {
        if (!Player.subXingDongLi()) return false;
        flushXDL();
        return true;
    }

    /// <summary>What happens when the last point of a day is spent: the story sends everybody to bed.</summary>
    public Action? DayIsSpent { get; set; }

    /// <summary>Shows the points anew, and ends the day when none are left. The world above has its own days.</summary>
    /// <param name="isCheckFB">A dungeon, whose day ends in the world above too.</param>
    public void CheckXDL(bool isCheckFB)
    {
        flushXDL();
        if (Player.getXingDongLi() <= 0 && (isCheckFB || !Manage.IsOnline)) DayIsSpent?.Invoke();
    }

    public void addXDL(int num)
    {
        Player.m_uXingDongLi += num;
        ChatWindow.GI().addText(ChatWindow.GI().getAddXingDongLiS(num));
        flushXDL();
    }
}
