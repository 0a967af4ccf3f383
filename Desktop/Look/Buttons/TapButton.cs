using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Look;

/// <summary>Shows a button of the game. Its text is the button's own unless the view gives it other content.</summary>
public class TapButton : QuickButton
{
    public static readonly StyledProperty<BtnC?> ModelProperty = AvaloniaProperty.Register<TapButton, BtnC?>(nameof(Model));

    static TapButton() => Shown.By<TapButton, BtnC>(ModelProperty, control => control.Show());

    public BtnC? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override void OnClick()
    {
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
