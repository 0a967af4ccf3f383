using CommunityToolkit.Mvvm.ComponentModel;
using CommunityToolkit.Mvvm.Input;

namespace Varnok;

/// <summary>
/// A button (C = click). What a finger, a test and a self-played life press is the same <see cref="Click"/>.
/// </summary>
public partial class BtnC : Widget
{
    [ObservableProperty]
    public partial string Text { get; set; } = "";

    [ObservableProperty]
    [NotifyCanExecuteChangedFor(nameof(ClickCommand))]
    public partial bool IsEnabled { get; set; } = true;

    /// <summary>A tap would only tell what is missing: such a button is never the red one.</summary>
    [ObservableProperty]
    public partial bool IsOutOfReach { get; set; }

    /// <summary>It can be the red one: a tap works now, and helps now.</summary>
    public bool IsOfUse => IsEnabled && !IsOutOfReach;

    /// <summary>What a tap does.</summary>
    public Action? cb { get; set; }

    /// <summary>The same with the button itself as argument; only used without <see cref="cb"/>.</summary>
    public Action<BtnC>? g_cb { get; set; }

    public void setCB(Action action) => cb = action;

    public void setCB4Go(Action<BtnC> action) => g_cb = action;

    [RelayCommand(CanExecute = nameof(IsEnabled))]
    public void Click()
    {
        if (IsEnabled) Touch(cb ?? (() => g_cb?.Invoke(this)));
    }
}
