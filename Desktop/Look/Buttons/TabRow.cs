using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;

namespace Varnok.Desktop.Look;

/// <summary>
/// The buttons of a window's pages, side by side. The one that is named <see cref="Chosen"/> is marked.
/// </summary>
public class TabRow : EvenRow
{
    public static readonly StyledProperty<IReadOnlyList<BtnC>?> TabsProperty = AvaloniaProperty.Register<TabRow, IReadOnlyList<BtnC>?>(nameof(Tabs));
    public static readonly StyledProperty<string?> ChosenProperty = AvaloniaProperty.Register<TabRow, string?>(nameof(Chosen));

    readonly List<RadioButton> slips = [];

    public IReadOnlyList<BtnC>? Tabs { get => GetValue(TabsProperty); set => SetValue(TabsProperty, value); }
    public string? Chosen { get => GetValue(ChosenProperty); set => SetValue(ChosenProperty, value); }

    /// <summary>Kinds within a page: plain words, the chosen one underlined.</summary>
    public bool IsMinor { get; set; }

    public TabRow() => Gap = 6;

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == TabsProperty) Fill();
        else if (change.Property == ChosenProperty) Mark();
    }

    void Fill()
    {
        Children.Clear();
        slips.Clear();
        foreach (var tab in Tabs ?? [])
        {
            var slip = new Slip { Content = tab.Text, Tag = tab };
            if (IsMinor) slip.Classes.Add("word");
            slip.Click += (_, _) => Tap(tab);
            slips.Add(slip);
            Children.Add(tab is CountedBtn counted ? WithCount(slip, counted) : slip);
        }
        Mark();
    }

    static Panel WithCount(RadioButton slip, CountedBtn tab) => new()
    {
        ClipToBounds = false,
        Children =
        {
            slip,
            new Badge { Model = tab.m_oL, HorizontalAlignment = HorizontalAlignment.Right, VerticalAlignment = VerticalAlignment.Top, Margin = new(0, -13, -5, 0) },
        },
    };

    void Tap(BtnC tab)
    {
        Manage.GI().playerMusic("菜单1");
        tab.Click();
        Mark(); // the page may have refused
    }

    void Mark()
    {
        foreach (var slip in slips) slip.IsChecked = ((BtnC)slip.Tag!).Name == Chosen;
    }

    sealed class Slip : RadioButton
    {
        protected override Type StyleKeyOverride => typeof(RadioButton);

        protected override void OnKeyDown(KeyEventArgs e)
        {
            if (QuickButton.IsMeant(this, e)) base.OnKeyDown(e);
        }
    }
}
