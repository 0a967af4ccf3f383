using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The three talents that a person uses. They are found above; whoever lives below and has none sees no places for them.</summary>
public sealed partial class SheetTalents : Widget
{
    const int Slots = 3;

    [ObservableProperty]
    public partial IReadOnlyList<TF_One> Rows { get; private set; } = [];

    internal void Show(M_PData person) =>
        Rows = !KV.isAbove && person.m_oTF_D.learn_d.m_oHaveDic.Count == 0 ? [] : [.. Enumerable.Range(1, Slots).Select(slot => new TF_One(slot, person, this))];
}
