using System.Collections.Specialized;
using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Varnok.Desktop.Explore;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Editor;

/// <summary>
/// The editor's desk: it fills the window, on both sides of the page in whose middle cards and fights appear.
/// </summary>
public partial class EM_UIMaView : UserControl
{
    /// <summary>
    /// A window narrower than this has no room for three columns: what is written then lies over the map.
    /// </summary>
    const double Narrow = 1200;
    const double Tall = 900, Wide = 1600, Widest = 2100, TwoColumns = 906, BoardOnMap = 330;

    readonly List<NewPlaceMark> marks = [];
    EM_UIMa? desk;
    bool isNarrow;

    public EM_UIMaView()
    {
        InitializeComponent();
        Land.LeastLand = new(-4, -6, 4, 6); // enough when one looks from farthest away
        Land.Spread += ShowMarks;
        Land.PointerWheelChanged += (_, e) => desk?.Cam.Turn(e.Delta.Y);
        DataContextChanged += (_, _) => Follow(DataContext as EM_UIMa);
        Shown.InWindow(this, Fit);
        DetachedFromVisualTree += (_, _) => Follow(null);
    }

    void Follow(EM_UIMa? next)
    {
        if (desk != null)
        {
            desk.PropertyChanged -= OnDeskChanged;
            desk.Cam.PropertyChanged -= OnCamChanged;
            desk.listNewPlace.CollectionChanged -= OnMarksChanged;
        }
        desk = next;
        if (desk == null) return;
        desk.PropertyChanged += OnDeskChanged;
        desk.Cam.PropertyChanged += OnCamChanged;
        desk.listNewPlace.CollectionChanged += OnMarksChanged;
        Land.Zoom = 1 / desk.Cam.size;
        ShowRight();
    }

    /// <summary>Takes the whole window, measured in units of the page that lies in its middle.</summary>
    void Fit(Size window)
    {
        double page = Math.Min(window.Width / Page.PageWidth, window.Height / Page.PageHeight);
        if (page <= 0) return;
        (Width, Height, isNarrow) = (window.Width / page, window.Height / page, window.Width < Narrow);
        Sheets.Width = isNarrow ? TwoColumns : Math.Clamp(Tall * window.Width / window.Height, Wide, Widest);
        ShowRight();
    }

    void OnDeskChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName is nameof(EM_UIMa.Right) or nameof(EM_UIMa.Map)) ShowRight();
    }

    void OnCamChanged(object? sender, PropertyChangedEventArgs e) => Land.Zoom = 1 / desk!.Cam.size;

    void ShowRight()
    {
        if (desk is not { Map: not null }) return;
        Land.Map = desk.Map;
        var shown = desk.Right;
        if (Paper.Child?.DataContext != (object?)shown || shown == null)
            Paper.Child = shown == null
                ? new PlaceBoard { DataContext = desk.Map, Margin = new(22, 18) }
                : Views.Create(shown);
        Grid.SetColumn(Paper, isNarrow ? 1 : 2);
        (Paper.VerticalAlignment, Paper.Height) = isNarrow && shown == null
            ? (VerticalAlignment.Bottom, BoardOnMap)
            : (VerticalAlignment.Stretch, double.NaN);
    }

    void OnMarksChanged(object? sender, NotifyCollectionChangedEventArgs e) => ShowMarks();

    void ShowMarks()
    {
        foreach (var mark in marks) Land.Sheet?.Unmark(mark);
        marks.Clear();
        if (Land.Sheet is not { } sheet || desk == null) return;
        foreach (var free in desk.listNewPlace)
        {
            var mark = new NewPlaceMark(free);
            marks.Add(mark);
            sheet.Mark(mark, free.m_oPos, -NewPlaceMark.Size / 2, -60);
        }
    }
}
