namespace Varnok;

// Parts of the map, and how the story moves people and the player about on them.
public sealed partial class Manage
{
    /// <summary>Marks the end of a list of nodes; it is none itself.</summary>
    const string NoNode = "999999";

    /// <summary>
    /// Enters a part of the chapter's map: its people and menus are read, it is built, and the player stands on a cell
    /// of it.
    /// </summary>
    /// <param name="c">Where to.</param>
    /// <param name="first">Happens before the map is built, which tells what he remembers.</param>
    public void SetNowC_Part(PlayerMoveC c, Action? first = null)
    {
        CharacterManage.GI().RemoveAllCharacterWin(); // whoever was spoken to stays behind
        m_uChapterPart = c.toPart;
        G_Fun.Log($"SetNowC_Part {m_uChapterPart} {c.x} {c.y}");
        CharacterManage.GI().start(m_uNowChapter, m_uChapterPart);
        first?.Invoke();
        if (ExploreManage.GI() is not { } map) return;
        map.Init();
        map.DayStart(c);
        map.Refresh();
    }

    /// <summary>Brings the map to where the nodes of these ids lead, and draws it once.</summary>
    /// <param name="nodes">Their ids.</param>
    /// <param name="isClear">Whoever has left the map is back before.</param>
    public static void RunPosTo(IEnumerable<string> nodes, bool isClear = false)
    {
        if (isClear) ManageSave.GI().ClearRemovePD();
        foreach (string id in nodes.Where(id => id != NoNode).ToArray())
        {
            Session.Current.Happened.Add(id);
            if (id.Contains(CardKeywords.Remember, StringComparison.Ordinal))
                ManageSave.GI().getSaveData().AddFuBenCondi(CardKeywords.Remembered + id[CardKeywords.Remember.Length..]);
            foreach (string entry in ManageCharacterAction.GI().getActionByID(id, isAllowNull: true)?.posTo ?? [])
                ExploreManage.GI()?.m_oMEP.RunPosD(entry, isFlush: false);
        }
        ExplorePosDataManage.Flush();
    }
}
