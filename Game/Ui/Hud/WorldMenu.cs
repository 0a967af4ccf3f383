using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The menu of a map: one button that is always there, and to its left those it unfolds. Folded it shows the sum of their counts.
/// </summary>
public sealed partial class WorldMenu : Widget
{
    public const string Presents = "礼包";
    const string TheWorld = "世界", Messages = "消息";
    const float FadeSeconds = 0.25f;

    readonly IReadOnlyList<WorldNumGo> listNumGO;

    /// <param name="screen">The main screen it lies on.</param>
    /// <param name="buttons">Every button that there is, in the order in which they stand.</param>
    public WorldMenu(Window screen, IReadOnlyList<WorldNumGo> buttons)
    {
        (Window, listNumGO, Session.Current.Menu) = (screen, buttons, this);
        m_oW_C = new(TheWorld, ClickWorld) { Parent = this };
        Ground = new() { Parent = this, cb = ClickBG };
        foreach (var button in buttons)
        {
            var open = button.cb;
            button.Parent = this;
            button.cb = () =>
            {
                Show(); // whoever comes back from there finds the map, and no veil over it
                open?.Invoke();
            };
        }
        Lay(buttons);
    }

    public static WorldMenu? GI() => Session.Current.Menu is { Window.IsDestroyed: false } menu ? menu : null;

    /// <summary>The button that is always there.</summary>
    public WorldNumGo m_oW_C { get; }

    /// <summary>The rest of the page: a tap on it folds the menu.</summary>
    public BtnC Ground { get; }

    /// <summary>The buttons of this world, from right to left.</summary>
    public ObservableCollection<WorldNumGo> Buttons { get; } = [];

    /// <summary>Folded: only the world's button is seen.</summary>
    [ObservableProperty]
    public partial bool isShow { get; private set; } = true;

    /// <summary>How far the unfolded buttons have appeared, 0 to 1.</summary>
    [ObservableProperty]
    public partial float Ink { get; private set; } = 1;

    // what each kind of game offers

    public void Update4JuQing() => Lay([Presents, "地图", "日程", "势力", "商城", "仙玉"]);

    public void Updata4Free() => Lay([Messages, "势力", "地图", Presents]);

    public void Update4FS() => Lay(["地图", "家族", Messages, "排行", Presents]);

    public void ShowList(IReadOnlyCollection<string> show_list) => Lay(show_list);

    public void Update4FS_JuQing() => Lay(["离开", "地图"]);

    void Lay(IReadOnlyCollection<string> labels) => Lay(listNumGO.Where(button => labels.Contains(button.Name)));

    void Lay(IEnumerable<WorldNumGo> buttons)
    {
        Buttons.Clear();
        foreach (var button in buttons) Buttons.Add(button);
        m_oW_C.IsShown = Buttons.Count > 0; // it leads nowhere by itself
        Recount();
        Show4Click();
    }

    /// <summary>What waits behind the buttons has changed. Whoever has unfolded them sees it without their fading in again.</summary>
    public void Recount()
    {
        foreach (var button in listNumGO)
            if (button.Waiting is { } waiting) button.SetNum(waiting());
        if (isShow) Show();
    }

    WorldNumGo? Find(string label) => listNumGO.FirstOrDefault(button => button.Name == label);

    /// <summary>Folds it.</summary>
    public void Show()
    {
        (isShow, Ground.IsShown) = (true, false);
        m_oW_C.SetNum(Buttons.Sum(button => button.getNum()));
        foreach (var button in Buttons) button.IsShown = false;
    }

    /// <summary>Unfolds it: every button in its own place, whatever was opened before.</summary>
    public void Hide()
    {
        (isShow, Ground.IsShown) = (false, true);
        m_oW_C.SetNum(0);
        foreach (var button in Buttons) button.IsShown = true;
        Ink = 0;
        Window!.Tween(FadeSeconds, part => Ink = part, key: nameof(WorldMenu));
    }

    /// <summary>Shows the present state anew.</summary>
    public void Show4Click()
    {
        if (isShow) Show(); else Hide();
    }

    /// <summary>How many messages nobody has read.</summary>
    public void SetChatNum(int num) => SetNum(Messages, num);

    /// <summary>Counts something on one of the buttons.</summary>
    public void SetNum(string label, int num)
    {
        Find(label)?.SetNum(num);
        Show4Click();
    }

    public void ClickWorld()
    {
        if (isShow) Hide(); else Show();
    }

    public void ClickBG() => Show();
}
