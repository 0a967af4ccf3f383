using System.Globalization;
using Avalonia.Controls;
using Avalonia.Media.Immutable;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Npc;

/// <summary>One element: its grade, what it adds to arts, and the person's gift for it.</summary>
public partial class ElementRow : UserControl
{
    public ElementRow()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is WH_One element) Show(element); };
    }

    void Show(WH_One element)
    {
        Drop.Fill = Gift.Stroke = new ImmutableSolidColorBrush(ElementColour.Of(element.Name));
        (Gift.Value, Gift.Text) = (element.Aptitude / 100.0, element.Aptitude == 0 ? "未知" : element.Aptitude.ToString(CultureInfo.InvariantCulture));
        Needed.Text = element.Needed > 0 ? $"升级需{element.Needed}经验" : "已经到顶了";
    }
}
