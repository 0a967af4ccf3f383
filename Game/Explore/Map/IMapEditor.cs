namespace Varnok;

/// <summary>
/// Somebody who makes a map while it is played: he hears of every step, and may take a tap for himself.
/// </summary>
public interface IMapEditor
{
    /// <summary>A place was tapped. False: that tap was no step.</summary>
    bool PreGoToPos(int x, int y);

    /// <summary>Somebody only walks through it.</summary>
    bool IsGuest { get; }

    /// <summary>The player has come to a place.</summary>
    void GoToPos((int x, int y) pos);

    /// <summary>Somebody at the present place was tapped. True: not to talk to him.</summary>
    bool TakePerson(ExplorePosC_One_D person);
}
