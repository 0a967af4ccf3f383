/*
 * Cuts the list in Goods into arrays of three, which become the items of the list, and the
 * template builds one Row of three BagCells for them. A Row gets its array as DataContext and
 * hands one thing to each cell, hiding the cells for which a short last array has nothing.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Templates;
using Avalonia.Layout;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>A bag, three things in a row.</summary>
public class BagGrid : RowList
{
    const int Columns = 3;

    public static readonly StyledProperty<IReadOnlyList<BagL_Click>?> GoodsProperty = AvaloniaProperty.Register<BagGrid, IReadOnlyList<BagL_Click>?>(nameof(Goods));

    public IReadOnlyList<BagL_Click>? Goods { get => GetValue(GoodsProperty); set => SetValue(GoodsProperty, value); }

    /// <summary>
    /// Avalonia finds the theme by this type, so the grid looks like a RowList.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(RowList);

    public BagGrid() => (Padding, ItemTemplate) = (new(0, 14), new FuncDataTemplate<BagL_Click[]>((_, _) => new Row()));

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        // Seven things give arrays of 3, 3 and 1; null gives no items. Things added later to the
        // same list change no row, since only another value of Goods comes here.
        if (change.Property == GoodsProperty) ItemsSource = Goods?.Chunk(Columns).ToArray();
    }

    sealed class Row : StackPanel
    {
        public Row()
        {
            (Orientation, HorizontalAlignment, Height) = (Orientation.Horizontal, HorizontalAlignment.Center, 124);
            for (int i = 0; i < Columns; i++) Children.Add(new BagCell());
        }

        protected override void OnDataContextChanged(EventArgs e)
        {
            base.OnDataContextChanged(e);
            if (DataContext is not BagL_Click[] goods) return;
            for (int i = 0; i < Columns; i++)
            {
                Children[i].Opacity = i < goods.Length ? 1 : 0; // an empty place keeps its width
                Children[i].IsHitTestVisible = i < goods.Length;
                Children[i].DataContext = i < goods.Length ? goods[i] : null;
            }
        }
    }
}
