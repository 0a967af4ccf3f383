/*
 * Plays through the pages about the player himself: equipping a sword from the bag, seeing the
 * numbers that points change, and having an attribute explained. The first test walks there by
 * tapping, while the others start on their page through the window's options.
 */
using Avalonia.Headless.XUnit;
using Varnok.Desktop.Items;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class MyselfTests
{
    [AvaloniaFact]
    public void A_sword_is_found_in_the_bag_and_put_on_by_tapping()
    {
        using var game = new TestWindow();
        game.ReadOn();
        var main = MainBaseWin.GI()!;
        main.getPD().addGoods4Bag("青钢剑", 1);

        game.Tap(main.m_oState);
        // Tap by model looks only for a TapButton, so this tab is found as a control, by the model
        // in its Tag.
        game.Tap(game.Find<Avalonia.Controls.RadioButton>(tab => tab.Tag is BtnC { Name: "背包" }));
        game.Tap(game.Find<BagCell>(cell => cell.DataContext is BagL_Click));
        game.Tap(((WinClickShow)game.Top).Buttons[0]);

        Assert.NotNull(main.getPD().getPDEDByType("武器"));
    }

    [AvaloniaFact]
    public void Whoever_spends_points_sees_beside_them_what_they_change()
    {
        using var game = new TestWindow("--view", "BattleStateMenuSpending");
        game.Pass(0.5f);
        var numbers = BattleStateMenu.GI()!.Numbers;
        // Nothing is asserted because Find throws when no visible block shows the number.
        foreach (var number in (ValueLabel[])[numbers.m_oFT_L, numbers.m_oShenShi_GJ]) game.Find<ValueBlock>(block => block.Model == number);
    }

    [AvaloniaFact]
    public void An_attribute_is_explained_wherever_its_tile_is_tapped()
    {
        using var game = new TestWindow("--view", "BattleStateMenuPoints");
        game.Pass(0.5f);
        var page = game.Top;
        var tile = game.Find<Plaque>(tile => tile.DataContext == BattleStateMenu.GI()!.Points[0]);
        foreach (double height in (double[])[0.3, 0.55, 0.9]) // its name, its number, and below
        {
            game.Tap(tile, new(tile.Bounds.Width / 2, tile.Bounds.Height * height));
            // One step back must lead to the page again. Had the tap opened two explanations, the
            // second would still be on top.
            game.Top.Back();
            game.Pass(0.5f);
            Assert.Same(page, game.Top); // it was explained once
        }
    }
}
