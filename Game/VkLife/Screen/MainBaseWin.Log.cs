namespace Varnok;

public sealed partial class MainBaseWin
{
    public void Tell(string line, LineKind kind = LineKind.Event) => m_oTextList.Tell(line, kind);

    /// <summary>Adds a line to the log, and to the save with it.</summary>
    public void AddText(string s) => Tell(s);

    /// <summary>Shows the end of the stored log again.</summary>
    public void initText() => m_oTextList.Open(getSD().m_oListAddText);
}
