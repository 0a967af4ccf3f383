using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>One setting: what it is about, and the button that changes it.</summary>
public partial class SettingRow : UserControl
{
    public static readonly StyledProperty<BtnC?> ModelProperty = AvaloniaProperty.Register<SettingRow, BtnC?>(nameof(Model));
    public static readonly StyledProperty<string?> TitleProperty = AvaloniaProperty.Register<SettingRow, string?>(nameof(Title));
    public static readonly StyledProperty<string?> HintProperty = AvaloniaProperty.Register<SettingRow, string?>(nameof(Hint));

    public BtnC? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }
    public string? Title { get => GetValue(TitleProperty); set => SetValue(TitleProperty, value); }
    public string? Hint { get => GetValue(HintProperty); set => SetValue(HintProperty, value); }
    public string Picture { set => Glyph.Source = Pictures.Get("物/按钮" + value); }

    /// <summary>What the button does, when its text in the game tells how things are now.</summary>
    public string Act { set => Tap.Content = value; }

    public SettingRow() => InitializeComponent();
}
