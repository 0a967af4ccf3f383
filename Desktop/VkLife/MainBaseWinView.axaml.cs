using System.ComponentModel;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.VkLife;

/// <summary>The main screen. What moves on it: the sun when a year begins, and gold dust around a new realm.</summary>
public partial class MainBaseWinView : UserControl
{
    const float TurnSeconds = 0.25f, TurnDegrees = 30;

    readonly RotateTransform turn = new();
    MainBaseWin? main;

    public MainBaseWinView()
    {
        InitializeComponent();
        YearWord.RenderTransform = turn;
        Year.Click += (_, _) =>
            main?.Tween(TurnSeconds, part => turn.Angle = TurnDegrees * Math.Sin(Math.PI * part), key: nameof(turn));
        DataContextChanged += (_, _) =>
        {
            if (main != null) main.Realm.PropertyChanged -= OnRealmChanged;
            main = DataContext as MainBaseWin;
            if (main != null) main.Realm.PropertyChanged += OnRealmChanged;
        };
    }

    void OnRealmChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(Label.Text) && main is { Stage.Frame: > 60 }) Dust.Scatter(main); // not for the realm he came with
    }
}
