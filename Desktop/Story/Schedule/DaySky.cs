using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Story;

/// <summary>The hills from morning to night: four paintings, each of which fades into the next.</summary>
public class DaySky : Control
{
    public static readonly StyledProperty<double> DayTimeProperty = AvaloniaProperty.Register<DaySky, double>(nameof(DayTime));

    public static readonly StyledProperty<bool> IsMoonlessProperty = AvaloniaProperty.Register<DaySky, bool>(nameof(IsMoonless));

    /// <summary>The part of a quarter in which the light changes.</summary>
    const double Change = 0.35;

    /// <summary>0 is the morning, 1 the night.</summary>
    public double DayTime { get => GetValue(DayTimeProperty); set => SetValue(DayTimeProperty, value); }

    /// <summary>The night has another painting then.</summary>
    public bool IsMoonless { get => GetValue(IsMoonlessProperty); set => SetValue(IsMoonlessProperty, value); }

    static DaySky() => AffectsRender<DaySky>(DayTimeProperty, IsMoonlessProperty);

    public DaySky() => ClipToBounds = true;

    public override void Render(DrawingContext context)
    {
        string[] quarters = TimeBase.actionTimeTitle;
        double time = Math.Clamp(DayTime, 0, 1) * quarters.Length;
        int now = Math.Min((int)time, quarters.Length - 1);
        Paint(now, 1);
        if (now + 1 < quarters.Length && time - now > 1 - Change) Paint(now + 1, (time - now - 1 + Change) / Change);

        void Paint(int quarter, double strength)
        {
            if (Pictures.Get("图/天色" + (IsMoonless && quarter == quarters.Length - 1 ? "无月" : quarters[quarter])) is not { } sky) return;
            double scale = Math.Max(Bounds.Width / sky.Size.Width, Bounds.Height / sky.Size.Height);
            Size seen = new(Bounds.Width / scale, Bounds.Height / scale);
            using (context.PushOpacity(strength)) context.DrawImage(sky, new(new((sky.Size.Width - seen.Width) / 2, sky.Size.Height - seen.Height), seen), new(Bounds.Size));
        }
    }
}
