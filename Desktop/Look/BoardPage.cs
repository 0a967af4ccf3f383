using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Look;

/// <summary>
/// A whole page with one board: the way back, a title over the landscape, something in the corner, and the board's content.
/// A strip below the board can hold what belongs to all its rows. A page about a person shows his portrait beside the title; a page of several has tabs on the board's edge.
/// </summary>
public class BoardPage : ContentControl
{
    public static readonly StyledProperty<Label?> TitleProperty = AvaloniaProperty.Register<BoardPage, Label?>(nameof(Title));
    public static readonly StyledProperty<BtnC?> BackProperty = AvaloniaProperty.Register<BoardPage, BtnC?>(nameof(Back));
    public static readonly StyledProperty<object?> CornerProperty = AvaloniaProperty.Register<BoardPage, object?>(nameof(Corner));
    public static readonly StyledProperty<object?> FootProperty = AvaloniaProperty.Register<BoardPage, object?>(nameof(Foot));
    public static readonly StyledProperty<Picture?> SceneProperty = AvaloniaProperty.Register<BoardPage, Picture?>(nameof(Scene));
    public static readonly StyledProperty<string?> PortraitProperty = AvaloniaProperty.Register<BoardPage, string?>(nameof(Portrait));
    public static readonly StyledProperty<BtnC?> LookProperty = AvaloniaProperty.Register<BoardPage, BtnC?>(nameof(Look));
    public static readonly StyledProperty<string?> SealProperty = AvaloniaProperty.Register<BoardPage, string?>(nameof(Seal));
    public static readonly StyledProperty<IReadOnlyList<BtnC>?> TabsProperty = AvaloniaProperty.Register<BoardPage, IReadOnlyList<BtnC>?>(nameof(Tabs));
    public static readonly StyledProperty<string?> ChosenProperty = AvaloniaProperty.Register<BoardPage, string?>(nameof(Chosen));
    public static readonly DirectProperty<BoardPage, Picture?> FaceProperty = AvaloniaProperty.RegisterDirect<BoardPage, Picture?>(nameof(Face), page => page.Face);

    public Label? Title { get => GetValue(TitleProperty); set => SetValue(TitleProperty, value); }
    public BtnC? Back { get => GetValue(BackProperty); set => SetValue(BackProperty, value); }
    public object? Corner { get => GetValue(CornerProperty); set => SetValue(CornerProperty, value); }

    /// <summary>What lies below the board, 70 high.</summary>
    public object? Foot { get => GetValue(FootProperty); set => SetValue(FootProperty, value); }

    /// <summary>The place it happens in; the valley unless the view says otherwise.</summary>
    public Picture? Scene { get => GetValue(SceneProperty); set => SetValue(SceneProperty, value); }

    /// <summary>Name of the portrait beside the title.</summary>
    public string? Portrait { get => GetValue(PortraitProperty); set => SetValue(PortraitProperty, value); }

    /// <summary>What a tap on the portrait does.</summary>
    public BtnC? Look { get => GetValue(LookProperty); set => SetValue(LookProperty, value); }

    /// <summary>A word on a seal below the title.</summary>
    public string? Seal { get => GetValue(SealProperty); set => SetValue(SealProperty, value); }

    public IReadOnlyList<BtnC>? Tabs { get => GetValue(TabsProperty); set => SetValue(TabsProperty, value); }

    /// <summary>Name of the tab whose page is seen.</summary>
    public string? Chosen { get => GetValue(ChosenProperty); set => SetValue(ChosenProperty, value); }

    public Picture? Face => string.IsNullOrEmpty(Portrait) ? null : Pictures.Get("人/" + Portrait);

    public BoardPage() => Scene = Pictures.Get("景/山谷");

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == PortraitProperty) RaisePropertyChanged(FaceProperty, null, Face);
        else if (change.Property == TabsProperty) PseudoClasses.Set(":tabs", Tabs is { Count: > 0 });
        else if (change.Property == FootProperty) PseudoClasses.Set(":foot", Foot != null);
    }
}
