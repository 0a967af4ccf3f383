using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;

namespace Varnok.Desktop.Look;

/// <summary>
/// A button that hears every tap. A quick one is released before the pressed look is drawn; the toolkit then no longer
/// finds the button under the finger and forgets the tap.
/// </summary>
public class QuickButton : Button
{
    bool wasClicked;

    protected override Type StyleKeyOverride => typeof(Button);

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        bool isTap = IsPressed && new Rect(Bounds.Size).Contains(e.GetPosition(this));
        wasClicked = false;
        base.OnPointerReleased(e);
        if (isTap && !wasClicked && ClickMode == ClickMode.Release) OnClick();
    }

    /// <summary>Enter belongs to the window's main button, unless one has come here with the keyboard.</summary>
    internal static bool IsMeant(Button button, KeyEventArgs e) => e.Key != Key.Enter || button.Classes.Contains(":focus-visible");

    protected override void OnKeyDown(KeyEventArgs e)
    {
        if (IsMeant(this, e)) base.OnKeyDown(e);
    }

    protected override void OnClick()
    {
        wasClicked = true;
        base.OnClick();
    }
}
