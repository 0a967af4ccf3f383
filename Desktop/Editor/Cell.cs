using Varnok.Desktop.Look;

namespace Varnok.Desktop.Editor;

/// <summary>Where the editor's user writes.</summary>
public sealed class Cell : InkLine
{
    protected override Type StyleKeyOverride => typeof(Cell);

    protected override void Show()
    {
        base.Show();
        bool isFixed = Model is EM_CD_Cell { IsFixed: true };
        (IsReadOnly, IsHitTestVisible, Focusable) = (isFixed, !isFixed, !isFixed);
        Classes.Set("fixed", isFixed);
    }

    protected override void Take(string allowed)
    {
        if (Model is EM_CD_Cell cell) cell.Write(allowed);
        else base.Take(allowed);
    }
}
