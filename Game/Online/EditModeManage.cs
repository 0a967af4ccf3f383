namespace Varnok;

/// <summary>Tells once when every marked window of the scene is there. One that stays hidden keeps it silent.</summary>
public sealed class EditModeManage
{
    bool isInitEnd;

    public List<EditMode> list_Edit { get; } = [];

    public static EditModeManage GI() => Session.Current.Marks;

    public void onEnableEdit()
    {
        if (isInitEnd || !list_Edit.TrueForAll(mark => mark.IsEnabled)) return;
        isInitEnd = true;
        NC.DC().Post(NC_Msg.InitGameMsg, this, "isAllEditEnable");
    }
}
