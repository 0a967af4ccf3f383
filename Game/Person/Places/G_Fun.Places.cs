namespace Varnok;

public sealed partial class G_Fun
{
    /// <summary>The dungeon in which the player is, if in one.</summary>
    public static FuBenOne_D? getNowFB() => FuBenD_Ma.GI().getD4ID(Manage.GI().m_uChapterPart.ToString());
}
