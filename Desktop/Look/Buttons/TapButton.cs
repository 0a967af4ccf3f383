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
        PseudoClasses.Set(":vain", !Model.IsOfUse);
        if (Content is not (null or InkText)) return;
        var words = Content as InkText ?? (InkText)(Content = new InkText());
        words.OnDark = Classes.Contains("ink") || Classes.Contains("seal") && Model.IsOfUse;
        words.Markup = Model.Text;
    }
}
