namespace Varnok;

/// <summary>Leads the player along a list of moves, one after the other; each may change the part of the map.</summary>
public sealed class PlayerMoveMa : Actor
{
    readonly Queue<PlayerMoveC> listC = [];

    public void ShowList(IEnumerable<PlayerMoveC> moves)
    {
        foreach (var move in moves) listC.Enqueue(move);
        RunNext();
    }

    void RunNext()
    {
        if (!listC.TryDequeue(out var move))
        {
            Destroy();
            return;
        }
        move.m_oEndCB = () => end(move);
        Manage.GI().SetNowC_Part(move);
    }

    /// <summary>The player has arrived: now the place is his, with all who are there.</summary>
    void end(PlayerMoveC move)
    {
        if (IsDestroyed) return;
        ExploreManage.GI()?.goToPos((move.x, move.y), isCheckMoveTo: false, isCheckSame: false, isAni: false, isAuto: true);
        if (FuBenD_Ma.isPD_FB() && listC.TryPeek(out var next) && next.toPart != move.toPart) RolePlay.Pass(isEnter: true, $"{next.toPart}", RunNext); // its server lets him in
        else RunNext();
    }
}
