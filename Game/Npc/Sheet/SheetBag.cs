using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The part of the bag that the character sheet shows.</summary>
public sealed partial class SheetBag : Widget
{
    [ObservableProperty]
    public partial IReadOnlyList<BagL_Click> ListBagC { get; internal set; } = [];
}
