/*
 * Checks which labels EditMode leaves on show in the story and in the editor, and how often
 * listeners are told that editing was enabled.
 */
namespace Varnok.Tests;

public class EditModeTests
{
    [Theory]
    [InlineData(World.Story, true, true, 1)]
    [InlineData(World.Story, false, false, 0)]
    [InlineData(World.Editor, false, true, 0)]
    public void A_mark_decides_who_sees_it(World world, bool isForWalkers, bool isSeen, int notices)
    {
        using var session = Session.Open(world: world);
        int told = 0;
        session.Bus.AddO(new NC_Event(NC_Msg.InitGameMsg, no => { if (no.data is "isAllEditEnable") told++; }, this));
        var (always, marked) = (new Label(), new Label());
        _ = (new EditMode(always), new EditMode(marked, isShowInRun: isForWalkers));
        EditModeManage.GI().onEnableEdit();
        // The second call must not send the notice again: told stays at 1 in the story and at 0 in
        // the editor.
        EditModeManage.GI().onEnableEdit();
        Assert.Equal((true, isSeen, notices), (always.IsShown, marked.IsShown, told));
    }
}
