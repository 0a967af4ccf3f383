using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>A technique of the turn: its sign and its name. The chosen one is red and breathes.</summary>
sealed class TechniqueButton : TapButton
{
    static readonly IBrush Cream = Field.Solid("#F4EAD4"), TooDear = Field.Solid("#F08E7E");

    readonly ScaleTransform breath = new();
    int steps;

    public TechniqueButton()
    {
        Classes.AddRange(["technique", "ink"]);
        RenderTransform = breath;
    }

    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        if (DataContext is not ActionBtn technique) return;
        Content = new StackPanel
        {
            Children =
            {
                new Emblem { Source = Pictures.Get(Field.Sign(technique.Technique)), Width = 96, Height = 96 },
                new TextBlock
                {
                    Text = technique.Text,
                    FontSize = 28,
                    FontWeight = FontWeight.Bold,
                    Margin = new(0, -4, 0, 0),
                    HorizontalAlignment = HorizontalAlignment.Center,
                    Foreground = technique.m_bCan ? Cream : TooDear,
                },
            },
        };
        Model = technique;
        technique.PropertyChanged += OnChanged;
        Show(technique);
    }

    /// <summary>Between 95 and 105 percent, a second each way.</summary>
    public void Follow()
    {
        bool isNow = DataContext is ActionBtn { IsNow: true };
        steps = isNow ? steps + 1 : 0;
        breath.ScaleX = breath.ScaleY = isNow ? 1 + 0.05 * Math.Sin(Math.PI * steps * Stage.StepSeconds) : 1;
    }

    void OnChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(ActionBtn.IsNow)) Show((ActionBtn)sender!);
    }

    void Show(ActionBtn technique)
    {
        Classes.Set("seal", technique.IsNow);
        Classes.Set("ink", !technique.IsNow);
    }
}
