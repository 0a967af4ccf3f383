namespace Varnok;

/// <summary>
/// The marks of one map. It tells once when everything marked is seen; what only the map's maker sees keeps it silent.
/// </summary>
public sealed class EditModeManage
{
    bool isInitEnd;

    public List<EditMode> list_Edit { get; } = [];

    public static EditModeManage GI() => Session.Current.Marks;

    /// <summary>The map stands.</summary>
    public void onEnableEdit()
    {
        if (isInitEnd || list_Edit.Count == 0 || !list_Edit.TrueForAll(mark => mark.IsEnabled)) return;
        isInitEnd = true;
        NC.DC().Post(NC_Msg.InitGameMsg, this, "isAllEditEnable");
    }
}
