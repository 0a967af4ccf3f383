using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>What part of the map is seen: it glides until a place lies in the middle.</summary>
public sealed partial class ExploreMap : Widget
{
    const string Glide = "map";

    /// <summary>Seconds of an ordinary glide.</summary>
    public const float initMoveTime = 0.35f;

    Action? m_oEndCB;

    /// <summary>What lies in the middle, in cells.</summary>
    [ObservableProperty]
    public partial (float X, float Y) Middle { get; set; }

    /// <summary>The place that it was last centred on.</summary>
    [ObservableProperty]
    public partial ExploreKuangClick? m_oKuang { get; internal set; }

    /// <summary>Is it gliding?</summary>
    [ObservableProperty]
    public partial bool isRunPosMove { get; private set; }

    /// <summary>Brings a place to the middle, at once or gliding; only a glide ends with what follows from an arrival.</summary>
    public void LookAtGo(ExploreKuangClick go, bool isAni, Action? _a = null, float delay = 0, float time = 0)
    {
        Stop();
        isRunPosMove = isAni;
        m_oKuang = go;
        if (!isAni)
        {
            Middle = go.getPos();
            return;
        }
        m_oEndCB = _a;
        void Go() => Move(go.getPos(), time == 0 ? initMoveTime : time);
        if (delay > 0) Window!.Delay(delay, Go, Glide); else Go();
    }

    /// <summary>A hand lays hold of the map: it goes no further by itself, and what awaited its arrival happens now.</summary>
    public void Hold()
    {
        if (!isRunPosMove) return;
        Stop();
        end();
    }

    M_UIDragObject Hand => field ??= new(Window!, (x, y) => Middle = (x, y));

    /// <summary>The player takes the map and looks around; where he stands doesn't change.</summary>
    public void Press() => Touch(() =>
    {
        Hold();
        var places = ((ExploreManage)Window!).getKuang().Values;
        if (places.Count == 0) return;
        Hand.Borders = (places.Min(place => place.m_uPosX), places.Min(place => place.m_uPosY), places.Max(place => place.m_uPosX), places.Max(place => place.m_uPosY));
        Hand.OnPress(true, Middle);
    });

    /// <summary>So many cells to the right and upwards.</summary>
    public void Drag((float X, float Y) way) => Hand.OnDrag(way);

    public void Release() => Hand.OnPress(false, Middle);

    void Stop()
    {
        Hand.Stop();
        Window!.Cancel(Glide);
        isRunPosMove = false;
    }

    void Move((float X, float Y) to, float seconds)
    {
        var from = Middle;
        Window!.Tween(seconds, part =>
        {
            float way = 1 - MathF.Pow(1 - part, 3);
            Middle = (from.X + (to.X - from.X) * way, from.Y + (to.Y - from.Y) * way);
        }, () => { isRunPosMove = false; end(); }, Glide);
    }

    void end()
    {
        var map = (ExploreManage)Window!;
        if (m_oKuang!.m_oData.over_to_pos is { Length: > 0 } further)
            map.goToPos(ExploreManage.getVecFromS(further), isCheckMoveTo: false, isCheckSame: false, isAni: false, isShowGoIn: false);
        if (FuBenD_Ma.isOneStepShowMap()) map.HideKuang2(m_oKuang.getPos());
        m_oEndCB?.Invoke();
    }
}
