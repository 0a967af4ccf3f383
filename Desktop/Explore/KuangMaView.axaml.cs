/*
 * Keeps the ore pieces shown in Holes in step with the changes of the followed mine's koList, and
 * stops listening when the view leaves the visual tree.
 */
using System.Collections.Specialized;
using Avalonia.Controls;

namespace Varnok.Desktop.Explore;

/// <summary>A cut through the mountain: ore looks out of its holes.</summary>
public partial class KuangMaView : UserControl
{
    KuangMa? mine;

    public KuangMaView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => Follow(DataContext as KuangMa);
        DetachedFromVisualTree += (_, _) => Follow(null);
    }

    void Follow(KuangMa? next)
    {
        if (mine != null) mine.koList.CollectionChanged -= OnPiecesChanged;
        mine = next;
        if (mine != null) mine.koList.CollectionChanged += OnPiecesChanged;
    }

    void OnPiecesChanged(object? sender, NotifyCollectionChangedEventArgs change)
    {
        // An addition brings no old items and a removal no new ones, hence the empty arrays.
        // ToList ends the search before Children changes.
        foreach (KuangOne gone in change.OldItems ?? Array.Empty<KuangOne>())
            Holes.Children.RemoveAll(Holes.Children.OfType<OrePiece>().Where(shown => shown.Shows(gone)).ToList());
        foreach (KuangOne come in change.NewItems ?? Array.Empty<KuangOne>()) Holes.Children.Add(new OrePiece(come));
    }
}
