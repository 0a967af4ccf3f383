namespace Varnok;

public sealed partial class CharacterWin
{
    const float SlideSeconds = 0.2f;

    /// <summary>Its opener lets a tap beside it close it.</summary>
    bool isUserSetCanClick;

    public void startShow(bool isAniShow)
    {
        ComeUp();
        Delay(0.015f, () => Manage.GI().playerMusic("弹窗"));
        if (!isAniShow) return;
        Appearance = 0;
        Tween(SlideSeconds, part => Appearance = part, key: nameof(Appearance));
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
        if (isUserSetCanClick) CharacterManage.GI().StartRemoveCharacterWin();
    }
}
