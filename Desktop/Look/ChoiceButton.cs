using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>One of a few words: the button shows the chosen one, a tap unrolls the others.</summary>
public class ChoiceButton : Button
{
    public static readonly StyledProperty<DropDown?> ModelProperty = AvaloniaProperty.Register<ChoiceButton, DropDown?>(nameof(Model));

    readonly TextBlock chosen = new() { FontSize = 22 };
    readonly StackPanel words = new() { Spacing = 4, Margin = new(10) };
    readonly Popup popup;

    static ChoiceButton() => Shown.By<ChoiceButton, DropDown>(ModelProperty, control => control.Show());

    public DropDown? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override Type StyleKeyOverride => typeof(Button);

    public ChoiceButton()
    {
        Classes.Add("small");
        var arrow = new Avalonia.Controls.Shapes.Path { Data = Geometry.Parse("M0 0 L12 0 L6 8 Z"), VerticalAlignment = VerticalAlignment.Center };
        arrow.Bind(Avalonia.Controls.Shapes.Shape.FillProperty, this.GetObservable(ForegroundProperty).ToBinding());
        Content = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 8, Children = { chosen, arrow } };
        popup = new Popup
        {
            PlacementTarget = this, Placement = PlacementMode.BottomEdgeAlignedRight, IsLightDismissEnabled = true, ShouldUseOverlayLayer = true,
            Child = new Plaque { Fill = (IBrush)Application.Current!.FindResource("CardBrush")!, Line = (IBrush)Application.Current!.FindResource("GoldDarkBrush")!, Shade = 7, Child = words },
        };
        LogicalChildren.Add(popup);
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (Model == null) return;
        words.Children.Clear();
        foreach (var word in Model.Items)
        {
            var button = new Button { Content = word, Classes = { "small" }, MinWidth = 170 };
            if (word == Model.Value) button.Classes.Add("seal");
            button.Click += (_, _) => { popup.IsOpen = false; Model.Value = word; };
            words.Children.Add(button);
        }
        popup.IsOpen = true;
    }

    void Show()
    {
        if (Model == null) return;
        IsVisible = Model.IsShown;
        chosen.Text = Model.Value;
    }
}
