using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// A text that appears letter by letter. The view lays out all of it and shows the first <see cref="Typed"/>.
/// </summary>
public sealed partial class TypedLabel : Label
{
    [ObservableProperty]
    public partial int Typed { get; set; }

    public bool IsTyping => Typed < Text.Length;
}
