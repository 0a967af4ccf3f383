using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Editor;

/// <summary>Where the editor's user writes.</summary>
public sealed class Cell : TextBox
{
    public static readonly StyledProperty<Input?> ModelProperty = AvaloniaProperty.Register<Cell, Input?>(nameof(Model));

    static Cell() => Shown.By<Cell, Input>(ModelProperty, cell => cell.Show());

    public Cell() => TextChanged += (_, _) => Write();

    public Input? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    void Show()
    {
        if (Model is not { } model) return;
        (IsVisible, PlaceholderText, MaxLength) = (model.IsShown, model.Hint, model.MaxLength);
        if (Text != model.Text) Text = model.Text;
        bool isFixed = model is EM_CD_Cell { IsFixed: true };
        (IsReadOnly, IsHitTestVisible, Focusable) = (isFixed, !isFixed, !isFixed);
        Classes.Set("fixed", isFixed);
    }

    /// <summary>Characters that don't belong there never stay.</summary>
    void Write()
    {
        if (Model is not { } model || Text == model.Text) return;
        string allowed = model.Validation.Clean(Text ?? "");
        if (model is EM_CD_Cell cell) cell.Write(allowed);
        else model.Text = allowed;
        if (Text != model.Text) Text = model.Text;
    }
}
