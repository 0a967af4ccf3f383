using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The three talents that a person uses.</summary>
public sealed partial class SheetTalents : Widget
{
    const int Slots = 3;

    [ObservableProperty]
    public partial IReadOnlyList<TF_One> Rows { get; private set; } = [];

    internal void Show(M_PData person) =>
        Rows = [.. Enumerable.Range(1, Slots).Select(slot => new TF_One(slot, person, this))];
}
