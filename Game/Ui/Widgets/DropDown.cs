using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>One choice out of a short list of words.</summary>
public partial class DropDown : Widget
{
    public ObservableCollection<string> Items { get; } = [];

    [ObservableProperty]
    public partial string? Value { get; set; }

    public Action? Changed { get; set; }

    partial void OnValueChanged(string? value) => Changed?.Invoke();
}
