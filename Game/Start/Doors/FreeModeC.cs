namespace Varnok;

/// <summary>The door of the shared world.</summary>
public sealed class FreeModeC : BtnC
{
    public FreeModeC(StartMenu menu)
    {
        Text = "自由";
        cb = () => menu.Leave(World.Above);
    }
}
