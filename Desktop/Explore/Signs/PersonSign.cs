using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>
/// Who or what waits at a place: a face in its frame, or the woodcut of a well, a gate, a boat. What has neither keeps
/// its name alone.
/// </summary>
sealed class PersonSign : Decorator
{
    public static readonly StyledProperty<Sprite?> ModelProperty = AvaloniaProperty.Register<PersonSign, Sprite?>(nameof(Model));

    public Sprite? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    static PersonSign() => Shown.By<PersonSign, Sprite>(ModelProperty, control => control.Show());

    void Show()
    {
        Child = Model is not { Picture: { Length: > 0 } name } ? null
            : Pictures.Find("人/" + (Looks.GI().FaceOf(name, playerAge: 30) is { Length: > 0 } known ? VK_TouXiang.GI().OthersThanMine(known) : name)) is { } face
                ? Framed(new Painting { Source = face, Width = 46, Height = 57 })
            : Marks.Heard(name) is { } woodcut ? new Emblem { Source = woodcut, Width = 62, Height = 57 } : null;
        IsVisible = Child != null;
    }

    static Border Framed(Control face) =>
        new() { BorderBrush = MapPlace.Brush("NightBrush"), BorderThickness = new(2.5), Child = face };
}
