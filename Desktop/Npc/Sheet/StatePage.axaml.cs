/*
 * Loads the markup and, when a StateMenu becomes the data context, picks the money picture by its
 * Money value.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>The player's numbers.</summary>
public partial class StatePage : UserControl
{
    public StatePage()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is StateMenu page) Money.Source = Pictures.Get("物/" + page.Money); };
    }
}
