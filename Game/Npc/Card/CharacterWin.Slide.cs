namespace Varnok;

public sealed partial class CharacterWin
{
    const float SlideSeconds = 0.2f;

    /// <summary>The second half of a double tap hasn't read anything.</summary>
    const float ReadSeconds = 0.3f;

    /// <summary>It has arrived, and its opener lets a tap beside it close it.</summary>
    bool isClick, isUserSetCanClick;

    public void startShow(bool isAniShow)
    {
        Delay(0.015f, () => Manage.GI().playerMusic("弹窗"));
        if (IsReply) Delay(ReadSeconds, () => isClick = true);
        if (!isAniShow)
        {
            isClick |= !IsReply;
            return;
        }
        Appearance = 0;
        Tween(SlideSeconds, part => Appearance = part, () => isClick |= !IsReply, nameof(Appearance));
    }

    /// <summary>Slides out; the card leaves the stack when it has arrived above the page.</summary>
    public void startRemove(bool isAtOnce)
    {
        if (IsLeaving || IsDestroyed) return;
        IsLeaving = true;
        XiuLianManage.GI().ResetZZNum();
        if (isAtOnce) { RemoveEnd(); return; }
        float from = Appearance;
        Tween(SlideSeconds, part => Appearance = from * (1 - part), RemoveEnd, nameof(Appearance));
    }

    void RemoveEnd() => CharacterManage.GI().Remove(this);

    /// <summary>Is it still on its way in or out?</summary>
    public bool Check4RunPos() => Appearance < 1;

    public override void Back()
    {
        if (isClick && isUserSetCanClick) CharacterManage.GI().StartRemoveCharacterWin();
    }
}
