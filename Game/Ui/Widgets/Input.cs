using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A line the player writes.</summary>
public partial class Input : Widget
{
    [ObservableProperty]
    public partial string Text { get; set; } = "";

    /// <summary>What stands there while it is empty.</summary>
    [ObservableProperty]
    public partial string Hint { get; set; } = "";

    /// <summary>0 is no limit.</summary>
    [ObservableProperty]
    public partial int MaxLength { get; set; }

    /// <summary>Which characters it takes.</summary>
    [ObservableProperty]
    public partial InputValidation Validation { get; set; }

    /// <summary>Hears every letter.</summary>
    public Action? Changed { get; set; }

    partial void OnTextChanged(string value) => Changed?.Invoke();

    /// <summary>Enter, or leaving the field.</summary>
    public Action<string>? Submitted { get; set; }

    /// <summary>What was written counts, also when something else has come to the front meanwhile.</summary>
    public void Submit()
    {
        if (IsShown) ByHand(() => Submitted?.Invoke(Text));
    }
}
