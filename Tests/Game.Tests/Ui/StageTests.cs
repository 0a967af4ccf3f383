/*
 * Checks the stage, which steps its actors, runs their timers and keeps its windows in order. Add
 * only enrols an actor: its first callbacks come with the next Step, and a destroyed one leaves at
 * the end of a step. The tests write what happens into diary and compare it whole, so order and
 * count both matter.
 */
namespace Varnok.Tests;

/// <summary>The life of everything that moves in game time.</summary>
public class StageTests
{
    sealed class Guest(List<string> diary) : Actor
    {
        protected override void OnStart() => diary.Add("start");
        protected override void OnStep() => diary.Add("step");
        protected override void OnLate() => diary.Add("late");
        protected override void OnRemoved() => diary.Add("removed");
    }

    readonly Stage stage = new();
    readonly List<string> diary = [];

    [Fact]
    public void A_page_lies_over_the_card_that_led_to_it()
    {
        Window[] windows =
        [
            stage.Add(new Sheet(Layer.Top)),
            stage.Add(new Sheet(Layer.Card)),
            stage.Add(new Sheet(Layer.Top)),
            stage.Add(new Sheet(Layer.Card)),
            stage.Add(new Sheet(Layer.Popup)),
        ];
        // Top and Card share one height: whichever came later lies above, so the array is already
        // in the expected order.
        Assert.Equal(windows, stage.Windows);
        windows[1].Destroy();
        windows[3].Destroy();
        // A main window goes to the bottom although it is added last.
        Assert.Same(stage.Add(new Sheet(Layer.Main)), stage.Windows[0]);
    }

    sealed class Sheet(Layer layer) : Window
    {
        public override Layer Layer => layer;
    }

    [Fact]
    public void An_actor_starts_with_the_next_step_and_leaves_at_its_end()
    {
        var guest = stage.Add(new Guest(diary));
        Assert.Empty(diary);
        stage.Step();
        guest.Destroy();
        // A destroyed actor counts as gone at once, though OnRemoved waits for the next step.
        Assert.Null(Actor.Alive(guest));
        Assert.DoesNotContain("removed", diary);
        stage.Step();
        // One step and one late in two steps: the step after Destroy only removes the guest.
        Assert.Equal(["start", "step", "late", "removed"], diary);
    }

    [Fact]
    public void What_an_actor_began_ends_with_it()
    {
        var guest = stage.Add(new Guest([]));
        guest.Delay(0.1f, () => diary.Add("delay"));
        guest.Repeat(0, 0.05f, () => diary.Add("repeat"));
        for (int i = 0; i < 4; i++) stage.Step();
        guest.Destroy();
        for (int i = 0; i < 30; i++) stage.Step();
        // Four steps are about 0.067 seconds: the repeat fires at 0 and 0.05, while the delay of
        // 0.1 is still due when the guest goes.
        Assert.Equal(["repeat", "repeat"], diary);
    }

    [Fact]
    public void A_callback_may_add_cancel_and_destroy()
    {
        var guest = stage.Add(new Guest([]));
        // The first callback changes the timers while they are being run: it cancels one due in
        // the same step and adds another, which destroys the guest before the 0.05 delay is up.
        guest.Delay(0, () => { diary.Add("first"); guest.Cancel("second"); guest.Delay(0, () => { diary.Add("third"); guest.Destroy(); }); });
        guest.Delay(0, () => diary.Add("second"), "second");
        guest.Delay(0.05f, () => diary.Add("never"));
        stage.Settle();
        Assert.Equal(["first", "third"], diary);
    }

    [Fact]
    public void A_failing_step_does_not_stop_the_others()
    {
        var errors = new List<string>();
        stage.Failed += problem => errors.Add(problem.Message);
        stage.Add(new Guest([])).Delay(0, () => throw new InvalidOperationException("ouch"));
        stage.Add(new Guest([])).Delay(0, () => diary.Add("fine"));
        stage.Step();
        // The exception goes to Failed instead of out of Step, and the other guest's timer still
        // runs in the same step.
        Assert.Equal(["ouch"], errors);
        Assert.Equal(["fine"], diary);
    }
}
