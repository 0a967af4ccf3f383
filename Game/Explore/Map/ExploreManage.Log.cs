using System.Collections.ObjectModel;

namespace Varnok;

// The message log, and what else a main screen does for the rules.
public sealed partial class ExploreManage
{
    public ObservableCollection<string> m_oTextList { get; } = [];

    public void Tell(string line, LineKind kind = LineKind.Event)
    {
        m_oTextList.Add(line);
        ManageSave.GI().Playing?.m_oListAddText.Add(line);
    }

    public void Refresh() { }

    public bool MaySave => ManageSave.GI().Playing is { isGameEnd: false };
}
