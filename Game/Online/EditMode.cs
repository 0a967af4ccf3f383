namespace Varnok;

/// <summary>
/// Marks a window that a scene holds ready: is it seen as soon as the game runs, or only when something shows it?
/// </summary>
public sealed class EditMode : Actor
{
    readonly Window marked;

    public EditMode(Window marked)
    {
        this.marked = marked;
        EditModeManage.GI().list_Edit.Add(this);
    }

    public bool isShowInRun { get; init; } = true;

    /// <summary>It has begun, and its window is seen.</summary>
    internal bool IsEnabled { get; private set; }

    protected override void OnStart()
    {
        marked.IsActive = IsEnabled = isShowInRun;
        if (IsEnabled) EditModeManage.GI().onEnableEdit();
    }
}
