namespace Varnok;

public sealed partial class MainBaseWin
{
    const int LinesAfterLoading = 50;
    /// <summary>The save keeps every line of the life, the screen only the latest.</summary>
    const int LinesOnScreen = 500;

    public void Tell(string line, LineKind kind = LineKind.Event) => AddText(line);

    /// <summary>Adds a line to the log; isAdd also keeps it in the save.</summary>
    public void AddText(string s, bool isAdd = true)
    {
        if (m_oTextList.Count == LinesOnScreen) m_oTextList.RemoveAt(0);
        m_oTextList.Add(s);
        if (isAdd) ManageSave.GI().Playing?.m_oListAddText.Add(s);
    }

    /// <summary>Shows the end of the stored log again.</summary>
    public void initText()
    {
        foreach (var line in getSD().m_oListAddText.TakeLast(LinesAfterLoading)) AddText(line, isAdd: false);
    }
}
