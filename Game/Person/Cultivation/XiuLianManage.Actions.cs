namespace Varnok;

/// <summary>Practice and rest as actions of the player, paid for with action points (行动力 XingDongLi).</summary>
public sealed partial class XiuLianManage
{
    public const int PointsOfADay = 3;

    /// <summary>The player's action points, wherever they are shown.</summary>
    public Label m_oXDL { get; } = new();

    static M_PData Player => ManagePerson.GI().getPlayerD();

    public void init() => flushXDL();

    /// <summary>One session of cultivation, and one of body refining.</summary>
    public void XiuZhen() => Practise("心法");
    public void LianTi() => Practise("内功");

    /// <summary>Without an action point no pill is wasted either.</summary>
    void Practise(string type)
    {
        if (subXDL())
        {
            List<GoodsInfoData> pills = [];
            var gain = UseYao(type, Player, 1, list_gid: pills);
            foreach (var pill in pills) ChatWindow.GI().addText(ChatWindow.GI().getCostS($"你失去了1个{pill.baseN}。"));
            TellPractice(type, Player, gain);
        }
        CheckXDL(false);
    }

    /// <summary>Gives the experience of a practice that costs an action point.</summary>
    public void AddExp4Yao(string type, M_PData player, double add)
    {
        if (subXDL()) TellPractice(type, player, add);
        CheckXDL(false);
    }

    void TellPractice(string type, M_PData player, double add)
    {
        AddExp4Free(type, player, add);
        var art = player.GetEquipWuGong4Bag(type)?.lsName ?? "";
        var log = ChatWindow.GI();
        log.addText(type == "心法" ? log.getXiuZhenS((int)add, art) : log.getLianTiS((int)add, art));
    }

    /// <summary>Gives the experience of a practice that takes none of the day's time, without a word.</summary>
    public void AddExp4Free(string type, M_PData player, double add)
    {
        if (type == "心法") player.AddXiuZhenExp(add);
        else player.AddBodyExp(add);
    }

    /// <summary>A reward of experience.</summary>
    public void AddXiuLian(JJEnum _e, int v)
    {
        if (_e == JJEnum.修真) Player.AddXiuZhenExp(v);
        else Player.AddBodyExp(v);
    }

    public void XiuXi()
    {
        if (Player.m_uPD_NowHP == -1)
        {
            UIManage.GI().Refuse("你的状态已是最佳");
            return;
        }
        if (Manage.GI().m_uNowChapter == Manage.OnlineChapter)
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
        Player.flushHPMP();
        foreach (var (_, companion) in Player.m_dicPD_DW) companion.getPD()?.flushHPMP();
        if (ManageSave.GI().HasGame)
            foreach (var (_, kept) in ManageSave.GI().getSaveData().m_dicPD_SD) kept.nowSD_HP = kept.nowSD_MP = -1;
        if (isFull_XDL) Player.setXingDongLi(PointsOfADay);
        flushXDL();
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
        if (Player.getXingDongLi() <= 0 && (isCheckFB || Manage.GI().m_uNowChapter != Manage.OnlineChapter)) DayIsSpent?.Invoke();
    }

    public void addXDL(int num)
    {
        Player.m_uXingDongLi += num;
        ChatWindow.GI().addText(ChatWindow.GI().getAddXingDongLiS(num));
        flushXDL();
    }
}
