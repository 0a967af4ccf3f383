using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The menu of a map: one button that is always there, and to its left those it unfolds. Folded it shows the sum of their counts.
/// </summary>
public sealed partial class WorldMenu : Widget
{
    public const string Presents = "礼包";
    const string TheWorld = "世界", Messages = "消息", GiftsSeen = "OpenLiBao";
    const float FadeSeconds = 0.25f;

    readonly IReadOnlyList<WorldNumGo> listNumGO;

    /// <param name="screen">The main screen it lies on.</param>
    /// <param name="buttons">Every button that there is, in the order in which they stand.</param>
    public WorldMenu(Window screen, IReadOnlyList<WorldNumGo> buttons)
    {
        (Window, listNumGO, Session.Current.Menu) = (screen, buttons, this);
        m_oW_C = new(TheWorld, () => false) { Parent = this, cb = ClickWorld };
        Ground = new() { Parent = this, cb = ClickBG };
        foreach (var button in buttons) (button.Parent, button.Menu) = (this, this);
        if (ManageSetting.GI().GetInt(GiftsSeen) == 0) Find(Presents)?.SetNum(1);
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

    /// <summary>The button tapped last; the world's button leads there again while the menu is open.</summary>
    public string m_sLastClickL { get; private set; } = TheWorld;

    // what each kind of game offers

    public void Update4JuQing() => Lay([Presents, "地图", "日程", "势力", "商城", "仙玉"]);

    public void Updata4Free() => Lay([Messages, "势力", "地图", Presents]);

    public void Update4FS() => Lay(["地图", "家族", Messages, "排行", Presents]);

    public void ShowList(IReadOnlyCollection<string> show_list) => Lay(show_list);

    public void Update4FS_JuQing() => Lay(["离开", "地图"]);

    void Lay(IReadOnlyCollection<string> labels)
    {
        Lay(listNumGO.Where(button => labels.Contains(button.Name)));
        if (labels.Contains(Presents) && ManageSetting.GI().GetInt(GiftsSeen) == 0) Find(Presents)?.SetNum(1);
    }

    void Lay(IEnumerable<WorldNumGo> buttons)
    {
        Buttons.Clear();
        foreach (var button in buttons) Buttons.Add(button);
        m_oW_C.IsShown = Buttons.Count > 0; // it leads nowhere by itself
        if (Buttons.All(button => button.Name != m_sLastClickL)) SetLastName(TheWorld);
        Show4Click();
    }

    WorldNumGo? Find(string label) => listNumGO.FirstOrDefault(button => button.Name == label);

    /// <summary>Folds it.</summary>
    public void Show()
    {
        (isShow, Ground.IsShown, m_oW_C.Text) = (true, false, TheWorld);
        m_oW_C.SetNum(Buttons.Sum(button => button.getNum()));
        foreach (var button in Buttons) button.IsShown = false;
    }

    /// <summary>Unfolds it.</summary>
    public void Hide()
    {
        (isShow, Ground.IsShown) = (false, true);
        StandFor(m_sLastClickL);
        Ink = 0;
        Window!.Tween(FadeSeconds, part => Ink = part, key: nameof(WorldMenu));
    }

    /// <summary>The world's button takes the name of another one, which makes room for it.</summary>
    void StandFor(string label)
    {
        m_oW_C.Text = label;
        m_oW_C.SetNum(Find(label)?.getNum() ?? 0);
        foreach (var button in Buttons) button.IsShown = button.Name != label;
    }

    /// <summary>Shows the present state anew.</summary>
    public void Show4Click()
    {
        if (isShow) Show(); else Hide();
    }

    /// <summary>How many messages nobody has read.</summary>
    public void SetChatNum(int num) => SetNum(Messages, num);

    /// <summary>The player has opened his gifts.</summary>
    public void GiftsAreSeen()
    {
        ManageSetting.GI().SetInt(GiftsSeen, 1);
        SetNum(Presents, 0);
    }

    /// <summary>Counts something on one of the buttons.</summary>
    public void SetNum(string label, int num)
    {
        Find(label)?.SetNum(num);
        Show4Click();
    }

    /// <summary>The world's button: opens the menu, or what was opened from it last.</summary>
    public void ClickWorld()
    {
        if (m_oW_C.Text != TheWorld)
        {
            Find(m_oW_C.Text)?.cb?.Invoke(); // hidden, it takes no tap of its own
            return;
        }
        if (isShow) Hide(); else Show();
    }

    public void ClickBG() => Show();

    /// <summary>A button of the menu opened its window.</summary>
    public void ClickGo(WorldNumGo go)
    {
        m_sLastClickL = go.Name;
        if (!isShow) StandFor(go.Name);
    }

    public void SetLastName(string s) => m_sLastClickL = s;
}
