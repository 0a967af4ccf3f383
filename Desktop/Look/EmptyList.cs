using Avalonia.Controls;
using Avalonia.Layout;

namespace Varnok.Desktop.Look;

/// <summary>What stands in an empty list, so that nobody takes it for a fault.</summary>
public class EmptyList : StackPanel
{
    public EmptyList()
    {
        (Spacing, VerticalAlignment, HorizontalAlignment) = (18, VerticalAlignment.Center, HorizontalAlignment.Center);
        Children.Add(new Image { Source = Pictures.Get("物/按钮灵池"), Width = 96, Height = 96, Opacity = 0.3 });
        Children.Add(new TextBlock { Text = "这里还空着。", Classes = { "small" }, FontSize = 28, HorizontalAlignment = HorizontalAlignment.Center });
    }
}
