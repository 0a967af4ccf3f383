using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A text, possibly with markup ([FF0000]…[-], [u]…[/u], [url=…]…[/url]).</summary>
public partial class Label : Widget
{
    [ObservableProperty]
    public partial string Text { get; set; } = "";

    /// <summary>RRGGBB as tables write it; empty is the place's own colour.</summary>
    [ObservableProperty]
    public partial string Colour { get; set; } = "";

    /// <summary>What a tap on the text does; without it the text is only read.</summary>
    [ObservableProperty]
    public partial Action? Tapped { get; set; }

    /// <summary>The finger on it.</summary>
    public void Tap() => Touch(Tapped);

    /// <summary>A link inside the text was tapped; the argument is the link's content.</summary>
    public Action<string>? LinkTapped { get; set; }

    public void TapLink(string content) => Touch(() => LinkTapped?.Invoke(content));
}
