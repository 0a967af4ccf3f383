using Avalonia.Controls;
using Avalonia.Data.Converters;
using Avalonia.Layout;
using Avalonia.Media;

namespace Varnok.Desktop.Ui;

public partial class ConfirmWinView : UserControl
{
    /// <summary>A question has up to two lines; whatever else is longer than one is a story.</summary>
    const int LongestQuestion = 40, OneLine = 20;

    public ConfirmWinView() => InitializeComponent();

    /// <summary>Questions stand in the middle; stories are read from the left.</summary>
    public static FuncValueConverter<string?, TextAlignment> Alignment { get; } =
        new(text => IsStory(text) ? TextAlignment.Left : TextAlignment.Center);

    public static FuncValueConverter<string?, HorizontalAlignment> Place { get; } =
        new(text => IsStory(text) ? HorizontalAlignment.Stretch : HorizontalAlignment.Center);

    static bool IsStory(string? text) => text is { Length: > 0 } && text.Length > (text[^1] == '？' ? LongestQuestion : OneLine);
}
