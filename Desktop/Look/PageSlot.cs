using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Templates;
using Avalonia.Metadata;

namespace Varnok.Desktop.Look;

/// <summary>One page of a window that has several. It is built when it is first turned to, and stays.</summary>
public class PageSlot : Decorator
{
    public static readonly StyledProperty<string?> ChosenProperty = AvaloniaProperty.Register<PageSlot, string?>(nameof(Chosen));

    /// <summary>The page that is seen.</summary>
    public string? Chosen { get => GetValue(ChosenProperty); set => SetValue(ChosenProperty, value); }

    /// <summary>The name of this one.</summary>
    public string Page { get; set; } = "";

    [Content]
    public IDataTemplate? Template { get; set; }

    public PageSlot() => IsVisible = false;

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ChosenProperty || change.Property == DataContextProperty) Turn();
    }

    void Turn()
    {
        IsVisible = Chosen == Page && DataContext != null;
        if (IsVisible) Child ??= Template?.Build(DataContext);
    }
}
