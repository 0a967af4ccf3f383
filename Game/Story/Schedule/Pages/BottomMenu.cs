using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The head of a day's pages: what the others do, the plan, the player's own day, what was said, and the fights.
/// </summary>
public sealed partial class BottomMenu : Widget
{
    public const string World = "世界", Schedule = "日程", Self = "个人", Talk = "对话", Fights = "战斗";
    const string Hold = "禁止", LetGo = "开启";

    /// <summary>Before the name of the page that a lesson turns to.</summary>
    internal const string Turn = "底部背景跳转_";

    /// <param name="now">The page that is seen.</param>
    /// <param name="goTo">Opens another one.</param>
    public BottomMenu(string now, Action<string> goTo)
    {
        Now = now;
        Pages = [.. new[] { World, Schedule, Self, Talk, Fights }.Select(page => new BtnC { Name = page, Text = page, Parent = this, cb = () => goTo(page) })];
    }

    public IReadOnlyList<BtnC> Pages { get; }

    [ObservableProperty]
    public partial string Now { get; internal set; }

    /// <summary>A lesson may hold the pages that are open, and turn them.</summary>
    internal static void Register()
    {
        foreach (var message in (NC_Msg[])[NC_Msg.Goto_BottomMenu, NC_Msg.MainMenu_Event, NC_Msg.MainSV_Event])
            NC.DC().AddO(new(message, asked => Open?.Obey($"{asked.data}"), typeof(BottomMenu)));
    }

    static BottomMenu? Open => Session.Current.Stage.Windows.OfType<IDayPages>().LastOrDefault()?.Menu;

    void Obey(string wish)
    {
        if (wish.StartsWith(Hold, StringComparison.Ordinal) || wish.StartsWith(LetGo, StringComparison.Ordinal))
            foreach (var page in Pages) page.IsEnabled = wish.StartsWith(LetGo, StringComparison.Ordinal);
        else Pages.FirstOrDefault(page => page.Name == wish.Replace(Turn, "", StringComparison.Ordinal))?.cb!();
    }
}

/// <summary>A window that shows the pages of a day.</summary>
interface IDayPages
{
    BottomMenu Menu { get; }
}
