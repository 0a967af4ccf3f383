namespace Varnok;

/// <summary>Marks something on a map: is it seen by whoever draws the map, by whoever walks in it, or by both?</summary>
public sealed class EditMode
{
    readonly Widget marked;

    public EditMode(Widget marked, bool isShowInEdit = true, bool isShowInRun = true)
    {
        (this.marked, marked.IsShown) = (marked, KV.isEditMode ? isShowInEdit : isShowInRun);
        if (!KV.isEditMode) EditModeManage.GI().list_Edit.Add(this);
    }

    internal bool IsEnabled => marked.IsShown;
}
