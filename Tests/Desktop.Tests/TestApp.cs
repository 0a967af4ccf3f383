/*
 * Has the tests run in the program's own headless application, with one instance for the whole
 * assembly.
 */
using Avalonia;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Varnok.Desktop.Tests;

[assembly: AvaloniaTestApplication(typeof(TestApp))]
[assembly: AvaloniaTestIsolation(AvaloniaTestIsolationLevel.PerAssembly)]

namespace Varnok.Desktop.Tests;

static class TestApp
{
    public static AppBuilder BuildAvaloniaApp() => Program.BuildHeadless();
}
