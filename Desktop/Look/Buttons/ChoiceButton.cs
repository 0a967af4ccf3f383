using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>One of a few words: the button shows the chosen one, a tap unrolls the others.</summary>
public class ChoiceButton : QuickButton
{
    public static readonly StyledProperty<DropDown?> ModelProperty = AvaloniaProperty.Register<ChoiceButton, DropDown?>(nameof(Model));

    readonly TextBlock chosen = new() { FontSize = 22 };
    readonly StackPanel words = new() { Spacing = 4, Margin = new(10) };
    readonly LayoutTransformControl roll;
    readonly Popup popup;

    static ChoiceButton() => Shown.By<ChoiceButton, DropDown>(ModelProperty, control => control.Show());

    public DropDown? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    public ChoiceButton()
    {
        Classes.Add("small");
        var arrow = new Avalonia.Controls.Shapes.Path { Data = Geometry.Parse("M0 0 L12 0 L6 8 Z"), VerticalAlignment = VerticalAlignment.Center };
        arrow.Bind(Avalonia.Controls.Shapes.Shape.FillProperty, this.GetObservable(ForegroundProperty).ToBinding());
        Content = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 8, Children = { chosen, arrow } };
        roll = new LayoutTransformControl
        {
            Child = new Plaque
            {
                Fill = (IBrush)Application.Current!.FindResource("CardBrush")!,
                Line = (IBrush)Application.Current!.FindResource("GoldDarkBrush")!,
                Shade = 7,
                Child = words,
            },
        };
        TextElement.SetFontFamily(roll, (FontFamily)Application.Current!.FindResource("KaiFont")!);
        popup = new Popup
        {
            PlacementTarget = this,
            Placement = PlacementMode.BottomEdgeAlignedRight,
            IsLightDismissEnabled = true,
            ShouldUseOverlayLayer = true,
            Child = roll,
        };
        LogicalChildren.Add(popup);
        KeyboardNavigation.SetTabNavigation(words, KeyboardNavigationMode.Cycle);
        words.KeyDown += OnWordsKeyDown;
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (Model == null) return;
        words.Children.Clear();
        foreach (var word in Model.Items)
        {
            var button = new QuickButton { Content = word, Classes = { "small" }, MinWidth = 170 };
            if (word == Model.Value) button.Classes.Add("seal");
            button.Click += (_, _) => { popup.IsOpen = false; Model.Choose(word); };
            words.Children.Add(button);
        }
        double scale = TopLevel.GetTopLevel(this) is { } screen ? this.TransformToVisual(screen)?.M11 ?? 1 : 1;
        roll.LayoutTransform = new ScaleTransform(scale, scale); // it lies above the page, which scales as a whole
        popup.IsOpen = true;
        words.Children.FirstOrDefault(word => word.Classes.Contains("seal"))?.Focus(NavigationMethod.Directional);
    }

    /// <summary>Arrows walk through the words; Esc rolls them up and nothing else.</summary>
    void OnWordsKeyDown(object? sender, KeyEventArgs e)
    {
        int step = e.Key switch { Key.Up => -1, Key.Down => 1, _ => 0 };
        if (step != 0)
            words.Children[Math.Clamp(words.Children.ToList().FindIndex(word => word.IsFocused) + step, 0, words.Children.Count - 1)]
                .Focus(NavigationMethod.Directional);
        else if (e.Key == Key.Escape) { popup.IsOpen = false; Focus(); }
        else return;
        e.Handled = true;
    }

    void Show()
    {
        if (Model == null) return;
        IsVisible = Model.IsShown;
        chosen.Text = Model.Value;
    }
}
