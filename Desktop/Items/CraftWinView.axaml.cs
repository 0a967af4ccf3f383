/*
 * Shows the workshop in DataContext. Open moves the subscription from the workshop before to the
 * new one, adds its words and shows the chosen thing; from then on OnChanged renews the tile when
 * Chosen changes.
 */
using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>Any workshop. The forge also has talismans.</summary>
public partial class CraftWinView : UserControl
{
    CraftWin? workshop;

    public CraftWinView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => Open(DataContext as CraftWin);
    }

    void Open(CraftWin? now)
    {
        // Otherwise the workshop left behind would go on changing the tile, and would keep this
        // view alive.
        if (workshop != null) workshop.PropertyChanged -= OnChanged;
        workshop = now;
        if (now == null) return;
        now.PropertyChanged += OnChanged;
        if (now is LianQiUI { m_sWinType: LianQiUI.Forging } forge)
        {
            var talisman = new TapButton { Model = forge.m_oLQF, Classes = { "small" } };
            var ground = new Plaque { Child = talisman, Fill = (IBrush)Application.Current!.FindResource("PaperBrush")! }; // a roof behind a pale button hides its word
            // The plaque hides together with its button, so no empty one is left in the corner.
            ground.Bind(IsVisibleProperty, talisman.GetObservable(IsVisibleProperty).ToBinding());
            Corner.Children.Add(ground);
            Words.Children.Add(Word(forge.m_oLQF_L));
        }
        Words.Children.Add(Word(now.Rules));
        Tile.Show(now.Chosen?.Item);
    }

    static InkText Word(Label label) =>
        new() { Model = label, FontSize = 22, TextDecorations = TextDecorations.Underline };

    void OnChanged(object? sender, PropertyChangedEventArgs e)
    {
        // The field is set before the subscription, so it is not null here.
        if (e.PropertyName == nameof(CraftWin.Chosen)) Tile.Show(workshop!.Chosen?.Item);
    }
}
