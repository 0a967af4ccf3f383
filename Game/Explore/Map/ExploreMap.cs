using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>What part of the map is seen: it glides until a place lies in the middle.</summary>
public sealed partial class ExploreMap : DraggedMap
{
    const string Glide = "map";

    /// <summary>Seconds of an ordinary glide.</summary>
    public const float initMoveTime = 0.35f;

    Action? m_oEndCB;

    /// <summary>The place that it was last centred on.</summary>
    [ObservableProperty]
    public partial ExploreKuangClick? m_oKuang { get; private set; }

    /// <summary>Is it gliding?</summary>
    [ObservableProperty]
    public partial bool isRunPosMove { get; private set; }

    /// <summary>Somebody leads the player, and waits for his arrival.</summary>
    internal bool IsLed => isRunPosMove && m_oEndCB != null;

    /// <summary>
    /// Brings a place to the middle, at once or gliding; only a glide ends with what follows from an arrival.
    /// </summary>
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

    /// <summary>
    /// A hand lays hold of the map: it goes no further by itself, and what awaited its arrival happens now.
    /// </summary>
    protected override void Hold()
    {
        ((ExploreManage)Window!).StopTravelling();
        if (!isRunPosMove) return;
        Stop();
        end();
    }

    /// <summary>The places are gone: nobody arrives there any more.</summary>
    internal void Forget()
    {
        Stop();
        m_oKuang = null;
    }

    void Stop()
    {
        StopHand();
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
        {
            if (EmptyPlaces.GI().Of(m_oKuang.m_sName) is { Length: > 0 } ride) ChatWindow.GI().Narrate(ride); // nobody ever stays there
            map.goToPos(ExploreManage.getVecFromS(further), isCheckMoveTo: false, isCheckSame: false, isAni: false);
        }
        if (FuBenD_Ma.isOneStepShowMap()) map.HideKuang2(m_oKuang.getPos());
        m_oEndCB?.Invoke();
    }
}
