namespace Varnok;

// What stands around the map: the date and the player's own button above, the menu below.
public sealed partial class ExploreManage
{
    /// <summary>There is only one: a map that is merely looked at has that of the map on which the player is.</summary>
    public StateTopMa Top => field ??= inside?.Map.Top ?? MakeTop();

    public WorldMenu Menu => field ??= MakeMenu();

    StateTopMa MakeTop()
    {
        var top = new StateTopMa(this);
        top.Flush(ManagePerson.GI().m_oPlayerPD?.m_uXingDongLi ?? 0); // above, the server has not told yet who he is
        top.m_oLeave.cb = LeaveClick.OnClick;
        top.State.cb = ShowState;
        UIManage.ExplainsWord(top.Time.m_oFengShuiL, "风水");
        return top;
    }

    /// <summary>Who he is, and what he has. On the summit nobody has anything but his name.</summary>
    void ShowState()
    {
        if (SeverInfo.GI().isRank_YJ()) UIManage.GI().Refuse("位于虚空之中，无法查看状态");
        else CStateManage.GI().Show(this);
    }

    WorldMenu MakeMenu()
    {
        var menu = new WorldMenu(this, Session.MenuButtons);
        if (Manage.IsStory) menu.Update4JuQing();
        else if (KV.isAbove) Manage.LayMenu();
        return menu;
    }

    /// <summary>The day above goes on for everybody, also behind a page.</summary>
    protected override void OnStart() => Repeat(Stage.StepSeconds, Stage.StepSeconds, Top.Time.Step);

    protected override void OnStep() => TravelOn();

    /// <summary>Esc folds the menu.</summary>
    public override void Back()
    {
        if (!Menu.isShow) Menu.ClickBG();
    }
}
