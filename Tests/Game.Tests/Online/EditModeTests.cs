/*
 * EditModeManage switches on the windows wrapped in EditMode, and the bus reports isAllEditEnable
 * once all of them are shown. If the second stays hidden through isShowInRun, it is inactive and
 * no notice comes.
 */
namespace Varnok.Tests;

public class EditModeTests
{
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_scene_is_complete_once_all_its_windows_are_seen(bool isSecondSeen, int notices)
    {
        using var session = Session.Open();
        int told = 0;
        // Subscribed before onEnableEdit, or the notice would be missed; other messages of this
        // kind are not counted.
        session.Bus.AddO(new NC_Event(NC_Msg.InitGameMsg, no => { if (no.data is "isAllEditEnable") told++; }, this));
        var second = session.Stage.Add(new InfoWinMa());
        session.Stage.Add(new EditMode(session.Stage.Add(new InfoWinMa())));
        session.Stage.Add(new EditMode(second) { isShowInRun = isSecondSeen });
        session.Stage.Settle();
        EditModeManage.GI().onEnableEdit();
        Assert.Equal((isSecondSeen, notices), (second.IsActive, told));
    }
}
