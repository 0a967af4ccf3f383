using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Battle;

/// <summary>The spell that waits beside a fighter while the player chooses. It breathes.</summary>
sealed class WaitingSpell : Control
{
    readonly BattleRoleV fighter;
    int steps;

    public WaitingSpell(BattleRoleV fighter)
    {
        this.fighter = fighter;
        (ClipToBounds, IsHitTestVisible, IsVisible) = (false, false, false);
    }

    public void Follow()
    {
        IsVisible = fighter is { IsReady: true, m_oBRC: var master } && master.getNowAction().isMoFaAction;
        if (!IsVisible) { steps = 0; return; }
        steps++;
        InvalidateVisual();
    }

    /// <summary>Between 95 and 105 percent, a second each way.</summary>
    public override void Render(DrawingContext context) =>
        Stamp.Draw(context, this, Field.Sign(fighter.m_oBRC.getNowAction()), default,
            EffectView.Waiting * (1 + 0.05 * Math.Sin(Math.PI * steps * Stage.StepSeconds)), opacity: steps / 8.0);
}
