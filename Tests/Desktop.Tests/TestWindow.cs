using System.Runtime.CompilerServices;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

/// <summary>The game's real window without a screen, and a finger that taps what it can see.</summary>
sealed class TestWindow : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("varnok-test").FullName;
    readonly GameWindow window;
    readonly List<Exception> errors = [];
    readonly Options usual = Options.Current;

    public TestWindow(params string[] options) : this(1, options) { }

    public TestWindow(int seed, params string[] options)
    {
        if (options.Length > 0) Options.Current = Options.Parse(options);
        Environment.SetEnvironmentVariable("VARNOK_DATA", folder);
        var game = Beginning.Now(isSilent: true);
        game.Started.Wait();
        game.Session.Randoms.Seed = seed;
        game.Session.Stage.Failed += errors.Add;
        window = new GameWindow(Options.Current, game);
        window.Show();
        Pass(1);
        while (Top is Splash cover) // nobody has played here before; it takes a moment to go
        {
            Tap(cover.Anywhere);
            Pass(1);
        }
    }

    /// <summary>The frontmost window of the game.</summary>
    public Window Top => Session.Current.Stage.Top!;

    /// <summary>From now on time passes only as far as the test lets it.</summary>
    public void HoldTime() => window.Clock.IsByHand = true;

    /// <summary>Lets game time pass and everything find its place.</summary>
    public void Pass(float seconds)
    {
        for (int i = 0; i < seconds / Stage.StepSeconds; i++) window.Clock.Step();
        Dispatcher.UIThread.RunJobs();
        window.UpdateLayout();
    }

    /// <summary>Reads what a world begins with, page after page.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)] // no page stays on the stack
    public void ReadOn()
    {
        while (Top is ContinuePlot tale)
        {
            Pass(4);
            Tap(tale.m_oClickGo);
        }
    }

    /// <summary>
    /// Taps the middle of the button that shows this model, like a finger: whatever lies there gets the tap.
    /// </summary>
    public void Tap(BtnC model)
    {
        var button = window.GetVisualDescendants().OfType<TapButton>().First(button => button.Model == model && button.IsEffectivelyVisible);
        Tap(button);
    }

    /// <summary>The first control of this kind that can be seen.</summary>
    public T Find<T>(Func<T, bool> isWanted) where T : Control =>
        window.GetVisualDescendants().OfType<T>().First(control => control.IsEffectivelyVisible && isWanted(control));

    /// <summary>Texts that run over their edge by half a character or more: nobody can read how they end.</summary>
    public IEnumerable<string> CutOff =>
        from text in window.GetVisualDescendants().OfType<TextBlock>()
        where text.IsEffectivelyVisible && (text.TextLayout.TextLines.Any(line => line.Width > text.Bounds.Width + text.FontSize / 2) || RunsOver(text))
        select text.Inlines is { Count: > 0 } parts ? parts.Text! : text.Text!;

    /// <summary>Does it go on beyond its column, below whatever stands beside it?</summary>
    static bool RunsOver(TextBlock text) => text.GetVisualAncestors().TakeWhile(around => around is StackPanel or Grid).Any(around =>
        text.TranslatePoint(new(text.Bounds.Width, 0), around)!.Value.X > around.Bounds.Width + text.FontSize / 2);

    /// <summary>Large red buttons of the frontmost page that Enter doesn't press.</summary>
    public IEnumerable<string> DeafToEnter =>
        from button in window.GetVisualDescendants().OfType<TapButton>()
        where button.IsEffectivelyVisible && button.Classes.Contains("seal") && !button.Classes.Contains("small")
        where button.Model is { } model && model.Window == Top && model != Top.MainButton
        select button.Model!.Text;

    /// <summary>Whatever Enter presses now although nobody sees it.</summary>
    public string? PressedUnseen => Top.MainButton is { IsInReach: true, Text.Length: > 0 } main
        && !window.GetVisualDescendants().OfType<Control>().Any(control => control.IsEffectivelyVisible && ((control as TapButton)?.Model == main || control.DataContext == main))
            ? main.Text : null;

    /// <summary>Texts of the frontmost page that run on over the button by which one leaves it.</summary>
    public IEnumerable<string> OnMainButton =>
        from button in window.GetVisualDescendants().OfType<TapButton>()
        where button.IsEffectivelyVisible && button.Model is { Text.Length: > 0 } main && main == Top.MainButton
        from text in button.GetVisualAncestors().OfType<UserControl>().First().GetVisualDescendants().OfType<TextBlock>()
        where text.IsEffectivelyVisible && !text.GetVisualAncestors().Any(around => around == button || around is ScrollViewer)
        let shared = PlaceOf(text).Intersect(PlaceOf(button))
        where shared.Width > 0 && shared.Height > text.FontSize
        select text.Inlines is { Count: > 0 } parts ? parts.Text! : text.Text!;

    Rect PlaceOf(Control control) => new(control.TranslatePoint(default, window)!.Value, control.TranslatePoint(new(control.Bounds.Width, control.Bounds.Height), window)!.Value);

    public void Tap(Control control) => Tap(control, new(control.Bounds.Width / 2, control.Bounds.Height / 2));

    /// <summary>Taps a point of a control, or whatever comes to lie there between the taps of somebody who can't wait.</summary>
    public void Tap(Control control, Point place, int times = 1, float apart = 0.1f)
    {
        var point = control.TranslatePoint(place, window)!.Value;
        for (; times > 0; times--)
        {
            window.MouseDown(point, MouseButton.Left);
            window.MouseUp(point, MouseButton.Left);
            Pass(times > 1 ? apart : 0.5f);
        }
    }

    public void PointAt(Point place) => window.MouseMove(place);

    /// <summary>Drags a control's middle so far, and lets go.</summary>
    public void Drag(Control control, Vector way)
    {
        var from = control.TranslatePoint(new Point(control.Bounds.Width / 2, control.Bounds.Height / 2), window)!.Value;
        window.MouseDown(from, MouseButton.Left);
        window.MouseMove(from + way, RawInputModifiers.LeftMouseButton);
        window.MouseUp(from + way, MouseButton.Left);
        window.UpdateLayout();
    }

    public void Write(string text) => window.KeyTextInput(text);

    public void Press(PhysicalKey key)
    {
        window.KeyPressQwerty(key, RawInputModifiers.None);
        window.KeyReleaseQwerty(key, RawInputModifiers.None);
        Pass(0.5f);
    }

    /// <summary>Presses a key several times in a hurry, or holds it down until it has told so as often.</summary>
    public void Hurry(PhysicalKey key, int times, bool isHeld = false)
    {
        for (; times > 0; times--)
        {
            window.KeyPressQwerty(key, RawInputModifiers.None);
            if (!isHeld || times == 1) window.KeyReleaseQwerty(key, RawInputModifiers.None);
            Pass(0.05f);
        }
    }

    public void Dispose()
    {
        window.Close();
        Directory.Delete(folder, recursive: true);
        Options.Current = usual;
        Assert.Empty(errors);
    }
}
