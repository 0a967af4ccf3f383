using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A tool of the editor that can be in hand.</summary>
public sealed partial class EM_Tool : BtnC
{
    [ObservableProperty]
    public partial bool IsChosen { get; internal set; }
}
