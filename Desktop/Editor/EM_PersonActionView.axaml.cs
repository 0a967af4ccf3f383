using Avalonia.Controls;
using Avalonia.Data.Converters;

namespace Varnok.Desktop.Editor;

/// <summary>What a person says and offers: who it is, the list of his answers, and one node of it at a time.</summary>
public partial class EM_PersonActionView : UserControl
{
    public EM_PersonActionView() => InitializeComponent();

    /// <summary>Is this the page that is seen?</summary>
    public static IValueConverter Is { get; } = new FuncValueConverter<EM_PersonPage, EM_PersonPage, bool>((shown, page) => shown == page);
}
