/*
 * Keeps the screen of a running fight in step with its BattleWin. Attaching subscribes to three
 * sources: Moved drives Follow, which updates fighters, bubbles, shield texts and panels; changes
 * of Effects add and remove views in Air; new lines of TextList go to Log. Air holds effect views,
 * which carry their effect in Tag, and bubbles, which Follow takes away once their speaker is
 * silent. Fighters and the FigureBook are made in Follow, so nobody is placed before the first
 * step.
 */
using System.Collections.Specialized;
using Avalonia;
using Avalonia.Controls;
using Avalonia.VisualTree;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>Shows a fight, step by step. All motion follows the game's own time.</summary>
public partial class BattleWinView : UserControl
{
    /// <summary>The lanterns of a victory: where each comes to rest, and how large it is.</summary>
    static readonly (double X, double Y, double Size)[] Lanterns = [(372, 640, 1), (330, 470, 0.84), (396, 330, 0.7), (346, 226, 0.54), (470, 150, 0.43), (266, 112, 0.35)];

    /// <summary>
    /// Also serves as the sign that the fighters must still be placed: Follow tries at each step
    /// while it is empty.
    /// </summary>
    readonly List<FighterView> fighters = [];
    BattleWin battle = null!;
    FigureBook? book;

    public BattleWinView() => InitializeComponent();

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        // The DataContext must be a BattleWin by now. The field lets detaching unsubscribe from
        // this same object, even if the DataContext has changed since.
        battle = (BattleWin)DataContext!;
        battle.Moved += Follow;
        battle.Effects.CollectionChanged += OnEffects;
        ManagerBattle.GI().TextList.CollectionChanged += OnLog;
        // Lines already in the list raise no event any more, so they are written here; later ones
        // come through OnLog.
        foreach (var line in ManagerBattle.GI().TextList) Log.Write(line);
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        battle.Moved -= Follow;
        battle.Effects.CollectionChanged -= OnEffects;
        ManagerBattle.GI().TextList.CollectionChanged -= OnLog;
    }

    /// <summary>They come when the screen is already there.</summary>
    void PlaceFighters()
    {
        Scene.Source = Pictures.Get("景/" + battle.Scene);
        foreach (var fighter in battle.Fighters)
        {
            var view = new FighterView(fighter);
            (view[Canvas.LeftProperty], view[Canvas.TopProperty]) = (view.Corner.X, view.Corner.Y);
            fighters.Add(view);
            Terraces.Children.Add(view);
        }
    }

    void Follow()
    {
        if (fighters.Count == 0) PlaceFighters();
        // A missing book differs from any number, so this also holds at the first step. The
        // pictures are painted for one pixel size, so a new size needs a new book, before the
        // fighters take their pictures from it.
        if (Page.Pixels(this) is var pixels && book?.Pixels != pixels)
        {
            book = new FigureBook(pixels);
            book.Prepare(battle.Fighters);
        }
        foreach (var fighter in fighters) fighter.Follow(book);
        (LeftShield.Text, RightShield.Text) = (battle.Shield(true), battle.Shield(false));
        (LeftShield.IsVisible, RightShield.IsVisible) = (LeftShield.Text != "", RightShield.Text != "");
        // Backwards, because removing a bubble shifts only the views behind it, which have had
        // their turn.
        for (int i = Air.Children.Count - 1; i >= 0; i--)
            switch (Air.Children[i])
            {
                case EffectView effect: effect.InvalidateVisual(); break;
                case NumberView number: number.Follow(); break;
                case Bubble { Speaker.Speech: "" }: Air.Children.RemoveAt(i); break;
            }
        foreach (var fighter in battle.Fighters) if (fighter.Speech.Length > 0) LetSpeak(fighter);
        ShowPanel(battle.Panel);
        if (battle.Panel is { Panel: BattlePanel.End, IsWon: true }) RaiseLanterns();
    }

    /// <summary>Nobody talks over another.</summary>
    void LetSpeak(BattleRoleV fighter)
    {
        var others = Air.Children.OfType<Bubble>();
        if (others.Any(bubble => bubble.Speaker == fighter)) return;
        var words = new Bubble(fighter);
        // A bubble that would cover another is dropped. Follow asks again at each step while the
        // speech lasts, so it appears once there is room.
        if (!others.Any(bubble => bubble.Place.Intersects(words.Place))) Air.Children.Add(words);
    }

    void ShowPanel(PlayerControl panel)
    {
        Techniques.IsVisible = panel.Panel == BattlePanel.Techniques;
        Targets.IsVisible = panel.Panel == BattlePanel.Target;
        Ring.IsVisible = panel.Panel == BattlePanel.Circle;
        End.IsVisible = panel.Panel == BattlePanel.End;
        Round.IsVisible = panel.Panel != BattlePanel.Circle;
        var technique = battle.Fight?.Turn?.Technique;
        if (Techniques.IsVisible)
            foreach (var button in Techniques.GetVisualDescendants().OfType<TechniqueButton>()) button.Follow();
        if (Targets.IsVisible) Aim.Markup = panel.Aim;
        if (Ring.IsVisible && technique != null) Ring.Follow(panel.Circle, Field.Sign(technique));
    }

    /// <summary>Six lanterns rise once; then they hang in the sky.</summary>
    void RaiseLanterns()
    {
        if (Sky.Children.Count == 0)
            Sky.Children.AddRange(Lanterns.Select(place => new Lantern(place.X, place.Y, place.Size)));
        foreach (Lantern lantern in Sky.Children) lantern.Rise();
    }

    void OnEffects(object? sender, NotifyCollectionChangedEventArgs change)
    {
        // OldItems is null when something is only added, NewItems when it is only removed. The
        // matching views are copied to an array because Air changes while they go.
        foreach (BattleEffect gone in change.OldItems ?? Array.Empty<BattleEffect>())
            Air.Children.RemoveAll(Air.Children.Where(view => view.Tag == gone).ToArray());
        foreach (BattleEffect one in change.NewItems ?? Array.Empty<BattleEffect>())
        {
            if (one is BattleAtkLabel numbers) Air.Children.Add(new NumberView(numbers) { Tag = one });
            else Air.Children.Add(new EffectView(one) { Tag = one });
            // A shield has a second view for its number; both bear the same Tag, so they leave
            // together.
            if (one is ZhenQiDun shield) Air.Children.Add(new NumberView(shield) { Tag = one });
        }
    }

    void OnLog(object? sender, NotifyCollectionChangedEventArgs change)
    {
        foreach (string line in change.NewItems ?? Array.Empty<string>()) Log.Write(line);
    }
}
