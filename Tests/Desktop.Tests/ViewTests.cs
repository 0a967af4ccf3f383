/*
 * Checks the game's windows for what a player would stumble over, such as text cut off, a covered
 * main button or a control deaf to Enter. Screens are opened in a TestWindow through Samples,
 * UIManage or LoginWin, then Pass lets time go by, and only after that is the page examined. Two
 * tests need no such window: one goes through the Window types by reflection, the other reads the
 * .axaml sources from disk and compares them with the controls.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public partial class ViewTests
{
    [Fact]
    public void Every_window_of_the_game_has_a_view()
    {
        var blind = typeof(Window).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Window)) && !type.IsAbstract && !Views.Has(type));
        Assert.Empty(blind.Select(type => type.Name));
    }

    [AvaloniaFact]
    public void Every_sample_opens_and_goes_back()
    {
        using var game = new TestWindow();
        // Findings are gathered over all samples and asserted after the loop, so one run names
        // each sample that fails instead of stopping at the first.
        List<string> cut = [], covering = [], deaf = [], unseen = [];
        foreach (var name in Samples.Names)
        {
            Samples.Close();
            Samples.Open(name);
            game.Pass(0.5f);
            cut.AddRange(game.CutOff.Select(text => $"{name}: {text}"));
            covering.AddRange(game.OnMainButton.Select(text => $"{name}: {text}"));
            if (game.Top is not (LifeBook or UI_SelRoleTask)) deaf.AddRange(game.DeafToEnter.Select(text => $"{name}: {text}")); // there it goes on reading, and keeps a plan
            if (game.PressedUnseen is { } pressed) unseen.Add($"{name}: {pressed}");
        }
        Assert.Empty(Pictures.Missing);
        Assert.Equal([], unseen);
        Assert.Empty(cut);
        Assert.Empty(covering);
        Assert.Empty(deaf);
    }

    /// <summary>
    /// Both slots hold the same year, month and day, so the date alone cannot tell them apart; the
    /// entry also has to show the hour, which 点 stands for.
    /// </summary>
    [AvaloniaFact]
    public void Stories_that_were_put_down_on_one_day_of_theirs_can_be_told_apart()
    {
        using var game = new TestWindow();
        foreach (string slot in (string[])["jq_kept1", "jq_kept2"]) SaveFiles.Write(SaveData.PathOf(slot), """{"m_uYear":1,"m_uMonth":1,"m_uDay":31}""");
        UIManage.GI().ShowMiniWin(MiniWin.StorySaves);
        game.Pass(0.5f);
        Assert.Contains("点", MiniWin.GI()!.listP[0].Text, StringComparison.Ordinal);
        Assert.Empty(game.CutOff);
    }

    [AvaloniaFact]
    public void Why_the_gate_above_stays_shut_can_be_read_to_its_end()
    {
        using var game = new TestWindow();
        LoginWin.Open().Fail(Loading.Outdated);
        game.Pass(0.5f);
        Assert.Empty(game.CutOff);
    }

    [AvaloniaFact]
    public void A_card_that_comes_while_the_game_waits_covers_the_page_and_not_the_wait()
    {
        using var game = new TestWindow();
        var page = game.Find<Page>(_ => true);
        // The page's own sheet is fetched before the wait and the card appear, since both may add
        // sheets that would then come last.
        var ground = page.Children.OfType<Sheet>().Last(sheet => sheet.IsHitTestVisible);
        UIManage.GI().ShowWaitTime(isMain: true);
        game.Pass(0.1f);
        UIManage.GI().ShowConfirmWin("碗洗了么？", () => { });
        game.Pass(0.5f);
        // The veiled sheet is the card's. What it covers must be the page's sheet from before, not
        // the one that belongs to the wait.
        Assert.Same(ground, page.GroundBelow(page.Children.OfType<Sheet>().Last(sheet => sheet.HasVeil)));
    }

    [AvaloniaTheory]
    [InlineData("LianQiUI", 1)]
    [InlineData("LianQiUIFood", 0)] // nobody cooks with talismans
    public void A_button_has_its_ground_only_where_it_is_seen(string workshop, int grounds)
    {
        using var game = new TestWindow();
        Samples.Open(workshop);
        game.Pass(0.5f);
        Assert.Equal(grounds, game.Find<Panel>(panel => panel.Name == "Corner").Children.OfType<Plaque>().Count());
    }

    [AvaloniaFact]
    public void A_late_place_in_the_contest_is_seen_without_scrolling()
    {
        using var game = new TestWindow();
        Samples.Open("ContestResult");
        game.Pass(1);
        var places = game.Find<InkText>(text => text.Name == "Words");
        var room = game.Find<ScrollViewer>(room => room.Name == "WordsRoom");
        // The marked place has to lie below the first screenful, otherwise it would be visible
        // without any scrolling and the next check would prove nothing.
        Assert.True(places.MarkTop > room.Viewport.Height);
        // The upper bound leaves room for a whole line. With a viewport of 300, lines of 30 and a
        // mark at 500, the offset has to be between 230 and 500.
        Assert.InRange(places.MarkTop - room.Offset.Y, 0, room.Viewport.Height - places.LineHeight);
    }

    /// <summary>
    /// The compiler fills in the path of this source file, so the tests that use it need the source
    /// tree at the place where it was compiled.
    /// </summary>
    static string Sources([CallerFilePath] string here = "") =>
        Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "../../Desktop"));

    [AvaloniaFact]
    public void A_style_calls_a_control_by_the_name_to_which_it_answers()
    {
        // A lookup gives an empty sequence for an unknown name, so selectors for types of other
        // assemblies drop out by themselves; it also bears two types of the same name.
        var controls = typeof(TapButton).Assembly.GetTypes().ToLookup(type => type.Name);
        // Avalonia matches a type in a selector against the control's StyleKey. A subclass that
        // keeps the key of its base is therefore never reached by its own name, and its style does
        // nothing without any error. The key can only be read from an instance, which is why types
        // without a public parameterless constructor are passed over.
        var deaf = from file in Directory.GetFiles(Sources(), "*.axaml", SearchOption.AllDirectories)
                   from Match selector in Selector().Matches(File.ReadAllText(file))
                   from Match name in Named().Matches(selector.Value)
                   from type in controls[name.Groups[1].Value]
                   where type.GetConstructor([]) != null && Activator.CreateInstance(type) is StyledElement control && control.StyleKey != type
                   select $"{Path.GetFileName(file)}: {selector.Value}";
        Assert.Equal([], deaf);
    }

    [GeneratedRegex("Selector=\"[^\"]+\"")] private static partial Regex Selector();
    /// <summary>
    /// Takes the name after a namespace prefix: look|TapButton gives TapButton. Names without a
    /// prefix are not examined.
    /// </summary>
    [GeneratedRegex(@"\|(\w+)")] private static partial Regex Named();
}
