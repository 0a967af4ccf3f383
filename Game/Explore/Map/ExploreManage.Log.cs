namespace Varnok;

// The message log, and what else a main screen does for the rules.
public sealed partial class ExploreManage
{
    public MessageLog m_oTextList => field ??= new(this, ChatClickContent.Follow);

    /// <summary>The log as a page of its own: the board has room for its last lines only.</summary>
    public BtnC m_oLogC => field ??= new() { Window = this, Name = "翻看", Text = "翻看", cb = () => Stage.Add(new LogPage(ChatClickContent.Follow)) };

    public void Tell(string line, LineKind kind = LineKind.Event) => m_oTextList.Tell(line, kind);

    public void Refresh()
    {
        if (ManagePerson.GI().m_oPlayerPD is not { } player) return; // above he arrives after the first news
        Top.Flush(player.m_uXingDongLi);
        if (player.m_uPD_NowHP < 0) Top.ShowHealth(1, 1);
        else Top.ShowHealth(player.m_uPD_NowHP, Calculate.getBRD_ByPData(player, isAddEquit: true).max_hp);
        if (PartName is { } part) Top.ChapterName.Text = part;
        foreach (var person in m_ListNPCBtn) person.ShowFace(); // after a fight the trial's monster wears another one
    }

    /// <summary>Above every part has a name of its own: home, the sect, the dungeon in which he is.</summary>
    internal static string? PartName =>
        Manage.IsOnline ? FuBenD_Ma.GI().getD4ID($"{Manage.GI().m_uChapterPart}")?.name ?? "雷云" : null;

    public bool MaySave =>
        ManageSave.GI().Playing is { isGameEnd: false } && !Stage.Windows.Any(window => window.HoldsSaves);
}
