using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;

namespace Varnok.Desktop.Look;

/// <summary>Shows a button of the game. Its text is the button's own unless the view gives it other content.</summary>
public class TapButton : Button
{
    public static readonly StyledProperty<BtnC?> ModelProperty = AvaloniaProperty.Register<TapButton, BtnC?>(nameof(Model));

    bool wasClicked;

    static TapButton() => Shown.By<TapButton, BtnC>(ModelProperty, control => control.Show());

    public BtnC? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>
    /// A quick tap is released before the pressed look is drawn; the toolkit then no longer finds the button under the
    /// finger and forgets the tap.
    /// </summary>
    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        bool isTap = IsPressed && new Rect(Bounds.Size).Contains(e.GetPosition(this));
        wasClicked = false;
        base.OnPointerReleased(e);
        if (isTap && !wasClicked && ClickMode == ClickMode.Release) OnClick();
    }

    protected override void OnClick()
    {
        wasClicked = true;
        base.OnClick();
        if (Model is not { } button) return;
        if (Session.IsOpen) Manage.GI().playerMusic("菜单1");
        button.Click();
    }

    void Show()
    {
        if (Model == null) return;
        IsVisible = Model.IsShown;
        IsEnabled = Model.IsEnabled;
        if (Content is null or InkText) (Content as InkText ?? (InkText)(Content = new InkText { OnDark = Classes.Contains("seal") || Classes.Contains("ink") })).Markup = Model.Text;
    }
}
