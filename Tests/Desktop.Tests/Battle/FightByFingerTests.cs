/*
 * Plays battles in a headless window and checks what the screen shows after taps, keys and time. A
 * test opens its window and a sample first, then takes the trial's fight or lines up one of its
 * own and hands it to ManagerBattle. Time has to pass before BattleWin.GI() is asked for the
 * screen. From there Panel.Panel tells whose turn it is to be tapped: techniques, target, circle
 * or end.
 */
using Avalonia;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class FightByFingerTests
{
    /// <summary>Techniques, targets and the timing circle, until the end panel leads home.</summary>
    [AvaloniaFact]
    public void A_fight_is_played_to_its_end_by_tapping()
    {
        using var game = new TestWindow();
        Samples.Trial();
        game.Pass(1);
        var screen = BattleWin.GI()!;
        // Starts with the panel that is already up, because the handler below only hears of
        // changes.
        var seen = new HashSet<BattlePanel> { screen.Panel.Panel };
        screen.Panel.PropertyChanged += (_, _) => seen.Add(screen.Panel.Panel); // on a busy machine the circle may close between two looks
        // Runs until the battle window is gone, which tapping the end panel brings about. Rounds
        // that only wait count as well, so the limit of 2000 turns a fight that hangs into a
        // failure.
        for (int taps = 0; BattleWin.GI() != null; taps++)
        {
            Assert.True(taps < 2000, "The fight has no end.");
            switch (screen.Panel.Panel)
            {
                case BattlePanel.Techniques: game.Tap(screen.Panel.dicBtns.First(technique => technique.m_bCan)); break;
                case BattlePanel.Target:
                    // Until the circle has been seen, each technique used is marked for a lucky
                    // blow; afterwards the technique keeps the value it has.
                    screen.Fight!.Turn!.Technique.isBR_BaoJi |= !seen.Contains(BattlePanel.Circle); // a short fight may have no lucky blow
                    game.Tap(screen.Of(screen.Fight.Turn.Targets[0]));
                    break;
                // While the circle can't be tapped yet, the guard fails and the default lets time
                // pass.
                case BattlePanel.Circle when screen.Panel.Circle?.CanTap == true: game.Tap(screen.Panel.m_oCircle); break;
                case BattlePanel.End: game.Tap(screen.Panel.m_oEnd); break;
                default: game.Pass(0.05f); break;
            }
        }
        // Every value of the enum must have come up, so a new panel fails here until the loop
        // above reaches it.
        Assert.Equal(Enum.GetValues<BattlePanel>().ToHashSet(), seen);
        Assert.IsType<MainBaseWin>(game.Top);
    }

    /// <summary>The techniques go and come back under his finger.</summary>
    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_drums_on_his_blow_strikes_with_every_turn_and_still_reads_how_it_ends(bool isByKey)
    {
        using var game = new TestWindow();
        Samples.Open("Home");
        game.HoldTime();
        var me = ManagePerson.GI().m_oPlayerPD;
        var duel = new MB_RecData { bIsBattleHaveView = true };
        Lineup.Add(duel, me, isLeft: true);
        // The opponent is drawn by the player's own strength.
        Lineup.Add(duel, Strangers.GI().Draw(1, Calculate.getFT(me), "").Dequeue(), isLeft: false);
        ManagerBattle.GI().Begin(duel);
        game.Pass(0.1f);
        var screen = BattleWin.GI()!;
        // Otherwise the fight might choose for itself, and the wait for the techniques relies on
        // it stopping there.
        screen.Fight!.IsAutomatic = false;
        while (screen.Panel.Panel != BattlePanel.Techniques) game.Pass(0.05f);
        var blow = game.Find<TapButton>(button => button.Model is ActionBtn);
        var ground = game.Find<Page>(_ => true); // the button itself is another one next time
        if (isByKey) game.Hurry(PhysicalKey.Enter, times: 400);
        else game.Tap(ground, blow.TranslatePoint(new(blow.Bounds.Width / 2, blow.Bounds.Height / 2), ground)!.Value, times: 200);
        // Both must hold: the fight is over, and the battle is still the top window, so the blows
        // that came too many didn't dismiss the end panel.
        Assert.Equal((BattlePanel.End, screen), (screen.Panel.Panel, game.Top));
    }

    /// <summary>
    /// The second value is the picture that flies with a plain blow, first without a weapon and
    /// then with a sword.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("", "术/飞拳")]
    [InlineData("青钢剑", "术/飞剑")]
    public void Whoever_holds_nothing_strikes_with_his_fist(string weapon, string seen)
    {
        using var game = new TestWindow();
        Samples.Open("Home");
        game.HoldTime();
        var me = ManagePerson.GI().m_oPlayerPD;
        if (weapon.Length > 0) me.addGoods4Bag(weapon, 1);
        // Called in both cases, so the empty one counts on the sample giving him no weapon to put
        // on.
        Calculate.EquipBest(me);
        var duel = new MB_RecData { bIsBattleHaveView = true };
        Lineup.Add(duel, me, isLeft: true);
        Lineup.Add(duel, Strangers.GI().Draw(1, Calculate.getFT(me), "").Dequeue(), isLeft: false);
        ManagerBattle.GI().Begin(duel);
        game.Pass(0.1f);
        Assert.Equal(seen, Battle.FighterLook.Of(BattleWin.GI()!.Fighters.First(fighter => fighter.IsLeft)).Blow.Flies);
    }

    [AvaloniaFact]
    public void An_art_shows_with_what_it_strikes()
    {
        using var game = new TestWindow();
        Samples.Trial();
        game.Pass(1);
        var look = Battle.FighterLook.Of(BattleWin.GI()!.Fighters.First(fighter => fighter.IsLeft));
        // The plain attack is compared with the fighter's own blow, since that depends on what he
        // holds; the others have a fixed picture each.
        foreach (var (art, seen) in (ReadOnlySpan<(string, string)>)[("普攻", look.Blow.Flies), ("当头一秤", "术/飞秤砣"), ("挤门肩", "术/劲风"), ("顺手一筐", "术/飞筐"), ("劈柴直拳", "术/飞拳"), ("白露剑", "术/飞剑")])
            Assert.Equal(seen, look.BlowOf(ManageWuGong.GI().getBRByName(art)!).Flies);
        // Goes through all the arts for pictures without a file. Comparing with an empty list
        // makes a failure name the missing ones.
        Assert.Equal([], ManageWuGong.GI().getRunWGList().Select(look.BlowOf).SelectMany(blow => new[] { blow.Sign, blow.Flies, blow.Leaves }).Where(picture => Pictures.FileOf(picture) == null));
    }

    [AvaloniaFact]
    public void Several_large_numbers_over_one_fighter_find_room()
    {
        using var game = new TestWindow();
        Samples.Trial();
        game.Pass(1);
        var screen = BattleWin.GI()!;
        var (me, other) = (screen.Fighters.First(fighter => fighter.IsLeft), screen.Fighters.First(fighter => !fighter.IsLeft));
        // The result is made by hand and given straight to the screen, because a played fight
        // wouldn't surely bring a critical blow with three long numbers at once.
        screen.Lands(new()
        {
            Attacker = me.m_oBRC,
            Defender = other.m_oBRC,
            Action = me.m_oBRC.getNowAction(),
            Body = -12345,
            Mofa = -2345,
            AddMP = 1234,
            IsCritical = true,
            Protectors = [],
            Buffs = [],
        });
        game.Pass(0.1f);
        // Time has passed by now, so the labels have been through their layout and at least one
        // must still be there.
        Assert.Contains(screen.Effects, effect => effect is BattleAtkLabel);
    }

    /// <summary>They lie where the way back to them was.</summary>
    [AvaloniaTheory]
    [InlineData(2, 0.3f)]
    [InlineData(4, 0.1f)]
    public void Whoever_goes_back_to_his_techniques_in_a_hurry_chooses_none(int taps, float apart)
    {
        using var game = new TestWindow();
        Samples.Open("Home");
        game.HoldTime();
        var me = ManagePerson.GI().m_oPlayerPD;
        var fight = new MB_RecData { bIsBattleHaveView = true };
        Lineup.Add(fight, me, isLeft: true);
        foreach (var enemy in Strangers.GI().Draw(2, Calculate.getFT(me), "")) Lineup.Add(fight, enemy, isLeft: false);
        ManagerBattle.GI().Begin(fight);
        game.Pass(0.1f);
        var screen = BattleWin.GI()!;
        screen.Fight!.IsAutomatic = false;
        while (screen.Panel.Panel != BattlePanel.Techniques) game.Pass(0.05f);
        game.Tap(screen.Panel.dicBtns[0]);
        Assert.Equal(BattlePanel.Target, screen.Panel.Panel);
        var back = game.Find<TapButton>(button => button.Model == screen.Panel.m_oBack);
        // The first tap goes back; the others fall where the techniques have just returned. The
        // two cases try one slow extra tap and three fast ones.
        game.Tap(back, new(back.Bounds.Width / 2, back.Bounds.Height / 2), taps, apart);
        // Had one of the extra taps chosen a technique, the target panel would be up again.
        Assert.Equal(BattlePanel.Techniques, screen.Panel.Panel);
        // A later tap must choose as usual, so the techniques may ignore the hurry only for a
        // while.
        game.Tap(screen.Panel.dicBtns[0]);
        Assert.Equal(BattlePanel.Target, screen.Panel.Panel);
    }
}
