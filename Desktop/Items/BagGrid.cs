using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Controls.Templates;
using Avalonia.Layout;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>A bag, four things in a row. Only the rows in sight are drawn.</summary>
public class BagGrid : UserControl
{
    const int Columns = 4;

    public static readonly StyledProperty<IReadOnlyList<BagL_Click>?> GoodsProperty = AvaloniaProperty.Register<BagGrid, IReadOnlyList<BagL_Click>?>(nameof(Goods));

    readonly EmptyList empty = new();
    readonly ItemsControl rows = new()
    {
        ItemsPanel = new FuncTemplate<Panel?>(() => new VirtualizingStackPanel()),
        ItemTemplate = new FuncDataTemplate<BagL_Click[]>((_, _) => new Row()),
    };
    readonly ScrollViewer scroll;

    public IReadOnlyList<BagL_Click>? Goods { get => GetValue(GoodsProperty); set => SetValue(GoodsProperty, value); }

    public BagGrid()
    {
        scroll = new ScrollViewer { Content = rows, VerticalScrollBarVisibility = ScrollBarVisibility.Hidden, Padding = new(0, 14) };
        Content = new Panel { Children = { empty, scroll } };
    }

    public void ToStart() => scroll.ScrollToHome();

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != GoodsProperty) return;
        rows.ItemsSource = Goods?.Chunk(Columns).ToArray();
        empty.IsVisible = Goods is null or { Count: 0 };
    }

    sealed class Row : StackPanel
    {
        public Row()
        {
            (Orientation, Spacing, HorizontalAlignment, Height) = (Orientation.Horizontal, 8, HorizontalAlignment.Center, 196);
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
