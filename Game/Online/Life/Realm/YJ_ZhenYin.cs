using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The two camps of a world in the other realm, and who is strong in them.</summary>
public sealed partial class YJ_ZhenYin : TopWinBase
{
    const string Righteous = "正义";

    int zy = 1;

    public YJ_ZhenYin(WS_FreeSL_GetInfoRC rc)
    {
        Own(m_oTitleL, m_oLsNum, m_oClose, m_oMe);
        (m_oClose.cb, m_oMe.cb) = (Back, () => UIManage.GI().ShowShiLiGo("", this));
        listP = [.. rc.dic.Select(camp => new YJ_ZhenYinOne(camp.Key, camp.Value.top_pd_name, camp.Value.sum_ft, $"{camp.Value.city_num}个")
        {
            Window = this, m_oC = { cb = () => Ask(camp.Key == Righteous ? 1 : -1) },
        })];
        FlushTitle();
    }

    public Label m_oTitleL { get; } = new();
    /// <summary>The stones of a camp, element by element.</summary>
    public Label m_oLsNum { get; } = new();
    public BtnC m_oClose { get; } = new() { Text = "返回" };
    public BtnC m_oMe { get; } = new() { Text = "我的势力" };

    public IReadOnlyList<YJ_ZhenYinOne> listP { get; }

    /// <summary>The members of the camp that is shown; null while both camps are.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<YJ_ZhenYinOne>? OneZY_List { get; private set; }

    void FlushTitle() => m_oTitleL.Text = OneZY_List == null ? "此修真界" : zy == 1 ? "正义阵营" : "邪恶阵营";

    void Ask(int camp) => RealmMessages.Camp.Ask(new() { zy = camp }, rc => ShowOneInfo(rc, camp));

    void ShowOneInfo(WS_FreeSL_GetOneInfoRC rc, int camp)
    {
        zy = camp;
        foreach (string member in rc.dic.Keys) Manage.GI().dic_ZY[member] = camp; // some came after the player
        m_oLsNum.Text = string.Join('\n', rc.wh_dic.Select(stones => $"{stones.Key}灵石:{stones.Value.num}个"));
        OneZY_List = [.. rc.dic.Values.OrderByDescending(member => member.ft)
            .Select((member, i) => new YJ_ZhenYinOne($"{i + 1}.{member.nick}", "", member.ft, $"{member.cityNum}个/{member.sl_num}")
        {
            Window = this, m_oC = { cb = () => F_Rank_Ma.WS_FreeRK_One_PD_Info(member.id, "", isJB: false) },
        })];
        FlushTitle();
    }

    public override void Back()
    {
        if (OneZY_List == null) Remove();
        else
        {
            OneZY_List = null;
            FlushTitle();
        }
    }
}

/// <summary>A camp with its strongest member, or a member.</summary>
public sealed class YJ_ZhenYinOne : Widget
{
    internal YJ_ZhenYinOne(string name, string? top, int power, string cities)
    {
        m_oC.Parent = this;
        (m_oName.Text, m_oTop.Text, m_oSumFt.Text, m_oCityNum.Text) = (name, string.IsNullOrEmpty(top) ? "无" : top, $"{power}", cities);
    }

    public Label m_oName { get; } = new();
    public Label m_oTop { get; } = new();
    public Label m_oSumFt { get; } = new();
    public Label m_oCityNum { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "查看" };
}

/// <summary>Asks about the camps.</summary>
public static class YJ_Ma
{
    public static void WS_FreeSL_GetInfo() => RealmMessages.Camps.Ask(UIManage.GI().ShowZhenYin);
}

public sealed partial class UIManage
{
    public void ShowZhenYin(WS_FreeSL_GetInfoRC rc) => FromScreen(new YJ_ZhenYin(rc));

    /// <summary>The worlds of the other realm.</summary>
    public void ShowCreateRoomWin() => RealmMessages.Worlds.Ask(new(), rc => FromScreen(new RoomMa()).Init(rc));

    /// <summary>The same page for whoever has just come up, turned to whom he played last.</summary>
    public void ShowXianZuWin() => RealmMessages.Worlds.Ask(new(), rc =>
    {
        var page = FromScreen(new RoomMa { IsAtGate = true });
        page.Init(rc);
        page.SelMode(!RoomMa.HasPlayedChild);
    });

    public void ShowYiJieWin(WS_GetRoomListRC_One world) => FromScreen(new YiJieChooseMa(world));
}
