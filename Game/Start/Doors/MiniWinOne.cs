namespace Varnok;

/// <summary>One choice of a <see cref="MiniWin"/>.</summary>
public sealed class MiniWinOne : BtnC
{
    public MiniWinOne(MiniWin list, string title, int index)
    {
        Window = list;
        Text = $"{index + 1}. {title}";
        cb = () => list.ClickOne(this);
    }
}
