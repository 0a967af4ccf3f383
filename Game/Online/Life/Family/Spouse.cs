namespace Varnok;

/// <summary>
/// How one speaks of the player's spouse: a hero has a wife, a heroine a husband, and it is she who bears the child.
/// </summary>
static class Spouse
{
    static bool IsHusband => ManagePerson.GI().m_oPlayerPD.isFeMale;

    /// <summary>Null for whoever has none.</summary>
    public static string? Name => ManageSave.GI().getPDByE(PD_SD_E.PD_Wife, HavePreE: true).FirstOrDefault()?.n;

    public static string Title => IsHusband ? "夫君" : "妻子";

    /// <summary>A child is on its way already.</summary>
    public static string SaysWait => IsHusband ? "你都身怀六甲了，坐着，粥我来盛。（他把勺子拿反了）" : "妾身已经身怀六甲了（脸红）";

    /// <summary>There is none.</summary>
    public static string SaysNo => IsHusband ? "咦，娘子你在说什么？（脸红）" : "咦，夫君你在说什么？（脸红）";

    /// <summary>Who is with child.</summary>
    public static string Expecting(string name) => IsHusband ? "据推断，你预计" : $"据推断，夫人【{name}】预计";

    /// <summary>The parent who is not the player speaks for a child that can't.</summary>
    public static string OtherParent(PD_SD child) => IsHusband ? child.dad : child.mom;
}
