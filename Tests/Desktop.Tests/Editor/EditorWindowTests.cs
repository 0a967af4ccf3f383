/*
 * Drives the map editor through its real window, mostly by taps, and looks at the controls as well
 * as at the models behind them. Nearly every test opens the desk directly with "--edit"; one comes
 * to it through the start menu and leaves it again. The tools in EM_Control and the map in EM_UIMa
 * open the tables and pages that are filled in, and saving these changes the place that the game
 * then shows.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Varnok.Desktop.Editor;
using Varnok.Desktop.Explore;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class EditorWindowTests
{
    /// <summary>
    /// Tools, map and table lie beside the page of the game; fingers must reach them there, and cards above them.
    /// </summary>
    [AvaloniaFact]
    public void A_place_is_drawn_gets_somebody_and_he_can_be_talked_to()
    {
        using var game = new TestWindow("--edit");
        game.Pass(1);
        var tools = EM_Control.GI()!;
        game.Tap(tools.m_oNewPlace);
        game.Tap(EM_UIMa.GI()!.listNewPlace.Single(mark => mark.m_oPos == (1, 0)));
        game.Tap(ExploreManage.GI()!.getKuang()["x_1_y_0"]);
        game.Tap(tools.m_oAddPerson);
        game.Tap(EM_ChangeData.GI()!.m_oAdd);
        // The cells of the new entry are filled in order, the first with 阿飞, the second with 借伞;
        // Zip stops there. Each text is set on the control that shows the cell, as typing would
        // do, and not on the model.
        foreach (var (cell, text) in EM_ChangeData.GI()!.List_EMC[0].listD.Zip(["阿飞", "借伞"]))
            game.Find<Cell>(shown => shown.Model == cell).Text = text;
        game.Tap(EM_ChangeData.GI()!.m_oSave);
        game.Pass(1);
        game.Tap(ExploreManage.GI()!.m_ListNPCBtn.Single());
        game.Pass(1);
        Assert.Equal("阿飞", CharacterManage.GI().getTopWin()!.getCharacterName());
        game.Tap(CharacterManage.GI().getTopWin()!.Buttons.Single());
        game.Pass(1);
        Assert.Contains("打开行动", CharacterManage.GI().getTopWin()!.m_oLabel.Text, StringComparison.Ordinal);
    }

    [AvaloniaFact]
    public void As_much_as_can_be_written_about_a_place_can_be_read_there()
    {
        using var game = new TestWindow("--edit");
        game.Tap(ExploreManage.GI()!.getKuang()["x_0_y_0"]);
        // Both boxes are filled to their MaxLength. The sentence has 8 characters and is repeated
        // 8 times, so the slice works for a limit of up to 64 and throws above that.
        var page = Session.Current.Stage.Find<EM_MapOne>()!;
        (page.m_oTitle.Text, page.m_oExplain.Text) = (new('渡', page.m_oTitle.MaxLength), string.Concat(Enumerable.Repeat("船不在，绳子在。", 8))[..page.m_oExplain.MaxLength]);
        game.Tap(page.m_oSave);
        game.Pass(1);
        var told = game.Find<InkText>(text => text.Model == ExploreManage.GI()!.m_oPlaceL);
        // Counts the characters that were really laid out in lines. Were the text cut off on the
        // board, the sum would be smaller than what was written.
        Assert.InRange(told.TextLayout.TextLines.Sum(line => line.Length), page.m_oExplain.Text.Length, int.MaxValue);
    }

    [AvaloniaFact]
    public void A_desk_on_which_something_was_written_does_not_close_without_a_question()
    {
        using var game = new TestWindow("--edit");
        game.Tap(ExploreManage.GI()!.getKuang()["x_0_y_0"]);
        Session.Current.Stage.Find<EM_MapOne>()!.m_oTitle.Text = "渡口";
        var window = (Avalonia.Controls.Window)TopLevel.GetTopLevel(game.Find<EM_UIMaView>(_ => true))!;
        // Closing is only a request here: the window must still be there half a second later. It
        // is m_oCancel of the question, not m_oOk, that lets it go.
        window.Close();
        game.Pass(0.5f);
        Assert.True(window.IsVisible);
        game.Tap(ConfirmWin.GI()!.m_oCancel);
        Assert.False(window.IsVisible);
    }

    /// <summary>From the page with the three doors to the desk, and back to the life.</summary>
    [AvaloniaFact]
    public void The_desk_has_a_door_in_the_game_and_one_back()
    {
        using var game = new TestWindow();
        // Measures anew at each call, while the variable below keeps the width from before the
        // desk was opened.
        double Width() => TopLevel.GetTopLevel(game.Find<Control>(_ => true))!.Width;
        double width = Width();
        Manage.GI().ShowStartWin();
        game.Pass(1);
        game.Tap(StartMenu.GI()!.DrawGo);
        for (int i = 0; i < 20 && EM_UIMa.GI() == null; i++) game.Pass(0.2f);
        // The desk must make the window more than twice as wide; at the end exactly the old width
        // is expected again.
        Assert.True(Width() > 2 * width);
        game.Tap(EM_UIMa.GI()!.m_oControl.GoBack);
        game.Pass(1);
        game.Tap(StartMenu.GI()!.LifeGo);
        for (int i = 0; i < 20 && MainBaseWin.GI() == null; i++) game.Pass(0.2f);
        Assert.Equal((World.Life, width), (Session.Current.World, Width()));
    }

    /// <summary>Everything that there is can be picked; drawn is what one sees of it.</summary>
    [AvaloniaFact]
    public void A_long_list_is_there_at_once()
    {
        using var game = new TestWindow("--edit");
        EM_UIMa.GI()!.ShowChangeData("", null, new() { [""] = new(200, [.. Enumerable.Range(0, 700).Select(number => $"{number}")]) });
        game.Pass(1);
        // Of the 700 entries only some may have a cell of their own. At least 5 shows that the
        // list isn't empty, at most 50 that the rest has no controls.
        Assert.InRange(game.Find<EM_ChangeDataView>(_ => true).GetVisualDescendants().OfType<Cell>().Count(), 5, 50);
    }

    [AvaloniaFact]
    public void Whoever_filters_sees_the_first_that_fits()
    {
        using var game = new TestWindow("--edit");
        EM_UIMa.GI()!.ShowChangeData("", null, new() { ["名"] = new(200, [.. Enumerable.Range(0, 700).Select(number => $"{number}")]) }, set: new() { isShowLimit = true });
        game.Pass(1);
        var list = game.Find<ScrollViewer>(list => list.Name == "Scroll");
        list.ScrollToEnd();
        game.Pass(0.2f);
        Assert.True(list.Offset.Y > 0);
        // The filter is set while the list stands at its end. An offset that was kept, or only cut
        // down to a shorter list, would fail the check for exactly 0.
        EM_ChangeData.GI()!.m_oLimitInput.Text = "1";
        game.Pass(0.2f);
        Assert.Equal(0, list.Offset.Y);
    }

    /// <summary>From far away one sees where the land ends; it follows a hand from there at once.</summary>
    [AvaloniaFact]
    public void The_land_follows_a_hand_from_its_rim()
    {
        using var game = new TestWindow("--edit");
        for (int x = 1; x <= 5; x++) EM_Control.GI()!.NewPlace((x, 0));
        EM_Control.GoToMapPos((5, 0));
        for (int i = 0; i < 5; i++) EM_UIMa.GI()!.Cam.Turn(-1);
        game.Pass(1);
        var land = game.Find<LiveMap>(_ => true);
        // M31 is the horizontal shift in the transform of the sheet.
        double Place() => land.Sheet!.RenderTransform!.Value.M31;
        double rim = Place();
        game.Drag(land, new(20, 0));
        // The hand goes 20 to the right, and more than 10 of it must reach the land. If the view
        // had noted a position beyond the rim, the drag would first be used up on the way back
        // from there.
        Assert.True(Place() > rim + 10, $"{Place()} after {rim}");
    }
}
