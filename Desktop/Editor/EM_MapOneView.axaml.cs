using System.ComponentModel;
using Avalonia.Controls;
using Varnok.Desktop.Explore;

namespace Varnok.Desktop.Editor;

/// <summary>A place: its name, what is told of it, and the woodcut that stands for it.</summary>
public partial class EM_MapOneView : UserControl
{
    public EM_MapOneView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) =>
        {
            if (DataContext is not EM_MapOne place) return;
            place.m_oIcon.PropertyChanged += OnChanged;
            place.m_oTitle.PropertyChanged += OnChanged;
            ShowWoodcut();
        };
    }

    void OnChanged(object? sender, PropertyChangedEventArgs e) => ShowWoodcut();

    /// <summary>Without an icon the name alone decides, as on the map.</summary>
    void ShowWoodcut()
    {
        if (DataContext is EM_MapOne place) Woodcut.Source = Marks.Picture(place.m_oTitle.Text, place.m_oIcon.Picture);
    }
}
