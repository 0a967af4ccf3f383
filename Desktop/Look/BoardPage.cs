using Avalonia;
using Avalonia.Controls;
using Avalonia.Media.Imaging;

namespace Varnok.Desktop.Look;

/// <summary>A whole page with one board: the way back, a title over the landscape, something in the corner, and the board's content.</summary>
public class BoardPage : ContentControl
{
    public static readonly StyledProperty<Label?> TitleProperty = AvaloniaProperty.Register<BoardPage, Label?>(nameof(Title));
    public static readonly StyledProperty<BtnC?> BackProperty = AvaloniaProperty.Register<BoardPage, BtnC?>(nameof(Back));
    public static readonly StyledProperty<object?> CornerProperty = AvaloniaProperty.Register<BoardPage, object?>(nameof(Corner));
    public static readonly StyledProperty<Bitmap?> SceneProperty = AvaloniaProperty.Register<BoardPage, Bitmap?>(nameof(Scene));

    public Label? Title { get => GetValue(TitleProperty); set => SetValue(TitleProperty, value); }
    public BtnC? Back { get => GetValue(BackProperty); set => SetValue(BackProperty, value); }
    public object? Corner { get => GetValue(CornerProperty); set => SetValue(CornerProperty, value); }

    /// <summary>The place it happens in; the valley unless the view says otherwise.</summary>
    public Bitmap? Scene { get => GetValue(SceneProperty); set => SetValue(SceneProperty, value); }

    public BoardPage() => Scene = Pictures.Get("景/山谷");
}
