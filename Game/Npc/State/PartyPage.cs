/*
 * Builds all rows anew at each Flush, skipping party entries whose getPD yields no person;
 * assigning Rows notifies whatever observes it.
 */
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The page 队伍: who goes with the player.</summary>
public sealed partial class PartyPage : Widget
{
    [ObservableProperty]
    public partial IReadOnlyList<DuiWuPDClick> Rows { get; private set; } = [];

    public void Flush() => Rows = [.. ManagePerson.GI().m_oPlayerPD.getAryDW().Select(one => one.getPD()).OfType<M_PData>().Select(one => new DuiWuPDClick(one, this))];
}
