using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Templates;
using Avalonia.Layout;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>Things, three in a row.</summary>
public abstract class CellGrid : RowList
{
    const int Columns = 3;

    public static readonly StyledProperty<IReadOnlyList<Widget>?> GoodsProperty = AvaloniaProperty.Register<CellGrid, IReadOnlyList<Widget>?>(nameof(Goods));

    public IReadOnlyList<Widget>? Goods { get => GetValue(GoodsProperty); set => SetValue(GoodsProperty, value); }

    /// <summary>A page chooses it so that its last row is cut: whoever sees only whole ones takes them for all there are.</summary>
    public double RowHeight { get; set; } = 124;

    protected override Type StyleKeyOverride => typeof(RowList);

    protected CellGrid() =>
        (Padding, ItemTemplate) = (new(0, 14), new FuncDataTemplate<Widget[]>((_, _) => new Row(NewCell) { Height = RowHeight }));

    protected abstract Control NewCell();

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == GoodsProperty) ItemsSource = Goods?.Chunk(Columns).ToArray();
    }

    sealed class Row : StackPanel
    {
        public Row(Func<Control> newCell)
        {
            (Orientation, HorizontalAlignment) = (Orientation.Horizontal, HorizontalAlignment.Center);
            for (int i = 0; i < Columns; i++) Children.Add(newCell());
        }

        protected override void OnDataContextChanged(EventArgs e)
        {
            base.OnDataContextChanged(e);
            if (DataContext is not Widget[] goods) return;
            for (int i = 0; i < Columns; i++)
            {
                Children[i].Opacity = i < goods.Length ? 1 : 0; // an empty place keeps its width
                Children[i].IsHitTestVisible = i < goods.Length;
                Children[i].DataContext = i < goods.Length ? goods[i] : null;
            }
        }
    }
}

/// <summary>A bag.</summary>
public class BagGrid : CellGrid
{
    protected override Control NewCell() => new BagCell();
}

/// <summary>What a workshop can make.</summary>
public class CraftGrid : CellGrid
{
    protected override Control NewCell() => new CraftCell();
}

/// <summary>What the day's score buys.</summary>
public class ScoreGrid : CellGrid
{
    protected override Control NewCell() => new ScoreCell();
}
