/*
 * Shows one part of the faction page at a time, as the model's Page says: once when the model
 * arrives and again whenever that property changes.
 */
using System.ComponentModel;
using Avalonia.Controls;

namespace Varnok.Desktop.Society;

public partial class ShiLiMaView : UserControl
{
    public ShiLiMaView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) =>
        {
            if (DataContext is not ShiLiMa page) return;
            page.PropertyChanged += OnChanged;
            Turn(page);
        };
    }

    void OnChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (sender is ShiLiMa page && e.PropertyName == nameof(ShiLiMa.Page)) Turn(page);
    }

    /// <summary>
    /// Cities shows Whole and Cities; a value other than the three named here leaves just Whole of
    /// these four.
    /// </summary>
    void Turn(ShiLiMa page)
    {
        (Sending.IsVisible, Whole.IsVisible) = (page.Page == ShiLiPage.Sending, page.Page != ShiLiPage.Sending);
        (Cities.IsVisible, People.IsVisible) = (page.Page == ShiLiPage.Cities, page.Page == ShiLiPage.People);
    }
}
