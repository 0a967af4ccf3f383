using System.Text.RegularExpressions;

namespace Varnok.Tools;

/// <summary>A finger without any sense: of all that a window lets it touch it takes anything.</summary>
sealed partial class Finger(Random whim)
{
    static readonly string[] nonsense = ["", " ", "张三", "[-]", "[FF0000]", "{\"a\":", "-1", "0", "1", "30", "99999999999999999999", "😀", new('长', 500)];

    /// <summary>
    /// Something to touch, by the name that a reader knows, and the touch itself. Where there is nothing, it meets the
    /// ground.
    /// </summary>
    /// <param name="window">What lies in front.</param>
    /// <param name="isTabu">What it keeps off.</param>
    public (string What, Action Touch) Choose(Window window, Predicate<Widget>? isTabu = null)
    {
        var stage = Session.Current.Stage;
        if (window is BT_Panel { Target: not null } lesson) return ("what it points at", lesson.TapTarget);
        var choices = WidgetFinder.Of(window).FindAll(widget => widget.IsInReach && isTabu?.Invoke(widget) != true
            && widget is BtnC { IsEnabled: true } or Label { Tapped: not null } or Label { LinkTapped: not null } or Slider or DropDown or Input);
        if (choices.Count == 0) return ("ground", stage.TapGround);
        var one = choices[whim.Next(choices.Count)];
        if (window is ExploreManage { m_ListNPCBtn: { Count: > 0 } people } && whim.Next(2) == 0) one = people[whim.Next(people.Count)]; // else it would only walk
        return one switch
        {
            BtnC button when whim.Next(8) == 0 => (Name(button) + " twice", () => { button.Click(); button.Click(); }),
            BtnC button => (Name(button), button.Click),
            Label { Tapped: not null } label => (label.Text, label.Tap),
            Label label when Link().Match(label.Text) is { Success: true } link => (link.Value, () => label.TapLink(link.Groups[1].Value)),
            Slider slider => ("slider", () => slider.Drag(whim.Next(5) / 4f)),
            DropDown { Items.Count: > 0 } list => ("list", () => list.Choose(list.Items[whim.Next(list.Items.Count)])),
            Input input => ("writing", () =>
            {
                input.Text = nonsense[whim.Next(nonsense.Length)];
                input.Submit();
            }
            ),
            _ => ("nothing", () => { }),
        };
    }

    static string Name(BtnC button) => button.Text.Length > 0 ? button.Text : button.Name;

    [GeneratedRegex(@"\[url=(.*?)\]")]
    private static partial Regex Link();
}
