using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;

namespace Varnok.Desktop.Look;

/// <summary>Rows that scroll. Only those in sight are drawn, and an empty list says that it is empty.</summary>
public class RowList : ItemsControl
{
    public static readonly StyledProperty<string?> KindProperty = AvaloniaProperty.Register<RowList, string?>(nameof(Kind));

    public static readonly StyledProperty<string> EmptyTextProperty = AvaloniaProperty.Register<RowList, string>(nameof(EmptyText), "这里还空着。");

    ScrollViewer? scroll;

    /// <summary>What an empty list says: best, where its rows come from.</summary>
    public string EmptyText { get => GetValue(EmptyTextProperty); set => SetValue(EmptyTextProperty, value); }

    /// <summary>
    /// What it lists. Another kind is read from its start; the same one keeps its place when something changes.
    /// </summary>
    public string? Kind { get => GetValue(KindProperty); set => SetValue(KindProperty, value); }

    public void ToStart() => scroll?.ScrollToHome();

    /// <summary>Brings a row into sight, with some of those behind it.</summary>
    public void ToRow(int place)
    {
        const int behind = 5;
        ScrollIntoView(Math.Min(place + behind, ItemCount - 1));
    }

    /// <summary>How tall the rows at the end are is only known once they are drawn.</summary>
    public void ToEnd()
    {
        for (int i = 0; i < 3; i++)
        {
            scroll?.ScrollToEnd();
            UpdateLayout();
        }
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == KindProperty) ToStart();
    }

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        scroll = e.NameScope.Find<ScrollViewer>("scroll");
    }
}
